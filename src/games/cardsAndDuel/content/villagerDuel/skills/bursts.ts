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
import { SkillId } from '../../../villagerDuel/SkillId.ts';
import { village } from '../palette.ts';
import { skillComponent } from './skillComponent.ts';

// Effects that hit the area around the fighter. The hit is immediate, so they grow quickly, and then stay visible for a
// moment.

const GROW_MS = 130;
const VISIBLE_MS = 420;
const FADE_MS = 180;

function burst(id: number, width: number, height: number, drawing: Art, turnDegrees = 0) {
  const parts = [picture(drawing, { name: 'burst', x: width / 2, y: height / 2 })];
  const anim = {
    steps: [
      {
        part: 'burst',
        from: { scaleX: 0.4, scaleY: 0.4, alpha: 1 },
        to: { scaleX: 1, scaleY: 1 },
        ms: GROW_MS,
        ease: 'quadOut',
      },
      { part: 'burst', from: { angle: 0 }, to: { angle: turnDegrees }, ms: VISIBLE_MS, ease: 'quadOut' },
      { part: 'burst', at: VISIBLE_MS, to: { alpha: 0 }, ms: FADE_MS },
    ],
  } as const;
  return skillComponent(id, width, height, parts, { anim });
}

/** Distance between the middle of the effect and the fighter's feet. Rocks and flames come out of the ground there. */
const FEET_OFFSET_Y = 60;
const RING_RADIUS = { x: 140, y: 70 } as const;
const ITEM_COUNT = 10;

/** Arranges items in a ring on the ground. If there are too few, they are repeated. */
const ringOfItems = (color: Color, ...items: readonly Art[]): Art =>
  compose(
    at(
      0,
      FEET_OFFSET_Y,
      artAt(
        -RING_RADIUS.x - 20,
        -RING_RADIUS.y - 20,
        RING_RADIUS.x * 2 + 40,
        RING_RADIUS.y * 2 + 40,
        oval(0, 0, RING_RADIUS.x, RING_RADIUS.y, faded(color, 0.35), stroke(color, 10, 0.9)),
      ),
    ),
    ...Array.from({ length: ITEM_COUNT }, (_, i) => {
      const angle = (i / ITEM_COUNT) * Math.PI * 2 - Math.PI / 2;
      const [x, y] = [Math.cos(angle) * RING_RADIUS.x, Math.sin(angle) * RING_RADIUS.y + FEET_OFFSET_Y];
      return { x, y, art: items[i % items.length]! };
    })
      .sort((one, other) => one.y - other.y)
      .map(({ x, y, art }) => at(x, y, art)),
  );

/** The trail of a blade that has turned by half a circle. It is thinner where it starts. */
const bladeTrail = (outerRadius: number, innerRadius: number, color: Color): string =>
  path(
    `M0 ${-outerRadius} A${outerRadius} ${outerRadius} 0 0 1 0 ${outerRadius} A${innerRadius} ${innerRadius} 0 0 0 0 ${-outerRadius}z`,
    color,
  );
const halfWhirl = artAt(
  -130,
  -130,
  260,
  260,
  bladeTrail(126, 131, faded('#58c8ff', 0.45)) +
    bladeTrail(122, 126, '#58c8ff') +
    bladeTrail(118, 119.5, '#ffffff'),
);
const whirl = compose(at(6, -8, turned(-20, halfWhirl)), at(-6, 8, turned(160, halfWhirl)));
const flames = [scaled(0.72, flame), scaled(0.56, mirrored(flame)), scaled(0.64, flame)];
const stones = [0.62, 0.46, 0.54].map((scale, seed) => scaled(scale, rock(village, seed)));

export const bursts = [
  burst(SkillId.Whirl, 320, 260, whirl, 540),
  burst(SkillId.Rocks, 380, 280, ringOfItems('#a9713e', ...stones)),
  burst(SkillId.FireRing, 340, 280, ringOfItems('#ff6a2c', ...flames)),
];
