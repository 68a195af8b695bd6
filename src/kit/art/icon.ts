import { createRequire } from 'node:module';
import type { Art } from './Art.ts';
import { art } from './Art.ts';
import type { Color } from './color.ts';
import { IconFile } from './IconFile.ts';
import { clipped } from './shapes.ts';

/** The open sets that goods, animals and signs come from. */
const iconSets = ['noto', 'game-icons', 'fluent-emoji-flat'] as const;
export type IconSet = (typeof iconSets)[number];
/** 'noto:coin' */
export type IconName = `${IconSet}:${string}`;

const used = new Set<IconName>();
const require = createRequire(import.meta.url);

const files = new Map<IconSet, IconFile>();

function load(set: IconSet): IconFile {
  const file = files.get(set) ?? new IconFile(require.resolve(`@iconify-json/${set}/icons.json`));
  files.set(set, file);
  return file;
}

function split(name: IconName): [IconSet, string] {
  const colon = name.indexOf(':');
  const set = iconSets.find((each) => each === name.slice(0, colon));
  if (!set) throw new Error(`No icon set in "${name}"; there are ${iconSets.join(', ')}`);
  return [set, name.slice(colon + 1)];
}

/** Their drawing goes on outside its box, which shows where they are a part of a larger picture. */
const SPILLING: ReadonlySet<string> = new Set(['noto:crossed-swords']);

/** A picture of an open set, whole inside a square. One-colour sets take the colour. */
export function icon(name: IconName, size: number, color: Color = '#ffffff'): Art {
  const [set, item] = split(name);
  const file = load(set);
  const entry = file.entry(item);
  const source = entry?.parent ? file.entry(entry.parent) : entry;
  if (!source?.body) throw new Error(`No icon "${name}". Near it: ${nearNames(set, item).join(', ')}`);
  used.add(name);

  // Several icons may stand in one SVG, so their inner names become their own.
  const own = `${set}-${item}-`;
  const body = source.body
    .replace(/\bid="([^"]+)"/g, `id="${own}$1"`)
    .replace(/url\(#([^)]+)\)/g, `url(#${own}$1)`)
    .replace(/href="#([^"]+)"/g, `href="#${own}$1"`);

  const width = source.width ?? file.width;
  const height = source.height ?? file.height;
  const scale = size / Math.max(width, height);
  const flip = entry?.hFlip ? ` translate(${width} 0) scale(-1 1)` : '';
  const middle = `translate(${(size - width * scale) / 2} ${(size - height * scale) / 2})`;
  const place = `${middle} scale(${+scale.toFixed(5)})${flip}`;
  const drawing = SPILLING.has(name)
    ? clipped(`${own}box`, `<rect width="${width}" height="${height}"/>`, body)
    : body;
  return art(size, size, `<g transform="${place}" color="${color}">${drawing}</g>`);
}

/** The icons drawn so far, for the credits. */
export function usedIcons(): IconName[] {
  return [...used].sort();
}

/** All names with a word in them. */
export function findIcons(word: string): IconName[] {
  return iconSets.flatMap((set) =>
    load(set)
      .names.filter((item) => item.includes(word))
      .map((item): IconName => `${set}:${item}`),
  );
}

/** Names that share the most pairs of letters with a wrong one. */
function nearNames(set: IconSet, wrong: string): string[] {
  const pairs = (text: string) => new Set([...text].map((letter, i) => letter + (text[i + 1] ?? '')));
  const wanted = pairs(wrong);
  const likeness = (name: string) => {
    const own = pairs(name);
    return (2 * [...own].filter((pair) => wanted.has(pair)).length) / (own.size + wanted.size);
  };
  return load(set)
    .names.map((name) => ({ name, likeness: likeness(name) }))
    .sort((a, b) => b.likeness - a.likeness)
    .slice(0, 6)
    .map(({ name }) => name);
}
