/*
 * Plays the home base of the Mao game through its windows: the tutorial hand, the home window, the
 * gun shop, the warehouse and the deletion of saved data. Every test begins with a new save, puts
 * coins, goods or equipment straight into `GameData.inst` where needed, then presses controls by
 * window and name. `followHandUntil` repeats the hand's suggestions until a condition holds, which
 * is how the tutorial tests reach a raid. Results are read from the saved data and the open views,
 * and many expected names, prices and counts come from the tables rather than from constants.
 */
import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MaoGun } from '#core/rows/dav';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { driver, runFor, stage } from '#engine';
import { GameData } from '#savedata/GameData';
import { addLaunch } from '#shell/launch/launch';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, clickFirstAvailable, tapAt } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import { Camp } from '../../../src/games/mao/base/camp/Camp.ts';
import { GunShopWnd } from '../../../src/games/mao/base/GunShopWnd.ts';
import { MaoEquipmentWindow } from '../../../src/games/mao/base/MaoEquipmentWindow.ts';
import { MaoHomeWnd } from '../../../src/games/mao/base/MaoHomeWnd.ts';
import { MaoStartWindow } from '../../../src/games/mao/base/MaoStartWindow.ts';
import content from '../../../src/games/mao/content/dovaVev.ts';
import { GoodsType } from '../../../src/games/mao/goods/GoodsType.ts';
import { GunType, TOP_ORDINARY_QUALITY } from '../../../src/games/mao/goods/guns.ts';
import { SoldierView } from '../../../src/games/mao/raid/actors/SoldierView.ts';
import { MaoBattleWindow } from '../../../src/games/mao/raid/MaoBattleWindow.ts';
import '../../../src/games/mao/launch.ts';
import { answerWindow } from './maoHero.ts';

const RIFLE = 1;
const BEST_GUN = 189;
/** A gun that only a boss drops. */
const TROPHY_GUN = 344;
const NEXT_GIFT_DELAY_MS = 5100;
/**
 * Read when the module loads, before any `startGame`. The rows picked further down, such as
 * `tradeGood` and `riflesForSale`, need the tables to be filled by then.
 */
const { sys_Drug, sys_Goods, sys_Helmet, sys_MaoBullet, sys_MaoGun } = TableMgr.inst;

beforeEach(() => startGame('Mao', content));

const game = () => GameData.inst;
const home = () => WindowMgr.Instance.getOpenWindow(MaoHomeWnd)!;
const windowNames = () => driver.windows();
const isRaidOpen = () => WindowMgr.Instance.getOpenWindow(MaoBattleWindow) !== undefined;

// ---- The hand that shows new players what to do

/** Presses what the hand points to and answers small windows until the condition is met. */
function followHandUntil(isDone: () => boolean): void {
  // The limit of 80 rounds, 88 seconds of game time, stops the loop if the hand leads in circles;
  // the check after the loop then fails the test.
  for (let taps = 0; taps < 80 && !isDone(); taps++) {
    runFor(1100);
    // The order matters: a small window is answered first, the hand is followed only if there was
    // none, and if there is no hand either, the topmost window is closed so that the next round
    // can go on.
    if (!answerWindow() && !tapWhereHandPoints()) click(`${windowNames().at(-1)}/closeBtn`);
  }
  expect(isDone()).toBe(true);
}

/** Follows the hand into a raid and goes home at once. Returns the cat's gun, and whether it had bullets in the raid. */
function followHandIntoRaid() {
  followHandUntil(isRaidOpen);
  // Read before going home, while the gun still shows the state of the raid. Without a gun, the
  // name is undefined and `hasBullets` is false.
  const { GunData: gun, rounds = 0 } = game().WearEq.Gun_1 ?? {};
  EventBus.Send(EventNames.MVC_Mao_GO_HOME);
  return { gun: gun?.Name, hasBullets: rounds > 0 };
}

