/*
 * Draws a glowing disc with five jagged arcs that circle over it in an endless loop. One list of
 * names feeds bones, slots and drawing, so a new arc needs only a higher count. Each movement has
 * to end as it began, or the loop would jump.
 */
import type { BodyBone, FigureBody, MarkupBySlot } from '#kit';
import { disc, line } from '#kit';

const ARC_COUNT = 5;
const arcNames = Array.from({ length: ARC_COUNT }, (_, i) => `arc${i}`);
const boneNames = ['glow', ...arcNames];
const bones: readonly BodyBone[] = boneNames.map((name) => ({ name, x: 0, y: 0 }));
/** A value between -1 and 1 at a moment of the animation, which lasts from 0 to 1. */
const sineWave = (moment: number, shift = 0) => Math.sin((moment + shift) * Math.PI * 2);

/** A ball of lightning around the hook, with a radius of 50 px. */
export const lightningBall: FigureBody<object> = {
  box: [-54, -54, 108, 108],
  bones,
  limbs: [],
  slots: boneNames.map((name) => ({ name, bone: name })),
  moves: {
    crackle: {
      ms: 900,
      loops: true,
      bones: {
        glow: { scaleX: (m) => 1 + sineWave(m) * 0.05, scaleY: (m) => 1 + sineWave(m) * 0.05 },
        ...Object.fromEntries(
          arcNames.map((arc, i) => [
            arc,
            {
              // Arcs start 72 degrees apart; odd and even ones turn in opposite directions, one
              // full turn per loop.
              rotation: (m: number) => (i / ARC_COUNT + (i % 2 ? m : -m)) * 360,
              // Three whole waves per loop vary the length between 0.72 and 1.
              scaleX: (m: number) => 0.86 + sineWave(m * 3, i / ARC_COUNT) * 0.14,
            },
          ]),
        ),
      },
    },
  },
  draw: (): MarkupBySlot => ({
    glow:
      disc(0, 0, 48, '#3fb8ff', ' fill-opacity=".34" stroke="#e8fcff" stroke-width="3.5"') +
      disc(0, 0, 34, '#9fecff', ' fill-opacity=".22"'),
    ...Object.fromEntries(
      arcNames.map((arc) => [arc, line('M14 0 L24 -7 L28 4 L38 -4 L46 2', '#f4ffff', 3.5, 0.95)]),
    ),
  }),
};
