import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoGun } from '#core/rows/dav';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { driver, runFor, stage } from '#engine';
import { GameData } from '#savedata/GameData';
import { MaoGoodsType } from '#savedata/parts/DavGoods';
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, tapAt } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import { Camp } from '../../../src/games/mao/base/camp/Camp.ts';
import { GunShopWnd } from '../../../src/games/mao/base/GunShopWnd.ts';
import { MaoEquipmentWindow } from '../../../src/games/mao/base/MaoEquipmentWindow.ts';
import { MaoHomeWnd } from '../../../src/games/mao/base/MaoHomeWnd.ts';
import { MaoStartWindow } from '../../../src/games/mao/base/MaoStartWindow.ts';
import content from '../../../src/games/mao/content/dovaVev.ts';
import { SoldierView } from '../../../src/games/mao/raid/actors/SoldierView.ts';
import { MaoBattleWindow } from '../../../src/games/mao/raid/MaoBattleWindow.ts';
import '../../../src/games/mao/launch.ts';
import { answerWindow } from './maoHero.ts';

const { Goods_qx, Goods_zd, Goods_yf, Goods_tk, Goods_yp, Goods_bm } = MaoGoodsType;
const RIFLE = 1;
const TROPHY = 344;
const BEST_GUN = 189;
const NEXT_GIFT_DELAY_MS = 5100;
/** More damage than this is of no use. */
const DAMAGE_PER_RAID = 9000;
const { sys_MaoBullet, sys_MaoGun } = TableMgr.inst;

beforeEach(() => startGame('Mao', content));

const home = () => WindowMgr.Instance.getOpenWindow(MaoHomeWnd)!;
const windowNames = () => driver.windows();

/** Presses what the hand points to and answers small windows until the condition is met. */
function followHandUntil(isDone: () => boolean): void {
  for (let taps = 0; taps < 80 && !isDone(); taps++) {
    runFor(1100);
    if (!answerWindow() && !tapWhereHandPoints()) click(`${windowNames().at(-1)}/closeBtn`);
  }
  expect(isDone()).toBe(true);
}

test("the tutorial's hand leads a new player to a gun, bullets and the first raid", () => {
  const { inst } = GameData;
  followHandUntil(() => WindowMgr.Instance.getOpenWindow(MaoBattleWindow) !== undefined);
  expect(inst.WearEq.Gun_1?.ID).toBe(RIFLE);
  expect(inst.getPackage(Goods_zd, 1)).toBeGreaterThan(30);

  inst.addMaoGoodsToPackage(Goods_bm, 1, 1);
  inst.addMaoGoodsToPackage(Goods_tk, 1, 1);
  EventBus.Send(EventNames.MVC_Mao_GO_HOME);
  const coins = inst.CoinMao;
  followHandUntil(() => inst.CoinMao > coins);
  expect(inst.WearEq.HelmetID).toBe(1);
});

test.each([
  ['can sell loot to buy bullets', () => GameData.inst.addWarehouse(Goods_bm, 3, 1), true],
  ['can start a raid even without loot to sell', () => {}, false],
])('a player without coins and bullets %s', (_what, provide, hasBullets) => {
  const { inst } = GameData;
  inst.CoinMao = 0;
  inst.wearEq(Goods_qx, RIFLE);
  provide();
  followHandUntil(() => WindowMgr.Instance.getOpenWindow(MaoBattleWindow) !== undefined);
  const { rounds = 0 } = inst.WearEq.Gun_1 ?? {};
  EventBus.Send(EventNames.MVC_Mao_GO_HOME);
  expect(rounds > 0).toBe(hasBullets);
});

/** Returns the gun that does the most damage if the player spends all coins on it and its bullets. */
function strongestGunFor(coins: number): MaoGun {
  const bulletPrice = sys_MaoBullet.getData(1)!.Price;
  const damageOf = ({ Price, Atk }: MaoGun) =>
    Math.min(DAMAGE_PER_RAID, Math.floor((coins - Price) / bulletPrice) * Atk);
  return sys_MaoGun
    .getArr()
    .filter(({ Price, Quality }) => Price <= coins && Quality === 0)
    .reduce((best, gun) => (damageOf(gun) > damageOf(best) ? gun : best));
}

test.each([
  [3000, false],
  [25_000, true],
  [90_000, true],
])(
  "with %i coins, the tutorial's hand leads the player to the strongest affordable gun",
  (coins, hasBullets) => {
    const { inst } = GameData;
    inst.addGift(0);
    inst.CoinMao = coins;
    followHandUntil(() => WindowMgr.Instance.getOpenWindow(MaoBattleWindow) !== undefined);
    const { GunData, rounds = 0 } = inst.WearEq.Gun_1 ?? {};
    EventBus.Send(EventNames.MVC_Mao_GO_HOME);
    expect([GunData?.Name, rounds > 0]).toEqual([strongestGunFor(coins).Name, hasBullets]);
  },
);

