/*
 * Command-line script that imports the given module, collects the pictures among its exports, lays
 * them out in rows on one large picture and writes that as a PNG file. The layout is itself a
 * picture, so a single call rasterizes everything. It ends with an error if no file is given or no
 * picture is found.
 */
import { pathToFileURL } from 'node:url';
import sharp from 'sharp';
import type { Art, Color } from '#kit';
import * as kit from '#kit';
import { writeFileAtomically } from './cache.ts';
import { rasterize } from './draw/rasterize.ts';
import { exitWithError } from './exitWithError.ts';

// Draws all pictures that a file exports, including those in arrays and objects. Use `npm run look` for components.
const [file, picturePath = '.cache/look/sheet.png'] = process.argv.slice(2);
if (!file)
  exitWithError('Enter a file, for example: npx tsx build/sheetOfKit.ts src/games/gallery/content/shop.ts');

/** Pixels per design pixel. */
const RESOLUTION = 1.5;
const SHEET_WIDTH_PX = 1280;
const PICTURE_GAP_PX = 24;
const BACKGROUND_COLOR: Color = '#9fc7d8';

const isArt = (value: object): value is Art => 'svg' in value;

/**
 * Searches nested values depth-first, so pictures keep the order of the exports. A picture itself
 * is not searched further.
 */
function picturesOf(value: unknown): Art[] {
  if (typeof value !== 'object' || value === null) return [];
  return isArt(value) ? [value] : Object.values(value).flatMap(picturesOf);
}

/** Arranges pictures in rows. Each one is clipped to its bounds, as in the game. */
function arrangeInRows(pictures: readonly Art[]): Art {
  let svg = '';
  let x = PICTURE_GAP_PX;
  let y = PICTURE_GAP_PX;
  let rowHeight = 0;
  for (const picture of pictures) {
    const isFirstInRow = x === PICTURE_GAP_PX;
    // The right limit is 1280 - 24 = 1256: at x = 1000, a picture 300 wide would end at 1300 and
    // moves down. One that is too wide even for an empty row stays there, since moving it wouldn't
    // help.
    const startsNewRow = !isFirstInRow && x + picture.width > SHEET_WIDTH_PX - PICTURE_GAP_PX;
    if (startsNewRow) {
      x = PICTURE_GAP_PX;
      y += rowHeight + PICTURE_GAP_PX;
      rowHeight = 0;
    }
    svg += kit.at(x, y, clipToBounds(picture)).svg;
    x += picture.width + PICTURE_GAP_PX;
    rowHeight = Math.max(rowHeight, picture.height);
  }
  const height = y + rowHeight + PICTURE_GAP_PX;
  const background = `<rect width="${SHEET_WIDTH_PX}" height="${height}" fill="${BACKGROUND_COLOR}"/>`;
  return kit.art(SHEET_WIDTH_PX, height, background + svg);
}

function clipToBounds(picture: Art): Art {
  const { width, height, svg } = kit.withTopLeftOrigin(picture);
  const clipArea = `<rect width="${width}" height="${height}"/>`;
  // The name comes from the size, so pictures that share a name also share an identical clip area.
  // A width of 10.5 and a height of 20 give `cut10_5x20`.
  return kit.art(width, height, kit.clipped(`cut${width}x${height}`.replaceAll('.', '_'), clipArea, svg));
}

const pictures = picturesOf(await import(pathToFileURL(file).href));
if (!pictures.length) exitWithError(`${file} exports no pictures. Use \`npm run look\` to draw components.`);
const { width, height, data } = rasterize(arrangeInRows(pictures), RESOLUTION);
/**
 * Raw pixels carry no header, so sharp must be told the size and the four channels.
 */
const png = sharp(data, { raw: { width, height, channels: 4 } }).png();
await writeFileAtomically(picturePath, await png.toBuffer());
console.log(picturePath);
