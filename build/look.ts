import path from 'node:path';
import { cacheFolder } from './cache.ts';
import { ContentBuilder } from './content/ContentBuilder.ts';
import type { ContentEntry } from './content/worker.ts';
import { exitWithError } from './exitWithError.ts';
import { LookPage } from './look/LookPage.ts';
import { writeFont } from './site/font.ts';

// `npm run look` draws content as the game shows it, and prints the path of the picture.
const requestedName =
  process.argv[2] ||
  exitWithError(`Enter what to draw:
  npm run look -- Home                  all components of a package
  npm run look -- Home/launcherComp     one component, on all its pages
  npm run look -- sk/<figure>           a figure and its actions`);

const folder = path.join(cacheFolder, 'look');
const picturePath = path.join(folder, `${requestedName.replaceAll('/', '-')}.png`);
const isFigureRequested = requestedName.startsWith('sk/');
const content = await ContentBuilder.open(folder);

/** Whether a path, such as "subpack2/fgui/Home" or "subpack2/sk/game/hero", is that of the requested content. */
function isRequested(basePath: string): boolean {
  const [packageName] = requestedName.split('/');
  if (!isFigureRequested) return basePath.endsWith(`/fgui/${packageName}`);
  // The subfolder can be left out: "sk/hero" also finds "sk/game/hero".
  const endOfPath = requestedName.replace(/^sk/, '');
  return basePath.startsWith('subpack2/sk/') && basePath.endsWith(endOfPath);
}

/** Finds the requested package or figure. */
async function findContent(): Promise<ContentEntry> {
  const { entry, problems } = await content.find(isRequested);
  if (entry) return entry;
  const message = `"${requestedName}" was not found. Available: ${availableNames().join(', ')}`;
  throw new Error([...problems, message].join('\n'));
}

/** Returns what can be requested instead: all figures, or all packages. */
function availableNames(): string[] {
  const parentFolder = isFigureRequested ? /^subpack2\/(?=sk\/)/ : /^.*\/fgui\//;
  const paths = content.allEntries.map(({ basePath }) => basePath);
  return paths.filter((name) => parentFolder.test(name)).map((name) => name.replace(parentFolder, ''));
}

async function drawFigure(): Promise<void> {
  const entry = await findContent();
  await content.build(entry);
  // Imported late, because it loads the whole drawing library.
  const { writeFigurePicture } = await import('./look/writeFigurePicture.ts');
  await writeFigurePicture(path.join(folder, entry.basePath), picturePath);
}

/** Draws the requested package or component on a page, which opens while the package is being built. */
async function drawPackage(): Promise<void> {
  const entry = await findContent();
  const page = new LookPage(folder);
  try {
    await Promise.all([content.build(entry), writeFont(folder), page.waitUntilReady()]);
    const [, component] = requestedName.split('/');
    await page.draw({ basePath: entry.basePath, component, picturePath });
  } finally {
    await page.close();
  }
}

/** Removes what the browser adds to the message of an error in the page: the name of the call and a stack trace. */
function messageOf(error: unknown): string {
  const message = error instanceof Error ? error.message : String(error);
  return message.replace(/^page\.evaluate: Error: /, '').replace(/\n {4}at .*/gs, '');
}

try {
  await (isFigureRequested ? drawFigure() : drawPackage());
  console.log(path.relative('.', picturePath));
} catch (error) {
  console.error(messageOf(error));
  process.exitCode = 1;
} finally {
  await content.close();
}
