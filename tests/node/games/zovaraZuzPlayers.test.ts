/*
 * Runs two browser games in simulated time and checks them through the state of their stores and
 * beasts. The first test lets a simulated player decide and then advances the engine, in turns,
 * until the store owns a pellet or the time limit ends the loop. The damage test does without that
 * player's decisions: it prepares hp, video bonus and weapon, then steers and attacks directly
 * between two beasts. Both run once per game, so the helpers take the game's name, window type and
 * store from one object.
 */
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
/**
 * The id 3 must match the one that holdThirdWeapon adds, as the expected damage is computed from
 * this row.
 */
const thirdSword = weaponEating.getData(3)!;
const thirdMouse = mouseProp.getData(3)!;

test.each([eater, clicker])(
  "$name: a player who follows the tutorial's hints gets loot without being defeated",
  (game) => {
    const player = startGameAs(game, steady);
    const DefeatMessage = game === eater ? EaterFallen : ClickerFallen;
    const showDefeat = vi.spyOn(DefeatMessage, 'createInstance');
    const hasPellet = () => game.store.owns(GoodsType.Pellet);

    // At 100 ms per decision, the limit allows at most 600 decisions. Running the engine for the
    // same interval keeps the player's reaction and hold timers in step with the game.
    for (let ms = 0; ms < TIME_LIMIT_MS && !hasPellet(); ms += DECISION_INTERVAL_MS) {
      player.act();
      runFor(DECISION_INTERVAL_MS);
    }

    expect(hasPellet()).toBe(true);
    expect(showDefeat).not.toHaveBeenCalled();
  },
);

type Game = typeof eater | typeof clicker;

const viewOf = (game: Game) => WindowMgr.Instance.getOpenWindow<EaterWnd | ClickerWnd>(game.type)!.view;

/** Opens a game in which beasts can't defeat the player. */
function openGameWithInvinciblePlayer(game: Game): void {
  startGameAs(game, steady);
  // The hp has to be in the store before the reload. Callers fetch the view afterwards, through
  // viewOf.
  game.store.hp = 1e9;
  reloadGame();
}

function watchVideoForDoubleDamage(game: Game): void {
  endVideosAtOnce();
  click(`${game.type.name}/attackAD`);
}

function holdThirdWeapon(game: Game): void {
  game.store.addProp(3, GoodsType.Weapon);
  const view = viewOf(game);
  view.m_banner.m_list.onClickRow?.(view, 1);
}

/** Calls two beasts. Each attack finds one on the right and one on the left of the player. */
function fightBetweenTwoBeasts(game: Game, callButton: string) {
  for (let call = 0; call < 2; call++) click(`${game.type.name}/${callButton}`);
  const { player, beasts } = sceneOf(viewOf(game));
  expect(beasts).toHaveLength(2);
  const [rightBeast, leftBeast] = beasts;
  // Damage adds up over attacks, because it is measured from the maximum and not from the previous
  // attack.
  const lostHpOf = ({ m_hp }: enemy) => m_hp.max - m_hp.value;
  return {
    attackTowards(angle: number): void {
      steer(angle);
      steer(0, false);
      // Placing both beasts anew before each attack undoes any movement since the last one. Both
      // are 130 px away, so only the player's direction tells them apart.
      rightBeast!.moveTo(player.x + 130, player.y);
      leftBeast!.moveTo(player.x - 130, player.y);
      holdKeys(STEP_MS, ATTACK_KEY);
      runFor(600);
    },
    lostHp: () => ({ right: lostHpOf(rightBeast!), left: lostHpOf(leftBeast!) }),
  };
}

const INITIAL_ATTACK = { eater: 10, clicker: 1 } as const;
const VIDEO_FACTOR = 2;

test.each([
  {
    game: eater,
    callButton: 'enemy1',
    // In this game, the bonus of a sword is added to the damage factor, which is 1 at first.
    fullDamage: INITIAL_ATTACK.eater * (1 + thirdSword.Attack) * VIDEO_FACTOR,
  },
  {
    game: clicker,
    callButton: 'addEnemy1',
    // In this game, the weapons are computer mice.
    fullDamage: INITIAL_ATTACK.clicker * thirdMouse.Attack * VIDEO_FACTOR,
  },
])('$game.name: an attack does full damage in front of the player, and none behind', (testCase) => {
  const { game, callButton, fullDamage } = testCase;
  openGameWithInvinciblePlayer(game);
  watchVideoForDoubleDamage(game);
  holdThirdWeapon(game);
  const { attackTowards, lostHp } = fightBetweenTwoBeasts(game, callButton);

  attackTowards(RIGHT);
  expect(lostHp()).toEqual({ right: fullDamage, left: 0 });

  attackTowards(LEFT);
  // The right beast's loss must stay the same: a hit from behind would raise it above fullDamage.
  expect(lostHp()).toEqual({ right: fullDamage, left: fullDamage });
});
