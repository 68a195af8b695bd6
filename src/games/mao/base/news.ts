/*
 * Works out from the save data which home buttons deserve a mark. `showNews` evaluates one
 * condition per button and hands it to `tell`, which shows or hides the mark. Nothing here listens
 * for changes, so the marks are only as fresh as the last call.
 */
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { MaoGoodsType } from '#savedata/parts/DavGoods';
import { foundBox, NO_BOX } from '../goods/collection/box.ts';
import { skinNames } from '../goods/collection/skinNames.ts';
import { firepower, TOP_ORDINARY_QUALITY } from '../goods/guns.ts';
import { MaoConst } from '../goods/MaoConst.ts';
import { heldArms } from '../goods/supplies.ts';
import type { HomeWnd } from '../ui/DovaVev.gen.ts';
import { hasBetterArmour, unsoldLoot } from './nextStep.ts';

type NewsButton = DisplayObject & { readonly m_news: DisplayObject };

/** In the corners of the home's buttons: what can be done there now. */
export function showNews(view: HomeWnd): void {
  const data = GameData.inst;
  tell(view.m_gunShopBtn, canBuyBetterGun());
  const { carried, stored } = unsoldLoot();
  const loot = carried + stored;
  // Loot takes precedence in the text: 2 carried and 3 stored items show "5", while better armour
  // without loot shows "!".
  tell(view.m_eqBtn, loot > 0 || hasBetterArmour(), loot ? String(loot) : '!');
  // A box that was already found counts even without enough coins for a new one.
  tell(view.m_ktBtn, foundBox.value !== NO_BOX || data.CoinMao >= MaoConst.KanTanCoin);
  tell(view.m_qdjjBtn, !data.hasJJ && data.pieceNum >= MaoConst.PieceNum);
  tell(view.m_skinBtn, data.CoinMao >= MaoConst.SkinCoin && data.getSkinMao().length < skinNames.length);
  tell(view.m_flBtn0, data.canGetGift(0));
  tell(view.m_flBtn1, data.canGetGift(1));
}

function tell(button: NewsButton, isNew: boolean, what = '!'): void {
  button.m_news.visible = isNew;
  button.m_news.text = what;
}

/** Whether the coins reach for a gun that does more than all that are worn or stored. */
function canBuyBetterGun(): boolean {
  const guns = TableMgr.inst.sys_MaoGun;
  const stored = GameData.inst
    .getWarehouse(MaoGoodsType.Goods_qx)
    .flatMap(({ id }) => guns.getData(id) ?? []);
  // The 0 covers a player without guns, because `Math.max` of nothing is -Infinity. A gun in the
  // shop must beat this value strictly, so an equal one brings no mark.
  const best = Math.max(0, ...[...heldArms(), ...stored].map(firepower));
  return guns
    .getArr()
    .some(
      (gun) =>
        gun.Quality <= TOP_ORDINARY_QUALITY && gun.Price <= GameData.inst.CoinMao && firepower(gun) > best,
    );
}
