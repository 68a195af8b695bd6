import { createRequire } from 'node:module';
import type { Art } from './Art.ts';
import { art } from './Art.ts';
import type { Color } from './color.ts';

/** The open sets that goods, animals and signs come from. */
const iconSets = ['noto', 'game-icons', 'fluent-emoji-flat'] as const;
export type IconSet = (typeof iconSets)[number];
/** 'noto:coin' */
export type IconName = `${IconSet}:${string}`;

interface IconFile {
  readonly width: number;
  readonly height: number;
  readonly icons: Readonly<Record<string, { body: string; width?: number; height?: number }>>;
  readonly aliases?: Readonly<Record<string, { parent: string; hFlip?: boolean }>>;
}

const used = new Set<IconName>();
const require = createRequire(import.meta.url);

const load = (set: IconSet): IconFile => require(`@iconify-json/${set}/icons.json`);

function split(name: IconName): [IconSet, string] {
  const colon = name.indexOf(':');
  const set = iconSets.find((each) => each === name.slice(0, colon));
  if (!set) throw new Error(`No icon set in "${name}"; there are ${iconSets.join(', ')}`);
  return [set, name.slice(colon + 1)];
}

/** A picture of an open set, whole inside a square. One-colour sets take the colour. */
export function icon(name: IconName, size: number, color: Color = '#ffffff'): Art {
  const [set, item] = split(name);
  const file = load(set);
  const alias = file.aliases?.[item];
  const source = file.icons[alias?.parent ?? item];
  if (!source) throw new Error(`No icon "${name}". Near it: ${nearNames(set, item).join(', ')}`);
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
  const flip = alias?.hFlip ? ` translate(${width} 0) scale(-1 1)` : '';
  const middle = `translate(${(size - width * scale) / 2} ${(size - height * scale) / 2})`;
  const place = `${middle} scale(${+scale.toFixed(5)})${flip}`;
  return art(size, size, `<g transform="${place}" color="${color}">${body}</g>`);
}

/** The icons drawn so far, for the credits. */
export function usedIcons(): IconName[] {
  return [...used].sort();
}

/** All names with a word in them. */
export function findIcons(word: string): IconName[] {
  return iconSets.flatMap((set) => {
    const { icons, aliases } = load(set);
    return [...Object.keys(icons), ...Object.keys(aliases ?? {})]
      .filter((item) => item.includes(word))
      .map((item): IconName => `${set}:${item}`);
  });
}

/** Names that share the most pairs of letters with a wrong one. */
function nearNames(set: IconSet, wrong: string): string[] {
  const pairs = (text: string) => new Set([...text].map((letter, i) => letter + (text[i + 1] ?? '')));
  const wanted = pairs(wrong);
  const likeness = (name: string) => {
    const own = pairs(name);
    return (2 * [...own].filter((pair) => wanted.has(pair)).length) / (own.size + wanted.size);
  };
  return Object.keys(load(set).icons)
    .map((name) => ({ name, likeness: likeness(name) }))
    .sort((a, b) => b.likeness - a.likeness)
    .slice(0, 6)
    .map(({ name }) => name);
}
