import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MiningTool } from '#core/rows/mining';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { Mine, SURFACE_Y } from '#shell/mine/Mine';
import { oreValue, toolInHand } from './bag.ts';
import { bestMine, bestOpenMine, mineName, passForVideo } from './mines.ts';
import type { Step } from './nextStep.ts';
import { nextStep } from './nextStep.ts';
import type { GameWnd, GoalPanel } from './ui/GameMining.gen.ts';
import { MinerComp, OreComp } from './ui/GameMining.gen.ts';

/** Who has earned so much needs nobody to show him how to dig. */
const NEWCOMER_COINS = 8;
/** Whoever has got nothing for so long has come to ore that is too hard for his tool, or believes himself trapped. */
const STUCK_MS = 10_000;
/** So many more blows aren't too many, however slowly he taps. */
const FEW_BLOWS = 25;

/** Tells over the scene what to do next, and points there. */
export class DigGuide extends Guide<GoalPanel> {
  private step: Step | null = null;
  private saved = 0;
  /** The mine that pays best for his tool, and the best one that is open to him. */
  private best = 1;
  private bestOpen = 1;
  private pass: MiningTool | undefined;
  private sinceGain = 0;

  constructor(private readonly view: GameWnd) {
    super(view.m_gameUI.m_goal.m_tf, view.m_gameUI.m_hand);
  }

  override awake(): void {
    super.awake();
    const { MVC_ORE_BAG_CHANGE, MVC_ORE_CASH_CHANGE, MVC_ORE_EQUIP_TOOL } = EventNames;
    for (const event of [MVC_ORE_BAG_CHANGE, MVC_ORE_CASH_CHANGE, MVC_ORE_EQUIP_TOOL])
      EventBus.On(event, this, this.plan);
    this.plan();
  }

  override update(ms: number): void {
    this.sinceGain = this.isBelow ? this.sinceGain + ms : 0;
    super.update(ms);
  }

  protected override nextHint(): GuideHint | null {
    if (this.getsOn) this.sinceGain = 0;
    const way = this.onHisWay();
    const elsewhere = way ? null : this.elsewhere();
    // Nobody saves for a tool that he has already, nor for the way to another mine.
    this.owner.m_saving.selectedPage = this.step && this.step.act !== 'equip' && !elsewhere ? 'yes' : 'no';
    return way ?? elsewhere ?? this.dig();
  }

  private plan(): void {
    this.step = nextStep();
    this.sinceGain = 0;
    this.saved = GameData.inst.MiningCoin + oreValue();
    const { Atk = 0 } = toolInHand() ?? {};
    this.best = bestMine(Atk);
    this.bestOpen = bestOpenMine(Atk);
    this.pass = passForVideo(Atk);
    if (!this.step) return;
    this.owner.m_bar.max = this.step.tool.Price;
    this.owner.m_bar.value = this.saved;
  }

  /** To another tool, when he has it already, or can pay for it. */
  private onHisWay(): GuideHint | null {
    if (!this.step) return null;
    const { act, tool } = this.step;
    const { m_bagList } = this.view.m_gameUI;
    if (act === 'equip') return [`点背包里的${tool.Name}，拿在手上`, m_bagList.rowAt(placeInBag(tool.ID))];
    if (act === 'buy') return [`钱够了，去商店买${tool.Name}`, this.wayTo('jh_shop')];
    if (act === 'sell') return [`矿够换${tool.Name}了，去卖掉`, this.wayTo('jh_sell')];
    return null;
  }

  private dig(): GuideHint {
    if (!this.step)
      return [this.isAtBottom ? '挖到最深处了，你就是矿王！' : '最好的工具都有了，挖到最底层去！'];
    const { Name, Price } = this.step.tool;
    const isNew = this.saved < NEWCOMER_COINS;
    return [`挖矿攒钱买${Name}：${this.saved}/${Price}`, isNew ? this.view.m_gameUI.m_mineBtn : null];
  }

  /** To where he digs better. */
  private elsewhere(): GuideHint | null {
    if (this.isBelow && this.sinceGain > STUCK_MS)
      return [
        `${this.isAtBottom ? '挖到底了！' : '挖不动了？'}坐电梯换一片新矿`,
        this.view.m_gameUI.m_mapBtn,
      ];
    return this.otherMine();
  }

  /** Another mine pays better for his tool. */
  private otherMine(): GuideHint | null {
    const { m_mapCtrl, m_gameUI } = this.view;
    const here = m_mapCtrl.selectedIndex + 1;
    const { best, bestOpen } = this;
    if (bestOpen < here) return [`这里的矿太硬，先去${mineName(bestOpen)}`, m_gameUI.m_mapBtn];
    if (bestOpen > here) return [`${mineName(bestOpen)}的矿更值钱，坐电梯去`, m_gameUI.m_mapBtn];
    const canWatch = !this.isBelow && this.pass !== undefined;
    return canWatch ? [`商店里看视频，能去更值钱的${mineName(best)}`] : null;
  }

  /** From below it goes through the lift. */
  private wayTo(counter: string): DisplayObject | null {
    const { m_map, m_gameUI } = this.view;
    if (this.isBelow) return m_gameUI.m_mapBtn;
    return m_gameUI.m_jhBtn.data === counter ? m_gameUI.m_jhBtn : m_map.getChild(counter);
  }

  /** He has struck a block that will break soon: its bar shows for a moment after each blow. */
  private get getsOn(): boolean {
    const { Atk = 0 } = toolInHand() ?? {};
    const breaksSoon = ({ m_hpBar }: OreComp) => m_hpBar.visible && m_hpBar.value <= Atk * FEW_BLOWS;
    return this.mine?.children.some((block) => block instanceof OreComp && breaksSoon(block)) ?? false;
  }

  private get mine() {
    return this.view.m_game.childrenOf(Mine)[0];
  }

  /** How deep the miner's feet are. */
  private get depth(): number {
    const [miner] = this.view.m_game.childrenOf(MinerComp);
    return miner ? miner.y + miner.height : 0;
  }

  private get isBelow(): boolean {
    return this.depth > SURFACE_Y;
  }

  private get isAtBottom(): boolean {
    return this.mine?.isAtBottom(this.depth) ?? false;
  }
}

const placeInBag = (tool: number): number => GameData.inst.MiningBag.findIndex(({ id }) => id === tool);
