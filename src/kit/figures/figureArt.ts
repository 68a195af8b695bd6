import type { Art } from '../art/Art.ts';
import { artAt } from '../art/Art.ts';
import { moved } from '../art/shapes.ts';
import type { Body, Parts } from './Body.ts';
import { bent } from './bend.ts';
import type { Move } from './Move.ts';
import { Mover } from './Mover.ts';

/** Room around a body for ears, tails and what it wears or holds. */
const ROOM = 60;
const ROOM_IN_MOTION = 130;

const AT_REST: Move = { ms: 1, bones: {} };

export interface FigureArtOptions {
  /** What the figure is doing, as 'run'; without it, it stands at rest with its arms down. */
  readonly move?: string;
  /** How far it has come with that, from 0 to 1. */
  readonly moment?: number;
  /** By bone: markup that hangs on it, in front of the body: a crown on the "head". */
  readonly worn?: Readonly<Record<string, string>>;
  /** By bone: the same behind the body: wings, flames. */
  readonly behind?: Readonly<Record<string, string>>;
  /** By bone: degrees by which what hangs on it is turned: a raised "tail". */
  readonly turned?: Readonly<Record<string, number>>;
  /** Slots to leave out, as the "shadow". */
  readonly without?: readonly string[];
}

/** A figure as a picture that stands at the origin: for buttons, lists, portraits and crowds that need no joints. */
export function figureArt<Look>(body: Body<Look>, look: Look, options: FigureArtOptions = {}): Art {
  const { move: name, moment = 0, worn = {}, behind = {}, turned = {}, without = [] } = options;
  const move = name === undefined ? AT_REST : body.moves[name];
  if (!move) throw new Error(`There is no "${name}"; there is ${Object.keys(body.moves).join(', ')}`);
  const mover = new Mover(body, 1);
  mover.hold(move, moment);

  const on = (bone: string, svg: string) => {
    const { x, y, angle } = mover.pose.at(mover.numberOf(bone));
    return moved(x, y, svg, angle + (turned[bone] ?? 0));
  };
  const all = (things: Readonly<Record<string, string>>) =>
    Object.entries(things).map(([bone, svg]) => on(bone, svg));
  const parts = body.draw(look);
  const drawn = body.slots.map((slot) => {
    const svg = without.includes(slot.name) ? null : partAt(parts, slot.name, move, moment);
    if (!svg) return '';
    return slot.bends && move !== AT_REST ? bent(svg, slot, mover) : on(slot.bone, svg);
  });
  const room = move === AT_REST ? ROOM : ROOM_IN_MOTION;
  const [x, y, width, height] = body.box;
  const svg = [...all(behind), ...drawn, ...all(worn)].join('');
  return artAt(x - room, y - room, width + room * 2, height + room + 12, svg);
}

/** What a slot shows at a moment of a move. */
function partAt(parts: Parts, slot: string, { looks }: Move, moment: number): string | null | undefined {
  const look = Object.entries(looks?.[slot] ?? {})
    .map(([from, look]) => [Number(from), look] as const)
    .sort(([a], [b]) => a - b)
    .findLast(([from]) => from <= moment)?.[1];
  if (look === null) return null;
  return (look && parts[`${slot}/${look}`]) ?? parts[slot];
}
