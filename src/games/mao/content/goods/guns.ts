import type { Art, Color } from '#kit';
import { art, darker, disc, dyed, line, moved, OUTLINE, solid } from '#kit';
import type { GunPlan } from './gunParts.ts';
import { BODY, block, GRIP, longGun, part, RUBBER, STEEL, sights } from './gunParts.ts';

/** All lie in a box of this size, with the hand at `GUN_HAND` and the muzzle to the right. */
export const GUN_SIZE = [162, 68] as const;
export const GUN_HAND = [54, 28] as const;

/** The colours of the seven finishes, by quality. */
const finishes: readonly Color[] = [
  '#5d6575',
  '#e3bb72',
  '#6da84f',
  '#43a5e8',
  '#a56bf0',
  '#f0503c',
  '#ffc928',
];

const rifles: readonly GunPlan[] = [
  // G36C
  { stock: 'hollow', sight: 'carry', magazine: 'slanted', guard: 54, barrel: 66 },
  // 95式
  { stock: 'bullpup', magazine: 'behind', sight: 'carry', works: 26, guard: 54, barrel: 76 },
  // M4A1
  { stock: 'slider', magazine: 'slanted', sight: 'carry', guard: 62, barrel: 80 },
  // AUG
  { stock: 'bullpup', magazine: 'behind', sight: 'scope', works: 32, guard: 32, barrel: 80, extra: 'grip' },
  // AK47
  { stock: 'rifle', magazine: 'curved', guard: 56, barrel: 82 },
  // SCAR
  { stock: 'solid', magazine: 'straight', sight: 'dot', works: 50, guard: 62, barrel: 78, extra: 'grip' },
  // XM8
  { stock: 'hollow', magazine: 'drum', sight: 'scope', works: 46, guard: 66, barrel: 80, extra: 'grip' },
];

const submachineGuns: readonly GunPlan[] = [
  // UZI
  { stock: 'wire', magazine: 'hand', works: 38, guard: 38, barrel: 52, muzzle: 'none' },
  // MP5
  { stock: 'slider', magazine: 'curved', works: 32, guard: 54, barrel: 64 },
  // MP7
  { stock: 'wire', magazine: 'hand', sight: 'dot', works: 36, guard: 44, barrel: 54, extra: 'grip' },
  // UMP45
  { stock: 'hollow', magazine: 'long', sight: 'dot', works: 44, guard: 52, barrel: 64 },
  // 汤姆逊
  { stock: 'rifle', magazine: 'drum', works: 36, guard: 56, barrel: 76, muzzle: 'brake' },
  // 野牛
  { stock: 'wire', magazine: 'helix', works: 32, guard: 58, barrel: 72 },
  // P90
  {
    stock: 'bullpup',
    magazine: 'above',
    sight: 'none',
    works: 40,
    guard: 48,
    barrel: 58,
    muzzle: 'silencer',
  },
];

const sniperRifles: readonly GunPlan[] = [
  // 98K
  { stock: 'rifle', magazine: 'none', works: 30, guard: 66, barrel: 94, muzzle: 'none' },
  // M24
  { stock: 'rifle', magazine: 'short', sight: 'scope', works: 28, guard: 56, barrel: 94, muzzle: 'none' },
  // SVD
  { stock: 'hollow', magazine: 'slanted', sight: 'scope', works: 30, guard: 58, barrel: 90 },
  // VSS
  {
    stock: 'hollow',
    magazine: 'short',
    sight: 'scope',
    works: 36,
    guard: 36,
    barrel: 40,
    muzzle: 'silencer',
    bore: 3,
  },
  // AWM
  { stock: 'solid', magazine: 'short', sight: 'scope', works: 44, guard: 50, barrel: 86, muzzle: 'brake' },
  // M82
  {
    stock: 'solid',
    magazine: 'straight',
    sight: 'scope',
    works: 50,
    barrel: 84,
    muzzle: 'funnel',
    extra: 'bipod',
  },
  // 磁轨
  {
    stock: 'bullpup',
    magazine: 'none',
    sight: 'scope',
    works: 46,
    guard: 84,
    barrel: 92,
    muzzle: 'brake',
    bore: 5,
  },
];

const machineGuns: readonly GunPlan[] = [
  // RPK
  { stock: 'rifle', magazine: 'drum', guard: 56, barrel: 88, extra: 'bipod' },
  // MG3
  { stock: 'solid', magazine: 'drum', works: 42, guard: 78, barrel: 84, muzzle: 'funnel', extra: 'bipod' },
  // M249
  { stock: 'solid', magazine: 'box', sight: 'carry', works: 40, guard: 60, barrel: 84, extra: 'bipod' },
  // PKM
  { stock: 'hollow', magazine: 'box', works: 42, guard: 42, barrel: 86, extra: 'bipod' },
  // M60
  {
    stock: 'solid',
    magazine: 'box',
    sight: 'dot',
    works: 38,
    guard: 66,
    barrel: 86,
    muzzle: 'brake',
    extra: 'bipod',
  },
];

