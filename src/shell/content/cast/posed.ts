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
  /** Height above the ground. */
  readonly heightAboveGround?: number;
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
  heightAboveGround: 0,
} as const satisfies Stance;

/** A stance in which all angles are known. */
type Pose = Stance & Required<Pick<Stance, keyof typeof relaxedStance>>;

/** Space around the body for raised arms and legs. */
const LIMB_MARGIN_PX = 90;

const RADIANS_PER_DEGREE = Math.PI / 180;

const body = person();
const boneNamed = (name: string): BodyBone => body.bones.find((candidate) => candidate.name === name)!;

/** Draws a figure in a fixed pose. It looks to the right, and its origin is at its feet. */
export function posed(look: PersonLook, stance: Stance = {}): Art {
  const pose = { ...relaxedStance, ...stance };
  const parts = body.draw(look);

  const cape = atBone('chest', atBone('cape', parts.back ?? '', 12));
  const hairTail = atHead(atBone('tail', parts.tail ?? ''), pose);
  const farArm = drawArm('far', look, parts, pose);
  const legs = drawLeg('far', look, parts, pose) + drawLeg('near', look, parts, pose);
  const trunk = parts.trunk + (parts.skirt ?? '');
  const face = (pose.face && parts[`face/${pose.face}`]) ?? parts.face!;
  const head = atHead(parts.head! + face + (parts.hair ?? ''), pose);
  const nearArm = drawArm('near', look, parts, pose);
  return placeOnGround(cape + hairTail + farArm + legs + trunk + head + nearArm, pose);
}

/** Draws an arm with the item in its hand. */
function drawArm(side: 'near' | 'far', look: PersonLook, parts: MarkupBySlot, pose: Pose): string {
  const [shoulderAngle, elbowAngle] = pose[`${side}Arm`];
  const [item, itemAngle] = side === 'near' ? [parts.held, pose.held] : [parts.other, pose.other];
  // `itemAngle` is relative to the ground, but the item turns with the arm and the body.
  const angleInHand = itemAngle - shoulderAngle - elbowAngle - pose.lean;
  const heldItem = moved(0, boneNamed(`${side}Hand`).y, item ?? '', angleInHand);

  const jointY = boneNamed(`${side}Fore`).y;
  const arm = { svg: parts[`${side}Arm`]!, jointY, color: elbowColorOf(look), width: 13 };
  const bentArm = bentLimb(arm, heldItem + lowerHalfOf(arm), elbowAngle);
  return atBone('chest', atBone(`${side}Arm`, bentArm, shoulderAngle));
}

function drawLeg(side: 'near' | 'far', look: PersonLook, parts: MarkupBySlot, pose: Pose): string {
  const [hipAngle, kneeAngle] = pose[`${side}Leg`];
  const footAngle = pose.isFlying ? 30 : -hipAngle - kneeAngle;
  const foot = moved(0, boneNamed(`${side}Foot`).y, parts[`${side}Foot`]!, footAngle);

  const jointY = boneNamed(`${side}Shin`).y;
  const leg = { svg: parts[`${side}Leg`]!, jointY, color: look.trousers ?? '#6b5a45', width: 16 };
  const bentLeg = bentLimb(leg, lowerHalfOf(leg) + foot, kneeAngle);
  // Only in flight, the legs lean like the body.
  return atBone(`${side}Leg`, bentLeg, pose.isFlying ? hipAngle : hipAngle - pose.lean);
}

/** Places markup at the head. The head's direction is relative to the ground, so it doesn't lean with the body. */
const atHead = (svg: string, { head, lean }: Pose): string =>
  atBone('chest', atBone('head', svg, head - lean));

/** Places markup at a bone, and turns it around the bone's origin. */
function atBone(name: string, svg: string, angle = 0): string {
  const { x, y } = boneNamed(name);
  return moved(x, y, svg, angle);
}

/** Turns a figure around its hips, and places it so that its feet are at y = 0, or `heightAboveGround` higher. */
function placeOnGround(figure: string, pose: Pose): Art {
  const { heightAboveGround } = pose;
  const hips = boneNamed('hips');
  const loweredBy = pose.isAirborne ? 0 : distanceToGround([pose.nearLeg, pose.farLeg]);
  const placedFigure = moved(hips.x, hips.y - heightAboveGround + loweredBy, figure, pose.lean);
  const [x, y, width, height] = body.box;
  return artAt(
    x - LIMB_MARGIN_PX,
    y - LIMB_MARGIN_PX - heightAboveGround,
    width + LIMB_MARGIN_PX * 2,
    height + LIMB_MARGIN_PX + 12 + heightAboveGround,
    placedFigure,
  );
}

/** Distance by which the body has to be lowered until the straighter leg touches the ground. */
function distanceToGround(legs: readonly LimbAngles[]): number {
  const thighLength = boneNamed('nearShin').y;
  const shinLength = boneNamed('nearFoot').y;
  const legHeights = legs.map(([hipAngle, kneeAngle]) => {
    const thighHeight = thighLength * Math.cos(hipAngle * RADIANS_PER_DEGREE);
    const shinHeight = shinLength * Math.cos((hipAngle + kneeAngle) * RADIANS_PER_DEGREE);
    return thighHeight + shinHeight;
  });
  return thighLength + shinLength - Math.max(...legHeights);
}

interface Limb {
  readonly svg: NonNullable<MarkupBySlot[string]>;
  /** Position of the elbow or knee in the drawing. */
  readonly jointY: number;
  readonly color: Color;
  readonly width: number;
}

/** Bends a limb at the elbow or knee. `lowerPart` is everything below the joint, with the joint as its origin. */
function bentLimb({ svg, jointY, color, width }: Limb, lowerPart: string, angle: number): string {
  // Fills the gap on the outer side of the bend.
  const darkJoint = disc(0, jointY, width / 2 + 2.2, OUTLINE);
  const upperHalf = clipped(`upper${jointY}`, clipBox(-LIMB_MARGIN_PX, jointY), svg);
  const turnedPart = moved(0, jointY, lowerPart, angle);
  // Hides the outlines that cross on the inner side of the bend.
  const joint = disc(0, jointY, width / 2 - 1.5, color);
  return darkJoint + upperHalf + turnedPart + joint;
}

/** Returns the forearm or the lower leg, with the elbow or knee as its origin. */
function lowerHalfOf({ svg, jointY }: Limb): string {
  const lowerHalf = clipped(`lower${jointY}`, clipBox(jointY, jointY + LIMB_MARGIN_PX), svg);
  return moved(0, -jointY, lowerHalf);
}

/** The shape to which a limb is cut between two heights. */
const clipBox = (top: number, bottom: number): string =>
  box(-LIMB_MARGIN_PX, top, LIMB_MARGIN_PX * 2, bottom - top, 0, OUTLINE);

/** Returns the colour of an arm at the elbow: that of the sleeve, or of the skin below short sleeves. */
function elbowColorOf(look: PersonLook): Color {
  const { clothes, coat = '#4c8f5a', trim = '#fff3dc', skin = '#ffdcb8', sleeves, sleeveColor } = look;
  const isElbowBare = sleeves === 'short' || sleeves === 'none' || clothes === 'bare' || clothes === 'fur';
  if (isElbowBare) return skin;
  const defaultSleeveColor = clothes === 'vest' ? trim : darker(coat, 0.08);
  return sleeveColor ?? defaultSleeveColor;
}
