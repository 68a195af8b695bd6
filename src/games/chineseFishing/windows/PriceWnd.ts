import type { ChineseFish } from '#core/rows/chineseFishing';
import { TableMgr } from '#core/TableMgr';
import { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { centerIconAndText } from '#shell/controls/centerIconAndText';
import { GameScreen } from '#shell/window/GameScreen';
import { Scroller } from '#toolkit';
import { isFish, isTagged, pictureOf } from '../catches.ts';
import { balanceText } from '../money.ts';
import { PriceItem, PriceWnd as View } from '../ui/GameChineseFishing.gen.ts';

/** Distance from one list entry to the next. */
const [COLUMN_SPACING_PX, ROW_SPACING_PX] = [350, 110];
const LIST_MARGIN_PX = 10;

/** The list of fish prices: the tagged fish at the top, the others in two columns below it. */
export class PriceWnd extends GameScreen<View> {
  constructor() {
    super(View, { nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    const { m_fishList, m_closeBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    const priceList = m_fishList.addChild(new DisplayObject());
    for (const [i, fish] of TableMgr.inst.sys_ChineseFish.getArr().filter(isFish).entries()) {
      const priceItem = priceList.addChild(createPriceItem(fish));
      const rowIndex = Math.floor((i + 1) / 2);
      const x = i === 0 ? (m_fishList.width - priceItem.width) / 2 : ((i - 1) % 2) * COLUMN_SPACING_PX;
      priceItem.moveTo(x, rowIndex * ROW_SPACING_PX + LIST_MARGIN_PX);
    }
    const { bottom = 0 } = priceList.children.at(-1)?.boundsInParent() ?? {};
    m_fishList
      .addScript(new Scroller(m_fishList, priceList, 'y', () => {}))
      .setContentSize(m_fishList.width, bottom + LIST_MARGIN_PX);
  }

  protected override onShow(): void {
    super.onShow();
    const { m_purse, m_coinTF, width } = this.view;
    m_coinTF.text = balanceText();
    centerIconAndText(m_purse, m_coinTF, width / 2);
  }
}

function createPriceItem(fish: ChineseFish): PriceItem {
  const priceItem = PriceItem.createInstance();
  priceItem.icon = pictureOf(fish);
  priceItem.text = fish.Name;
  priceItem.m_priceTF.text = isTagged(fish)
    ? '有悬赏！'
    : fish.Price === 0
      ? '不收'
      : `${fish.Price}元/500克`;
  return priceItem;
}
