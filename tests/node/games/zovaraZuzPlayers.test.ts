import { expect, test, vi } from 'vitest';
import { runFor } from '#engine';
import { click } from '#tests/harness/fingers';
import { hold } from '#tests/harness/keys';
import { GoodsType } from '../../../src/games/zovaraZuz/shared/GrowthStore.ts';
import { ClickerFallen, EaterFallen } from '../../../src/games/zovaraZuz/ui/ZovaraZuz.gen.ts';
import { clicker, eater, sceneOf, start, steady, steer, TICK_MS } from './zovaraZuzHero.ts';

const LONGEST_MS = 60_000;
const J = 74;

test.each([eater, clicker])(
  '$name: whoever goes by the hand and the arrow soon has a pellet, and is never beaten',
  (game) => {
    const player = start(game, steady);
    const defeats = [EaterFallen, ClickerFallen].map((fallen) => vi.spyOn(fallen, 'createInstance'));
    for (let ms = 0; ms < LONGEST_MS && !game.store.owns(GoodsType.Pellet); ms += TICK_MS) {
      player.act();
      runFor(TICK_MS);
    }
    expect(game.store.owns(GoodsType.Pellet)).toBe(true);
    for (const defeat of defeats) expect(defeat).not.toHaveBeenCalled();
  },
);

test.each([
  { ...eater, parts: ['enemy1', 'enemy1', 'EatingSlot'] },
  { ...clicker, parts: ['addEnemy1', 'addEnemy1', 'ClickSlot'] },
])('$name: a swing hits who stands ahead, and nobody behind', (game) => {
  const { view } = start(game, steady);
  for (const part of game.parts) click(`${game.type.name}/${part}`);
  const { player, beasts } = sceneOf(view);
  const strike = (angle: number) => {
    steer(angle);
    steer(0, false);
    for (const [i, beast] of beasts.entries()) beast.moveTo(player.x + (i ? -130 : 130), player.y);
    hold(17, J);
    runFor(600);
    return beasts.map(({ m_hp }) => m_hp.value < m_hp.max);
  };
  expect([strike(0), strike(Math.PI)]).toEqual([
    [true, false],
    [true, true],
  ]);
});
