import '../../src/engine/environment.ts';
import { Texture, TextureSource } from 'pixi.js';
import sharp from 'sharp';
import { Skeleton, SkeletonTemplate } from '#animation';
import { MeshElement, STEP_MS } from '#engine';
import type { DrawnFigures } from './drawFigures.ts';
import { Painting } from './Painting.ts';

export interface StripOptions {
  readonly scale: number;
  /** The skin that shows the actions; the first one when left out. */
  readonly skin?: string;
  /** All when left out. */
  readonly actions?: readonly string[];
}

const COLUMNS = 8;
/** How much wider than a figure its cell is, for arms and weapons, and how much higher, for jumps. */
const ROOM = { side: 0.45, top: 0.42, foot: 0.13 };
const LABEL_HEIGHT = 16;

/** A file of figures that can be drawn here. */
interface Troupe {
  readonly template: SkeletonTemplate;
  readonly sheet: Painting;
}

interface Cell {
  readonly figure: Skeleton;
  readonly sheet: Painting;
  readonly label?: string;
}

/** All skins side by side, then every action in eight moments: played by the game's own code. */
export async function drawStrips(figures: DrawnFigures, options: StripOptions): Promise<Buffer> {
  const { scale, skin = 0, actions } = options;
  const troupe = await open(figures);
  const rows = [...skinsOf(troupe)];
  for (const { name, ms } of troupe.template.actions) {
    if (actions && !actions.includes(name)) continue;
    for (let i = 0; i < COLUMNS; i++) {
      const figure = figureAt(troupe.template, skin, name, (ms * i) / (COLUMNS - 0.5));
      rows.push({ figure, sheet: troupe.sheet, label: i === 0 ? `${name} ${ms} ms` : '' });
    }
  }
  return drawCells(rows, scale);
}

/** Every skin of many files, to see whether they belong together. */
export async function drawLineup(files: readonly DrawnFigures[], scale: number): Promise<Buffer> {
  const troupes = await Promise.all(files.map(open));
  return drawCells(
    troupes.flatMap((troupe) => skinsOf(troupe).filter(({ label }) => label)),
    scale,
  );
}

async function open({ data, sheet }: DrawnFigures): Promise<Troupe> {
  const { data: pixels, info } = await sharp(sheet).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  const texture = new Texture({ source: new TextureSource({ width: info.width, height: info.height }) });
  return {
    template: SkeletonTemplate.parse(data, () => texture),
    sheet: new Painting(info.width, info.height, pixels),
  };
}

/** One cell for each skin; the last row is filled up with empty ones. */
function skinsOf({ template, sheet }: Troupe): Cell[] {
  const cells = template.skins.map((label) => ({ label, sheet, figure: figureAt(template, label, 0, 0) }));
  const missing = (COLUMNS - (cells.length % COLUMNS)) % COLUMNS;
  const nobody = Array.from({ length: missing }, () => {
    const figure = figureAt(template, 0, 0, 0);
    figure.visible = false;
    return { sheet, figure };
  });
  return [...cells, ...nobody];
}

/** A figure some time after it has begun an action. */
function figureAt(template: SkeletonTemplate, skin: string | number, action: string | number, ms: number) {
  const figure = new Skeleton(template);
  figure.skin = skin;
  figure.play(action, false);
  // Past the blending from the first action.
  figure.playbackRate = 0;
  for (let i = 0; i < 10; i++) figure.advance(STEP_MS);
  figure.playbackRate = 1;
  figure.advance(ms);
  return figure;
}

function drawCells(cells: readonly Cell[], scale: number): Promise<Buffer> {
  const most = (sizeOf: (figure: Skeleton) => number) =>
    Math.max(...cells.map(({ figure }) => sizeOf(figure))) * scale;
  const [width, height] = [most((figure) => figure.width), most((figure) => figure.height)];
  const reach = Math.max(height, width * 0.8);
  const cellWidth = Math.round(width + 2 * ROOM.side * reach);
  const ground = Math.round(height + ROOM.top * reach) + LABEL_HEIGHT;
  const cellHeight = Math.round(ground + ROOM.foot * reach);

  const canvas = new Painting(cellWidth * COLUMNS, cellHeight * Math.ceil(cells.length / COLUMNS));
  const labels: string[] = [];
  cells.forEach(({ figure, sheet, label }, i) => {
    const [left, top] = [(i % COLUMNS) * cellWidth, Math.floor(i / COLUMNS) * cellHeight];
    if (label) labels.push(`<text x="${left + 5}" y="${top + 12}">${label}</text>`);
    if (!figure.visible) return;
    const x = left + (cellWidth - figure.width * scale) / 2;
    const y = top + ground - figure.height * scale;
    for (const face of figure.elements)
      if (face instanceof MeshElement) canvas.draw(face, sheet, x, y, scale);
  });
  return onGround(canvas, labels, cellHeight, ground);
}

function onGround(
  { width, height, pixels }: Painting,
  labels: readonly string[],
  rowHeight: number,
  ground: number,
) {
  const rows = Array.from({ length: height / rowHeight }, (_, row) => {
    const top = row * rowHeight;
    return (
      `<rect y="${top}" width="${width}" height="${rowHeight}" fill="${row % 2 ? '#cfe9f7' : '#c3e2f3'}"/>` +
      `<rect y="${top + ground}" width="${width}" height="${rowHeight - ground}" fill="#a5d886"/>`
    );
  });
  const back =
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${rows.join('')}` +
    `<g font-size="12" font-family="sans-serif" fill="#223344">${labels.join('')}</g></svg>`;
  return sharp(Buffer.from(back))
    .composite([{ input: Buffer.from(pixels), raw: { width, height, channels: 4 } }])
    .png()
    .toBuffer();
}
