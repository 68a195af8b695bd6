/*
 * Tests what a Mao player can collect: the catalogue of goods, reward boxes, skins, the mecha and
 * daily gifts. Windows are opened directly instead of through the home window, and a test sets the
 * coins, pieces or box level it needs before opening one. Presses then change `GameData.inst`, and
 * the view's controllers, such as the box state, show the page that belongs to the new state.
 * Tests that measure random results call `seedRandom` first, so every run draws the same numbers.
 */
import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { runFor, seedRandom, stage } from '#engine';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click, runUntilPressable, tapAt } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/mao/content/dovaVev.ts';
import { BenefitWnd } from '../../../src/games/mao/goods/collection/BenefitWnd.ts';
import { foundBoxLevel, getBoxLevel, rollBoxReward } from '../../../src/games/mao/goods/collection/box.ts';
import { MAX_BOX_LEVEL, RewardGL } from '../../../src/games/mao/goods/collection/boxOdds.ts';
import { JiJiaWnd } from '../../../src/games/mao/goods/collection/JiJiaWnd.ts';
import { MaoBoxWindow } from '../../../src/games/mao/goods/collection/MaoBoxWindow.ts';
import { MaoCatalogueWindow } from '../../../src/games/mao/goods/collection/MaoCatalogueWindow.ts';
import { MaoSkinWindow } from '../../../src/games/mao/goods/collection/MaoSkinWindow.ts';
import { skinNames } from '../../../src/games/mao/goods/collection/skinNames.ts';
import { isMelee } from '../../../src/games/mao/goods/guns.ts';
import { MaoCoinWindow } from '../../../src/games/mao/goods/MaoCoinWindow.ts';
import { MaoConst } from '../../../src/games/mao/goods/MaoConst.ts';
import '../../../src/games/mao/launch.ts';

beforeEach(() => startGame('Mao', content));

/**
 * Bound, because a method taken out of its object would lose `this`.
 */
const open = WindowMgr.Instance.openWindow.bind(WindowMgr.Instance);
const game = () => GameData.inst;

test('the catalogue lists as many goods in each category as there are in the tables', () => {
  const tables = TableMgr.inst;
  const { m_menuList: categories, m_itemList: goods } = open(MaoCatalogueWindow).view;

  // Selects one category after another through the menu's own handler. The one list of goods is
  // filled anew each time, so its count must be read at once. Guns and accessories have one menu
  // entry for each type: types [2, 1, 2] would give the counts [1, 2].
  const listedCounts = categories.rows.map((tab, category) => {
    categories.onClickRow?.(tab, category);
    return goods.count;
  });

  /** Returns how often each type occurs, in the order of the types. */
  const countEach = (types: readonly number[]) =>
    [...new Set(types)].sort().map((type) => types.filter((other) => other === type).length);
  // The catalogue leaves out melee weapons.
  const guns = tables.sys_MaoGun.getArr().filter((gun) => !isMelee(gun));
  // In the order of the menu.
  expect(listedCounts).toEqual([
    tables.sys_Goods.length,
    ...countEach(guns.map(({ GunType }) => GunType)),
    tables.sys_Helmet.length,
    tables.sys_Clothing.length,
    tables.sys_Package.length,
    ...countEach(tables.sys_Accessory.getArr().map(({ AccessoryType }) => AccessoryType)),
    tables.sys_Drug.length,
    tables.sys_MaoBullet.length,
  ]);
});

// ---- Reward boxes

test('the player can pay for a reward box, and watch videos to upgrade it to the highest level', () => {
  game().CoinMao = MaoConst.KanTanCoin;
  const { view } = open(MaoBoxWindow);
  const { m_c1: boxState, m_box } = view;
  const level = () => m_box.m_level.selectedIndex;
  const watchVideoForNextLevel = () => click('MaoBoxWindow/upBoxBtn');

  click('MaoBoxWindow/ktBtn');
  expect({ coins: game().CoinMao, boxState: boxState.selectedPage }).toEqual({ coins: 0, boxState: 'found' });

  // A found box has a random level from 0 to 3, so the number of videos is worked out from it: one
  // press for each missing level.
  for (let levelsLeft = MAX_BOX_LEVEL - level(); levelsLeft > 0; levelsLeft--) watchVideoForNextLevel();
  expect({ level: level(), boxState: boxState.selectedPage }).toEqual({
    level: MAX_BOX_LEVEL,
    boxState: 'top',
  });
});

