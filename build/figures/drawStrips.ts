import { Texture, TextureSource } from 'pixi.js';
import sharp from 'sharp';
import { Skeleton, SkeletonTemplate } from '#animation';
import { MeshFace, STEP_MS } from '#engine';
import type { DrawnFigures } from './drawFigures.ts';
import { Painting } from './Painting.ts';

export interface StripOptions {
  readonly scale: number;
  /** The skin that shows the actions; the first one when left out. */
  readonly skin?: string;
  /** All when left out. */
  readonly actions?: readonly string[];
}

const MOMENTS = 8;
/** How much wider than the figure a place is, for arms and weapons, and how much higher, for jumps. */
const ROOM = { side: 0.5, top: 0.42, foot: 0.13 };
const LABEL_HEIGHT = 16;

/** All skins side by side, then every action in eight moments: played by the game's own code. */
export async function drawStrips({ data, sheet }: DrawnFigures, options: StripOptions): Promise<Buffer> {
  const { scale, skin, actions } = options;
  const { data: pixels, info } = await sharp(sheet).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  const texture = new Texture({ source: new TextureSource({ width: info.width, height: info.height }) });
  const template = SkeletonTemplate.parse(data, () => texture);
  const painted = new Painting(info.width, info.height, pixels);

  const [, , width, height] = template.box;
  const reach = Math.max(height, width * 0.8) * scale;
  const [cellWidth, cellHeight] = [
    Math.round(width * scale + 2 * ROOM.side * reach),
    Math.round(height * scale + (ROOM.top + ROOM.foot) * reach) + LABEL_HEIGHT,
  ];
  const rows: { readonly label: string; readonly figures: readonly Skeleton[] }[] = [];
  for (let i = 0; i < template.skins.length; i += MOMENTS) {
    const skins = template.skins.slice(i, i + MOMENTS);
    rows.push({ label: skins.join(', '), figures: skins.map((name) => figureAt(template, name, 0, 0)) });
  }
  for (const { name, ms } of template.actions) {
    if (actions && !actions.includes(name)) continue;
    const figures = Array.from({ length: MOMENTS }, (_, i) =>
      figureAt(template, skin ?? 0, name, (ms * i) / (MOMENTS - 0.5)),
    );
    rows.push({ label: `${name} ${ms} ms`, figures });
  }

  const canvas = new Painting(cellWidth * MOMENTS, cellHeight * rows.length);
  rows.forEach(({ figures }, row) => {
    figures.forEach((figure, column) => {
      const x = column * cellWidth + ROOM.side * reach;
      const y = row * cellHeight + LABEL_HEIGHT + ROOM.top * reach;
      for (const face of figure.faces) if (face instanceof MeshFace) canvas.draw(face, painted, x, y, scale);
    });
  });
  return onGround(
    canvas,
    rows.map(({ label }) => label),
    cellHeight,
    cellHeight - ROOM.foot * reach,
  );
}

/** A figure some time after it has begun an action. */
function figureAt(template: SkeletonTemplate, skin: string | number, action: string | number, ms: number) {
  const figure = new Skeleton(template);
  figure.skin = skin;
  figure.play(action, false);
  // Past the blending from the first action.
  figure.playbackRate = 0;
  for (let i = 0; i < 10; i++) figure.move(STEP_MS);
  figure.playbackRate = 1;
  figure.move(ms);
  return figure;
}

function onGround(
  { width, height, pixels }: Painting,
  labels: readonly string[],
  rowHeight: number,
  ground: number,
) {
  const lines = labels.map((label, row) => {
    const top = row * rowHeight;
    return (
      `<rect y="${top}" width="${width}" height="${rowHeight}" fill="${row % 2 ? '#cfe9f7' : '#c3e2f3'}"/>` +
      `<rect y="${top + ground}" width="${width}" height="${rowHeight - ground}" fill="#a5d886"/>` +
      `<text x="6" y="${top + 13}" font-size="13" font-family="sans-serif" fill="#234">${label}</text>`
    );
  });
  const back = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${lines.join('')}</svg>`;
  return sharp(Buffer.from(back))
    .composite([{ input: Buffer.from(pixels), raw: { width, height, channels: 4 } }])
    .png()
    .toBuffer();
}
