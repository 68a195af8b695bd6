import type { SlotData } from '#animation';
import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import { disc, groundShadow, line, moved, OUTLINE, outlineStroke, oval, path } from '../../art/shapes.ts';
import type { Body, BodyBone, Parts } from '../Body.ts';
import { shadowBone } from '../Body.ts';
import { allEyes, faceLooks, openMouth } from '../faces.ts';
import { legBones, legLimb, legSlots } from '../leg.ts';
import { cord, limb, shadedPath } from '../shadedPath.ts';
import { beastMoves } from './beastMoves.ts';
import { coats } from './coats.ts';
import type { BeastKind, Frame } from './frame.ts';
import { frames } from './frame.ts';
import { headOf } from './head.ts';

export interface BeastLook {
  /** Without one a beast has its natural coat. */
  readonly color?: Color;
  /** Belly and muzzle. */
  readonly light?: Color;
  readonly marks?: 'stripes' | 'patches' | 'spots' | 'wool' | 'bristles';
  readonly markColor?: Color;
  readonly angry?: boolean;
  readonly saddle?: Color;
  readonly collar?: Color;
}

const PAW = 6;
const COLLAR = 'M-24 -10 Q-12 12 22 10 L22 20 Q-18 24 -34 -2 Z';

/** Anything on four legs, seen from the side. */
export function beast(kind: BeastKind = 'dog'): Body<BeastLook> {
  const frame = frames[kind];
  const { back, leg, girth, neck, head } = frame;
  const height = PAW + leg + girth * 0.5 + Math.max(neck + 40 * head, 20 * head);
  const width = back + girth + 30 * head;
  return {
    box: [-width / 2, -height, width, height],
    bones: bonesOf(frame),
    limbs,
    slots,
    moves: beastMoves(frame),
    draw: (look) => draw(kind, frame, look.color ? look : { ...coats[kind], ...look }),
  };
}

function bonesOf({ back, leg, girth, neck, tail }: Frame): readonly BodyBone[] {
  const legAt = (name: string, parent: string, x: number) =>
    legBones(name, { parent, x, y: girth * 0.2 }, leg * 0.5, leg * 0.5);
  return [
    { name: 'rear', x: -back / 2, y: -PAW - leg - girth * 0.2 },
    shadowBone('rear'),
    { name: 'front', parent: 'rear', x: back * 0.55, y: 0 },
    { name: 'neck', parent: 'front', x: back * 0.45 + girth * 0.12, y: -girth * 0.16 },
    { name: 'head', parent: 'neck', x: neck * 0.45 + 2, y: -neck * 0.9 - 6, steady: true },
    { name: 'tail', parent: 'rear', x: -girth * 0.36, y: -girth * 0.18, loose: { spring: 110, drag: 0.35 } },
    { name: 'tailEnd', parent: 'tail', x: -tail * 0.5, y: 0, loose: { spring: 70, drag: 0.4 } },
    ...legAt('farRear', 'rear', girth * 0.08),
    ...legAt('nearRear', 'rear', -girth * 0.16),
    ...legAt('farFront', 'front', back * 0.45 + girth * 0.14),
    ...legAt('nearFront', 'front', back * 0.45 - girth * 0.1),
  ];
}

const legs = ['farRear', 'farFront', 'nearRear', 'nearFront'] as const;

const limbs = legs.map((name) => legLimb(name, name.endsWith('Rear') ? -1 : 1));

const slots: readonly SlotData[] = [
  { name: 'shadow', bone: 'shadow' },
  ...legSlots('farRear'),
  ...legSlots('farFront'),
  { name: 'tail', bone: 'tail', bends: ['tailEnd'] },
  { name: 'trunk', bone: 'rear', bends: ['front'] },
  ...legSlots('nearRear'),
  ...legSlots('nearFront'),
  { name: 'neck', bone: 'neck' },
  { name: 'head', bone: 'head' },
  { name: 'face', bone: 'head' },
];

