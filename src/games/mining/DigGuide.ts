import { EventBus } from '#core/EventBus';
import type { MiningTool } from '#core/rows/mining';
import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { Mine, SURFACE_Y } from '#shell/mine/Mine';
import { BELONGINGS_EVENTS, equippedAttack, totalOreValue } from './bag.ts';
import { Counter } from './MiningPlayerController.ts';
import { bestMineForAttack, bestOpenMineForAttack, mineName, videoPassForAttack } from './mines.ts';
import type { UpgradeStep } from './nextStep.ts';
import { nextUpgradeStep } from './nextStep.ts';
import type { GameWnd, GoalPanel } from './ui/GameMining.gen.ts';
import { MinerComp, OreComp } from './ui/GameMining.gen.ts';

/** Players with fewer coins are shown the mining button. */
const EXPERIENCED_PLAYER_COINS = 8;
/** After this time without progress, the ore may be too hard for the tool, so the guide suggests a new mine. */
const STUCK_HINT_DELAY_MS = 10_000;
/** A block that breaks after at most this many more hits still counts as progress, even if the player taps slowly. */
const MAX_REMAINING_HITS = 25;

/** Shows the next step towards a better tool or a richer mine. */
export class DigGuide extends Guide<GoalPanel> {
  private upgradeStep: UpgradeStep | null = null;
  /** The player's coins plus the price of all ore in the bag. */
  private coinsIncludingOre = 0;
  private msSinceProgress = 0;

  constructor(private readonly view: GameWnd) {
    super(view.m_gameUI.m_goal.m_tf, view.m_gameUI.m_hand);
  }

  override awake(): void {
    super.awake();
    for (const event of BELONGINGS_EVENTS) EventBus.On(event, this, this.updateUpgradeStep);
    this.updateUpgradeStep();
  }

  override update(ms: number): void {
    this.msSinceProgress = this.isUnderground ? this.msSinceProgress + ms : 0;
    super.update(ms);
  }

  override refresh(): void {
    if (this.isMakingProgress) this.msSinceProgress = 0;
    this.owner.m_saving.selectedPage = this.isSavingForUpgrade ? 'yes' : 'no';
    super.refresh();
  }

  protected override nextHint(): GuideHint | null {
    return this.upgradeHint() ?? this.otherMineHint() ?? this.digHint();
  }

  /** Whether the hint is about a tool or pass to buy, not about a tool in the bag or about another mine. */
  private get isSavingForUpgrade(): boolean {
    const action = this.upgradeStep?.action;
    return action === 'buy' || action === 'sell' || (action === 'dig' && !this.otherMineHint());
  }

  /** Called when the player's coins, bag or tool have changed, which also counts as progress. */
  private updateUpgradeStep(): void {
    this.msSinceProgress = 0;
    this.coinsIncludingOre = GameData.inst.MiningCoin + totalOreValue();
    this.upgradeStep = nextUpgradeStep();
    if (this.upgradeStep) this.showSavingsFor(this.upgradeStep.tool);
  }

  private showSavingsFor(tool: MiningTool): void {
    this.owner.m_bar.max = tool.Price;
    this.owner.m_bar.value = this.coinsIncludingOre;
  }

  /** Returns a hint if the player already has a better tool, or can pay for one now. */
  private upgradeHint(): GuideHint | null {
    if (!this.upgradeStep) return null;
    const { action, tool } = this.upgradeStep;
    const { m_bagList } = this.view.m_gameUI;
    switch (action) {
      case 'equip':
        return [`点背包里的${tool.Name}，拿在手上`, m_bagList.rowAt(bagIndexOfTool(tool.ID))];
      case 'buy':
        return [`钱够了，去商店买${tool.Name}`, this.hintTargetForCounter(Counter.Shop)];
      case 'sell':
        return [`矿够换${tool.Name}了，去卖掉`, this.hintTargetForCounter(Counter.Sell)];
      case 'dig':
        return null;
    }
  }

  /** Suggests digging to pay for the next tool, or down to the bottom if the player has everything useful. */
  private digHint(): GuideHint {
    const { upgradeStep, coinsIncludingOre } = this;
    const finalHint = this.isAtBottom ? '挖到最深处了，你就是矿王！' : '最好的工具都有了，挖到最底层去！';
    if (!upgradeStep) return [finalHint];
    const { Name, Price } = upgradeStep.tool;
    const isNewcomer = coinsIncludingOre < EXPERIENCED_PLAYER_COINS;
    const target = isNewcomer ? this.view.m_gameUI.m_mineBtn : null;
    return [`挖矿攒钱买${Name}：${coinsIncludingOre}/${Price}`, target];
  }

  /** Returns a hint to take the lift if the player is stuck, or if another mine is more profitable. */
  private otherMineHint(): GuideHint | null {
    const isStuck = this.isUnderground && this.msSinceProgress > STUCK_HINT_DELAY_MS;
    if (!isStuck) return this.betterMineHint();
    const reason = this.isAtBottom ? '挖到底了！' : '挖不动了？';
    return [`${reason}坐电梯换一片新矿`, this.view.m_gameUI.m_mapBtn];
  }

  /** Suggests the most profitable open mine. Mines with a higher number have harder and more valuable ore. */
  private betterMineHint(): GuideHint | null {
    const { m_mapCtrl, m_gameUI } = this.view;
    const currentMine = m_mapCtrl.selectedIndex + 1;
    const bestOpenMine = bestOpenMineForAttack(equippedAttack());
    if (bestOpenMine === currentMine) return this.isUnderground ? null : videoPassHint();
    const name = mineName(bestOpenMine);
    const text = bestOpenMine < currentMine ? `这里的矿太硬，先去${name}` : `${name}的矿更值钱，坐电梯去`;
    return [text, m_gameUI.m_mapBtn];
  }

  /** Returns the counter or its button. Underground, the player has to take the lift first. */
  private hintTargetForCounter(counter: Counter): DisplayObject | null {
    const { m_mapBtn: liftButton, m_jhBtn: counterButton } = this.view.m_gameUI;
    if (this.isUnderground) return liftButton;
    const isAtCounter = counterButton.data === counter;
    return isAtCounter ? counterButton : this.view.m_map.getChild(counter);
  }

  /** Whether a block that was hit a moment ago will break soon. Only such blocks show their HP bar. */
  private get isMakingProgress(): boolean {
    const hpOfSoftBlock = equippedAttack() * MAX_REMAINING_HITS;
    const blocks = this.mine?.children.filter((child) => child instanceof OreComp) ?? [];
    return blocks.some(({ m_hpBar }) => m_hpBar.visible && m_hpBar.value <= hpOfSoftBlock);
  }

  private get mine() {
    return this.view.m_game.childrenOf(Mine)[0];
  }

  private get minerFeetY(): number {
    const [miner] = this.view.m_game.childrenOf(MinerComp);
    return miner ? miner.y + miner.height : 0;
  }

  private get isUnderground(): boolean {
    return this.minerFeetY > SURFACE_Y;
  }

  private get isAtBottom(): boolean {
    return this.mine?.isAtBottom(this.minerFeetY) ?? false;
  }
}

/** Returns a hint to the shop if the player can get a pass to a better mine there for a video. */
function videoPassHint(): GuideHint | null {
  const attack = equippedAttack();
  if (!videoPassForAttack(attack)) return null;
  return [`商店里看视频，能去更值钱的${mineName(bestMineForAttack(attack))}`];
}

const bagIndexOfTool = (toolId: number): number =>
  GameData.inst.MiningBag.findIndex(({ id }) => id === toolId);
