import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { Tween } from '#engine';
import type { FishOnBoard } from './FishOnBoard.ts';
import type { Piece } from './Piece.ts';

/** So much of a fish the knife reaches at once, px. */
const REACH = { width: 1080, height: 530 } as const;
const SLIDE_MS = 450;

interface Part {
  readonly pieces: readonly Piece[];
  /** What comes to the middle of the board, px of the fish. */
  readonly middle: PointData;
}

/** A giant is larger than the board: one part of it lies there, and it slides on as soon as that is clear. */
export class Parts {
  private readonly parts: readonly Part[];
  private part: Part;

  constructor(
    private readonly fish: FishOnBoard,
    private readonly board: DisplayObject,
  ) {
    const { width, height } = fish.view;
    const [columns, rows] = [Math.ceil(width / REACH.width), Math.ceil(height / REACH.height)];
    const whole = { pieces: fish.fast, middle: { x: width / 2, y: height / 2 } };
    const cellOf = ({ object: { x, y } }: Piece) =>
      Math.floor((x / width) * columns) * rows + Math.floor((y / height) * rows);
    const cells = Array.from({ length: columns * rows }, (_, cell) =>
      fish.fast.filter((piece) => cellOf(piece) === cell),
    ).filter((pieces) => pieces.length > 0);
    this.parts = columns * rows > 1 ? cells.map((pieces) => ({ pieces, middle: middleOf(pieces) })) : [whole];
    this.part = this.parts[0] ?? whole;
  }

  /** Where the fish lies now. */
  get place(): PointData {
    const { width, height } = this.board;
    const { x, y } = this.part.middle;
    return { x: width / 2 - x, y: height / 2 - y };
  }

  /** Brings the nearest part on which something still sits, when this one is clear. */
  slideOn(): void {
    const { x, y } = this.part.middle;
    const wayTo = ({ middle }: Part) => Math.hypot(middle.x - x, middle.y - y);
    const [nearest] = this.parts
      .filter(({ pieces }) => pieces.some((piece) => piece.isFast))
      .sort((a, b) => wayTo(a) - wayTo(b));
    if (!nearest || nearest === this.part) return;
    this.part = nearest;
    Tween.to(this.fish.view, this.place, SLIDE_MS, { ease: 'quadInOut', replace: true });
  }
}

function middleOf(pieces: readonly Piece[]): PointData {
  const [xs, ys] = [pieces.map(({ object }) => object.x), pieces.map(({ object }) => object.y)];
  return { x: (Math.min(...xs) + Math.max(...xs)) / 2, y: (Math.min(...ys) + Math.max(...ys)) / 2 };
}
