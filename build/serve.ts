import type { IncomingMessage, ServerResponse } from 'node:http';
import { createServer } from 'node:http';
import compression from '@polka/compression';
import sirv from 'sirv';

export interface Server {
  readonly url: string;
  close(): Promise<void>;
}

export interface ServeOptions {
  /** Any free one if left out. */
  readonly port?: number;
  /** Makes a file that may not be there yet. */
  readonly prepare?: (file: string) => Promise<void>;
  /** Answers what no file stands for; true when it did. */
  readonly answer?: (request: IncomingMessage, response: ServerResponse) => boolean;
}

/** Serves a folder to browsers on this machine and around it. */
export async function serve(
  folder: string,
  { port = 0, prepare, answer }: ServeOptions = {},
): Promise<Server> {
  const files = sirv(folder, { dev: true, etag: true });
  // Scripts and descriptions shrink to a third on their way.
  const compress = compression();
  const server = createServer(async (request, response) => {
    if (answer?.(request, response)) return;
    try {
      const { pathname } = new URL(request.url ?? '/', 'http://localhost');
      await prepare?.(decodeURIComponent(pathname.slice(1)));
      compress(request, response, () => files(request, response, () => void response.writeHead(404).end()));
    } catch (error) {
      // Whoever asked has gone meanwhile, and the builder with him.
      if (response.destroyed) return;
      console.error(error instanceof Error ? error.message : error);
      response.writeHead(500).end();
    }
  });
  await new Promise<void>((resolve, reject) => {
    server.once('error', reject).listen(port, resolve);
  });
  const address = server.address();
  if (typeof address !== 'object' || !address) throw new Error('the server has no port');
  return {
    url: `http://localhost:${address.port}/`,
    close: () =>
      new Promise((resolve) => {
        server.close(() => resolve());
        server.closeAllConnections();
      }),
  };
}
