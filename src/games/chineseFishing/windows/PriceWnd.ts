import type { ChineseFish } from '#core/rows/chineseFishing';
import { TableMgr } from '#core/TableMgr';
import { DisplayObject } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { GameScreen } from '#shell/window/GameScreen';
import { Scroller } from '#toolkit';
import { isFish, isTagged, pictureOf } from '../catches.ts';
import { balance } from '../purse.ts';
import { PriceItem, PriceWnd as View } from '../ui/GameChineseFishing.gen.ts';

/** From one entry to the next, px. */
const [COLUMN, ROW] = [350, 110];
const TOP = 10;

/** What each fish is worth today: the tagged one at the top, the others in two columns below it. */
export class PriceWnd extends GameScreen<View> {
  constructor() {
    super(View, { nativeAd: NativeAdType.Other });
  }

  protected override onConstruct(): void {
    const { m_fishList, m_closeBtn } = this.view;
    this.setCloseButton(m_closeBtn);
    const shelf = m_fishList.addChild(new DisplayObject());
    for (const [i, fish] of TableMgr.inst.sys_ChineseFish.getArr().filter(isFish).entries()) {
      const entry = shelf.addChild(showPrice(fish));
      const row = Math.floor((i + 1) / 2);
      const x = i === 0 ? (m_fishList.width - entry.width) / 2 : ((i - 1) % 2) * COLUMN;
      entry.moveTo(x, row * ROW + TOP);
    }
    const { bottom = 0 } = shelf.children.at(-1)?.boundsInParent() ?? {};
    m_fishList
      .addScript(new Scroller(m_fishList, shelf, 'y', () => {}))
      .setContentSize(m_fishList.width, bottom + TOP);
  }

  protected override onShow(): void {
    super.onShow();
    this.view.m_coinTF.text = balance();
  }
}

function showPrice(fish: ChineseFish): PriceItem {
  const entry = PriceItem.createInstance();
  entry.icon = pictureOf(fish);
  entry.text = fish.Name;
  entry.m_priceTF.text = isTagged(fish) ? '有悬赏！' : fish.Price === 0 ? '不收' : `${fish.Price}元/500克`;
  return entry;
}
