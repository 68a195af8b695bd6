/*
 * Sets texts on `TextField` objects and checks the size, font size or shown text that results, and
 * checks the runs that `parseRichText` returns. The expected sizes follow from the fixed widths in
 * `fontMetrics.ts`. Each test creates its own field, so no state passes between them.
 */
import { expect, test } from 'vitest';
import { parseRichText } from '#richtext';
import { TextField } from './TextField.ts';

/** Width of a Chinese character in the tests' font. */
const CHARACTER_PX = 20;
/**
 * 20 px times `LINE_HEIGHT_SHARE`, 1.2.
 */
const LINE_PX = 24;

// In the no-break case, "金币 5" is 40 + 4.56 + 11.98 = 56.54 px wide. It fits in 60 px, but not
// together with 个. The subscript case is 20 + 0.438 * 20 = 28.76.
test.each([
  {
    behavior: 'grows with its text',
    autoSize: 'both',
    text: '金币金币',
    width: 0,
    newSize: { width: 4 * CHARACTER_PX, height: LINE_PX },
  },
  {
    behavior: 'breaks Chinese anywhere',
    autoSize: 'height',
    text: '金币金币',
    width: 50,
    newSize: { width: 50, height: 2 * LINE_PX },
  },
  {
    behavior: 'breaks English at spaces',
    autoSize: 'height',
    text: 'gold gold',
    width: 50,
    newSize: { width: 50, height: 2 * LINE_PX },
  },
  {
    behavior: 'breaks at line feeds',
    autoSize: 'height',
    text: '金\n\n币',
    width: 50,
    newSize: { width: 50, height: 3 * LINE_PX },
  },
  {
    behavior: 'keeps a name and its number on the same line with a no-break space',
    autoSize: 'height',
    text: '有　金币\u00a05个',
    width: 60,
    newSize: { width: 60, height: 3 * LINE_PX },
  },
  {
    behavior: 'knows the width of subscript digits',
    autoSize: 'both',
    text: '金₂',
    width: 0,
    newSize: { width: expect.closeTo(28.76), height: LINE_PX },
  },
  {
    behavior: 'keeps its size without autoSize',
    text: '金币金币',
    width: 50,
    newSize: { width: 50, height: 30 },
  },
] as const)('a text field $behavior', ({ text, width, newSize, ...options }) => {
  const fontSize = CHARACTER_PX;
  const field = new TextField({ ...options, size: fontSize });
  // 30 is no multiple of `LINE_PX`, so a height that wasn't adapted to the text is noticed.
  field.setSize(width, 30);

  field.text = text;

  expect({ width: field.width, height: field.height }).toEqual(newSize);
});

test('a text field with autoSize "shrink" uses a smaller font only while its text is too long', () => {
  const field = new TextField({ autoSize: 'shrink', singleLine: true, size: 20 });
  field.setSize(3 * CHARACTER_PX, 30);

  field.text = '金币金币';
  expect(field.fontSize).toBe((20 * 3) / 4);

  // These 40 px fit into 60, so the size must return from 15 to 20.
  field.text = '金币';
  expect(field.fontSize).toBe(20);
});

test('a text field replaces variables in its current and in later texts', () => {
  const field = new TextField();

  field.text = '还差{n}个{m}';
  // `m` has no value, so its placeholder stays visible.
  field.setVar('n', 3);
  expect(field.shownText).toBe('还差3个{m}');

  field.text = '{n}';
  expect(field.shownText).toBe('3');
});

test('parseRichText splits a text at its colour tags', () => {
  // `toEqual` treats an undefined colour like a missing one. Unknown tags stay in the text.
  expect(parseRichText('a[color=#ff0000]b[/color][x]')).toEqual([
    { text: 'a', color: undefined },
    { text: 'b', color: 0xff0000 },
    { text: '[x]', color: undefined },
  ]);
});
