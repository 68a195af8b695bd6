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
import { chooseMap, MaoStartWindow } from '../../../src/games/mao/base/MaoStartWindow.ts';
import { nextRequirement } from '../../../src/games/mao/base/nextStep.ts';
import { equippedWeapons } from '../../../src/games/mao/goods/ammunition.ts';
import { sellPrice } from '../../../src/games/mao/goods/goods.ts';
import { TOP_ORDINARY_QUALITY } from '../../../src/games/mao/goods/guns.ts';
import { compareWithWorn } from '../../../src/games/mao/goods/stats.ts';
import { MaoBattleWindow } from '../../../src/games/mao/raid/MaoBattleWindow.ts';
import { MaoRelifeWindow } from '../../../src/games/mao/raid/windows/MaoRelifeWindow.ts';
import { MaoResultWindow } from '../../../src/games/mao/raid/windows/MaoResultWindow.ts';
import type { PlayStyle } from '../../node/games/maoHero.ts';
import { answerWindow, lootOnly, playRaid, steady } from '../../node/games/maoHero.ts';
import type { Diary } from '../Diary.ts';
import { playFor } from '../Diary.ts';

const { Goods_bb, Goods_bm, Goods_qx, Goods_tk, Goods_yf, Goods_yp, Goods_zd } = MaoGoodsType;
const { Instance: windows } = WindowMgr;
const GEAR = [Goods_qx, Goods_yf, Goods_tk, Goods_bb] as const;
const MOST_DRUGS = 4;
/** The kit that heals wholly, and how many of it a boss takes. */
const [MEDICINE, FOR_A_BOSS] = [5, 3];
export const LAST_BOSS = 6;
/** Without coins for bullets one sets out all the same. */
const BROKE = 1000;

/** By their numbers: he goes at one after the other. */
let beatenBosses = 0;

export function milestones(): string[] {
  const { HelmetID = 0, ClothingID = 0, PackageID = 0 } = GameData.inst.WearEq;
  const { sys_Helmet, sys_Clothing, sys_Package } = TableMgr.inst;
  const worn = [
    sys_Helmet.getData(HelmetID),
    sys_Clothing.getData(ClothingID),
    sys_Package.getData(PackageID),
  ];
  const bosses = Array.from({ length: beatenBosses }, (_, i) => `boss ${i + 1}`);
  return [...worn.flatMap((row) => row?.Name ?? []), ...bosses];
}

/** Looks once at the screen, and does what has to be done there. */
export function actOnce(style: PlayStyle): void {
  const front = windows.stack.at(-1);
  if (front instanceof MaoBattleWindow) {
    if (front.view.m_showUI.selectedPage === 'fight') playRaid(style);
  } else if (front instanceof MaoResultWindow) {
    if (front.uiOpenData?.win && front.uiOpenData.isBoss) beatenBosses++;
    click('MaoResultWindow/homeBtn');
  } else if (front instanceof MaoRelifeWindow) click('MaoRelifeWindow/cancelBtn');
  else if (front instanceof MaoHomeWnd && equippedWeapons().length) prepare(style);
  else if (!answerWindow() && !tapWhereHandPoints()) clickFirstAvailable('closeBtn', 'cancelBtn');
}

/** Provides himself as the marks at home say, and sets out: to the next boss as soon as nothing is missing for that. */
function prepare({ loots }: PlayStyle): void {
  unpack();
  for (const type of GEAR) wearBetter(type);
  sellLoot();
  buyDrugs();
  if (nextRequirement() && GameData.inst.CoinMao > BROKE) {
    tapWhereHandPoints();
    return;
  }
  if (beatenBosses < LAST_BOSS) {
    chooseMap({ Boss: true, level: beatenBosses + 1 });
    if (!loots || windows.getOpenWindow(MaoStartWindow)?.view.m_ready.selectedPage === 'yes') return;
    click('MaoStartWindow/backBtn');
  }
  click('MaoHomeWnd/startGameBtn');
}

