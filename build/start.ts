import { watch } from 'node:fs';
import type { ServerResponse } from 'node:http';
import path from 'node:path';
import { cacheFolder } from './cache.ts';
import { progress } from './progress.ts';
import { serve } from './serve.ts';
import { CHANGES_PATH } from './site/plainFiles.ts';
import { Site } from './site/Site.ts';

const PORT = 8080;
/** An editor writes a file in several goes. */
const SETTLE_MS = 30;

const watching = process.argv.includes('--watch');
// Readable scripts stay out of the package.
const site = await Site.open(watching ? path.join(cacheFolder, 'dev') : 'dist', { dev: watching });
const pages = new Set<ServerResponse>();

tell(await site.refresh());
const port = Number(process.env.PORT ?? PORT);
const server = await serve(site.folder, {
  port,
  prepare: (file) => site.content.prepare(file),
  answer: (request, response) => {
    if (!watching || request.url !== CHANGES_PATH) return false;
    response.writeHead(200, { 'content-type': 'text/event-stream' }).flushHeaders();
    pages.add(response);
    response.on('close', () => pages.delete(response));
    return true;
  },
}).catch((reason: NodeJS.ErrnoException) => {
  if (reason.code !== 'EADDRINUSE') throw reason;
  console.error(`Something else runs at port ${port}. PORT=3000 before the command takes another one.`);
  process.exit(1);
});
tell(await site.content.makeAll(site.shellEntries));
console.log(`Play at ${server.url}`);
if (watching) followChanges();
await makeRest();

async function makeRest(): Promise<void> {
  const { gameEntries } = site;
  if (gameEntries.length) tell(await site.content.makeAll(gameEntries, progress(gameEntries.length)));
}

function followChanges(): void {
  let timer: NodeJS.Timeout | undefined;
  let update = Promise.resolve();
  watch('src', { recursive: true }, (_, file) => {
    // Files of classes also while they are written, beside their place.
    if (!file || /\.(gen|test)\.ts/.test(file)) return;
    clearTimeout(timer);
    timer = setTimeout(() => {
      update = update.then(() => refresh(file)).catch((reason: Error) => tell([reason.message]));
    }, SETTLE_MS);
  });
}

async function refresh(file: string): Promise<void> {
  const start = performance.now();
  tell(await site.refresh());
  for (const page of pages) page.write('data: changed\n\n');
  console.log(`${file}: ${Math.round(performance.now() - start)} ms`);
}

function tell(problems: readonly string[]): void {
  for (const problem of problems) console.error(problem);
}
