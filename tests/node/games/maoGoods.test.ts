/*
 * Tests what happens to goods between raids: the pictures of items and of the cat, and the trade
 * and transport of goods between shop, warehouse, bag and cat. A test sets up the saved data
 * directly through `game()`, opens a window with the entry that it needs and presses the window's
 * buttons by name. Afterwards it reads the result from the saved data or from a displayed text.
 * The order matters: an entry for a window is a snapshot of the warehouse, so the goods have to be
 * there before the window opens.
 */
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

// The table rows used by the tests are read while the module loads, before this hook runs. They
// serve as reference values, while the saved data belongs to the running game.
beforeEach(() => startGame('Mao', content));

const game = () => GameData.inst;
const urlOf = (name: string) => UIHelper.getItemURL('DovaVev', name);
/**
 * Without `bind`, the method would lose its `this` when it is called as a plain function.
 */
const open = WindowMgr.Instance.openWindow.bind(WindowMgr.Instance);

// ---- Pictures

const { sys_Package, sys_Clothing, sys_Helmet, sys_MaoGun } = TableMgr.inst;

test('every item and every skin has a picture', () => {
  // A type without a table makes this line throw, so a new type of goods can't be left out of the
  // check unnoticed.
  const goods = Object.values(GoodsType).flatMap((type) => getMaoGoodsTable(type)!.getArr());
  const clothes = [...sys_Clothing.getArr(), ...sys_Helmet.getArr(), ...sys_Package.getArr()];
  const pictureNames = [...goods.map(({ Icon }) => Icon), ...clothes.map(({ Img }) => Img)];
  // Number 0 is the cat without a skin.
  const skinPictures = [0, ...skinNames.map((_name, i) => i + 1)].map(skinPictureUrl);

  // Comparing the list of names without a picture to an empty list, instead of counting them,
  // makes a failure print the missing names.
  expect(pictureNames.filter((name) => !urlOf(name))).toEqual([]);
  expect(skinPictures).not.toContain('');
});

/** Creates the picture of the cat. The returned function updates it, and tells which picture one of its parts shows. */
function drawCat() {
  const cat = UIHelper.getComp('DovaVev', 'Dav')!;
  const partNames = { skin: 'skin', helmet: 'helmet', armour: 'hj', backpack: 'bb', gun: 'gun' };
  return (part: keyof typeof partNames) => {
    // The setters of the saved data are called without any event in these tests. The event is sent
    // before the icon is read, so one call is enough to see the current state.
    EventBus.Send(EventNames.MVC_Wear_EQ);
    return cat.getChild(partNames[part])!.icon;
  };
}

test('the picture of the cat shows its skin', () => {
  const shownPicture = drawCat();
  expect(shownPicture('skin')).toBe(urlOf('skin-0'));

  // This only changes the saved number. The next call of `shownPicture` brings it into the
  // picture.
  game().wearSkinMao = 30;

  expect(shownPicture('skin')).toBe(urlOf('skin-30'));
});

const outfit = [
  { part: 'helmet', type: GoodsType.Helmet, slot: MaoEquipSlot.Helmet, row: sys_Helmet.getData(3)! },
  { part: 'armour', type: GoodsType.Armour, slot: MaoEquipSlot.Clothing, row: sys_Clothing.getData(2)! },
  { part: 'backpack', type: GoodsType.Backpack, slot: MaoEquipSlot.Package, row: sys_Package.getData(1)! },
] as const;

test.each(outfit)('the picture of the cat shows its $part until it is taken off', ({ part, slot, row }) => {
  const shownPicture = drawCat();
  expect(shownPicture(part)).toBe('');

  // The cat wears all three pieces in each of the three runs, so that taking off one of them can
  // be seen to leave the other two alone.
  for (const piece of outfit) game().wearEq(piece.type, piece.row.ID);
  expect(shownPicture(part)).toBe(urlOf(row.Img));

  game().unWearEq(slot);
  // Checks the removed part and its neighbours in one go. In the run for the helmet, for example,
  // the helmet's icon has to be empty, while armour and backpack keep their pictures.
  for (const piece of outfit)
    expect(shownPicture(piece.part)).toBe(piece.part === part ? '' : urlOf(piece.row.Img));
});

