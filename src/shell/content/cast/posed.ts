import type { Art, BodyBone, Color, Parts, PersonLook } from '#kit';
import { artAt, box, clipped, darker, disc, moved, OUTLINE, person } from '#kit';

/** Angles of the joints in degrees, clockwise: a limb that is raised forward has a negative one. */
export interface Stance {
  readonly nearArm?: Bend;
  readonly farArm?: Bend;
  readonly nearLeg?: Bend;
  readonly farLeg?: Bend;
  /** Of the upper body; whoever flies leans with the legs too. */
  readonly lean?: number;
  /** Against the ground. */
  readonly head?: number;
  /** Where the things in the hands point to, against the ground. */
  readonly held?: number;
  readonly other?: number;
  readonly face?: 'blink' | 'hurt' | 'happy' | 'shout';
  /** How high over the ground. */
  readonly above?: number;
  readonly flies?: boolean;
  /** Has no ground below, and no shadow on it. */
  readonly isAirborne?: boolean;
}

type Bend = readonly [root: number, joint: number];

/** Room around a body for what it swings. */
const REACH = 90;

const RADIANS = Math.PI / 180;

const body = person();
const bone = (name: string): BodyBone => body.bones.find((each) => each.name === name)!;

/** One of the people of the games, standing still: a picture with the feet at the origin, looking to the right. */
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
    above = 0,
  } = stance;
  const straight = stance.flies ? 0 : -lean;
  const sinks = stance.isAirborne ? 0 : slackOf([nearLeg, farLeg]);

  const arm = (side: 'near' | 'far', [root, joint]: Bend) => {
    const [thing, angle] = side === 'near' ? [parts.held, held] : [parts.other, other];
    const hand = moved(0, bone(`${side}Hand`).y, thing ?? '', angle - root - joint - lean);
    const limb = {
      svg: parts[`${side}Arm`]!,
      joint: bone(`${side}Fore`).y,
      color: sleeveOf(look),
      width: 13,
    };
    return on(bone(`${side}Arm`), bent(limb, joint, hand), root);
  };
  const leg = (side: 'near' | 'far', [root, joint]: Bend) => {
    const foot = moved(0, bone(`${side}Foot`).y, parts[`${side}Foot`]!, stance.flies ? 30 : -root - joint);
    const color = look.trousers ?? '#6b5a45';
    const limb = { svg: parts[`${side}Leg`]!, joint: bone(`${side}Shin`).y, color, width: 16 };
    return on(bone(`${side}Leg`), bent(limb, joint, '', foot), root + straight);
  };

  const chest = (svg: string) => on(bone('chest'), svg);
  const face = (stance.face && parts[`face/${stance.face}`]) ?? parts.face!;
  const whole =
    chest(on(bone('cape'), parts.back ?? '', 12)) +
    chest(on(bone('head'), on(bone('tail'), parts.tail ?? ''), head - lean)) +
    chest(arm('far', farArm)) +
    leg('far', farLeg) +
    leg('near', nearLeg) +
    parts.trunk +
    (parts.skirt ?? '') +
    chest(on(bone('head'), parts.head! + face + (parts.hair ?? ''), head - lean)) +
    chest(arm('near', nearArm));
  const [x, y, width, height] = body.box;
  const hips = bone('hips');
  return artAt(
    x - REACH,
    y - REACH - above,
    width + REACH * 2,
    height + REACH + 12 + above,
    moved(hips.x, hips.y - above + sinks, whole, lean),
  );
}

/** How far the body sinks until the straighter one of two bent legs stands on the ground. */
function slackOf(legs: readonly Bend[]): number {
  const [thigh, shin] = [bone('nearShin').y, bone('nearFoot').y];
  const reach = ([root, joint]: Bend) =>
    thigh * Math.cos(root * RADIANS) + shin * Math.cos((root + joint) * RADIANS);
  return thigh + shin - Math.max(...legs.map(reach));
}

const on = ({ x, y }: BodyBone, svg: string, angle = 0) => moved(x, y, svg, angle);

interface Limb {
  readonly svg: NonNullable<Parts[string]>;
  /** How far down it bends. */
  readonly joint: number;
  readonly color: Color;
  readonly width: number;
}

/** A straight limb, bent: its two halves with a round joint between them. What the end holds lies below it. */
function bent({ svg, joint, color, width }: Limb, angle: number, below: string, end = ''): string {
  const half = (name: string, from: number, to: number) =>
    clipped(`${name}${joint}`, box(-REACH, from, REACH * 2, to - from, 0, OUTLINE), svg);
  return (
    disc(0, joint, width / 2 + 2.2, OUTLINE) +
    half('upper', -REACH, joint) +
    moved(0, joint, below + moved(0, -joint, half('lower', joint, joint + REACH)) + end, angle) +
    disc(0, joint, width / 2 - 1.5, color)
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
