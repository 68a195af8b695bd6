/*
 * Checks that the goods tables and the cat's display match the pictures in the game's content. One
 * test gathers picture names from the tables and looks each of them up. The other changes the
 * saved equipment, sends the event for it and reads the icons of the cat's parts. The event is
 * needed, because the test expects new icons only after it.
 */
import { beforeEach, expect, test } from 'vitest';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { GameData } from '#savedata/GameData';
import { getMaoGoodsTable, MaoEquipSlot, MaoGoodsType } from '#savedata/parts/DavGoods';
import { UIHelper } from '#shell/UIHelper';
import { startGame } from '#tests/harness/startGame';
import content from '../../../src/games/mao/content/dovaVev.ts';
import { skinPicture } from '../../../src/games/mao/goods/MaoRoleView.ts';
import { skinNames } from '../../../src/games/mao/goods/skinNames.ts';
import '../../../src/games/mao/launch.ts';

beforeEach(() => startGame('Mao', content));

const urlOf = (name: string) => UIHelper.getItemURL('DovaVev', name);

test('all goods, and all that the cat can wear, have their pictures', () => {
  const named: string[] = [];
  // The end value itself is not a type with a table.
  for (let type = MaoGoodsType.Goods_qx; type < MaoGoodsType.Goods_End; type++) {
    for (const row of getMaoGoodsTable(type)!.getArr()) named.push(row.Icon);
  }
  const { sys_Clothing, sys_Helmet, sys_Package } = TableMgr.inst;
  for (const table of [sys_Clothing, sys_Helmet, sys_Package])
    for (const { Img } of table.getArr()) named.push(Img);
  expect(named.filter((name) => !urlOf(name))).toEqual([]);
  // Tests only the two ends of the range of skin numbers.
  expect([0, skinNames.length].map(skinPicture)).not.toContain('');
});

test('the cat shows what it wears as soon as that is told', () => {
  const cat = UIHelper.getComp('DovaVev', 'Dav')!;
  const shown = () => ['bb', 'skin', 'hj', 'helmet', 'gun'].map((part) => cat.getChild(part)!.icon);
  expect(shown()).toEqual(['', urlOf('skin-0'), '', '', '']);

  const game = GameData.inst;
  game.wearEq(MaoGoodsType.Goods_bb, 1);
  game.wearEq(MaoGoodsType.Goods_yf, 2);
  game.wearEq(MaoGoodsType.Goods_tk, 3);
  game.wearEq(MaoGoodsType.Goods_qx, 1);
  // Goes into another gun slot than the first weapon, so its picture appears when Gun_1 is emptied
  // below.
  game.wearEq(MaoGoodsType.Goods_qx, 94);
  game.wearSkinMao = 30;
  EventBus.Send(EventNames.MVC_Wear_EQ);
  expect(shown()).toEqual(['bbw-1', 'skin-30', 'yfw-2', 'tkw-3', 'qx0-1-0'].map(urlOf));

  game.unWearEq(MaoEquipSlot.Gun_1);
  game.unWearEq(MaoEquipSlot.Helmet);
  EventBus.Send(EventNames.MVC_Wear_EQ);
  expect(shown().slice(3)).toEqual(['', urlOf('qx1-3-6')]);
});
