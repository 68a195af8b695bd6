import type { Art, Color } from '#kit';
import { art, line, outlinedLine, path } from '#kit';

/**
 * The three ways to hold the staff: raised for a chop, planted upright like a pole, or drawn back for a thrust.
 * Controls that depend on the stance have a page for each.
 */
export const stances = ['chop', 'pole', 'thrust'] as const;
export type Stance = (typeof stances)[number];

export const stanceColors: Readonly<Record<Stance, Color>> = {
  chop: '#e2a02c',
  pole: '#3f9f86',
  thrust: '#4f86d6',
};
export const stanceNames: Readonly<Record<Stance, string>> = { chop: '劈', pole: '立', thrust: '戳' };

/** A staff with golden ends, and below it the arrow that shows how it moves. */
const staffArt = (d: string): string => outlinedLine(d, '#fff3dc', 10) + line(d, '#f2b632', 10, 0.35);
const motionArrow = (d: string, head: string): string => line(d, '#ffffff', 7, 0.95) + path(head, '#ffffff');

const stanceSymbolSvgs: Readonly<Record<Stance, string>> = {
  chop: staffArt('M20 78 L62 22') + motionArrow('M74 26 Q92 48 78 70', 'M66 62 L92 70 L72 88z'),
  pole: staffArt('M40 12 V84') + motionArrow('M72 70 V34', 'M58 40 L72 14 L86 40z'),
  thrust: staffArt('M10 40 H70') + motionArrow('M28 70 H64', 'M60 56 L88 70 L60 84z'),
};

export const stanceSymbol = (stance: Stance): Art => art(96, 96, stanceSymbolSvgs[stance]);
