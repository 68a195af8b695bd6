import path from 'node:path';
import { build } from 'esbuild';
import type { Server } from '#build/serve';
import { serve } from '#build/serve';

/** Bundles a script and serves it on an empty page, for tests that need the engine but no game. */
export async function serveScene(file: string): Promise<Server> {
  const { outputFiles } = await build({ entryPoints: [file], bundle: true, format: 'esm', write: false });
  const page = `<!doctype html><style>html,body{margin:0;height:100%;overflow:hidden}</style><body><script type="module">${outputFiles[0]?.text.replaceAll('</script', '<\\/script')}</script>`;
  return serve(path.dirname(file), {
    handleRequest: (_request, response) => {
      response.setHeader('content-type', 'text/html; charset=utf-8').end(page);
      return true;
    },
  });
}
