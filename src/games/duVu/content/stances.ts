import type { Art, Color } from '#kit';
import { art, line, outlinedLine, path } from '#kit';

/** The three ways to hold the staff, as the pages of every control that shows them. */
export const stances = ['chop', 'pole', 'thrust'] as const;
export type Stance = (typeof stances)[number];

export const stanceColors: Readonly<Record<Stance, Color>> = {
  chop: '#e2a02c',
  pole: '#3f9f86',
  thrust: '#4f86d6',
};
export const stanceNames: Readonly<Record<Stance, string>> = { chop: '劈', pole: '立', thrust: '戳' };

/** A staff with iron ends, and the way it goes. */
const staff = (d: string): string => outlinedLine(d, '#fff3dc', 10) + line(d, '#f2b632', 10, 0.35);
const way = (d: string, head: string): string => line(d, '#ffffff', 7, 0.95) + path(head, '#ffffff');

const signs: Readonly<Record<Stance, string>> = {
  chop: staff('M20 78 L62 22') + way('M74 26 Q92 48 78 70', 'M66 62 L92 70 L72 88z'),
  pole: staff('M40 12 V84') + way('M72 70 V34', 'M58 40 L72 14 L86 40z'),
  thrust: staff('M10 40 H70') + way('M28 70 H64', 'M60 56 L88 70 L60 84z'),
};

export const stanceSign = (stance: Stance): Art => art(96, 96, signs[stance]);
