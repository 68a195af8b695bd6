/*
 * Turns one entry of crawlerShapes into a figure that can be animated: bones, leg limbs, slots,
 * moves and a function that draws the parts. Skeleton, limbs and slots all take their legs from
 * legsOf, and the drawn parts are keyed by the slot names, so a leg must have the same name in all
 * of them. Claws and sting depend on optional flags of the shape, which are tested again wherever
 * bones, slots or markup for them are added. The look matters only when the parts are drawn, so a
 * new colour needs no new skeleton.
 */
import type { SlotData } from '#animation';
import type { Color } from '../../art/color.ts';
import { darker } from '../../art/color.ts';
import { disc, groundShadow, line, OUTLINE } from '../../art/shapes.ts';
import type { BodyBone, FigureBody, MarkupBySlot } from '../FigureBody.ts';
import { shadowBone } from '../FigureBody.ts';
import type { AnimalExpression } from '../faces.ts';
import { drawAllEyes, faceLooks } from '../faces.ts';
import { legBones, legLimb } from '../leg.ts';
import { namesOf } from '../namesOf.ts';
import { lineWithOutline, shadedPath } from '../shadedPath.ts';
import { crawlerMoves } from './crawlerMoves.ts';
import type { CrawlerLeg, CrawlerShape } from './crawlerShapes.ts';
import { crawlerShapes, legsOf } from './crawlerShapes.ts';

export type CrawlerKind = keyof typeof crawlerShapes;
/**
 * Comes from the same object as the type above, so a new shape extends both.
 */
export const crawlerKinds = namesOf(crawlerShapes);

export interface CrawlerLook {
  readonly color?: Color;
  readonly angry?: boolean;
}

/** The body of a spider, crab, insect or scorpion. */
export function crawler(kind: CrawlerKind = 'spider'): FigureBody<CrawlerLook> {
  // The annotation widens the type on purpose: hasClaws and hasSting exist only on some entries,
  // and could not be read from the narrower type of the table.
  const shape: CrawlerShape = crawlerShapes[kind];
  const { bodyCenterHeight } = shape;
  // The box ends at y 0, the ground, and begins 40 above the middle of the body. For the spider
  // that is a top of -73 and a height of 73.
  return {
    box: [-52, -bodyCenterHeight - 40, 104, bodyCenterHeight + 40],
    bones: bonesOf(shape),
    limbs: legsOf(shape).map(({ name, offset }) => legLimb(name, offset < 0 ? 'back' : 'front')),
    slots: slotsOf(shape),
    moves: crawlerMoves(shape),
    draw: (look) => drawParts(shape, look),
  };
}

/** Returns the skeleton. Each position is relative to the parent bone. */
function bonesOf(shape: CrawlerShape): readonly BodyBone[] {
  return [
    { name: 'body', x: 0, y: -shape.bodyCenterHeight },
    shadowBone('body'),
    ...legsOf(shape).flatMap((leg) => bonesOfLeg(leg, shape.halfLegLength)),
    ...(shape.hasClaws ? clawBones : []),
    ...(shape.hasSting ? stingBones : []),
  ];
}

/** The far legs begin higher at the body and a little further to the right than the near ones. */
function bonesOfLeg({ name, side, offset }: CrawlerLeg, halfLength: number): readonly BodyBone[] {
  // The legs are closer together at the body than on the ground.
  const x = offset * 0.42;
  // For the rearmost near leg of a spider, offset -40 gives x -16.8 and y 9, and its far
  // counterpart gets x -12.8 and y 2. The moves subtract these heights again to find the ground,
  // so change standingFootY together with them.
  const hip = side === 'far' ? { x: x + 4, y: 2 } : { x, y: 9 };
  return legBones(name, { parent: 'body', ...hip }, { thighLength: halfLength, shinLength: halfLength });
}

const clawBones: readonly BodyBone[] = [
  { name: 'farClaw', parent: 'body', x: 40, y: -8 },
  { name: 'nearClaw', parent: 'body', x: 28, y: 4 },
];

/**
 * The offsets add up, so the tail bends 24 and 46 above its root. This must fit the length of the
 * tail in drawSting.
 */
const stingBones: readonly BodyBone[] = [
  { name: 'sting', parent: 'body', x: -38, y: -6 },
  { name: 'stingMiddle', parent: 'sting', x: 0, y: -24 },
  { name: 'stingEnd', parent: 'stingMiddle', x: 0, y: -22 },
];

