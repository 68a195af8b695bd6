import type { Art, Color, IconName } from '#kit';
import { at, compose, icon, iconOutlineWidth } from '#kit';

/** Colours for the dark, middle and light parts of a picture. */
const toneColors = {
  gold: ['#8a4a12', '#f2a81d', '#ffe98a'],
  jade: ['#1f6a50', '#5fcf9a', '#e2fff0'],
  silver: ['#566173', '#b6c4d4', '#ffffff'],
  ice: ['#2f6fa8', '#8fdcff', '#ffffff'],
  ruby: ['#7a1030', '#f0365a', '#ffd0d8'],
  violet: ['#3f2a90', '#a27bff', '#dff6ff'],
} as const satisfies Record<string, readonly Color[]>;

type Tone = keyof typeof toneColors;

/** Draws an icon as if it were made of gold, jade, ice or another material. The outline keeps its colour. */
export function tonedIcon(tone: Tone, name: IconName, size: number): Art {
  const inset = iconOutlineWidth(size);
  const inside = icon(name, size - 2 * inset, { outline: false });
  return compose(icon(name, size), at(inset, inset, applyTone(tone, inside)));
}

function applyTone(tone: Tone, picture: Art): Art {
  const channel = (name: string, from: number) => {
    const values = toneColors[tone].map((color) => Number.parseInt(color.slice(from, from + 2), 16) / 255);
    return `<feFunc${name} type="table" tableValues="${values.map((value) => value.toFixed(3)).join(' ')}"/>`;
  };
  const grey = '.33 .5 .17 0 0 '.repeat(3);
  const filter =
    `<filter id="${tone}" color-interpolation-filters="sRGB"><feColorMatrix values="${grey}0 0 0 1 0"/>` +
    `<feComponentTransfer>${channel('R', 1)}${channel('G', 3)}${channel('B', 5)}</feComponentTransfer></filter>`;
  return { ...picture, svg: `${filter}<g filter="url(#${tone})">${picture.svg}</g>` };
}
