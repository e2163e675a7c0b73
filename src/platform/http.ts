type HttpCall = { method?: string; headers?: Record<string, string>; body?: string; timeoutMs: number };

/** Status 0 says that no answer came, or none in time. */
type HttpAnswer = { status: number; text: string; hasTimedOut: boolean };

/** Makes a call and reads its answer whole. Never rejects. */
export async function callHttp(address: string, { timeoutMs, ...call }: HttpCall): Promise<HttpAnswer> {
  const timer = new AbortController();
  const alarm = setTimeout(() => timer.abort(), timeoutMs);
  try {
    const response = await fetch(address, { ...call, signal: timer.signal });
    return { status: response.status, text: await response.text(), hasTimedOut: false };
  } catch {
    return { status: 0, text: "", hasTimedOut: timer.signal.aborted };
  } finally {
    clearTimeout(alarm);
  }
}
