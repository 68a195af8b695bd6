/*
 * Builds the site, serves it over HTTP and, with `--watch`, keeps open pages up to date. The site
 * is refreshed before the server starts; the shell entries are built next, and the games last,
 * when the address is already printed. In watch mode, pages hold a connection open in
 * `pageConnections`, and each file change queues a refresh that ends with a message to all of
 * them.
 */
import type { ServerResponse } from 'node:http';
import path from 'node:path';
import { cacheFolder } from './cache.ts';
import { exitWithError } from './exitWithError.ts';
import { FolderWatcher } from './FolderWatcher.ts';
import { progressLogger } from './progressLogger.ts';
import { serve } from './serve.ts';
import { Site } from './site/Site.ts';
import { CHANGE_EVENTS_PATH } from './site/unbundledFiles.ts';

const DEFAULT_PORT = 8080;
/** Temporary files of editors, tests and generated classes. Pages don't depend on changes in them. */
const IGNORED_FILES = /\/\.[^/]*$|\.(gen|test)\.ts/;

const isWatching = process.argv.includes('--watch');
const site = await Site.open(path.join(cacheFolder, isWatching ? 'dev' : 'site'), {
  isDevelopment: isWatching,
});
const pageConnections = new Set<ServerResponse>();
/** Updates of the pages run one after the other. */
let latestUpdate = Promise.resolve();

printProblems(await site.refresh());
const port = Number(process.env.PORT ?? DEFAULT_PORT);
const server = await serve(site.folder, {
  port,
  // The server starts before `buildAll` has run, so it gets a way to build a single file.
  prepareFile: (file) => site.content.buildFile(file),
  handleRequest: (request, response) => {
    if (!isWatching || request.url !== CHANGE_EVENTS_PATH) return false;
    // Nothing is written until a file changes, so the headers must be flushed, or Node.js would
    // hold them back until then.
    response.writeHead(200, { 'content-type': 'text/event-stream' }).flushHeaders();
    pageConnections.add(response);
    response.on('close', () => pageConnections.delete(response));
    return true;
  },
}).catch((reason: NodeJS.ErrnoException) => {
  if (reason.code !== 'EADDRINUSE') throw reason;
  exitWithError(`Port ${port} is already in use. Choose another one, for example: PORT=3000 npm start`);
});
printProblems(await site.content.buildAll(site.shellEntries));
console.log(`Play at ${server.url}`);
if (isWatching) new FolderWatcher('src', queueUpdate, (file) => IGNORED_FILES.test(file));
await buildGames();

async function buildGames(): Promise<void> {
  const { gameEntries } = site;
  if (gameEntries.length)
    printProblems(await site.content.buildAll(gameEntries, progressLogger(gameEntries.length)));
}

/** Updates the pages when earlier updates have ended. */
function queueUpdate(file: string): void {
  // The `catch` comes last, so the stored promise never stays rejected. Otherwise one failed
  // update would make `then` skip all later ones.
  latestUpdate = latestUpdate
    .then(() => updatePages(file))
    .catch((reason: Error) => printProblems([reason.message]));
}

async function updatePages(file: string): Promise<void> {
  const start = performance.now();
  printProblems(await site.refresh());
  // The empty line ends an event in an event stream.
  for (const connection of pageConnections) connection.write('data: changed\n\n');
  console.log(`${file} has changed: pages updated in ${Math.round(performance.now() - start)} ms`);
}

function printProblems(problems: readonly string[]): void {
  for (const problem of problems) console.error(problem);
}
