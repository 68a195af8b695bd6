import { DateUtil } from '../DateUtil.ts';

/** Rounds to some decimal places, halves upwards. */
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

/** An amount with its magnitude: 1500 is "1.5k". */
export function FormatCoin(value: number): string {
  const size = Math.abs(value);
  const [unit, suffix] = MAGNITUDES.find(([above]) => size > above) ?? [1, ''];
  return `${value < 0 ? '-' : ''}${FomatFloat(size / unit, 2)}${suffix}`;
}

const HUNDRED_MILLION = 1e8;

/** An amount in hundreds of millions, once there are that many. */
export function FormatCash(value: number): string {
  return value > HUNDRED_MILLION ? `${FomatFloat(value / HUNDRED_MILLION, 2)}亿` : String(value);
}

/** Minutes and seconds: 6000 is "100:00". */
export function formatTime(seconds: number): string {
  return [Math.floor(seconds / 60), seconds % 60].map((part) => DateUtil.padZero(part)).join(':');
}
