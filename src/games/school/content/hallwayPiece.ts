import type { ComponentSource } from '#kit';
import { component, shape } from '#kit';

interface HallwayPieceOptions {
  readonly width: number;
  readonly height: number;
  readonly corner: number;
  /** Distance from the top to the green lower half of the wall. */
  readonly paintY: number;
  /** Distance from the top to the floor. */
  readonly floorY: number;
}

/** Draws a piece of the hallway for scenes in windows. It consists of plain shapes, so it needs no picture file. */
export const hallwayPiece = (
  name: string,
  { width, height, corner, paintY: paint, floorY: floor }: HallwayPieceOptions,
): ComponentSource =>
  component(name, width, height, {
    clickThrough: true,
    parts: [
      shape('rect', { width, height, radius: corner, color: '#46495e' }),
      shape('rect', { width, height: floor, radius: corner, color: '#4c5e81' }),
      shape('rect', { y: paint, width, height: floor - paint, color: '#2f6a63' }),
    ],
  });
