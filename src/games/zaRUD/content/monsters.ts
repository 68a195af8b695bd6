/*
 * Draws the monsters as SVG strings and turns them into pictures of equal size. Fruits are drawn
 * by hand from paths, while the animals come from the kit's figures, some with extra parts
 * attached. Each drawing stands with its feet near y 0 and grows upward into negative y, which
 * lets one final step scale it and add a shadow. In joined strings, what comes later covers what
 * comes earlier.
 */
import type { Art, Color } from '#kit';
import {
  artAt,
  beast,
  bird,
  darker,
  disc,
  figureArt,
  groundShadow,
  line,
  monster,
  moved,
  OUTLINE,
  outlined,
  oval,
  path,
  scaledAt,
  scaledSvg,
  shadedPath,
} from '#kit';

/**
 * The figure's own shadow is hidden, because `monsterPictures` draws one under every monster;
 * otherwise there would be two.
 */
const standingPose = { move: 'stand', hiddenSlots: ['shadow'] };

// ---- Fruits

const drawEye = (x: number, y: number, r: number) =>
  disc(x, y, r, '#ffffff', ` stroke="${OUTLINE}" stroke-width="3"`) + disc(x + 1, y + 1, r * 0.45, OUTLINE);
/**
 * `x` is the distance from the middle, so 27 gives cheeks at -27 and 27.
 */
const drawCheeks = (x: number, y: number) => oval(-x, y, 7, 4, '#ff8fa8') + oval(x, y, 7, 4, '#ff8fa8');
/**
 * The stem is drawn twice, 10 px wide in the outline color and then 4 px in brown, which leaves an
 * outline of 3 px on each side.
 */
const drawLeaf = (x: number, y: number) =>
  line(`M${x} ${y} q0 -12 6 -18`, OUTLINE, 10) +
  line(`M${x} ${y} q0 -12 6 -18`, '#8a5a34', 4) +
  shadedPath(`M${x + 4} ${y - 8} q10 -20 32 -12 q-8 20 -32 12z`, '#5fbf5a', { line: 4 });

const APPLE_PATH =
  'M0 -66 Q-20 -78 -38 -64 Q-56 -44 -44 -18 Q-32 5 -12 2 Q0 -2 12 2 Q32 5 44 -18 Q56 -44 38 -64 Q20 -78 0 -66 Z';
/**
 * The leaf comes first so that the apple covers the foot of its stem, and the face last so that it
 * lies on top.
 */
const drawApple = (color: Color, face: string): string =>
  drawLeaf(0, -66) +
  shadedPath(APPLE_PATH, color, { depth: 6, inside: line('M-34 -42 q2 -12 10 -16', '#ffffff', 6, 0.7) }) +
  face;

/**
 * The tongue must follow the mouth, since it lies entirely within it.
 */
const screamingFace =
  drawEye(-14, -46, 9) +
  drawEye(14, -46, 9) +
  oval(0, -18, 13, 15, '#6a1a2a', outlined) +
  oval(0, -9, 8, 5, '#ff7a8a') +
  line('M-25 -62 l12 6 M25 -62 l-12 6', OUTLINE, 4);
const smilingFace =
  line('M-22 -42 q7 -9 14 0 M8 -42 q7 -9 14 0', OUTLINE, 4.5) +
  path('M-11 -26 Q0 -8 11 -26 Z', '#6a1a2a', outlined) +
  drawCheeks(27, -28);

/**
 * Two half ellipses around y -38 make the body, from -78 to 2. The leaf starts at -76, just
 * inside, so the body hides where it begins.
 */
const orangeSvg =
  drawLeaf(0, -76) +
  shadedPath('M-42 -38 A42 40 0 0 1 42 -38 A42 40 0 0 1 -42 -38 Z', '#ff9a2e', {
    depth: 6,
    inside:
      line('M-32 -50 q4 -14 16 -18', '#ffffff', 6, 0.7) +
      [-24, 2, 26].map((x, i) => disc(x, -10 - i * 3, 2, '#d9701a')).join(''),
  }) +
  drawEye(-13, -42, 7) +
  drawEye(13, -42, 7) +
  line('M-8 -24 q8 7 16 0', OUTLINE, 4) +
  drawCheeks(26, -28);

/** A chestnut that stays asleep even when it is attacked. */
const chestnutSvg =
  shadedPath('M0 -82 Q-50 -60 -48 -26 Q-44 3 0 3 Q44 3 48 -26 Q50 -60 0 -82 Z', '#a5582e', {
    depth: 6,
    inside:
      path('M-50 -20 Q0 -2 50 -20 L50 6 L-50 6 Z', '#efc997') +
      line('M-32 -44 q4 -14 16 -20', '#ffffff', 6, 0.6),
  }) +
  line('M-24 -38 q8 7 16 0 M8 -38 q8 7 16 0', OUTLINE, 4.5) +
  oval(0, -24, 4, 5, OUTLINE) +
  drawCheeks(28, -28) +
  line('M36 -84 h12 l-12 14 h12', OUTLINE, 9) +
  line('M36 -84 h12 l-12 14 h12', '#bfe8ff', 4);

// ---- Trees and fantasy animals

