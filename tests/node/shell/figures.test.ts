/*
 * Plays one attack of a figure in simulated time and checks that a bone moves and that the events
 * of the animation arrive in order.
 */
import { expect, test } from 'vitest';
import { runFor, stage } from '#engine';
import { Figure } from '#shell/Figure';
import { loadPackages } from '#tests/harness/loadPackages';
import figures from '../../../src/games/gallery/content/figures.ts';

/** An attack with a sword hits after 45 % of its duration. */
const ATTACK_MS = 480;
const HIT_MS = 0.45 * ATTACK_MS;

test('a figure moves and sends the events of its animation on time, even if nothing is drawn', () => {
  // Only figures are loaded, no windows.
  loadPackages([], [figures]);
  const knight = stage.addChild(new Figure('gallery/fighters'));
  const received: string[] = [];
  knight.listen('event', null, (name: string) => received.push(name));
  const handX = () => knight.bonePositionIn(stage, 'held').x;
  runFor(50);

  const swordAttack = 'blade';
  knight.play(swordAttack, false, () => received.push('end'));
  const handXAtStart = handX();

  runFor(HIT_MS / 2);
  expect(handX()).not.toBe(handXAtStart);
  expect(received).toEqual([]);

  // The hit is due at 216 ms. The first wait ended at 108 ms and this one ends at 266 ms, which
  // leaves a margin of 50 ms. The last wait ends at 530 ms, after the 480 ms of the attack.
  runFor(HIT_MS / 2 + 50);
  expect(received).toEqual(['hit']);

  runFor(ATTACK_MS - HIT_MS);
  expect(received).toEqual(['hit', 'end']);
});
