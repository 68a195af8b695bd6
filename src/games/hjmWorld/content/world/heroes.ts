import type { Art, FigureArtOptions, PersonLook } from '#kit';
import { artAt, figureArt, person, scaledAt } from '#kit';
import { cast } from '#shell/content/cast/cast';

/** The hero is this much smaller than people in the drawing kit. */
const HERO_SCALE = 0.74;
const CANVAS_RADIUS = 160;

const body = person();
const allSlots = body.slots.map(({ name }) => name);

/** Joints, relative to the point between the feet. */
const HIP_POSITION = { x: 0, y: -44 } as const;
const SHOULDER_POSITION = { x: -12, y: -73 } as const;

/** Draws some slots of a person. The joint is at the origin, so that the part can turn around it. */
function bodyPart(
  look: PersonLook,
  slotNames: readonly string[],
  joint: { readonly x: number; readonly y: number },
  options: FigureArtOptions = {},
): Art {
  const { svg } = figureArt(body, look, {
    ...options,
    hiddenSlots: allSlots.filter((slot) => !slotNames.includes(slot)),
  });
  return artAt(
    -CANVAS_RADIUS,
    -CANVAS_RADIUS,
    CANVAS_RADIUS * 2,
    CANVAS_RADIUS * 2,
    scaledAt(-joint.x * HERO_SCALE, -joint.y * HERO_SCALE, HERO_SCALE, svg),
  );
}

const heroLooks: readonly PersonLook[] = [
  {
    ...cast.red,
    clothes: 'vest',
    coatColor: '#e2583f',
    trouserColor: '#6b5a45',
    bootColor: '#7a4a34',
    back: 'pack',
  },
  {
    ...cast.blue,
    clothes: 'vest',
    coatColor: '#3f8ce0',
    trouserColor: '#4f5a70',
    bootColor: '#5a4a44',
    back: 'pack',
  },
];

export const heroes = heroLooks.map((look) => ({
  nearLeg: bodyPart(look, ['nearLeg', 'nearFoot'], HIP_POSITION),
  farLeg: bodyPart(look, ['farLeg', 'farFoot'], HIP_POSITION),
  torso: bodyPart(look, ['back', 'tail', 'farArm', 'trunk', 'skirt', 'head', 'face', 'hair'], { x: 0, y: 0 }),
  arm: bodyPart(look, ['nearArm'], SHOULDER_POSITION),
  defeated: bodyPart(look, allSlots, { x: 0, y: 0 }, { move: 'die', moment: 1 }),
  attacking: bodyPart({ ...look, held: 'sword' }, allSlots, { x: 0, y: 0 }, { move: 'blade', moment: 0.3 }),
}));

/** The joints of the hero, relative to the feet. */
export const joints = {
  hip: { x: HIP_POSITION.x * HERO_SCALE, y: HIP_POSITION.y * HERO_SCALE },
  shoulder: { x: SHOULDER_POSITION.x * HERO_SCALE, y: SHOULDER_POSITION.y * HERO_SCALE },
  armLength: 33 * HERO_SCALE,
} as const;
