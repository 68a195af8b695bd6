import type { PartSource } from '#kit';
import { closeButton, darkText, pinToCenter, place, schoolyard, text, windowBackground } from '#kit';
import { campus } from '../palette.ts';
import { rolePages, roleTag } from '../run/people/roleTag.ts';
import { purse } from './money.ts';

/** Behind every screen between two runs lies the same school. */
export const schoolBehind = schoolyard(campus);

/** The panel of a full screen, and where its content may lie. */
const panel = { x: 50, y: 104, width: 1180, height: 596 } as const;
export const inner = { x: 84, y: 166, width: 1112, height: 504 } as const;

const whose = roleTag({ x: 890, y: 88, scaleX: 1.8, scaleY: 1.8 });

/**
 * All that lies beneath a screen's own parts, as one child: the school, the panel, its title, and whose it is; and the
 * purse, which stays in its corner of a wide screen.
 */
export function screenGround(name: string, title: string, more: readonly PartSource[] = []): PartSource {
  const frame = { ...panel, title, backdrop: schoolBehind };
  const { item, ...ground } = windowBackground(name, campus, frame, [whose, ...more]);
  const parts = [...pinToCenter(item.parts), ...purse];
  const controllers = { roleIndex: rolePages };
  return { ...ground, item: { ...item, parts, controllers }, name: 'ground', pin: ['stretch', 'start'] };
}

export const screenCloser = (index: number): PartSource =>
  place(closeButton('CloseButton'), {
    name: 'closeBtn',
    index,
    x: panel.x + panel.width - 16,
    y: panel.y + 16,
  });

/** What there is to do on a screen, beneath a list that leaves room for it. */
export const screenHint = (words: string): PartSource =>
  text(words, { x: inner.x, y: 648, width: inner.width, height: 34, ...darkText(campus, 22) });
export const overHint = { ...inner, height: 476 } as const;
