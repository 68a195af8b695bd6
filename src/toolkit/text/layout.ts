import { LINE_HEIGHT, letterWidth } from './fontMetrics.ts';

/** A stretch of letters in one colour. */
export interface Run {
  readonly text: string;
  readonly color?: number;
}

export interface Line {
  readonly runs: readonly Run[];
  readonly width: number;
}

export interface LayoutStyle {
  readonly size: number;
  readonly leading: number;
  readonly spacing: number;
}

/** Breaks runs into lines no wider than `width`: between Chinese signs anywhere, else only at spaces. */
export function layOut(runs: readonly Run[], style: LayoutStyle, width: number): Line[] {
  const lines: Line[] = [];
  let line = new LineBuilder(style);
  for (const { text, color } of runs) {
    for (const word of text.match(WORDS) ?? []) {
      const breaks = word === '\n';
      if (breaks || line.widthWith(word.trimEnd()) > width) {
        if (breaks || !line.isEmpty) {
          lines.push(line.finish());
          line = new LineBuilder(style);
        }
        if (breaks || word === ' ') continue;
      }
      line.add(word, color);
    }
  }
  lines.push(line.finish());
  return lines;
}

export function heightOf(lines: readonly Line[], { size, leading }: LayoutStyle): number {
  return lines.length * size * LINE_HEIGHT + (lines.length - 1) * leading;
}

/**
 * A line feed, a word with the spaces behind it, or one single sign; opening marks stay with what follows them,
 * closing ones with what stands before.
 */
const WORDS = /\n|[“‘（《【]*(?:[\x21-\x7e]+|[^\n ])[，。、；：？！）》】”’…]* *| +/gu;

class LineBuilder {
  private readonly runs: { text: string; color?: number }[] = [];
  private width = 0;

  constructor(private readonly style: LayoutStyle) {}

  get isEmpty(): boolean {
    return this.runs.length === 0;
  }

  widthWith(word: string): number {
    return this.width + this.widthOf(word);
  }

  add(word: string, color: number | undefined): void {
    const last = this.runs.at(-1);
    if (last && last.color === color) last.text += word;
    else this.runs.push({ text: word, color });
    this.width += this.widthOf(word);
  }

  finish(): Line {
    const last = this.runs.at(-1);
    if (last) {
      const trimmed = last.text.trimEnd();
      this.width -= this.widthOf(last.text.slice(trimmed.length));
      last.text = trimmed;
    }
    return { runs: this.runs, width: Math.max(0, this.width - this.style.spacing) };
  }

  private widthOf(text: string): number {
    let width = 0;
    for (const letter of text) width += letterWidth(letter, this.style.size) + this.style.spacing;
    return width;
  }
}
