import path from 'node:path';
import { cacheFolder } from './cache.ts';
import { ContentBuilder } from './content/ContentBuilder.ts';
import { LookPage } from './look/LookPage.ts';
import { writeFont } from './site/font.ts';

// Draws content as the game shows it and prints where the picture is.
const wanted = process.argv[2];
if (!wanted) throw new Error('What? For example: npm run look -- Home/launcherComp, or Home, or sk/<figure>');

const folder = path.join(cacheFolder, 'look');
const picture = path.join(folder, `${wanted.replaceAll('/', '-')}.png`);
const isFigure = wanted.startsWith('sk/');
const content = await ContentBuilder.open(folder);

/** Builds what is wanted and returns the path of its files without their endings. */
async function make(isWanted: (stem: string) => boolean): Promise<string> {
  const { entry, problems } = await content.find(isWanted);
  if (!entry) {
    const folder = isFigure ? /^subpack2\/(?=sk\/)/ : /^.*\/fgui\//;
    const others = content.all.flatMap(({ stem }) => (folder.test(stem) ? stem.replace(folder, '') : []));
    throw new Error([`There is no ${wanted}. There are: ${others.join(', ')}`, ...problems].join('\n'));
  }
  await content.make(entry);
  return entry.stem;
}

async function look(wanted: string): Promise<void> {
  if (isFigure) {
    const ending = wanted.slice('sk'.length);
    const stem = await make((stem) => stem.startsWith('subpack2/sk/') && stem.endsWith(ending));
    // Not before: it reads the whole drawing library.
    const { lookAtFigure } = await import('./look/lookAtFigure.ts');
    await lookAtFigure(path.join(folder, stem), picture);
    return;
  }
  const [name, component] = wanted.split('/');
  const opening = LookPage.open(folder);
  try {
    const [stem] = await Promise.all([make((stem) => stem.endsWith(`/fgui/${name}`)), writeFont(folder)]);
    await (await opening).draw({ stem, component, picture });
  } finally {
    await (await opening).close();
  }
}

try {
  await look(wanted);
  console.log(path.relative('.', picture));
} catch (reason) {
  console.error(reason instanceof Error ? reason.message : reason);
  process.exitCode = 1;
} finally {
  await content.close();
}
