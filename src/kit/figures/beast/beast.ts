import type { SlotData } from '#animation';
import type { Color } from '../../art/color.ts';
import { darker, lighter } from '../../art/color.ts';
import { disc, groundShadow, line, moved, OUTLINE, outlineStroke, oval, path } from '../../art/shapes.ts';
import type { Body, BodyBone, MarkupBySlot } from '../Body.ts';
import { shadowBone } from '../Body.ts';
import { allEyes, faceLooks, openMouth } from '../faces.ts';
import { legBones, legLimb, legSlots } from '../leg.ts';
import { limbPath, lineWithOutline, shadedPath } from '../shadedPath.ts';
import { beastMoves } from './beastMoves.ts';
import type { BeastKind, BeastProportions } from './beastProportions.ts';
import { beastProportions } from './beastProportions.ts';
import { headShapeOf } from './head.ts';
import { naturalCoats } from './naturalCoats.ts';

export interface BeastLook {
  /** By default the beast has its natural colours and markings. */
  readonly color?: Color;
  /** Colour of the belly and muzzle. */
  readonly light?: Color;
  readonly marks?: 'stripes' | 'patches' | 'spots' | 'wool' | 'bristles';
  readonly markColor?: Color;
  readonly angry?: boolean;
  readonly saddle?: Color;
  readonly collar?: Color;
}

const PAW_HEIGHT = 6;
const COLLAR_PATH = 'M-24 -10 Q-12 12 22 10 L22 20 Q-18 24 -34 -2 Z';

/** The body of an animal on four legs, seen from the side. */
export function beast(kind: BeastKind = 'dog'): Body<BeastLook> {
  const proportions = beastProportions[kind];
  const { backLength, legLength, girth, neckLength, headScale } = proportions;
  const height = PAW_HEIGHT + legLength + girth * 0.5 + Math.max(neckLength + 40 * headScale, 20 * headScale);
  const width = backLength + girth + 30 * headScale;
  return {
    box: [-width / 2, -height, width, height],
    bones: bonesOf(proportions),
    limbs,
    slots,
    moves: beastMoves(proportions),
    draw: (look) => draw(kind, proportions, look.color ? look : { ...naturalCoats[kind], ...look }),
  };
}

function bonesOf({
  backLength,
  legLength,
  girth,
  neckLength,
  tailLength,
}: BeastProportions): readonly BodyBone[] {
  const legBonesAt = (name: string, parent: string, x: number) =>
    legBones(name, { parent, x, y: girth * 0.2 }, legLength * 0.5, legLength * 0.5);
  return [
    { name: 'rear', x: -backLength / 2, y: -PAW_HEIGHT - legLength - girth * 0.2 },
    shadowBone('rear'),
    { name: 'front', parent: 'rear', x: backLength * 0.55, y: 0 },
    { name: 'neck', parent: 'front', x: backLength * 0.45 + girth * 0.12, y: -girth * 0.16 },
    { name: 'head', parent: 'neck', x: neckLength * 0.45 + 2, y: -neckLength * 0.9 - 6, steady: true },
    { name: 'tail', parent: 'rear', x: -girth * 0.36, y: -girth * 0.18, loose: { spring: 110, drag: 0.35 } },
    { name: 'tailEnd', parent: 'tail', x: -tailLength * 0.5, y: 0, loose: { spring: 70, drag: 0.4 } },
    ...legBonesAt('farRear', 'rear', girth * 0.08),
    ...legBonesAt('nearRear', 'rear', -girth * 0.16),
    ...legBonesAt('farFront', 'front', backLength * 0.45 + girth * 0.14),
    ...legBonesAt('nearFront', 'front', backLength * 0.45 - girth * 0.1),
  ];
}

const legNames = ['farRear', 'farFront', 'nearRear', 'nearFront'] as const;

const limbs = legNames.map((name) => legLimb(name, name.endsWith('Rear') ? -1 : 1));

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

