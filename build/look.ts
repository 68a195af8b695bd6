import path from 'node:path';
import { cacheFolder } from './cache.ts';
import { Content } from './content/Content.ts';
import type { Entry } from './content/worker.ts';
import { lookAtFigure } from './look/lookAtFigure.ts';
import { lookAtPackage } from './look/lookAtPackage.ts';
import { writeFont } from './site/font.ts';

// Draws content as the game shows it and prints where the picture is.
const wanted = process.argv[2];
if (!wanted) throw new Error('What? For example: npm run look -- Home/launcherComp, or Home, or sk/<figure>');

const folder = path.join(cacheFolder, 'look');
const content = await Content.open(folder);
const [problems] = await Promise.all([content.survey(), writeFont(folder)]);
for (const problem of problems) console.error(problem);

const picture = path.join(folder, `${wanted.replaceAll('/', '-')}.png`);
if (wanted.startsWith('sk/')) {
  const entry = await make(
    (stem) => stem.startsWith('subpack2/sk/') && `${stem}/`.endsWith(`${wanted.slice(2)}/`),
  );
  await lookAtFigure(path.join(folder, entry.stem), picture);
} else {
  const [name, component] = wanted.split('/');
  const entry = await make((stem) => stem.endsWith(`/fgui/${name}`));
  await lookAtPackage(folder, entry.stem, component, picture);
}
await content.close();
console.log(path.relative('.', picture));

async function make(isWanted: (stem: string) => boolean): Promise<Entry> {
  const entry = content.all.find(({ stem }) => isWanted(stem));
  if (!entry)
    throw new Error(`There is no ${wanted}. There are ${content.all.map(({ stem }) => stem).join(', ')}`);
  await content.make(entry);
  return entry;
}
