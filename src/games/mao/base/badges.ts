import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { MaoGoodsType } from '#savedata/parts/DavGoods';
import { equippedWeapons } from '../goods/ammunition.ts';
import { foundBox, NO_BOX } from '../goods/collection/box.ts';
import { skinNames } from '../goods/collection/skinNames.ts';
import { damagePerSecondOf, TOP_ORDINARY_QUALITY } from '../goods/guns.ts';
import { MaoConst } from '../goods/MaoConst.ts';
import type { HomeWnd } from '../ui/DovaVev.gen.ts';
import { hasBetterArmour, unsoldLoot } from './nextStep.ts';

type ButtonWithBadge = DisplayObject & { readonly m_news: DisplayObject };

/** Updates the badges of the home window: a button has one when there is something to do in its window. */
export function updateBadges(view: HomeWnd): void {
  const data = GameData.inst;
  showBadge(view.m_gunShopBtn, canBuyBetterGun());
  const { carried, stored } = unsoldLoot();
  const loot = carried + stored;
  showBadge(view.m_eqBtn, loot > 0 || hasBetterArmour(), loot ? String(loot) : '!');
  showBadge(view.m_ktBtn, foundBox.value !== NO_BOX || data.CoinMao >= MaoConst.KanTanCoin);
  showBadge(view.m_qdjjBtn, !data.hasJJ && data.pieceNum >= MaoConst.PieceNum);
  showBadge(view.m_skinBtn, data.CoinMao >= MaoConst.SkinCoin && data.getSkinMao().length < skinNames.length);
  showBadge(view.m_flBtn0, data.canGetGift(0));
  showBadge(view.m_flBtn1, data.canGetGift(1));
}

function showBadge(button: ButtonWithBadge, isVisible: boolean, text = '!'): void {
  button.m_news.visible = isVisible;
  button.m_news.text = text;
}

/** Whether the player can afford a gun that does more damage than all guns that they own. */
function canBuyBetterGun(): boolean {
  const guns = TableMgr.inst.sys_MaoGun;
  const stored = GameData.inst
    .getWarehouse(MaoGoodsType.Goods_qx)
    .flatMap(({ id }) => guns.getData(id) ?? []);
  const bestDamage = Math.max(0, ...[...equippedWeapons(), ...stored].map(damagePerSecondOf));
  return guns
    .getArr()
    .some(
      (gun) =>
        gun.Quality <= TOP_ORDINARY_QUALITY &&
        gun.Price <= GameData.inst.CoinMao &&
        damagePerSecondOf(gun) > bestDamage,
    );
}