test("the tutorial's hand leads the player to equip a gun that is already in the bag", () => {
  const { inst } = GameData;
  inst.addGift(0);
  inst.addPackage(Goods_qx, BEST_GUN, 1, 0);
  followHandUntil(() => WindowMgr.Instance.getOpenWindow(MaoBattleWindow) !== undefined);
  expect(inst.WearEq.Gun_1?.ID).toBe(BEST_GUN);
});

test('the start window warns the player about missing equipment before a boss raid', () => {
  const { inst } = GameData;
  const warning = () => {
    click('MaoHomeWnd/bossBtn0');
    const { text } = WindowMgr.Instance.getOpenWindow(MaoStartWindow)!.view.m_warning;
    click('MaoStartWindow/backBtn');
    return text;
  };
  const warnings = new Set<string>();
  const preparations: readonly (() => unknown)[] = [
    () => inst.wearEq(Goods_qx, RIFLE),
    () => inst.addPackage(Goods_zd, 1, 300, 0),
    () => [inst.wearEq(Goods_tk, 42), inst.wearEq(Goods_yf, 42)],
    () => inst.addPackage(Goods_yp, 5, 3, 60),
    () => inst.wearEq(Goods_qx, BEST_GUN),
  ];
  for (const prepare of preparations) {
    warnings.add(warning());
    prepare();
  }
  expect([warnings.size, warning()]).toEqual([preparations.length, '']);
});

test('only the first gift that the player collects contains a gun', () => {
  click('MaoHomeWnd/giftBtn');
  expect([GameData.inst.CoinMao, GameData.inst.WearEq.Gun_1?.ID]).toEqual([700_000, RIFLE]);
  for (const coins of [1_700_000, 2_700_000]) {
    expect(home().view.m_giftBtn.visible).toBe(false);
    runFor(NEXT_GIFT_DELAY_MS);
    click('MaoHomeWnd/giftBtn');
    expect(GameData.inst.CoinMao).toBe(coins);
  }
  expect(GameData.inst.WearEq.Gun_2).toBeFalsy();
});

test('the cat in the base walks to the point that the player presses', () => {
  const camp = home().view.m_homeMap.getScript(Camp)!;
  const soldiers = () => camp.owner.children.filter((child) => child instanceof SoldierView).length;
  const { x, y } = camp.m_mao;
  tapAt(camp.owner.convertPointTo(stage, { x: x + 400, y }));
  runFor(400);
  expect(camp.m_mao.x - x).toBeCloseTo(200, -1);
  runFor(500);
  expect([camp.m_mao.x, camp.m_mao.y]).toEqual([x + 400, y]);

  expect(soldiers()).toBe(20);
  EventBus.Send(EventNames.MVC_Mao_GAME_START);
  expect(soldiers()).toBe(0);
  EventBus.Send(EventNames.MVC_Mao_GO_HOME);
  expect(soldiers()).toBe(20);
});

test('each boss poster opens the start window for a raid against that boss', () => {
  click('MaoHomeWnd/levelBtn');
  click('MaoStartWindow/map2');
  click('MaoStartWindow/backBtn');
  expect([GameData.inst.GameLevel, home().view.m_levelBtn.m_level.selectedIndex]).toEqual([2, 2]);

  const requests = ['bossBtn0', 'bossBtn1', 'bossBtn2', 'bossBtn3'].map((poster) => {
    click(`MaoHomeWnd/${poster}`);
    const { uiOpenData } = WindowMgr.Instance.getOpenWindow(MaoStartWindow)!;
    click('MaoStartWindow/backBtn');
    return uiOpenData;
  });
  expect(requests).toEqual([2, 3, 5, 6].map((level) => ({ map: 2, Boss: true, yx: false, level })));
});

test('each button of the home window opens the right window', () => {
  const raid = { map: 0, Boss: false, yx: false };
  const expectedWindows = [
    ['startGameBtn', 'MaoStartWindow', raid],
    ['levelBtn', 'MaoStartWindow', raid],
    ['yxGameBtn', 'MaoStartWindow', { ...raid, yx: true }],
    ['bossBtn', 'MaoBossSelectWindow', null],
    ['gunShopBtn', 'GunShopWnd', null],
    ['eqBtn', 'MaoEquipmentWindow', null],
    ['ktBtn', 'MaoBoxWindow', null],
    ['qdjjBtn', 'JiJiaWnd', null],
    ['skinBtn', 'MaoSkinWindow', null],
    ['catalogueBtn', 'MaoCatalogueWindow', null],
    ['flBtn0', 'BenefitWnd', { gift: 0 }],
    ['flBtn1', 'BenefitWnd', { gift: 1 }],
  ] as const;
  const openedWindows = expectedWindows.map(([button]) => {
    click(`MaoHomeWnd/${button}`);
    const name = windowNames().at(-1);
    const data = WindowMgr.Instance.topFullWindow?.uiOpenData;
    click(`${name}/${name === 'MaoStartWindow' ? 'backBtn' : 'closeBtn'}`);
    return [button, name, data];
  });
  expect(openedWindows).toEqual(expectedWindows);
});

