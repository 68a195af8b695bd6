import { expect, test, vi } from 'vitest';
import { runFor } from '#engine';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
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
  { ...eater, circle: 'enemy1', blow: 10 * 1.4 * 2 },
  { ...clicker, circle: 'addEnemy1', blow: 3.5 * 2 },
])(
  '$name: a swing hits who stands ahead, and nobody behind; a good weapon and a video make it heavier',
  (game) => {
    const { view } = start(game, steady);
    endVideosAtOnce();
    click(`${game.type.name}/attackAD`);
    game.store.addProp(3, GoodsType.Weapon);
    for (const _ of [1, 2]) click(`${game.type.name}/${game.circle}`);
    view.m_banner.m_list.onClickRow?.(view, 1);
    const { player, beasts } = sceneOf(view);
    const strike = (angle: number) => {
      steer(angle);
      steer(0, false);
      for (const [i, beast] of beasts.entries()) beast.moveTo(player.x + (i ? -130 : 130), player.y);
      holdKeys(17, J);
      runFor(600);
      return beasts.map(({ m_hp }) => m_hp.max - m_hp.value);
    };
    expect([strike(0), strike(Math.PI)]).toEqual([
      [game.blow, 0],
      [game.blow, game.blow],
    ]);
  },
);
