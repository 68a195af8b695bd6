import type { DrawElement } from '#engine';
import { Drawable, MeshElement } from '#engine';
import type { Quad } from '../picture/quads.ts';
import { quadsToMesh } from '../picture/quads.ts';
import { LINE_HEIGHT, letterWidth } from './fontMetrics.ts';
import { layOut } from './layout.ts';
import type { InkStyle } from './TextImage.ts';
import { TextImage } from './TextImage.ts';

/** The letters that a row may be made of, and how they look. */
export interface LetterSet {
  readonly letters: string;
  readonly size: number;
  readonly color: number;
  readonly outlineColor: number;
  readonly outlineWidth: number;
}

/**
 * A short text of few kinds of letters, as numbers are, and as large as they are. The whole set is painted once: a new
 * text costs next to nothing, and rows by the hundred are drawn together. A letter that the set lacks is left out.
 */
export class LetterRow extends Drawable {
  private written = '';
  private set: LetterSet | null = null;
  private image: TextImage | null = null;
  private face: MeshElement | null = null;

  override get text(): string {
    return this.written;
  }

  write(text: string, set: LetterSet): void {
    this.written = text;
    this.set = set;
    this.setSize(widthOf(text, set), set.size * LINE_HEIGHT);
    this.redraw();
  }

  protected draw(): readonly DrawElement[] {
    if (!this.set) return [];
    const before = this.image;
    this.image = takeImage(this.set);
    before?.release();
    const { texture, margin, height } = this.image;
    this.face ??= new MeshElement(this, texture);
    this.face.texture = texture;
    return [Object.assign(this.face, quadsToMesh(quadsOf(this.written, this.set, margin, height), texture))];
  }

  protected override onDispose(): void {
    this.image?.release();
    this.image = null;
  }
}

function widthOf(text: string, { size }: LetterSet): number {
  let width = 0;
  for (const letter of text) width += letterWidth(letter, size);
  return width;
}

/** The letters stand apart by their rims, so that none shows a part of its neighbour. */
function spacingOf({ outlineWidth }: LetterSet): number {
  return outlineWidth * 2 + 4;
}

function takeImage(set: LetterSet): TextImage {
  const style: InkStyle = { ...set, leading: 0, spacing: spacingOf(set), alignment: 0 };
  return TextImage.take(layOut([{ text: set.letters }], style, Number.POSITIVE_INFINITY), style);
}

function quadsOf(text: string, set: LetterSet, margin: number, height: number): Quad[] {
  const letters = [...text].filter((letter) => set.letters.includes(letter));
  return letters.map((letter, i) => {
    const place = set.letters.indexOf(letter);
    const width = letterWidth(letter, set.size) + margin * 2;
    return {
      x: widthOf(letters.slice(0, i).join(''), set) - margin,
      y: -margin,
      width,
      height,
      fromX: widthOf(set.letters.slice(0, place), set) + place * spacingOf(set),
      fromY: 0,
      fromWidth: width,
      fromHeight: height,
    };
  });
}
