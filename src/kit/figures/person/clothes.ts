/*
 * Draws the clothes on a person's trunk and below the belt, and decides what the sleeves look
 * like. A table describes each garment by a function for its details and a few optional traits.
 * `drawTrunk` puts the details and the belt inside the scaled trunk shape, `drawSkirt` adds the
 * part below the belt, and `sleevesOf` only returns a kind and a colour, because the arms are
 * drawn elsewhere. All three start from the same `ClothesStyle` and look the garment up by its
 * name.
 */
import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import { box, disc, fineline, line, OUTLINE, outlineStroke, path } from '../../art/shapes.ts';
import { namesOf } from '../namesOf.ts';
import { shadedPath } from '../shadedPath.ts';

/**
 * The trunk at normal size. It may contain only absolute coordinate pairs, because `scalePath`
 * treats the numbers alternately as x and y.
 */
const TRUNK_PATH = 'M-19 -39 Q0 -47 19 -39 Q27 -20 24 1 Q0 10 -24 1 Q-27 -20 -19 -39 Z';
/**
 * Bound to the same rule as `TRUNK_PATH`, since `drawSkirt` scales it in the same way.
 */
const SKIRT_PATH = 'M-24 -8 Q0 1 24 -8 Q31 8 33 23 Q0 33 -33 23 Q-31 8 -24 -8 Z';

/**
 * The traits are optional, and leaving one out has a meaning: no skirt, no belt, covered arms,
 * sleeves a little darker than the coat.
 */
interface Garment {
  /** Draws what is visible on the trunk, such as collars and buttons. */
  readonly drawDetails: (colors: Pick<ClothesStyle, 'coatColor' | 'trimColor' | 'skinColor'>) => string;
  /** Length of the part below the belt. */
  readonly skirt?: 'long' | 'short';
  /**
   * Permits a belt. It appears only if the style has a belt colour, too.
   */
  readonly hasBelt?: boolean;
  /**
   * Makes `none` the usual kind of sleeves, which a look can still override.
   */
  readonly hasBareArms?: boolean;
  /** The sleeves have this colour. By default, they are slightly darker than the coat. */
  readonly sleevesMatch?: 'coatColor' | 'trimColor';
}

/**
 * A triangle of bare skin at the collar, shared by several garments. A collar line has to come
 * after it in the markup to stay visible on its edge.
 */
const neckline = (skinColor: Color) => path('M-6 -46 L7 -30 L19 -46 Z', skinColor);

/**
 * The details use the coordinates of `TRUNK_PATH` at normal size, and `drawTrunk` scales them as a
 * group. Within a function, the order of the joined strings is the painting order, so edges and
 * buttons come after the surfaces they lie on.
 */
