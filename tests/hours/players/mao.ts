import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { interfaceClock, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { getMaoGoodsRow, getMaoGoodsTable, MaoEquipSlot, MaoGoodsType } from '#savedata/parts/DavGoods';
import type { TypedStack } from '#savedata/stacks';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, clickFirstAvailable } from '#tests/harness/fingers';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import { MaoHomeWnd } from '../../../src/games/mao/base/MaoHomeWnd.ts';
import { MaoStartWindow, openStartWindow } from '../../../src/games/mao/base/MaoStartWindow.ts';
import { nextFightRequirement } from '../../../src/games/mao/base/nextStep.ts';
import { equippedWeapons } from '../../../src/games/mao/goods/ammunition.ts';
import { sellPriceOf } from '../../../src/games/mao/goods/goods.ts';
import { TOP_ORDINARY_QUALITY } from '../../../src/games/mao/goods/guns.ts';
import { compareWithWornItem } from '../../../src/games/mao/goods/stats.ts';
import { MaoBattleWindow } from '../../../src/games/mao/raid/MaoBattleWindow.ts';
import { MaoRelifeWindow } from '../../../src/games/mao/raid/windows/MaoRelifeWindow.ts';
import { MaoResultWindow } from '../../../src/games/mao/raid/windows/MaoResultWindow.ts';
import type { PlayStyle } from '../../node/games/maoHero.ts';
import { answerWindow, collectWithoutFighting, playRaid, steadyPlayer } from '../../node/games/maoHero.ts';
import type { Diary } from '../Diary.ts';
import { playFor } from '../Diary.ts';

const { Goods_bb, Goods_bm, Goods_qx, Goods_tk, Goods_yf, Goods_yp, Goods_zd } = MaoGoodsType;
const { Instance: windows } = WindowMgr;
const EQUIPMENT_TYPES = [Goods_qx, Goods_yf, Goods_tk, Goods_bb] as const;
const MAX_DRUGS = 4;
/** `ID` of the drug that heals completely, and how many of them the player takes along for a boss. */
const [MEDICAL_KIT, KITS_PER_BOSS] = [5, 3];
export const LAST_BOSS = 6;
/** With fewer coins, the player starts the next raid without shopping. */
const MIN_COINS_FOR_SHOPPING = 1000;

/** The player fights the bosses in the order of their numbers. */
let defeatedBossCount = 0;

export function milestones(): string[] {
  const { HelmetID = 0, ClothingID = 0, PackageID = 0 } = GameData.inst.WearEq;
  const { sys_Helmet, sys_Clothing, sys_Package } = TableMgr.inst;
  const worn = [
    sys_Helmet.getData(HelmetID),
    sys_Clothing.getData(ClothingID),
    sys_Package.getData(PackageID),
  ];
  const bosses = Array.from({ length: defeatedBossCount }, (_, i) => `boss ${i + 1}`);
  return [...worn.flatMap((row) => row?.Name ?? []), ...bosses];
}

/** Makes one decision: does what the current window requires. */
export function actOnce(style: PlayStyle): void {
  const topWindow = windows.stack.at(-1);
  if (topWindow instanceof MaoBattleWindow) {
    if (topWindow.view.m_showUI.selectedPage === 'fight') playRaid(style);
  } else if (topWindow instanceof MaoResultWindow) {
    if (topWindow.uiOpenData?.win && topWindow.uiOpenData.isBoss) defeatedBossCount++;
    click('MaoResultWindow/homeBtn');
  } else if (topWindow instanceof MaoRelifeWindow) click('MaoRelifeWindow/cancelBtn');
  else if (topWindow instanceof MaoHomeWnd && equippedWeapons().length) prepareForRaid(style);
  else if (!answerWindow() && !tapWhereHandPoints()) clickFirstAvailable('closeBtn', 'cancelBtn');
}

/**
 * Buys and equips what the home window recommends, then starts a raid. If nothing is missing for the next boss, chooses
 * the boss.
 */
function prepareForRaid({ opensCrates }: PlayStyle): void {
  emptyPackage();
  for (const type of EQUIPMENT_TYPES) equipBetter(type);
  sellLoot();
  buyDrugs();
  if (nextFightRequirement() && GameData.inst.CoinMao > MIN_COINS_FOR_SHOPPING) {
    tapWhereHandPoints();
    return;
  }
  if (defeatedBossCount < LAST_BOSS) {
    openStartWindow({ Boss: true, level: defeatedBossCount + 1 });
    if (!opensCrates || windows.getOpenWindow(MaoStartWindow)?.view.m_ready.selectedPage === 'yes') return;
    click('MaoStartWindow/backBtn');
  }
  click('MaoHomeWnd/startGameBtn');
}

