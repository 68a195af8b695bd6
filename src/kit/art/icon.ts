import { createRequire } from 'node:module';
import type { Art } from './Art.ts';
import { art } from './Art.ts';
import type { Color } from './color.ts';
import { IconFile } from './IconFile.ts';
import { iconOutline } from './iconOutline.ts';
import { clipped } from './shapes.ts';

/** The open icon sets for goods, animals and symbols. */
const iconSets = ['noto', 'game-icons', 'fluent-emoji-flat'] as const;
export type IconSet = (typeof iconSets)[number];
/** For example 'noto:coin'. */
export type IconName = `${IconSet}:${string}`;

const usedNames = new Set<IconName>();
const require = createRequire(import.meta.url);

const iconFiles = new Map<IconSet, IconFile>();

function loadSet(set: IconSet): IconFile {
  const file = iconFiles.get(set) ?? new IconFile(require.resolve(`@iconify-json/${set}/icons.json`));
  iconFiles.set(set, file);
  return file;
}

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
  const { color = '#ffffff', outline = true } = typeof options === 'string' ? { color: options } : options;
  const [set, iconId] = splitName(name);
  const file = loadSet(set);
  const entry = file.findEntry(iconId);
  const source = entry?.parent ? file.findEntry(entry.parent) : entry;
  if (!source?.body)
    throw new Error(`No icon "${name}". Similar names: ${similarNames(set, iconId).join(', ')}`);
  usedNames.add(name);

  const outlineWidth = outline && set !== 'game-icons' ? iconOutlineWidth(size) : 0;
  const width = source.width ?? file.width;
  const height = source.height ?? file.height;
  const scale = (size - 2 * outlineWidth) / Math.max(width, height);
  const flip = entry?.hFlip ? ` translate(${width} 0) scale(-1 1)` : '';
  const centering = `translate(${(size - width * scale) / 2} ${(size - height * scale) / 2})`;
  const transform = `${centering} scale(${+scale.toFixed(5)})${flip}`;

  const id = `${set}-${iconId}-`;
  const iconShapes = withIdPrefix(id, source.body);
  const outlineShapes = outlineWidth ? iconOutline(source.body, +(outlineWidth / scale).toFixed(2)) : '';
  const outlinedIcon = withIdPrefix(`${id}outline-`, outlineShapes) + iconShapes;
  const visible = ICONS_TO_CLIP.has(name)
    ? clippedToBox(`${id}box`, width, height, outlinedIcon)
    : outlinedIcon;
  return art(size, size, `<g transform="${transform}" color="${color}">${visible}</g>`);
}

function clippedToBox(id: string, width: number, height: number, svg: string): string {
  const [x, y] = [-CLIP_MARGIN, -CLIP_MARGIN];
  return clipped(id, `<rect x="${x}" y="${y}" width="${width - 2 * x}" height="${height - 2 * y}"/>`, svg);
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
  return [...usedNames].sort();
}

/** Returns the names of all icons that contain a word. */
export function findIcons(word: string): IconName[] {
  return iconSets.flatMap((set) =>
    loadSet(set)
      .names.filter((iconId) => iconId.includes(word))
      .map((iconId): IconName => `${set}:${iconId}`),
  );
}

/** Returns the names that share the most pairs of letters with a misspelled one. */
function similarNames(set: IconSet, wrongName: string): string[] {
  const letterPairs = (text: string) => new Set([...text].map((letter, i) => letter + (text[i + 1] ?? '')));
  const wrongNamePairs = letterPairs(wrongName);
  const similarity = (name: string) => {
    const ownPairs = letterPairs(name);
    return (
      (2 * [...ownPairs].filter((pair) => wrongNamePairs.has(pair)).length) /
      (ownPairs.size + wrongNamePairs.size)
    );
  };
  return loadSet(set)
    .names.map((name) => ({ name, similarity: similarity(name) }))
    .sort((a, b) => b.similarity - a.similarity)
    .slice(0, 6)
    .map(({ name }) => name);
}
