import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RirUzavFish } from '#core/rows/rirUzav';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';
import { playClip } from '#shell/effects/playClip';
import type { ProgressBar } from '#toolkit';
import { fishPicture } from '../pictures.ts';
import type { Fish } from '../ui/GameRirUzav.gen.ts';

/** It swims away so far in each step, px. */
const DRIFT = 1;
/** A blow draws it back so far, but not when it is this near to the shore already. */
const PULL_BACK = 40;
const NEAR_X = 1700;

/** Of the way that a blow draws it, this part is left to be seen in the next step. */
const GLIDE = 0.82;
/** How it throws itself about, degrees: always a little, and much more when it has just been pulled. */
const THRASH = { calm: 5, wild: 26, fades: 0.95, speed: 0.32 } as const;
/** What a blow takes from it rises beside its tail: over its head are the bars of the fight. */
const NUMBERS = { x: 50, y: 60 } as const;
/** It makes a dash for it so often, in steps. */
const DASHES = 100;

/** The fish on the hook. */
export class RirUzavFishScript extends Script<Fish> {
  private m_fishOver = false;
  private steps = 0;
  private anger: number = THRASH.wild;

  constructor(
    private readonly m_fishData: RirUzavFish,
    /** Holds the fish's hit points. */
    private readonly m_fishHpBar: ProgressBar,
  ) {
    super();
  }

  override awake(): void {
    const { ID, Hp1, Hp2 } = this.m_fishData;
    const { m_icon, m_bg, m_foam } = this.owner;
    m_icon.icon = fishPicture(ID);
    for (const wake of [m_bg, m_foam]) wake.x = (m_icon.width - wake.width) / 2;
    this.m_fishHpBar.max = Utils.MakeRandomInt(Hp2, Hp1);
    this.m_fishHpBar.value = this.m_fishHpBar.max;
    EventBus.On(EventNames.MVC_FISH_BEATK, this, this.onFishBeAtk);
  }

  override update(): void {
    const { owner } = this;
    // It is drawn where it was, and comes after.
    owner.pivot.x *= GLIDE;
    if (this.m_fishOver) return;
    owner.x += DRIFT;
    if (++this.steps % DASHES === 0) this.thrash();
    this.anger = Math.max(THRASH.calm, this.anger * THRASH.fades);
    owner.m_icon.angle = Math.sin(this.steps * THRASH.speed) * this.anger;
  }

  private onFishBeAtk(damage: number): void {
    const { owner, m_fishHpBar } = this;
    if (this.m_fishOver) return;
    m_fishHpBar.value -= damage;
    this.thrash();
    this.showBlow(damage);
    SoundMgr.instance.playSound('RirUzav/strike');
    if (m_fishHpBar.value <= 0) {
      this.m_fishOver = true;
      owner.m_icon.angle = 0;
      EventBus.Send(EventNames.MVC_FISH_GET, [this.m_fishData]);
    }
    if (owner.x <= NEAR_X) return;
    owner.x -= PULL_BACK;
    owner.pivot.x -= PULL_BACK;
  }

  /** None of the numbers hides the fish. */
  private showBlow(damage: number): void {
    const { parent, x, y, m_icon } = this.owner;
    if (!parent) return;
    const { width, height } = m_icon;
    // Where the blow draws it.
    const fish = { x: x > NEAR_X ? x - PULL_BACK : x, y: y - height / 2, width, height };
    showDamage(parent, { x: fish.x + width + NUMBERS.x, y: y + NUMBERS.y }, damage, 'dealt', fish);
  }

  private thrash(): void {
    const { m_bg } = this.owner;
    this.anger = THRASH.wild;
    // The water rises behind it.
    playClip(m_bg, 'GameRirUzav', 'splash', m_bg.width / 2, m_bg.height / 2);
  }
}