const garments = {
  shirt: {
    drawDetails: ({ coatColor, skinColor }) => {
      const collar = line('M-7 -44 L7 -29 L19 -44', darker(coatColor, 0.25), 4);
      return neckline(skinColor) + collar;
    },
    hasBelt: true,
  },
  jacket: {
    drawDetails: ({ coatColor, trimColor }) => {
      const shirt = path('M0 -50 L18 -50 L16 12 L2 12 Z', trimColor);
      const edges = line('M0 -48 L4 -30 L2 12 M18 -48 L15 -30 L16 12', darker(coatColor, 0.35), 4);
      const pocket = line('M-18 -10 h10', darker(coatColor, 0.35), 3.5);
      return shirt + edges + pocket;
    },
    hasBelt: true,
  },
  vest: {
    // The trim colour is that of the shirt underneath, and `sleevesMatch` gives the sleeves the
    // same colour, so that shirt and sleeves look like one piece.
    drawDetails: ({ coatColor, trimColor }) => {
      const shirt = path('M2 -50 L18 -50 L10 -14 Z', trimColor);
      const edges = line('M1 -48 L10 -14 L18 -48 M10 -14 L9 10', darker(coatColor, 0.35), 3.5);
      const button = disc(5, -6, 2, '#ffd65c');
      return shirt + edges + button;
    },
    hasBelt: true,
    sleevesMatch: 'trimColor',
  },
  suit: {
    // The shirt is always white here, and the trim colour goes to the tie. Without `hasBelt`, a
    // belt colour has no effect.
    drawDetails: ({ coatColor, trimColor }) => {
      const shirt = path('M-2 -50 L20 -50 L10 -10 Z', '#ffffff');
      const tie = path('M7 -42 l6 0 l3 6 -5 20 -6 -20z', trimColor);
      const edges = line('M-3 -48 L10 -10 L20 -48 M10 -10 L9 10', darker(coatColor, 0.4), 4);
      return shirt + tie + edges;
    },
  },
  robe: {
    drawDetails: ({ coatColor, trimColor, skinColor }) => {
      const neck = path('M-2 -50 L18 -50 L8 -28 Z', skinColor);
      const collar = line('M20 -46 L-4 -4 M-6 -48 L8 -28', trimColor, 6);
      const fold = line('M20 -40 L0 -4', darker(coatColor, 0.25), 2.5);
      return neck + collar + fold;
    },
    skirt: 'long',
    hasBelt: true,
  },
  dress: {
    drawDetails: ({ coatColor, trimColor, skinColor }) => {
      const collar = line('M-8 -45 L7 -29 L21 -45', trimColor, 5);
      const button = disc(7, -22, 2.5, darker(coatColor, 0.3));
      return neckline(skinColor) + collar + button;
    },
    skirt: 'long',
    hasBelt: true,
  },
  coat: {
    drawDetails: ({ coatColor, trimColor }) => {
      const shirt = path('M2 -50 L20 -50 L11 -22 Z', trimColor);
      const edges = line('M2 -48 L10 -22 L20 -48 M10 -22 L10 10', darker(coatColor, 0.35), 4);
      const buttons = disc(4, -12, 2.2, '#ffd65c') + disc(4, -3, 2.2, '#ffd65c');
      return shirt + edges + buttons;
    },
    skirt: 'long',
    hasBelt: true,
  },
  armour: {
    drawDetails: ({ coatColor, trimColor }) => {
      const gleam = line('M-14 -36 q14 -6 26 -2', '#ffffff', 5, 0.65);
      const plateEdges = line('M-26 -18 Q4 -8 27 -18 M-26 -8 Q2 2 26 -8', darker(coatColor, 0.35), 3.5);
      const crest = path('M10 -36 l6 4 -1 9 -6 5 -6 -5 -1 -9z', trimColor, fineline);
      return gleam + plateEdges + crest;
    },
    skirt: 'short',
  },
  apron: {
    // The apron takes the trim colour and leaves the coat visible around it. The sleeves match the
    // coat exactly instead of being slightly darker.
    drawDetails: ({ trimColor }) => {
      const apron = path('M-8 -30 L20 -30 L28 14 L-20 14 Z', trimColor);
      const straps = line('M-8 -30 L-14 -46 M20 -30 L18 -46', trimColor, 5);
      const seam = line('M-6 -29 h25', darker(trimColor, 0.2), 3);
      return apron + straps + seam;
    },
    sleevesMatch: 'coatColor',
  },
  overalls: {
    drawDetails: ({ trimColor }) => {
      const bib = path('M-30 -16 L-8 -16 L-6 -30 L20 -30 L20 -16 L30 -16 L30 14 L-30 14 Z', trimColor);
      const straps = line('M-4 -30 L-12 -48 M18 -30 L18 -48', trimColor, 6);
      const pocket = box(1, -24, 12, 9, 2, darker(trimColor, 0.15));
      const buttons = disc(-3, -28, 2.4, '#ffd65c') + disc(18, -28, 2.4, '#ffd65c');
      return bib + straps + pocket + buttons;
    },
    sleevesMatch: 'coatColor',
  },
  stripes: {
    drawDetails: ({ trimColor, skinColor }) => {
      const stripes = line('M-30 -27 Q0 -20 30 -27 M-30 -14 Q0 -7 30 -14 M-30 -1 Q0 6 30 -1', trimColor, 6);
      return stripes + neckline(skinColor);
    },
  },
  hoodie: {
    drawDetails: ({ coatColor, trimColor }) => {
      const hood = line('M-14 -44 Q6 -26 22 -44', darker(coatColor, 0.25), 8);
      const strings = line('M4 -34 v10 M12 -34 v8', trimColor, 2.8);
      const pocket = path('M-6 -14 L18 -14 L23 2 L-12 2 Z', darker(coatColor, 0.12));
      return hood + strings + pocket;
    },
  },
  space: {
    // The belt is part of the details and has the trim colour. As `hasBelt` is not set, the belt
    // colour of the style is not used.
    drawDetails: ({ trimColor }) => {
      const panel = box(-4, -32, 24, 18, 5, lighter(trimColor, 0.3), fineline);
      const lights = disc(3, -26, 2.6, '#e8483b') + disc(11, -26, 2.6, '#55c04a');
      const display = line('M2 -19 h11', OUTLINE, 2.5);
      const belt = line('M-26 -7 Q0 2 26 -7', trimColor, 5);
      return panel + lights + display + belt;
    },
  },
  sport: {
    drawDetails: ({ coatColor, trimColor, skinColor }) => {
      const sideStripe = line('M-22 -40 L-20 8', trimColor, 6);
      // An 8 also looks right when the figure is mirrored because it walks to the left.
      const eight = 'M10 -15 a4 3.8 0 1 1 .1 0 a4.6 4.6 0 1 1 -.1 0';
      // The opacity is set on a group around the finished line.
      const number = `<g opacity=".95">${line(eight, trimColor, 3.4)}</g>`;
      const collar = line('M-7 -44 L7 -29 L19 -44', darker(coatColor, 0.2), 3);
      return neckline(skinColor) + sideStripe + number + collar;
    },
  },
  rags: {
    drawDetails: ({ coatColor, trimColor, skinColor }) => {
      const holes = path(
        'M-18 -20 l9 -5 6 8 -7 6z M14 2 l4 -10 6 8 6 -4 v10 h-16z M-26 6 l6 -12 5 9 6 -7 3 14z',
        skinColor,
      );
      const patch = box(4, -14, 10, 9, 1, trimColor);
      const stitches = line('M2 -12 l3 0 M13 -8 l3 0', darker(coatColor, 0.5), 2.5);
      return neckline(skinColor) + holes + patch + stitches;
    },
    hasBelt: true,
  },
  fur: {
    // Skin is painted over one shoulder only, so the fur seems to hang from the other.
    drawDetails: ({ coatColor, skinColor }) => {
      const shoulder = path('M-2 -50 L30 -50 L30 -20 Q12 -20 -2 -50 Z', skinColor);
      const tuftPaths = 'M-12 -26 l6 4 -7 3z M4 -10 l7 2 -5 5z M-14 -6 l6 3 -6 3z M16 -12 l6 3 -6 3z';
      const tufts = path(tuftPaths, darker(coatColor, 0.45));
      return shoulder + tufts;
    },
    skirt: 'short',
    hasBareArms: true,
  },
  /** The lower half of a broken eggshell. */
  eggshell: {
    drawDetails: ({ coatColor, skinColor }) => {
      const chest = path(
        'M-34 -52 L34 -52 L34 -26 L23 -15 L12 -27 L1 -15 L-10 -27 L-21 -15 L-34 -28 Z',
        skinColor,
      );
      // Runs through the same zigzag points as the lower edge of `chest`, in the opposite
      // direction. If one of them changes, the other has to follow, or the outline leaves the edge
      // of the shell.
      const brokenEdge = line('M-34 -28 L-21 -15 L-10 -27 L1 -15 L12 -27 L23 -15 L34 -26', OUTLINE, 3.5);
      const crack = line('M-15 -8 q3 8 10 11', darker(coatColor, 0.15), 3.5);
      return chest + brokenEdge + crack;
    },
    hasBareArms: true,
  },
  bare: {
    /** The muscles. */
    drawDetails: ({ skinColor }) =>
      line('M-8 -26 q10 6 16 0 q6 6 14 -1 M9 -26 v18 M2 -13 h13', darker(skinColor, 0.22), 3),
    hasBelt: true,
    hasBareArms: true,
  },
  metal: {
    // The lamp is two discs, with the small white highlight painted on top of the coloured one.
    drawDetails: ({ coatColor, trimColor }) => {
      const gleam = line('M-14 -36 q14 -6 26 -2', '#ffffff', 5, 0.6);
      const lamp = disc(8, -20, 8, trimColor, fineline) + disc(10, -22, 3, '#ffffff');
      const rivets =
        disc(-18, -30, 2.2, darker(coatColor, 0.45)) + disc(-18, -4, 2.2, darker(coatColor, 0.45));
      const seam = line('M-26 -8 Q0 1 26 -8', darker(coatColor, 0.35), 3.5);
      return gleam + lamp + rivets + seam;
    },
  },
} satisfies Record<string, Garment>;

