import type { Art, FigureArtOptions, PersonLook } from '#kit';
import { artAt, figureArt, moved, person } from '#kit';
import { cast } from '#shell/content/cast/cast';

/** How large he is beside a person of the kit. */
const SCALE = 0.74;
const ROOM = 160;

const body = person();
const slots = body.slots.map(({ name }) => name);

/** Joints of a person, seen from the point where he stands. */
const hip = { x: 0, y: -44 } as const;
const shoulder = { x: -12, y: -73 } as const;

/** Some parts of him, held by a joint. */
function part(
  look: PersonLook,
  only: readonly string[],
  joint: { readonly x: number; readonly y: number },
  options: FigureArtOptions = {},
): Art {
  const { svg } = figureArt(body, look, {
    ...options,
    without: slots.filter((slot) => !only.includes(slot)),
  });
  return artAt(-ROOM, -ROOM, ROOM * 2, ROOM * 2, moved(-joint.x * SCALE, -joint.y * SCALE, svg, 0, SCALE));
}

const looks: readonly PersonLook[] = [
  { ...cast.red, clothes: 'vest', coat: '#e2583f', trousers: '#6b5a45', boots: '#7a4a34', back: 'pack' },
  { ...cast.blue, clothes: 'vest', coat: '#3f8ce0', trousers: '#4f5a70', boots: '#5a4a44', back: 'pack' },
];

export const heroes = looks.map((look) => ({
  nearLeg: part(look, ['nearLeg', 'nearFoot'], hip),
  farLeg: part(look, ['farLeg', 'farFoot'], hip),
  trunk: part(look, ['back', 'tail', 'farArm', 'trunk', 'skirt', 'head', 'face', 'hair'], { x: 0, y: 0 }),
  arm: part(look, ['nearArm'], shoulder),
  fallen: part(look, slots, { x: 0, y: 0 }, { move: 'die', moment: 1 }),
  striking: part({ ...look, held: 'sword' }, slots, { x: 0, y: 0 }, { move: 'blade', moment: 0.3 }),
}));

/** The joints as they lie over the ground of the drawn hero. */
export const joints = {
  hip: { x: hip.x * SCALE, y: hip.y * SCALE },
  shoulder: { x: shoulder.x * SCALE, y: shoulder.y * SCALE },
  /** From the shoulder to the hand. */
  arm: 33 * SCALE,
} as const;
