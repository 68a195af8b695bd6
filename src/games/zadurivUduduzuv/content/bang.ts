/*
 * Builds a burst of 620 ms as plain data: bones that start at the centre, curves that move, turn
 * and scale them, and SVG markup for each slot. The entries of `names` tie these parts together,
 * so bones, slots, curves and the keys from `draw` must agree. `fly` makes the curves for puffs
 * and scraps, while flash and ring have their own.
 */
import type { Body, BodyBone, BoneCurves, Color, MarkupBySlot } from '#kit';
import { darker, disc, lighter, line, outlineStroke, path, stroke } from '#kit';

export interface BangLook {
  readonly color: Color;
  /** Of the pieces that fly about. */
  readonly scrap: Color;
}

const PUFFS = 8;
const SCRAPS = 6;
/**
 * `turn` is a share of the angle between neighbours: with 8 puffs and a turn of 0.2, puff 0 flies
 * at 9 degrees and puff 1 at 54.
 */
const around = (i: number, count: number, turn: number) => {
  const angle = ((i + turn) / count) * 2 * Math.PI;
  return { x: Math.cos(angle), y: Math.sin(angle) };
};
const numbered = (name: string, count: number) => Array.from({ length: count }, (_, i) => `${name}${i}`);

/** So far things fly, in pixels. */
const REACH = 78;
/** Fast at first, then slower and slower. */
const outward = (moment: number) => 1 - (1 - moment) ** 3;

function fly(
  name: string,
  count: number,
  reach: number,
  turn: number,
  size: (moment: number) => number,
): BoneCurves {
  return Object.fromEntries(
    numbered(name, count).map((bone, i) => {
      const way = around(i, count, turn);
      // Two distances keep the pieces from forming one even circle. For the puffs, `reach` is 78 *
      // 0.62, so even ones fly about 53 pixels and odd ones about 39.
      const far = reach * (i % 2 ? 0.8 : 1.1);
      return [
        bone,
        {
          x: (moment: number) => way.x * far * outward(moment),
          y: (moment: number) => way.y * far * outward(moment),
          scaleX: size,
          scaleY: size,
          rotation: (moment: number) => moment * (i % 2 ? 200 : -260),
        },
      ];
    }),
  );
}

const names = ['ring', ...numbered('puff', PUFFS), 'flash', ...numbered('scrap', SCRAPS)];
const bones: readonly BodyBone[] = names.map((name) => ({ name, x: 0, y: 0 }));

const flash = (far: number, near: number) => {
  // The count must be even, so that the closing line joins an inner point to the first outer one.
  // 18 points give 9 spikes.
  const points = Array.from({ length: 18 }, (_, i) => {
    const { x, y } = around(i, 18, 0);
    const reach = i % 2 ? near : far;
    return `${(x * reach).toFixed(1)} ${(y * reach).toFixed(1)}`;
  });
  return `M${points.join('L')}z`;
};

/** Something goes to pieces: a flash, a ring of light, clouds of fire and scraps. */
export const bang: Body<BangLook> = {
  box: [-100, -100, 200, 200],
  bones,
  limbs: [],
  slots: names.map((name) => ({ name, bone: name })),
  moves: {
    bang: {
      ms: 620,
      bones: {
        flash: {
          // Reaches the floor of 0.01 at about moment 0.48, just before the look of the flash
          // changes at 0.5.
          scaleX: (moment) => Math.max(0.01, 1.25 - moment * 2.6),
          scaleY: (moment) => Math.max(0.01, 1.25 - moment * 2.6),
          rotation: (moment) => moment * 60,
        },
        ring: {
          scaleX: (moment) => 0.3 + outward(moment) * 1.3,
          scaleY: (moment) => 0.3 + outward(moment) * 1.3,
        },
        ...fly('puff', PUFFS, REACH * 0.62, 0.2, (moment) => Math.max(0.01, 1.15 - moment ** 2 * 1.15)),
        ...fly('scrap', SCRAPS, REACH * 1.5, 0.5, (moment) => Math.max(0.01, 1.1 - moment ** 3)),
      },
      looks: { ring: { 0: '', 0.62: null }, flash: { 0: '', 0.5: null } },
    },
  },
  draw: ({ color, scrap }): MarkupBySlot => {
    const puff = (fill: Color) =>
      disc(0, 0, 25, darker(fill, 0.16), outlineStroke(4)) +
      disc(-2, -4, 20, fill) +
      disc(-7, -9, 7, lighter(fill, 0.5));
    // One markup string serves all scraps; only their curves differ.
    const piece =
      path('M-10 -7 L7 -11 L12 4 L-4 11z', scrap, outlineStroke(3.5)) +
      line('M-5 -4 L4 -6', lighter(scrap, 0.5), 3);
    return {
      ring: `<circle r="70" fill="none" stroke="${lighter(color, 0.6)}" stroke-width="9" stroke-opacity=".75"/>`,
      flash: path(flash(92, 46), color, stroke(darker(color, 0.3), 4)) + path(flash(62, 32), '#fff3b0'),
      ...Object.fromEntries(
        numbered('puff', PUFFS).map((name, i) => [name, puff(i % 2 ? color : lighter(color, 0.45))]),
      ),
      ...Object.fromEntries(numbered('scrap', SCRAPS).map((name) => [name, piece])),
    };
  },
};
