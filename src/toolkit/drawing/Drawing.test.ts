import { expect, test } from 'vitest';
import type { StyledPathData } from '#toolkit';
import { Shape } from '#toolkit';
import { Drawing } from './Drawing.ts';
import { formsOf } from './Form.ts';
import { piecesOf } from './piecesOf.ts';

const isDrawn = (ways: readonly StyledPathData[], x: number, y: number): boolean =>
  new Drawing(ways).children.some(
    (piece) => piece instanceof Shape && piece.pen.containsPoint({ x: x - piece.x, y: y - piece.y }),
  );

test.each<
  [what: string, way: StyledPathData, inside: [x: number, y: number], outside: [x: number, y: number]]
>([
  ['an area', ['M10 10 L90 10 L50 60 Z', 0xff9e4a], [50, 30], [12, 50]],
  ['the line around an area', ['M10 10 H90 V60 H10 Z', 0xff9e4a, 0, 8], [50, 7], [50, 5]],
  ['the round end of a line', ['M100 100 H200', null, 0, 40], [83, 100], [84, 84]],
  ['the round corner of a line', ['M100 100 H200 V200', null, 0, 40], [213, 87], [217, 83]],
  [
    'the round corner where a line closes',
    ['M100 100 H200 V200 H100 V100 Z', null, 0, 40],
    [87, 87],
    [83, 83],
  ],
])('%s is where it belongs', (_, way, inside, outside) => {
  expect([isDrawn([way], ...inside), isDrawn([way], ...outside)]).toEqual([true, false]);
});

test('a large drawing comes in pieces, in which everything still lies above what it covers', () => {
  const forms = Array.from({ length: 300 }, (_, i): StyledPathData => {
    const [x, y] = [(i * 3777) % 5000, (i * 2311) % 3000];
    return [`M${x} ${y} h${10 + ((i * 577) % 900)} v${10 + ((i * 331) % 300)} z`, 0xffffff];
  }).flatMap(formsOf);
  const pieces = piecesOf(forms);
  const order = pieces.flatMap((piece) => piece.forms);
  const misplaced = forms.flatMap((form, i) =>
    forms
      .slice(0, i)
      .filter((lower) => lower.box.intersects(form.box) && order.indexOf(lower) > order.indexOf(form)),
  );
  expect(misplaced).toEqual([]);
  expect(order).toHaveLength(forms.length);
  expect(pieces.length).toBeLessThan(forms.length / 2);
  for (const { box } of pieces) expect(box.width * box.height).toBeLessThan(1280 * 720);
});
