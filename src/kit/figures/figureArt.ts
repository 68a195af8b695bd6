import type { SlotData } from '#animation';
import type { Art } from '../art/Art.ts';
import { artAt } from '../art/Art.ts';
import { moved } from '../art/shapes.ts';
import { bentAtJoints } from './bentAtJoints.ts';
import type { FigureBody, MarkupBySlot, Rig } from './FigureBody.ts';
import type { Move } from './Move.ts';
import { PosedRig } from './PosedRig.ts';

/** Space around a body for ears, tails and items. */
const MARGIN_PX = 60;
const MARGIN_DURING_MOVES_PX = 130;
/** Space below the feet, for the shadow. */
const SPACE_BELOW_PX = 12;

const REST_MOVE: Move = { ms: 1, bones: {} };

export interface FigureArtOptions {
  /** Name of a move, such as 'run'. By default the figure stands with its arms down. */
  readonly move?: string;
  /** Moment of the move, from 0 to 1. */
  readonly moment?: number;
  /** Markup to add in front of the body, by bone: `{ head: crown }`. */
  readonly worn?: Readonly<Record<string, string>>;
  /** Markup to add behind the body, by bone: wings, flames. */
  readonly markupBehindBody?: Readonly<Record<string, string>>;
  /** Extra rotation of everything on a bone, in degrees: `{ tail: 40 }`. */
  readonly extraRotations?: Readonly<Record<string, number>>;
  /** Slots to leave out, such as 'shadow'. */
  readonly hiddenSlots?: readonly string[];
}

/** Draws a figure as a still picture, for buttons, lists, portraits and crowds. Its feet are at the origin. */
export function figureArt<Look>(body: FigureBody<Look>, look: Look, options: FigureArtOptions = {}): Art {
  const { worn = {}, markupBehindBody = {}, hiddenSlots = [] } = options;
  const pose = poseOf(body, options);
  const parts = body.draw(look);
  const slots = body.slots.filter(({ name }) => !hiddenSlots.includes(name));
  const figure = slots.map((slot) => drawSlot(slot, parts, pose)).join('');
  const svg = drawOnBones(markupBehindBody, pose) + figure + drawOnBones(worn, pose);

  const [x, y, width, height] = body.box;
  const margin = pose.isAtRest ? MARGIN_PX : MARGIN_DURING_MOVES_PX;
  return artAt(x - margin, y - margin, width + margin * 2, height + margin + SPACE_BELOW_PX, svg);
}

/** The pose in which a figure is drawn. */
interface StillPose {
  readonly isAtRest: boolean;
  readonly move: Move;
  readonly moment: number;
  /** Knows the position of each bone. */
  readonly posedRig: PosedRig;
  /** Extra rotation by bone. */
  readonly extraRotations: Readonly<Record<string, number>>;
}

function poseOf(body: Rig, { move: moveName, moment = 0, extraRotations = {} }: FigureArtOptions): StillPose {
  const isAtRest = moveName === undefined;
  const move = isAtRest ? REST_MOVE : moveOf(body, moveName);
  const posedRig = new PosedRig(body, 1);
  posedRig.applyMove(move, moment);
  return { isAtRest, move, moment, posedRig, extraRotations };
}

/** Draws what a slot shows in a pose. */
function drawSlot(slot: SlotData, parts: MarkupBySlot, pose: StillPose): string {
  const svg = partShownAt(parts, slot.name, pose.move, pose.moment);
  if (!svg) return '';
  if (!slot.bends || pose.isAtRest) return drawOnBone(slot.bone, svg, pose);
  return bentAtJoints(svg, [slot.bone, ...slot.bends], pose.posedRig);
}

/** Draws markup that moves with one bone. */
function drawOnBone(bone: string, svg: string, { posedRig, extraRotations }: StillPose): string {
  const { x, y, angle } = posedRig.jointOf(bone);
  return moved(x, y, svg, angle + (extraRotations[bone] ?? 0));
}

const drawOnBones = (svgByBone: Readonly<Record<string, string>>, pose: StillPose): string =>
  Object.entries(svgByBone)
    .map(([bone, svg]) => drawOnBone(bone, svg, pose))
    .join('');

function moveOf({ moves }: Rig, name: string): Move {
  const move = moves[name];
  if (!move) throw new Error(`There is no "${name}"; there is ${Object.keys(moves).join(', ')}`);
  return move;
}

/** Returns the markup that a slot shows at a moment of a move. */
function partShownAt(
  parts: MarkupBySlot,
  slot: string,
  { lookChanges }: Move,
  moment: number,
): string | null | undefined {
  const looksInOrder = Object.entries(lookChanges?.[slot] ?? {})
    .map(([start, look]) => [Number(start), look] as const)
    .sort(([a], [b]) => a - b);
  const currentLook = looksInOrder.findLast(([start]) => start <= moment)?.[1];
  if (currentLook === null) return null;
  return (currentLook && parts[`${slot}/${currentLook}`]) ?? parts[slot];
}
