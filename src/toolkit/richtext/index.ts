import type { TextRun } from '#toolkit';
import { setRichTextParser } from '#toolkit';

/** The outer parentheses make `split` return the tags, too. */
const COLOR_TAG = /(\[color=#[0-9a-f]{6}\]|\[\/color\])/i;
const OPENING_TAG = /^\[color=#[0-9a-f]{6}\]$/i;
const CLOSING_TAG = /^\[\/color\]$/i;

/** Splits a text like "[color=#ff8800]…[/color]" into runs. Tags can be nested. Other brackets are plain text. */
export function parseRichText(text: string): TextRun[] {
  const runs: TextRun[] = [];
  /** The colours of all tags that are open, the innermost last. */
  const colors: number[] = [];
  for (const part of text.split(COLOR_TAG)) {
    if (OPENING_TAG.test(part)) colors.push(colorOf(part));
    else if (CLOSING_TAG.test(part)) colors.pop();
    else if (part) runs.push({ text: part, color: colors.at(-1) });
  }
  return runs;
}

function colorOf(openingTag: string): number {
  const digits = openingTag.slice('[color=#'.length, -1);
  return Number.parseInt(digits, 16);
}

setRichTextParser(parseRichText);
