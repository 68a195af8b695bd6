import type { ChineseFish } from '#core/rows/chineseFishing';
import { TableMgr } from '#core/TableMgr';
import { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { centerIconAndText } from '#shell/controls/centerIconAndText';
import { GameScreen } from '#shell/window/GameScreen';
import { Scroller } from '#toolkit';
import { isFish, isTagged, pictureUrlOf } from '../catches.ts';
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
    const { m_fishList: listArea, m_closeBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    const priceList = listArea.addChild(createPriceList(listArea.width));
    const endOfLastItem = priceList.children.at(-1)?.boundsInParent().bottom ?? 0;
    const onScroll = () => {}; // Nothing else depends on the position.
    const scroller = listArea.addScript(new Scroller(listArea, priceList, 'y', onScroll));
    scroller.setContentSize(listArea.width, endOfLastItem + LIST_MARGIN_PX);
  }

  protected override onShow(): void {
    super.onShow();
    const { m_purse, m_coinTF, width } = this.view;
    m_coinTF.text = balanceText();
    centerIconAndText(m_purse, m_coinTF, width / 2);
  }
}

/** The first fish is alone in the middle of its row, all others are in two columns. */
function createPriceList(width: number): DisplayObject {
  const priceList = new DisplayObject();
  const allFish = TableMgr.inst.sys_ChineseFish.getArr().filter(isFish);
  const [firstItem, ...otherItems] = allFish.map((fish) => priceList.addChild(createPriceItem(fish)));
  firstItem?.moveTo((width - firstItem.width) / 2, LIST_MARGIN_PX);
  otherItems.forEach((item, i) => {
    const column = i % 2;
    const row = 1 + Math.floor(i / 2);
    item.moveTo(column * COLUMN_SPACING_PX, row * ROW_SPACING_PX + LIST_MARGIN_PX);
  });
  return priceList;
}

function createPriceItem(fish: ChineseFish): PriceItem {
  const priceItem = PriceItem.createInstance();
  priceItem.icon = pictureUrlOf(fish);
  priceItem.text = fish.Name;
  priceItem.m_priceTF.text = priceTextOf(fish);
  return priceItem;
}

function priceTextOf(fish: ChineseFish): string {
  if (isTagged(fish)) return '有悬赏！';
  if (fish.Price === 0) return '不收';
  return `${fish.Price}元/500克`;
}
