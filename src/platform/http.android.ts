import type { HttpAnswer, HttpCall } from "./http";

const NO_ANSWER: HttpAnswer = { status: 0, text: "", hasTimedOut: false };

/**
 * Android sends a call again by itself when the connection breaks before the answer. A body of this kind it can read only
 * once, so the second copy never gets through.
 */
function toBodyForOnce(text: string) {
  const bytes = String.fromCharCode(...new TextEncoder().encode(text));
  return { uri: `data:;base64,${btoa(bytes)}` } as unknown as Blob;
}

/** Not by `fetch`: on Android, Expo's gives an answer that breaks off as if it were whole. */
export async function callHttp(
  address: string,
  { method = "GET", headers, body, timeoutMs, once }: HttpCall,
): Promise<HttpAnswer> {
  const call = new XMLHttpRequest();
  const alarm = setTimeout(() => call.abort(), timeoutMs);
  try {
    return await new Promise<HttpAnswer>((resolve, reject) => {
      const giveUp = () => resolve({ ...NO_ANSWER, hasTimedOut: true });
      call.ontimeout = giveUp;
      call.onabort = giveUp;
      call.onerror = reject;
      call.open(method, address);
      for (const [name, value] of Object.entries({ ...headers, "Cache-Control": "no-store" })) {
        call.setRequestHeader(name, value);
      }
      call.send(once && body ? toBodyForOnce(body) : body);

      // An answer that breaks off may load like a whole one, but without any data, not even an empty text.
      let hasData = false;
      // Set before `send`, this would make the data come in pieces.
      call.onreadystatechange = () => {
        hasData ||= call.readyState === call.LOADING;
      };
      call.onload = () =>
        resolve(hasData ? { status: call.status, text: call.responseText, hasTimedOut: false } : NO_ANSWER);
    });
  } catch {
    return NO_ANSWER;
  } finally {
    clearTimeout(alarm);
  }
}
