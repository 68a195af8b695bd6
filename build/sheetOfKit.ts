import { pathToFileURL } from 'node:url';
import sharp from 'sharp';
import type { Art, Color } from '#kit';
import * as kit from '#kit';
import { writeFileAtomically } from './cache.ts';
import { rasterize } from './draw/rasterize.ts';

// Shows every picture that a file exports, also those in lists and records, to judge them by eye. Components are
// looked at with `npm run look`.
const [file, target = '.cache/look/sheet.png'] = process.argv.slice(2);
if (!file)
  throw new Error('Which? For example: npx tsx build/sheetOfKit.ts src/games/gallery/content/shop.ts');

/** Pixels of the sheet for each design pixel. */
const RESOLUTION = 1.5;
const SHEET_WIDTH = 1280;
const GAP = 24;
const GROUND: Color = '#9fc7d8';

const isArt = (value: object): value is Art => 'svg' in value;

function picturesOf(value: unknown): Art[] {
  if (typeof value !== 'object' || value === null) return [];
  return isArt(value) ? [value] : Object.values(value).flatMap(picturesOf);
}

/** Pictures in rows, each cut off at its own edges, as it is in the game. */
function sheet(pictures: readonly Art[]): Art {
  let [x, y, tallest] = [GAP, GAP, 0];
  const placed = pictures.map((picture) => {
    if (x > GAP && x + picture.width > SHEET_WIDTH - GAP) [x, y, tallest] = [GAP, y + tallest + GAP, 0];
    const here = kit.at(x, y, cut(picture));
    x += picture.width + GAP;
    tallest = Math.max(tallest, picture.height);
    return here;
  });
  const height = y + tallest + GAP;
  const ground = `<rect width="${SHEET_WIDTH}" height="${height}" fill="${GROUND}"/>`;
  return kit.art(SHEET_WIDTH, height, ground + placed.map(({ svg }) => svg).join(''));
}

function cut(picture: Art): Art {
  const { width, height, svg } = kit.withTopLeftOrigin(picture);
  const hole = `<rect width="${width}" height="${height}"/>`;
  return kit.art(width, height, kit.clipped(`cut${width}x${height}`.replaceAll('.', '_'), hole, svg));
}

const pictures = picturesOf(await import(pathToFileURL(file).href));
if (!pictures.length) throw new Error(`${file} exports no pictures`);
const { width, height, data } = rasterize(sheet(pictures), RESOLUTION);
const png = sharp(data, { raw: { width, height, channels: 4 } }).png();
await writeFileAtomically(target, await png.toBuffer());
console.log(target);