/** All but bullets and some drugs leaves the package. */
function unpack(): void {
  const { inst } = GameData;
  const isNeeded = ({ type }: TypedStack) =>
    type === Goods_zd || (type === Goods_yp && inst.getPackageDrugs().length <= MOST_DRUGS);
  for (const goods of [...inst.Package.goods]) {
    if (isNeeded(goods)) continue;
    inst.addWarehouse(goods.type, goods.id, goods.num);
    inst.delPackage(goods.type, goods.id, goods.num);
  }
}

/** With the loot goes what he does not wear. */
function sellLoot(): void {
  const { inst } = GameData;
  for (const { type, id, num } of [Goods_bm, ...GEAR].flatMap((type) => inst.getWarehouse(type))) {
    inst.delWarehouse(type, id, num);
    inst.CoinMao += num * sellPrice(type, getMaoGoodsRow(type, id)!);
  }
}

/** The best of what was found, and of what half of the coins can buy. */
function wearBetter(type: MaoGoodsType): void {
  const { inst } = GameData;
  for (const { id } of inst.getWarehouse(type))
    if (compareWithWorn(type, id) === 'better') inst.wearEq(type, id);
  const [best] = getMaoGoodsTable(type)!
    .getArr()
    .filter(({ Quality, Price }) => Quality <= TOP_ORDINARY_QUALITY && Price < inst.CoinMao / 2)
    .filter(({ ID }) => compareWithWorn(type, ID) === 'better')
    .toSorted((a, b) => b.Price - a.Price);
  if (best && inst.useCoinMao(best.Price)) inst.wearEq(type, best.ID);
}

/** One that heals wholly costs next to nothing. */
function buyDrugs(): void {
  const { inst } = GameData;
  const { Price, Weight } = TableMgr.inst.sys_Drug.getData(MEDICINE)!;
  while (inst.getPackage(Goods_yp, MEDICINE) < FOR_A_BOSS && inst.useCoinMao(Price))
    inst.addPackage(Goods_yp, MEDICINE, 1, Weight);
}

export function playMinutes(style: PlayStyle, minutes: number): Diary {
  beatenBosses = 0;
  return playFor(minutes, { decisionIntervalMs: style.everyMs, act: () => actOnce(style), milestones });
}

/** Selling all that was found and setting out again takes a player so long. */
const AT_HOME_MS = 25_000;
const LANDED_MS = 6100;
const [RIFLE, DRINK] = [1, 2];
const MAPS = 4;
/** Whoever carries little home can have more or less luck. */
const RAIDS = { loot: MAPS * 4, fight: MAPS * 2 } as const;

/** Raids each map several times, and tells what the package is worth for each minute of it. */
export function coinsAMinute(by: keyof typeof RAIDS): number {
  const fights = by === 'fight';
  const { inst } = GameData;
  let [coins, ms] = [0, 0];
  for (let raid = 0; raid < RAIDS[by]; raid++) {
    inst.clearPackage();
    for (const slot of [MaoEquipSlot.Gun_1, MaoEquipSlot.Gun_2]) inst.unWearEq(slot);
    if (fights) inst.wearEq(Goods_qx, RIFLE);
    if (fights) inst.addPackage(Goods_zd, 1, 600, 0);
    inst.addPackage(Goods_yp, DRINK, MOST_DRUGS, 0);
    inst.GameLevel = raid % MAPS;
    const began = interfaceClock.now;
    const { view } = windows.openWindow(MaoBattleWindow, { map: 0, Boss: false, yx: false });
    runFor(LANDED_MS);
    while (windows.stack.at(-1)?.view === view && (fights || lootOnly())) {
      if (fights) playRaid(steady);
      runFor(steady.everyMs);
    }
    ms += interfaceClock.now - began + AT_HOME_MS;
    const found = inst.Package.goods.filter(({ type }) => type !== Goods_zd && type !== Goods_yp);
    for (const { type, id, num } of found) coins += num * sellPrice(type, getMaoGoodsRow(type, id)!);
    EventBus.Send(EventNames.MVC_Mao_GO_HOME);
    windows.getOpenWindow(MaoResultWindow)?.close();
    windows.getOpenWindow(MaoRelifeWindow)?.close();
    runFor(500);
  }
  return coins / (ms / 60_000);
}
