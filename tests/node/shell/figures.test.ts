import { expect, test } from 'vitest';
import { runFor, stage } from '#engine';
import { Figure } from '#shell/Figure';
import { loadPackages } from '#tests/harness/loadPackages';
import figures from '../../../src/games/gallery/content/figures.ts';

test('in Node figures strike at their moment and end in their time, as on a screen', () => {
  loadPackages([], [figures]);
  const knight = stage.addChild(new Figure('gallery/fighters'));
  const heard: string[] = [];
  knight.listen('event', null, (name: string) => heard.push(name));
  runFor(50);
  knight.play('blade', false, () => heard.push('end'));
  const before = knight.bonePositionIn(stage, 'held').x;
  runFor(100);
  expect([heard, knight.bonePositionIn(stage, 'held').x !== before]).toEqual([[], true]);
  runFor(250);
  expect(heard).toEqual(['hit']);
  runFor(400);
  expect(heard).toEqual(['hit', 'end']);
});
