import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import type { MaoGoodsType } from '#savedata/parts/DavGoods';
import { getMaoGoodsRow, getMaoGoodsTable, MaoEquipSlot } from '#savedata/parts/DavGoods';
import { UIHelper } from '#shell/UIHelper';
import { WindowMgr } from '#shell/window/WindowMgr';
import { click } from '#tests/harness/fingers';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/mao/content/dovaVev.ts';
import { skinNames } from '../../../src/games/mao/goods/collection/skinNames.ts';
import { GoodsType } from '../../../src/games/mao/goods/GoodsType.ts';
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

/** Maximum weight of the goods in the bag. */
const BAG_WEIGHT = 200;

beforeEach(() => startGame('Mao', content));

const game = () => GameData.inst;
const urlOf = (name: string) => UIHelper.getItemURL('DovaVev', name);
const open = WindowMgr.Instance.openWindow.bind(WindowMgr.Instance);

// ---- Pictures

test('every item has a picture', () => {
  const { sys_Clothing, sys_Helmet, sys_Package } = TableMgr.inst;
  const pictureNames: string[] = [];
  for (const type of Object.values(GoodsType))
    for (const { Icon } of getMaoGoodsTable(type)!.getArr()) pictureNames.push(Icon);
  for (const table of [sys_Clothing, sys_Helmet, sys_Package])
    for (const { Img } of table.getArr()) pictureNames.push(Img);

  const [noSkin, lastSkin] = [0, skinNames.length];
  expect(pictureNames.filter((name) => !urlOf(name))).toEqual([]);
  expect([noSkin, lastSkin].map(skinPictureUrl)).not.toContain('');
});

test('the picture of the cat shows the equipment that the cat wears', () => {
  const { sys_Package, sys_Clothing, sys_Helmet, sys_MaoGun } = TableMgr.inst;
  const cat = UIHelper.getComp('DovaVev', 'Dav')!;
  const pictures = () => ({
    skin: cat.getChild('skin')!.icon,
    helmet: cat.getChild('helmet')!.icon,
    armour: cat.getChild('hj')!.icon,
    backpack: cat.getChild('bb')!.icon,
    gun: cat.getChild('gun')!.icon,
  });
  expect(pictures()).toEqual({ skin: urlOf('skin-0'), helmet: '', armour: '', backpack: '', gun: '' });

  const [firstGun, secondGun] = [1, 94];
  game().wearSkinMao = 30;
  game().wearEq(GoodsType.Helmet, 3);
  game().wearEq(GoodsType.Armour, 2);
  game().wearEq(GoodsType.Backpack, 1);
  game().wearEq(GoodsType.Weapon, firstGun);
  game().wearEq(GoodsType.Weapon, secondGun);
  EventBus.Send(EventNames.MVC_Wear_EQ);
  const fullyDressed = {
    skin: urlOf('skin-30'),
    helmet: urlOf(sys_Helmet.getData(3)!.Img),
    armour: urlOf(sys_Clothing.getData(2)!.Img),
    backpack: urlOf(sys_Package.getData(1)!.Img),
    gun: urlOf(sys_MaoGun.getData(firstGun)!.Icon),
  };
  expect(pictures()).toEqual(fullyDressed);

  game().unWearEq(MaoEquipSlot.Gun_1);
  game().unWearEq(MaoEquipSlot.Helmet);
  EventBus.Send(EventNames.MVC_Wear_EQ);
  expect(pictures()).toEqual({
    ...fullyDressed,
    helmet: '',
    gun: urlOf(sys_MaoGun.getData(secondGun)!.Icon),
  });
});

// ---- Buying, selling and moving goods

const storedCount = (type: MaoGoodsType, id: number) =>
  game()
    .getWarehouse(type)
    .find((stack) => stack.id === id)?.num ?? 0;

/** An entry of the warehouse, as the windows get it. */
const storedGoods = (type: MaoGoodsType, id: number) => ({
  type,
  data: getMaoGoodsRow(type, id)!,
  num: storedCount(type, id),
});

/** Selects a number of pieces in the open window with a slider, which starts at 1. */
function selectAmount(count: number): void {
  for (let i = 1; i < count; i++) click('GoodsNumWnd/jiaBtn');
}

const confirmAmount = () => click('GoodsNumWnd/okBtn');

test('the player cannot buy more items than they can afford', () => {
  const drug = getMaoGoodsRow(GoodsType.Drug, 4)!;
  const change = 100;
  game().CoinMao = 3 * drug.Price + change;
  const { view } = open(MaoBuyAmountWindow, { type: GoodsType.Drug, data: drug });

  selectAmount(6);
  expect({ count: view.m_num.text, price: view.m_price.text, weight: view.m_weight.text }).toEqual({
    count: '3',
    price: `${3 * drug.Price}`,
    weight: `${3 * drug.Weight}`,
  });

  confirmAmount();
  expect({ ownedDrugs: storedCount(GoodsType.Drug, drug.ID), coins: game().CoinMao }).toEqual({
    ownedDrugs: 3,
    coins: change,
  });
});

