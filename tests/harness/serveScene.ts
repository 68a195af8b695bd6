import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { build } from 'esbuild';

export interface Served {
  /** With `?driver` in it. */
  readonly url: string;
  close(): void;
}

/** Serves one script, bundled, on an empty page: for roads that need the engine but no game. */
export async function serveScene(file: string): Promise<Served> {
  const { outputFiles } = await build({ entryPoints: [file], bundle: true, format: 'esm', write: false });
  const page = `<!doctype html><style>html,body{margin:0;height:100%;overflow:hidden}</style><body><script type="module">${outputFiles[0]?.text.replaceAll('</script', '<\\/script')}</script>`;
  const server = createServer((_request, response) => {
    response.setHeader('content-type', 'text/html; charset=utf-8').end(page);
  });
  await new Promise<void>((listening) => server.listen(0, '127.0.0.1', listening));
  const { port } = server.address() as AddressInfo;
  return { url: `http://127.0.0.1:${port}/?driver`, close: () => server.close() };
}
