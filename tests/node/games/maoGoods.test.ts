import { beforeEach, describe, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { getMaoGoodsRow, getMaoGoodsTable, MaoEquipSlot, MaoGoodsType } from '#savedata/parts/DavGoods';
import { UIHelper } from '#shell/UIHelper';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/mao/content/dovaVev.ts';
import { skinNames } from '../../../src/games/mao/goods/collection/skinNames.ts';
import { formatPackageWeight } from '../../../src/games/mao/goods/goods.ts';
import { MaoBagWindow } from '../../../src/games/mao/goods/MaoBagWindow.ts';
import { MaoBuyAmountWindow } from '../../../src/games/mao/goods/MaoBuyAmountWindow.ts';
import { MaoCoinWindow } from '../../../src/games/mao/goods/MaoCoinWindow.ts';
import { MaoGoodsActionWindow } from '../../../src/games/mao/goods/MaoGoodsActionWindow.ts';
import { MaoPutInBagWindow } from '../../../src/games/mao/goods/MaoPutInBagWindow.ts';
import { skinPictureUrl } from '../../../src/games/mao/goods/MaoRoleView.ts';
import { MaoSellWindow } from '../../../src/games/mao/goods/MaoSellWindow.ts';
import { WornItemWnd } from '../../../src/games/mao/goods/WornItemWnd.ts';
import '../../../src/games/mao/launch.ts';

beforeEach(() => startGame('Mao', content));

const urlOf = (name: string) => UIHelper.getItemURL('DovaVev', name);

test('every item has a picture', () => {
  const pictureNames: string[] = [];
  for (let type = MaoGoodsType.Goods_qx; type < MaoGoodsType.Goods_End; type++) {
    for (const row of getMaoGoodsTable(type)!.getArr()) pictureNames.push(row.Icon);
  }
  const { sys_Clothing, sys_Helmet, sys_Package } = TableMgr.inst;
  for (const table of [sys_Clothing, sys_Helmet, sys_Package])
    for (const { Img } of table.getArr()) pictureNames.push(Img);
  expect(pictureNames.filter((name) => !urlOf(name))).toEqual([]);
  expect([0, skinNames.length].map(skinPictureUrl)).not.toContain('');
});

test('the picture of the cat shows the equipment that the cat wears', () => {
  const cat = UIHelper.getComp('DovaVev', 'Dav')!;
  const pictures = () => ['bb', 'skin', 'hj', 'helmet', 'gun'].map((part) => cat.getChild(part)!.icon);
  expect(pictures()).toEqual(['', urlOf('skin-0'), '', '', '']);

  const game = GameData.inst;
  game.wearEq(MaoGoodsType.Goods_bb, 1);
  game.wearEq(MaoGoodsType.Goods_yf, 2);
  game.wearEq(MaoGoodsType.Goods_tk, 3);
  game.wearEq(MaoGoodsType.Goods_qx, 1);
  game.wearEq(MaoGoodsType.Goods_qx, 94);
  game.wearSkinMao = 30;
  EventBus.Send(EventNames.MVC_Wear_EQ);
  expect(pictures()).toEqual(['bbw-1', 'skin-30', 'yfw-2', 'tkw-3', 'qx0-1-0'].map(urlOf));

  game.unWearEq(MaoEquipSlot.Gun_1);
  game.unWearEq(MaoEquipSlot.Helmet);
  EventBus.Send(EventNames.MVC_Wear_EQ);
  expect(pictures().slice(3)).toEqual(['', urlOf('qx1-3-6')]);
});

describe('trading and moving goods', () => {
  const game = () => GameData.inst;
  const { Goods_qx, Goods_tk, Goods_bb, Goods_pj, Goods_yp, Goods_bm } = MaoGoodsType;
  const storedGoods = (type: MaoGoodsType, id: number, num = 1) => ({
    type,
    data: getMaoGoodsRow(type, id)!,
    num,
  });
  const countOf = (
    stacks: readonly { type: number; id: number; num: number }[],
    type: MaoGoodsType,
    id: number,
  ) => stacks.find((stack) => stack.type === type && stack.id === id)?.num ?? 0;
  const open = WindowMgr.Instance.openWindow.bind(WindowMgr.Instance);
  const tap = (button: string, times = 1) => {
    for (let i = 0; i < times; i++) click(`GoodsNumWnd/${button}`);
  };

  test('the player cannot buy more items than they can afford', () => {
    const { data } = storedGoods(Goods_yp, 4);
    game().CoinMao = 3 * data.Price + 100;
    const { view } = open(MaoBuyAmountWindow, { type: Goods_yp, data });
    tap('jiaBtn', 5);
    expect([view.m_num.text, view.m_price.text, view.m_weight.text]).toEqual([
      '3',
      `${3 * data.Price}`,
      `${3 * data.Weight}`,
    ]);
    tap('okBtn');
    expect([countOf(game().Warehouse, Goods_yp, 4), game().CoinMao]).toEqual([3, 100]);
  });

  test('the player gets a fifth of the price when selling equipment', () => {
    const sell = (type: MaoGoodsType, id: number) => {
      game().addWarehouse(type, id, 5);
      const coinsBefore = game().CoinMao;
      open(MaoSellWindow, { data: storedGoods(type, id, 5), goodsType: type });
      tap('jiaBtn', 3);
      tap('okBtn');
      expect(countOf(game().Warehouse, type, id)).toBe(1);
      return game().CoinMao - coinsBefore;
    };
    const [medkit, loot] = [getMaoGoodsRow(Goods_yp, 3)!, getMaoGoodsRow(Goods_bm, 1)!];
    expect([sell(Goods_yp, 3), sell(Goods_bm, 1)]).toEqual([(4 * medkit.Price) / 5, 4 * loot.Price]);
  });

  test('the player cannot fill the bag beyond its maximum weight', () => {
    game().addWarehouse(Goods_yp, 3, 3);
    const { Weight } = getMaoGoodsRow(Goods_yp, 3)!;
    const weightBefore = 200 - 3 * Weight + 5;
    game().addPackage(Goods_bm, 1, 1, weightBefore);
    const packGoods = (extraPieces: number) => {
      open(MaoPutInBagWindow, storedGoods(Goods_yp, 3, 3));
      tap('jiaBtn', extraPieces);
      tap('okBtn');
      return [countOf(game().Warehouse, Goods_yp, 3), game().getPackage(Goods_yp, 3), formatPackageWeight()];
    };
    expect(packGoods(2)).toEqual([3, 0, `${weightBefore}/200`]);
    expect(packGoods(1)).toEqual([1, 2, `${weightBefore + 2 * Weight}/200`]);

    open(MaoBagWindow);
    click('PackageWnd/ZbCkItem');
    click('BagItemWnd/inCkBtn');
    expect([countOf(game().Warehouse, Goods_bm, 1), game().Package.goods.length]).toEqual([1, 1]);
    click('PackageWnd/allInCkBtn');
    expect([game().Package.goods, formatPackageWeight()]).toEqual([[], '0/200']);
    expect(countOf(game().Warehouse, Goods_yp, 3)).toBe(3);
  });

  test('an item leaves the warehouse while the player has it equipped', () => {
    const equipAndCount = (type: MaoGoodsType, id: number) => {
      open(MaoGoodsActionWindow, { data: storedGoods(type, id), goodsType: type });
      click('GoodsActionWnd/eqBtn');
      return countOf(game().Warehouse, type, id);
    };
    for (const type of [Goods_qx, Goods_tk, Goods_bb, Goods_pj]) game().addWarehouse(type, 1, 2);
    // Equipping the accessory fails the first time, because there is no gun yet.
    expect([Goods_pj, Goods_tk, Goods_bb, Goods_qx, Goods_pj].map((type) => equipAndCount(type, 1))).toEqual([
      2, 1, 1, 1, 1,
    ]);

    open(WornItemWnd, { pos: MaoEquipSlot.Gun_1 });
    click('BagItemWnd/inCkBtn');
    expect([Goods_qx, Goods_pj].map((type) => countOf(game().Warehouse, type, 1))).toEqual([2, 2]);
    expect(game().WearEq.Gun_1).toBeNull();
  });
});

test('the displayed number of coins increases at once after a rewarded video', () => {
  const label = UIHelper.getComp('DovaVev', 'CoinLabel')!;
  WindowMgr.Instance.openWindow(MaoCoinWindow);
  click('CoinVideoWnd/videoBtn');
  expect(label.text).toBe('700000');
});
