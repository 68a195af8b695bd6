import { expect, test, vi } from 'vitest';
import { TableMgr } from '#core/TableMgr';
import { runFor } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { reloadGame } from '#tests/harness/startGame';
import { GoodsType } from '../../../src/games/zovaraZuz/shared/GrowthStore.ts';
import { ClickerFallen, EaterFallen } from '../../../src/games/zovaraZuz/ui/ZovaraZuz.gen.ts';
import type { VadidUziraGameWnd as ClickerWnd } from '../../../src/games/zovaraZuz/vadidUzira/VadidUziraGameWnd.ts';
import type { ZovaraZuzGame as EaterWnd } from '../../../src/games/zovaraZuz/zovaraZuz/ZovaraZuzGame.ts';
import {
  clicker,
  DECISION_INTERVAL_MS,
  eater,
  sceneOf,
  startGameAs,
  steady,
  steer,
} from './zovaraZuzHero.ts';

const TIME_LIMIT_MS = 60_000;
const ATTACK_KEY = 74;
const { mouseProp, weaponEating } = TableMgr.inst;

test.each([eater, clicker])(
  '$name: a player who follows the hand and the arrow wins a pellet without a defeat',
  (game) => {
    const player = startGameAs(game, steady);
    const defeatMessages = [EaterFallen, ClickerFallen].map((messageClass) =>
      vi.spyOn(messageClass, 'createInstance'),
    );
    for (let ms = 0; ms < TIME_LIMIT_MS && !game.store.owns(GoodsType.Pellet); ms += DECISION_INTERVAL_MS) {
      player.act();
      runFor(DECISION_INTERVAL_MS);
    }
    expect(game.store.owns(GoodsType.Pellet)).toBe(true);
    for (const createMessage of defeatMessages) expect(createMessage).not.toHaveBeenCalled();
  },
);

test.each([
  { ...eater, spawnerName: 'enemy1', expectedDamage: 10 * (1 + weaponEating.getData(3)!.Attack) * 2 },
  { ...clicker, spawnerName: 'addEnemy1', expectedDamage: mouseProp.getData(3)!.Attack * 2 },
])('$name: a swing hits only beasts in front of the player, with the bonuses of weapon and video', (game) => {
  startGameAs(game, steady);
  // With so much health, the beasts can't defeat the player.
  game.store.hp = 1e9;
  reloadGame();
  const { view } = WindowMgr.Instance.getOpenWindow<EaterWnd | ClickerWnd>(game.type)!;
  endVideosAtOnce();
  click(`${game.type.name}/attackAD`);
  game.store.addProp(3, GoodsType.Weapon);
  for (const _ of [1, 2]) click(`${game.type.name}/${game.spawnerName}`);
  view.m_banner.m_list.onClickRow?.(view, 1);
  const { player, beasts } = sceneOf(view);
  const attackToward = (angle: number) => {
    steer(angle);
    steer(0, false);
    for (const [i, beast] of beasts.entries()) beast.moveTo(player.x + (i ? -130 : 130), player.y);
    holdKeys(17, ATTACK_KEY);
    runFor(600);
    return beasts.map(({ m_hp }) => m_hp.max - m_hp.value);
  };
  expect([attackToward(0), attackToward(Math.PI)]).toEqual([
    [game.expectedDamage, 0],
    [game.expectedDamage, game.expectedDamage],
  ]);
});
