import { defineMissingGlobals } from './defineGlobals.ts';
import type { MiniGameHost } from './MiniGameHost.ts';

interface FetchOptions {
  readonly method?: string;
  readonly body?: string | object;
  readonly headers?: Readonly<Record<string, string>>;
}

/** Defines the network and text functions of a web page that the package uses. */
export function defineNetworkGlobals(host: MiniGameHost): void {
  const fetch = (url: string, { method, body, headers }: FetchOptions = {}) =>
    new Promise((resolve, reject) =>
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
  defineMissingGlobals({
    fetch,
    URLSearchParams: QueryString,
    TextDecoder: Utf8Decoder,
  });
}

class QueryString {
  constructor(private readonly values: Readonly<Record<string, string>>) {}

  toString(): string {
    return Object.entries(this.values)
      .map((entry) => entry.map(encodeURIComponent).join('='))
      .join('&');
  }
}

class Utf8Decoder {
  decode(bytes: Uint8Array): string {
    const codes = Array.from(bytes, (byte) => `%${byte.toString(16).padStart(2, '0')}`);
    return decodeURIComponent(codes.join(''));
  }
}
