/**
 * Draws figures without a browser: all skins side by side, then eight moments of each action.
 *
 *     npx tsx build/figures/strip.ts <content file> [--figures word] [--skin name] [--actions walk,run]
 *                                    [--scale 1.5] [--out <picture>]
 *
 * With `--lineup`, the skins of all figures are drawn side by side, without actions.
 */
import path from 'node:path';
import { pathToFileURL } from 'node:url';
import { parseArgs } from 'node:util';
import type { OverlayOptions } from 'sharp';
import sharp from 'sharp';
import { writeFileAtomically } from '../cache.ts';
import { highQualityFormat } from '../content/ContentFormat.ts';
import type { ContentSource } from '../content/products.ts';
import { exitWithError } from '../exitWithError.ts';
import { drawFigureOverview, drawSkinLineup } from './drawFigureOverview.ts';
import type { DrawnFigures } from './drawFigures.ts';
import { drawFigures } from './drawFigures.ts';

/**
 * parseArgs is strict by default, so an option that is not declared here throws before anything is
 * loaded.
 */
const { positionals, values } = parseArgs({
  allowPositionals: true,
  options: {
    figures: { type: 'string', default: '' },
    skin: { type: 'string' },
    actions: { type: 'string' },
    lineup: { type: 'boolean' },
    scale: { type: 'string', default: '1' },
    out: { type: 'string', default: '.cache/look/strip.png' },
  },
});
const [file] = positionals;
if (!file)
  exitWithError(
    'Enter a file, for example: npx tsx build/figures/strip.ts src/kit/figures/catalogue.ts --lineup',
  );

const files = await loadFigureFiles(file);
const scale = Number(values.scale);
/**
 * Names are split at commas only, without trimming: "walk,run" gives two names, while "walk, run"
 * gives a second name that starts with a space.
 */
const options = { scale, skin: values.skin, actions: values.actions?.split(',') };
/**
 * The lineup puts all files into one drawing and ignores the skin and action options. Otherwise
 * each file gets its own overview, and these are stacked in the order of the files.
 */
const picture = values.lineup
  ? await drawSkinLineup(files, scale)
  : await stackVertically(await Promise.all(files.map((figures) => drawFigureOverview(figures, options))));
await writeFileAtomically(values.out, picture);
console.log(values.out);

async function loadFigureFiles(file: string): Promise<DrawnFigures[]> {
  // A relative path given to import() would be resolved from this module's folder, so the path is
  // first resolved from the working directory. It becomes a file URL because import() doesn't
  // accept absolute Windows paths with a drive letter.
  const { default: content }: { default: ContentSource | readonly ContentSource[] } = await import(
    pathToFileURL(path.resolve(file)).href
  );
  // The default export can be one source or a list, and flat() turns both into a list. The word
  // from the command line is matched against any part of the path, with case.
  const sources = [content]
    .flat()
    .filter((source) => source.content === 'figures')
    .filter(({ path }) => path.includes(values.figures));
  return Promise.all(sources.map((source) => drawFigures(source, highQualityFormat.sheetFormat)));
}

/** Joins pictures into one, from top to bottom. */
async function stackVertically(pictures: readonly Buffer[]): Promise<Buffer> {
  const sizes = await Promise.all(pictures.map((picture) => sharp(picture).metadata()));
  const positionedPictures: OverlayOptions[] = [];
  let height = 0;
  for (const [i, input] of pictures.entries()) {
    // The height so far is the top of the next picture: heights of 300 and 200 give tops of 0 and
    // 300, and a total of 500.
    positionedPictures.push({ input, left: 0, top: height });
    height += sizes[i]!.height;
  }
  // The canvas is as wide as the widest picture. Narrower ones start at the left edge, and the
  // background fills the rest of their row.
  const width = Math.max(...sizes.map((size) => size.width));
  return sharp({ create: { width, height, channels: 3, background: '#cfe9f7' } })
    .composite(positionedPictures)
    .png()
    .toBuffer();
}
