type Listener = (payload: never) => void;

const listeners = new Map<string, Set<Listener>>();

/** Tells everyone who listens for `name`, in the order in which they began. */
export function emit(name: string, payload?: unknown): void {
  for (const listener of [...(listeners.get(name) ?? [])]) {
    (listener as (payload: unknown) => void)(payload);
  }
}

export function addListener<Payload = unknown>(name: string, callback: (payload: Payload) => void): () => void {
  const forName = listeners.get(name) ?? new Set<Listener>();
  listeners.set(name, forName);
  forName.add(callback);
  return () => forName.delete(callback);
}

export function removeAllListeners(name: string): void {
  listeners.delete(name);
}
