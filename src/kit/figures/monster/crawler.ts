import type { Color } from '../../art/color.ts';
import { darker } from '../../art/color.ts';
import { disc, groundShadow, line, OUTLINE } from '../../art/shapes.ts';
import type { Body, MarkupBySlot } from '../Body.ts';
import { shadowBone } from '../Body.ts';
import { allEyes, faceLooks } from '../faces.ts';
import { legBones, legLimb } from '../leg.ts';
import { namesOf } from '../namesOf.ts';
import { lineWithOutline, shadedPath } from '../shadedPath.ts';
import { crawlerMoves } from './crawlerMoves.ts';
import type { CrawlerShape } from './crawlerShapes.ts';
import { crawlerShapes, legOffsetsOf, sides } from './crawlerShapes.ts';

export type CrawlerKind = keyof typeof crawlerShapes;
export const crawlerKinds = namesOf(crawlerShapes);

export interface CrawlerLook {
  readonly color?: Color;
  readonly angry?: boolean;
}

const CLAW_PATH = 'M-2 -4 Q10 -12 20 -10 Q16 -30 36 -32 Q52 -30 56 -14 L40 -18 L46 -4 Q30 4 20 0 Q8 6 -2 4 Z';

/** The body of a spider, crab, insect or scorpion. */
export function crawler(kind: CrawlerKind = 'spider'): Body<CrawlerLook> {
  const shape: CrawlerShape = crawlerShapes[kind];
  const { bodyHeight, halfLegLength, hasClaws, hasSting } = shape;
  const legOffsets = legOffsetsOf(shape);
  const legs = sides.flatMap((side) =>
    legOffsets.map((offset, i) => ({ name: `${side}${i}`, offset, side })),
  );
  return {
    box: [-52, -bodyHeight - 40, 104, bodyHeight + 40],
    bones: [
      { name: 'body', x: 0, y: -bodyHeight },
      shadowBone('body'),
      ...legs.flatMap(({ name, offset, side }) => {
        const [x, y] = side === 'far' ? [offset * 0.42 + 4, 2] : [offset * 0.42, 9];
        return legBones(name, { parent: 'body', x, y }, halfLegLength, halfLegLength);
      }),
      ...(hasClaws
        ? [
            { name: 'farClaw', parent: 'body', x: 40, y: -8 },
            { name: 'nearClaw', parent: 'body', x: 28, y: 4 },
          ]
        : []),
      ...(hasSting
        ? [
            { name: 'sting', parent: 'body', x: -38, y: -6 },
            { name: 'stingMiddle', parent: 'sting', x: 0, y: -24 },
            { name: 'stingEnd', parent: 'stingMiddle', x: 0, y: -22 },
          ]
        : []),
    ],
    limbs: legs.map(({ name, offset }) => legLimb(name, offset < 0 ? -1 : 1)),
    slots: [
      { name: 'shadow', bone: 'shadow' },
      ...(hasClaws ? [{ name: 'farClaw', bone: 'farClaw' }] : []),
      ...legOffsets.map((_, i) => ({ name: `far${i}`, bone: `far${i}Leg`, bends: [`far${i}Shin`] })),
      ...(hasSting ? [{ name: 'sting', bone: 'sting', bends: ['stingMiddle', 'stingEnd'] }] : []),
      { name: 'body', bone: 'body' },
      { name: 'face', bone: 'body' },
      ...legOffsets.map((_, i) => ({ name: `near${i}`, bone: `near${i}Leg`, bends: [`near${i}Shin`] })),
      ...(hasClaws ? [{ name: 'nearClaw', bone: 'nearClaw' }] : []),
    ],
    moves: crawlerMoves(shape),
    draw: (look) => draw(shape, look),
  };
}

function draw(shape: CrawlerShape, look: CrawlerLook): MarkupBySlot {
  const { eyes, mouth, legsPerSide, halfLegLength, legWidth, hasClaws, hasSting } = shape;
  const color = look.color ?? shape.color;
  const drawLeg = (legColor: Color) =>
    lineWithOutline(`M0 0 v${halfLegLength * 2}`, legColor, legWidth, legWidth + 8);
  const parts: Record<string, string | null> = {
    shadow: groundShadow(46, 9),
    body: shape.draw(color),
    ...faceLooks(
      (expression) =>
        allEyes(eyes, expression, { angry: look.angry, hasWhite: true }) + line(mouth, OUTLINE, 3.2),
    ),
  };
  for (let i = 0; i < legsPerSide; i++) {
    parts[`far${i}`] = drawLeg(darker(color, 0.25));
    parts[`near${i}`] = drawLeg(color);
  }
  if (hasClaws) {
    parts.farClaw = shadedPath(CLAW_PATH, darker(color, 0.2), { depth: 3 });
    parts.nearClaw = shadedPath(CLAW_PATH, color, { depth: 3 });
  }
  if (hasSting)
    parts.sting =
      shadedPath('M-7 2 Q-9 -40 -5 -62 L5 -62 Q9 -40 7 2 Z', color, {
        depth: 2,
        inside: line('M-10 -12 h20 M-10 -26 h20 M-10 -40 h20 M-10 -53 h20', darker(color, 0.3), 3),
      }) +
      shadedPath('M-8 -60 Q-10 -76 2 -78 L14 -86 Q14 -70 8 -60 Q0 -54 -8 -60 Z', '#4a3a3c', { line: 4 }) +
      disc(0, -68, 2, '#ffffff');
  return parts;
}
