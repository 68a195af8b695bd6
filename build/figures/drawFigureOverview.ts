import '../../src/engine/environment.ts';
import { Texture, TextureSource } from 'pixi.js';
import sharp from 'sharp';
import { Skeleton, SkeletonTemplate } from '#animation';
import { MeshElement } from '#engine';
import type { Action } from '../../src/engine/animation/Action.ts';
import type { DrawnFigures } from './drawFigures.ts';
import { PixelCanvas } from './PixelCanvas.ts';

export interface FigureOverviewOptions {
  readonly scale: number;
  /** Skin for the actions. Default: the first one. */
  readonly skin?: string;
  /** Default: all. */
  readonly actions?: readonly string[];
}

const CELLS_PER_ROW = 8;
/**
 * The last column is half a step before the end of the action: close to the final pose, but in a loop still different
 * from the first column.
 */
const TIME_STEPS_PER_ACTION = CELLS_PER_ROW - 1 + 0.5;
/** Space around a figure for arms, weapons and jumps, as a share of its height. */
const CELL_MARGINS = { side: 0.45, top: 0.42, bottom: 0.13 };
/** For the margins, the height counts as at least this share of the width. Otherwise long animals would lack space. */
const MIN_HEIGHT_PER_WIDTH = 0.8;
const LABEL_HEIGHT_PX = 16;
/** More than the time in which a figure moves from one action into the next. */
const SKIPPED_TRANSITION_MS = 150;

/** Figures whose sheet has been decoded. */
interface LoadedFigures {
  readonly template: SkeletonTemplate;
  readonly sheet: PixelCanvas;
}

interface Cell {
  readonly figure: Skeleton;
  readonly sheet: PixelCanvas;
  readonly label: string;
}

/** Draws all skins, then a row for each action. The figures are animated by the engine of the game. */
export async function drawFigureOverview(
  figures: DrawnFigures,
  options: FigureOverviewOptions,
): Promise<Buffer> {
  const { scale, skin, actions } = options;
  const loaded = await loadFigures(figures);
  const skinRows = splitIntoRows(skinCells(loaded));
  const isShown = ({ name }: Action) => !actions || actions.includes(name);
  const shownActions = loaded.template.actions.filter(isShown);
  const actionRows = shownActions.map((action) => actionCells(loaded, action, skin));
  return drawRows([...skinRows, ...actionRows], scale);
}

/** Draws the skins of several files side by side, to compare their style. */
export async function drawSkinLineup(files: readonly DrawnFigures[], scale: number): Promise<Buffer> {
  const loadedFiles = await Promise.all(files.map(loadFigures));
  return drawRows(splitIntoRows(loadedFiles.flatMap(skinCells)), scale);
}

async function loadFigures({ data, sheet }: DrawnFigures): Promise<LoadedFigures> {
  const image = await sharp(sheet).ensureAlpha().raw().toBuffer({ resolveWithObject: true });
  const { width, height } = image.info;
  // The engine only needs the size of the sheet. `PixelCanvas` draws the pixels.
  const texture = new Texture({ source: new TextureSource({ width, height }) });
  return {
    template: SkeletonTemplate.forData(data, () => texture),
    sheet: new PixelCanvas(width, height, image.data),
  };
}

/** Returns one cell for each skin. */
function skinCells({ template, sheet }: LoadedFigures): Cell[] {
  return template.skins.map((skin) => ({ figure: createFigure(template, { skin }), sheet, label: skin }));
}

/** Returns a row of cells with evenly spaced moments of an action. */
function actionCells({ template, sheet }: LoadedFigures, action: Action, skin?: string): Cell[] {
  const { name, durationMs } = action;
  return Array.from({ length: CELLS_PER_ROW }, (_, column) => {
    const ms = (durationMs * column) / TIME_STEPS_PER_ACTION;
    const label = column === 0 ? `${name} ${durationMs} ms` : '';
    return { figure: createFigure(template, { skin, action: name, ms }), sheet, label };
  });
}

/** Divides cells into rows. The last row can be shorter. */
function splitIntoRows(cells: readonly Cell[]): Cell[][] {
  const rowCount = Math.ceil(cells.length / CELLS_PER_ROW);
  return Array.from({ length: rowCount }, (_, row) =>
    cells.slice(row * CELLS_PER_ROW, (row + 1) * CELLS_PER_ROW),
  );
}

