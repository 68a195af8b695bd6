import { expect, test } from 'vitest';
import { runFor, stage } from '#engine';
import { Figure } from '#shell/Figure';
import { loadPackages } from '#tests/harness/loadPackages';
import figures from '../../../src/games/gallery/content/figures.ts';

test('a figure moves and sends the events of its action on time, even without a screen', () => {
  loadPackages([], [figures]);
  const knight = stage.addChild(new Figure('gallery/fighters'));
  const received: string[] = [];
  knight.listen('event', null, (name: string) => received.push(name));
  const handX = () => knight.bonePositionIn(stage, 'held').x;
  runFor(50);

  knight.play('blade', false, () => received.push('end'));
  const handXAtStart = handX();

  runFor(100);
  expect(handX()).not.toBe(handXAtStart);
  expect(received).toEqual([]);
  runFor(250);
  expect(received).toEqual(['hit']);
  runFor(400);
  expect(received).toEqual(['hit', 'end']);
});
