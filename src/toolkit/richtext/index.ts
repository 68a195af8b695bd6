import type { TextRun } from '#toolkit';
import { setRichTextParser } from '#toolkit';

const COLOR_TAG = /\[color=#([0-9a-f]{6})\]|\[\/color\]/gi;

/** Splits a text like "[color=#ff8800]…[/color]" into runs. Tags can be nested. Other brackets are plain text. */
export function parseRichText(text: string): TextRun[] {
  const runs: TextRun[] = [];
  /** The colours of all tags that are open, the innermost last. */
  const colors: number[] = [];
  let runStart = 0;
  const addRun = (end: number) => {
    if (end > runStart) runs.push({ text: text.slice(runStart, end), color: colors.at(-1) });
  };
  for (const tag of text.matchAll(COLOR_TAG)) {
    const [tagText, color] = tag;
    addRun(tag.index);
    runStart = tag.index + tagText.length;
    if (color) colors.push(Number.parseInt(color, 16));
    else colors.pop();
  }
  addRun(text.length);
  return runs;
}

setRichTextParser(parseRichText);
