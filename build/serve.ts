import type { IncomingMessage, ServerResponse } from 'node:http';
import { createServer } from 'node:http';
import compression from '@polka/compression';
import sirv from 'sirv';

export interface Server {
  readonly url: string;
  close(): Promise<void>;
}

export interface ServeOptions {
  /** Default: any free port. */
  readonly port?: number;
  /** Called before a file is sent, so that it can be built first. */
  readonly prepareFile?: (file: string) => Promise<void>;
  /** Can handle a request instead of sending a file. Returns true if it has done so. */
  readonly handleRequest?: (request: IncomingMessage, response: ServerResponse) => boolean;
}

/** Serves a folder to browsers on this machine and in its network. */
export async function serve(
  folder: string,
  { port = 0, prepareFile, handleRequest }: ServeOptions = {},
): Promise<Server> {
  const files = sirv(folder, { dev: true, etag: true });
  // Compression reduces scripts and JSON files to a third.
  const compress = compression();
  const server = createServer(async (request, response) => {
    if (handleRequest?.(request, response)) return;
    try {
      const { pathname } = new URL(request.url ?? '/', 'http://localhost');
      await prepareFile?.(decodeURIComponent(pathname.slice(1)));
      const sendNotFound = () => void response.writeHead(404).end();
      compress(request, response, () => files(request, response, sendNotFound));
    } catch (error) {
      // The browser has disconnected, so nobody needs the file. The builder may have been closed, too.
      if (response.destroyed) return;
      console.error(error instanceof Error ? error.message : error);
      // A malformed range of bytes is noticed only after the headers have been sent.
      if (response.headersSent) response.destroy();
      else response.writeHead(500).end();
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