/** By default, a figure has its first skin and is at the beginning of its first action. */
interface FigureMoment {
  readonly skin?: string | number | undefined;
  readonly action?: string | number;
  /** Time since the beginning of the action. */
  readonly ms?: number;
}

function createFigure(template: SkeletonTemplate, { skin = 0, action = 0, ms = 0 }: FigureMoment): Skeleton {
  const figure = new Skeleton(template);
  figure.skin = skin;
  playWithoutTransition(figure, action);
  figure.advance(ms);
  return figure;
}

/** Starts an action, and skips the transition from the current pose. */
function playWithoutTransition(figure: Skeleton, action: string | number): void {
  const loop = false;
  figure.play(action, loop);
  // At rate 0, the action stays at its beginning. The transition still runs to its end, because it ignores the rate.
  figure.playbackRate = 0;
  figure.advance(SKIPPED_TRANSITION_MS);
  figure.playbackRate = 1;
}

/** Returns the size of a cell that has space for each of the figures, and the height of the ground in it. */
function cellLayout(cells: readonly Cell[], scale: number) {
  const width = Math.max(...cells.map(({ figure }) => figure.width)) * scale;
  const height = Math.max(...cells.map(({ figure }) => figure.height)) * scale;
  const heightForMargins = Math.max(height, width * MIN_HEIGHT_PER_WIDTH);
  const sideMargin = CELL_MARGINS.side * heightForMargins;
  const topMargin = CELL_MARGINS.top * heightForMargins;
  const bottomMargin = CELL_MARGINS.bottom * heightForMargins;
  const cellWidth = Math.round(width + 2 * sideMargin);
  // From top to bottom: the label, a margin, and the figure.
  const groundY = LABEL_HEIGHT_PX + Math.round(topMargin + height);
  const cellHeight = Math.round(groundY + bottomMargin);
  return { cellWidth, cellHeight, groundY };
}

/** Draws rows of figures with their labels. */
function drawRows(rows: readonly (readonly Cell[])[], scale: number): Promise<Buffer> {
  const { cellWidth, cellHeight, groundY } = cellLayout(rows.flat(), scale);
  const canvas = new PixelCanvas(cellWidth * CELLS_PER_ROW, cellHeight * rows.length);
  const labels: string[] = [];
  for (const [row, cells] of rows.entries()) {
    for (const [column, cell] of cells.entries()) {
      const left = column * cellWidth;
      const top = row * cellHeight;
      if (cell.label) labels.push(`<text x="${left + 5}" y="${top + 12}">${cell.label}</text>`);
      drawFigure(cell, canvas, left + cellWidth / 2, top + groundY, scale);
    }
  }
  return withBackground(canvas, labels, cellHeight, groundY);
}

/** Draws the figure of a cell. The middle of its lower edge is at `x` and `y`. */
function drawFigure({ figure, sheet }: Cell, canvas: PixelCanvas, x: number, y: number, scale: number): void {
  const left = x - (figure.width * scale) / 2;
  const top = y - figure.height * scale;
  for (const element of figure.elements)
    if (element instanceof MeshElement) canvas.draw(element, sheet, left, top, scale);
}

/** Draws the canvas over a sky and a ground in each row, and adds the labels. */
function withBackground(
  { width, height, pixels }: PixelCanvas,
  labels: readonly string[],
  rowHeight: number,
  groundY: number,
): Promise<Buffer> {
  const rows = Array.from({ length: height / rowHeight }, (_, row) => {
    const top = row * rowHeight;
    return (
      `<rect y="${top}" width="${width}" height="${rowHeight}" fill="${row % 2 ? '#cfe9f7' : '#c3e2f3'}"/>` +
      `<rect y="${top + groundY}" width="${width}" height="${rowHeight - groundY}" fill="#a5d886"/>`
    );
  });
  const background =
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">${rows.join('')}` +
    `<g font-size="12" font-family="sans-serif" fill="#223344">${labels.join('')}</g></svg>`;
  return sharp(Buffer.from(background))
    .composite([{ input: Buffer.from(pixels), raw: { width, height, channels: 4 } }])
    .png()
    .toBuffer();
}
