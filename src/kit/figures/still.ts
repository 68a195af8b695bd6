import type { Art } from '../art/Art.ts';
import { artAt } from '../art/Art.ts';
import { moved } from '../art/shapes.ts';
import type { Body, BodyBone } from './Body.ts';

/** Room around a body for ears, tails and what it wears. */
const ROOM = 60;

export interface StillOptions {
  /** By bone: markup that hangs on it, in front of the body: a crown on the "head". */
  readonly worn?: Readonly<Record<string, string>>;
  /** By bone: the same behind the body: wings, flames. */
  readonly behind?: Readonly<Record<string, string>>;
  /** By bone: degrees by which what hangs on it is turned: a raised "tail". */
  readonly turned?: Readonly<Record<string, number>>;
  /** Slots to leave out, as the "shadow". */
  readonly without?: readonly string[];
}

/**
 * A figure as a picture, at rest and standing at the origin: for buttons, lists and crowds that need no joints.
 * Beasts, birds and monsters look right so; people hold their arms down.
 */
export function still<Look>(body: Body<Look>, look: Look, options: StillOptions = {}): Art {
  const { worn = {}, behind = {}, turned = {}, without = [] } = options;
  const parts = body.draw(look);
  const on = (bone: string, svg: string) => {
    const { x, y } = placeOf(body.bones, bone);
    return moved(x, y, svg, turned[bone]);
  };
  const all = (things: Readonly<Record<string, string>>) =>
    Object.entries(things).map(([bone, svg]) => on(bone, svg));
  const shown = body.slots.filter(({ name }) => !without.includes(name));
  const drawn = shown.map(({ name, bone }) => on(bone, parts[name] ?? ''));
  const [x, y, width, height] = body.box;
  const svg = [...all(behind), ...drawn, ...all(worn)].join('');
  return artAt(x - ROOM, y - ROOM, width + ROOM * 2, height + ROOM + 12, svg);
}

function placeOf(bones: readonly BodyBone[], name: string): { x: number; y: number } {
  const bone = bones.find((each) => each.name === name);
  if (!bone) throw new Error(`There is no bone "${name}"; there are ${bones.map((b) => b.name).join(', ')}`);
  const parent = bone.parent ? placeOf(bones, bone.parent) : { x: 0, y: 0 };
  return { x: parent.x + bone.x, y: parent.y + bone.y };
}
