import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { centerIconAndText } from '#shell/controls/centerIconAndText';
import { PopUp } from '#shell/window/PopUp';
import type { LandedFish } from '../catches.ts';
import { isTagged, pictureOf } from '../catches.ts';
import { addMoney, priceOf, saleValueOf, unpaidYuan } from '../money.ts';
import { ResultItem, FishResultWnd as View } from '../ui/GameChineseFishing.gen.ts';

interface TripResult {
  readonly fishList: readonly LandedFish[];
  readonly level: number;
}

/** Shows the weight and price of all fish after a trip. The player gets the money by pressing a button. */
export class FishResultWnd extends PopUp<View, TripResult> {
  private m_fishList: readonly LandedFish[] = [];
  /** Price of all fish by weight. */
  private m_coin = 0;
  /** Reward for a tagged fish, paid once per trip. */
  private m_targetCoin = 0;

  constructor() {
    super(View, { endsRound: true });
  }

  protected override onConstruct(): void {
    const { view } = this;
    this.addButton(view.m_okBtn, () => this.collectMoney(1));
    this.addVideoButton(view.m_videoBtn, () => this.collectMoney(2));
    view.m_list.setRenderer(ResultItem, (row, i) => this.renderListItem(row, this.m_fishList[i]!));
  }

  protected override onShow(): void {
    super.onShow();
    const { fishList, level } = this.uiOpenData ?? { fishList: [], level: 1 };
    const { byWeight, reward } = saleValueOf(fishList, level);
    this.m_fishList = fishList;
    this.m_targetCoin = reward;
    this.m_coin = byWeight;
    unpaidYuan.value = this.m_coin + this.m_targetCoin;
    this.showSale();
  }

  private showSale(): void {
    const { m_list, m_purse, m_coinTF, m_catch, width } = this.view;
    const { m_fishList, m_coin, m_targetCoin } = this;
    const kind = m_targetCoin > 0 ? 'tagged' : 'fish';
    m_catch.selectedPage = m_fishList.length > 0 ? kind : 'empty';
    m_list.count = m_fishList.length;
    m_coinTF.text = `合计：${m_coin}元${m_targetCoin > 0 ? `+标鱼奖励${m_targetCoin}` : ''}`;
    centerIconAndText(m_purse, m_coinTF, width / 2);
  }

  private renderListItem(row: ResultItem, landed: LandedFish): void {
    const { fish, weight } = landed;
    row.m_c1.selectedPage = isTagged(fish) ? 'tagged' : 'fish';
    row.icon = pictureOf(fish);
    row.text = fish.Name;
    row.m_weightTF.text = `重量：${weight}克`;
    row.m_priceTF.text = `${isTagged(fish) ? this.m_targetCoin : priceOf(landed)}元`;
  }

  private collectMoney(multiplier: number): void {
    SoundMgr.instance.playSound('ChineseFish/sell');
    addMoney((this.m_coin + this.m_targetCoin) * multiplier);
    unpaidYuan.clear();
    const lastLake = TableMgr.inst.sys_ChineseLevel.getArr().at(-1)?.Level;
    if (this.m_targetCoin > 0 && this.uiOpenData?.level === lastLake)
      Tips.showTips('龙潭的标鱼也钓到了，你就是天下钓翁！');
    this.dismiss(EventNames.MVC_GO_HOME);
  }
}