test('the picture of the cat shows only the first of its guns', () => {
  const [firstGun, secondGun] = [sys_MaoGun.getData(1)!, sys_MaoGun.getData(94)!];
  const shownPicture = drawCat();
  expect(shownPicture('gun')).toBe('');

  // The order decides which hand holds which gun: the first one goes to `Gun_1`, the second one to
  // the other hand.
  for (const { ID } of [firstGun, secondGun]) game().wearEq(GoodsType.Weapon, ID);
  expect(shownPicture('gun')).toBe(urlOf(firstGun.Icon));

  // Emptying the first hand doesn't move the picture back to nothing, because the gun in the
  // second hand takes its place.
  game().unWearEq(MaoEquipSlot.Gun_1);
  expect(shownPicture('gun')).toBe(urlOf(secondGun.Icon));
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
  // The count begins at 1 like the slider, so an amount of 3 needs two presses and an amount of 1
  // needs none.
  for (let i = 1; i < count; i++) click('GoodsNumWnd/jiaBtn');
}

const confirmAmount = () => click('GoodsNumWnd/okBtn');

test('the player cannot buy more items than they can afford', () => {
  const drug = getMaoGoodsRow(GoodsType.Drug, 4)!;
  const change = 100;
  // The change has to be less than the price of one drug. Otherwise the player could afford a
  // fourth one, and the expected count of 3 would be wrong.
  game().CoinMao = 3 * drug.Price + change;
  const { view } = open(MaoBuyAmountWindow, { type: GoodsType.Drug, data: drug });

  // Five presses would lead to 6, but the selection has to stop at the 3 pieces that the coins pay
  // for. Price and weight have to follow the limited count, not the number of presses.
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
  /** Sells two of three pieces. Returns the coins that the player gets. */
  const sellTwoPieces = (type: MaoGoodsType, id: number) => {
    // Measured anew for each sale, so that the income from the first sale doesn't count for the
    // second one.
    const coinsBefore = game().CoinMao;
    game().addWarehouse(type, id, 3);
    open(MaoSellWindow, { data: storedGoods(type, id), goodsType: type });
    selectAmount(2);
    confirmAmount();
    expect(storedCount(type, id)).toBe(1);
    return game().CoinMao - coinsBefore;
  };
  const tradeGood = getMaoGoodsRow(GoodsType.TradeGood, 1)!;
  const drug = getMaoGoodsRow(GoodsType.Drug, 3)!;

  expect(sellTwoPieces(GoodsType.TradeGood, tradeGood.ID)).toBe(2 * tradeGood.Price);
  // With a price of 100, for example, two drugs bring 200 / 5 = 40 coins, while two trade goods of
  // the same price bring 200.
  expect(sellTwoPieces(GoodsType.Drug, drug.ID)).toBe((2 * drug.Price) / 5);
});

test('the player cannot fill the bag beyond its maximum weight', () => {
  const drug = getMaoGoodsRow(GoodsType.Drug, 3)!;
  // Room for two and a half drugs: two fit, a third doesn't. If a drug weighs 4, there are 10
  // left, of which two drugs use 8, while three would need 12.
  const freeWeightForTwoDrugs = 2.5 * drug.Weight;
  const weightBefore = BAG_WEIGHT - freeWeightForTwoDrugs;
  // The last argument is the weight that is added to the bag, independent of the item's own row.
  // That allows a single trade good to fill the bag to exactly the weight that the test needs.
  game().addPackage(GoodsType.TradeGood, 1, 1, weightBefore);
  game().addWarehouse(GoodsType.Drug, drug.ID, 3);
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

  // Too large an amount is refused as a whole, not reduced to what fits. That is why the next
  // attempt still finds three drugs in the warehouse.
  expect(packDrugs(3)).toEqual({ stored: 3, packed: 0, weight: `${weightBefore}/${BAG_WEIGHT}` });
  expect(packDrugs(2)).toEqual({
    stored: 1,
    packed: 2,
    weight: `${weightBefore + 2 * drug.Weight}/${BAG_WEIGHT}`,
  });
});

test('the player can move a single item or all goods from the bag to the warehouse', () => {
  const tradeGood = { type: GoodsType.TradeGood, id: 1, num: 1 };
  const drugs = { type: GoodsType.Drug, id: 3, num: 2 };
  // The trade good goes in first, because the test later presses the first item in the bag and
  // expects it to be this one.
  for (const { type, id, num } of [tradeGood, drugs]) game().addMaoGoodsToPackage(type, id, num);
  open(MaoBagWindow);

  const firstItem = 'PackageWnd/ZbCkItem';
  click(firstItem);
  click('BagItemWnd/inCkBtn');
  expect(storedCount(tradeGood.type, tradeGood.id)).toBe(1);
  // The whole stack of drugs is still there with its count of 2, so the button moved nothing but
  // the selected item.
  expect(game().Package.goods).toEqual([drugs]);

  // This button needs no selection. Besides the goods, it has to bring the weight of the bag back
  // to 0.
  click('PackageWnd/allInCkBtn');
  expect(storedCount(drugs.type, drugs.id)).toBe(drugs.num);
  expect({ goods: game().Package.goods, weight: formatPackageWeight() }).toEqual({
    goods: [],
    weight: `0/${BAG_WEIGHT}`,
  });
});

/** `ID` of the first item of each type. */
const FIRST_ITEM = 1;

/** Presses the button to equip the first item of a type, which is in the warehouse. */
function equipFirstItem(type: MaoGoodsType): void {
  // The entry contains the number of pieces at this moment, so callers add the item to the
  // warehouse first.
  open(MaoGoodsActionWindow, { data: storedGoods(type, FIRST_ITEM), goodsType: type });
  click('MaoGoodsActionWindow/eqBtn');
}

test('equipping an item takes one piece out of the warehouse', () => {
  // With two pieces, a remaining count of 1 differs both from an item that wasn't taken and from a
  // stack that was taken as a whole.
  const pieces = 2;
  for (const type of [GoodsType.Helmet, GoodsType.Backpack, GoodsType.Weapon]) {
    game().addWarehouse(type, FIRST_ITEM, pieces);
    equipFirstItem(type);
    expect(storedCount(type, FIRST_ITEM)).toBe(pieces - 1);
  }
});

test('an accessory stays in the warehouse until the cat has a gun for it', () => {
  for (const type of [GoodsType.Accessory, GoodsType.Weapon]) game().addWarehouse(type, FIRST_ITEM, 2);
  const storedItems = () => ({
    guns: storedCount(GoodsType.Weapon, FIRST_ITEM),
    accessories: storedCount(GoodsType.Accessory, FIRST_ITEM),
  });

  // Without a gun there is nowhere to attach the accessory, so the attempt must not use up a
  // piece.
  equipFirstItem(GoodsType.Accessory);
  expect(storedItems()).toEqual({ guns: 2, accessories: 2 });

  // The gun has to come first this time. The same press for the accessory then succeeds, and one
  // piece of each leaves the warehouse.
  equipFirstItem(GoodsType.Weapon);
  equipFirstItem(GoodsType.Accessory);
  expect(storedItems()).toEqual({ guns: 1, accessories: 1 });

  // Without the gun, the accessory also returns.
  open(WornItemWnd, { pos: MaoEquipSlot.Gun_1 });
  click('WornItemWnd/inCkBtn');
  expect(storedItems()).toEqual({ guns: 2, accessories: 2 });
  expect(game().WearEq.Gun_1).toBeNull();
});

test('the displayed number of coins increases at once after a rewarded video', () => {
  // The label exists before the coins change, and no time runs between the press and the check. It
  // therefore has to update itself rather than show the right number only when it is created.
  const label = UIHelper.getComp('DovaVev', 'CoinLabel')!;
  const coinsBefore = game().CoinMao;
  const videoCoins = 500_000;

  open(MaoCoinWindow);
  click('MaoCoinWindow/videoBtn');

  expect(label.text).toBe(`${coinsBefore + videoCoins}`);
});