test('the tutorial leads a new player into a raid with a loaded gun, and then to using and selling loot', () => {
  followHandUntil(isRaidOpen);
  expect(game().WearEq.Gun_1?.ID).toBe(RIFLE);
  const { Bullet: bulletId, Magazine: magazineSize } = sys_MaoGun.getData(RIFLE)!;
  expect(game().getPackage(GoodsType.Bullet, bulletId)).toBeGreaterThan(magazineSize);

  // The player finds a trade good and a helmet in the raid, and brings them home.
  const [tradeGoodId, helmetId] = [1, 1];
  game().addMaoGoodsToPackage(GoodsType.TradeGood, tradeGoodId, 1);
  game().addMaoGoodsToPackage(GoodsType.Helmet, helmetId, 1);
  EventBus.Send(EventNames.MVC_Mao_GO_HOME);
  const coinsBeforeSale = game().CoinMao;

  // The hand has to lead to the helmet as well as to the sale: the loop ends once the coins rise,
  // and by then the helmet must be worn.
  followHandUntil(() => game().CoinMao > coinsBeforeSale);

  expect(game().WearEq.HelmetID).toBe(helmetId);
});

test('the tutorial sends a player into a raid without bullets only if they have no coins and no loot', () => {
  game().CoinMao = 0;
  game().wearEq(GoodsType.Weapon, RIFLE);
  expect(followHandIntoRaid().hasBullets).toBe(false);

  // One trade good is all that the test adds. It has to be sold for the bullets, so the warehouse
  // must hold no trade goods afterwards.
  game().addWarehouse(GoodsType.TradeGood, 3, 1);
  expect(followHandIntoRaid().hasBullets).toBe(true);
  expect(game().getWarehouse(GoodsType.TradeGood)).toEqual([]);
});

/** Without this, the hand leads players without a gun to a gift that contains one. */
function markGunGiftAsCollected(): void {
  const giftWithGun = 0;
  game().addGift(giftWithGun);
}

/** Returns the gun that does the most damage if the player spends all coins on it and its bullets. */
function strongestGunFor(coins: number): MaoGun {
  // Damage beyond this counts for nothing, so all guns that reach 9000 are equally good. Ties go
  // to the gun that comes first in the table, because `reduce` replaces the best one only by a
  // strictly better one.
  const maxUsefulDamage = 9000;
  const bulletPrice = sys_MaoBullet.getData(1)!.Price;
  // Bullets are bought with what is left after the gun. With invented numbers: 3000 coins, a gun
  // for 1000 and bullets at 10 leave 200 bullets; at 20 damage each that makes 4000, at 60 it
  // would be 12,000 and is cut to 9000.
  const damageOf = ({ Price, Atk }: MaoGun) =>
    Math.min(maxUsefulDamage, Math.floor((coins - Price) / bulletPrice) * Atk);
  // `reduce` has no start value, so the coins must be enough for at least one gun of quality 0;
  // otherwise it throws.
  return sys_MaoGun
    .getArr()
    .filter(({ Price, Quality }) => Price <= coins && Quality === 0)
    .reduce((best, gun) => (damageOf(gun) > damageOf(best) ? gun : best));
}

test.each([
  { coins: 3000, hasBullets: false },
  { coins: 25_000, hasBullets: true },
  { coins: 90_000, hasBullets: true },
])(
  'with $coins coins, the tutorial leads the player to the strongest affordable gun',
  ({ coins, hasBullets }) => {
    markGunGiftAsCollected();
    game().CoinMao = coins;

    expect(followHandIntoRaid()).toEqual({ gun: strongestGunFor(coins).Name, hasBullets });
  },
);

test('the tutorial leads the player to equip a gun that is already in the bag', () => {
  markGunGiftAsCollected();
  game().addPackage(GoodsType.Weapon, BEST_GUN, 1, 0);

  expect(followHandIntoRaid().gun).toBe(sys_MaoGun.getData(BEST_GUN)!.Name);
});

// ---- The home window

test('the start window warns the player about missing equipment before a boss raid', () => {
  // Opens the start window of a boss raid, reads the text while the window is still open, and goes
  // back home, so it can be called again after each change of equipment.
  const warning = () => {
    click('MaoHomeWnd/bossBtn0');
    const { text } = WindowMgr.Instance.getOpenWindow(MaoStartWindow)!.view.m_warning;
    click('MaoStartWindow/backBtn');
    return text;
  };
  const [bullet, bestMedicalKit, heavyHelmet, heavyArmour] = [1, 5, 42, 42];

  // Each step below supplies what the last warning asked for, which uncovers the next one: gun,
  // bullets, helmet and armour, medical kits, and at last a stronger gun. The steps must keep to
  // the order in which the window raises its warnings.
  expect(warning()).toContain('没有枪');

  game().wearEq(GoodsType.Weapon, RIFLE);
  expect(warning()).toContain('子弹不够');

  game().addMaoGoodsToPackage(GoodsType.Bullet, bullet, 300);
  expect(warning()).toContain('头盔和护甲');

  game().wearEq(GoodsType.Helmet, heavyHelmet);
  game().wearEq(GoodsType.Armour, heavyArmour);
  expect(warning()).toContain('医疗包');

  game().addMaoGoodsToPackage(GoodsType.Drug, bestMedicalKit, 3);
  expect(warning()).toContain('火力更猛的枪');

  game().wearEq(GoodsType.Weapon, BEST_GUN);
  expect(warning()).toBe('');
});

