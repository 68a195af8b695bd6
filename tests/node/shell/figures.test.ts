import { expect, test } from 'vitest';
import { runFor, stage } from '#engine';
import { Figure } from '#shell/Figure';
import { loadPackages } from '#tests/harness/loadPackages';
import figures from '../../../src/games/gallery/content/figures.ts';

test('figures send the events of an action on time, even without a screen', () => {
  loadPackages([], [figures]);
  const knight = stage.addChild(new Figure('gallery/fighters'));
  const received: string[] = [];
  knight.listen('event', null, (name: string) => received.push(name));
  runFor(50);
  knight.play('blade', false, () => received.push('end'));
  const handX = knight.bonePositionIn(stage, 'held').x;
  runFor(100);
  expect([received, knight.bonePositionIn(stage, 'held').x !== handX]).toEqual([[], true]);
  runFor(250);
  expect(received).toEqual(['hit']);
  runFor(400);
  expect(received).toEqual(['hit', 'end']);
});
