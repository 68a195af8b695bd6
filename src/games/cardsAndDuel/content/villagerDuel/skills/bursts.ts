import type { Art, Color } from '#kit';
import {
  artAt,
  at,
  compose,
  faded,
  flame,
  mirrored,
  oval,
  path,
  picture,
  rock,
  scaled,
  stroke,
  turned,
} from '#kit';
import { village } from '../palette.ts';
import { skill } from './skill.ts';

// These hit all around their caster at once, so they open fast, and stay for the eye.

const OPEN_MS = 130;
const SEEN_MS = 420;
const FADE_MS = 180;

function burst(id: number, width: number, height: number, what: Art, turn = 0) {
  const parts = [picture(what, { name: 'burst', x: width / 2, y: height / 2 })];
  const anim = {
    steps: [
      {
        part: 'burst',
        from: { scaleX: 0.4, scaleY: 0.4, alpha: 1 },
        to: { scaleX: 1, scaleY: 1 },
        ms: OPEN_MS,
        ease: 'quadOut',
      },
      { part: 'burst', from: { angle: 0 }, to: { angle: turn }, ms: SEEN_MS, ease: 'quadOut' },
      { part: 'burst', at: SEEN_MS, to: { alpha: 0 }, ms: FADE_MS },
    ],
  } as const;
  return skill(id, width, height, parts, { anim });
}

/** What comes out of the ground lies around the feet, flat as the ground. */
const FEET_PX = 60;
const REACH = { x: 140, y: 70 } as const;
const COUNT = 10;

/** Takes turns with what there is. */
const around = (color: Color, ...what: readonly Art[]): Art =>
  compose(
    at(
      0,
      FEET_PX,
      artAt(
        -REACH.x - 20,
        -REACH.y - 20,
        REACH.x * 2 + 40,
        REACH.y * 2 + 40,
        oval(0, 0, REACH.x, REACH.y, faded(color, 0.35), stroke(color, 10, 0.9)),
      ),
    ),
    ...Array.from({ length: COUNT }, (_, i) => {
      const angle = (i / COUNT) * Math.PI * 2 - Math.PI / 2;
      const [x, y] = [Math.cos(angle) * REACH.x, Math.sin(angle) * REACH.y + FEET_PX];
      return { x, y, art: what[i % what.length]! };
    })
      .sort((one, other) => one.y - other.y)
      .map(({ x, y, art }) => at(x, y, art)),
  );

/** Half a turn of a blade around the caster, thin where it comes from. */
const sweep = (out: number, inner: number, color: Color): string =>
  path(`M0 ${-out} A${out} ${out} 0 0 1 0 ${out} A${inner} ${inner} 0 0 0 0 ${-out}z`, color);
const half = artAt(
  -130,
  -130,
  260,
  260,
  sweep(126, 131, faded('#58c8ff', 0.45)) + sweep(122, 126, '#58c8ff') + sweep(118, 119.5, '#ffffff'),
);
const whirl = compose(at(6, -8, turned(-20, half)), at(-6, 8, turned(160, half)));
const flames = [scaled(0.72, flame), scaled(0.56, mirrored(flame)), scaled(0.64, flame)];
const stones = [0.62, 0.46, 0.54].map((size, seed) => scaled(size, rock(village, seed)));

export const bursts = [
  burst(3, 320, 260, whirl, 540),
  burst(4, 380, 280, around('#a9713e', ...stones)),
  burst(9, 340, 280, around('#ff6a2c', ...flames)),
];
