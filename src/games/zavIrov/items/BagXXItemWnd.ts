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
import { isBagFull, isBook, pictureOf, propOf, sellPrice, XianPropType } from './items.ts';
import { effectOf, showLines } from './lines.ts';

const BAG_IS_FULL = '背包满了';

/** What can be done with a thing: the pages of the view. */
export enum ItemPage {
  Goods,
  ForSale,
  Potion,
  Worn,
  InBox,
}

const pages: Readonly<Record<number, ItemPage>> = {
  [XianPropType.Potion]: ItemPage.Potion,
  [XianPropType.Treasure]: ItemPage.ForSale,
};
export const pageInBag = (item: ZavIrovEquipment): ItemPage =>
  pages[propOf(item)?.Type ?? 0] ?? ItemPage.Goods;

interface ItemData {
  /** The record itself: another one like it is another thing. */
  readonly item: ZavIrovEquipment;
  readonly type: ItemPage;
  /** Whether one is in a battle, where nothing is sold. */
  readonly isGame: boolean;
}

/** One thing, with what can be done with it. Any answer closes the window. */
export class BagXXItemWnd extends PopUp<View, ItemData> {
  constructor() {
    super(View);
  }

  protected override onConstruct(): void {
    const data = this.uiOpenData;
    const row = data && propOf(data.item);
    this.addButton(this.view.m_closeBtn, () => this.finish());
    if (row) this.showItem(data, row);
  }

  private showItem({ item, type, isGame }: ItemData, row: XianProp): void {
    const { view } = this;
    const price = sellPrice(row);
    view.m_type.selectedIndex = type;
    view.m_isGame.selectedIndex = isGame ? 1 : 0;
    view.m_quality.selectedIndex = row.Quality;
    view.m_icon.icon = pictureOf(row);
    view.m_nameTF.text = row.Name;
    view.m_priceTF.text = `${price}`;
    view.m_eqBtn.text = isBook(row) ? '学会' : '穿上';
    showLines(view, row.place === ZavIrovPlace.YS ? effectOf(row) : valuesOf(item));

    const game = GameData.inst;
    this.act(view.m_eqBtn, () => game.eqProp(item));
    this.act(view.m_unEqBtn, () => {
      if (!game.unEqProp(item.Place)) Tips.showTips(BAG_IS_FULL);
    });
    this.act(view.m_useBtn, () => {
      game.xDelBag(item);
      EventBus.Send(EventNames.MVC_URE_PROP, item);
    });
    this.act(view.m_sellBtn, () => {
      game.xCoin += price;
      game.xDelBag(item);
    });
    this.act(view.m_dqBtn, () => game.xDelBag(item));
    this.act(view.m_storeBtn, () => {
      game.xAddStorehouse(item);
      game.xDelBag(item);
    });
    this.act(view.m_takeBtn, () => take(item));
  }

  private act(button: Button, act: () => void): void {
    this.addButton(button, () => {
      act();
      this.finish();
    });
  }

  private finish(): void {
    EventBus.Send(EventNames.MVC_BAG_CHANGED);
    this.close();
  }
}

function take(item: ZavIrovEquipment): void {
  if (isBagFull()) {
    Tips.showTips(BAG_IS_FULL);
    return;
  }
  GameData.inst.xAddBag(item);
  EventBus.Send(EventNames.MVC_BOX_GET, item);
}

/** What it gives to whoever wears it. */
const valuesOf = ({ Hp, Atk, Def, Mana }: ZavIrovEquipment): string[] =>
  (
    [
      ['生命', Hp],
      ['攻击', Atk],
      ['防御', Def],
      ['法力', Mana],
    ] as const
  ).flatMap(([label, value]) => (value > 0 ? [`${label}+${value}`] : []));
