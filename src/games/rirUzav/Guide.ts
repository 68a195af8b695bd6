/*
 * Chooses the sentence shown over the fishing scene and the button at which a hand points. Both
 * follow from the fishing state, a cached next step and the current visit. A running catch comes
 * first, then tasks in the bag, then the way to another map, and finally fishing itself. The
 * sentence and the hand are worked out separately, so a new state or step has to be handled in
 * words or goal and also in button.
 */
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { PointingHand } from '#shell/effects/PointingHand';
import { Fishing, SERPENT_ISLE } from './kinds.ts';
import type { Step } from './nextStep.ts';
import { nextStep } from './nextStep.ts';
import type { GameUI, GoalHint } from './ui/GameRirUzav.gen.ts';

/** From this level on the angler finds his buttons alone. */
const SKILLED = 3;
/** Steps between two looks into the bag. */
const LOOKS = 15;
/** Beyond this share of its strength the line is in danger. */
const DANGER = 0.7;

/**
 * The keys are the values of step.act other than 'fish', because goal uses them to pick the
 * sentence.
 */
const inBag = {
  use: (rod: string) => `打开背包，换上${rod}`,
  unlock: (rod: string) => `鱼够了！去背包里解锁${rod}`,
  upgrade: (rod: string) => `金币够了！去背包里升级${rod}`,
  learn: (skill: string) => `金币有余：去背包里学${skill}`,
  sell: (rod: string) => `去背包卖掉多余的鱼，好升级${rod}`,
} as const;

interface Visit {
  readonly mapId: number;
  /** Whether only rare fish still bite. */
  readonly isFishedOut: boolean;
}

/** Says over the scene what to do next, and points there for a newcomer. */
export class Guide extends Script<GoalHint> {
  /** The one to the map where the player is. */
  visit: Visit = { mapId: 1, isFishedOut: false };
  private step: Step = nextStep();
  private steps = 0;

  constructor(private readonly ui: GameUI) {
    super();
  }

  override awake(): void {
    // The hand gets a function instead of a fixed button, so the target can follow the state.
    this.ui.m_pointer.addScript(new PointingHand(() => this.button()));
  }

  override update(): void {
    // The counter is compared before it grows, so the step is renewed on updates 0, 15, 30 and so
    // on. In between, the text may rest on an older look into the bag.
    if (this.steps++ % LOOKS === 0) this.step = nextStep();
    this.owner.text = this.words();
  }

  private get state(): Fishing {
    return this.ui.m_btnType.selectedIndex;
  }

  private words(): string {
    const { m_lineBar } = this.ui;
    if (this.state === Fishing.Waiting) return '等浮漂往下沉……';
    if (this.state === Fishing.Bite) return '上钩了！快提竿！';
    if (this.state === Fishing.Landing) return '鱼上岸了！';
    if (this.state === Fishing.Fight) {
      // With a maximum of 100, the warning appears above 70, not at exactly 70.
      return m_lineBar.value > m_lineBar.max * DANGER ? '鱼线快断了！快收线！' : '连点收线，把鱼拉到岸边';
    }
    return this.goal();
  }

  private goal(): string {
    const { step, state } = this;
    if (step.act !== 'fish') return inBag[step.act](step.name);
    const { map, rod, missing } = step;
    const { mapId, isFishedOut } = this.visit;
    if (map.ID !== mapId) return this.way(map.ID, map.Name);
    // An empty list passes every(), so the test for a rod keeps a trip without one from ending
    // here. A single missing fish that is listed in Fish2 is enough to go on fishing.
    if (isFishedOut && rod && missing.every(({ id }) => !map.Fish2.includes(id))) {
      return '常见的鱼吓跑了，开车出去转一圈再来';
    }
    if (state === Fishing.Away) return '往右走到水边，就能抛竿';
    // Adds up what is still lacking: 5 and 3 fish needed with 2 and 1 in the bag give 3 + 2 = 5.
    const count = missing.reduce(
      (sum, { id, amount }) => sum + amount - GameData.inst.hasFishBagCount(id),
      0,
    );
    return rod ? `抛竿！再钓${count}条就能换${rod.Name}` : '抛竿！钓更大的鱼';
  }

  private way(mapId: number, name: string): string {
    return mapId === SERPENT_ISLE ? `骑上灵蛇，去${name}` : `回到车旁，开车去${name}`;
  }

  private button(): DisplayObject | null {
    const { ui, state, step } = this;
    if (GameData.inst.RirUzavLevel >= SKILLED) return null;
    if (state === Fishing.Bite) return ui.m_shangBtn;
    if (state === Fishing.Fight) return ui.m_xianBtn;
    // Only the ready and away states are left after this, so the hand disappears while the player
    // waits or lands a fish.
    if (state !== Fishing.Ready && state !== Fishing.Away) return null;
    if (step.act !== 'fish') return ui.m_bagBtn;
    // The zone button serves several zones, so it is a target only while it stands for the car.
    if (step.map.ID !== this.visit.mapId) return ui.m_hand.data === 'Car' ? ui.m_hand : null;
    return state === Fishing.Ready ? ui.m_paoBtn : null;
  }
}
