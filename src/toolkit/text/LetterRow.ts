import type { DrawElement } from '#engine';
import { Drawable, MeshElement } from '#engine';
import type { Quad } from '../picture/quads.ts';
import { quadsToMesh } from '../picture/quads.ts';
import { LINE_HEIGHT_SHARE, letterWidth } from './fontMetrics.ts';
import { breakIntoLines } from './layout.ts';
import type { LetterStyle } from './TextImage.ts';
import { TextImage } from './TextImage.ts';

/** The characters that a `LetterRow` can show, and their style. */
export interface LetterSet {
  readonly letters: string;
  readonly size: number;
  readonly color: number;
  readonly outlineColor: number;
  readonly outlineWidth: number;
}

/**
 * A short text made of few different characters, for example a number. All characters are painted once into a shared
 * image, so changing the text is cheap, and hundreds of rows are drawn together. Characters missing in the set are left
 * out.
 */
export class LetterRow extends Drawable {
  private currentText = '';
  private letterSet: LetterSet | null = null;
  private image: TextImage | null = null;
  private lettersElement: MeshElement | null = null;

  override get text(): string {
    return this.currentText;
  }

  write(text: string, letterSet: LetterSet): void {
    this.currentText = text;
    this.letterSet = letterSet;
    this.setSize(widthOf(text, letterSet), letterSet.size * LINE_HEIGHT_SHARE);
    this.redraw();
  }

  protected updateDrawElements(): readonly DrawElement[] {
    const { letterSet } = this;
    if (!letterSet) return [];
    this.image = replaceImage(this.image, letterSet);
    return [this.updateLettersElement(letterSet, this.image)];
  }

  /** Draws the text with letters from the image of all letters. */
  private updateLettersElement(letterSet: LetterSet, image: TextImage): DrawElement {
    const { texture } = image;
    if (this.lettersElement) this.lettersElement.texture = texture;
    else this.lettersElement = new MeshElement(this, texture);
    const quads = quadsOf(this.currentText, letterSet, image);
    return Object.assign(this.lettersElement, quadsToMesh(quads, texture));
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

const GAP_BETWEEN_OUTLINES_PX = 4;

/** Returns the space between letters in the image: enough that no letter shows the outline of its neighbour. */
function spacingBetweenLetters({ outlineWidth }: LetterSet): number {
  return outlineWidth * 2 + GAP_BETWEEN_OUTLINES_PX;
}

/** Returns the shared image of all letters, in place of the previous image. Call its `release` after use. */
function replaceImage(previous: TextImage | null, letterSet: LetterSet): TextImage {
  const style: LetterStyle = {
    ...letterSet,
    leading: 0,
    letterSpacing: spacingBetweenLetters(letterSet),
    alignment: 0,
  };
  const lines = breakIntoLines([{ text: letterSet.letters }], style, Number.POSITIVE_INFINITY);
  return TextImage.replace(previous, lines, style);
}

/** Returns one quad for each letter of the text, cut out of the image of all letters. */
function quadsOf(text: string, letterSet: LetterSet, { margin, height }: TextImage): Quad[] {
  const shownLetters = [...text].filter((letter) => letterSet.letters.includes(letter));
  return shownLetters.map((letter, i) => {
    const textBefore = shownLetters.slice(0, i).join('');
    // In the image, there is a margin for the outline on all sides of a letter.
    const widthWithMargins = letterWidth(letter, letterSet.size) + margin * 2;
    return {
      x: widthOf(textBefore, letterSet) - margin,
      y: -margin,
      width: widthWithMargins,
      height,
      sourceX: startOfLeftMargin(letter, letterSet),
      sourceY: 0,
      sourceWidth: widthWithMargins,
      sourceHeight: height,
    };
  });
}

/** Returns where the margin on the left of a letter begins in the image of all letters. */
function startOfLeftMargin(letter: string, letterSet: LetterSet): number {
  const index = letterSet.letters.indexOf(letter);
  const lettersBefore = letterSet.letters.slice(0, index);
  return widthOf(lettersBefore, letterSet) + index * spacingBetweenLetters(letterSet);
}
