/*
 * Holds the side views of fish and other water animals as path data, looked up by name. Five
 * entries are the very objects of `fishShapes`, so a change there shows here too. The others are
 * written out and leave out the natural look, the biting mouth and the sizes that `fish` needs.
 * `belly`, `sideFin` and `drawDetails` may be missing, so code that draws an outline has to check
 * for them. What `drawDetails` returns is finished markup in the same coordinates as the paths,
 * with y growing downwards.
 */
import { disc, fineline, line, OUTLINE, outlineStroke, path, starPath } from '../../../art/shapes.ts';
import type { FishShape } from '../fish.ts';
import { fishShapes } from '../fish.ts';

/** The shape of a fish without joints, looking to the right. The origin is its middle. */
export type FishOutline = Pick<FishShape, 'body' | 'fins' | 'eye' | 'mouth'> &
  Partial<Pick<FishShape, 'belly' | 'sideFin' | 'drawDetails'>>;

/**
 * Taken from the common fish, so a new fin path there also changes the outlines below that use
 * this constant. The path starts at the root of the fin, so these outlines just choose where the
 * root is.
 */
const SIDE_FIN_PATH = fishShapes.common.sideFin.path;
const whisker = (d: string): string => line(d, OUTLINE, 4.5);
/**
 * Draws a triangle 7 units wide with its tip `length` units below its base. `x` and `y` are the
 * left end of the base: `tooth(66, -5, 22)` goes from (66, -5) down to the tip at (69.5, 17) and
 * up again to (73, -5).
 */
const tooth = (x: number, y: number, length: number): string =>
  path(`M${x} ${y} l3.5 ${length} l3.5 ${-length} z`, '#ffffff', outlineStroke(1.6));