function draw(kind: BeastKind, proportions: BeastProportions, look: BeastLook): MarkupBySlot {
  const { color = '#b9763c', light = lighter(color, 0.55), angry = false } = look;
  const { legLength, legWidth, headScale, neckLength, girth, backLength } = proportions;
  const headShape = headShapeOf(kind);

  const hasHooves = ['cow', 'horse', 'deer', 'sheep', 'pig', 'boar'].includes(kind);
  const farColor = darker(color, 0.16);
  const drawLeg = (legColor: Color) =>
    shadedPath(limbPath(legLength - 2, legWidth * 1.15, legWidth * 0.9), legColor, { depth: 2 });
  const halfWidth = legWidth * 0.62;
  const drawPaw = (pawColor: Color) =>
    shadedPath(
      `M${-halfWidth} -5 Q${-halfWidth - 2} ${PAW_HEIGHT} ${-halfWidth + 2} ${PAW_HEIGHT} L${halfWidth + 3} ${PAW_HEIGHT} Q${halfWidth + 6} 0 ${halfWidth} -5 Q0 -9 ${-halfWidth} -5 Z`,
      hasHooves ? darker(color, 0.6) : pawColor,
      { depth: 2 },
    );
  const scaledHead = (svg: string) => moved(0, 0, svg, 0, headScale);
  const parts: Record<string, string | null> = {
    shadow: groundShadow((backLength + girth) * 0.52, 8),
    tail: drawTail(kind, proportions, color, light),
    trunk: drawTrunk(proportions, look, color, light),
    neck: neckLength ? drawNeck(proportions, color, kind) : null,
    head: scaledHead(
      (look.collar ? shadedPath(COLLAR_PATH, look.collar, { line: 4 }) : '') + headShape.draw(color, light),
    ),
    ...faceLooks((expression) =>
      scaledHead(
        allEyes(headShape.eyes, expression, { angry }) +
          (headShape.mouth ? line(headShape.mouth, OUTLINE, 3) : ''),
      ),
    ),
  };
  parts['face/bite'] = scaledHead(
    allEyes(headShape.eyes, '', { angry: true }) +
      openMouth('M24 -2 Q40 -8 58 -4 Q56 18 38 18 Q24 14 24 -2 Z', 3.5) +
      path('M28 -2 l4 8 4 -9z M46 -4 l4 8 4 -8z', '#ffffff'),
  );
  for (const name of legNames) {
    const nearOrFarColor = name.startsWith('far') ? farColor : color;
    parts[`${name}Leg`] = drawLeg(nearOrFarColor);
    parts[`${name}Foot`] = drawPaw(nearOrFarColor);
  }
  return parts;
}

function drawTrunk(
  { backLength, girth }: BeastProportions,
  look: BeastLook,
  color: Color,
  light: Color,
): string {
  const halfHeight = girth / 2;
  const [left, right] = [-halfHeight * 0.95, backLength + halfHeight * 0.95];
  const middle = backLength / 2;
  const isWoolly = look.marks === 'wool';
  const markColor = look.markColor ?? darker(color, 0.55);
  const markings = {
    stripes: [-0.2, 0.1, 0.4, 0.7, 1]
      .map((at) =>
        line(
          `M${backLength * at} ${-halfHeight - 4} q-5 ${halfHeight * 0.6} 1 ${halfHeight * 0.95}`,
          markColor,
          5.5,
        ),
      )
      .join(''),
    patches:
      oval(0, -halfHeight * 0.3, halfHeight * 0.55, halfHeight * 0.45, markColor) +
      oval(backLength * 0.62, halfHeight * 0.1, halfHeight * 0.42, halfHeight * 0.5, markColor) +
      oval(backLength, -halfHeight * 0.7, halfHeight * 0.4, halfHeight * 0.4, markColor),
    spots: [0, 0.25, 0.5, 0.75, 1]
      .map((at, i) => disc(backLength * at, i % 2 ? -halfHeight * 0.1 : -halfHeight * 0.5, 3.6, markColor))
      .join(''),
    wool: line(
      `M${backLength * 0.1} ${-halfHeight * 0.3} q6 6 12 0 M${backLength * 0.6} ${-halfHeight * 0.5} q6 6 12 0 M${backLength * 0.4} ${halfHeight * 0.2} q6 6 12 0 M${backLength * 0.9} ${halfHeight * 0.1} q6 6 12 0`,
      darker(light, 0.15),
      3.5,
    ),
    bristles: '',
  };
  const belly = isWoolly
    ? ''
    : path(
        `M${left} ${halfHeight * 0.42} Q${middle} ${halfHeight * 0.75} ${right} ${halfHeight * 0.36} L${right} ${halfHeight * 2} L${left} ${halfHeight * 2} Z`,
        light,
      );
  const saddle = look.saddle
    ? path(
        `M${middle - 12} ${-halfHeight * 1.2} h26 l4 ${halfHeight * 1.3} q-17 8 -34 0 z`,
        look.saddle,
        outlineStroke(3.5),
      )
    : '';
  const shine = line(
    `M${backLength * 0.15} ${-halfHeight * 0.68} q${backLength * 0.3} -5 ${backLength * 0.6} -1`,
    '#ffffff',
    4.5,
    0.28,
  );
  const inside = belly + (look.marks ? markings[look.marks] : '') + shine + saddle;
  const trunkPath = isWoolly
    ? woolPath(left - 4, right + 4, halfHeight * 1.08)
    : `M${left} 0 Q${left} ${-halfHeight} ${0} ${-halfHeight} Q${middle} ${-halfHeight * 0.92} ${backLength} ${-halfHeight * 1.04} Q${right} ${-halfHeight} ${right} 0 Q${right} ${halfHeight * 0.95} ${backLength} ${halfHeight * 0.95} Q${middle} ${halfHeight * 0.72} 0 ${halfHeight * 0.86} Q${left} ${halfHeight * 0.85} ${left} 0 Z`;
  const bristles =
    look.marks === 'bristles'
      ? shadedPath(bristlesPath(0, backLength * 1.1, -halfHeight * 0.8), markColor)
      : '';
  return bristles + shadedPath(trunkPath, isWoolly ? light : color, { inside });
}

