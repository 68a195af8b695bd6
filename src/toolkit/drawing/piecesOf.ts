import { Rectangle } from '#engine';
import type { Form } from './Form.ts';

/** About half a screen. */
const PIECE_PX = 500_000;
/** What takes up the same place is one piece however large it is. */
const SAME_PLACE = 1.2;

interface Piece {
  readonly box: Rectangle;
  readonly forms: Form[];
}

/** Gathers what lies close together. Whatever covers something else still lies above it. */
export function piecesOf(forms: readonly Form[]): Piece[] {
  const pieces: Piece[] = [];
  for (const form of forms) {
    const beneath = pieces.findLastIndex(({ box }) => box.intersects(form.box));
    const piece = pieces.find(({ box }, i) => i >= beneath && areTogether(box, form.box));
    if (piece) {
      piece.box.enlarge(form.box);
      piece.forms.push(form);
    } else pieces.push({ box: form.box.clone(), forms: [form] });
  }
  return pieces;
}

const both = new Rectangle();

function areTogether(one: Rectangle, other: Rectangle): boolean {
  both.copyFrom(one).enlarge(other);
  return areaOf(both) <= Math.max(PIECE_PX, SAME_PLACE * Math.min(areaOf(one), areaOf(other)));
}

const areaOf = ({ width, height }: Rectangle): number => width * height;
