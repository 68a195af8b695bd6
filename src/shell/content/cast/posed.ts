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

type LimbAngles = readonly [root: number, joint: number];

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
  const legCorrection = stance.isFlying ? 0 : -lean;
  const loweredBy = stance.isAirborne ? 0 : distanceToGround([nearLeg, farLeg]);

  const arm = (side: 'near' | 'far', [root, joint]: LimbAngles) => {
    const [item, itemAngle] = side === 'near' ? [parts.held, held] : [parts.other, other];
    const hand = moved(0, boneNamed(`${side}Hand`).y, item ?? '', itemAngle - root - joint - lean);
    const limb = {
      svg: parts[`${side}Arm`]!,
      jointY: boneNamed(`${side}Fore`).y,
      color: sleeveOf(look),
      width: 13,
    };
    return atBone(boneNamed(`${side}Arm`), bentLimb(limb, joint, hand), root);
  };
  const leg = (side: 'near' | 'far', [root, joint]: LimbAngles) => {
    const foot = moved(
      0,
      boneNamed(`${side}Foot`).y,
      parts[`${side}Foot`]!,
      stance.isFlying ? 30 : -root - joint,
    );
    const color = look.trousers ?? '#6b5a45';
    const limb = { svg: parts[`${side}Leg`]!, jointY: boneNamed(`${side}Shin`).y, color, width: 16 };
    return atBone(boneNamed(`${side}Leg`), bentLimb(limb, joint, '', foot), root + legCorrection);
  };

  const chest = (svg: string) => atBone(boneNamed('chest'), svg);
  const face = (stance.face && parts[`face/${stance.face}`]) ?? parts.face!;
  const figure =
    chest(atBone(boneNamed('cape'), parts.back ?? '', 12)) +
    chest(atBone(boneNamed('head'), atBone(boneNamed('tail'), parts.tail ?? ''), head - lean)) +
    chest(arm('far', farArm)) +
    leg('far', farLeg) +
    leg('near', nearLeg) +
    parts.trunk +
    (parts.skirt ?? '') +
    chest(atBone(boneNamed('head'), parts.head! + face + (parts.hair ?? ''), head - lean)) +
    chest(arm('near', nearArm));
  const [x, y, width, height] = body.box;
  const hips = boneNamed('hips');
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
  const [thigh, shin] = [boneNamed('nearShin').y, boneNamed('nearFoot').y];
  const legHeight = ([root, joint]: LimbAngles) =>
    thigh * Math.cos(root * RADIANS_PER_DEGREE) + shin * Math.cos((root + joint) * RADIANS_PER_DEGREE);
  return thigh + shin - Math.max(...legs.map(legHeight));
}

const atBone = ({ x, y }: BodyBone, svg: string, angle = 0) => moved(x, y, svg, angle);

interface Limb {
  readonly svg: NonNullable<MarkupBySlot[string]>;
  /** Position of the elbow or knee in the drawing. */
  readonly jointY: number;
  readonly color: Color;
  readonly width: number;
}

/**
 * Bends a straight limb: cuts it into two halves and draws a round joint between them. `heldItem` is drawn behind the
 * lower half, `foot` in front of it.
 */
function bentLimb({ svg, jointY, color, width }: Limb, angle: number, heldItem: string, foot = ''): string {
  const clippedHalf = (name: string, top: number, bottom: number) =>
    clipped(`${name}${jointY}`, box(-LIMB_MARGIN_PX, top, LIMB_MARGIN_PX * 2, bottom - top, 0, OUTLINE), svg);
  return (
    disc(0, jointY, width / 2 + 2.2, OUTLINE) +
    clippedHalf('upper', -LIMB_MARGIN_PX, jointY) +
    moved(
      0,
      jointY,
      heldItem + moved(0, -jointY, clippedHalf('lower', jointY, jointY + LIMB_MARGIN_PX)) + foot,
      angle,
    ) +
    disc(0, jointY, width / 2 - 1.5, color)
  );
}

function sleeveOf({
  clothes,
  coat = '#4c8f5a',
  trim = '#fff3dc',
  skin = '#ffdcb8',
  sleeves,
  sleeveColor,
}: PersonLook): Color {
  if (sleeves === 'short' || sleeves === 'none' || clothes === 'bare' || clothes === 'fur') return skin;
  return sleeveColor ?? (clothes === 'vest' ? trim : darker(coat, 0.08));
}
