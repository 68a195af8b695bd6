import type { Art, BodyBone, Color, MarkupBySlot, PersonLook } from '#kit';
import { artAt, box, clipped, darker, disc, moved, OUTLINE, person } from '#kit';

/** Angles of the joints in degrees, clockwise. If a limb is raised forwards, its angle is negative. */
export interface Stance {
  readonly nearArm?: LimbAngles;
  readonly farArm?: LimbAngles;
  readonly nearLeg?: LimbAngles;
  readonly farLeg?: LimbAngles;
  /** Angle of the upper body. If the figure flies, the legs have the same angle. */
  readonly lean?: number;
  /** Direction of the head, relative to the ground. */
  readonly head?: number;
  /** Directions of the items in the near and the far hand, relative to the ground. */
  readonly held?: number;
  readonly other?: number;
  readonly face?: 'blink' | 'hurt' | 'happy' | 'shout';
  readonly isFlying?: boolean;
  /** The figure is not on the ground and has no shadow. */
  readonly isAirborne?: boolean;
}

type LimbAngles = readonly [shoulderOrHip: number, elbowOrKnee: number];

const relaxedStance = {
  nearArm: [6, -14],
  farArm: [-8, -14],
  nearLeg: [5, -3],
  farLeg: [-7, 5],
  lean: 0,
  head: 0,
  held: 0,
  other: 0,
} as const satisfies Stance;

/** A stance in which all angles are known. */
type Pose = Stance & Required<Pick<Stance, keyof typeof relaxedStance>>;

/** Space around the body for raised arms and legs. */
const LIMB_MARGIN_PX = 90;
const MARGIN_BELOW_FEET_PX = 12;

const RADIANS_PER_DEGREE = Math.PI / 180;
const CAPE_ANGLE = 12;

const body = person();
const boneNamed = (name: string): BodyBone => body.bones.find((candidate) => candidate.name === name)!;

// Each bone begins where the one above it ends.
const UPPER_ARM_LENGTH = boneNamed('nearFore').y;
const FOREARM_LENGTH = boneNamed('nearHand').y;
const THIGH_LENGTH = boneNamed('nearShin').y;
const SHIN_LENGTH = boneNamed('nearFoot').y;

/** Draws a figure in a fixed pose. It looks to the right, and its origin is at its feet. */
export function posed(look: PersonLook, stance: Stance = {}): Art {
  const pose = { ...relaxedStance, ...stance };
  const parts = body.draw(look);

  const cape = atChest('cape', parts.back ?? '', CAPE_ANGLE);
  const hairTail = atHead(atBone('tail', parts.tail ?? ''), pose);
  const farArm = drawArm('far', look, parts, pose);
  const legs = drawLeg('far', look, parts, pose) + drawLeg('near', look, parts, pose);
  const trunk = parts.trunk + (parts.skirt ?? '');
  const faceName = pose.face ? `face/${pose.face}` : 'face';
  const head = atHead(parts.head! + parts[faceName] + (parts.hair ?? ''), pose);
  const nearArm = drawArm('near', look, parts, pose);
  return placeOnGround(cape + hairTail + farArm + legs + trunk + head + nearArm, pose);
}

/** Draws an arm with the item in its hand. */
function drawArm(side: 'near' | 'far', look: PersonLook, parts: MarkupBySlot, pose: Pose): string {
  const [shoulderAngle, elbowAngle] = pose[`${side}Arm`];
  const { upperHalf, lowerHalf } = cutLimb(parts[`${side}Arm`]!, UPPER_ARM_LENGTH);
  const item = drawHeldItem(side, parts, pose);
  const elbow = { y: UPPER_ARM_LENGTH, angle: elbowAngle, color: elbowColorOf(look), width: 13 };
  const arm = joinLimb(upperHalf, item + lowerHalf, elbow);
  return atChest(`${side}Arm`, arm, shoulderAngle);
}

/** Draws the item in a hand, in the coordinates of the forearm. */
function drawHeldItem(side: 'near' | 'far', parts: MarkupBySlot, pose: Pose): string {
  const [item, itemDirection] = side === 'near' ? [parts.held, pose.held] : [parts.other, pose.other];
  const [shoulderAngle, elbowAngle] = pose[`${side}Arm`];
  const forearmDirection = pose.lean + shoulderAngle + elbowAngle;
  return moved(0, FOREARM_LENGTH, item ?? '', itemDirection - forearmDirection);
}

