import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { XianProp } from '#core/rows/zavIrov';
import { Tips } from '#core/Tips';
import { GameData } from '#savedata/GameData';
import type { ZavIrovEquipment } from '#savedata/parts/ZavIrov';
import { ZavIrovPlace } from '#savedata/parts/ZavIrov';
import { PopUp } from '#shell/window/PopUp';
import type { Button } from '#toolkit';
import { BagXXItemWnd as View } from '../ui/GameZavIrov.gen.ts';
import { isBagFull, isBook, pictureUrlOf, propOf, sellPrice, XianPropType } from './items.ts';
import { potionEffectTexts, showStatTexts } from './statTexts.ts';

const BAG_FULL_MESSAGE = '背包满了';

/** The pages of the item window. Each page shows other buttons. */
export enum ItemPage {
  Equipment,
  ForSale,
  Potion,
  Worn,
  InBox,
}

const pagesByPropType: Readonly<Record<number, ItemPage>> = {
  [XianPropType.Potion]: ItemPage.Potion,
  [XianPropType.Treasure]: ItemPage.ForSale,
};
export const itemPageInBag = (item: ZavIrovEquipment): ItemPage =>
  pagesByPropType[propOf(item)?.Type ?? 0] ?? ItemPage.Equipment;

interface ItemData {
  /** The saved record itself, because two items of the same kind are separate records. */
  readonly item: ZavIrovEquipment;
  readonly type: ItemPage;
  /** Whether this is a battle. Items can't be sold there. */
  readonly isGame: boolean;
}

/** Shows one item and the actions for it. Each action closes the window. */
export class BagXXItemWnd extends PopUp<View, ItemData> {
  constructor() {
    super(View);
  }

  protected override onConstruct(): void {
    const data = this.uiOpenData;
    const row = data && propOf(data.item);
    this.addButton(this.view.m_closeBtn, () => this.notifyAndClose());
    if (row) this.showItem(data, row);
  }

  private showItem({ item, type, isGame }: ItemData, row: XianProp): void {
    const { view } = this;
    const price = sellPrice(row);
    view.m_type.selectedIndex = type;
    view.m_isGame.selectedIndex = isGame ? 1 : 0;
    view.m_quality.selectedIndex = row.Quality;
    view.m_icon.icon = pictureUrlOf(row);
    view.m_nameTF.text = row.Name;
    view.m_priceTF.text = `${price}`;
    view.m_eqBtn.text = isBook(row) ? '学会' : '穿上';
    showStatTexts(view, row.place === ZavIrovPlace.YS ? potionEffectTexts(row) : statTextsOf(item));

    const game = GameData.inst;
    this.addItemAction(view.m_eqBtn, () => game.eqProp(item));
    this.addItemAction(view.m_unEqBtn, () => {
      if (!game.unEqProp(item.Place)) Tips.showTips(BAG_FULL_MESSAGE);
    });
    this.addItemAction(view.m_useBtn, () => {
      game.xDelBag(item);
      EventBus.Send(EventNames.MVC_URE_PROP, item);
    });
    this.addItemAction(view.m_sellBtn, () => {
      game.xCoin += price;
      game.xDelBag(item);
    });
    this.addItemAction(view.m_dqBtn, () => game.xDelBag(item));
    this.addItemAction(view.m_storeBtn, () => {
      game.xAddStorehouse(item);
      game.xDelBag(item);
    });
    this.addItemAction(view.m_takeBtn, () => takeFromBox(item));
  }

  private addItemAction(button: Button, action: () => void): void {
    this.addButton(button, () => {
      action();
      this.notifyAndClose();
    });
  }

  private notifyAndClose(): void {
    EventBus.Send(EventNames.MVC_BAG_CHANGED);
    this.close();
  }
}

function takeFromBox(item: ZavIrovEquipment): void {
  if (isBagFull()) {
    Tips.showTips(BAG_FULL_MESSAGE);
    return;
  }
  GameData.inst.xAddBag(item);
  EventBus.Send(EventNames.MVC_BOX_GET, item);
}

/** Describes the attributes that the item adds. */
const statTextsOf = ({ Hp, Atk, Def, Mana }: ZavIrovEquipment): string[] =>
  (
    [
      ['生命', Hp],
      ['攻击', Atk],
      ['防御', Def],
      ['法力', Mana],
    ] as const
  ).flatMap(([label, value]) => (value > 0 ? [`${label}+${value}`] : []));
