import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import type { GuideHint } from '#shell/effects/Guide';
import { AnglerGuide, formatBagAction } from './AnglerGuide.ts';
import { FIRST_MAP_ID, FishingState, SERPENT_ISLAND_ID } from './constants.ts';
import { canTradeFor } from './fishTrades.ts';
import { isFishTooStrong, isNewcomer, nextPlayerTitle } from './formulas.ts';
import type { FishingTrip } from './nextStep.ts';
import { fishName } from './requirements.ts';
import type { Zone } from './shore/ShoreMap.ts';
import type { GameUI, GoalHint } from './ui/GameRirUzav.gen.ts';

/** Tension above which the guide warns the player, as a share of the line's strength. */
const TAUT_LINE_SHARE = 0.7;

interface AnglingState {
  readonly mapId: number;
  /** Whether only rare fish still bite. */
  readonly hasOnlyRareFish: boolean;
  /** Whether the player holds the reel button down instead of pressing it again and again. */
  readonly isHoldingReelButton: boolean;
}

/** Shows above the map what to do next. For new players, a hand points at the button. */
export class FishingGuide extends AnglerGuide<GoalHint> {
  angling: AnglingState = { mapId: FIRST_MAP_ID, hasOnlyRareFish: false, isHoldingReelButton: false };

  constructor(private readonly ui: GameUI) {
    super(ui.m_hint, ui.m_pointer);
  }

  protected nextHint(): GuideHint {
    const [text, button] = this.hintWhileFishing() ?? this.hintForNextStep();
    return [text, isNewcomer() ? button : null];
  }

  private get fishingState(): FishingState {
    return this.ui.m_btnType.selectedIndex;
  }

  /** Returns null if the player isn't fishing at the moment. */
  private hintWhileFishing(): GuideHint | null {
    switch (this.fishingState) {
      case FishingState.Waiting:
        return ['等浮漂往下沉……'];
      case FishingState.Bite:
        return ['上钩了！快提竿！', this.ui.m_shangBtn];
      case FishingState.Fight:
        return this.fightHint();
      case FishingState.Landing:
        return ['鱼上岸了！'];
      default:
        return null;
    }
  }

  /** Leads to the bag or to the old man if there is something to do, otherwise to the fish. */
  private hintForNextStep(): GuideHint {
    const { recommendedStep: step, ui } = this;
    if (step.kind !== 'fish') return [`打开背包：${formatBagAction(step)}`, ui.m_bagBtn];
    const tradeButton = this.zoneButtonFor('Exchange');
    if (canTradeFor(step.missingFish)) return [tradeHint(step, tradeButton !== null), tradeButton];
    return this.hintForFishingTrip(step);
  }

  private hintForFishingTrip(trip: FishingTrip): GuideHint {
    const isOnOtherMap = trip.map.ID !== this.angling.mapId;
    const carButton = this.zoneButtonFor('Car');
    if (isOnOtherMap) return [travelHint(trip, carButton !== null), carButton];
    if (this.cannotCatchMissingFish(trip)) return ['常见的鱼吓跑了，开车出去转一圈再来', carButton];
    if (this.fishingState === FishingState.AwayFromWater) return ['往右走到水边，就能抛竿'];
    return [fishingHint(trip), this.ui.m_paoBtn];
  }

  private fightHint(): GuideHint {
    const { m_fishHpBar, m_xianBtn } = this.ui;
    if (isFishTooStrong(m_fishHpBar.value)) return ['这条鱼太强了，松手，换片水域'];
    if (this.angling.isHoldingReelButton) return ['要连点收线，不是按住', m_xianBtn];
    return [this.isLineTaut ? '鱼线快断了！快收线！' : '连点收线，把鱼拉到岸边', m_xianBtn];
  }

  private get isLineTaut(): boolean {
    const { m_lineBar } = this.ui;
    return m_lineBar.value > m_lineBar.max * TAUT_LINE_SHARE;
  }

  /** Returns the button for a zone of the map, or null if the player is somewhere else. */
  private zoneButtonFor(zone: Zone): DisplayObject | null {
    const { m_hand: zoneButton } = this.ui;
    return zoneButton.data === zone ? zoneButton : null;
  }

  /** Whether only rare fish bite, but all missing fish are common. */
  private cannotCatchMissingFish({ goal, map, missingFish }: FishingTrip): boolean {
    return (
      this.angling.hasOnlyRareFish && goal !== null && missingFish.every(({ id }) => !map.Fish2.includes(id))
    );
  }
}

function travelHint({ map: { ID, Name } }: FishingTrip, isAtCar: boolean): string {
  if (ID === SERPENT_ISLAND_ID) return `骑上灵蛇，去${Name}`;
  return isAtCar ? `点“开车”，去${Name}` : `回到车旁，开车去${Name}`;
}

function tradeHint({ missingFish }: FishingTrip, isAtStall: boolean): string {
  const missingNames = missingFish.map(({ id }) => fishName(id)).join('、');
  return `${isAtStall ? '点“换鱼”' : '去“换鱼”找老人'}，用草鱼换${missingNames}`;
}

/** Tells the player how many fish are missing for the goal. */
function fishingHint({ goal, missingFish }: FishingTrip): string {
  if (!goal) return nextTitleHint(GameData.inst.RirUzavLevel);
  const missingCount = missingFish.reduce(
    (sum, { id, amount }) => sum + amount - GameData.inst.hasFishBagCount(id),
    0,
  );
  return `抛竿！还差${missingFish.length}种鱼共${missingCount}条，就能解锁${goal.name}`;
}

/** For players who have all rods and the last skill. Their next goal is a new title. */
function nextTitleHint(level: number): string {
  const next = nextPlayerTitle(level);
  return next ? `抛竿！再升${next.levelsLeft}级就是“${next.name}”` : '四海闻名！随心抛竿吧';
}