function drawLeg(side: 'near' | 'far', look: PersonLook, parts: MarkupBySlot, pose: Pose): string {
  const [hipAngle, kneeAngle] = pose[`${side}Leg`];
  const { upperHalf, lowerHalf } = cutLimb(parts[`${side}Leg`]!, THIGH_LENGTH);
  const flatFootAngle = -(hipAngle + kneeAngle);
  const footAngle = pose.isFlying ? 30 : flatFootAngle;
  const foot = moved(0, SHIN_LENGTH, parts[`${side}Foot`]!, footAngle);
  const knee = { y: THIGH_LENGTH, angle: kneeAngle, color: look.trousers ?? '#6b5a45', width: 16 };
  const leg = joinLimb(upperHalf, lowerHalf + foot, knee);
  // Unless the figure flies, only its upper body leans, so the legs are turned back.
  return atBone(`${side}Leg`, leg, pose.isFlying ? hipAngle : hipAngle - pose.lean);
}

/** Cuts a limb at the elbow or knee. This joint is the origin of the lower half. */
function cutLimb(limb: string, jointY: number): { upperHalf: string; lowerHalf: string } {
  const aboveJoint = bandBetween(-LIMB_MARGIN_PX, jointY);
  const belowJoint = bandBetween(jointY, jointY + LIMB_MARGIN_PX);
  return {
    upperHalf: clipped(`upper${jointY}`, aboveJoint, limb),
    lowerHalf: moved(0, -jointY, clipped(`lower${jointY}`, belowJoint, limb)),
  };
}

/** Returns a rectangle that is wider than any limb. */
const bandBetween = (top: number, bottom: number): string =>
  box(-LIMB_MARGIN_PX, top, LIMB_MARGIN_PX * 2, bottom - top, 0, OUTLINE);

/** An elbow or a knee. */
interface Joint {
  readonly y: number;
  readonly angle: number;
  readonly color: Color;
  readonly width: number;
}

/** Joins the halves of a limb at a bent elbow or knee. */
function joinLimb(upperHalf: string, lowerHalf: string, { y, angle, color, width }: Joint): string {
  const outline = disc(0, y, width / 2 + 2.2, OUTLINE);
  const turnedLowerHalf = moved(0, y, lowerHalf, angle);
  // Covers the place where the outlines of both halves cross.
  const joint = disc(0, y, width / 2 - 1.5, color);
  return outline + upperHalf + turnedLowerHalf + joint;
}

/** Places markup at the head. The head's direction is relative to the ground, so it doesn't lean with the body. */
const atHead = (svg: string, { head, lean }: Pose): string => atChest('head', svg, head - lean);

/** Places markup at a bone that is attached to the chest. */
const atChest = (name: string, svg: string, angle: number): string =>
  atBone('chest', atBone(name, svg, angle));

/** Places markup at a bone, and turns it around the bone's origin. */
function atBone(name: string, svg: string, angle = 0): string {
  const { x, y } = boneNamed(name);
  return moved(x, y, svg, angle);
}

/** Turns a figure around its hips, and lowers it until its feet are at y = 0. */
function placeOnGround(figure: string, pose: Pose): Art {
  const hips = boneNamed('hips');
  const loweredBy = pose.isAirborne ? 0 : distanceToGround([pose.nearLeg, pose.farLeg]);
  const placedFigure = moved(hips.x, hips.y + loweredBy, figure, pose.lean);
  const [x, y, width, height] = body.box;
  return artAt(
    x - LIMB_MARGIN_PX,
    y - LIMB_MARGIN_PX,
    width + LIMB_MARGIN_PX * 2,
    height + LIMB_MARGIN_PX + MARGIN_BELOW_FEET_PX,
    placedFigure,
  );
}

/** Returns how far the body must be lowered until the straighter leg touches the ground. */
function distanceToGround(legs: readonly LimbAngles[]): number {
  const legHeights = legs.map(([hipAngle, kneeAngle]) => {
    const thighHeight = THIGH_LENGTH * Math.cos(hipAngle * RADIANS_PER_DEGREE);
    const shinHeight = SHIN_LENGTH * Math.cos((hipAngle + kneeAngle) * RADIANS_PER_DEGREE);
    return thighHeight + shinHeight;
  });
  return THIGH_LENGTH + SHIN_LENGTH - Math.max(...legHeights);
}

/** Returns the colour of an arm at the elbow: that of the sleeve, or of the skin below short sleeves. */
function elbowColorOf(look: PersonLook): Color {
  const { clothes, coat = '#4c8f5a', trim = '#fff3dc', skin = '#ffdcb8', sleeves, sleeveColor } = look;
  const isElbowBare = sleeves === 'short' || sleeves === 'none' || clothes === 'bare' || clothes === 'fur';
  if (isElbowBare) return skin;
  const defaultSleeveColor = clothes === 'vest' ? trim : darker(coat, 0.08);
  return sleeveColor ?? defaultSleeveColor;
}
