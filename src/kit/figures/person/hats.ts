/*
 * Draws hats as markup over a head whose neck joint is the origin and whose usual skull reaches up
 * to y -80. Each entry of the table turns one main colour into a stack of shapes, and the order in
 * which it joins them decides what covers what. Shades of the main colour are derived from it,
 * while gems, horns and similar details keep fixed colours. The keys of the table supply the Hat
 * type and the names, and drawHat makes the lookup.
 */
import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import { box, disc, fineline, line, moved, OUTLINE, outlined, oval, path } from '../../art/shapes.ts';
import { namesOf } from '../namesOf.ts';
import { lineWithOutline, shadedPath } from '../shadedPath.ts';

/**
 * Shared by cap, beanie, miner and viking. The lower edge arches upwards, from the ends near y -50
 * towards a control point at -66, which suits a round head. The rims of three of these hats follow
 * the same arch, so they must change with it.
 */
const DOME_PATH = 'M-46 -50 Q-48 -98 5 -98 Q54 -98 52 -52 Q4 -66 -46 -50 Z';
/**
 * Fits hats whose upper left side lies around (-22, -78) to (12, -88). Taller or looser hats
 * define their own gleam.
 */
const GLEAM = line('M-22 -78 q12 -12 34 -10', '#ffffff', 6, 0.4);
const GOLD: Color = '#ffd65c';

