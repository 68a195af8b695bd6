import { afterEach, beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { MaoGoodsType } from '#savedata/parts/DavGoods';
import { WindowMgr } from '#shell/window/WindowMgr';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/mao/content/dovaVev.ts';
import figures from '../../../src/games/mao/content/figures.ts';
import { randGoodData } from '../../../src/games/mao/raid/loot/loot.ts';
import { MaoBattleWindow } from '../../../src/games/mao/raid/MaoBattleWindow.ts';
import { Raid } from '../../../src/games/mao/raid/Raid.ts';
import { MaoResultWindow } from '../../../src/games/mao/raid/windows/MaoResultWindow.ts';
import '../../../src/games/mao/launch.ts';
import type { PlayStyle } from './maoHero.ts';
import { clumsy, playRaid, sly, steady } from './maoHero.ts';

const { Goods_qx, Goods_yf, Goods_yp, Goods_zd } = MaoGoodsType;
/** What newcomers can pay: a rifle for all, one that sees far, a vest, and drinks that heal. */
const [RIFLE, SNIPER, VEST, DRINK] = [1, 15, 4, 2];

const LANDED_MS = 6100;
const MOST_MS = 600_000;

/** Plays a raid until it is won or the cat is down; tells which, and how many crates were opened. */
function playWhole(style: PlayStyle, Boss: boolean) {
  const windows = WindowMgr.Instance;
  const { view } = windows.openWindow(MaoBattleWindow, { map: 0, Boss, yx: false, level: 1 });
  runFor(LANDED_MS);
  for (let ms = 0; ms < MOST_MS && windows.stack.at(-1)?.view === view; ms += style.everyMs) {
    playRaid(style);
    runFor(style.everyMs);
  }
  const { m_goodsList } = view.m_map.getScript(Raid)!.crates;
  return {
    won: windows.getOpenWindow(MaoResultWindow) !== undefined,
    opened: m_goodsList.filter(({ wasOpened }) => wasOpened).length,
  };
}

beforeEach(() => {
  startGame('Mao', content, ...figures);
});

afterEach(() => {
  EventBus.Send(EventNames.MVC_Mao_GO_HOME);
});

test.each([
  ['a steady player wins with a full package', steady, RIFLE, false, true, 5],
  ['a clumsy one wins', clumsy, RIFLE, false, true, 1],
  ['a sly one who goes at a boss without armour loses', sly, SNIPER, true, false, 0],
])('%s', (_name, style, gun, isBoss, wins, crates) => {
  GameData.inst.addPackage(Goods_zd, 1, 600, 0);
  GameData.inst.wearEq(Goods_qx, gun);
  if (!isBoss) {
    GameData.inst.wearEq(Goods_yf, VEST);
    GameData.inst.addPackage(Goods_yp, DRINK, 6, 30);
  }
  const { won, opened } = playWhole(style, isBoss);
  expect([won, opened >= crates]).toEqual([wins, true]);
});

test('after two raids a thorough player wears but half of the best armour', () => {
  const { sys_Clothing } = TableMgr.inst;
  const defence = (id: number) => sys_Clothing.getData(id)?.Defense ?? 0;
  const found = Array.from({ length: 72 }, randGoodData).flat();
  const carried = found.filter(({ type, id }) => type === Goods_yf && GameData.inst.hasRoomFor(type, id, 1));
  const best = Math.max(...sys_Clothing.getArr().map(({ ID, Quality }) => (Quality < 6 ? defence(ID) : 0)));
  expect(Math.max(...carried.map(({ id }) => defence(id)))).toBeLessThan(best / 2);
  expect(carried.length).toBeGreaterThan(3);
});
