/**
 * The colours of chemicals. The table column `Colour` is an index in this list, and so is a "page" below. The first one
 * means empty.
 */
export const colours = [
  '#ffffff',
  '#cdeaf7', // colourless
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

/** Colour of a bottle's cap and label, by chemical id. It distinguishes bottles whose contents look the same. */
export const labelColoursByChemical: Readonly<Record<number, `#${string}`>> = {
  1: '#f0843a', // sodium
  2: '#8fd4f2', // distilled water
  3: '#3f86e8', // copper sulfate
  4: '#e8493f', // hydrochloric acid
  5: '#f6c23d', // ethanol
  6: '#c77a3a', // iron chloride
  7: '#f07aa8', // potassium thiocyanate
  8: '#a9b6c2', // sodium chloride
  9: '#35bfa8', // ammonia water
  10: '#7a6ae0', // sodium hydroxide
  11: '#d45fd0', // phenolphthalein
  12: '#5f7088', // silver nitrate
  13: '#c9a678', // marble
  14: '#8a5ab0', // iodine
  15: '#8fc04a', // magnesium
  16: '#6fa8c8', // aluminium
};

/** Page names for all controllers that show a chemical's colour. */
export const colourPages: readonly string[] = colours.map((_, i) => `${i}`);

/** Pages of an empty vessel, of a colourless liquid, and of the white powder that remains when it dries. */
export const [EMPTY_PAGE, COLOURLESS_PAGE, WHITE_PAGE] = [0, 1, 7];
/** Share of its colour that a mixture loses for each colourless liquid in it. */
const DILUTION_PER_COLOURLESS_LIQUID = 0.16;
const MAX_DILUTION = 0.5;

/** Red, green and blue, from 0 to 1. */
const rgbOf = (page: number): number[] => {
  const color = Number.parseInt((colours[page] ?? colours[0]).slice(1), 16);
  return [16, 8, 0].map((shift) => ((color >> shift) & 0xff) / 255);
};

const toColorNumber = (channels: readonly number[]): number =>
  channels.reduce((color, channel) => color * 256 + Math.round(channel * 255), 0);

/** Mixes colours like paint, so that blue and yellow become green, and keeps their average brightness. */
function mixDyes(pages: readonly number[]): number[] {
  const dyes = pages.map(rgbOf);
  const reflectedLight = [0, 1, 2].map((i) => dyes.reduce((light, dye) => light * dye[i]!, 1));
  const averageBrightness = dyes.reduce((sum, dye) => sum + Math.max(...dye), 0) / dyes.length;
  return reflectedLight.map((channel) => (channel * averageBrightness) / Math.max(...reflectedLight));
}

/** Returns the colour of several liquids in one vessel as a number. `pages` are the indexes of their colours. */
export function mixedColour(pages: readonly number[]): number {
  const colouredPages = pages.filter((page) => page !== COLOURLESS_PAGE);
  const water = rgbOf(COLOURLESS_PAGE);
  if (colouredPages.length === 0) return toColorNumber(water);
  const colourlessCount = pages.length - colouredPages.length;
  const waterShare = Math.min(MAX_DILUTION, colourlessCount * DILUTION_PER_COLOURLESS_LIQUID);
  const dye = mixDyes(colouredPages);
  const dilutedDye = dye.map((channel, i) => channel * (1 - waterShare) + water[i]! * waterShare);
  return toColorNumber(dilutedDye);
}

export const colourOf = (page: number): number => mixedColour([page]);

/** Of several powders in one vessel, the darkest one determines the colour. */
export const darkestColourPage = (pages: readonly number[]): number | undefined =>
  [...pages].sort((a, b) => brightnessOf(a) - brightnessOf(b))[0];

const brightnessOf = (page: number) => rgbOf(page).reduce((sum, channel) => sum + channel, 0);
