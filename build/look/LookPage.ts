import { writeFile } from 'node:fs/promises';
import { build } from 'esbuild';
import type { Browser, Page } from 'playwright-core';
import { openBrowser } from '../browser.ts';
import type { Server } from '../serve.ts';
import { serve } from '../serve.ts';

const SCRIPT_PATH = '/look.js';
const PAGE_HTML = `<!doctype html><meta charset="utf-8">
<style>html, body { margin: 0; height: 100%; overflow: hidden }</style>
<body><script type="module" src="${SCRIPT_PATH}"></script>`;

export interface DrawRequest {
  /** Path of the package without its extension. */
  readonly basePath: string;
  /** Default: all components of the package. */
  readonly component: string | undefined;
  readonly picturePath: string;
}

interface OpenedPage {
  readonly server: Server;
  readonly browser: Browser;
  readonly page: Page;
}

/** A page that draws packages with the engine of the game. It opens while they are still being built. */
export class LookPage {
  private readonly opening: Promise<OpenedPage>;

  constructor(folder: string) {
    this.opening = openPage(folder);
  }

  /** Resolves when the page can draw. Fails if the page can't be opened. */
  async waitUntilReady(): Promise<void> {
    await this.opening;
  }

  /** Draws a component on each of its pages, or all components of a package. */
  async draw(request: DrawRequest): Promise<void> {
    const { page } = await this.opening;
    const size = await page.evaluate(({ basePath, component }) => layOut(basePath, component), request);
    await page.setViewportSize({ width: Math.ceil(size.width), height: Math.ceil(size.height) });
    const dataUrl = await page.evaluate(() => draw());
    await writeFile(request.picturePath, Buffer.from(dataUrl.slice(dataUrl.indexOf(',') + 1), 'base64'));
  }

  async close(): Promise<void> {
    const { server, browser } = await this.opening;
    await browser.close();
    await server.close();
  }
}

/** Opens a page that can load the files in a folder. */
async function openPage(folder: string): Promise<OpenedPage> {
  const [browser, script] = await Promise.all([openBrowser(), pageScript()]);
  const server = await servePage(folder, script);
  const page = await browser.newPage();
  // The graphics driver prints a warning whenever a picture is read, so only errors are shown.
  page.on('console', (message) => {
    if (message.type() === 'error') console.error(message.text());
  });
  page.on('pageerror', (error) => console.error(error.message));
  await page.goto(server.url);
  await page.waitForFunction(() => 'layOut' in globalThis);
  return { server, browser, page };
}

/** Serves the page and its script together with the files in a folder. */
function servePage(folder: string, script: string): Promise<Server> {
  const pageFiles = new Map([
    ['/', { type: 'text/html', text: PAGE_HTML }],
    [SCRIPT_PATH, { type: 'text/javascript', text: script }],
  ]);
  return serve(folder, {
    handleRequest: (request, response) => {
      const file = pageFiles.get(request.url ?? '');
      if (!file) return false;
      response.writeHead(200, { 'content-type': file.type }).end(file.text);
      return true;
    },
  });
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
