/*
 * Draws the pistols as SVG strings around a shared grip and enlarges each one. Position in the
 * exported array is the only thing that identifies a pistol, so the order matters.
 */
import { disc, line, OUTLINE, outlineStroke, scaledAt } from '#kit';
import { BODY_COLOR, gunPart, RUBBER_COLOR, rectanglePart, STEEL_COLOR } from './gunParts.ts';

/** Pistols are short, so they are enlarged to fill their picture. */
const enlarged = (svg: string, scale = 1.7) => scaledAt(-6, -3, scale, svg);
const pistolGrip = gunPart('M-9 0 H7 L3 18 H-11 Z', RUBBER_COLOR, 'M-4 5 l-2 8');
/**
 * The extra parts come first, so grip and slide cover them. The silencer, for example, starts at x
 * 22 while its slide reaches x 24, which hides the joint. A part that should lie on top of the
 * slide can't be passed this way.
 */
const slidePistol = (length: number, extraParts = '') =>
  extraParts +
  pistolGrip +
  line('M6 4 q9 5 9 -4', OUTLINE, 2.4) +
  gunPart(`M-12 -10 H${length} V0 H-10 Z`, BODY_COLOR, `M-7 -7 H${length - 5}`) +
  line('M-8 -4 v3 m4 -3 v3', OUTLINE, 1.8);
const revolver =
  pistolGrip +
  rectanglePart(12, -9, 40, -3, BODY_COLOR) +
  gunPart('M-10 -10 H16 V2 H-8 Z', BODY_COLOR) +
  gunPart('M0 -8 H13 V2 H0 Z', STEEL_COLOR, 'M3 -5 h7') +
  line('M3 -1 h7', OUTLINE, 1.8);
const photonPistol =
  pistolGrip +
  gunPart('M-12 -11 Q10 -18 26 -9 L30 -5 L26 0 H-10 Z', BODY_COLOR, 'M-6 -9 q14 -4 26 0') +
  disc(34, -5, 5, '#ffffff', outlineStroke(2.4)) +
  line('M14 -11 v9 M20 -10 v8', OUTLINE, 1.8);

export const pistols: readonly string[] = [
  // 92式
  enlarged(slidePistol(26)),
  // P18
  enlarged(slidePistol(24, gunPart('M-6 14 H3 L1 25 H-8 Z', STEEL_COLOR)), 1.55),
  // M1911
  enlarged(slidePistol(30, rectanglePart(26, -8, 34, -4, STEEL_COLOR))),
  enlarged(revolver),
  // 消音
  enlarged(slidePistol(24, gunPart('M22 -9 H48 V-1 H22 Z', RUBBER_COLOR, 'M27 -6 h16')), 1.6),
  // 沙鹰
  enlarged(slidePistol(36, rectanglePart(4, -2, 33, 3, STEEL_COLOR)), 1.8),
  enlarged(photonPistol),
];