/** The outline of a woolly trunk. */
function woolPath(left: number, right: number, halfHeight: number): string {
  const puffCount = 10;
  const [middle, radius] = [(left + right) / 2, (right - left) / 2];
  const pointAt = (i: number) => {
    const angle = (i / puffCount) * Math.PI * 2;
    return `${(middle + Math.cos(angle) * radius * 0.9).toFixed(1)} ${(Math.sin(angle) * halfHeight * 0.88).toFixed(1)}`;
  };
  const puffRadius = ((radius + halfHeight) * Math.PI) / puffCount / 1.7;
  return `M${pointAt(0)} ${Array.from({ length: puffCount }, (_, i) => `A${puffRadius} ${puffRadius} 0 0 1 ${pointAt(i + 1)}`).join(' ')} Z`;
}

function bristlesPath(from: number, to: number, y: number): string {
  const count = 6;
  const step = (to - from) / count;
  const teeth = Array.from(
    { length: count },
    (_, i) => `L${from + step * i} ${y - 14} L${from + step * (i + 0.8)} ${y - 2}`,
  );
  return `M${from} ${y + 6} ${teeth.join(' ')} L${to} ${y + 8} Z`;
}

function drawNeck({ neckLength, girth }: BeastProportions, color: Color, kind: BeastKind): string {
  const [x, y] = [neckLength * 0.45 + 2, -neckLength * 0.9 - 6];
  const [baseWidth, topWidth] = [girth * 0.42, girth * 0.3];
  const mane =
    kind === 'horse'
      ? shadedPath(
          `M${-baseWidth} 6 Q${x - topWidth - 20} ${y * 0.4} ${x - topWidth - 6} ${y - 6} L${x} ${y} L${-baseWidth * 0.2} 8 Z`,
          darker(color, 0.5),
        )
      : '';
  return (
    mane +
    shadedPath(
      `M${-baseWidth} 10 Q${x - topWidth - 4} ${y * 0.4} ${x - topWidth} ${y} L${x + topWidth} ${y + 4} Q${x + topWidth * 0.8} ${y * 0.3} ${baseWidth} 12 Q0 20 ${-baseWidth} 10 Z`,
      color,
      { depth: 2 },
    )
  );
}

/** Draws a tail that points to the left. The origin is its root. */
function drawTail(kind: BeastKind, { tailLength }: BeastProportions, color: Color, light: Color): string {
  const darkColor = darker(color, 0.45);
  const bushyTail = (tipColor: Color) =>
    shadedPath(`M6 -6 Q${-tailLength * 0.5} -20 ${-tailLength} -4 Q${-tailLength * 0.55} 18 6 7 Z`, color, {
      inside: path(
        `M${-tailLength * 0.62} -30 L${-tailLength * 0.72} 0 L${-tailLength * 0.62} 30 L${-tailLength * 1.4} 30 L${-tailLength * 1.4} -30 Z`,
        tipColor,
      ),
    });
  const thinTail = (width: number, tailColor: Color) =>
    lineWithOutline(`M4 0 L${-tailLength} 0`, tailColor, width, width + 8);
  const tuftedTail = (tuftColor: Color) =>
    thinTail(5, color) +
    shadedPath(
      `M${-tailLength + 6} -4 Q${-tailLength - 8} -12 ${-tailLength - 18} 0 Q${-tailLength - 8} 12 ${-tailLength + 6} 4 Z`,
      tuftColor,
      {
        line: 4,
      },
    );
  switch (kind) {
    case 'wolf':
    case 'dog':
    case 'fox':
      return bushyTail(light);
    case 'horse':
      return shadedPath(
        `M6 -7 Q${-tailLength * 0.4} -16 ${-tailLength} 6 Q${-tailLength * 0.9} 16 ${-tailLength * 0.7} 14 Q${-tailLength * 0.3} 12 6 7 Z`,
        darkColor,
      );
    case 'cat':
    case 'tiger':
      return (
        thinTail(8, color) +
        (kind === 'tiger'
          ? line(
              `M${-tailLength * 0.3} -4 v8 M${-tailLength * 0.6} -4 v8 M${-tailLength * 0.9} -4 v8`,
              darkColor,
              5,
            )
          : '')
      );
    case 'rat':
      return thinTail(4, '#ff9d8a');
    case 'lion':
    case 'cow':
    case 'elephant':
      return tuftedTail(darkColor);
    case 'pig':
    case 'boar':
      return lineWithOutline('M4 0 q-8 -10 -14 -2 q0 8 8 4 q6 -8 -10 -10', color, 3.5, 9);
    default:
      return shadedPath(
        `M6 -7 Q${-tailLength} -14 ${-tailLength} 0 Q${-tailLength} 12 6 7 Z`,
        kind === 'rabbit' ? '#ffffff' : light,
      );
  }
}