export type Clothes = keyof typeof garments;
export const clothesNames = namesOf(garments);

/**
 * The complete input for drawing clothes. Only the sleeve fields may be missing; `sleevesOf` fills
 * them in from the garment.
 */
export interface ClothesStyle {
  readonly clothes: Clothes;
  readonly coatColor: Color;
  readonly trimColor: Color;
  readonly skinColor: Color;
  /**
   * Null leaves out the belt even if the garment has one.
   */
  readonly beltColor: Color | null;
  readonly sleeves?: 'long' | 'short' | 'none';
  readonly sleeveColor?: Color;
  /** Size of the trunk: 1 is normal. */
  readonly girthScale: number;
  /**
   * Height of the trunk relative to the one the clothes are drawn for.
   */
  readonly heightScale: number;
}

/** Draws the trunk with the upper part of the clothes. */
export function drawTrunk(style: ClothesStyle): string {
  const { clothes, coatColor, skinColor, girthScale, heightScale } = style;
  // Only the points are scaled, because the outline must keep its thickness.
  const trunkPath = scalePath(TRUNK_PATH, girthScale, heightScale);
  // Bare skin is the surface itself here, so the coat colour does not show on the trunk.
  const color = clothes === 'bare' ? skinColor : coatColor;
  const details = drawDetailsAndBelt(style);
  // Details may contain arcs, `h` and `v`, which `scalePath` cannot handle, so they are scaled by
  // a transform. Their lines become thicker or thinner with it.
  const scaledDetails = `<g transform="scale(${girthScale} ${heightScale})">${details}</g>`;
  return shadedPath(trunkPath, color, { inside: scaledDetails });
}

