import { defineMissingGlobals } from './defineGlobals.ts';
import type { MiniGameHost } from './MiniGameHost.ts';

interface FetchOptions {
  readonly method?: string;
  readonly body?: string | object;
  readonly headers?: Readonly<Record<string, string>>;
}

/** Defines the network and text functions of a web page that the package uses. */
export function defineNetworkGlobals(host: MiniGameHost): void {
  const fetch = (url: string, options: FetchOptions = {}) => request(host, url, options);
  defineMissingGlobals({ fetch, URLSearchParams: QueryString, TextDecoder: Utf8Decoder });
}

/** Sends a request through the runtime, and returns the response like `fetch`. */
function request(host: MiniGameHost, url: string, { method, body, headers }: FetchOptions) {
  return new Promise((resolve, reject) =>
    host.request({
      url,
      method,
      data: body && String(body),
      header: headers,
      dataType: 'text',
      success: ({ statusCode, data }) => {
        const ok = statusCode >= 200 && statusCode < 300;
        resolve({ ok, status: statusCode, text: async () => String(data) });
      },
      fail: reject,
    }),
  );
}

class QueryString {
  constructor(private readonly values: Readonly<Record<string, string>>) {}

  toString(): string {
    const pairs = Object.entries(this.values).map(
      ([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`,
    );
    return pairs.join('&');
  }
}

class Utf8Decoder {
  decode(bytes: Uint8Array): string {
    const codes = Array.from(bytes, (byte) => `%${byte.toString(16).padStart(2, '0')}`);
    return decodeURIComponent(codes.join(''));
  }
}
