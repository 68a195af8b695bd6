import { expect, test, vi } from 'vitest';
import { runFor } from '#engine';
import { GoodsType } from '../../../src/games/zovaraZuz/shared/GrowthStore.ts';
import { ClickerFallen, EaterFallen } from '../../../src/games/zovaraZuz/ui/ZovaraZuz.gen.ts';
import { clicker, eater, start, steady, TICK_MS } from './zovaraZuzHero.ts';

const LONGEST_MS = 60_000;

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