const turningBarrels =
  block(30, -13, 84, 10, STEEL) +
  line('M34 -5 H80 M34 2 H80', OUTLINE, 2.6) +
  block(50, -15, 57, 12, BODY) +
  block(80, -15, 87, 12, BODY);
const gatling =
  line('M-4 -12 V-23 H22 V-12', OUTLINE, 8) +
  line('M-4 -12 V-23 H22 V-12', STEEL, 3) +
  turningBarrels +
  part('M4 10 H28 V30 H4 Z', RUBBER, 'M9 17 h14') +
  GRIP +
  part('M-34 -13 H32 V11 H-26 Q-36 8 -34 -13 Z', BODY, 'M-26 -8 H24');
const storm =
  block(30, -11, 84, -3, STEEL) +
  block(30, 1, 84, 9, STEEL) +
  block(78, -13, 88, 11, BODY) +
  part('M8 8 H32 V30 H8 Z', RUBBER, 'M13 15 h14') +
  GRIP +
  part('M-44 -10 L-12 -12 H44 L52 -6 V6 L44 10 H-30 L-44 14 Z', BODY, 'M-34 -6 H40') +
  sights.dot;

const pumpGun = (barrel: number, pump: number, stock: string, tube = true) =>
  block(30, -6, barrel, -1, STEEL) +
  (tube ? block(30, 0, barrel - 8, 5, STEEL) : '') +
  part(`M${pump} -1 H${pump + 24} V9 H${pump} Z`, BODY) +
  line(`M${pump + 6} 2 v4 m6 -4 v4 m6 -4 v4`, darker(BODY, 0.45), 2.4) +
  stock +
  part('M-14 -9 H32 V6 H-14 Z', BODY, 'M-9 -5 H26') +
  line('M10 -1 h12', OUTLINE, 3);
const butt = part('M-10 -8 L-46 2 L-48 17 L-38 18 L-14 9 L-4 6 Z', BODY, 'M-42 6 l24 -7');
const doubleBarrel =
  block(10, -9, 86, -3, STEEL) +
  block(10, -2, 86, 4, STEEL) +
  butt +
  part('M-14 -9 H16 L20 6 H-14 Z', BODY) +
  part('M22 1 H50 L44 9 H22 Z', BODY);

/** Short arms are drawn larger, so that they fill their cards. */
const short = (svg: string, scale = 1.7) => moved(-6, -3, svg, 0, scale);
const handle = part('M-9 0 H7 L3 18 H-11 Z', RUBBER, 'M-4 5 l-2 8');
const slidePistol = (length: number, more = '', back = -12) =>
  more +
  handle +
  line('M6 4 q9 5 9 -4', OUTLINE, 2.4) +
  part(`M${back} -10 H${length} V0 H${back + 2} Z`, BODY, `M${back + 5} -7 H${length - 5}`) +
  line(`M${back + 4} -4 v3 m4 -3 v3`, OUTLINE, 1.8);
const revolver =
  handle +
  block(12, -9, 40, -3, BODY) +
  part('M-10 -10 H16 V2 H-8 Z', BODY) +
  part('M0 -8 H13 V2 H0 Z', STEEL, 'M3 -5 h7') +
  line('M3 -1 h7', OUTLINE, 1.8);
const photon =
  handle +
  part('M-12 -11 Q10 -18 26 -9 L30 -5 L26 0 H-10 Z', BODY, 'M-6 -9 q14 -4 26 0') +
  disc(34, -5, 5, '#ffffff', ` stroke="${OUTLINE}" stroke-width="2.4"`) +
  line('M14 -11 v9 M20 -10 v8', OUTLINE, 1.8);

