import type { Art, FigureArtOptions, PersonLook } from '#kit';
import { artAt, figureArt, moved, person } from '#kit';
import { cast } from '#shell/content/cast/cast';

/** How large he is beside a person of the kit. */
const HERO_SCALE = 0.74;
const CANVAS_RADIUS = 160;

const body = person();
const allSlots = body.slots.map(({ name }) => name);

/** Joints of a person, seen from the point where he stands. */
const HIP_POSITION = { x: 0, y: -44 } as const;
const SHOULDER_POSITION = { x: -12, y: -73 } as const;

/** Some parts of him, held by a joint. */
function bodyPart(
  look: PersonLook,
  slotNames: readonly string[],
  joint: { readonly x: number; readonly y: number },
  options: FigureArtOptions = {},
): Art {
  const { svg } = figureArt(body, look, {
    ...options,
    without: allSlots.filter((slot) => !slotNames.includes(slot)),
  });
  return artAt(
    -CANVAS_RADIUS,
    -CANVAS_RADIUS,
    CANVAS_RADIUS * 2,
    CANVAS_RADIUS * 2,
    moved(-joint.x * HERO_SCALE, -joint.y * HERO_SCALE, svg, 0, HERO_SCALE),
  );
}

const heroLooks: readonly PersonLook[] = [
  { ...cast.red, clothes: 'vest', coat: '#e2583f', trousers: '#6b5a45', boots: '#7a4a34', back: 'pack' },
  { ...cast.blue, clothes: 'vest', coat: '#3f8ce0', trousers: '#4f5a70', boots: '#5a4a44', back: 'pack' },
];

export const heroes = heroLooks.map((look) => ({
  nearLeg: bodyPart(look, ['nearLeg', 'nearFoot'], HIP_POSITION),
  farLeg: bodyPart(look, ['farLeg', 'farFoot'], HIP_POSITION),
  torso: bodyPart(look, ['back', 'tail', 'farArm', 'trunk', 'skirt', 'head', 'face', 'hair'], { x: 0, y: 0 }),
  arm: bodyPart(look, ['nearArm'], SHOULDER_POSITION),
  defeated: bodyPart(look, allSlots, { x: 0, y: 0 }, { move: 'die', moment: 1 }),
  attacking: bodyPart({ ...look, held: 'sword' }, allSlots, { x: 0, y: 0 }, { move: 'blade', moment: 0.3 }),
}));

/** The joints as they lie over the ground of the drawn hero. */
export const joints = {
  hip: { x: HIP_POSITION.x * HERO_SCALE, y: HIP_POSITION.y * HERO_SCALE },
  shoulder: { x: SHOULDER_POSITION.x * HERO_SCALE, y: SHOULDER_POSITION.y * HERO_SCALE },
  /** From the shoulder to the hand. */
  armLength: 33 * HERO_SCALE,
} as const;
