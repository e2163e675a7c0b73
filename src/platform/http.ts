import { Platform } from "react-native";

export type HttpCall = {
  method?: string;
  headers?: Record<string, string>;
  body?: string;
  timeoutMs: number;
  /** Whether a second copy of the call would do harm. Only Android can be kept from sending one. */
  once?: boolean;
};

/** Status 0 says that no answer came, or none in time. */
export type HttpAnswer = { status: number; text: string; hasTimedOut: boolean };

/** Asks iPhones neither to use a copy nor to keep one, as their `fetch` ignores the `cache` option. */
const uncached: Record<string, string> = Platform.OS === "web" ? {} : { "Cache-Control": "no-cache, no-store" };

/**
 * Makes a call and reads its answer whole. Never rejects. No copy stays on the disk, where the member's data and token
 * would be readable after a log-out.
 */
export async function callHttp(address: string, { timeoutMs, ...call }: HttpCall): Promise<HttpAnswer> {
  const timer = new AbortController();
  const alarm = setTimeout(() => timer.abort(), timeoutMs);
  try {
    const headers = { ...call.headers, ...uncached };
    const response = await fetch(address, { ...call, headers, cache: "no-store", signal: timer.signal });
    return { status: response.status, text: await response.text(), hasTimedOut: false };
  } catch {
    return { status: 0, text: "", hasTimedOut: timer.signal.aborted };
  } finally {
    clearTimeout(alarm);
  }
}