test('only the first gift that the player collects contains a gun', () => {
  const startCoins = game().CoinMao;
  const [firstGiftCoins, laterGiftCoins] = [500_000, 1_000_000];

  click('MaoHomeWnd/giftBtn');
  expect(game().CoinMao).toBe(startCoins + firstGiftCoins);
  expect(game().WearEq.Gun_1?.ID).toBe(RIFLE);

  // Only the first gift is worth 500,000; each later one adds 1,000,000, so after three gifts the
  // player has 2,500,000 more than at the start.
  for (const laterGiftCount of [1, 2]) {
    expect(home().view.m_giftBtn.visible).toBe(false);
    runFor(NEXT_GIFT_DELAY_MS);
    click('MaoHomeWnd/giftBtn');
    expect(game().CoinMao).toBe(startCoins + firstGiftCoins + laterGiftCount * laterGiftCoins);
  }
  expect(game().WearEq.Gun_2).toBeFalsy();
});

test('the cat in the base walks to the point that the player presses', () => {
  const { m_mao: cat, owner: map } = home().view.m_homeMap.getScript(Camp)!;
  const { x: startX, y } = cat;
  const distance = 400;

  // `tapAt` expects a point on the stage, but the cat's position is in the coordinates of the map.
  tapAt(map.convertPointTo(stage, { x: startX + distance, y }));
  runFor(400);
  // The walk of 400 takes about 800 ms, so half the time means half the way. A precision of -1
  // accepts anything less than 5 away from 200.
  expect(cat.x - startX).toBeCloseTo(distance / 2, -1);

  runFor(500);
  expect({ x: cat.x, y: cat.y }).toEqual({ x: startX + distance, y });
});

test('the soldiers are in the base only while the player is at home', () => {
  const map = home().view.m_homeMap;
  expect(map.childrenOf(SoldierView)).toHaveLength(20);

  EventBus.Send(EventNames.MVC_Mao_GAME_START);
  expect(map.childrenOf(SoldierView)).toHaveLength(0);

  EventBus.Send(EventNames.MVC_Mao_GO_HOME);
  expect(map.childrenOf(SoldierView)).toHaveLength(20);
});

test('the home window shows the map that the player has selected', () => {
  click('MaoHomeWnd/levelBtn');
  click('MaoStartWindow/map2');
  click('MaoStartWindow/backBtn');
  expect(game().GameLevel).toBe(2);
  expect(home().view.m_levelBtn.m_level.selectedIndex).toBe(2);
});

test('each button of the home window opens the right window', () => {
  game().GameLevel = 2;
  const raid = { map: 2, Boss: false, yx: false };
  const nightRaid = { ...raid, yx: true };
  const bossRaid = (level: number) => ({ ...raid, Boss: true, level });
  // The levels of boss buttons 0 to 3 are 2, 3, 5 and 6, so they don't simply follow the button's
  // number. All raids carry map 2, the one selected above.
  const windowsByButton = {
    startGameBtn: { name: 'MaoStartWindow', data: raid },
    levelBtn: { name: 'MaoStartWindow', data: raid },
    yxGameBtn: { name: 'MaoStartWindow', data: nightRaid },
    bossBtn0: { name: 'MaoStartWindow', data: bossRaid(2) },
    bossBtn1: { name: 'MaoStartWindow', data: bossRaid(3) },
    bossBtn2: { name: 'MaoStartWindow', data: bossRaid(5) },
    bossBtn3: { name: 'MaoStartWindow', data: bossRaid(6) },
    bossBtn: { name: 'MaoBossSelectWindow', data: null },
    gunShopBtn: { name: 'GunShopWnd', data: null },
    eqBtn: { name: 'MaoEquipmentWindow', data: null },
    ktBtn: { name: 'MaoBoxWindow', data: null },
    qdjjBtn: { name: 'JiJiaWnd', data: null },
    skinBtn: { name: 'MaoSkinWindow', data: null },
    catalogueBtn: { name: 'MaoCatalogueWindow', data: null },
    flBtn0: { name: 'BenefitWnd', data: { gift: 0 } },
    flBtn1: { name: 'BenefitWnd', data: { gift: 1 } },
  };

  for (const [button, expectedWindow] of Object.entries(windowsByButton)) {
    click(`MaoHomeWnd/${button}`);
    const name = windowNames().at(-1);
    const data = WindowMgr.Instance.topFullWindow?.uiOpenData;
    expect({ name, data }, button).toEqual(expectedWindow);
    // The next press needs the home window on top again. The opened window may have either a close
    // button or a back button.
    clickFirstAvailable('closeBtn', 'backBtn');
  }
});