function drawDetailsAndBelt(style: ClothesStyle): string {
  // The annotation as `Garment` is needed because `satisfies` keeps the narrow type of each entry,
  // and an optional trait cannot be read from entries that lack it.
  const garment: Garment = garments[style.clothes];
  const belt = garment.hasBelt && style.beltColor ? drawBelt(style.beltColor) : '';
  // The belt comes last and covers details that reach down to it.
  return garment.drawDetails(style) + belt;
}

function drawBelt(color: Color): string {
  const strap = path('M-30 -8 Q0 3 30 -8 L30 0 Q0 11 -30 0 Z', color);
  const buckle = box(2, -5, 11, 9, 2.5, '#ffd65c', outlineStroke(2.5));
  return strap + buckle;
}

/** Returns the sleeves of a person. By default, they depend on the clothes. */
export function sleevesOf(style: ClothesStyle): { kind: 'long' | 'short' | 'none'; color: Color } {
  const { hasBareArms, sleevesMatch }: Garment = garments[style.clothes];
  const usualKind = hasBareArms ? 'none' : 'long';
  // `sleevesMatch` is the name of a style field and is used as a key: the vest reads `trimColor`,
  // the apron `coatColor`.
  const usualColor = sleevesMatch ? style[sleevesMatch] : darker(style.coatColor, 0.08);
  // An explicit choice in the style wins over the garment, so even fur can have long sleeves.
  return { kind: style.sleeves ?? usualKind, color: style.sleeveColor ?? usualColor };
}

/** Draws the part of the clothes below the belt, if they have one. */
export function drawSkirt({ clothes, coatColor, trimColor, girthScale }: ClothesStyle): string | null {
  const { skirt }: Garment = garments[clothes];
  // Null leaves the slot empty for clothes that end at the belt.
  if (!skirt) return null;

  const folds = line('M-12 4 l-4 20 M10 4 l4 20', darker(coatColor, 0.25), 3.5);
  if (skirt === 'short') {
    // The short skirt is narrower and reaches about half as far down: the control point at y 33
    // moves to 18.15. The height of the trunk does not affect either skirt.
    const shortPath = scalePath(SKIRT_PATH, girthScale * 0.92, 0.55);
    return shadedPath(shortPath, darker(coatColor, 0.15), { inside: folds });
  }
  // Follows the lower edge of `SKIRT_PATH` 3 px above it. Only long skirts get this hem.
  const hem = line('M-34 20 Q0 30 34 20', trimColor, 5);
  return shadedPath(scalePath(SKIRT_PATH, girthScale, 1), coatColor, { inside: folds + hem });
}

/** Scales a path that consists of coordinate pairs only: no arcs, `h` or `v`. */
function scalePath(d: string, scaleX: number, scaleY: number): string {
  // The numbers of a path alternate between x and y, starting with x, so flipping this flag before
  // each one is enough to tell them apart. With the stout build, the scales are 1.42 and 38 / 36,
  // and `M-19 -39` becomes `M-26.98 -41.17`. Results are rounded to two decimals. A command with
  // an odd count of numbers would swap the axes for the rest of the path.
  let isX = false;
  return d.replace(/-?\d*\.?\d+/g, (number) => {
    isX = !isX;
    return String(Math.round(Number(number) * (isX ? scaleX : scaleY) * 100) / 100);
  });
}
