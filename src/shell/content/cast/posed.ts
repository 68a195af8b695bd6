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

/** Space around the body for raised arms and legs. */
const LIMB_MARGIN_PX = 90;

const RADIANS_PER_DEGREE = Math.PI / 180;

const body = person();
const boneNamed = (name: string): BodyBone => body.bones.find((candidate) => candidate.name === name)!;

/** Draws a figure in a fixed pose. It looks to the right, and its origin is at its feet. */
export function posed(look: PersonLook, stance: Stance = {}): Art {
  const parts = body.draw(look);
  const {
    nearArm = [6, -14],
    farArm = [-8, -14],
    nearLeg = [5, -3],
    farLeg = [-7, 5],
    lean = 0,
    head = 0,
    held = 0,
    other = 0,
    heightAboveGround = 0,
  } = stance;
  // Only in flight, the legs lean like the body.
  const legCorrection = stance.isFlying ? 0 : -lean;

  const arm = (side: 'near' | 'far', [shoulderAngle, elbowAngle]: LimbAngles) => {
    const [item, itemAngle] = side === 'near' ? [parts.held, held] : [parts.other, other];
    // `itemAngle` is relative to the ground, but the item turns with the arm and the body.
    const ownAngle = itemAngle - shoulderAngle - elbowAngle - lean;
    const heldItem = moved(0, boneNamed(`${side}Hand`).y, item ?? '', ownAngle);
    const jointY = boneNamed(`${side}Fore`).y;
    const limb = { svg: parts[`${side}Arm`]!, jointY, color: elbowColorOf(look), width: 13 };
    return atBone('chest', atBone(`${side}Arm`, bentLimb(limb, elbowAngle, heldItem), shoulderAngle));
  };
  const leg = (side: 'near' | 'far', [hipAngle, kneeAngle]: LimbAngles) => {
    const footAngle = stance.isFlying ? 30 : -hipAngle - kneeAngle;
    const foot = moved(0, boneNamed(`${side}Foot`).y, parts[`${side}Foot`]!, footAngle);
    const jointY = boneNamed(`${side}Shin`).y;
    const limb = { svg: parts[`${side}Leg`]!, jointY, color: look.trousers ?? '#6b5a45', width: 16 };
    return atBone(`${side}Leg`, bentLimb(limb, kneeAngle, '', foot), hipAngle + legCorrection);
  };
  const atHead = (svg: string) => atBone('chest', atBone('head', svg, head - lean));

  const cape = atBone('chest', atBone('cape', parts.back ?? '', 12));
  const hairTail = atHead(atBone('tail', parts.tail ?? ''));
  const legs = leg('far', farLeg) + leg('near', nearLeg);
  const trunk = parts.trunk + (parts.skirt ?? '');
  const face = (stance.face && parts[`face/${stance.face}`]) ?? parts.face!;
  const headWithFace = atHead(parts.head! + face + (parts.hair ?? ''));
  const figure = cape + hairTail + arm('far', farArm) + legs + trunk + headWithFace + arm('near', nearArm);

  const [x, y, width, height] = body.box;
  const hips = boneNamed('hips');
  const loweredBy = stance.isAirborne ? 0 : distanceToGround([nearLeg, farLeg]);
  return artAt(
    x - LIMB_MARGIN_PX,
    y - LIMB_MARGIN_PX - heightAboveGround,
    width + LIMB_MARGIN_PX * 2,
    height + LIMB_MARGIN_PX + 12 + heightAboveGround,
    moved(hips.x, hips.y - heightAboveGround + loweredBy, figure, lean),
  );
}

/** Distance by which the body has to be lowered until the straighter leg touches the ground. */
function distanceToGround(legs: readonly LimbAngles[]): number {
  const thighLength = boneNamed('nearShin').y;
  const shinLength = boneNamed('nearFoot').y;
  const legHeight = ([hipAngle, kneeAngle]: LimbAngles) => {
    const thighHeight = thighLength * Math.cos(hipAngle * RADIANS_PER_DEGREE);
    const shinHeight = shinLength * Math.cos((hipAngle + kneeAngle) * RADIANS_PER_DEGREE);
    return thighHeight + shinHeight;
  };
  return thighLength + shinLength - Math.max(...legs.map(legHeight));
}

/** Places markup at a bone, and turns it around the bone's origin. */
function atBone(name: string, svg: string, angle = 0): string {
  const { x, y } = boneNamed(name);
  return moved(x, y, svg, angle);
}

interface Limb {
  readonly svg: NonNullable<MarkupBySlot[string]>;
  /** Position of the elbow or knee in the drawing. */
  readonly jointY: number;
  readonly color: Color;
  readonly width: number;
}

/**
 * Bends a straight limb at the elbow or knee: cuts it there and turns the lower half, with `heldItem` behind it and
 * `foot` in front of it.
 */
function bentLimb({ svg, jointY, color, width }: Limb, angle: number, heldItem: string, foot = ''): string {
  const limbBetween = (name: string, top: number, bottom: number) =>
    clipped(`${name}${jointY}`, box(-LIMB_MARGIN_PX, top, LIMB_MARGIN_PX * 2, bottom - top, 0, OUTLINE), svg);
  const upperHalf = limbBetween('upper', -LIMB_MARGIN_PX, jointY);
  // The joint becomes the origin of the lower half, as it is for the held item and the foot.
  const lowerHalf = moved(0, -jointY, limbBetween('lower', jointY, jointY + LIMB_MARGIN_PX));
  const turnedHalf = moved(0, jointY, heldItem + lowerHalf + foot, angle);

  // A dark disc behind the halves fills the gap on the outer side of the bend. A smaller one in front of them hides
  // the outlines that cross on the inner side.
  const jointOutline = disc(0, jointY, width / 2 + 2.2, OUTLINE);
  const joint = disc(0, jointY, width / 2 - 1.5, color);
  return jointOutline + upperHalf + turnedHalf + joint;
}

/** Returns the colour of an arm at the elbow: that of the sleeve, or of the skin below short sleeves. */
function elbowColorOf(look: PersonLook): Color {
  const { clothes, coat = '#4c8f5a', trim = '#fff3dc', skin = '#ffdcb8', sleeves, sleeveColor } = look;
  const isElbowBare = sleeves === 'short' || sleeves === 'none' || clothes === 'bare' || clothes === 'fur';
  if (isElbowBare) return skin;
  const defaultSleeveColor = clothes === 'vest' ? trim : darker(coat, 0.08);
  return sleeveColor ?? defaultSleeveColor;
}
