import fs from 'node:fs';
import { pathToFileURL } from 'node:url';
import { Resvg } from '@resvg/resvg-js';
import type { Art, Color } from '#kit';
import * as kit from '#kit';
import { fontFile } from './draw/font.ts';

// Shows every picture that a file exports, also those in lists and records, to judge them by eye. Components are
// looked at with `npm run look`.
const [file, target = '/tmp/sheet.png'] = process.argv.slice(2);
if (!file)
  throw new Error('Which? For example: npx tsx build/sheetOfKit.ts src/kit/art/scenery/trees.ts out.png');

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
  return kit.art(SHEET_WIDTH, y + tallest + GAP, placed.map(({ svg }) => svg).join(''));
}

function cut(picture: Art): Art {
  const { width, height, svg } = kit.cornered(picture);
  const hole = `<rect width="${width}" height="${height}"/>`;
  return kit.art(width, height, kit.clipped(`cut${width}x${height}`.replaceAll('.', '_'), hole, svg));
}

function toPng({ width, height, svg }: Art): Buffer {
  const size = `width="${width * RESOLUTION}" height="${height * RESOLUTION}"`;
  const page = `<svg xmlns="http://www.w3.org/2000/svg" xmlns:xlink="http://www.w3.org/1999/xlink" ${size} viewBox="0 0 ${width} ${height}">${svg}</svg>`;
  const font = { fontFiles: [fontFile], loadSystemFonts: false };
  return new Resvg(page, { background: GROUND, font }).render().asPng();
}

const pictures = picturesOf(await import(pathToFileURL(file).href));
if (!pictures.length) throw new Error(`${file} exports no pictures`);
fs.writeFileSync(target, toPng(sheet(pictures)));
