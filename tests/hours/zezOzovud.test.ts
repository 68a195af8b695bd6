/*
 * Simulates miners who dig ore, buy what the game recommends and place pets, and compares how fast
 * they advance. At each decision, play either pauses, follows the hint in the game window, or
 * deals with the shop or another window on top. The ores dug so far are collected in a set outside
 * of the game, and together with the bag and the pets they form the milestones of the diary.
 */
import { expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { driver } from '#engine';
import { GameData } from '#savedata/GameData';
import { clickFirstAvailable } from '#tests/harness/fingers';
import { setHeldKeys } from '#tests/harness/keys';
import { startGame } from '#tests/harness/startGame';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import figures from '../../src/games/zezOzovud/content/figures.ts';
import content from '../../src/games/zezOzovud/content/zezOzovud.ts';
import '../../src/games/zezOzovud/launch.ts';
import { affordableCount, goodsOf } from '../../src/games/zezOzovud/goods.ts';
import { bestWeapon, nextPurchase } from '../../src/games/zezOzovud/nextPurchase.ts';
import { placedPetIds } from '../../src/games/zezOzovud/placedPets.ts';
import { A, D, game, J, ores, role } from '../node/games/zezOzovudHero.ts';
import type { Diary, PlayStyle } from './Diary.ts';
import { playFor } from './Diary.ts';

interface MinerStyle extends PlayStyle {
  /**
   * A greedy player watches a video to double the income. They mine the last ore that the weapon can break, not the
   * recommended one.
   */
  readonly isGreedy?: boolean;
}

const { inst: tables } = TableMgr;
/**
 * Filled by followHint and read by milestones. It outlives a run, so play has to clear it.
 */
const minedOres = new Set<string>();

const milestones = () => [
  ...minedOres,
  ...GameData.inst.getBag().map((entry) => goodsOf(entry)?.Name ?? ''),
  ...placedPetIds().map((id) => tables.sys_GodPet.getData(id)?.Name ?? ''),
];

/** Buys the recommended item, or leaves the shop. */
function buyOrLeaveShop(): void {
  // Releases all keys, so that the player doesn't go on walking or digging while shopping.
  setHeldKeys();
  const purchase = nextPurchase();
  // The recommended item is tried first, but only if the coins suffice for at least one.
  clickFirstAvailable(
    ...(purchase && affordableCount(purchase) > 0 ? [`list/${purchase.Name}`] : []),
    'buyBtn',
    'closeBtn',
  );
}

/** Distance from the player to the ore that a greedy player chooses. Negative if it is on the left. */
function distanceToRichestOre(): number {
  const { Atk = 0 } = bestWeapon() ?? {};
  const coins = nextPurchase()?.CoinType;
  // With an attack of 10 and ores that require more than 2, 6 and 12, this finds the second one,
  // if it yields the coins for the next purchase.
  const oreIndex = tables.sys_Mineral
    .getArr()
    .findLastIndex(({ HpAdd, CoinType }) => HpAdd < Atk && CoinType === coins);
  // If no ore fits, the index is -1 and the distance becomes 0, so the player stays where they
  // are.
  return (ores()[oreIndex]?.x ?? role().x) - role().x;
}

function followHint(isGreedy = false): void {
  const { m_goal } = game().m_gameUI;
  const hint = m_goal.visible ? m_goal.m_tf.text : '';
  // The hints begin with "towards" or "hold to mine". With other hints, even a greedy player does
  // as told.
  const isToldToDig = hint.startsWith('往') || hint.startsWith('按住挖矿');
  const distance = isGreedy && isToldToDig ? distanceToRichestOre() : 0;
  // At 150 px, the player walks to the right, at -150 px to the left. Within 100 px, a greedy
  // player digs instead.
  if (Math.abs(distance) > 100) setHeldKeys(distance > 0 ? D : A);
  else if (isGreedy && isToldToDig) setHeldKeys(J);
  else if (tapWhereHandPoints()) setHeldKeys();
  else if (hint.startsWith('往')) setHeldKeys(hint.startsWith('往右') ? D : A);
  else {
    setHeldKeys(J);
    // The ore counts as mined if its x is less than its own width away from the player.
    const oreIndex = ores().findIndex(({ x, width }) => Math.abs(x - role().x) < width);
    if (oreIndex >= 0) minedOres.add(`ore ${oreIndex + 1}`);
  }
}

function play({ decisionIntervalMs, actShare, isGreedy }: MinerStyle): Diary {
  startGame('ZezOzovud', content, ...figures);
  minedOres.clear();
  // Sent after the start, so that the reward goes to the new game.
  if (isGreedy) EventBus.Send(EventNames.MVC_Video_Reward, [1, 10]);
  const act = () => {
    // With a share of 1, this is never true, since Math.random() is below 1.
    if (Math.random() > actShare) setHeldKeys();
    else if (driver.windows().at(-1) === 'GameGodWnd') followHint(isGreedy);
    else buyOrLeaveShop();
  };
  return playFor(60, { decisionIntervalMs, act, milestones });
}

const STEADY: PlayStyle = { decisionIntervalMs: 200, actShare: 1 };
const CLUMSY: PlayStyle = { decisionIntervalMs: 600, actShare: 0.5 };
const [SPIKED_CLUB, JADE_STAFF] = ['狼牙棒', '翡翠杖'];

test('a steady player gets something new every ten minutes, and doubled income saves little time', () => {
  const steadyDiary = play(STEADY);
  const greedyDiary = play({ ...STEADY, isGreedy: true });

  expect(steadyDiary.longestWaitMinutes).toBeLessThan(10);
  // If the steady player needs 40 minutes, the greedy one must need more than 32.
  const minMinutesOfGreedyPlayer = 0.8 * steadyDiary.minutesTo(JADE_STAFF);
  expect(greedyDiary.minutesTo(JADE_STAFF)).toBeGreaterThan(minMinutesOfGreedyPlayer);
});

test('a clumsy player gets the spiked club within half an hour', () => {
  expect(play(CLUMSY).minutesTo(SPIKED_CLUB)).toBeLessThan(30);
});
