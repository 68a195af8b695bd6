import type { Color, ComponentSource, PartSource } from '#kit';
import { bellyColorOf, component, drawFishEye, finColorOf, lighter, line, mix, OUTLINE, place } from '#kit';
import { outlineOf } from '../fish/drawFish.ts';
import type { Species } from '../fish/species.ts';
import { Area } from './Area.ts';
import { layOutScales } from './scaleRows.ts';
import { skinColorPicker } from './skinColors.ts';
import type { Zoom } from './vectorShapes.ts';
import { pathsOfSvg, placedPath, vectorShape } from './vectorShapes.ts';

/** Largest height of a fish's body that fits on the board, px. */
const MAX_BODY_HEIGHT = 380;
/** Largest width and height of a fish with its fins, px. */
const MAX_SIZE_WITH_FINS = [1150, 540] as const;
const OUTLINE_WIDTH = 6;
/** Distance from the middle of a fish to the upper edge of its belly, px of its drawing. */
const BELLY_OFFSET_Y = 9;

/** Radius of the eye's drawing, px. */
const EYE_RADIUS = 30;
const createEye = (name: string, angry: boolean): ComponentSource =>
  component(name, 1, 1, {
    parts: [
      vectorShape(
        pathsOfSvg(drawFishEye({ x: 0, y: 0, r: EYE_RADIUS / 4 }, angry), { x: 0, y: 0, scale: 4 }),
      ),
    ],
  });
const [calmEye, angryEye] = [createEye('FishEye', false), createEye('AngryFishEye', true)];

interface BoardFishOptions {
  /** Length of the body without its fins, px. */
  readonly length: number;
  readonly pieceCount: number;
  /** Makes the fish this many times larger than the board allows. */
  readonly sizeFactor?: number;
  /** Whether bare skin shows where pieces were cut off. */
  readonly isBareBelowPieces: boolean;
}

interface BoardFish {
  readonly view: ComponentSource;
  /** Distance between neighbouring pieces, px. */
  readonly pieceSpacing: number;
  /** Position of each piece, and the colour of the skin there. */
  readonly pieces: readonly (readonly [x: number, y: number, color: Color])[];
}

/** Draws a fish for the cutting board as the part "fish", and returns positions for its scales or barnacles. */
export function layOutBoardFish(
  name: string,
  fish: Species,
  { length, pieceCount, sizeFactor = 1, isBareBelowPieces }: BoardFishOptions,
): BoardFish {
  const { body, fins, eye } = outlineOf(fish);
  const bodyArea = new Area(body);
  const areaWithFins = new Area(body + fins);
  const fittingScale = Math.min(
    length / bodyArea.width,
    MAX_BODY_HEIGHT / bodyArea.height,
    MAX_SIZE_WITH_FINS[0] / areaWithFins.width,
    MAX_SIZE_WITH_FINS[1] / areaWithFins.height,
  );
  const scale = fittingScale * sizeFactor;
  const [width, height] = [Math.round(bodyArea.width * scale), Math.round(bodyArea.height * scale)];
  const zoom: Zoom = { x: Math.round(-bodyArea.left * scale), y: Math.round(-bodyArea.top * scale), scale };
  const cheekX = eye.x - eye.r * 1.9;
  const { positions, spacing, startX: firstX } = layOutScales(bodyArea, cheekX, pieceCount);
  const colorAt = skinColorPicker(fish);
  const parts = drawBody(
    fish,
    isBareBelowPieces ? bodyArea.pathBetween(firstX, cheekX + spacing * 0.3) : null,
    zoom,
  );
  return {
    view: component(name, width, height, {
      parts: [place(component(`${name}Body`, width, height, { parts }), { name: 'fish' })],
    }),
    pieceSpacing: spacing * scale,
    pieces: positions.map((point) => [zoom.x + point.x * scale, zoom.y + point.y * scale, colorAt(point)]),
  };
}

/** `barePath` surrounds the skin below the scales. */
function drawBody(fish: Species, barePath: string | null, zoom: Zoom): PartSource[] {
  const { body, belly, fins, sideFin, drawDetails, mouth, eye } = outlineOf(fish);
  const eyeScale = Math.round(((eye.r * zoom.scale) / EYE_RADIUS) * 100) / 100;
  const skin = mix(lighter(fish.color, 0.55), '#ffd0ba', 0.62);
  const outline = { outline: OUTLINE, outlineWidth: OUTLINE_WIDTH };
  const zoomAt = (x: number, y: number): Zoom => ({
    x: Math.round(zoom.x + x * zoom.scale),
    y: Math.round(zoom.y + y * zoom.scale),
    scale: zoom.scale,
  });
  const { x, y } = zoomAt(eye.x, eye.y);
  const details = drawDetails?.(fish.color) ?? '';
  const closedMouth = mouth && line(mouth, OUTLINE, 3);
  return [
    vectorShape([
      placedPath(fins, zoom, { fill: finColorOf(fish), ...outline }),
      placedPath(body, zoom, { fill: fish.color }),
      ...(belly
        ? [placedPath(new Area(body).pathBelow(BELLY_OFFSET_Y), zoom, { fill: bellyColorOf(fish) })]
        : []),
      ...(barePath ? [placedPath(barePath, zoom, { fill: skin, ...outline })] : []),
      placedPath(body, zoom, outline),
      ...(sideFin
        ? [placedPath(sideFin.path, zoomAt(sideFin.x, sideFin.y), { fill: finColorOf(fish), ...outline })]
        : []),
      ...pathsOfSvg(details + closedMouth, zoom, OUTLINE_WIDTH),
    ]),
    place(fish.angry ? angryEye : calmEye, { x, y, scaleX: eyeScale, scaleY: eyeScale }),
  ];
}
