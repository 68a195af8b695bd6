import { accessSync, constants } from 'node:fs';
import path from 'node:path';
import packaged from '@sparticuz/chromium';
import type { Browser } from 'playwright-core';
import { chromium } from 'playwright-core';

/** Servers have no graphics card. Only WebGL is emulated, because everything else draws faster without it. */
const SOFTWARE_RENDERING_FLAGS = [
  '--use-angle=swiftshader',
  '--enable-unsafe-swiftshader',
  '--ignore-gpu-blocklist',
  '--disable-accelerated-2d-canvas',
  '--disable-gpu-rasterization',
  '--disable-gpu-compositing',
];
const FLAGS_NEEDED_IN_DOCKER = ['--no-sandbox', '--disable-dev-shm-usage'];
const CHROMIUM_COMMANDS = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];

/**
 * Starts a headless browser: the one in `CHROMIUM_PATH`, the one installed by npm, or one that is installed on this
 * machine.
 */
export async function openBrowser(): Promise<Browser> {
  const executablePath = await findBrowser();
  const launch = () =>
    chromium.launch({
      executablePath,
      args: [...SOFTWARE_RENDERING_FLAGS, ...FLAGS_NEEDED_IN_DOCKER],
      // After Ctrl+C, `npm run play` still needs the page. The browser ends with the process that has started it.
      handleSIGINT: false,
    });
  // On a busy machine, the browser sometimes crashes while it starts.
  return launch().catch(launch);
}

export async function findBrowser(): Promise<string> {
  if (process.env.CHROMIUM_PATH) return process.env.CHROMIUM_PATH;
  // The npm package contains a browser for this platform only.
  if (process.platform === 'linux' && process.arch === 'x64') return packaged.executablePath();
  const folders = (process.env.PATH ?? '').split(path.delimiter);
  const executable = folders
    .flatMap((folder) => CHROMIUM_COMMANDS.map((name) => path.join(folder, name)))
    .find(isExecutable);
  if (!executable)
    throw new Error('Chromium was not found. Install it, or set CHROMIUM_PATH to its executable file.');
  return executable;
}

function isExecutable(file: string): boolean {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}
