/*
 * Draws a package in a browser page and saves the result as a picture. A temporary server offers
 * the page, its freshly bundled script and the files of the folder. The page first lays out the
 * views and reports the size they need, then draws them at that size. The browser belongs to the
 * caller and stays open, while the server is closed even if drawing fails.
 */
import { writeFile } from 'node:fs/promises';
import { build } from 'esbuild';
import type { Browser } from 'playwright-core';
import { serve } from '../serve.ts';

const SCRIPT = '/look.js';
const PAGE = `<!doctype html><meta charset="utf-8">
<style>html, body { margin: 0; height: 100%; overflow: hidden }</style>
<body><script type="module" src="${SCRIPT}"></script>`;

export interface View {
  /** The package's path without its ending. */
  readonly stem: string;
  /** All of the package if left out. */
  readonly component: string | undefined;
  readonly picture: string;
}

/** A component on all its pages, or all components of a package, drawn by the game's own engine. */
export async function lookAtPackage(browser: Browser, folder: string, view: View): Promise<void> {
  const answers: Record<string, [type: string, text: string]> = {
    '/': ['text/html', PAGE],
    [SCRIPT]: ['text/javascript', await pageScript()],
  };
  const server = await serve(folder, {
    answer: (request, response) => {
      const found = answers[request.url ?? ''];
      if (found) response.writeHead(200, { 'content-type': found[0] }).end(found[1]);
      // Tells the server whether the request was answered here or is for something else, such as a
      // package file.
      return !!found;
    },
  });
  try {
    const page = await browser.newPage();
    page.on('console', (message) => console.error(message.text()));
    page.on('pageerror', (error) => console.error(error.message));
    await page.goto(server.url);
    // The script defines layOut only after its screen has opened, which can be later than the end
    // of goto.
    await page.waitForFunction(() => 'layOut' in globalThis);
    const size = await page.evaluate(({ stem, component }) => layOut(stem, component), view);
    // The viewport takes whole pixels, so fractions are rounded up to avoid cutting off an edge.
    // This must come before draw(), which scales the views to the resized stage.
    await page.setViewportSize({ width: Math.ceil(size.width), height: Math.ceil(size.height) });
    const address = await page.evaluate(() => draw());
    // Only the part after the comma of the data URL is base64 data.
    await writeFile(view.picture, Buffer.from(address.slice(address.indexOf(',') + 1), 'base64'));
  } finally {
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
  // With write set to false, esbuild keeps the bundle in memory, and the single entry point gives
  // one file.
  return outputFiles[0]!.text;
}