test('the player can start a raid on a boss from the list of bosses', () => {
  click('MaoHomeWnd/bossBtn');
  click('MaoBossSelectWindow/list/BossItem');

  expect(windowNames().at(-1)).toBe('MaoStartWindow');
});

test('buttons in the home window open other games', () => {
  const gamesByButton = { fishBtn: 'launchRirUzav', godWpBtn: 'launchZezOzovud', moreGBtn: 'openGameList' };
  const openedGames: string[] = [];
  // Registers a launcher under the game's name that only notes the call, so the real game isn't
  // started. It has to be in place before the button is pressed.
  const replaceGame = (name: string) => {
    const open = () => openedGames.push(name);
    addLaunch(name, { path: 'subpack2/fgui/DovaVev', bindAll() {}, open, skipsLoadingScreen: true });
  };

  for (const [button, name] of Object.entries(gamesByButton)) {
    replaceGame(name);
    click(`MaoHomeWnd/${button}`);
    runFor(500);
  }

  expect(openedGames).toEqual(Object.values(gamesByButton));
});

test('the close button of the home window leaves the game', () => {
  click('MaoHomeWnd/closeBtn');
  runFor(500);
  expect(windowNames()).toEqual([]);
});

test('opening the start window restarts the music after a video has stopped it', () => {
  SoundMgr.instance.stopMusic();
  click('MaoHomeWnd/startGameBtn');
  expect(SoundMgr.instance.isPlaying('Dav/home')).toBe(true);
});

// ---- The shop and the warehouse

const riflesForSale = sys_MaoGun
  .getArr()
  .filter((gun) => gun.GunType === GunType.Gun_tj && gun.Quality <= TOP_ORDINARY_QUALITY);

test('the weapon shop first lists rifles, and its page of supplies first lists drugs', () => {
  click('MaoHomeWnd/gunShopBtn');
  const { m_list } = WindowMgr.Instance.getOpenWindow(GunShopWnd)!.view;
  expect(m_list.count).toBe(riflesForSale.length);

  click('GunShopWnd/supplies');
  expect(m_list.count).toBe(sys_Drug.getArr().length);
});

test('the player can buy the first gun of the shop', () => {
  const [firstRifle] = riflesForSale;
  // The player has exactly the price of one gun, so a balance of 0 shows that it was charged once
  // and in full.
  game().CoinMao = firstRifle!.Price;

  click('MaoHomeWnd/gunShopBtn');
  // Nothing has been clicked in the list: the first gun is selected as soon as the shop opens.
  expect(WindowMgr.Instance.getOpenWindow(GunShopWnd)!.view.m_goodsInfo.text).toBe(firstRifle!.Name);
  click('GunShopWnd/buyBtn');
  click('MaoBuyAmountWindow/okBtn');

  expect({ coins: game().CoinMao, storedGuns: game().getWarehouse(GoodsType.Weapon) }).toEqual({
    coins: 0,
    storedGuns: [{ type: GoodsType.Weapon, id: firstRifle!.ID, num: 1 }],
  });
});

test('the shop offers the player more coins when they cannot afford an item', () => {
  game().CoinMao = 0;
  click('MaoHomeWnd/gunShopBtn');

  click('GunShopWnd/supplies');
  const bulletsTab = 'GunShopWnd/xhList/子弹';
  click(bulletsTab);
  click('GunShopWnd/buyBtn');

  expect(windowNames().at(-1)).toBe('MaoCoinWindow');
});

