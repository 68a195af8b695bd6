import { afterEach, describe, expect, test, vi } from 'vitest';
import { wallClock } from '#engine';
import { DateUtil } from './DateUtil.ts';
import { StringUtil } from './StringUtil.ts';
import { Utils } from './Utils.ts';

afterEach(() => vi.restoreAllMocks());

test.each([
  [Utils.FormatCoin(1000), '1000'],
  [Utils.FormatCoin(1001), '1k'],
  [Utils.FormatCoin(-2500), '-2.5k'],
  [Utils.FormatCoin(999999), '1000k'],
  [Utils.FormatCoin(1000001), '1m'],
  [Utils.FormatCoin(12.3456), '12.35'],
  [Utils.FormatCoin(3.21e16), '32.1aa'],
  [Utils.FormatCash(100000000), '100000000'],
  [Utils.FormatCash(254600000), '2.55亿'],
  [Utils.formatTime(5), '00:05'],
  [Utils.formatTime(6000), '100:00'],
  [DateUtil.formatSeconds(59), '00:59'],
  [DateUtil.formatSeconds(3661), '01:01:01'],
  [DateUtil.formatSeconds(59, 'h:m:s'), '00:00:59'],
])('formats a value as %s', (text, expected) => {
  expect(text).toBe(expected);
});

const square = [
  { x: 0, y: 0 },
  { x: 10, y: 0 },
  { x: 10, y: 10 },
  { x: 0, y: 10 },
] as const;
const [a, b, c, d] = square;

test.each<[description: string, actual: unknown, expected: unknown]>([
  [
    'isCollision is false for rectangles that only touch',
    Utils.isCollision({ x: 0, y: 0, w: 5, h: 5 }, { x: 5, y: 0, w: 5, h: 5 }),
    false,
  ],
  [
    'isCollision is true for overlapping rectangles',
    Utils.isCollision({ x: 0, y: 0, w: 6, h: 5 }, { x: 5, y: 0, w: 5, h: 5 }),
    true,
  ],
  ['pointInRect includes the edge', Utils.pointInRect(5, 0, 0, 0, 5, 5), true],
  ['pointInQuad includes the edge', Utils.pointInQuad(a, b, c, d, { x: 10, y: 5 }), true],
  ['pointInQuad is false for a point outside', Utils.pointInQuad(a, b, c, d, { x: 11, y: 5 }), false],
  ['PointInPoly is true for a point inside', Utils.PointInPoly({ x: 5, y: 5 }, square), true],
  ['PointInPoly is false for a point outside', Utils.PointInPoly({ x: -1, y: 5 }, square), false],
  [
    'isCircleLineCollision is true for a circle that touches the end of the line',
    Utils.isCircleLineCollision({ x: 13, y: 4 }, 5, a, b),
    true,
  ],
  [
    'isCircleLineCollision is false for a circle beyond the end of the line',
    Utils.isCircleLineCollision({ x: 14, y: 4 }, 5, a, b),
    false,
  ],
  [
    'isCircleLineCollision is false for a line without length',
    Utils.isCircleLineCollision(a, 5, a, a),
    false,
  ],
  [
    'isCirclePolyCollision checks the edge from the last point to the first',
    Utils.isCirclePolyCollision({ x: -2, y: 5 }, 3, square),
    true,
  ],
  [
    'GetAngle returns the direction from the second point to the first',
    Utils.GetAngle(0, 1, 0, 0),
    Math.PI / 2,
  ],
  ['GetDistanceSquare expects both x values first', Utils.GetDistanceSquare(0, 3, 0, 4), 25],
  ['normalizeAngle turns -180 into 180 degrees', Utils.normalizeAngle(-180), 180],
  ['normalizeAngle turns 3π into π', Utils.normalizeAngle(3 * Math.PI, true), Math.PI],
  [
    'normalizeAngle works for extremely large angles',
    Math.abs(Utils.normalizeAngle(Number.MAX_VALUE)) <= 180,
    true,
  ],
  [
    'getColorFilter returns the same filter for the same colour',
    Utils.getColorFilter(255, 0, 9),
    Utils.getColorFilter(255, 0, 9),
  ],
])('%s', (_, actual, expected) => {
  expect(actual).toBe(expected);
});

test.each([
  { random: 0, result: 5 },
  { random: 0.999, result: 9 },
])('MakeRandomInt(10, 5) returns numbers from 5 to 9: $result', ({ random, result }) => {
  vi.spyOn(Math, 'random').mockReturnValue(random);

  expect(Utils.MakeRandomInt(10, 5)).toBe(result);
});

describe('functions that depend on the date', () => {
  const setTimeTo = (...date: [year: number, month: number, day: number, hour: number, minute?: number]) => {
    const [year, month, day, hour, minute = 0] = date;
    vi.spyOn(wallClock, 'now').mockReturnValue(new Date(year, month - 1, day, hour, minute).getTime());
  };

  test.each([
    ['a Saturday evening', setTimeTo.bind(null, 2026, 1, 3, 20, 59), true],
    ['a Saturday afternoon', setTimeTo.bind(null, 2026, 1, 3, 19, 59), false],
    ['a Sunday evening', setTimeTo.bind(null, 2026, 1, 4, 20), true],
    ['a Wednesday evening', setTimeTo.bind(null, 2026, 1, 7, 20, 30), false],
    ['a Wednesday in the national holiday week', setTimeTo.bind(null, 2026, 10, 7, 20), true],
    ['a holiday in 2022', setTimeTo.bind(null, 2022, 1, 25, 20), true],
  ])('canPlay on %s', (_, setTime, expected) => {
    vi.spyOn(console, 'log').mockReturnValue();
    setTime();
    expect(Utils.canPlay()).toBe(expected);
  });

  test.each([
    ['Monday 6 October', setTimeTo.bind(null, 2025, 10, 6, 9), false],
    ['Friday 31 January 2025', setTimeTo.bind(null, 2025, 1, 31, 9), false],
    ['Tuesday 4 February 2025', setTimeTo.bind(null, 2025, 2, 4, 9), true],
  ])('isWorkDay on %s', (_, setTime, expected) => {
    setTime();
    expect(Utils.isWorkDay()).toBe(expected);
  });
});

test.each([
  ['a?x=1=2&x&X=4&x=3', '3'],
  ['x=5', '5'],
  ['a?x=', ''],
  ['a?y=1', null],
])('getQueryValue finds x in %s', (url, value) => {
  expect(StringUtil.getQueryValue(url, 'x')).toBe(value);
});
