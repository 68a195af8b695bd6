import type { Run } from '#toolkit';
import { useMarks } from '#toolkit';

const MARK = /\[color=#([0-9a-f]{6})\]|\[\/color\]/gi;

/** Reads "[color=#ff8800]…[/color]"; colours may stand inside each other. Other brackets are text. */
export function readRichText(text: string): Run[] {
  const runs: Run[] = [];
  const colors: number[] = [];
  let from = 0;
  const add = (end: number) => {
    if (end > from) runs.push({ text: text.slice(from, end), color: colors.at(-1) });
  };
  for (const mark of text.matchAll(MARK)) {
    add(mark.index);
    from = mark.index + mark[0].length;
    if (mark[1]) colors.push(Number.parseInt(mark[1], 16));
    else colors.pop();
  }
  add(text.length);
  return runs;
}

useMarks(readRichText);
