import { createRequire } from 'node:module';
import type { Art } from './Art.ts';
import { art } from './Art.ts';
import type { Color } from './color.ts';
import type { IconDrawing } from './IconFile.ts';
import { IconFile } from './IconFile.ts';
import { iconOutline } from './iconOutline.ts';
import { clipped } from './shapes.ts';

/** The open icon sets for goods, animals and symbols. */
const iconSets = ['noto', 'game-icons', 'fluent-emoji-flat'] as const;
export type IconSet = (typeof iconSets)[number];
/** For example 'noto:coin'. */
export type IconName = `${IconSet}:${string}`;

/** The icons drawn so far. */
const namesForCredits = new Set<IconName>();
const require = createRequire(import.meta.url);

const iconFiles = new Map<IconSet, IconFile>();

/** Each set is read only once. */
function loadIconSet(set: IconSet): IconFile {
  const file = iconFiles.get(set) ?? new IconFile(require.resolve(`@iconify-json/${set}/icons.json`));
  iconFiles.set(set, file);
  return file;
}

/** Splits "noto:coin" into the icon set and the name in this set. */
function splitName(name: IconName): [IconSet, string] {
  const colon = name.indexOf(':');
  const set = iconSets.find((iconSet) => iconSet === name.slice(0, colon));
  if (!set) throw new Error(`No icon set in "${name}"; there are ${iconSets.join(', ')}`);
  return [set, name.slice(colon + 1)];
}

/** Icons whose markup contains further drawings outside their box. */
const ICONS_TO_CLIP: ReadonlySet<string> = new Set(['noto:crossed-swords', 'noto:package']);
/** Space for the outline around the clipped box, in the icon's own units. */
const CLIP_MARGIN = 8;

/** Width of the outline as a fraction of the icon's size. */
const OUTLINE_WIDTH_SHARE = 0.045;
const MAX_OUTLINE_WIDTH_PX = 3;
/** Smaller icons have no outline: it would hide their details. */
const MIN_OUTLINED_SIZE_PX = 24;

export interface IconOptions {
  /** Colour of icons from single-colour sets. */
  readonly color?: Color;
  /** Set to false for a coloured icon inside a drawing that has its own outline. */
  readonly outline?: boolean;
}

/**
 * Draws an icon of an open set, fitted into a square. Coloured icons get the outline that all drawings have. A colour
 * in place of the options is short for `{ color }`.
 */
export function icon(name: IconName, size: number, options: Color | IconOptions = {}): Art {
  if (typeof options === 'string') return icon(name, size, { color: options });
  const { color = '#ffffff', outline = true } = options;
  const hasOutline = outline && !isSingleColor(name);
  const outlineWidth = hasOutline ? iconOutlineWidth(size) : 0;
  const iconInSquare = drawInSquare(name, size, outlineWidth, color);
  namesForCredits.add(name);
  return art(size, size, iconInSquare);
}

/** Only the icons of this set have a single colour. */
const isSingleColor = (name: IconName): boolean => name.startsWith('game-icons:');

/** Draws an icon in the middle of a square, which it fills together with its outline. */
function drawInSquare(name: IconName, size: number, outlineWidth: number, color: Color): string {
  const drawing = findIcon(name);
  const iconSize = size - 2 * outlineWidth;
  const scale = iconSize / Math.max(drawing.width, drawing.height);
  // The outline is scaled together with the icon.
  const shapes = outlinedShapes(name, drawing, outlineWidth / scale);
  const transform = centeringTransform(drawing, size, scale);
  return `<g transform="${transform}" color="${color}">${shapes}</g>`;
}

function findIcon(name: IconName): IconDrawing {
  const [set, iconId] = splitName(name);
  const drawing = loadIconSet(set).find(iconId);
  if (!drawing) throw new Error(`No icon "${name}". Similar names: ${similarNames(set, iconId).join(', ')}`);
  return drawing;
}

/** Returns the shapes of an icon and of the outline behind it. The width is in the icon's own units. */
function outlinedShapes(name: IconName, { body, width, height }: IconDrawing, outlineWidth: number): string {
  const id = `${name.replace(':', '-')}-`;
  const outline = outlineWidth > 0 ? iconOutline(body, +outlineWidth.toFixed(2)) : '';
  const shapes = withIdPrefix(`${id}outline-`, outline) + withIdPrefix(id, body);
  return ICONS_TO_CLIP.has(name) ? clippedToBox(`${id}box`, width, height, shapes) : shapes;
}

/** Scales an icon and moves it to the middle of a square. */
function centeringTransform({ width, height, isFlipped }: IconDrawing, size: number, scale: number): string {
  const marginX = (size - width * scale) / 2;
  const marginY = (size - height * scale) / 2;
  const flip = isFlipped ? ` translate(${width} 0) scale(-1 1)` : '';
  return `translate(${marginX} ${marginY}) scale(${+scale.toFixed(5)})${flip}`;
}

/** Cuts off everything outside the icon's box, but leaves space for the outline. */
function clippedToBox(id: string, width: number, height: number, svg: string): string {
  const [clipWidth, clipHeight] = [width + 2 * CLIP_MARGIN, height + 2 * CLIP_MARGIN];
  const clipShape = `<rect x="${-CLIP_MARGIN}" y="${-CLIP_MARGIN}" width="${clipWidth}" height="${clipHeight}"/>`;
  return clipped(id, clipShape, svg);
}

/** Width of a coloured icon's outline, by which the icon itself is smaller on each side. */
export function iconOutlineWidth(size: number): number {
  return size < MIN_OUTLINED_SIZE_PX ? 0 : Math.min(size * OUTLINE_WIDTH_SHARE, MAX_OUTLINE_WIDTH_PX);
}

/** Makes the ids in an icon's markup unique, because one SVG may contain several icons. */
function withIdPrefix(prefix: string, body: string): string {
  return body
    .replace(/\bid="([^"]+)"/g, `id="${prefix}$1"`)
    .replace(/url\(#([^)]+)\)/g, `url(#${prefix}$1)`)
    .replace(/href="#([^"]+)"/g, `href="#${prefix}$1"`);
}

/** The icons drawn so far, for the credits. */
export function usedIcons(): IconName[] {
  return [...namesForCredits].sort();
}

/** Returns the names of all icons that contain a word. */
export function findIcons(word: string): IconName[] {
  return iconSets.flatMap((set) =>
    loadIconSet(set)
      .names.filter((iconId) => iconId.includes(word))
      .map((iconId): IconName => `${set}:${iconId}`),
  );
}

/** Returns the names that share the most pairs of letters with a misspelled one. */
function similarNames(set: IconSet, wrongName: string): string[] {
  return loadIconSet(set)
    .names.map((name) => ({ name, similarity: similarityOf(name, wrongName) }))
    .sort((a, b) => b.similarity - a.similarity)
    .slice(0, 6)
    .map(({ name }) => name);
}

/** Returns the share of letter pairs that two names have in common, from 0 to 1. */
function similarityOf(firstName: string, secondName: string): number {
  const firstPairs = letterPairs(firstName);
  const secondPairs = letterPairs(secondName);
  const commonPairs = [...firstPairs].filter((pair) => secondPairs.has(pair));
  return (2 * commonPairs.length) / (firstPairs.size + secondPairs.size);
}

/** Returns "co", "oi", "in" and "n" for "coin". */
function letterPairs(name: string): ReadonlySet<string> {
  return new Set([...name].map((letter, i) => letter + (name[i + 1] ?? '')));
}
