import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { MiningTool } from '#core/rows/mining';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { Mine, SURFACE_Y } from '#shell/mine/Mine';
import { equippedTool, totalOreValue } from './bag.ts';
import { bestMineFor, bestOpenMineFor, mineName, videoPassFor } from './mines.ts';
import type { UpgradeStep } from './nextUpgradeStep.ts';
import { nextUpgradeStep } from './nextUpgradeStep.ts';
import type { GameWnd, GoalPanel } from './ui/GameMining.gen.ts';
import { MinerComp, OreComp } from './ui/GameMining.gen.ts';

/** Who has earned so much needs nobody to show him how to dig. */
const NEWCOMER_COIN_LIMIT = 8;
/** Whoever has got nothing for so long has come to ore that is too hard for his tool, or believes himself trapped. */
const STUCK_HINT_DELAY_MS = 10_000;
/** So many more blows aren't too many, however slowly he taps. */
const MAX_HITS_TO_BREAK = 25;

/** Tells over the scene what to do next, and points there. */
export class DigGuide extends Guide<GoalPanel> {
  private upgradeStep: UpgradeStep | null = null;
  private coinsIncludingOre = 0;
  /** The mine that pays best for his tool, and the best one that is open to him. */
  private bestMine = 1;
  private bestOpenMine = 1;
  private videoPass: MiningTool | undefined;
  private msSinceProgress = 0;

  constructor(private readonly view: GameWnd) {
    super(view.m_gameUI.m_goal.m_tf, view.m_gameUI.m_hand);
  }

  override awake(): void {
    super.awake();
    const { MVC_ORE_BAG_CHANGE, MVC_ORE_CASH_CHANGE, MVC_ORE_EQUIP_TOOL } = EventNames;
    for (const event of [MVC_ORE_BAG_CHANGE, MVC_ORE_CASH_CHANGE, MVC_ORE_EQUIP_TOOL])
      EventBus.On(event, this, this.updateRecommendations);
    this.updateRecommendations();
  }

  override update(ms: number): void {
    this.msSinceProgress = this.isUnderground ? this.msSinceProgress + ms : 0;
    super.update(ms);
  }

  protected override nextHint(): GuideHint | null {
    if (this.isMakingProgress) this.msSinceProgress = 0;
    const upgradeHint = this.upgradeHint();
    const changeMineHint = upgradeHint ? null : this.changeMineHint();
    // Nobody saves for a tool that he has already, nor for the way to another mine.
    this.owner.m_saving.selectedPage =
      this.upgradeStep && this.upgradeStep.action !== 'equip' && !changeMineHint ? 'yes' : 'no';
    return upgradeHint ?? changeMineHint ?? this.digHint();
  }

  private updateRecommendations(): void {
    this.upgradeStep = nextUpgradeStep();
    this.msSinceProgress = 0;
    this.coinsIncludingOre = GameData.inst.MiningCoin + totalOreValue();
    const { Atk = 0 } = equippedTool() ?? {};
    this.bestMine = bestMineFor(Atk);
    this.bestOpenMine = bestOpenMineFor(Atk);
    this.videoPass = videoPassFor(Atk);
    if (!this.upgradeStep) return;
    this.owner.m_bar.max = this.upgradeStep.tool.Price;
    this.owner.m_bar.value = this.coinsIncludingOre;
  }

  /** To another tool, when he has it already, or can pay for it. */
  private upgradeHint(): GuideHint | null {
    if (!this.upgradeStep) return null;
    const { action, tool } = this.upgradeStep;
    const { m_bagList } = this.view.m_gameUI;
    if (action === 'equip') return [`点背包里的${tool.Name}，拿在手上`, m_bagList.rowAt(bagIndexOf(tool.ID))];
    if (action === 'buy') return [`钱够了，去商店买${tool.Name}`, this.targetOnWayTo('jh_shop')];
    if (action === 'sell') return [`矿够换${tool.Name}了，去卖掉`, this.targetOnWayTo('jh_sell')];
    return null;
  }

  private digHint(): GuideHint {
    if (!this.upgradeStep)
      return [this.isAtBottom ? '挖到最深处了，你就是矿王！' : '最好的工具都有了，挖到最底层去！'];
    const { Name, Price } = this.upgradeStep.tool;
    const isNewcomer = this.coinsIncludingOre < NEWCOMER_COIN_LIMIT;
    return [
      `挖矿攒钱买${Name}：${this.coinsIncludingOre}/${Price}`,
      isNewcomer ? this.view.m_gameUI.m_mineBtn : null,
    ];
  }

  /** To where he digs better. */
  private changeMineHint(): GuideHint | null {
    if (this.isUnderground && this.msSinceProgress > STUCK_HINT_DELAY_MS)
      return [
        `${this.isAtBottom ? '挖到底了！' : '挖不动了？'}坐电梯换一片新矿`,
        this.view.m_gameUI.m_mapBtn,
      ];
    return this.betterMineHint();
  }

  /** Another mine pays better for his tool. */
  private betterMineHint(): GuideHint | null {
    const { m_mapCtrl, m_gameUI } = this.view;
    const currentMine = m_mapCtrl.selectedIndex + 1;
    const { bestMine, bestOpenMine } = this;
    if (bestOpenMine < currentMine) return [`这里的矿太硬，先去${mineName(bestOpenMine)}`, m_gameUI.m_mapBtn];
    if (bestOpenMine > currentMine)
      return [`${mineName(bestOpenMine)}的矿更值钱，坐电梯去`, m_gameUI.m_mapBtn];
    const isVideoPassOffered = !this.isUnderground && this.videoPass !== undefined;
    return isVideoPassOffered ? [`商店里看视频，能去更值钱的${mineName(bestMine)}`] : null;
  }

  /** From below it goes through the lift. */
  private targetOnWayTo(counter: string): DisplayObject | null {
    const { m_map, m_gameUI } = this.view;
    if (this.isUnderground) return m_gameUI.m_mapBtn;
    return m_gameUI.m_jhBtn.data === counter ? m_gameUI.m_jhBtn : m_map.getChild(counter);
  }

  /** He has struck a block that will break soon: its bar shows for a moment after each blow. */
  private get isMakingProgress(): boolean {
    const { Atk = 0 } = equippedTool() ?? {};
    const breaksSoon = ({ m_hpBar }: OreComp) => m_hpBar.visible && m_hpBar.value <= Atk * MAX_HITS_TO_BREAK;
    return this.mine?.children.some((block) => block instanceof OreComp && breaksSoon(block)) ?? false;
  }

  private get mine() {
    return this.view.m_game.childrenOf(Mine)[0];
  }

  /** How deep the miner's feet are. */
  private get feetY(): number {
    const [miner] = this.view.m_game.childrenOf(MinerComp);
    return miner ? miner.y + miner.height : 0;
  }

  private get isUnderground(): boolean {
    return this.feetY > SURFACE_Y;
  }

  private get isAtBottom(): boolean {
    return this.mine?.isAtBottom(this.feetY) ?? false;
  }
}

const bagIndexOf = (toolId: number): number => GameData.inst.MiningBag.findIndex(({ id }) => id === toolId);
