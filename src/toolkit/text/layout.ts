import { LINE_HEIGHT_SHARE, letterWidth } from './fontMetrics.ts';

/** Consecutive characters with the same colour. */
export interface TextRun {
  readonly text: string;
  readonly color?: number;
}

export interface TextLine {
  readonly runs: readonly TextRun[];
  readonly width: number;
}

export interface LayoutStyle {
  readonly size: number;
  readonly leading: number;
  readonly letterSpacing: number;
}

/**
 * Breaks a text into lines of at most `maxWidth`: between any Chinese characters, but otherwise only at spaces. A
 * no-break space ("\u00a0") keeps the words before and after it on the same line.
 */
export function breakIntoLines(runs: readonly TextRun[], style: LayoutStyle, maxWidth: number): TextLine[] {
  const block = new TextBlock(style, maxWidth);
  for (const { text, color } of runs) {
    for (const word of text.match(WORD_PATTERN) ?? []) {
      if (word === '\n') block.endLine();
      else block.addWord(word.replaceAll(NO_BREAK_SPACE, ' '), color);
    }
  }
  block.endLine();
  return block.lines;
}

export function heightOfLines(lines: readonly TextLine[], { size, leading }: LayoutStyle): number {
  return lines.length * size * LINE_HEIGHT_SHARE + (lines.length - 1) * leading;
}

const NO_BREAK_SPACE = '\u00a0';
/**
 * Matches a line feed, a Latin word or a single Chinese character. Opening brackets, closing punctuation and trailing
 * spaces belong to the word next to them, so that no line begins or ends wrongly.
 */
const WORD_PATTERN =
  /\n|(?:[^\s，。、；：？！]*\u00a0)*[“‘（《【]*(?:[\x21-\x7e]+|[^\n ])[，。、；：？！）》】”’…]* *| +/gu;

/** Arranges words in lines of at most `maxWidth`. */
class TextBlock {
  /** The lines that are complete. */
  readonly lines: TextLine[] = [];
  private currentLine: LineBuilder;

  constructor(
    private readonly style: LayoutStyle,
    private readonly maxWidth: number,
  ) {
    this.currentLine = new LineBuilder(style);
  }

  endLine(): void {
    this.lines.push(this.currentLine.finish());
    this.currentLine = new LineBuilder(this.style);
  }

  /** Adds a word to the current line, or to the next one if there is too little space. */
  addWord(word: string, color: number | undefined): void {
    // Spaces at the end of a line are removed later, so they don't count.
    const fits = this.currentLine.widthWith(word.trimEnd()) <= this.maxWidth;
    if (!fits && !this.currentLine.isEmpty) this.endLine();
    const isSpaceAtLineStart = !fits && word === ' ';
    if (!isSpaceAtLineStart) this.currentLine.add(word, color);
  }
}

class LineBuilder {
  private readonly runs: { text: string; color?: number }[] = [];
  private width = 0;

  constructor(private readonly style: LayoutStyle) {}

  get isEmpty(): boolean {
    return this.runs.length === 0;
  }

  /** Returns the width that the line would have with another word. */
  widthWith(word: string): number {
    return this.width + this.widthOf(word);
  }

  add(word: string, color: number | undefined): void {
    const last = this.runs.at(-1);
    if (last && last.color === color) last.text += word;
    else this.runs.push({ text: word, color });
    this.width += this.widthOf(word);
  }

  finish(): TextLine {
    this.removeTrailingSpaces();
    // There is no spacing after the last letter.
    return { runs: this.runs, width: Math.max(0, this.width - this.style.letterSpacing) };
  }

  private removeTrailingSpaces(): void {
    const last = this.runs.at(-1);
    if (!last) return;
    const trimmed = last.text.trimEnd();
    this.width -= this.widthOf(last.text.slice(trimmed.length));
    last.text = trimmed;
  }

  private widthOf(text: string): number {
    let width = 0;
    for (const letter of text) width += letterWidth(letter, this.style.size) + this.style.letterSpacing;
    return width;
  }
}
