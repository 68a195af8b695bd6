import { expect, test } from 'vitest';
import { parseRichText } from '#richtext';
import { TextField } from './TextField.ts';

const CASES = [
  {
    behavior: 'grows with its text',
    options: { autoSize: 'both' },
    text: '金币金币',
    width: 0,
    size: [80, 24],
  },
  {
    behavior: 'breaks Chinese anywhere',
    options: { autoSize: 'height' },
    text: '金币金币',
    width: 50,
    size: [50, 48],
  },
  {
    behavior: 'breaks English at spaces',
    options: { autoSize: 'height' },
    text: 'gold gold',
    width: 50,
    size: [50, 48],
  },
  {
    behavior: 'breaks at line feeds',
    options: { autoSize: 'height' },
    text: '金\n\n币',
    width: 50,
    size: [50, 72],
  },
  {
    behavior: 'knows the width of subscript digits',
    options: { autoSize: 'both' },
    text: '金₂',
    width: 0,
    size: [expect.closeTo(28.76), 24],
  },
  { behavior: 'keeps its size without autoSize', options: {}, text: '金币金币', width: 50, size: [50, 30] },
] as const;

test.each(CASES)('a text $behavior', ({ options, text, width, size }) => {
  const field = new TextField({ ...options, size: 20 });
  field.setSize(width, 30);
  field.text = text;
  expect([field.width, field.height]).toEqual(size);
});

test('a text with autoSize "shrink" uses a smaller font only while it is too long', () => {
  const field = new TextField({ autoSize: 'shrink', singleLine: true, size: 20 });
  field.setSize(60, 30);
  field.text = '金币金币';
  expect(field.fontSize).toBe(15);
  field.text = '金币';
  expect(field.fontSize).toBe(20);
});

test('variables are replaced in the current and in later texts', () => {
  const field = new TextField();
  field.text = '还差{n}个{m}';
  field.setVar('n', 3);
  expect(field.shownText).toBe('还差3个{m}');
  field.text = '{n}';
  expect(field.shownText).toBe('3');
});

test('parseRichText splits a text at its colour tags', () => {
  expect(parseRichText('a[color=#ff0000]b[/color][x]')).toEqual([
    { text: 'a', color: undefined },
    { text: 'b', color: 0xff0000 },
    { text: '[x]', color: undefined },
  ]);
});