/** By gun type and place among the models of the table. */
const guns: readonly (readonly string[])[] = [
  rifles.map(longGun),
  submachineGuns.map(longGun),
  sniperRifles.map(longGun),
  [...machineGuns.map(longGun), gatling, storm],
  [
    doubleBarrel,
    pumpGun(86, 44, butt),
    pumpGun(62, 36, GRIP),
    pumpGun(82, 44, GRIP + part('M-12 -8 L-44 -6 V2 L-12 3 Z', STEEL)),
    longGun({ stock: 'hollow', magazine: 'slanted', guard: 58, barrel: 78, muzzle: 'brake', bore: 4 }),
    longGun({
      stock: 'solid',
      magazine: 'drum',
      sight: 'carry',
      works: 50,
      guard: 58,
      barrel: 76,
      bore: 4.5,
    }),
    longGun({
      stock: 'bullpup',
      magazine: 'drum',
      sight: 'dot',
      works: 44,
      guard: 60,
      barrel: 74,
      muzzle: 'funnel',
      bore: 5,
    }),
  ],
  [
    short(slidePistol(26)),
    short(slidePistol(24, part('M-6 14 H3 L1 25 H-8 Z', STEEL)), 1.55),
    short(slidePistol(30, block(26, -8, 34, -4, STEEL))),
    short(revolver),
    short(slidePistol(24, part('M22 -9 H48 V-1 H22 Z', RUBBER, 'M27 -6 h16')), 1.6),
    short(slidePistol(36, block(4, -2, 33, 3, STEEL)), 1.8),
    short(photon),
  ],
];

const cut = (svg: string): Art => art(...GUN_SIZE, moved(...GUN_HAND, svg));

/** By the names that the table has for them: each drawing is there once, in seven colours. */
export const gunPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  guns.flatMap((models, type) =>
    models.flatMap((svg, i) => {
      const drawing = cut(svg);
      return finishes.map((color, quality) => [`qx${type}-${i + 1}-${quality}`, dyed(color, drawing)]);
    }),
  ),
);

const flame = '#ff7a2c';
const bigBlade = (color: Color, gleam: Color) =>
  solid('M8 -12 L72 -12 L94 0 L72 12 L8 12 Z', color, {
    line: 3.6,
    inside: line('M16 -4 h52', gleam, 4, 0.9),
  });
const hilt = (color: Color) =>
  solid('M-26 -5 H6 V5 H-26 Z', '#5a3d2a', { line: 3.4, depth: 2 }) +
  solid('M2 -19 H10 V19 H2 Z', color, { line: 3.4, depth: 2 });

const fish =
  solid('M-30 -12 L-10 -3 Q22 -24 62 -12 Q80 -4 86 2 Q76 14 56 16 Q20 20 -10 6 L-32 16 L-24 2 Z', '#9cc4d8', {
    line: 3.6,
    inside: line('M8 9 Q34 17 66 8', '#f2fafd', 7) + line('M26 -6 q6 7 0 13 M40 -8 q6 8 0 15', '#5f8ba3', 3),
  }) +
  disc(68, -3, 4.6, '#ffffff', ` stroke="${OUTLINE}" stroke-width="2.6"`) +
  line('M70 -3 h.1', OUTLINE, 3.6);
const pan =
  solid('M-30 -5 H28 V5 H-30 Z', '#a9713e', { line: 3.6, depth: 2 }) +
  disc(56, 0, 27, '#4a5260', ` stroke="${OUTLINE}" stroke-width="3.6"`) +
  disc(56, 0, 19, '#6a7484') +
  line('M44 -10 q6 -6 14 -6', '#ffffff', 3, 0.6);
const iceBlade =
  solid('M8 -7 Q52 -12 94 -22 Q84 4 48 9 L8 8 Z', '#8fe0ff', {
    line: 3.6,
    inside: line('M18 -2 q34 -3 62 -12', '#ffffff', 4, 0.9),
  }) + hilt('#3f8fd8');
const chainsaw =
  solid('M22 -9 H88 Q98 0 88 9 H22 Z', '#c9d2de', { line: 3.6 }) +
  line('M28 0 h56', '#7d8796', 4) +
  line(
    'M30 -12 l5 -5 M44 -12 l5 -5 M58 -12 l5 -5 M72 -12 l5 -5 M30 13 l5 5 M44 13 l5 5 M58 13 l5 5 M72 13 l5 5',
    OUTLINE,
    4,
  ) +
  solid('M-22 -15 H26 V15 H-22 Z', '#ff8a2c', { line: 3.6, inside: line('M-14 -8 h30', '#ffe0b0', 4, 0.9) }) +
  line('M-14 -16 V-26 H14 V-16', OUTLINE, 8) +
  line('M-14 -16 V-26 H14 V-16', '#5a6270', 3);

const blades = [
  fish,
  moved(0, 6, pan, 0, 0.95),
  iceBlade,
  bigBlade(flame, '#ffe27a') + hilt('#ffc531'),
  moved(0, 8, chainsaw),
];

/** Arms without bullets, by the names that the table has for them. */
export const bladePictures: Readonly<Record<string, Art>> = Object.fromEntries(
  blades.map((svg, i) => [`dao-${i + 1}`, cut(svg)]),
);
