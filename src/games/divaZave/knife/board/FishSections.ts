import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { Tween } from '#engine';
import type { FishOnBoard } from './FishOnBoard.ts';
import type { Piece } from './Piece.ts';

/** Largest part of a fish that fits on the board, px. */
const SECTION_SIZE = { width: 1080, height: 530 } as const;
const SLIDE_DURATION_MS = 450;

interface Section {
  readonly pieces: readonly Piece[];
  /** Point of the fish that is moved to the middle of the board, px. */
  readonly center: PointData;
}

/**
 * Divides a giant fish into sections, because it is larger than the board. When a section is finished, the
 * fish slides to the next one.
 */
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

  /** Position of the fish on the board that shows the current section. */
  get fishPosition(): PointData {
    const { width, height } = this.board;
    const { x, y } = this.currentSection.center;
    return { x: width / 2 - x, y: height / 2 - y };
  }

  /** Slides the fish to the nearest section with pieces to cut. It stays if the current section has some. */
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
