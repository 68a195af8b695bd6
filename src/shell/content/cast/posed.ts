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

/** No limb reaches farther than this from its joints. Raised arms and legs need this space around the body. */
const LIMB_REACH_PX = 90;
const MARGIN_BELOW_FEET_PX = 12;

const RADIANS_PER_DEGREE = Math.PI / 180;
const CAPE_ANGLE = 12;
/** The feet of a flying figure hang down. */
const FLYING_FOOT_ANGLE = 30;

const body = person();
const boneNamed = (name: string): BodyBone => body.bones.find((candidate) => candidate.name === name)!;

// Each bone begins where the one above it ends.
const UPPER_ARM_LENGTH = boneNamed('nearFore').y;
const FOREARM_LENGTH = boneNamed('nearHand').y;
const THIGH_LENGTH = boneNamed('nearShin').y;
const SHIN_LENGTH = boneNamed('nearFoot').y;

/** The drawn parts of a body, and the pose in which they are put together. */
interface Figure {
  readonly look: PersonLook;
  readonly parts: MarkupBySlot;
  readonly pose: Pose;
}

/** Draws a figure in a fixed pose. It looks to the right, and its origin is at its feet. */
export function posed(look: PersonLook, stance: Stance = {}): Art {
  const pose = { ...relaxedStance, ...stance };
  const figure: Figure = { look, parts: body.draw(look), pose };
  const cape = drawCape(figure);
  const hairTail = drawHairTail(figure);
  const farArm = drawArm('far', figure);
  const farLeg = drawLeg('far', figure);
  const nearLeg = drawLeg('near', figure);
  const trunk = drawTrunk(figure);
  const head = drawHead(figure);
  const nearArm = drawArm('near', figure);
  return placeOnGround(cape + hairTail + farArm + farLeg + nearLeg + trunk + head + nearArm, pose);
}

const drawCape = ({ parts }: Figure): string => atChest('cape', parts.back ?? '', CAPE_ANGLE);

const drawHairTail = ({ parts, pose }: Figure): string => atHead(atBone('tail', parts.tail ?? ''), pose);

const drawTrunk = ({ parts }: Figure): string => parts.trunk + (parts.skirt ?? '');

function drawHead({ parts, pose }: Figure): string {
  const faceName = pose.face ? `face/${pose.face}` : 'face';
  return atHead(parts.head! + parts[faceName] + (parts.hair ?? ''), pose);
}

/** Draws an arm with the item in its hand. */
function drawArm(side: 'near' | 'far', { look, parts, pose }: Figure): string {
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

function drawLeg(side: 'near' | 'far', { look, parts, pose }: Figure): string {
  const angles = legAngles(side, pose);
  const { upperHalf, lowerHalf } = cutLimb(parts[`${side}Leg`]!, THIGH_LENGTH);
  const foot = moved(0, SHIN_LENGTH, parts[`${side}Foot`]!, angles.foot);
  const knee = { y: THIGH_LENGTH, angle: angles.knee, color: look.trouserColor ?? '#6b5a45', width: 16 };
  const leg = joinLimb(upperHalf, lowerHalf + foot, knee);
  return atBone(`${side}Leg`, leg, angles.hip);
}

/** Returns the angle of each part of a leg, relative to the part above it. */
function legAngles(side: 'near' | 'far', pose: Pose): { hip: number; knee: number; foot: number } {
  const [hip, knee] = pose[`${side}Leg`];
  if (pose.isFlying) return { hip, knee, foot: FLYING_FOOT_ANGLE };
  // On the ground, the feet are flat, and the legs don't lean with the body.
  return { hip: hip - pose.lean, knee, foot: -(hip + knee) };
}

/** Cuts a limb at the elbow or knee. This joint is the origin of the lower half. */
function cutLimb(limb: string, jointY: number): { upperHalf: string; lowerHalf: string } {
  const aboveJoint = bandBetween(-LIMB_REACH_PX, jointY);
  const belowJoint = bandBetween(jointY, jointY + LIMB_REACH_PX);
  return {
    upperHalf: clipped(`upper${jointY}`, aboveJoint, limb),
    lowerHalf: moved(0, -jointY, clipped(`lower${jointY}`, belowJoint, limb)),
  };
}

/** Returns a rectangle that is wider than any limb. */
const bandBetween = (top: number, bottom: number): string =>
  box(-LIMB_REACH_PX, top, LIMB_REACH_PX * 2, bottom - top, 0, OUTLINE);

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

/** Lowers a figure until its feet are at y = 0, and leans it. */
function placeOnGround(figure: string, { isAirborne, nearLeg, farLeg, lean }: Pose): Art {
  const hips = boneNamed('hips');
  const loweredBy = isAirborne ? 0 : distanceToGround([nearLeg, farLeg]);
  const leaningFigure = moved(hips.x, hips.y + loweredBy, figure, lean);
  const [x, y, width, height] = body.box;
  return artAt(
    x - LIMB_REACH_PX,
    y - LIMB_REACH_PX,
    width + LIMB_REACH_PX * 2,
    height + LIMB_REACH_PX + MARGIN_BELOW_FEET_PX,
    leaningFigure,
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
  const {
    clothes,
    coatColor = '#4c8f5a',
    trimColor = '#fff3dc',
    skinColor = '#ffdcb8',
    sleeves,
    sleeveColor,
  } = look;
  const isElbowBare = sleeves === 'short' || sleeves === 'none' || clothes === 'bare' || clothes === 'fur';
  if (isElbowBare) return skinColor;
  const defaultSleeveColor = clothes === 'vest' ? trimColor : darker(coatColor, 0.08);
  return sleeveColor ?? defaultSleeveColor;
}