/** Each function gets the main colour. The origin is the neck joint. */
const hats = {
  cap: (color) => {
    const peak = shadedPath('M34 -66 Q66 -70 78 -50 Q56 -46 30 -52 Z', darker(color, 0.15));
    const dome = shadedPath(DOME_PATH, color, { inside: GLEAM });
    const button = disc(4, -97, 4, darker(color, 0.2), fineline);
    // The peak comes first, so the dome hides its back end and the peak seems to grow out from
    // below.
    return peak + dome + button;
  },
  beanie: (color) => {
    const bobble = disc(4, -102, 10, lighter(color, 0.5), outlined);
    const dome = shadedPath(DOME_PATH, color, { inside: GLEAM });
    const rim = shadedPath('M-48 -62 Q4 -78 54 -62 L54 -48 Q4 -64 -48 -46 Z', lighter(color, 0.35));
    // The bobble is centred at y -102 and the dome tops out at -98, so the dome covers the lower
    // part of the ball. The rim then hides the dome's lower edge.
    return bobble + dome + rim;
  },
  straw: (color) => {
    // The relative steps bring the ribbon back to its start: 42 - 74 = -32. A changed width has to
    // be changed in both places.
    const ribbon = path('M-32 -74 Q4 -86 42 -74 v12 h-74z', '#d5523e');
    const top = shadedPath('M-30 -62 Q-28 -100 6 -100 Q40 -100 40 -64 Z', color, { inside: ribbon });
    const straw = line('M-52 -55 q54 -16 112 -2', darker(color, 0.2), 3);
    const brimPath = 'M-70 -52 Q-38 -72 6 -72 Q54 -72 78 -54 Q46 -46 4 -54 Q-38 -42 -70 -52 Z';
    const brim = shadedPath(brimPath, color, { inside: straw });
    // The brim must follow the top. In the middle it rises to about y -70 and so covers the foot
    // of the ribbon, which reaches down to -62.
    return top + brim;
  },
  cowboy: (color) => {
    // Unlike the red ribbon of the straw hat, this one is derived from the main colour and stays
    // in tune with any choice.
    const ribbon = path('M-34 -74 Q4 -86 44 -74 v12 h-78z', darker(color, 0.45));
    const topPath = 'M-30 -62 Q-34 -104 -8 -98 Q6 -90 20 -98 Q46 -104 40 -64 Z';
    const top = shadedPath(topPath, color, { inside: ribbon });
    const brim = shadedPath(
      'M-66 -66 Q-46 -58 -20 -64 Q6 -72 32 -64 Q60 -58 76 -70 Q66 -44 4 -52 Q-56 -42 -66 -66 Z',
      color,
    );
    return top + brim;
  },
  helmet: (color) => {
    const plume = shadedPath('M6 -98 Q-28 -122 -56 -92 Q-44 -92 -40 -78 Q-20 -92 6 -92 Z', '#e2493b');
    // Follows the upper edge of the face opening, from x 28 back to 28 - 36 = -8. It has to move
    // along with that edge of the helmet path.
    const visorEdge = line('M28 -60 h-36', darker(color, 0.35), 5);
    const helmet = shadedPath(
      'M-46 -34 Q-52 -98 5 -98 Q58 -98 52 -42 L40 -40 Q42 -58 28 -60 L-8 -58 Q-12 -30 -20 -14 Q-40 -14 -46 -34 Z',
      color,
      { inside: GLEAM + visorEdge },
    );
    const rivet = disc(-24, -44, 4, darker(color, 0.3), fineline);
    return plume + helmet + rivet;
  },
  soldier: (color) => {
    const spots = oval(-10, -70, 12, 8, darker(color, 0.22)) + oval(28, -82, 10, 7, darker(color, 0.22));
    const helmet = shadedPath('M-50 -46 Q-52 -100 5 -100 Q56 -100 56 -52 Q4 -66 -50 -46 Z', color, {
      inside: GLEAM + spots,
    });
    // Runs from the helmet's edge at (-40, -46) down to (-20, -4), close to the neck joint, and so
    // passes behind the face.
    const strap = line('M-40 -46 q2 30 20 42', darker(color, 0.4), 4);
    return helmet + strap;
  },
  miner: (color) => {
    const ridge = line('M4 -100 v44', darker(color, 0.25), 6);
    const dome = shadedPath(DOME_PATH, color, { inside: GLEAM + ridge });
    const rim = shadedPath('M-50 -58 Q4 -76 62 -58 L60 -48 Q4 -64 -50 -46 Z', darker(color, 0.1));
    // The lamp keeps its warm light whatever the colour of the helmet. It is joined last so that
    // neither dome nor rim cuts into it.
    const lamp = disc(36, -72, 11, '#fff3a6', outlined) + disc(38, -74, 4, '#ffffff');
    return dome + rim + lamp;
  },
  wizard: (color) => {
    const star = path('M0 -92 l3 7 8 1 -6 5 2 8 -7 -4 -7 4 2 -8 -6 -5 8 -1z', GOLD);
    // Closes like the other ribbons: 46 - 80 = -34. It is joined after the star, so it would cover
    // the star's lower points if the two were moved together.
    const ribbon = path('M-34 -70 Q4 -84 46 -70 v12 h-80z', GOLD);
    const cone = shadedPath('M-30 -60 Q-20 -104 -34 -138 Q26 -122 44 -62 Z', color, {
      inside: star + ribbon,
    });
    // Covers the open foot of the cone, whose corners are at y -60 and -62.
    const brim = shadedPath('M-62 -52 Q-34 -72 6 -72 Q50 -72 72 -54 Q40 -46 4 -54 Q-36 -42 -62 -52 Z', color);
    return cone + brim;
  },
  crown: (color) => {
    const lowerEdge = line('M-30 -76 q34 -12 70 0', darker(color, 0.25), 4);
    const crownPath = 'M-28 -70 L-36 -106 L-14 -90 L4 -114 L22 -90 L44 -106 L38 -70 Q4 -82 -28 -70 Z';
    const crown = shadedPath(crownPath, color, { inside: lowerEdge });
    // The ruby sits straight below the middle spike at x 4, and the sapphires lie near the valleys
    // on both sides.
    const ruby = disc(4, -88, 5, '#e8483b', fineline);
    const sapphires = disc(-18, -84, 3.5, '#3aa0f0', fineline) + disc(27, -84, 3.5, '#3aa0f0', fineline);
    return crown + ruby + sapphires;
  },
  band: (color) => {
    const looseEnds = shadedPath('M-42 -54 L-70 -46 L-62 -38 L-72 -24 L-40 -42 Z', color);
    const emblem = disc(28, -63, 5, '#ffffff', ' opacity=".6"');
    const band = shadedPath('M-45 -62 Q4 -82 51 -64 L50 -50 Q4 -66 -45 -46 Z', color, { inside: emblem });
    // The loose ends start at x -42, under the left end of the band, so the band must come later
    // to look tied over them.
    return looseEnds + band;
  },
  circlet: (color) => {
    const ring = shadedPath('M-44 -58 Q4 -78 50 -62 L50 -54 Q4 -68 -44 -48 Z', color, { line: 3.5 });
    const ornament = lineWithOutline('M18 -68 q6 -12 12 -2 q8 -6 8 4', color, 4, 9);
    return ring + ornament;
  },
  chef: (color) => {
    const folds = line('M-12 -70 v-18 M8 -72 v-20 M26 -70 v-16', darker(color, 0.18), 4);
    const puffPath = 'M-30 -64 Q-52 -88 -30 -104 Q-22 -122 2 -114 Q26 -126 36 -106 Q60 -94 40 -66 Z';
    const puff = shadedPath(puffPath, color, { inside: folds });
    // Its upper edge starts at y -68, above the foot of the puff at -64 to -66, and so hides that
    // seam.
    const rim = shadedPath('M-38 -68 Q4 -82 48 -68 L47 -52 Q4 -66 -38 -50 Z', color);
    return puff + rim;
  },
  // The path runs around the face and leaves it open to the right. The cloth hangs below the neck
  // joint, to about y 9.5, so that no gap shows at the collar.
  hood: (color) =>
    shadedPath(
      'M-44 6 Q-60 -40 -44 -74 Q-24 -106 10 -102 Q52 -98 56 -52 Q46 -76 18 -74 Q-14 -70 -14 -36 Q-14 -8 4 4 Q-22 14 -44 6 Z',
      color,
      { inside: line('M-30 -76 q16 -16 38 -14', '#ffffff', 5, 0.25) },
    ),
  ninja: (color) => {
    // After the arc over the head the path turns inwards at the right and leaves a slit between
    // about y -44 and -22. The eyes lie around y -32 and stay visible there.
    const mask = shadedPath(
      'M-43 -40 A47 46 0 0 1 51 -44 L51 -40 Q26 -52 4 -44 Q-2 -32 6 -22 Q30 -14 50 -26 Q44 4 6 4 Q-40 2 -43 -40 Z',
      color,
      { inside: GLEAM },
    );
    const knot = shadedPath('M-40 -44 L-66 -52 L-60 -40 L-70 -28 L-40 -34 Z', color);
    return mask + knot;
  },
  tophat: (color) => {
    const ribbon = path('M-30 -78 Q4 -90 40 -78 v14 h-72z', '#c9424a');
    // The shared gleam is curved for round domes. A tall hat with straight sides gets a vertical
    // one.
    const gleam = line('M-16 -104 v22', '#ffffff', 5, 0.25);
    const top = shadedPath('M-26 -60 L-32 -112 Q4 -122 40 -112 L36 -62 Z', color, { inside: ribbon + gleam });
    const brim = shadedPath('M-56 -56 Q4 -84 66 -58 Q40 -50 4 -58 Q-32 -48 -56 -56 Z', color);
    return top + brim;
  },
  police: (color) => {
    // The peak stays dark for any cap colour. It is drawn before the cap, which overlaps its upper
    // end.
    const peak = shadedPath('M26 -64 Q58 -66 64 -48 Q44 -46 22 -52 Z', OUTLINE);
    const band = path('M-46 -66 Q4 -82 54 -68 v12 h-100z', darker(color, 0.4));
    const capPath = 'M-44 -58 Q-60 -84 -36 -94 Q4 -110 48 -96 Q62 -84 52 -60 Q4 -76 -44 -58 Z';
    const cap = shadedPath(capPath, color, { inside: band });
    const badge = path('M24 -94 l4 8 8 1 -6 6 2 8 -8 -4 -8 4 2 -8 -6 -6 8 -1z', GOLD, fineline);
    return peak + cap + badge;
  },
  viking: (color) => {
    const leftHorn = shadedPath('M-38 -66 Q-72 -74 -66 -108 Q-48 -100 -28 -86 Z', '#f5ead0');
    const ridge = line('M4 -100 v50', darker(color, 0.25), 7);
    const dome = shadedPath(DOME_PATH, color, { inside: GLEAM + ridge });
    const rightHorn = shadedPath('M34 -86 Q58 -96 62 -118 Q82 -88 50 -64 Z', '#f5ead0');
    const rim = shadedPath('M-48 -60 Q4 -76 54 -60 L54 -48 Q4 -64 -48 -46 Z', '#d9a441');
    // The left horn is joined before the dome and the right one after it, so one stands behind the
    // helmet and the other in front. Swapping them would break the impression of a turned head.
    return leftHorn + dome + rightHorn + rim;
  },
  pirate: (color) => {
    const trim = line('M-52 -58 Q-20 -80 4 -80 Q40 -78 66 -62', GOLD, 5);
    const hat = shadedPath(
      'M-58 -56 Q-46 -92 4 -106 Q54 -96 70 -62 Q60 -66 50 -62 Q4 -78 -40 -56 Q-50 -52 -58 -56 Z',
      color,
      { inside: trim },
    );
    // A disc for the cranium and a small box for the jaw, without outlines so that they merge into
    // one white shape. The sockets sit at 10 - 2.5 and 10 + 2.5.
    const skull = disc(10, -88, 7, '#ffffff') + box(6, -84, 8, 5, 2, '#ffffff');
    const eyeSockets = disc(7.5, -89, 1.8, OUTLINE) + disc(12.5, -89, 1.8, OUTLINE);
    return hat + skull + eyeSockets;
  },
  phones: (color) => {
    const headband = lineWithOutline('M-20 -42 Q-26 -98 6 -98 Q36 -98 42 -66', color, 6.5, 15);
    const earcupPath = 'M-30 -48 Q-20 -56 -10 -48 Q-4 -34 -10 -22 Q-20 -14 -30 -22 Q-36 -34 -30 -48 Z';
    // The single earcup covers the ear and the end of the headband at (-20, -42), so it has to
    // come last.
    return headband + shadedPath(earcupPath, color);
  },
  santa: (color) => {
    const cap = shadedPath(
      'M-40 -62 Q-30 -110 14 -106 Q-40 -120 -64 -70 Q-64 -58 -54 -56 L36 -66 Q30 -100 6 -106 Z',
      color,
    );
    // Hides the tip of the cap, which hangs down at the back around (-62, -58). Bobble and rim
    // stay white for any main colour.
    const bobble = disc(-62, -58, 9, '#ffffff', outlined);
    const rim = shadedPath('M-46 -66 Q4 -84 54 -66 L54 -50 Q4 -66 -46 -48 Z', '#ffffff');
    return cap + bobble + rim;
  },
  /** Three playing cards in a headband. */
  cards: (color) => {
    const diamond = path('M0 -52 L9 -39 L0 -26 L-9 -39 Z', '#e0403a');
    const card = box(-15, -62, 30, 48, 5, '#fffdf4', outlined) + diamond;
    // The cards fan out around their common origin, moved to (4, -44). The upright card comes last
    // in the list and so lies on top of the tilted ones.
    const cards = [-30, 30, 0].map((angle) => moved(4, -44, card, angle)).join('');
    const bandPath = 'M-46 -62 Q4 -82 52 -64 L51 -48 Q4 -64 -46 -44 Z';
    // The upright card ends at y -44 - 14 = -58. There the band reaches from about -72 to -55, so
    // it hides the lower edge and the card seems tucked in.
    return cards + shadedPath(bandPath, color, { inside: GLEAM });
  },
  /** The upper half of a broken eggshell. */
  eggshell: (color) => {
    const gleam = line('M-26 -84 q10 -18 30 -20', '#ffffff', 6, 0.8);
    const spot = oval(28, -84, 6, 4, darker(color, 0.12));
    return shadedPath(
      'M-48 -52 Q-50 -112 4 -114 Q58 -110 54 -54 L42 -66 L30 -52 L17 -67 L3 -53 L-11 -67 L-24 -52 L-36 -64 Z',
      color,
      { inside: gleam + spot },
    );
  },
  astronaut: (color) => {
    // Two half ellipses around (25, -36): the width from -4 to 54 is twice the radius 29. The path
    // serves both as the hole and as the glass, so the two cannot drift apart.
    const visorPath = 'M-4 -36 A29 30 0 0 1 54 -36 A29 30 0 0 1 -4 -36 Z';
    // The visor is a hole in the helmet.
    const helmetPath = `M-50 -40 A54 52 0 0 1 58 -40 A54 50 0 0 1 -50 -40 Z ${visorPath}`;
    // Both outlines run in the same direction, so the default fill rule would fill the visor as
    // well. The even-odd rule keeps it open and the face visible.
    const helmet = path(helmetPath, color, ` fill-rule="evenodd"${outlined}`);
    const glass = path(visorPath, '#9fe3ff', ' opacity=".3"');
    const glassGleam = line('M8 -52 q5 -10 15 -11', '#ffffff', 5, 0.8);
    const helmetGleam = line('M-34 -66 q12 -16 30 -19', '#ffffff', 6, 0.6);
    return helmet + glass + glassGleam + helmetGleam;
  },
} satisfies Record<string, (color: Color) => string>;

export type Hat = keyof typeof hats;
export const hatNames = namesOf(hats);

export function drawHat(kind: Hat, color: Color): string {
  return hats[kind](color);
}

/** Hats that are not listed get the colour of the coat. */
export const defaultHatColors: Readonly<Partial<Record<Hat, Color>>> = {
  straw: '#f0cf7a',
  helmet: '#b9c6d3',
  soldier: '#6b7f4a',
  miner: '#ffc93c',
  crown: '#ffd23f',
  circlet: '#ffd23f',
  cards: '#c8303a',
  chef: '#ffffff',
  cowboy: '#a5713f',
  viking: '#aab7c4',
  pirate: '#33384a',
  tophat: '#3b3f52',
  santa: '#dc3f36',
  astronaut: '#f2f5f8',
  eggshell: '#fff3dc',
  police: '#35558f',
  ninja: '#3c4160',
};

/** Hair is not drawn with these hats, because it would stick out. */
export const hatsHidingHair: ReadonlySet<Hat> = new Set(['hood', 'ninja', 'helmet', 'astronaut']);
