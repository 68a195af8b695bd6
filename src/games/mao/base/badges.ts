/*
 * Works out from the save data which buttons of the home window get a badge, and sets them all in
 * one pass. Nothing is remembered between calls, so the badges are only as fresh as the last call.
 * Most conditions compare coins, pieces or goods with a threshold, while the gun shop's badge
 * compares the damage of affordable guns with that of owned ones.
 */
import { TableMgr } from '#core/TableMgr';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import { equippedWeapons } from '../goods/ammunition.ts';
import { foundBoxLevel, NO_BOX } from '../goods/collection/box.ts';
import { skinNames } from '../goods/collection/skinNames.ts';
import { GoodsType } from '../goods/GoodsType.ts';
import { damagePerSecondOf, TOP_ORDINARY_QUALITY } from '../goods/guns.ts';
import { MaoConst } from '../goods/MaoConst.ts';
import { isMechaBuilt } from '../goods/worn.ts';
import type { HomeWnd } from '../ui/DovaVev.gen.ts';
import { countUnsoldLoot, hasBetterArmour } from './nextStep.ts';

type ButtonWithBadge = DisplayObject & { readonly m_news: DisplayObject };

/** Updates the badges of the home window: a button has one when there is something to do in its window. */
export function updateHomeBadges(view: HomeWnd): void {
  const game = GameData.inst;
  const { m_eqBtn: warehouseButton, m_ktBtn: boxButton, m_qdjjBtn: mechaButton } = view;
  const { carried, stored } = countUnsoldLoot();
  const lootCount = carried + stored;
  const hasGoodsToSellOrWear = lootCount > 0 || hasBetterArmour();
  const canOpenBox = foundBoxLevel.value !== NO_BOX || game.CoinMao >= MaoConst.KanTanCoin;
  const canBuildMecha = !isMechaBuilt() && game.pieceNum >= MaoConst.PieceNum;
  const canBuySkin = game.CoinMao >= MaoConst.SkinCoin && game.getSkinMao().length < skinNames.length;

  showBadge(view.m_gunShopBtn, canBuyBetterGun());
  // With 2 pieces of loot carried and 3 stored, the badge shows 5; if there is only better armour
  // to wear, it shows an exclamation mark.
  showBadge(warehouseButton, hasGoodsToSellOrWear, lootCount ? String(lootCount) : '!');
  showBadge(boxButton, canOpenBox);
  showBadge(mechaButton, canBuildMecha);
  showBadge(view.m_skinBtn, canBuySkin);
  showBadge(view.m_flBtn0, game.canGetGift(0));
  showBadge(view.m_flBtn1, game.canGetGift(1));
}

function showBadge(button: ButtonWithBadge, isVisible: boolean, text = '!'): void {
  button.m_news.visible = isVisible;
  button.m_news.text = text;
}

/** Whether the player can afford a gun that does more damage than all guns that they own. */
function canBuyBetterGun(): boolean {
  const { sys_MaoGun } = TableMgr.inst;
  // A stored ID without a row in the gun table adds nothing to the list.
  const storedWeapons = GameData.inst
    .getWarehouse(GoodsType.Weapon)
    .flatMap(({ id }) => sys_MaoGun.getData(id) ?? []);
  const ownedWeapons = [...equippedWeapons(), ...storedWeapons];
  // The 0 keeps the maximum finite when the player owns no guns; any affordable gun with damage
  // above 0 then counts as better.
  const maxOwnedDamage = Math.max(0, ...ownedWeapons.map(damagePerSecondOf));

  const affordableWeapons = sys_MaoGun
    .getArr()
    .filter(({ Quality, Price }) => Quality <= TOP_ORDINARY_QUALITY && Price <= GameData.inst.CoinMao);
  // The comparison is strict, so a gun that merely equals the best owned one gives no badge.
  return affordableWeapons.some((weapon) => damagePerSecondOf(weapon) > maxOwnedDamage);
}