test('buttons in the home window open other games', () => {
  const openedGames: string[] = [];
  const games = { fishBtn: 'launchRirUzav', godWpBtn: 'launchZezOzovud', moreGBtn: 'openGameList' };
  for (const [button, game] of Object.entries(games)) {
    const open = () => openedGames.push(game);
    addLaunch(game, { path: 'subpack2/fgui/DovaVev', bindAll() {}, open, skipsLoadingScreen: true });
    click(`MaoHomeWnd/${button}`);
    runFor(500);
  }
  expect(openedGames).toEqual(Object.values(games));
  click('MaoHomeWnd/closeBtn');
  runFor(500);
  expect(windowNames()).toEqual([]);
});

test('opening the start window restarts the music after a video has stopped it', () => {
  SoundMgr.instance.stopMusic();
  click('MaoHomeWnd/startGameBtn');
  expect(SoundMgr.instance.isPlaying('Dav/home')).toBe(true);
});

test('the shop offers the player more coins when they cannot afford an item', () => {
  const guns = sys_MaoGun.getArr().filter(({ GunType, Quality }) => !GunType && Quality <= 5);
  GameData.inst.CoinMao = guns[0]!.Price;
  click('MaoHomeWnd/gunShopBtn');
  const { view } = WindowMgr.Instance.getOpenWindow(GunShopWnd)!;
  expect([view.m_list.count, view.m_goodsInfo.text]).toEqual([guns.length, guns[0]!.Name]);
  click('GunShopWnd/buyBtn');
  expect(windowNames().at(-1)).toBe('MaoBuyAmountWindow');
  click('MaoBuyAmountWindow/okBtn');
  expect([GameData.inst.CoinMao, GameData.inst.getWarehouse(Goods_qx)]).toEqual([
    0,
    [{ type: Goods_qx, id: RIFLE, num: 1 }],
  ]);
  click('GunShopWnd/supplies');
  expect(view.m_list.count).toBe(6);
  click('GunShopWnd/xhList/子弹');
  click('GunShopWnd/buyBtn');
  expect(windowNames().at(-1)).toBe('MaoCoinWindow');
});

test('the player can equip and sell items from the warehouse', () => {
  const { inst } = GameData;
  inst.addWarehouse(Goods_bm, 1, 3);
  inst.addWarehouse(Goods_tk, 1, 1);
  inst.addWarehouse(Goods_qx, TROPHY, 1);
  click('MaoHomeWnd/eqBtn');
  const { view } = WindowMgr.Instance.getOpenWindow(MaoEquipmentWindow)!;
  const counts = ['all', 'guns', 'armour', 'loot', 'finest'].map((page) => {
    view.m_menu1.selectedPage = page;
    return view.m_list.count;
  });
  expect(counts).toEqual([3, 0, 1, 1, 1]);

  const [{ Name }] = [TableMgr.inst.sys_Helmet.getData(1)!];
  view.m_menu1.selectedPage = 'armour';
  click(`MaoEquipmentWindow/list/${Name}`);
  click('MaoGoodsActionWindow/eqBtn');
  const inTwoLines = Name.replace('[', '\n[');
  expect([inst.WearEq.HelmetID, view.m_tk.text, view.m_list.count]).toEqual([1, inTwoLines, 0]);
  click('MaoEquipmentWindow/tk');
  click('WornItemWnd/inCkBtn');
  expect([inst.WearEq.HelmetID, view.m_tk.text, view.m_list.count]).toEqual([0, '头盔', 1]);

  view.m_menu1.selectedPage = 'loot';
  const coins = inst.CoinMao;
  const loot = TableMgr.inst.sys_Goods.getData(1)!;
  click(`MaoEquipmentWindow/list/${loot.Name}`);
  click('MaoGoodsActionWindow/sellBtn');
  click('MaoSellWindow/okBtn');
  expect([inst.CoinMao, inst.getWarehouse(Goods_bm)[0]?.num]).toEqual([coins + loot.Price, 2]);
});

test("deleting the saved data resets the player's coins, map and gift", () => {
  click('MaoHomeWnd/giftBtn');
  GameData.inst.GameLevel = 3;
  home().view.m_zxBtn.visible = true;
  click('MaoHomeWnd/zxBtn');
  click('ClearAllWnd/noBtn');
  expect(GameData.inst.GameLevel).toBe(3);
  click('MaoHomeWnd/zxBtn');
  click('ClearAllWnd/yesBtn');
  runFor(1100);
  const { m_levelBtn, m_giftBtn, m_coin } = home().view;
  expect([m_coin.text, m_levelBtn.m_level.selectedIndex, m_giftBtn.m_type.selectedPage]).toEqual([
    '200000',
    0,
    'gun',
  ]);
});
