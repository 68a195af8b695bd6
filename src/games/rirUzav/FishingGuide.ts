import type { DisplayObject } from '#engine';
import { GameData } from '#savedata/GameData';
import type { GuideHint } from '#shell/effects/Guide';
import { AnglerGuide, tell } from './AnglerGuide.ts';
import { isNewcomer, isTooStrong, nextRealm } from './formulas.ts';
import { Fishing, SERPENT_ISLE } from './kinds.ts';
import type { ToWater } from './nextStep.ts';
import { fishName } from './requirements.ts';
import type { Zone } from './shore/maps.ts';
import { canTradeFor } from './trades.ts';
import type { GameUI, GoalHint } from './ui/GameRirUzav.gen.ts';

/** Beyond this share of its strength the line is in danger. */
const DANGER = 0.7;

interface Visit {
  readonly mapId: number;
  /** Whether only rare fish still bite. */
  readonly isFishedOut: boolean;
  /** Whether he keeps the button for pulling down. */
  readonly isHolding: boolean;
}

/** Says over the scene what to do next, and points there for a newcomer. */
export class FishingGuide extends AnglerGuide<GoalHint> {
  /** The one to the map where the player is. */
  visit: Visit = { mapId: 1, isFishedOut: false, isHolding: false };

  constructor(private readonly ui: GameUI) {
    super(ui.m_hint, ui.m_pointer);
  }

  protected nextHint(): GuideHint {
    const [words, button] = this.next();
    return [words, isNewcomer() ? button : null];
  }

  private next(): GuideHint {
    const { step, ui } = this;
    const state: Fishing = ui.m_btnType.selectedIndex;
    if (state === Fishing.Waiting) return ['等浮漂往下沉……'];
    if (state === Fishing.Bite) return ['上钩了！快提竿！', ui.m_shangBtn];
    if (state === Fishing.Landing) return ['鱼上岸了！'];
    if (state === Fishing.Fight) return this.inFight();
    if (step.act !== 'fish') return [`打开背包：${tell(step)}`, ui.m_bagBtn];
    if (canTradeFor(step.missing)) return [tradeFor(step), this.buttonAt('Exchange')];
    if (step.map.ID !== this.visit.mapId) return [wayTo(step), this.buttonAt('Car')];
    if (this.isInVain(step)) return ['常见的鱼吓跑了，开车出去转一圈再来', this.buttonAt('Car')];
    if (state === Fishing.Away) return ['往右走到水边，就能抛竿'];
    return [goalOf(step), ui.m_paoBtn];
  }

  private inFight(): GuideHint {
    const { m_fishHpBar, m_xianBtn } = this.ui;
    if (isTooStrong(m_fishHpBar.value)) return ['这条鱼太强了，松手，换片水域'];
    if (this.visit.isHolding) return ['要连点收线，不是按住', m_xianBtn];
    return [this.isLineTaut ? '鱼线快断了！快收线！' : '连点收线，把鱼拉到岸边', m_xianBtn];
  }

  private get isLineTaut(): boolean {
    const { m_lineBar } = this.ui;
    return m_lineBar.value > m_lineBar.max * DANGER;
  }

  /** Only while the angler stands there. */
  private buttonAt(zone: Zone): DisplayObject | null {
    const { m_hand } = this.ui;
    return m_hand.data === zone ? m_hand : null;
  }

  /** Whether none of the fish that he needs bites any more. */
  private isInVain({ goal, map, missing }: ToWater): boolean {
    return this.visit.isFishedOut && goal !== null && missing.every(({ id }) => !map.Fish2.includes(id));
  }
}

const wayTo = ({ map: { ID, Name } }: ToWater): string =>
  ID === SERPENT_ISLE ? `骑上灵蛇，去${Name}` : `回到车旁，开车去${Name}`;

const tradeFor = ({ missing }: ToWater): string =>
  `去“换鱼”找老人，用草鱼换${missing.map(({ id }) => fishName(id)).join('、')}`;

function goalOf({ goal, missing }: ToWater): string {
  if (!goal) return fameOf(GameData.inst.RirUzavLevel);
  const count = missing.reduce((sum, { id, amount }) => sum + amount - GameData.inst.hasFishBagCount(id), 0);
  return `抛竿！还差${missing.length}种鱼共${count}条，就能解锁${goal.name}`;
}

/** Whoever has every rod and the greatest skill fishes for his name. */
function fameOf(level: number): string {
  const next = nextRealm(level);
  return next ? `抛竿！再升${next.levels}级就是“${next.name}”` : '四海闻名！随心抛竿吧';
}
