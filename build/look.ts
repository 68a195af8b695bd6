import path from 'node:path';
import { openBrowser } from './browser.ts';
import { cacheFolder } from './cache.ts';
import { Content } from './content/Content.ts';
import { lookAtFigure } from './look/lookAtFigure.ts';
import { lookAtPackage } from './look/lookAtPackage.ts';
import { writeFont } from './site/font.ts';

// Draws content as the game shows it and prints where the picture is.
const wanted = process.argv[2];
if (!wanted) throw new Error('What? For example: npm run look -- Home/launcherComp, or Home, or sk/<figure>');

const folder = path.join(cacheFolder, 'look');
const picture = path.join(folder, `${wanted.replaceAll('/', '-')}.png`);
const isFigure = wanted.startsWith('sk/');
// The browser starts while the content is made.
const browser = isFigure ? null : openBrowser();
const content = await Content.open(folder);
try {
  const problems = await content.survey();
  /** Builds what is wanted and returns the path of its files without their endings. */
  const make = async (isWanted: (stem: string) => boolean) => {
    const entry = content.all.find(({ stem }) => isWanted(stem));
    if (!entry) {
      const others = content.all.map(({ stem }) => stem);
      throw new Error([`There is no ${wanted}. There are:`, ...others, ...problems].join('\n'));
    }
    await content.make(entry);
    return entry.stem;
  };
  if (browser) {
    const [name, component] = wanted.split('/');
    const [stem] = await Promise.all([make((stem) => stem.endsWith(`/fgui/${name}`)), writeFont(folder)]);
    await lookAtPackage(await browser, folder, { stem, component, picture });
  } else {
    const stem = await make(
      (stem) => stem.startsWith('subpack2/sk/') && stem.endsWith(wanted.slice('sk'.length)),
    );
    await lookAtFigure(path.join(folder, stem), picture);
  }
  console.log(path.relative('.', picture));
} catch (reason) {
  console.error(reason instanceof Error ? reason.message : reason);
  process.exitCode = 1;
} finally {
  await (await browser)?.close();
  await content.close();
}
