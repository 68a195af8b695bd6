import { fetchText } from '../fetchText.ts';

/** `code` is 0 if the server has answered, or 1 after an error. */
type Result = { readonly code: 0; readonly data: string } | { readonly code: 1 };

/** Sends the id of this app to a server, then calls the handler with the answer if there is a `caller`. */
export async function postAppId(
  url: string,
  appId: string,
  caller: object | null = null,
  handler: ((result: Result) => void) | null = null,
): Promise<void> {
  const result = await post(url, JSON.stringify({ appId }));
  if (caller) handler?.call(caller, result);
}

async function post(url: string, body: string): Promise<Result> {
  try {
    const headers = { 'Content-Type': 'application/json' };
    return { code: 0, data: await fetchText(url, { method: 'POST', headers, body }) };
  } catch {
    return { code: 1 };
  }
}
