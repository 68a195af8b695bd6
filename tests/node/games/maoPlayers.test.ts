/*
 * Lets simulated players play whole raids, to check that the game is neither too hard nor too
 * easy. A test equips the cat, and `playWholeRaid` then alternates between one decision of
 * `playRaid` and the simulated time until the next one. It stops when another window covers the
 * battle, and reports the victory and the opened crates. The last test plays no raid, but draws
 * the contents of many crates to see how good the found armour is.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/mao/content/dovaVev.ts';
import figures from '../../../src/games/mao/content/figures.ts';
import { GoodsType } from '../../../src/games/mao/goods/GoodsType.ts';
import { TOP_ORDINARY_QUALITY } from '../../../src/games/mao/goods/guns.ts';
import { randGoodData } from '../../../src/games/mao/raid/loot/loot.ts';
import { MaoBattleWindow } from '../../../src/games/mao/raid/MaoBattleWindow.ts';
import { Raid } from '../../../src/games/mao/raid/Raid.ts';
import { MaoResultWindow } from '../../../src/games/mao/raid/windows/MaoResultWindow.ts';
import '../../../src/games/mao/launch.ts';
import type { PlayStyle } from './maoHero.ts';
import { clumsyPlayer, distantPlayer, playRaid, steadyPlayer } from './maoHero.ts';

/** Affordable for new players: a rifle, a gun with a long range, a vest and drinks that heal. */
const [RIFLE, SNIPER_RIFLE, VEST, DRINK] = [1, 15, 4, 2];

const LANDING_MS = 6100;
/**
 * A limit in simulated time. A raid that is still running then counts as not won. The steady
 * player, who decides every 300 ms, has at most 2000 decisions.
 */
const MAX_RAID_MS = 600_000;

/** Plays a raid until it is won or lost. */
function playWholeRaid(style: PlayStyle, hasBoss = false) {
  const windows = WindowMgr.Instance;
  const { view } = windows.openWindow(MaoBattleWindow, { map: 0, Boss: hasBoss, yx: false, level: 1 });
  runFor(LANDING_MS);
  // A decision needs the open battle window, so the loop checks that it is still on top before
  // each one. Victory, death and going home all end the loop this way.
  for (let ms = 0; ms < MAX_RAID_MS && windows.stack.at(-1)?.view === view; ms += style.decisionIntervalMs) {
    playRaid(style);
    runFor(style.decisionIntervalMs);
  }
  const { m_goodsList } = view.m_map.getScript(Raid)!.crates;
  // The window with the result also appears after a defeat, but only when the player declines the
  // revival. The simulated player doesn't press that button, so here the window means a victory.
  return {
    hasWon: windows.getOpenWindow(MaoResultWindow) !== undefined,
    openedCrateCount: m_goodsList.filter(({ wasOpened }) => wasOpened).length,
  };
}

beforeEach(() => {
  startGame('Mao', content, ...figures);
  // 600 bullets with a weight of 0, so they don't reduce what the player can carry out of the
  // crates.
  GameData.inst.addPackage(GoodsType.Bullet, 1, 600, 0);
});

afterEach(() => {
  EventBus.Send(EventNames.MVC_Mao_GO_HOME);
});

test.each([
  ['steady', 5, steadyPlayer],
  ['clumsy', 1, clumsyPlayer],
] as const)('a %s player wins a raid and opens %i or more crates', (_, minCrateCount, style) => {
  // The equipment has to be on the cat before the raid starts.
  GameData.inst.wearEq(GoodsType.Weapon, RIFLE);
  GameData.inst.wearEq(GoodsType.Armour, VEST);
  GameData.inst.addPackage(GoodsType.Drug, DRINK, 6, 30);

  const { hasWon, openedCrateCount } = playWholeRaid(style);

  expect(hasWon).toBe(true);
  expect(openedCrateCount).toBeGreaterThanOrEqual(minCrateCount);
});

test('a player without armour loses against a boss, even from a distance', () => {
  const hasBoss = true;
  // This player opens no crates, so they can't find the missing armour during the raid.
  GameData.inst.wearEq(GoodsType.Weapon, SNIPER_RIFLE);
  expect(playWholeRaid(distantPlayer, hasBoss).hasWon).toBe(false);
});

test('armour that the player can carry home from two raids has less than half of the maximum defence', () => {
  const { sys_Clothing } = TableMgr.inst;
  // An unknown item or one without a defence value counts as 0, which keeps `NaN` out of the
  // maximum.
  const defenceOf = (id: number) => sys_Clothing.getData(id)?.Defense ?? 0;
  // Crates contain no armour of a higher quality.
  const armourInCrates = sys_Clothing.getArr().filter(({ Quality }) => Quality <= TOP_ORDINARY_QUALITY);
  const maxDefence = Math.max(...armourInCrates.map(({ ID }) => defenceOf(ID)));

  const cratesInTwoRaids = 72;
  // Each draw returns a list of goods, so `flat` joins the 72 lists into one.
  const foundGoods = Array.from({ length: cratesInTwoRaids }, randGoodData).flat();
  const foundArmour = foundGoods.filter(({ type }) => type === GoodsType.Armour);
  // The best armour is too heavy for the cat.
  const portableArmour = foundArmour.filter(({ type, id }) => GameData.inst.hasRoomFor(type, id, 1));

  // This also protects the next check: the maximum of an empty list is `-Infinity`, which would
  // pass as a very low defence.
  expect(portableArmour.length).toBeGreaterThan(3);
  expect(Math.max(...portableArmour.map(({ id }) => defenceOf(id)))).toBeLessThan(maxDefence / 2);
});
