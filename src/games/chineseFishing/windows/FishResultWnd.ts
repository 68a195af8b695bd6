import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import { centerIconAndText } from '#shell/controls/centerIconAndText';
import { PopUp } from '#shell/window/PopUp';
import type { LandedFish } from '../catches.ts';
import { isTagged, pictureUrlOf } from '../catches.ts';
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
    const { priceByWeight, reward } = saleValueOf(fishList, level);
    this.m_fishList = fishList;
    this.m_targetCoin = reward;
    this.m_coin = priceByWeight;
    // If the page is closed before the player presses a button, the money is paid at the next visit.
    unpaidYuan.value = this.totalYuan;
    this.showSale();
  }

  private get totalYuan(): number {
    return this.m_coin + this.m_targetCoin;
  }

  private showSale(): void {
    const { m_list, m_purse, m_coinTF, m_catch, width } = this.view;
    const { m_coin: priceByWeight, m_targetCoin: reward } = this;
    m_catch.selectedPage = this.catchPage;
    m_list.count = this.m_fishList.length;
    const rewardText = reward > 0 ? `+标鱼奖励${reward}` : '';
    m_coinTF.text = `合计：${priceByWeight}元${rewardText}`;
    centerIconAndText(m_purse, m_coinTF, width / 2);
  }

  private get catchPage(): 'empty' | 'tagged' | 'fish' {
    if (this.m_fishList.length === 0) return 'empty';
    return this.m_targetCoin > 0 ? 'tagged' : 'fish';
  }

  /** For a tagged fish, the player gets the reward instead of a price by weight. */
  private renderListItem(row: ResultItem, landedFish: LandedFish): void {
    const { fish, weight } = landedFish;
    const price = isTagged(fish) ? this.m_targetCoin : priceOf(landedFish);
    row.m_c1.selectedPage = isTagged(fish) ? 'tagged' : 'fish';
    row.icon = pictureUrlOf(fish);
    row.text = fish.Name;
    row.m_weightTF.text = `重量：${weight}克`;
    row.m_priceTF.text = `${price}元`;
  }

  private collectMoney(multiplier: number): void {
    SoundMgr.instance.playSound('ChineseFish/sell');
    addMoney(this.totalYuan * multiplier);
    unpaidYuan.clear();
    if (this.hasCaughtLastTaggedFish) Tips.showTips('龙潭的标鱼也钓到了，你就是天下钓翁！');
    this.dismiss(EventNames.MVC_GO_HOME);
  }

  /** Whether the player has caught the tagged fish of the last lake. */
  private get hasCaughtLastTaggedFish(): boolean {
    const lastLevel = TableMgr.inst.sys_ChineseLevel.getArr().at(-1)?.Level;
    return this.m_targetCoin > 0 && this.uiOpenData?.level === lastLevel;
  }
}
