import { DateUtil } from '../DateUtil.ts';

/** Rounds to a number of decimal places. */
export function FomatFloat(value: number, places: number): number {
  return Math.round(value * 10 ** places) / 10 ** places;
}

const MAGNITUDES: readonly [above: number, suffix: string][] = [
  [1e15, 'aa'],
  [1e12, 't'],
  [1e9, 'b'],
  [1e6, 'm'],
  [1e3, 'k'],
];

/** Shortens large amounts: 1500 becomes "1.5k". */
export function FormatCoin(value: number): string {
  const amount = Math.abs(value);
  const [unit, suffix] = MAGNITUDES.find(([above]) => amount > above) ?? [1, ''];
  return `${value < 0 ? '-' : ''}${FomatFloat(amount / unit, 2)}${suffix}`;
}

const HUNDRED_MILLION = 1e8;

/** Shortens amounts above 100 million: 254600000 becomes "2.55亿". */
export function FormatCash(value: number): string {
  return value > HUNDRED_MILLION ? `${FomatFloat(value / HUNDRED_MILLION, 2)}亿` : String(value);
}

/** Returns minutes and seconds, even for more than an hour: 6000 becomes "100:00". */
export function formatTime(seconds: number): string {
  return [Math.floor(seconds / 60), seconds % 60].map((part) => DateUtil.padZero(part)).join(':');
}
