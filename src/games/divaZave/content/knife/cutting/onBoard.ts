import type { Color, ComponentSource, PartSource } from '#kit';
import { bellyOf, component, finsOf, fishEye, lighter, line, mix, OUTLINE, place } from '#kit';
import { outlineOf } from '../fish/drawFish.ts';
import type { Species } from '../fish/species.ts';
import { Area } from './Area.ts';
import type { Zoom } from './lineArt.ts';
import { drawnMarkup, drawnWay, lineArt } from './lineArt.ts';
import { scaleRows } from './scaleRows.ts';
import { skinColors } from './skinColors.ts';

/** Of what fits on the board, px. */
const MAX_HEIGHT = 380;
/** With its fins, px. */
const MAX_SIZE = [1150, 540] as const;
const RIM = 6;
/** How far below its middle a fish's belly begins, in its drawing. */
const BELLY = 9;

/** The size of an eye's drawing, px to its edge. */
const EYE = 30;
const eyeOf = (name: string, angry: boolean): ComponentSource =>
  component(name, 1, 1, {
    parts: [lineArt(drawnMarkup(fishEye({ x: 0, y: 0, r: EYE / 4 }, angry), { x: 0, y: 0, scale: 4 }))],
  });
const [calmEye, angryEye] = [eyeOf('FishEye', false), eyeOf('AngryFishEye', true)];

interface BoardOptions {
  /** Of the body without its fins, px. */
  readonly length: number;
  readonly pieces: number;
  /** How many times as large as the board allows. */
  readonly times?: number;
  /** Whether its skin is another one where the pieces were. */
  readonly isBare: boolean;
}

interface OnBoard {
  readonly view: ComponentSource;
  /** From one piece to the next, px. */
  readonly gap: number;
  /** Where pieces lie, and the colour of the skin there. */
  readonly places: readonly (readonly [x: number, y: number, color: Color])[];
}

/** A fish as the part "fish", and the places of what lies on it. */
export function onBoard(
  name: string,
  fish: Species,
  { length, pieces, times = 1, isBare }: BoardOptions,
): OnBoard {
  const { body, fins, eye } = outlineOf(fish);
  const area = new Area(body);
  const whole = new Area(body + fins);
  const fitting = Math.min(
    length / area.width,
    MAX_HEIGHT / area.height,
    MAX_SIZE[0] / whole.width,
    MAX_SIZE[1] / whole.height,
  );
  const scale = fitting * times;
  const [width, height] = [Math.round(area.width * scale), Math.round(area.height * scale)];
  const zoom: Zoom = { x: Math.round(-area.left * scale), y: Math.round(-area.top * scale), scale };
  const cheek = eye.x - eye.r * 1.9;
  const { spots, gap, from } = scaleRows(area, cheek, pieces);
  const colorAt = skinColors(fish);
  const parts = drawBody(fish, isBare ? area.between(from, cheek + gap * 0.3) : null, zoom);
  return {
    view: component(name, width, height, {
      parts: [place(component(`${name}Body`, width, height, { parts }), { name: 'fish' })],
    }),
    gap: gap * scale,
    places: spots.map((spot) => [zoom.x + spot.x * scale, zoom.y + spot.y * scale, colorAt(spot)]),
  };
}

/** `bare` is the way around what scales have covered. */
function drawBody(fish: Species, bare: string | null, zoom: Zoom): PartSource[] {
  const { body, belly, fins, side, more, mouth, eye } = outlineOf(fish);
  const size = Math.round(((eye.r * zoom.scale) / EYE) * 100) / 100;
  const skin = mix(lighter(fish.color, 0.55), '#ffd0ba', 0.62);
  const rim = { rim: OUTLINE, rimWidth: RIM };
  const there = (x: number, y: number): Zoom => ({
    x: Math.round(zoom.x + x * zoom.scale),
    y: Math.round(zoom.y + y * zoom.scale),
    scale: zoom.scale,
  });
  const { x, y } = there(eye.x, eye.y);
  return [
    lineArt([
      drawnWay(fins, zoom, { fill: finsOf(fish), ...rim }),
      drawnWay(body, zoom, { fill: fish.color }),
      ...(belly ? [drawnWay(new Area(body).below(BELLY), zoom, { fill: bellyOf(fish) })] : []),
      ...(bare ? [drawnWay(bare, zoom, { fill: skin, ...rim })] : []),
      drawnWay(body, zoom, rim),
      ...(side ? [drawnWay(side[2], there(side[0], side[1]), { fill: finsOf(fish), ...rim })] : []),
      ...drawnMarkup((more?.(fish.color) ?? '') + (mouth && line(mouth, OUTLINE, 3)), zoom, RIM),
    ]),
    place(fish.angry ? angryEye : calmEye, { x, y, scaleX: size, scaleY: size }),
  ];
}
