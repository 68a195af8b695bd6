import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { seedRandom } from '#engine';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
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
import { accessoryNames, gunTypeNames } from '../../../src/games/mao/goods/guns.ts';
import { MaoCoinWindow } from '../../../src/games/mao/goods/MaoCoinWindow.ts';
import { MaoConst } from '../../../src/games/mao/goods/MaoConst.ts';
import '../../../src/games/mao/launch.ts';

beforeEach(() => startGame('Mao', content));

const open = WindowMgr.Instance.openWindow.bind(WindowMgr.Instance);
const game = () => GameData.inst;

test('the catalogue lists all goods of each category', () => {
  const { inst: tables } = TableMgr;
  const { view } = open(MaoCatalogueWindow);
  const listedCounts = Array.from({ length: view.m_menuList.count }, (_, category) => {
    view.m_menuList.onClickRow?.(view, category);
    return view.m_itemList.count;
  });

  const guns = tables.sys_MaoGun.getArr();
  const accessories = tables.sys_Accessory.getArr();
  expect(listedCounts).toEqual([
    tables.sys_Goods.getArr().length,
    ...gunTypeNames.map((_name, type) => guns.filter(({ GunType }) => GunType === type).length),
    tables.sys_Helmet.getArr().length,
    tables.sys_Clothing.getArr().length,
    tables.sys_Package.getArr().length,
    ...accessoryNames.map(
      (_name, type) => accessories.filter(({ AccessoryType }) => AccessoryType === type).length,
    ),
    tables.sys_Drug.getArr().length,
    tables.sys_MaoBullet.getArr().length,
  ]);
});

// ---- Reward boxes

test('the player can watch videos to upgrade a reward box to the highest level', () => {
  game().CoinMao = MaoConst.KanTanCoin;
  const { view } = open(MaoBoxWindow);
  const { m_level: boxLevel } = view.m_box;

  click('MaoBoxWindow/ktBtn');
  expect({ coins: game().CoinMao, page: view.m_c1.selectedPage }).toEqual({ coins: 0, page: 'found' });

  for (let level = boxLevel.selectedIndex; level < MAX_BOX_LEVEL; level++) click('MaoBoxWindow/upBoxBtn');
  expect({ level: boxLevel.selectedIndex, page: view.m_c1.selectedPage }).toEqual({
    level: MAX_BOX_LEVEL,
    page: 'top',
  });
});

test('a video doubles the mecha pieces in the best reward box', () => {
  const piecesInBox = 5;
  foundBoxLevel.value = MAX_BOX_LEVEL;
  const { view } = open(MaoBoxWindow);

  click('MaoBoxWindow/openBtn');
  expect({ pieces: game().pieceNum, page: view.m_c1.selectedPage }).toEqual({
    pieces: piecesInBox,
    page: 'none',
  });

  click('MaoBoxRewardWindow/dbBtn');
  expect(game().pieceNum).toBe(2 * piecesInBox);
});

test('the player is offered coins when they cannot pay for a reward box', () => {
  game().CoinMao = MaoConst.KanTanCoin - 1;
  const { view } = open(MaoBoxWindow);

  click('MaoBoxWindow/ktBtn');

  expect(view.m_c1.selectedPage).toBe('none');
  expect(WindowMgr.Instance.getOpenWindow(MaoCoinWindow)).toBeDefined();
});

test('a newly found reward box has one of the four lowest levels', () => {
  seedRandom(7);
  const foundLevels = new Set(Array.from({ length: 2000 }, getBoxLevel));
  expect([...foundLevels].sort()).toEqual([0, 1, 2, 3]);
});

test('reward boxes contain items of each quality as often as the published chances say', () => {
  const boxCount = 2000;
  const maxDifferencePercent = 4;
  /** Mecha pieces come after the six qualities. */
  const mechaPieces = 6;
  seedRandom(7);

  for (const [level, chances] of RewardGL.entries()) {
    expect(chances.reduce((sum, chance) => sum + chance)).toBe(100);

    const qualities = Array.from(
      { length: boxCount },
      () => rollBoxReward(level)?.data.Quality ?? mechaPieces,
    );
    for (const [quality, chance] of chances.entries()) {
      const percent = (100 * qualities.filter((each) => each === quality).length) / boxCount;
      const difference = Math.abs(percent - chance);
      expect(difference, `level ${level}, quality ${quality}`).toBeLessThanOrEqual(maxDifferencePercent);
    }
  }
});

