import { expect, test, vi } from 'vitest';
import { TableMgr } from '#core/TableMgr';
import { runFor, STEP_MS } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { endVideosAtOnce } from '#tests/harness/endVideosAtOnce';
import { click } from '#tests/harness/fingers';
import { holdKeys } from '#tests/harness/keys';
import { reloadGame } from '#tests/harness/startGame';
import { GoodsType } from '../../../src/games/zovaraZuz/shared/GrowthStore.ts';
import type { enemy } from '../../../src/games/zovaraZuz/ui/ZovaraZuz.gen.ts';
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
const [RIGHT, LEFT] = [0, Math.PI];
const { mouseProp, weaponEating } = TableMgr.inst;
const thirdSword = weaponEating.getData(3)!;
const thirdMouse = mouseProp.getData(3)!;

test.each([eater, clicker])(
  '$name: a player who follows the hand and the arrow wins a pellet without a defeat',
  (game) => {
    const player = startGameAs(game, steady);
    const defeatMessages = [EaterFallen, ClickerFallen].map((message) => vi.spyOn(message, 'createInstance'));
    const hasPellet = () => game.store.owns(GoodsType.Pellet);

    for (let ms = 0; ms < TIME_LIMIT_MS && !hasPellet(); ms += DECISION_INTERVAL_MS) {
      player.act();
      runFor(DECISION_INTERVAL_MS);
    }

    expect(hasPellet()).toBe(true);
    for (const createMessage of defeatMessages) expect(createMessage).not.toHaveBeenCalled();
  },
);

/** Opens a game in which beasts can't defeat the player. The player holds the third weapon and has doubled the damage. */
function openGameWithStrongPlayer(game: typeof eater | typeof clicker) {
  startGameAs(game, steady);
  game.store.hp = 1e9;
  reloadGame();
  endVideosAtOnce();
  click(`${game.type.name}/attackAD`);
  game.store.addProp(3, GoodsType.Weapon);
  const { view } = WindowMgr.Instance.getOpenWindow<EaterWnd | ClickerWnd>(game.type)!;
  view.m_banner.m_list.onClickRow?.(view, 1);
  return view;
}

const INITIAL_ATTACK = { eater: 10, clicker: 1 } as const;
const VIDEO_FACTOR = 2;

test.each([
  {
    ...eater,
    spawnerName: 'enemy1',
    // The bonus of a sword is added to the damage factor, which is 1 at first.
    expectedDamage: INITIAL_ATTACK.eater * (1 + thirdSword.Attack) * VIDEO_FACTOR,
  },
  {
    ...clicker,
    spawnerName: 'addEnemy1',
    expectedDamage: INITIAL_ATTACK.clicker * thirdMouse.Attack * VIDEO_FACTOR,
  },
])('$name: an attack hits only beasts in front of the player', (game) => {
  const view = openGameWithStrongPlayer(game);
  click(`${game.type.name}/${game.spawnerName}`);
  click(`${game.type.name}/${game.spawnerName}`);
  const { player, beasts } = sceneOf(view);
  const [rightBeast, leftBeast] = beasts;
  const attackTowards = (angle: number) => {
    steer(angle);
    steer(0, false);
    rightBeast!.moveTo(player.x + 130, player.y);
    leftBeast!.moveTo(player.x - 130, player.y);
    holdKeys(STEP_MS, ATTACK_KEY);
    runFor(600);
  };
  const lostHpOf = ({ m_hp }: enemy) => m_hp.max - m_hp.value;
  const lostHp = () => ({ right: lostHpOf(rightBeast!), left: lostHpOf(leftBeast!) });

  attackTowards(RIGHT);
  expect(lostHp()).toEqual({ right: game.expectedDamage, left: 0 });

  attackTowards(LEFT);
  expect(lostHp()).toEqual({ right: game.expectedDamage, left: game.expectedDamage });
});
