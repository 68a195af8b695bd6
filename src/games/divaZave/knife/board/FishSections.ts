import type { PointData } from 'pixi.js';
import type { DisplayObject } from '#engine';
import { Tween } from '#engine';
import { edgesOf } from '../../edgesOf.ts';
import type { FishOnBoard } from './FishOnBoard.ts';
import type { Piece } from './Piece.ts';

/** Largest part of a fish that fits on the board, px. */
const MAX_FISH_SECTION_SIZE_PX = { width: 1080, height: 530 } as const;
const SECTION_SLIDE_DURATION_MS = 450;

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
    const columnCount = Math.ceil(width / MAX_FISH_SECTION_SIZE_PX.width);
    const rowCount = Math.ceil(height / MAX_FISH_SECTION_SIZE_PX.height);
    const wholeFish = { pieces: fish.cuttablePieces, center: { x: width / 2, y: height / 2 } };
    const fitsOnBoard = columnCount * rowCount <= 1;
    this.sections = fitsOnBoard ? [wholeFish] : divideIntoSections(fish, columnCount, rowCount);
    this.currentSection = this.sections[0] ?? wholeFish;
  }

  /** Position at which the fish shows its current section on the board. */
  get targetFishPosition(): PointData {
    const { width, height } = this.board;
    const { x, y } = this.currentSection.center;
    return { x: width / 2 - x, y: height / 2 - y };
  }

  /** Slides the fish to the nearest section with pieces to cut. It stays if the current section has some. */
  slideToNextSection(): void {
    const nextSection = this.findNearestUnfinishedSection();
    if (!nextSection || nextSection === this.currentSection) return;
    this.currentSection = nextSection;
    Tween.to(this.fish.view, this.targetFishPosition, SECTION_SLIDE_DURATION_MS, {
      ease: 'quadInOut',
      stopsOtherTweens: true,
    });
  }

  private findNearestUnfinishedSection(): Section | undefined {
    const { x, y } = this.currentSection.center;
    const distanceTo = ({ center }: Section) => Math.hypot(center.x - x, center.y - y);
    return this.sections
      .filter(({ pieces }) => pieces.some((piece) => piece.canBeCut))
      .sort((a, b) => distanceTo(a) - distanceTo(b))[0];
  }
}

/** Divides a fish by a grid. Cells without pieces are left out. */
function divideIntoSections(
  { view: { width, height }, cuttablePieces }: FishOnBoard,
  columnCount: number,
  rowCount: number,
): readonly Section[] {
  const piecesByCell = Array.from({ length: columnCount * rowCount }, (): Piece[] => []);
  for (const piece of cuttablePieces) {
    const { x, y } = piece.object;
    const column = Math.floor((x / width) * columnCount);
    const row = Math.floor((y / height) * rowCount);
    piecesByCell[column * rowCount + row]?.push(piece);
  }
  return piecesByCell
    .filter((pieces) => pieces.length > 0)
    .map((pieces) => ({ pieces, center: centerOf(pieces) }));
}

function centerOf(pieces: readonly Piece[]): PointData {
  const { left, right, top, bottom } = edgesOf(pieces.map(({ object }) => object));
  return { x: (left + right) / 2, y: (top + bottom) / 2 };
}