function draw(kind: BeastKind, frame: Frame, look: BeastLook): Parts {
  const { color = '#b9763c', light = lighter(color, 0.55), angry = false } = look;
  const { leg, legWidth, head, neck, girth, back } = frame;
  const shape = headOf(kind);

  const hooved = ['cow', 'horse', 'deer', 'sheep', 'pig', 'boar'].includes(kind);
  const far = darker(color, 0.16);
  const legOf = (own: Color) => shadedPath(limb(leg - 2, legWidth * 1.15, legWidth * 0.9), own, { depth: 2 });
  const half = legWidth * 0.62;
  const pawOf = (own: Color) =>
    shadedPath(
      `M${-half} -5 Q${-half - 2} ${PAW} ${-half + 2} ${PAW} L${half + 3} ${PAW} Q${half + 6} 0 ${half} -5 Q0 -9 ${-half} -5 Z`,
      hooved ? darker(color, 0.6) : own,
      { depth: 2 },
    );
  const sized = (svg: string) => moved(0, 0, svg, 0, head);
  const parts: Record<string, string | null> = {
    shadow: groundShadow((back + girth) * 0.52, 8),
    tail: tailOf(kind, frame, color, light),
    trunk: trunkOf(frame, look, color, light),
    neck: neck ? neckOf(frame, color, kind) : null,
    head: sized((look.collar ? shadedPath(COLLAR, look.collar, { line: 4 }) : '') + shape.draw(color, light)),
    ...faceLooks((mood) =>
      sized(allEyes(shape.eyes, mood, { angry }) + (shape.jaw ? line(shape.jaw, OUTLINE, 3) : '')),
    ),
  };
  parts['face/bite'] = sized(
    allEyes(shape.eyes, '', { angry: true }) +
      openMouth('M24 -2 Q40 -8 58 -4 Q56 18 38 18 Q24 14 24 -2 Z', 3.5) +
      path('M28 -2 l4 8 4 -9z M46 -4 l4 8 4 -8z', '#ffffff'),
  );
  for (const name of legs) {
    const own = name.startsWith('far') ? far : color;
    parts[`${name}Leg`] = legOf(own);
    parts[`${name}Foot`] = pawOf(own);
  }
  return parts;
}

function trunkOf({ back, girth }: Frame, look: BeastLook, color: Color, light: Color): string {
  const h = girth / 2;
  const [left, right] = [-h * 0.95, back + h * 0.95];
  const middle = back / 2;
  const wool = look.marks === 'wool';
  const mark = look.markColor ?? darker(color, 0.55);
  const marks = {
    stripes: [-0.2, 0.1, 0.4, 0.7, 1]
      .map((at) => line(`M${back * at} ${-h - 4} q-5 ${h * 0.6} 1 ${h * 0.95}`, mark, 5.5))
      .join(''),
    patches:
      oval(0, -h * 0.3, h * 0.55, h * 0.45, mark) +
      oval(back * 0.62, h * 0.1, h * 0.42, h * 0.5, mark) +
      oval(back, -h * 0.7, h * 0.4, h * 0.4, mark),
    spots: [0, 0.25, 0.5, 0.75, 1]
      .map((at, i) => disc(back * at, i % 2 ? -h * 0.1 : -h * 0.5, 3.6, mark))
      .join(''),
    wool: line(
      `M${back * 0.1} ${-h * 0.3} q6 6 12 0 M${back * 0.6} ${-h * 0.5} q6 6 12 0 M${back * 0.4} ${h * 0.2} q6 6 12 0 M${back * 0.9} ${h * 0.1} q6 6 12 0`,
      darker(light, 0.15),
      3.5,
    ),
    bristles: '',
  };
  const belly = wool
    ? ''
    : path(
        `M${left} ${h * 0.42} Q${middle} ${h * 0.75} ${right} ${h * 0.36} L${right} ${h * 2} L${left} ${h * 2} Z`,
        light,
      );
  const saddle = look.saddle
    ? path(`M${middle - 12} ${-h * 1.2} h26 l4 ${h * 1.3} q-17 8 -34 0 z`, look.saddle, outlineStroke(3.5))
    : '';
  const shine = line(`M${back * 0.15} ${-h * 0.68} q${back * 0.3} -5 ${back * 0.6} -1`, '#ffffff', 4.5, 0.28);
  const inside = belly + (look.marks ? marks[look.marks] : '') + shine + saddle;
  const d = wool
    ? cloud(left - 4, right + 4, h * 1.08)
    : `M${left} 0 Q${left} ${-h} ${0} ${-h} Q${middle} ${-h * 0.92} ${back} ${-h * 1.04} Q${right} ${-h} ${right} 0 Q${right} ${h * 0.95} ${back} ${h * 0.95} Q${middle} ${h * 0.72} 0 ${h * 0.86} Q${left} ${h * 0.85} ${left} 0 Z`;
  const bristles = look.marks === 'bristles' ? shadedPath(spikes(0, back * 1.1, -h * 0.8), mark) : '';
  return bristles + shadedPath(d, wool ? light : color, { inside });
}