/** Fish and other animals of seas and rivers, for `drawFish`. */
export const fishOutlines = {
  puffer: fishShapes.puffer,
  eel: fishShapes.eel,
  sword: fishShapes.sword,
  shark: fishShapes.shark,
  whale: fishShapes.whale,
  carp: {
    body: 'M66 6 Q50 -30 4 -32 Q-30 -28 -48 -8 L-78 -30 Q-70 0 -78 30 L-48 10 Q-28 28 4 30 Q48 30 66 6 Z',
    belly: 'M80 12 Q20 20 -80 8 L-40 50 L60 50 Z',
    fins: 'M28 -26 Q12 -52 -4 -50 Q-26 -40 -38 -32 L-34 -12 Z M8 24 Q-2 44 -20 42 Q-20 30 -12 20 Z M-26 18 Q-36 36 -50 30 Q-48 18 -40 8 Z',
    sideFin: { x: 24, y: 12, path: SIDE_FIN_PATH },
    eye: { x: 47, y: -5, r: 6.5 },
    mouth: 'M64 10 q-7 5 -13 1',
    // The whisker starts at (60, 15), about on the lower edge of the body, and ends 12 units lower
    // at (59, 27). It hangs outside the body, so it would be lost if it were cut off at the body's
    // edge.
    drawDetails: () => whisker('M60 15 q3 7 -1 12'),
  },
  bream: {
    body: 'M58 4 Q40 -20 12 -44 Q-14 -46 -44 -8 L-72 -28 Q-66 0 -72 28 L-44 10 Q-14 42 10 40 Q40 26 58 4 Z',
    belly: 'M70 10 Q10 18 -60 10 L-30 60 L50 60 Z',
    fins: 'M6 -40 Q-8 -62 -22 -60 Q-26 -40 -36 -14 Z M2 36 Q-14 50 -40 34 L-40 8 Z',
    sideFin: { x: 18, y: 8, path: SIDE_FIN_PATH },
    eye: { x: 36, y: -6, r: 7 },
    mouth: 'M57 6 q-6 4 -11 1',
  },
  herring: {
    body: 'M66 2 Q44 -19 4 -19 Q-30 -17 -50 -5 L-76 -22 Q-66 0 -76 22 L-50 7 Q-26 21 4 22 Q46 20 66 2 Z',
    belly: 'M80 6 Q20 8 -70 4 L-40 40 L60 40 Z',
    fins: 'M14 -16 Q2 -36 -16 -34 Q-14 -22 -12 -14 Z M-10 17 Q-20 32 -34 29 Q-34 18 -28 10 Z',
    sideFin: { x: 28, y: 8, path: SIDE_FIN_PATH },
    eye: { x: 46, y: -4, r: 6.5 },
    mouth: 'M64 5 q-7 4 -12 1',
  },
  needle: {
    body: 'M92 0 Q64 -11 30 -12 Q-24 -13 -62 -3 L-88 -17 Q-80 0 -88 17 L-62 5 Q-20 13 30 12 Q66 10 92 0 Z',
    belly: 'M100 4 Q20 4 -90 2 L-60 30 L80 30 Z',
    fins: 'M-24 -9 Q-32 -25 -46 -22 Q-44 -12 -42 -6 Z M-22 9 Q-32 25 -46 21 Q-44 12 -42 6 Z',
    sideFin: { x: 42, y: 5, path: 'M0 -4 Q-12 -7 -20 4 Q-10 9 0 4 Z' },
    eye: { x: 62, y: -2, r: 5.5 },
    mouth: 'M90 1 q-9 3 -16 1',
  },
  tuna: {
    body: 'M86 2 Q60 -28 8 -28 Q-36 -22 -66 -3 L-92 -42 Q-80 0 -92 42 L-66 5 Q-34 24 8 27 Q60 26 86 2 Z',
    belly: 'M100 8 Q20 14 -80 5 L-40 50 L80 50 Z',
    fins: 'M34 -24 Q22 -48 2 -52 Q4 -36 -4 -24 Z M-8 -24 Q-28 -58 -44 -58 Q-30 -38 -32 -16 Z M-10 22 Q-28 54 -44 54 Q-32 36 -32 14 Z',
    sideFin: { x: 34, y: 9, path: 'M0 -5 Q-18 -8 -36 4 Q-16 12 0 6 Z' },
    eye: { x: 60, y: -5, r: 7 },
    mouth: 'M84 6 q-9 5 -17 1',
  },
  trout: {
    body: 'M78 4 Q58 -22 10 -24 Q-30 -22 -56 -8 L-84 -24 L-80 0 L-84 24 L-56 9 Q-28 21 10 23 Q60 22 78 4 Z',
    belly: 'M90 10 Q20 12 -80 8 L-40 40 L70 40 Z',
    fins: 'M14 -20 Q6 -42 -14 -42 Q-14 -28 -12 -18 Z M-34 -15 q-4 -13 -13 -12 q-1 9 1 14 Z M-2 19 Q-10 36 -26 34 Q-26 24 -18 16 Z M-34 14 Q-44 30 -54 26 Q-54 16 -48 8 Z',
    sideFin: { x: 34, y: 9, path: SIDE_FIN_PATH },
    eye: { x: 56, y: -5, r: 6 },
    mouth: 'M77 6 q-12 5 -22 2',
  },
  bass: {
    body: 'M72 6 Q58 -26 10 -30 Q-28 -28 -52 -9 L-80 -24 Q-74 0 -80 24 L-52 10 Q-24 28 12 28 Q58 28 72 6 Z',
    belly: 'M90 13 Q20 16 -80 9 L-40 50 L70 50 Z',
    fins: 'M38 -22 L32 -46 L22 -36 L14 -54 L4 -40 L-8 -54 L-12 -38 L-24 -44 L-24 -22 Z M-24 -24 Q-32 -44 -48 -38 Q-46 -22 -44 -12 Z M4 24 L-6 44 L-16 22 Z M-22 22 Q-34 40 -48 34 Q-46 20 -42 10 Z',
    sideFin: { x: 24, y: 10, path: SIDE_FIN_PATH },
    eye: { x: 46, y: -8, r: 7.5 },
    mouth: 'M72 8 q-12 7 -24 2',
  },
  pike: {
    body: 'M100 2 Q84 -7 64 -13 Q20 -21 -30 -14 L-60 -6 L-88 -24 Q-82 0 -88 24 L-60 8 Q-20 18 30 17 Q66 15 82 11 Q98 9 100 2 Z',
    belly: 'M110 7 Q20 8 -90 6 L-50 40 L90 40 Z',
    fins: 'M-22 -12 Q-30 -38 -54 -32 Q-50 -14 -50 -6 Z M-22 12 Q-32 34 -54 29 Q-50 14 -50 8 Z M18 15 Q8 30 -6 28 Q-6 20 0 13 Z',
    sideFin: { x: 42, y: 7, path: SIDE_FIN_PATH },
    eye: { x: 61, y: -5, r: 6 },
    mouth: 'M99 4 q-18 5 -32 1',
  },
  catfish: {
    body: 'M76 4 Q72 -24 38 -25 Q-10 -20 -60 -6 L-86 -20 Q-94 0 -84 20 L-60 8 Q-10 24 30 25 Q70 23 76 4 Z',
    belly: 'M90 10 Q30 14 -80 8 L-40 40 L80 40 Z',
    fins: 'M24 -21 Q16 -44 0 -44 Q2 -28 4 -18 Z M-2 18 Q-30 38 -66 20 L-60 6 Z',
    sideFin: { x: 34, y: 12, path: SIDE_FIN_PATH },
    eye: { x: 52, y: -9, r: 5 },
    mouth: 'M76 6 q-14 5 -26 1',
    // A new `M` lifts the pen, so one path holds three whiskers. They end at (94, 32), (66, 43)
    // and (102, -18). The body ends at x 76, so two of them stick out in front of the snout.
    drawDetails: () => whisker('M70 12 q18 2 24 20 M62 15 q8 12 4 28 M72 -4 q14 -18 30 -14'),
  },
  mahi: {
    body: 'M64 12 Q74 -32 40 -33 Q-10 -26 -62 -4 L-96 -36 Q-80 0 -96 36 L-62 6 Q-10 24 36 26 Q60 24 64 12 Z',
    belly: 'M80 12 Q20 12 -80 5 L-40 50 L70 50 Z',
    fins: 'M50 -30 Q34 -58 8 -52 Q-30 -36 -60 -16 L-56 -2 Z M4 21 Q-20 38 -58 16 L-52 4 Z',
    sideFin: { x: 28, y: 10, path: SIDE_FIN_PATH },
    eye: { x: 47, y: -4, r: 6.5 },
    mouth: 'M64 13 q-10 4 -18 -1',
  },
  giant: {
    body: 'M96 2 Q78 -20 34 -24 Q-20 -26 -60 -13 Q-92 -22 -100 0 Q-92 20 -60 14 Q-20 25 34 23 Q82 20 96 2 Z',
    belly: 'M110 10 Q20 12 -100 8 L-60 40 L90 40 Z',
    fins: 'M-16 -19 Q-34 -42 -76 -32 L-72 -10 Z M-16 19 Q-34 42 -76 32 L-72 10 Z M28 20 Q18 36 2 34 Q4 26 10 18 Z',
    sideFin: { x: 50, y: 10, path: SIDE_FIN_PATH },
    eye: { x: 70, y: -6, r: 6 },
    mouth: 'M95 4 q-12 -4 -20 4',
  },
  hammerhead: {
    body: 'M72 -8 Q50 -28 10 -27 Q-40 -22 -62 -7 L-98 -44 Q-86 -10 -84 0 Q-86 12 -94 26 L-62 7 Q-40 20 6 26 Q50 27 70 12 L76 36 Q92 40 97 24 L95 -26 Q91 -44 76 -38 Z',
    belly: 'M74 10 Q30 4 -80 8 L-40 40 L70 60 Z',
    fins: 'M22 -22 Q10 -58 -18 -62 Q-14 -38 -22 -18 Z M-34 10 Q-40 26 -56 30 Q-56 18 -50 6 Z',
    sideFin: { x: 16, y: 16, path: 'M8 -6 Q-22 4 -34 36 Q-8 32 10 8 Z' },
    eye: { x: 85, y: -28, r: 6.5 },
    mouth: 'M66 12 q-12 3 -20 -4',
    drawDetails: () => {
      // The last of the three gills starts 1 unit lower and is 2 units shorter: it runs from y -5
      // to 9, the others from -6 to 10.
      const gills = line('M40 -6 q-5 8 0 16 M31 -6 q-5 8 0 16 M22 -5 q-5 8 0 14', OUTLINE, 3);
      // `eye` has room for one eye, at y -28 on the upper end of the wide head, so the one on the
      // lower end is drawn here. The white disc comes first because later markup covers earlier
      // markup. The pupil lies 1.6 units further forward. `drawDetails` gets just a colour, so
      // this eye cannot follow an expression.
      const otherEye = disc(86, 24, 6.5, '#ffffff', fineline) + disc(87.6, 24, 3.6, OUTLINE);
      return gills + otherEye;
    },
  },
  ray: {
    body: 'M58 0 Q54 -15 36 -22 Q18 -56 -26 -82 Q-18 -44 -36 -18 Q-46 -8 -50 0 Q-46 8 -36 18 Q-18 44 -26 82 Q18 56 36 22 Q54 15 58 0 Z',
    fins: 'M-44 -5 L-134 0 L-44 5 Z M42 -18 Q62 -28 76 -14 Q64 -12 52 -4 Z M42 18 Q62 28 76 14 Q64 12 52 4 Z',
    eye: { x: 36, y: -11, r: 5.5 },
    mouth: 'M52 -5 q-6 5 0 10',
    /** The other eye. */
    drawDetails: () => disc(36, 11, 5.5, '#ffffff', fineline) + disc(37.5, 11, 3, OUTLINE),
  },
  oarfish: {
    body: 'M108 0 Q104 -18 80 -15 Q30 -8 -10 -14 Q-64 -20 -122 8 Q-60 2 -10 10 Q30 16 78 13 Q104 12 108 0 Z',
    fins: 'M86 -10 Q98 -44 78 -64 Q75 -46 69 -55 Q68 -36 58 -44 Q58 -28 50 -24 Q0 -20 -36 -30 Q-90 -26 -122 6 L-60 -8 L70 -6 Z M70 10 Q60 34 40 38 Q52 24 58 8 Z',
    eye: { x: 88, y: -3, r: 6 },
    mouth: 'M107 3 q-8 5 -13 1',
  },
  sunfish: {
    body: 'M60 4 Q54 -46 2 -50 Q-36 -46 -46 -26 Q-56 -14 -50 0 Q-56 14 -46 28 Q-34 48 2 50 Q52 46 60 4 Z',
    belly: 'M80 14 Q20 24 -70 14 L-30 70 L60 70 Z',
    fins: 'M2 -42 Q-12 -96 -38 -100 Q-42 -62 -34 -30 Z M2 42 Q-12 96 -38 100 Q-42 62 -34 30 Z',
    sideFin: { x: 4, y: 4, path: SIDE_FIN_PATH },
    eye: { x: 34, y: -10, r: 7 },
    mouth: 'M59 6 q-8 2 -8 8',
  },
  paddlefish: {
    body: 'M54 -6 L112 -12 Q136 -10 136 -1 Q136 9 112 8 L58 10 Q30 22 0 20 Q-36 16 -58 6 L-88 28 Q-84 6 -98 -38 L-58 -6 Q-30 -22 4 -24 Q38 -22 54 -6 Z',
    belly: 'M60 8 Q20 8 -70 6 L-30 36 L60 36 Z',
    fins: 'M-14 -18 Q-26 -44 -44 -40 Q-40 -24 -40 -12 Z M-10 16 Q-22 36 -38 32 Q-38 20 -32 10 Z',
    sideFin: { x: 20, y: 10, path: SIDE_FIN_PATH },
    eye: { x: 44, y: -6, r: 5 },
    mouth: 'M58 9 q-18 6 -30 2',
  },
  viperfish: {
    body: 'M74 -8 Q66 -30 38 -27 Q0 -18 -60 -6 L-86 -22 Q-80 0 -86 20 L-60 6 Q0 12 30 24 Q58 34 76 24 L52 4 Z',
    fins: 'M18 -20 Q14 -56 -8 -62 Q-2 -40 -6 -16 Z M-20 8 Q-32 28 -50 24 Q-48 12 -46 4 Z',
    eye: { x: 48, y: -13, r: 7.5 },
    mouth: 'M52 4 L40 4',
    drawDetails: () => {
      // These teeth hang from the upper jaw. They cover x 66 to 73 and x 56 to 63, which leaves a
      // gap of 3 units between them.
      const upperTeeth = tooth(66, -5, 22) + tooth(56, -2, 14);
      // Not made with `tooth`, because its base is slanted: it runs from (62, 21) to (69, 22). The
      // tip at (65, 4) points up into the gap between the upper teeth, so moving one tooth means
      // checking the others.
      const lowerTooth = path('M62 21 l3 -17 l4 18 z', '#ffffff', outlineStroke(1.6));
      // The lights run towards the tail, and each sits 1.6 units higher than the one before, from
      // y 8 at x 22 to y 1.6 at x -48, because the lower edge of the body rises in that direction.
      // `join('')` keeps the commas of an array out of the markup.
      const lights = [22, 4, -14, -32, -48].map((x, i) => disc(x, 8 - i * 1.6, 3, '#7df6ff')).join('');
      return upperTeeth + lowerTooth + lights;
    },
  },
  chimaera: {
    body: 'M76 2 Q78 -32 40 -32 Q0 -26 -40 -9 L-128 2 L-40 10 Q10 26 46 23 Q74 22 76 2 Z',
    belly: 'M90 10 Q20 14 -100 4 L-40 40 L80 40 Z',
    fins: 'M22 -26 Q18 -64 -4 -70 Q2 -44 -8 -20 Z M-14 -18 Q-50 -34 -110 -10 L-60 -4 Z M-16 14 Q-34 32 -52 26 Q-46 14 -44 8 Z',
    sideFin: { x: 20, y: 8, path: 'M8 -6 Q-24 0 -46 32 Q-10 34 12 10 Z' },
    eye: { x: 50, y: -8, r: 11 },
    mouth: 'M74 9 q-10 6 -18 1',
  },
  opah: {
    body: 'M62 2 Q52 -44 6 -48 Q-34 -42 -54 -6 L-80 -34 Q-68 0 -80 34 L-54 10 Q-32 44 6 46 Q50 42 62 2 Z',
    belly: 'M80 16 Q20 24 -80 12 L-40 70 L60 70 Z',
    fins: 'M14 -42 Q2 -76 -22 -78 Q-16 -52 -28 -30 Z M8 42 Q-8 70 -30 70 Q-22 50 -30 30 Z',
    sideFin: { x: 10, y: 8, path: 'M0 -5 Q-18 -14 -34 -6 Q-18 8 0 6 Z' },
    eye: { x: 38, y: -8, r: 8 },
    mouth: 'M61 6 q-7 5 -13 1',
  },
  urchin: {
    body: 'M42 0 Q42 -40 0 -41 Q-42 -40 -42 0 Q-42 38 0 39 Q42 38 42 0 Z',
    fins: starPath(0, 0, 76, 0.5, 20),
    eye: { x: 18, y: -6, r: 7.5 },
    mouth: 'M20 12 q-9 6 -17 0',
  },
  squid: {
    body: 'M46 0 Q46 -19 26 -20 Q-20 -27 -74 -6 Q-84 0 -74 7 Q-20 28 26 21 Q46 20 46 0 Z',
    fins:
      'M-28 -14 Q-44 -48 -70 -44 Q-84 -24 -92 0 Q-84 26 -70 46 Q-44 50 -28 16 Z ' +
      'M34 -16 Q70 -34 108 -22 Q118 -14 108 -12 Q74 -20 42 -4 Z M38 -8 Q80 -10 124 2 Q134 8 122 10 Q80 2 40 4 Z ' +
      'M38 0 Q76 12 104 26 Q110 36 98 34 Q66 22 36 14 Z M34 8 Q58 28 74 46 Q76 54 66 50 Q42 34 26 18 Z',
    eye: { x: 29, y: -4, r: 8.5 },
    mouth: '',
  },
} satisfies Record<string, FishOutline>;

/**
 * Comes from the keys of the table, so a new entry is a valid name at once. This works because the
 * table is checked with `satisfies`; if it were annotated as `Record<string, FishOutline>`, any
 * string would be a name.
 */
export type FishOutlineName = keyof typeof fishOutlines;