test('a double tap on the price buys a reward box, but does not open it', () => {
  game().CoinMao = MaoConst.KanTanCoin;
  const { m_c1: boxState, m_ktBtn } = open(MaoBoxWindow).view;
  // The position is used for raw taps below, so the button must be in place first.
  runUntilPressable('MaoBoxWindow/ktBtn');
  const { x, y } = m_ktBtn.middleIn(stage);
  // The button that opens the box appears here.
  const rightPartOfPrice = { x: x + 100, y };

  tapAt(rightPartOfPrice, 50);
  // The gap is short enough for the second tap to hit whatever has just appeared there. If that
  // tap opened the box, the page would be back at 'none'.
  runFor(100);
  tapAt(rightPartOfPrice, 50);

  expect(boxState.selectedPage).toBe('found');
});

test('a video doubles the mecha pieces in the best reward box', () => {
  const piecesInBox = 5;
  // Set before the window opens, so there is a box to open without paying for one.
  foundBoxLevel.value = MAX_BOX_LEVEL;
  const { view } = open(MaoBoxWindow);

  click('MaoBoxWindow/openBtn');
  expect({ pieces: game().pieceNum, page: view.m_c1.selectedPage }).toEqual({
    pieces: piecesInBox,
    page: 'none',
  });

  click('MaoBoxRewardWindow/dbBtn');
  // The first 5 pieces were credited when the box was opened; the video adds another 5, which
  // makes 10.
  expect(game().pieceNum).toBe(2 * piecesInBox);
});

test('the player is offered coins when they cannot pay for a reward box', () => {
  // One coin below the price is the closest failing case; the tests above pay with exactly the
  // price.
  game().CoinMao = MaoConst.KanTanCoin - 1;
  const { m_c1: boxState } = open(MaoBoxWindow).view;

  click('MaoBoxWindow/ktBtn');

  expect(boxState.selectedPage).toBe('none');
  expect(WindowMgr.Instance.getOpenWindow(MaoCoinWindow)).toBeDefined();
});

test('a newly found reward box has one of the four lowest levels', () => {
  seedRandom(7);
  const foundLevels = new Set(Array.from({ length: 2000 }, getBoxLevel));
  // Checks both directions: no level above 3 is drawn, and none of the four is missing from the
  // 2000 draws.
  expect([...foundLevels].sort()).toEqual([0, 1, 2, 3]);
});

test('reward boxes contain items of each quality as often as the published chances say', () => {
  const boxCount = 2000;
  // Allows for chance: at a true chance of 50 per cent, the standard deviation over 2000 boxes is
  // about 1.1 percentage points, so 4 is more than three times as much.
  const maxDifferencePercent = 4;
  seedRandom(7);
  /** Returns how often boxes contain each quality, and at last mecha pieces, in per cent. */
  const measureChances = (level: number) => {
    const rewards = Array.from({ length: boxCount }, () => rollBoxReward(level));
    // A reward of mecha pieces has no quality, so it is counted under undefined. That entry must
    // stay last to match the order of the chances in `RewardGL`.
    const qualities = [0, 1, 2, 3, 4, 5, undefined];
    return qualities.map(
      (quality) => (100 * rewards.filter((reward) => reward?.data.Quality === quality).length) / boxCount,
    );
  };

  for (const [level, chances] of RewardGL.entries()) {
    const measuredChances = measureChances(level);
    // Compares by position: entry 0 of both lists is quality 0. For example, 90 of 2000 boxes are
    // 4.5 per cent, which still fits a published 5.
    const differences = chances.map((chance, i) => Math.abs(measuredChances[i]! - chance));
    expect(Math.max(...differences), `level ${level}`).toBeLessThanOrEqual(maxDifferencePercent);
    expect(chances.reduce((sum, chance) => sum + chance)).toBe(100);
  }
});

// ---- Skins

/** The tabs above the list of skins. */
const SkinTab = { all: 0, owned: 1, missing: 2 } as const;

/** Opens the skin shop with enough coins for one skin. */
function openSkinShop() {
  game().CoinMao = MaoConst.SkinCoin;
  const { view } = open(MaoSkinWindow);
  // Skins are numbered from 1, rows from 0.
  const pressSkin = (skin: number) => view.m_list.onClickRow?.(view, skin - 1);
  return { view, pressSkin };
}

