import { BuildConfig } from "./buildConfig";

export type RemoteValues = Record<string, string>;

type Source = {
  /** The values that were active last, as text. */
  read: () => string | null | undefined;
  write: (text: string) => void;
  download?: (maxAgeSeconds: number) => Promise<RemoteValues>;
};

const DEFAULT_MAX_AGE_SECONDS = 12 * 60 * 60;

async function downloadFromService(): Promise<RemoteValues> {
  const response = await fetch(`${BuildConfig.REMOTE_CONFIG_URL}/values`);
  if (!response.ok) throw new Error(`Remote configuration answered with status ${response.status}`);
  const values: Record<string, unknown> = await response.json();
  return Object.fromEntries(Object.entries(values).map(([key, value]) => [key, String(value)]));
}

/** Holds the active values at hand from the first moment of a start, whether or not the network answers. */
export function createRemoteConfig({ read, write, download = downloadFromService }: Source) {
  let active: RemoteValues = JSON.parse(read() || "{}");
  let defaults: RemoteValues = {};
  let fetched: RemoteValues | undefined;
  let fetchedAt = 0;

  const textOf = (key: string) => active[key] ?? defaults[key] ?? "";

  return {
    async setDefaults(values: RemoteValues) {
      defaults = values;
    },

    async fetchRemoteConfig(maxAgeSeconds = DEFAULT_MAX_AGE_SECONDS) {
      if (Date.now() - fetchedAt < maxAgeSeconds * 1000) return;
      fetched = await download(maxAgeSeconds);
      fetchedAt = Date.now();
    },

    async activateRemoteConfig() {
      if (!fetched) return;
      active = fetched;
      fetched = undefined;
      write(JSON.stringify(active));
    },

    getRemoteString: textOf,
    getRemoteNumber: (key: string) => Number(textOf(key)) || 0,
    getRemoteBoolean: (key: string) => /^(1|true|t|yes|y|on)$/i.test(textOf(key)),
  };
}
