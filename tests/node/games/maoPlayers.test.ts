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
import { clumsyPlayer, distantPlayer, playRaid, steadyPlayer } from './maoHero.ts';

const { Goods_qx, Goods_yf, Goods_yp, Goods_zd } = MaoGoodsType;
/** Affordable for new players: a rifle, a gun with a long range, a vest and drinks that heal. */
const [RIFLE, SNIPER, VEST, DRINK] = [1, 15, 4, 2];

const LANDING_MS = 6100;
const MAX_RAID_MS = 600_000;

/** Plays a raid until it is won or lost. Returns the result and the number of opened crates. */
function playWholeRaid(style: PlayStyle, Boss: boolean) {
  const windows = WindowMgr.Instance;
  const { view } = windows.openWindow(MaoBattleWindow, { map: 0, Boss, yx: false, level: 1 });
  runFor(LANDING_MS);
  for (let ms = 0; ms < MAX_RAID_MS && windows.stack.at(-1)?.view === view; ms += style.decisionIntervalMs) {
    playRaid(style);
    runFor(style.decisionIntervalMs);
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
  ['a steady player wins a raid and opens at least five crates', steadyPlayer, RIFLE, false, true, 5],
  ['a clumsy player wins a raid', clumsyPlayer, RIFLE, false, true, 1],
  [
    'a player without armour loses against a boss, even from a distance',
    distantPlayer,
    SNIPER,
    true,
    false,
    0,
  ],
])('%s', (_name, style, gun, isBoss, wins, crates) => {
  GameData.inst.addPackage(Goods_zd, 1, 600, 0);
  GameData.inst.wearEq(Goods_qx, gun);
  if (!isBoss) {
    GameData.inst.wearEq(Goods_yf, VEST);
    GameData.inst.addPackage(Goods_yp, DRINK, 6, 30);
  }
  const { won, opened } = playWholeRaid(style, isBoss);
  expect([won, opened >= crates]).toEqual([wins, true]);
});

test('armour found in the crates of two raids has less than half of the maximum defence', () => {
  const { sys_Clothing } = TableMgr.inst;
  const defence = (id: number) => sys_Clothing.getData(id)?.Defense ?? 0;
  const contentsOfCrates = Array.from({ length: 72 }, randGoodData).flat();
  const lightVests = contentsOfCrates.filter(
    ({ type, id }) => type === Goods_yf && GameData.inst.hasRoomFor(type, id, 1),
  );
  const maxDefence = Math.max(
    ...sys_Clothing.getArr().map(({ ID, Quality }) => (Quality < 6 ? defence(ID) : 0)),
  );
  expect(Math.max(...lightVests.map(({ id }) => defence(id)))).toBeLessThan(maxDefence / 2);
  expect(lightVests.length).toBeGreaterThan(3);
});
