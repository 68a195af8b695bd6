import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { Tween } from '#engine';
import type { FishOnBoard } from './FishOnBoard.ts';
import type { Piece } from './Piece.ts';

/** So much of a fish the knife reaches at once, px. */
const SECTION_SIZE = { width: 1080, height: 530 } as const;
const SLIDE_DURATION_MS = 450;

interface Section {
  readonly pieces: readonly Piece[];
  /** What comes to the center of the board, px of the fish. */
  readonly center: PointData;
}

/** A giant is larger than the board: one part of it lies there, and it slides on as soon as that is clear. */
export class FishSections {
  private readonly sections: readonly Section[];
  private currentSection: Section;

  constructor(
    private readonly fish: FishOnBoard,
    private readonly board: DisplayObject,
  ) {
    const { width, height } = fish.view;
    const [columns, rows] = [Math.ceil(width / SECTION_SIZE.width), Math.ceil(height / SECTION_SIZE.height)];
    const wholeFish = { pieces: fish.cuttablePieces, center: { x: width / 2, y: height / 2 } };
    const cellOf = ({ object: { x, y } }: Piece) =>
      Math.floor((x / width) * columns) * rows + Math.floor((y / height) * rows);
    const piecesByCell = Array.from({ length: columns * rows }, (_, cell) =>
      fish.cuttablePieces.filter((piece) => cellOf(piece) === cell),
    ).filter((pieces) => pieces.length > 0);
    this.sections =
      columns * rows > 1 ? piecesByCell.map((pieces) => ({ pieces, center: centerOf(pieces) })) : [wholeFish];
    this.currentSection = this.sections[0] ?? wholeFish;
  }

  /** Where the fish lies now. */
  get fishPosition(): PointData {
    const { width, height } = this.board;
    const { x, y } = this.currentSection.center;
    return { x: width / 2 - x, y: height / 2 - y };
  }

  /** Brings the nearest part on which something still sits, when this one is clear. */
  slideToNextSection(): void {
    const { x, y } = this.currentSection.center;
    const distanceTo = ({ center }: Section) => Math.hypot(center.x - x, center.y - y);
    const [nearest] = this.sections
      .filter(({ pieces }) => pieces.some((piece) => piece.canBeCut))
      .sort((a, b) => distanceTo(a) - distanceTo(b));
    if (!nearest || nearest === this.currentSection) return;
    this.currentSection = nearest;
    Tween.to(this.fish.view, this.fishPosition, SLIDE_DURATION_MS, { ease: 'quadInOut', replace: true });
  }
}

function centerOf(pieces: readonly Piece[]): PointData {
  const [xs, ys] = [pieces.map(({ object }) => object.x), pieces.map(({ object }) => object.y)];
  return { x: (Math.min(...xs) + Math.max(...xs)) / 2, y: (Math.min(...ys) + Math.max(...ys)) / 2 };
}
