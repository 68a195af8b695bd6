import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RirUzavFish } from '#core/rows/rirUzav';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import type { Box } from '#engine';
import { Script } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';
import { playClip } from '#shell/effects/playClip';
import type { ProgressBar } from '#toolkit';
import { fishPictureUrl } from '../pictures.ts';
import type { Fish } from '../ui/GameRirUzav.gen.ts';

/** Pixels that the fish swims away per step. */
const FISH_ESCAPE_PX_PER_STEP = 1;
/** Each hit pulls the fish this far towards the shore, unless it is already near. */
const PULL_DISTANCE_PER_HIT_PX = 40;
const MIN_PULL_X = 1700;

/** A pulled fish glides to its new position. This share of the distance is left after each step. */
const REMAINING_OFFSET_SHARE_PER_STEP = 0.82;
/** The fish always swings a little, and much more after a hit. */
const FISH_SWING = { minDegrees: 5, maxDegrees: 26, decayPerStep: 0.95, radiansPerStep: 0.32 } as const;
/** Damage numbers appear beside the tail, because bars cover the area above the head. */
const DAMAGE_NUMBER_OFFSET = { x: 50, y: 60 } as const;
const DAMAGE_UNITS: readonly [value: number, suffix: string][] = [
  [1e8, '亿'],
  [1e4, '万'],
];
const THRASH_INTERVAL_STEPS = 100;

/** The fish on the hook. */
export class RirUzavFishScript extends Script<Fish> {
  /** Whether the fish has no hit points left. */
  private m_fishOver = false;
  private stepCount = 0;
  private swingDegrees: number = FISH_SWING.maxDegrees;

  constructor(
    private readonly m_fishData: RirUzavFish,
    /** Shows and stores the hit points of the fish. */
    private readonly m_fishHpBar: ProgressBar,
  ) {
    super();
  }

  override awake(): void {
    const { ID, Hp1: minHp, Hp2: maxHp } = this.m_fishData;
    const { m_icon, m_bg, m_foam } = this.owner;
    m_icon.icon = fishPictureUrl(ID);
    for (const waterEffect of [m_bg, m_foam]) waterEffect.x = (m_icon.width - waterEffect.width) / 2;
    this.m_fishHpBar.max = Utils.MakeRandomInt(maxHp, minHp);
    this.m_fishHpBar.value = this.m_fishHpBar.max;
    EventBus.On(EventNames.MVC_FISH_BEATK, this, this.onFishBeAtk);
  }

  override update(): void {
    this.glideToNewPosition();
    if (this.m_fishOver) return;
    this.owner.x += FISH_ESCAPE_PX_PER_STEP;
    this.stepCount++;
    if (this.stepCount % THRASH_INTERVAL_STEPS === 0) this.thrashWater();
    this.swingFishPicture();
  }

  /** After a hit, the fish is drawn at its old position first. The pivot is the remaining distance. */
  private glideToNewPosition(): void {
    this.owner.pivot.x *= REMAINING_OFFSET_SHARE_PER_STEP;
  }

  private swingFishPicture(): void {
    this.swingDegrees = Math.max(FISH_SWING.minDegrees, this.swingDegrees * FISH_SWING.decayPerStep);
    const swingPhase = Math.sin(this.stepCount * FISH_SWING.radiansPerStep);
    this.owner.m_icon.angle = swingPhase * this.swingDegrees;
  }

  /** A pull or a skill has hit the fish. */
  private onFishBeAtk(damage: number): void {
    if (this.m_fishOver) return;
    this.m_fishHpBar.value -= damage;
    this.thrashWater();
    this.showDamageNumber(damage);
    SoundMgr.instance.playSound('RirUzav/strike');
    if (this.m_fishHpBar.value <= 0) this.giveUp();
    // The last hit pulls the fish, too.
    this.moveTowardsShore();
  }

  private giveUp(): void {
    this.m_fishOver = true;
    this.owner.m_icon.angle = 0;
    EventBus.Send(EventNames.MVC_FISH_GET, [this.m_fishData]);
  }

  /** Changes the position at once. The pivot keeps the picture behind, so that it can glide to the new position. */
  private moveTowardsShore(): void {
    const { owner, nextPullDistance } = this;
    owner.x -= nextPullDistance;
    owner.pivot.x -= nextPullDistance;
  }

  /** How far the next hit pulls the fish. */
  private get nextPullDistance(): number {
    return this.owner.x > MIN_PULL_X ? PULL_DISTANCE_PER_HIT_PX : 0;
  }

  /** Shows the damage beside the tail, where it doesn't cover the fish after the pull. */
  private showDamageNumber(damage: number): void {
    const { parent, y } = this.owner;
    if (!parent) return;
    const areaToAvoid = this.areaAfterNextPull;
    const tailX = areaToAvoid.x + areaToAvoid.width;
    const numberPosition = { x: tailX + DAMAGE_NUMBER_OFFSET.x, y: y + DAMAGE_NUMBER_OFFSET.y };
    showDamage(parent, numberPosition, damage, 'dealt', areaToAvoid, formatDamage);
  }

  /** The position of a fish is the middle of its left edge. */
  private get areaAfterNextPull(): Box {
    const { x, y, m_icon } = this.owner;
    const { width, height } = m_icon;
    return { x: x - this.nextPullDistance, y: y - height / 2, width, height };
  }

  private thrashWater(): void {
    const { m_bg } = this.owner;
    this.swingDegrees = FISH_SWING.maxDegrees;
    playClip(m_bg, 'GameRirUzav', 'splash', m_bg.width / 2, m_bg.height / 2);
  }
}

/** Shortens large numbers to about four digits: 27094000 becomes "2709万". */
function formatDamage(damage: number): string {
  const [unit, suffix] = DAMAGE_UNITS.find(([value]) => damage >= value) ?? [1, ''];
  return `${Number((damage / unit).toPrecision(4))}${suffix}`;
}
