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
])('formats %s', (text, expected) => {
  expect(text).toBe(expected);
});

const square = [
  { x: 0, y: 0 },
  { x: 10, y: 0 },
  { x: 10, y: 10 },
  { x: 0, y: 10 },
] as const;
const [a, b, c, d] = square;

test.each<[what: string, is: unknown, expected: unknown]>([
  [
    'rectangles that share an edge',
    Utils.isCollision({ x: 0, y: 0, w: 5, h: 5 }, { x: 5, y: 0, w: 5, h: 5 }),
    false,
  ],
  [
    'rectangles that overlap',
    Utils.isCollision({ x: 0, y: 0, w: 6, h: 5 }, { x: 5, y: 0, w: 5, h: 5 }),
    true,
  ],
  ['a point on a rectangle’s edge', Utils.pointInRect(5, 0, 0, 0, 5, 5), true],
  ['a point on a quad’s edge', Utils.pointInQuad(a, b, c, d, { x: 10, y: 5 }), true],
  ['a point beside a quad', Utils.pointInQuad(a, b, c, d, { x: 11, y: 5 }), false],
  ['a point in a polygon', Utils.PointInPoly({ x: 5, y: 5 }, square), true],
  ['a point beside a polygon', Utils.PointInPoly({ x: -1, y: 5 }, square), false],
  ['a circle at a line’s end', Utils.isCircleLineCollision({ x: 13, y: 4 }, 5, a, b), true],
  ['a circle beyond a line’s end', Utils.isCircleLineCollision({ x: 14, y: 4 }, 5, a, b), false],
  ['a circle at a line without length', Utils.isCircleLineCollision(a, 5, a, a), false],
  ['a circle at a polygon’s last edge', Utils.isCirclePolyCollision({ x: -2, y: 5 }, 3, square), true],
  ['the angle to the second point', Utils.GetAngle(0, 1, 0, 0), Math.PI / 2],
  ['a squared distance, both x first', Utils.GetDistanceSquare(0, 3, 0, 4), 25],
  ['half a turn back', Utils.normalizeAngle(-180), 180],
  ['one and a half turns', Utils.normalizeAngle(3 * Math.PI, true), Math.PI],
  ['the end of any number of turns', Math.abs(Utils.normalizeAngle(Number.MAX_VALUE)) <= 180, true],
  ['a tint, the second time', Utils.getColorFilter(255, 0, 9), Utils.getColorFilter(255, 0, 9)],
])('%s', (_, is, expected) => {
  expect(is).toBe(expected);
});

test('random numbers stay below their end', () => {
  const random = vi.spyOn(Math, 'random');
  for (const [chance, number] of [
    [0, 5],
    [0.999, 9],
  ] as const) {
    random.mockReturnValue(chance);
    expect(Utils.MakeRandomInt(10, 5)).toBe(number);
  }
});

describe('by the calendar', () => {
  const at = (...date: [year: number, month: number, day: number, hour: number, minute?: number]) => {
    const [year, month, day, hour, minute = 0] = date;
    vi.spyOn(wallClock, 'now').mockReturnValue(new Date(year, month - 1, day, hour, minute).getTime());
  };

  test.each([
    ['a Saturday evening', at.bind(null, 2026, 1, 3, 20, 59), true],
    ['a Saturday afternoon', at.bind(null, 2026, 1, 3, 19, 59), false],
    ['a Sunday evening', at.bind(null, 2026, 1, 4, 20), true],
    ['a Wednesday evening', at.bind(null, 2026, 1, 7, 20, 30), false],
    ['a Wednesday in the national holiday', at.bind(null, 2026, 10, 7, 20), true],
    ['a holiday of its year', at.bind(null, 2022, 1, 25, 20), true],
  ])('the young may play: %s', (_, wind, expected) => {
    vi.spyOn(console, 'log').mockReturnValue();
    wind();
    expect(Utils.canPlay()).toBe(expected);
  });

  test.each([
    ['Monday 6 October', at.bind(null, 2025, 10, 6, 9), false],
    ['Friday 31 January 2025', at.bind(null, 2025, 1, 31, 9), false],
    ['Tuesday 4 February 2025', at.bind(null, 2025, 2, 4, 9), true],
  ])('people work: %s', (_, wind, expected) => {
    wind();
    expect(Utils.isWorkDay()).toBe(expected);
  });
});

test.each([
  ['a?x=1=2&x&X=4&x=3', '3'],
  ['x=5', '5'],
  ['a?x=', ''],
  ['a?y=1', null],
])('the value of x in %s', (url, value) => {
  expect(StringUtil.getQueryValue(url, 'x')).toBe(value);
});