const tradeGood = sys_Goods.getData(1)!;
const helmet = sys_Helmet.getData(1)!;
const rareGun = sys_MaoGun.getData(TROPHY_GUN)!;

/** Opens the warehouse with three trade goods, a helmet and a rare gun. */
function openFilledWarehouse() {
  game().addWarehouse(GoodsType.TradeGood, tradeGood.ID, 3);
  game().addWarehouse(GoodsType.Helmet, helmet.ID, 1);
  game().addWarehouse(GoodsType.Weapon, rareGun.ID, 1);
  click('MaoHomeWnd/eqBtn');
  return WindowMgr.Instance.getOpenWindow(MaoEquipmentWindow)!.view;
}

test('each page of the warehouse lists only its own kind of goods', () => {
  const view = openFilledWarehouse();
  const goodsOn = (page: string) => {
    view.m_menu1.selectedPage = page;
    return view.m_list.rows.map(({ name }) => name);
  };

  expect(goodsOn('all')).toEqual([tradeGood.Name, helmet.Name, rareGun.Name]);
  expect(goodsOn('loot')).toEqual([tradeGood.Name]);
  expect(goodsOn('finest')).toEqual([rareGun.Name]);
  // These two pages open with their first category: rifles and helmets. The rare gun is no rifle.
  expect(goodsOn('guns')).toEqual([]);
  expect(goodsOn('armour')).toEqual([helmet.Name]);
});

test('the player can equip a helmet from the warehouse and take it off', () => {
  const view = openFilledWarehouse();
  view.m_menu1.selectedPage = 'armour';
  // The slot breaks the line before the bracket: a name like `Cap[2]` is shown as `Cap` and, below
  // it, `[2]`.
  const nameInTwoLines = helmet.Name.replace('[', '\n[');
  const state = () => ({
    wornHelmet: game().WearEq.HelmetID,
    slotText: view.m_tk.text,
    storedHelmets: view.m_list.count,
  });

  click(`MaoEquipmentWindow/list/${helmet.Name}`);
  click('MaoGoodsActionWindow/eqBtn');
  // The list shows only helmets on this page, so 0 means that the worn one has left the warehouse.
  expect(state()).toEqual({ wornHelmet: helmet.ID, slotText: nameInTwoLines, storedHelmets: 0 });

  click('MaoEquipmentWindow/tk');
  click('WornItemWnd/inCkBtn');
  expect(state()).toEqual({ wornHelmet: 0, slotText: '头盔', storedHelmets: 1 });
});

test('the player can sell loot from the warehouse', () => {
  const view = openFilledWarehouse();
  view.m_menu1.selectedPage = 'loot';
  const storedCount = () => game().getWarehouse(GoodsType.TradeGood)[0]!.num;
  const [coinsBefore, storedBefore] = [game().CoinMao, storedCount()];

  click(`MaoEquipmentWindow/list/${tradeGood.Name}`);
  click('MaoGoodsActionWindow/sellBtn');
  // The amount isn't changed, so the window sells one piece: the stock goes from 3 to 2 and the
  // coins rise by one price.
  click('MaoSellWindow/okBtn');

  expect({ coins: game().CoinMao, stored: storedCount() }).toEqual({
    coins: coinsBefore + tradeGood.Price,
    stored: storedBefore - 1,
  });
});

test("deleting the saved data resets the player's coins, map and gift", () => {
  const startCoins = game().CoinMao;
  click('MaoHomeWnd/giftBtn');
  game().GameLevel = 3;
  // The button is hidden on most platforms.
  home().view.m_zxBtn.visible = true;

  // Declining comes first: map 3 and the coins of the gift must survive, which also proves that
  // there is something to reset in the second round.
  click('MaoHomeWnd/zxBtn');
  click('ClearAllWnd/noBtn');
  expect(game().GameLevel).toBe(3);
  expect(game().CoinMao).toBeGreaterThan(startCoins);

  click('MaoHomeWnd/zxBtn');
  click('ClearAllWnd/yesBtn');
  runFor(1100);
  const { m_levelBtn, m_giftBtn, m_coin } = home().view;
  const typeOfFirstGift = 'gun';
  expect({
    coins: m_coin.text,
    map: m_levelBtn.m_level.selectedIndex,
    gift: m_giftBtn.m_type.selectedPage,
  }).toEqual({ coins: `${startCoins}`, map: 0, gift: typeOfFirstGift });
});