test('the player can buy a skin for coins and another one for a video', () => {
  const { view, pressSkin } = openSkinShop();
  const [skinForVideo, skinForCoins] = [3, 9];
  // As long as no skin is selected, there is nothing to buy.
  expect(view.m_offer.selectedPage).toBe('owned');

  pressSkin(skinForCoins);
  click('MaoSkinWindow/coinBtn');
  pressSkin(skinForVideo);
  click('MaoSkinWindow/videoBtn');

  // The skins are listed in the order of buying, 9 before 3, and buying doesn't put one on, so the
  // worn skin stays 0.
  expect({
    coins: game().CoinMao,
    ownedSkins: game().getSkinMao(),
    wornSkin: game().wearSkinMao,
  }).toEqual({ coins: 0, ownedSkins: [skinForCoins, skinForVideo], wornSkin: 0 });
});

test('the player can put on and take off an owned skin by pressing it', () => {
  const skin = 9;
  game().addSkinMao(skin);
  const { pressSkin } = openSkinShop();
  const wornSkins: number[] = [];
  // The array also serves as the owner of the subscription. Each event notes the skin worn at that
  // moment: 9 after the first press, 0 for none after the second.
  EventBus.On(EventNames.MVC_Wear_EQ, wornSkins, () => wornSkins.push(game().wearSkinMao));

  pressSkin(skin);
  pressSkin(skin);

  expect(wornSkins).toEqual([skin, 0]);
});

test('the skin shop lists owned and missing skins on separate tabs', () => {
  for (const skin of [3, 9]) game().addSkinMao(skin);
  const { view } = openSkinShop();

  view.m_has.selectedIndex = SkinTab.owned;
  expect(view.m_list.count).toBe(2);

  view.m_has.selectedIndex = SkinTab.missing;
  expect(view.m_list.count).toBe(skinNames.length - 2);
});

test('the skin shop explains how to put on a skin that the player has just bought', () => {
  const { view, pressSkin } = openSkinShop();
  // No skin is owned yet, so this tab still lists them all and row 8 is skin 9, as `pressSkin`
  // assumes.
  view.m_has.selectedIndex = SkinTab.missing;
  pressSkin(9);

  click('MaoSkinWindow/coinBtn');
  expect(view.m_hint.text).toContain('在“已拥有”里');

  view.m_has.selectedIndex = SkinTab.owned;
  expect(view.m_hint.text).toContain('再点一次');
});

// ---- The mecha and gifts

const PIECES_FOR_MECHA = 100;
const BUILD_BUTTON = 'JiJiaWnd/zzBtn';

test('a player with too few pieces for the mecha is sent to the reward boxes', () => {
  // 99 pieces are the largest number that isn't enough.
  game().pieceNum = PIECES_FOR_MECHA - 1;
  open(JiJiaWnd);

  click(BUILD_BUTTON);
  click('MaoPiecesNeededWindow/okBtn');

  expect(WindowMgr.Instance.topFullWindow).toBeInstanceOf(MaoBoxWindow);
});

test('with 100 pieces, the player can build the mecha, put it on and take it off', () => {
  const takeOffButton = 'JiJiaWnd/tdBtn';
  game().pieceNum = PIECES_FOR_MECHA;
  open(JiJiaWnd);

  click(BUILD_BUTTON);
  click('JiJiaWnd/wearBtn');
  // Building the mecha doesn't use up the pieces.
  expect({ isBuilt: game().hasJJ, isWorn: game().wearJJ, pieces: game().pieceNum }).toEqual({
    isBuilt: true,
    isWorn: true,
    pieces: PIECES_FOR_MECHA,
  });

  click(takeOffButton);
  expect(game().wearJJ).toBe(false);
});

test('the player can collect each daily gift only once a day', () => {
  const [smallGift, largeGift] = [0, 1] as const;
  const coinsBefore = game().CoinMao;
  const { m_c2: giftState } = open(BenefitWnd, { gift: largeGift }).view;

  click('BenefitWnd/okBtn');

  expect({ coins: game().CoinMao, giftState: giftState.selectedPage }).toEqual({
    coins: coinsBefore + 1_000_000,
    giftState: 'taken',
  });
  // The gifts are tracked separately: taking the large one leaves the small one available.
  expect({ small: game().canGetGift(smallGift), large: game().canGetGift(largeGift) }).toEqual({
    small: true,
    large: false,
  });
});