/** Returns the slots in the order in which they are drawn, from back to front. */
const slotsOf = (shape: CrawlerShape): readonly SlotData[] => [
  { name: 'shadow', bone: 'shadow' },
  ...(shape.hasClaws ? [{ name: 'farClaw', bone: 'farClaw' }] : []),
  ...legSlotsOf(shape, 'far'),
  ...(shape.hasSting ? [{ name: 'sting', bone: 'sting', bends: ['stingMiddle', 'stingEnd'] }] : []),
  { name: 'body', bone: 'body' },
  { name: 'face', bone: 'body' },
  ...legSlotsOf(shape, 'near'),
  ...(shape.hasClaws ? [{ name: 'nearClaw', bone: 'nearClaw' }] : []),
];

function legSlotsOf(shape: CrawlerShape, side: CrawlerLeg['side']): readonly SlotData[] {
  const legs = legsOf(shape).filter((leg) => leg.side === side);
  // One drawing covers the whole leg: it hangs from the upper bone and bends at the shin.
  return legs.map(({ name }) => ({ name, bone: `${name}Leg`, bends: [`${name}Shin`] }));
}

/** Draws all parts of a crawler. */
function drawParts(shape: CrawlerShape, look: CrawlerLook): MarkupBySlot {
  // The colour of the shape steps in only when the look has none.
  const color = look.color ?? shape.color;
  return {
    shadow: groundShadow(46, 9),
    body: shape.draw(color),
    ...faceLooks((expression) => drawFace(shape, expression, look.angry)),
    ...drawLegs(shape, color),
    ...(shape.hasClaws ? drawClaws(color) : {}),
    ...(shape.hasSting ? { sting: drawSting(color) } : {}),
  };
}

function drawFace({ eyes, mouth }: CrawlerShape, expression: AnimalExpression, angry?: boolean): string {
  return drawAllEyes(eyes, expression, { angry, hasWhite: true }) + line(mouth, OUTLINE, 3.2);
}

/** Draws the legs on both sides. The far ones are darker. */
function drawLegs(shape: CrawlerShape, color: Color): MarkupBySlot {
  // The keys must equal the names from legsOf, or a slot finds no markup.
  const legs: Record<string, string> = {};
  for (let i = 0; i < shape.legsPerSide; i++) {
    legs[`far${i}`] = drawLeg(shape, darker(color, 0.25));
    legs[`near${i}`] = drawLeg(shape, color);
  }
  return legs;
}

/**
 * The leg is drawn straight, as it is in the skeleton at rest, and as long as both bones together.
 * The outer width is 8 more than the inner one, which leaves an outline of 4 on each side.
 */
const drawLeg = ({ halfLegLength, legWidth }: CrawlerShape, color: Color): string =>
  lineWithOutline(`M0 0 v${halfLegLength * 2}`, color, legWidth, legWidth + 8);

const CLAW_PATH = 'M-2 -4 Q10 -12 20 -10 Q16 -30 36 -32 Q52 -30 56 -14 L40 -18 L46 -4 Q30 4 20 0 Q8 6 -2 4 Z';

const drawClaws = (color: Color): MarkupBySlot => ({
  farClaw: shadedPath(CLAW_PATH, darker(color, 0.2), { depth: 3 }),
  nearClaw: shadedPath(CLAW_PATH, color, { depth: 3 }),
});

/** Draws a straight tail that points upwards, with the sting at its end. */
function drawSting(color: Color): string {
  // The tail is upright here because the sting bones give it its curve. The sting comes after the
  // tail to cover its upper end.
  const rings = line('M-10 -12 h20 M-10 -26 h20 M-10 -40 h20 M-10 -53 h20', darker(color, 0.3), 3);
  const tail = shadedPath('M-7 2 Q-9 -40 -5 -62 L5 -62 Q9 -40 7 2 Z', color, { depth: 2, inside: rings });
  const stingPath = 'M-8 -60 Q-10 -76 2 -78 L14 -86 Q14 -70 8 -60 Q0 -54 -8 -60 Z';
  const sting = shadedPath(stingPath, '#4a3a3c', { line: 4 });
  const gleam = disc(0, -68, 2, '#ffffff');
  return tail + sting + gleam;
}
