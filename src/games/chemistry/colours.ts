/** What chemicals look like: their column `Colour` is a place in this list. Page 0 is for nothing. */
export const colours = [
  '#ffffff',
  '#cdeaf7', // without colour
  '#3f9df5', // blue
  '#f2a93a', // yellow
  '#d1182c', // blood red
  '#2a35d4', // deep blue
  '#ff4fae', // pink
  '#f7f7f2', // white
  '#94451f', // rust
  '#4a3358', // iodine
  '#b4bcc6', // bright metal
  '#9bd6f2', // pale blue
  '#cf6a3c', // copper
  '#37b58a', // green
  '#4d4440', // black-brown
  '#b25a1a', // amber
] as const;

/** A chemical's stopper and label, by its id: so its bottle is found among others that are as clear. */
export const labelColours: Readonly<Record<number, `#${string}`>> = {
  1: '#f0843a',
  2: '#8fd4f2',
  3: '#3f86e8',
  4: '#e8493f',
  5: '#f6c23d',
  6: '#c77a3a',
  7: '#f07aa8',
  8: '#a9b6c2',
  9: '#35bfa8',
  10: '#7a6ae0',
  11: '#d45fd0',
  12: '#5f7088',
  13: '#c9a678',
  14: '#8a5ab0',
  15: '#8fc04a',
  16: '#6fa8c8',
};

/** The names of the pages of every controller that shows a colour. */
export const colourPages: readonly string[] = colours.map((_, i) => `${i}`);

/** What has no colour as a liquid is white as a powder. */
export const [CLEAR, WHITE] = [1, 7];
/** How much a clear liquid thins the colour of another one. */
const THINNING = 0.16;
const MOST_THINNED = 0.5;

/** From 0 to 1. */
const channels = (page: number): number[] => {
  const color = Number.parseInt((colours[page] ?? colours[0]).slice(1), 16);
  return [16, 8, 0].map((shift) => ((color >> shift) & 0xff) / 255);
};

const toNumber = (light: readonly number[]): number =>
  light.reduce((color, part) => color * 256 + Math.round(part * 255), 0);

/** Each dye takes its part out of the light, as dyes do: blue and yellow are green. As bright as they were. */
function dyesTogether(pages: readonly number[]): number[] {
  const dyes = pages.map(channels);
  const left = [0, 1, 2].map((i) => dyes.reduce((light, dye) => light * dye[i]!, 1));
  const brightness = dyes.reduce((sum, dye) => sum + Math.max(...dye), 0) / dyes.length;
  return left.map((part) => (part * brightness) / Math.max(...left));
}

/** The colour of liquids that stand in one vessel, as a number. */
export function mixed(pages: readonly number[]): number {
  const strong = pages.filter((page) => page !== CLEAR);
  const water = channels(CLEAR);
  if (strong.length === 0) return toNumber(water);
  const thin = Math.min(MOST_THINNED, (pages.length - strong.length) * THINNING);
  return toNumber(dyesTogether(strong).map((part, i) => part * (1 - thin) + water[i]! * thin));
}

export const colourOf = (page: number): number => mixed([page]);

const lightOf = (page: number) => channels(page).reduce((sum, part) => sum + part, 0);

/** Of powders that lie together the darkest shows. */
export const mostSeen = (pages: readonly number[]): number | undefined =>
  [...pages].sort((a, b) => lightOf(a) - lightOf(b))[0];