test('trade goods sell for their full price, other goods for a fifth of it', () => {
  /** Sells four of five pieces. Returns the coins that the player gets. */
  const sellFourPieces = (type: MaoGoodsType, id: number) => {
    const coinsBefore = game().CoinMao;
    game().addWarehouse(type, id, 5);
    open(MaoSellWindow, { data: storedGoods(type, id), goodsType: type });
    selectAmount(4);
    confirmAmount();
    expect(storedCount(type, id)).toBe(1);
    return game().CoinMao - coinsBefore;
  };
  const tradeGood = getMaoGoodsRow(GoodsType.TradeGood, 1)!;
  const drug = getMaoGoodsRow(GoodsType.Drug, 3)!;

  expect(sellFourPieces(GoodsType.TradeGood, tradeGood.ID)).toBe(4 * tradeGood.Price);
  expect(sellFourPieces(GoodsType.Drug, drug.ID)).toBe((4 * drug.Price) / 5);
});

test('the player cannot fill the bag beyond its maximum weight', () => {
  const drug = getMaoGoodsRow(GoodsType.Drug, 3)!;
  const packDrugs = (count: number) => {
    open(MaoPutInBagWindow, storedGoods(GoodsType.Drug, drug.ID));
    selectAmount(count);
    confirmAmount();
    return {
      stored: storedCount(GoodsType.Drug, drug.ID),
      packed: game().getPackage(GoodsType.Drug, drug.ID),
      weight: formatPackageWeight(),
    };
  };
  // Two drugs still fit, but three are too heavy.
  const weightBefore = BAG_WEIGHT - 3 * drug.Weight + 5;
  game().addPackage(GoodsType.TradeGood, 1, 1, weightBefore);
  game().addWarehouse(GoodsType.Drug, drug.ID, 3);

  expect(packDrugs(3)).toEqual({ stored: 3, packed: 0, weight: `${weightBefore}/${BAG_WEIGHT}` });
  expect(packDrugs(2)).toEqual({
    stored: 1,
    packed: 2,
    weight: `${weightBefore + 2 * drug.Weight}/${BAG_WEIGHT}`,
  });
});

test('the player can move a single item or all goods from the bag to the warehouse', () => {
  const bag = () => ({ goods: game().Package.goods, weight: formatPackageWeight() });
  const drugs = { type: GoodsType.Drug, id: 3, num: 2 };
  game().addMaoGoodsToPackage(GoodsType.TradeGood, 1, 1);
  game().addMaoGoodsToPackage(drugs.type, drugs.id, drugs.num);
  open(MaoBagWindow);

  click('PackageWnd/ZbCkItem');
  click('BagItemWnd/inCkBtn');
  expect(storedCount(GoodsType.TradeGood, 1)).toBe(1);
  expect(bag().goods).toEqual([drugs]);

  click('PackageWnd/allInCkBtn');
  expect(storedCount(drugs.type, drugs.id)).toBe(drugs.num);
  expect(bag()).toEqual({ goods: [], weight: `0/${BAG_WEIGHT}` });
});

/** Presses the button to equip an item of the warehouse. */
function equip(type: MaoGoodsType): void {
  open(MaoGoodsActionWindow, { data: storedGoods(type, 1), goodsType: type });
  click('GoodsActionWnd/eqBtn');
}

test('an item leaves the warehouse while the player has it equipped', () => {
  for (const type of [GoodsType.Helmet, GoodsType.Backpack, GoodsType.Weapon]) {
    game().addWarehouse(type, 1, 2);
    equip(type);
    expect(storedCount(type, 1)).toBe(1);
  }
});

test('an accessory stays in the warehouse until the cat has a gun for it', () => {
  game().addWarehouse(GoodsType.Accessory, 1, 2);
  game().addWarehouse(GoodsType.Weapon, 1, 2);
  const storedItems = () => ({
    guns: storedCount(GoodsType.Weapon, 1),
    accessories: storedCount(GoodsType.Accessory, 1),
  });

  equip(GoodsType.Accessory);
  expect(storedItems()).toEqual({ guns: 2, accessories: 2 });

  equip(GoodsType.Weapon);
  equip(GoodsType.Accessory);
  expect(storedItems()).toEqual({ guns: 1, accessories: 1 });

  // Without the gun, the accessory also returns.
  open(WornItemWnd, { pos: MaoEquipSlot.Gun_1 });
  click('BagItemWnd/inCkBtn');
  expect(storedItems()).toEqual({ guns: 2, accessories: 2 });
  expect(game().WearEq.Gun_1).toBeNull();
});

test('the displayed number of coins increases at once after a rewarded video', () => {
  const label = UIHelper.getComp('DovaVev', 'CoinLabel')!;
  const [startCoins, videoCoins] = [200_000, 500_000];

  open(MaoCoinWindow);
  click('CoinVideoWnd/videoBtn');

  expect(label.text).toBe(`${startCoins + videoCoins}`);
});
