import { build } from 'esbuild';
import { openBrowser } from '../browser.ts';
import { serve } from '../serve.ts';

const SCRIPT = '/look.js';
const PAGE = `<!doctype html><meta charset="utf-8">
<style>html, body { margin: 0; height: 100%; overflow: hidden }</style>
<body><script type="module" src="${SCRIPT}"></script>`;

/** A component on all its pages, or all components of a package, drawn by the game's own engine. */
export async function lookAtPackage(
  folder: string,
  stem: string,
  component: string | undefined,
  picture: string,
): Promise<void> {
  const [browser, script] = await Promise.all([openBrowser(), pageScript()]);
  const answers: Record<string, [type: string, text: string]> = {
    '/': ['text/html', PAGE],
    [SCRIPT]: ['text/javascript', script],
  };
  const server = await serve(folder, {
    answer: (request, response) => {
      const found = answers[request.url ?? ''];
      if (found) response.writeHead(200, { 'content-type': found[0] }).end(found[1]);
      return !!found;
    },
  });
  try {
    const page = await browser.newPage({ viewport: { width: 1280, height: 720 } });
    page.on('console', (message) => console.error(message.text()));
    page.on('pageerror', (error) => console.error(error.message));
    await page.goto(server.url);
    await page.waitForFunction(() => 'layOut' in globalThis);
    const size = await page.evaluate(([stem, component]) => layOut(stem, component), [
      stem,
      component,
    ] as const);
    await page.setViewportSize({ width: Math.ceil(size.width), height: Math.ceil(size.height) });
    await page.evaluate(() => draw());
    await page.screenshot({ path: picture });
  } finally {
    await browser.close();
    await server.close();
  }
}

async function pageScript(): Promise<string> {
  const { outputFiles } = await build({
    entryPoints: ['build/look/page.ts'],
    bundle: true,
    write: false,
    format: 'esm',
    target: 'es2022',
    keepNames: true,
    logLevel: 'silent',
  });
  return outputFiles[0]!.text;
}