const drawFoot = (x: number) =>
  shadedPath(`M${x - 20} 0 q-4 -20 14 -22 q26 -2 28 14 q2 8 -4 8z`, '#8a5a34', {
    inside: line(`M${x + 6} -3 v-7 M${x + 14} -3 v-6`, darker('#8a5a34', 0.3), 3),
  });
const treetop = shadedPath(
  'M-46 6 Q-66 -8 -52 -26 Q-56 -50 -30 -50 Q-16 -70 6 -58 Q34 -68 42 -44 Q64 -34 52 -12 Q54 8 30 8 Q0 14 -46 6 Z',
  '#4fb878',
  {
    depth: 6,
    inside:
      line('M-34 -34 q6 -8 14 -8', '#ffffff', 6, 0.5) +
      disc(24, -26, 7, '#ff5f7a') +
      disc(-12, -14, 6, '#ff5f7a'),
  },
);
/**
 * The stump is raised by 8 px to make room for the feet, which stand on y 0 and are drawn over it.
 */
const walkingTree =
  moved(
    0,
    -8,
    figureArt(monster('stump'), { angry: true }, { ...standingPose, worn: { crown: treetop } }).svg,
  ) +
  drawFoot(-24) +
  drawFoot(26);

const cockscomb = shadedPath('M-10 -22 Q-14 -42 -2 -36 Q2 -52 12 -38 Q24 -46 22 -24 Z', '#ff3f4f', {
  line: 4,
});
/**
 * Only the outer flame takes the color; the inner one is always yellow.
 */
const flames = (color: Color) =>
  shadedPath('M-10 0 Q-26 -20 -10 -44 Q-8 -30 2 -32 Q0 -52 16 -62 Q14 -42 26 -32 Q34 -14 18 0 Z', color, {
    line: 4,
    inside: path('M-2 0 Q-8 -14 4 -26 Q8 -16 14 -14 Q18 -4 10 0 Z', '#ffe27a'),
  });
/**
 * The wing's root lies at 0 0, so the position given in `cowBird` is the point where it is
 * attached.
 */
const wing = shadedPath(
  'M0 0 Q-34 -60 -74 -52 Q-66 -40 -70 -30 Q-56 -28 -58 -14 Q-44 -16 -42 -2 Q-20 -8 0 0 Z',
  '#ff8a3c',
  {
    depth: 4,
  },
);
/**
 * A cow turned into a bird by its additions: the flames go behind the body as a tail, the comb on
 * the head and the wing in front.
 */
const cowBird = figureArt(
  beast('cow'),
  { color: '#8f1f3a', bellyColor: '#ffb03c', marks: 'stripes', markColor: '#4a0f28', angry: true },
  {
    ...standingPose,
    worn: { head: scaledAt(-6, -24, 1.3, cockscomb), front: moved(-8, 4, wing, 6, 0.8) },
    markupBehindBody: { rear: scaledAt(-4, -22, 1.2, flames('#ff6a2c')) },
  },
);

const crown = shadedPath('M-22 0 L-28 -30 L-12 -16 L0 -36 L12 -16 L28 -30 L22 0 Q0 8 -22 0 Z', '#ffd03c', {
  depth: 3,
  inside: disc(0, -9, 5, '#ff4f7a'),
});
const bossBear = figureArt(
  beast('bear'),
  { color: '#7a4fc0', bellyColor: '#e6c8ff', angry: true, collarColor: '#ffd03c' },
  { ...standingPose, worn: { head: moved(-4, -38, crown, -4, 0.9) } },
);

// ---- All monsters, by their id in the table

interface MonsterSource {
  /**
   * Without a shadow and before scaling.
   */
  readonly svg: string;
  /** Stronger monsters are drawn larger. */
  readonly scale: number;
  /** Half the width of the shadow. */
  readonly shadowRadius: number;
}
/**
 * The position in the list links a picture to its monster, so inserting an entry shifts all that
 * follow. Scale applies to the shadow too: the bear's is 72 × 1.25 = 90 px to each side and 14.4 ×
 * 1.25 = 18 px down, which just fits the 18 px that the frame leaves below y 0. A larger bear or
 * shadow needs a larger frame for all.
 */
const monsterSources: readonly MonsterSource[] = [
  { svg: drawApple('#f2545a', screamingFace), scale: 0.85, shadowRadius: 44 },
  { svg: drawApple('#ffcf3c', smilingFace), scale: 1, shadowRadius: 48 },
  { svg: figureArt(bird('chicken'), { angry: true }, standingPose).svg, scale: 1.35, shadowRadius: 44 },
  { svg: orangeSvg, scale: 1.15, shadowRadius: 44 },
  { svg: figureArt(beast('cow'), { angry: true }, standingPose).svg, scale: 1.05, shadowRadius: 62 },
  { svg: walkingTree, scale: 1.2, shadowRadius: 56 },
  { svg: chestnutSvg, scale: 1.45, shadowRadius: 48 },
  { svg: cowBird.svg, scale: 1.2, shadowRadius: 66 },
  { svg: bossBear.svg, scale: 1.25, shadowRadius: 72 },
];

/** The pictures have the same size, because they are pages of one part. All monsters look to the right. */
export const monsterPictures: readonly Art[] = monsterSources.map(({ svg, scale, shadowRadius }) =>
  artAt(-130, -206, 260, 224, scaledSvg(scale, groundShadow(shadowRadius, shadowRadius * 0.2) + svg)),
);