/** Moves everything except bullets and a few drugs into the warehouse. */
function emptyPackage(): void {
  const { inst } = GameData;
  const isNeeded = ({ type }: TypedStack) =>
    type === Goods_zd || (type === Goods_yp && inst.getPackageDrugs().length <= MAX_DRUGS);
  for (const goods of [...inst.Package.goods]) {
    if (isNeeded(goods)) continue;
    inst.addWarehouse(goods.type, goods.id, goods.num);
    inst.delPackage(goods.type, goods.id, goods.num);
  }
}

/** Sells all trade goods and all equipment that the cat doesn't wear. */
function sellLoot(): void {
  const { inst } = GameData;
  for (const { type, id, num } of [Goods_bm, ...EQUIPMENT_TYPES].flatMap((type) => inst.getWarehouse(type))) {
    inst.delWarehouse(type, id, num);
    inst.CoinMao += num * sellPriceOf(type, getMaoGoodsRow(type, id)!);
  }
}

/** Equips the best item of a type that is in the warehouse or costs less than half of the coins. */
function equipBetter(type: MaoGoodsType): void {
  const { inst } = GameData;
  for (const { id } of inst.getWarehouse(type))
    if (compareWithWornItem(type, id) === 'better') inst.wearEq(type, id);
  const [best] = getMaoGoodsTable(type)!
    .getArr()
    .filter(({ Quality, Price }) => Quality <= TOP_ORDINARY_QUALITY && Price < inst.CoinMao / 2)
    .filter(({ ID }) => compareWithWornItem(type, ID) === 'better')
    .toSorted((a, b) => b.Price - a.Price);
  if (best && inst.useCoinMao(best.Price)) inst.wearEq(type, best.ID);
}

/** Buys drugs that heal completely, because they are cheap. */
function buyDrugs(): void {
  const { inst } = GameData;
  const { Price, Weight } = TableMgr.inst.sys_Drug.getData(MEDICAL_KIT)!;
  while (inst.getPackage(Goods_yp, MEDICAL_KIT) < KITS_PER_BOSS && inst.useCoinMao(Price))
    inst.addPackage(Goods_yp, MEDICAL_KIT, 1, Weight);
}

export function playMinutes(style: PlayStyle, minutes: number): Diary {
  defeatedBossCount = 0;
  return playFor(minutes, {
    decisionIntervalMs: style.decisionIntervalMs,
    act: () => actOnce(style),
    milestones,
  });
}

/** Time that a player needs between two raids to sell the loot. */
const TIME_AT_HOME_MS = 25_000;
const LANDING_MS = 6100;
const [RIFLE, DRINK] = [1, 2];
const MAP_COUNT = 4;
/**
 * Raids without fighting bring little loot, so the result depends more on luck. The average needs more of these raids.
 */
const RAID_COUNTS = { loot: MAP_COUNT * 4, fight: MAP_COUNT * 2 } as const;

type RaidStyle = keyof typeof RAID_COUNTS;

/** Plays several raids on each map and returns the value of the loot per minute. */
export function coinsPerMinute(style: RaidStyle): number {
  let [coins, ms] = [0, 0];
  for (let raid = 0; raid < RAID_COUNTS[style]; raid++) {
    equipForRaid(style);
    GameData.inst.GameLevel = raid % MAP_COUNT;
    const startMs = interfaceClock.now;
    playOneRaid(style);
    ms += interfaceClock.now - startMs + TIME_AT_HOME_MS;
    coins += valueOfCarriedLoot();
    returnToBase();
  }
  return coins / (ms / 60_000);
}

/** Only a cat that should fight gets a gun and bullets. */
function equipForRaid(style: RaidStyle): void {
  const { inst } = GameData;
  inst.clearPackage();
  for (const slot of [MaoEquipSlot.Gun_1, MaoEquipSlot.Gun_2]) inst.unWearEq(slot);
  if (style === 'fight') {
    inst.wearEq(Goods_qx, RIFLE);
    inst.addPackage(Goods_zd, 1, 600, 0);
  }
  inst.addPackage(Goods_yp, DRINK, MAX_DRUGS, 0);
}

/** Plays until the raid is over, or until nothing is left to pick up. */
function playOneRaid(style: RaidStyle): void {
  const isFighting = style === 'fight';
  const { view } = windows.openWindow(MaoBattleWindow, { map: 0, Boss: false, yx: false });
  runFor(LANDING_MS);
  while (windows.stack.at(-1)?.view === view && (isFighting || collectWithoutFighting())) {
    if (isFighting) playRaid(steadyPlayer);
    runFor(steadyPlayer.decisionIntervalMs);
  }
}

function valueOfCarriedLoot(): number {
  const loot = GameData.inst.Package.goods.filter(({ type }) => type !== Goods_zd && type !== Goods_yp);
  return loot.reduce((sum, { type, id, num }) => sum + num * sellPriceOf(type, getMaoGoodsRow(type, id)!), 0);
}

function returnToBase(): void {
  EventBus.Send(EventNames.MVC_Mao_GO_HOME);
  windows.getOpenWindow(MaoResultWindow)?.close();
  windows.getOpenWindow(MaoRelifeWindow)?.close();
  runFor(500);
}