// ---- Skins

/** The tabs above the list of skins. */
const SkinTab = { all: 0, owned: 1, missing: 2 } as const;

/** Opens the skin shop with enough coins for one skin. */
function openSkinShop() {
  game().CoinMao = MaoConst.SkinCoin;
  const { view } = open(MaoSkinWindow);
  const pressRow = (row: number) => view.m_list.onClickRow?.(view, row);
  return { view, pressRow };
}

test('the player can put on and take off a bought skin by pressing it', () => {
  const { pressRow } = openSkinShop();
  const skin = 9;
  const wornSkins: number[] = [];
  EventBus.On(EventNames.MVC_Wear_EQ, wornSkins, () => wornSkins.push(game().wearSkinMao));

  pressRow(skin - 1);
  click('MaoSkinWindow/coinBtn');
  expect({
    coins: game().CoinMao,
    ownedSkins: game().getSkinMao(),
    wornSkin: game().wearSkinMao,
  }).toEqual({ coins: 0, ownedSkins: [skin], wornSkin: 0 });

  pressRow(skin - 1);
  pressRow(skin - 1);
  expect(wornSkins).toEqual([skin, 0]);
});

test('the skin shop lists owned and missing skins on separate tabs', () => {
  const { view, pressRow } = openSkinShop();
  const [skinForVideo, skinForCoins] = [3, 9];
  expect(view.m_offer.selectedPage).toBe('owned');

  pressRow(skinForCoins - 1);
  click('MaoSkinWindow/coinBtn');
  pressRow(skinForVideo - 1);
  click('MaoSkinWindow/videoBtn');
  expect(game().getSkinMao()).toEqual([skinForCoins, skinForVideo]);

  view.m_has.selectedIndex = SkinTab.owned;
  expect(view.m_list.count).toBe(2);
  view.m_has.selectedIndex = SkinTab.missing;
  expect(view.m_list.count).toBe(skinNames.length - 2);
});

test('the skin shop explains how to put on a skin that the player has just bought', () => {
  const { view, pressRow } = openSkinShop();
  view.m_has.selectedIndex = SkinTab.missing;
  pressRow(8);

  click('MaoSkinWindow/coinBtn');
  expect(view.m_hint.text).toContain('在“已拥有”里');

  view.m_has.selectedIndex = SkinTab.owned;
  expect(view.m_hint.text).toContain('再点一次');
});

// ---- The mecha and gifts

const PIECES_FOR_MECHA = 100;

test('the mecha window leads to the reward boxes while the player has too few pieces', () => {
  game().pieceNum = PIECES_FOR_MECHA - 1;
  open(JiJiaWnd);

  click('JiJiaWnd/zzBtn');
  click('MaoPiecesNeededWindow/okBtn');

  expect(WindowMgr.Instance.topFullWindow).toBeInstanceOf(MaoBoxWindow);
});

test('with 100 pieces, the player can build the mecha, put it on and take it off', () => {
  game().pieceNum = PIECES_FOR_MECHA;
  open(JiJiaWnd);

  click('JiJiaWnd/zzBtn');
  click('JiJiaWnd/wearBtn');
  expect({ isBuilt: game().hasJJ, isWorn: game().wearJJ, pieces: game().pieceNum }).toEqual({
    isBuilt: true,
    isWorn: true,
    pieces: PIECES_FOR_MECHA,
  });

  click('JiJiaWnd/tdBtn');
  expect(game().wearJJ).toBe(false);
});

test('the player can collect a daily gift only once a day', () => {
  const [smallGift, largeGift] = [0, 1] as const;
  const coinsBefore = game().CoinMao;
  const { view } = open(BenefitWnd, { gift: largeGift });

  click('BenefitWnd/okBtn');

  expect({ coins: game().CoinMao, page: view.m_c2.selectedPage }).toEqual({
    coins: coinsBefore + 1_000_000,
    page: 'taken',
  });
  expect({ small: game().canGetGift(smallGift), large: game().canGetGift(largeGift) }).toEqual({
    small: true,
    large: false,
  });
});
