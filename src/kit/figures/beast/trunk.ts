import type { Color } from '../../art/color.ts';
import { darker } from '../../art/color.ts';
import { disc, line, outlineStroke, oval, path, times } from '../../art/shapes.ts';
import { shadedPath } from '../shadedPath.ts';
import type { BeastLook } from './beast.ts';
import type { BeastProportions } from './beastProportions.ts';

/** Positions on an animal's trunk: its body without head and legs. The origin is the hip, at half the height. */
interface Trunk {
  /** The ends of the trunk, behind the hip and in front of the shoulder. */
  readonly leftX: number;
  readonly rightX: number;
  readonly middleX: number;
  readonly shoulderX: number;
  readonly halfHeight: number;
}

/** Draws the trunk from the hip, which is the origin, to the shoulder. */
export function drawTrunk(
  { backLength, girth }: BeastProportions,
  look: BeastLook,
  color: Color,
  lightColor: Color,
): string {
  const halfHeight = girth / 2;
  const trunk: Trunk = {
    leftX: -halfHeight * 0.95,
    rightX: backLength + halfHeight * 0.95,
    middleX: backLength / 2,
    shoulderX: backLength,
    halfHeight,
  };
  const shinePath = `M${backLength * 0.15} ${-halfHeight * 0.68} q${backLength * 0.3} -5 ${backLength * 0.6} -1`;
  const shine = line(shinePath, '#ffffff', 4.5, 0.28);
  const saddle = look.saddleColor ? drawSaddle(trunk, look.saddleColor) : '';
  if (look.marks === 'wool')
    return shadedPath(woolPath(trunk), lightColor, { inside: drawCurls(trunk, lightColor) + shine + saddle });

  const markColor = look.markColor ?? darker(color, 0.55);
  const belly = drawBelly(trunk, lightColor);
  const marks = drawMarks(trunk, look.marks, markColor);
  const bristles = look.marks === 'bristles' ? shadedPath(bristlesPath(trunk), markColor) : '';
  return bristles + shadedPath(trunkPath(trunk), color, { inside: belly + marks + shine + saddle });
}

/** The outline of a trunk, clockwise from its left end. Each part begins where the previous one ends. */
function trunkPath({ leftX, rightX, middleX, shoulderX, halfHeight }: Trunk): string {
  const rump = `Q${leftX} ${-halfHeight} 0 ${-halfHeight}`;
  const back = `Q${middleX} ${-halfHeight * 0.92} ${shoulderX} ${-halfHeight * 1.04}`;
  const upperChest = `Q${rightX} ${-halfHeight} ${rightX} 0`;
  const lowerChest = `Q${rightX} ${halfHeight * 0.95} ${shoulderX} ${halfHeight * 0.95}`;
  const belly = `Q${middleX} ${halfHeight * 0.72} 0 ${halfHeight * 0.86}`;
  const thigh = `Q${leftX} ${halfHeight * 0.85} ${leftX} 0`;
  return `M${leftX} 0 ${rump} ${back} ${upperChest} ${lowerChest} ${belly} ${thigh} Z`;
}

/** Draws everything below the upper edge of the belly. The trunk clips it. */
function drawBelly({ leftX, rightX, middleX, halfHeight }: Trunk, color: Color): string {
  const upperEdge = `M${leftX} ${halfHeight * 0.42} Q${middleX} ${halfHeight * 0.75} ${rightX} ${halfHeight * 0.36}`;
  return path(`${upperEdge} L${rightX} ${halfHeight * 2} L${leftX} ${halfHeight * 2} Z`, color);
}

function drawSaddle({ middleX, halfHeight }: Trunk, color: Color): string {
  const saddlePath = `M${middleX - 12} ${-halfHeight * 1.2} h26 l4 ${halfHeight * 1.3} q-17 8 -34 0 z`;
  return path(saddlePath, color, outlineStroke(3.5));
}

/** Draws the marks on the fur. Wool and bristles are drawn elsewhere, because they change the outline of the trunk. */
function drawMarks(trunk: Trunk, marks: BeastLook['marks'], color: Color): string {
  switch (marks) {
    case 'stripes':
      return drawStripes(trunk, color);
    case 'patches':
      return drawPatches(trunk, color);
    case 'spots':
      return drawSpots(trunk, color);
    default:
      return '';
  }
}

