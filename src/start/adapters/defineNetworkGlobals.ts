import { strFromU8 } from 'fflate';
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
    host.request?.({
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

/** The parameters of an address, or of a form. */
class QueryString {
  private readonly values: ReadonlyMap<string, string>;

  constructor(source: string | Readonly<Record<string, string>> = '') {
    this.values = new Map(typeof source === 'string' ? parametersIn(source) : Object.entries(source));
  }

  has(name: string): boolean {
    return this.values.has(name);
  }

  get(name: string): string | null {
    return this.values.get(name) ?? null;
  }

  toString(): string {
    const pairs = Array.from(this.values, (pair) => pair.map(encodeURIComponent).join('='));
    return pairs.join('&');
  }
}

/** Returns the names and values in a text such as "?launch=Mao&with=1". */
function parametersIn(text: string): [name: string, value: string][] {
  const pairs = text.replace(/^\?/, '').split('&');
  return pairs.map((pair) => {
    const [name = '', ...value] = pair.replace(/\+/g, ' ').split('=');
    return [decodeURIComponent(name), decodeURIComponent(value.join('='))];
  });
}

class Utf8Decoder {
  decode(bytes: Uint8Array): string {
    return strFromU8(bytes);
  }
}