/** A woolly outline. */
function cloud(left: number, right: number, h: number): string {
  const puffs = 10;
  const [middle, radius] = [(left + right) / 2, (right - left) / 2];
  const at = (i: number) => {
    const angle = (i / puffs) * Math.PI * 2;
    return `${(middle + Math.cos(angle) * radius * 0.9).toFixed(1)} ${(Math.sin(angle) * h * 0.88).toFixed(1)}`;
  };
  const size = ((radius + h) * Math.PI) / puffs / 1.7;
  return `M${at(0)} ${Array.from({ length: puffs }, (_, i) => `A${size} ${size} 0 0 1 ${at(i + 1)}`).join(' ')} Z`;
}

function spikes(from: number, to: number, y: number): string {
  const count = 6;
  const step = (to - from) / count;
  const teeth = Array.from(
    { length: count },
    (_, i) => `L${from + step * i} ${y - 14} L${from + step * (i + 0.8)} ${y - 2}`,
  );
  return `M${from} ${y + 6} ${teeth.join(' ')} L${to} ${y + 8} Z`;
}

function neckOf({ neck, girth }: Frame, color: Color, kind: BeastKind): string {
  const [x, y] = [neck * 0.45 + 2, -neck * 0.9 - 6];
  const [wide, slim] = [girth * 0.42, girth * 0.3];
  const mane =
    kind === 'horse'
      ? shadedPath(
          `M${-wide} 6 Q${x - slim - 20} ${y * 0.4} ${x - slim - 6} ${y - 6} L${x} ${y} L${-wide * 0.2} 8 Z`,
          darker(color, 0.5),
        )
      : '';
  return (
    mane +
    shadedPath(
      `M${-wide} 10 Q${x - slim - 4} ${y * 0.4} ${x - slim} ${y} L${x + slim} ${y + 4} Q${x + slim * 0.8} ${y * 0.3} ${wide} 12 Q0 20 ${-wide} 10 Z`,
      color,
      { depth: 2 },
    )
  );
}

/** Tails grow to the left from their root. */
function tailOf(kind: BeastKind, { tail }: Frame, color: Color, light: Color): string {
  const dark = darker(color, 0.45);
  const bushy = (tip: Color) =>
    shadedPath(`M6 -6 Q${-tail * 0.5} -20 ${-tail} -4 Q${-tail * 0.55} 18 6 7 Z`, color, {
      inside: path(
        `M${-tail * 0.62} -30 L${-tail * 0.72} 0 L${-tail * 0.62} 30 L${-tail * 1.4} 30 L${-tail * 1.4} -30 Z`,
        tip,
      ),
    });
  const thin = (width: number, own: Color) => cord(`M4 0 L${-tail} 0`, own, width, width + 8);
  const tuft = (own: Color) =>
    thin(5, color) +
    shadedPath(`M${-tail + 6} -4 Q${-tail - 8} -12 ${-tail - 18} 0 Q${-tail - 8} 12 ${-tail + 6} 4 Z`, own, {
      line: 4,
    });
  switch (kind) {
    case 'wolf':
    case 'dog':
    case 'fox':
      return bushy(light);
    case 'horse':
      return shadedPath(
        `M6 -7 Q${-tail * 0.4} -16 ${-tail} 6 Q${-tail * 0.9} 16 ${-tail * 0.7} 14 Q${-tail * 0.3} 12 6 7 Z`,
        dark,
      );
    case 'cat':
    case 'tiger':
      return (
        thin(8, color) +
        (kind === 'tiger'
          ? line(`M${-tail * 0.3} -4 v8 M${-tail * 0.6} -4 v8 M${-tail * 0.9} -4 v8`, dark, 5)
          : '')
      );
    case 'rat':
      return thin(4, '#ff9d8a');
    case 'lion':
    case 'cow':
    case 'elephant':
      return tuft(dark);
    case 'pig':
    case 'boar':
      return cord('M4 0 q-8 -10 -14 -2 q0 8 8 4 q6 -8 -10 -10', color, 3.5, 9);
    default:
      return shadedPath(
        `M6 -7 Q${-tail} -14 ${-tail} 0 Q${-tail} 12 6 7 Z`,
        kind === 'rabbit' ? '#ffffff' : light,
      );
  }
}