/** Draws five stripes that hang down from the back. */
function drawStripes({ shoulderX, halfHeight }: Trunk, color: Color): string {
  const topY = -halfHeight - 4;
  const stripeAt = (x: number) =>
    line(`M${x} ${topY} q-5 ${halfHeight * 0.6} 1 ${halfHeight * 0.95}`, color, 5.5);
  return [-0.2, 0.1, 0.4, 0.7, 1].map((share) => stripeAt(shoulderX * share)).join('');
}

function drawPatches({ shoulderX, halfHeight }: Trunk, color: Color): string {
  const hipPatch = oval(0, -halfHeight * 0.3, halfHeight * 0.55, halfHeight * 0.45, color);
  const sidePatch = oval(shoulderX * 0.62, halfHeight * 0.1, halfHeight * 0.42, halfHeight * 0.5, color);
  const shoulderPatch = oval(shoulderX, -halfHeight * 0.7, halfHeight * 0.4, halfHeight * 0.4, color);
  return hipPatch + sidePatch + shoulderPatch;
}

/** Draws five spots between the hip and the shoulder, alternately high and low. */
function drawSpots({ shoulderX, halfHeight }: Trunk, color: Color): string {
  const highY = -halfHeight * 0.5;
  const lowY = -halfHeight * 0.1;
  return times(5, (i) => disc((shoulderX * i) / 4, i % 2 === 0 ? highY : lowY, 3.6, color));
}

/** Number of round puffs of wool around a sheep's body. */
const PUFF_COUNT = 10;

interface Ellipse {
  readonly centerX: number;
  readonly radiusX: number;
  readonly radiusY: number;
}

/** The outline of a sheep's body: a ring of round puffs, with notches between them. */
function woolPath({ leftX, rightX, halfHeight }: Trunk): string {
  const wool: Ellipse = {
    centerX: (leftX + rightX) / 2,
    radiusX: (rightX - leftX) / 2 + 4,
    radiusY: halfHeight * 1.08,
  };
  const [firstNotch, ...nextNotches] = notchesIn(wool);
  const radius = woolPuffRadiusOf(wool);
  const puffs = nextNotches.map((notch) => `A${radius} ${radius} 0 0 1 ${notch}`);
  return `M${firstNotch} ${puffs.join(' ')} Z`;
}

/** Returns the points where the puffs meet, in a ring: the last point is the first one again. */
function notchesIn({ centerX, radiusX, radiusY }: Ellipse): string[] {
  return Array.from({ length: PUFF_COUNT + 1 }, (_, i) => {
    const angle = (i / PUFF_COUNT) * Math.PI * 2;
    const x = centerX + radiusX * 0.9 * Math.cos(angle);
    const y = radiusY * 0.88 * Math.sin(angle);
    return `${x.toFixed(1)} ${y.toFixed(1)}`;
  });
}

/** Returns a radius with which the puffs are slightly flatter than half circles. */
function woolPuffRadiusOf({ radiusX, radiusY }: Ellipse): number {
  const perimeter = (radiusX + radiusY) * Math.PI;
  const puffWidth = perimeter / PUFF_COUNT;
  return puffWidth / 1.7;
}

/** Draws small arcs on the wool. */
function drawCurls({ shoulderX, halfHeight }: Trunk, woolColor: Color): string {
  const curlAt = (x: number, y: number) => `M${x} ${y} q6 6 12 0`;
  const curls = [
    curlAt(shoulderX * 0.1, -halfHeight * 0.3),
    curlAt(shoulderX * 0.6, -halfHeight * 0.5),
    curlAt(shoulderX * 0.4, halfHeight * 0.2),
    curlAt(shoulderX * 0.9, halfHeight * 0.1),
  ];
  return line(curls.join(' '), darker(woolColor, 0.15), 3.5);
}

/** The outline of the bristles on the back: six teeth like those of a saw, which rise steeply and fall slowly. */
function bristlesPath({ shoulderX, halfHeight }: Trunk): string {
  const backY = -halfHeight * 0.8;
  const tipY = backY - 14;
  const notchY = backY - 2;
  const endX = shoulderX * 1.1;
  const toothWidth = endX / 6;
  const teeth = [0, 1, 2, 3, 4, 5].map(
    (i) => `L${toothWidth * i} ${tipY} L${toothWidth * (i + 0.8)} ${notchY}`,
  );
  return `M0 ${backY + 6} ${teeth.join(' ')} L${endX} ${backY + 8} Z`;
}
