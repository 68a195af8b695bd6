/*
 * Checks `Utils`, `DateUtil` and `StringUtil` with tables of inputs and expected results. Most
 * functions are called directly, while those that depend on chance or the date get fixed values
 * through spies on `Math.random` and `wallClock.now`. Many rows sit at limits: the last value
 * before a unit changes, shapes that just touch, the minutes around the allowed hour.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { wallClock } from '#engine';
import { DateUtil } from './DateUtil.ts';
import { StringUtil } from './StringUtil.ts';
import { Utils } from './Utils.ts';

afterEach(() => vi.restoreAllMocks());

// The limits of the units are exclusive: 1000 stays as it is, while 1001 becomes 1.001k, rounded
// to 1k. Rounding doesn't move a value to the next unit, so 999,999 gives 1000k rather than 1m.
// `formatTime` has no hours: 6000 seconds are 100 minutes.
test.each([
  { format: 'FormatCoin', value: 1000, text: '1000' },
  { format: 'FormatCoin', value: 1001, text: '1k' },
  { format: 'FormatCoin', value: -2500, text: '-2.5k' },
  { format: 'FormatCoin', value: 999_999, text: '1000k' },
  { format: 'FormatCoin', value: 1_000_001, text: '1m' },
  { format: 'FormatCoin', value: 12.3456, text: '12.35' },
  { format: 'FormatCoin', value: 3.21e16, text: '32.1aa' },
  { format: 'FormatCash', value: 100_000_000, text: '100000000' },
  { format: 'FormatCash', value: 254_600_000, text: '2.55亿' },
  { format: 'formatTime', value: 5, text: '00:05' },
  { format: 'formatTime', value: 6000, text: '100:00' },
] as const)('$format turns $value into $text', ({ format, value, text }) => {
  // `as const` keeps the literal names in `format`, without which this lookup would not
  // type-check.
  expect(Utils[format](value)).toBe(text);
});

/** By default, hours are left out if there are none. */
test.each([
  { seconds: 59, mode: undefined, text: '00:59' },
  { seconds: 3661, mode: undefined, text: '01:01:01' },
  { seconds: 59, mode: 'h:m:s', text: '00:00:59' },
] as const)('formatSeconds turns $seconds seconds into $text', ({ seconds, mode, text }) => {
  expect(DateUtil.formatSeconds(seconds, mode)).toBe(text);
});

const square = [
  { x: 0, y: 0 },
  { x: 10, y: 0 },
  { x: 10, y: 10 },
  { x: 0, y: 10 },
] as const;
const [a, b, c, d] = square;

// These calls run while the table is built, before any hook. The circle at (13, 4) is exactly 5
// away from the line's end (10, 0), as 3² + 4² = 5², while the one at (14, 4) is about 5.66 away.
// For the polygon, only the edge from `d` to `a` is within 3 of (-2, 5). `GetDistanceSquare(0, 3,
// 0, 4)` gives 3² + 4² = 25; read as two x, y pairs, the same numbers would give 1.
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
  // `toBe` compares objects by identity, so an equal but newly created colour filter would fail
  // here.
  expect(actual).toBe(expected);
});

test.each([
  { random: 0, result: 5 },
  { random: 0.999, result: 9 },
])('MakeRandomInt(10, 5) returns $result if Math.random() returns $random', ({ random, result }) => {
  vi.spyOn(Math, 'random').mockReturnValue(random);

  // The bounds may come in descending order, and the larger one is excluded: 5 + floor(0.999 × 5)
  // = 9.
  expect(Utils.MakeRandomInt(10, 5)).toBe(result);
});

describe('functions that depend on the date', () => {
  // `canPlay` logs the date of the device.
  beforeEach(() => void vi.spyOn(console, 'log').mockReturnValue());

  // Text without a time zone is parsed as local time, so the tables mean the same hour on the
  // clock of any machine.
  const setClock = (time: string) => vi.spyOn(wallClock, 'now').mockReturnValue(new Date(time).getTime());

  /** Minors may play from 20:00 to 21:00 on Fridays, weekends and holidays. */
  test.each([
    { when: 'on Saturday at 20:59', time: '2026-01-03T20:59', isAllowed: true },
    { when: 'on Saturday at 19:59', time: '2026-01-03T19:59', isAllowed: false },
    { when: 'on Sunday at 20:00', time: '2026-01-04T20:00', isAllowed: true },
    { when: 'on Wednesday at 20:30', time: '2026-01-07T20:30', isAllowed: false },
    { when: 'in the October holidays at 20:00', time: '2026-10-07T20:00', isAllowed: true },
    { when: 'on a holiday in 2022 at 20:00', time: '2022-01-25T20:00', isAllowed: true },
  ])('minors may play $when: $isAllowed', ({ time, isAllowed }) => {
    setClock(time);

    // 7 January and 7 October 2026 are both Wednesdays, and both times lie in the allowed hour, so
    // the holiday alone makes the difference.
    expect(Utils.canPlay()).toBe(isAllowed);
  });

  test.each([
    { day: 'Monday in the October holidays', time: '2025-10-06T09:00', isWorkDay: false },
    { day: 'Friday in the spring holidays', time: '2025-01-31T09:00', isWorkDay: false },
    { day: 'Tuesday after the spring holidays', time: '2025-02-04T09:00', isWorkDay: true },
  ])('a $day is a work day: $isWorkDay', ({ time, isWorkDay }) => {
    setClock(time);

    expect(Utils.isWorkDay()).toBe(isWorkDay);
  });
});

// The last `x` wins, and earlier entries with a second `=` or none at all don't disturb it. An
// address without `?` is read as a query too, and a missing name gives null.
test.each([
  { url: 'a?x=1=2&x&X=4&x=3', value: '3' },
  { url: 'x=5', value: '5' },
  { url: 'a?x=', value: '' },
  { url: 'a?y=1', value: null },
])('the value of x in the address $url is $value', ({ url, value }) => {
  expect(StringUtil.getQueryValue(url, 'x')).toBe(value);
});
