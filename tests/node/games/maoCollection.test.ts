import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { seedRandom } from '#engine';
import { GameData } from '#savedata/GameData';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/mao/content/dovaVev.ts';
import { BenefitWnd } from '../../../src/games/mao/goods/collection/BenefitWnd.ts';
import { getBoxLevel, rollBoxReward } from '../../../src/games/mao/goods/collection/box.ts';
import { MAX_BOX_LEVEL, RewardGL } from '../../../src/games/mao/goods/collection/boxOdds.ts';
import { JiJiaWnd } from '../../../src/games/mao/goods/collection/JiJiaWnd.ts';
import { MaoBoxWindow } from '../../../src/games/mao/goods/collection/MaoBoxWindow.ts';
import { MaoCatalogueWindow } from '../../../src/games/mao/goods/collection/MaoCatalogueWindow.ts';
import { MaoSkinWindow } from '../../../src/games/mao/goods/collection/MaoSkinWindow.ts';
import { MaoCoinWindow } from '../../../src/games/mao/goods/MaoCoinWindow.ts';
import { MaoConst } from '../../../src/games/mao/goods/MaoConst.ts';
import '../../../src/games/mao/launch.ts';

beforeEach(() => startGame('Mao', content));

const open = WindowMgr.Instance.openWindow.bind(WindowMgr.Instance);
const game = () => GameData.inst;

test('the catalogue lists all goods of each category', () => {
  const { view } = open(MaoCatalogueWindow);
  const counts = Array.from({ length: view.m_menuList.count }, (_, i) => {
    view.m_menuList.onClickRow?.(view, i);
    return view.m_itemList.count;
  });
  expect(counts).toEqual([20, 49, 49, 49, 49, 49, 49, 43, 43, 43, 3, 3, 3, 3, 3, 6, 1]);
});

test('the player can watch videos to upgrade a reward box to the highest level', () => {
  game().CoinMao = MaoConst.KanTanCoin;
  const { view } = open(MaoBoxWindow);
  click('MaoBoxWindow/ktBtn');
  expect([game().CoinMao, view.m_c1.selectedPage]).toEqual([0, 'found']);
  for (let level = view.m_box.m_level.selectedIndex; level < MAX_BOX_LEVEL; level++)
    click('MaoBoxWindow/upBoxBtn');
  expect([view.m_c1.selectedPage, view.m_box.m_level.selectedIndex]).toEqual(['top', MAX_BOX_LEVEL]);

  // The best box always contains pieces. A video doubles them.
  click('MaoBoxWindow/openBtn');
  expect(game().pieceNum).toBe(5);
  click('MaoBoxRewardWindow/dbBtn');
  expect(game().pieceNum).toBe(10);

  click('MaoBoxWindow/ktBtn');
  expect(view.m_c1.selectedPage).toBe('none');
  expect(WindowMgr.Instance.getOpenWindow(MaoCoinWindow)).toBeDefined();
});

test('reward boxes contain items of each quality as often as the published chances say', () => {
  seedRandom(7);
  const levels = new Set(Array.from({ length: 2000 }, getBoxLevel));
  expect([...levels].sort()).toEqual([0, 1, 2, 3]);
  for (const [level, odds] of RewardGL.entries()) {
    expect(odds.reduce((sum, chance) => sum + chance, 0)).toBe(100);
    const qualities = Array.from({ length: 2000 }, () => rollBoxReward(level)?.data.Quality ?? 6);
    const shares = odds.map((_chance, quality) => qualities.filter((each) => each === quality).length / 20);
    expect(shares.filter((share, quality) => Math.abs(share - odds[quality]!) > 4)).toEqual([]);
  }
});

test('the player can put on and take off a bought skin by pressing it', () => {
  game().CoinMao = MaoConst.SkinCoin;
  const { view } = open(MaoSkinWindow);
  const selectSkin = (skin: number) => view.m_list.onClickRow?.(view, skin - 1);
  const wornSkins: number[] = [];
  EventBus.On(EventNames.MVC_Wear_EQ, wornSkins, () => wornSkins.push(game().wearSkinMao));
  expect(view.m_offer.selectedPage).toBe('owned');
  selectSkin(9);
  click('MaoSkinWindow/coinBtn');
  expect([game().CoinMao, game().getSkinMao(), game().wearSkinMao]).toEqual([0, [9], 0]);
  selectSkin(9);
  selectSkin(9);
  expect(wornSkins).toEqual([9, 0]);

  selectSkin(3);
  click('MaoSkinWindow/videoBtn');
  view.m_has.selectedIndex = 1;
  expect([game().getSkinMao(), view.m_list.count]).toEqual([[9, 3], 2]);
  view.m_has.selectedIndex = 2;
  expect(view.m_list.count).toBe(28);
});

test('the skin shop explains how to put on a skin that the player has just bought', () => {
  game().CoinMao = MaoConst.SkinCoin;
  const { view } = open(MaoSkinWindow);
  view.m_has.selectedIndex = 2;
  view.m_list.onClickRow?.(view, 8);
  click('MaoSkinWindow/coinBtn');
  const hintAfterPurchase = view.m_hint.text;
  view.m_has.selectedIndex = 1;
  expect([hintAfterPurchase, view.m_hint.text]).toEqual([
    expect.stringContaining('已拥有'),
    expect.stringContaining('再点一次'),
  ]);
});

test('the player needs 100 pieces to build the mecha', () => {
  game().pieceNum = 99;
  open(JiJiaWnd);
  click('JiJiaWnd/zzBtn');
  click('MaoPiecesNeededWindow/okBtn');
  expect(WindowMgr.Instance.topFullWindow).toBeInstanceOf(MaoBoxWindow);

  game().pieceNum = 100;
  open(JiJiaWnd);
  click('JiJiaWnd/zzBtn');
  click('JiJiaWnd/wearBtn');
  expect([game().hasJJ, game().wearJJ, game().pieceNum]).toEqual([true, true, 100]);
  click('JiJiaWnd/tdBtn');
  expect(game().wearJJ).toBe(false);
});

test('the player can collect a daily gift only once a day', () => {
  const { view } = open(BenefitWnd, { gift: 1 });
  click('BenefitWnd/okBtn');
  expect([game().CoinMao, view.m_c2.selectedPage]).toEqual([1_200_000, 'taken']);
  expect([0, 1].map((gift) => game().canGetGift(gift))).toEqual([true, false]);
});
