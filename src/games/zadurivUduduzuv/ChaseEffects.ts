import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { Script, Tween } from '#engine';
import { flash } from '#shell/effects/flash';
import { UIHelper } from '#shell/UIHelper';
import { Picture } from '#toolkit';
import type { scene } from './ui/ZadurivUduduzuv.gen.ts';

const SHAKE_DISTANCE_PX = 12;
const SHAKE_DURATION_MS = 320;
/** The scene is enlarged by this share while it shakes, so that no gap appears at its edges. */
const SHAKE_ZOOM_SHARE = 0.05;
/** The vertical shaking is faster than the horizontal one by this factor, so that the scene doesn't move in a circle. */
const VERTICAL_SHAKE_SPEED_FACTOR = 1.3;
const RAM_STAR = { startScale: 0.3, endScale: 1.6, durationMs: 380 } as const;
/** An enemy to the left of this position is marked as a target. Share of the scene's width. */
const TARGET_MARK_MAX_X_SHARE = 0.36;
/** An enemy to the right of this position is marked with a warning, because they have almost escaped. */
const ESCAPE_WARNING_MIN_X_SHARE = 0.8;

/** Visual effects and sounds when the hero is hit or rams the enemy, and the mark around the enemy. */
export class ChaseEffects extends Script<scene> {
  private shakeTimeLeftMs = 0;

  override update(ms: number): void {
    this.updateEnemyMark();
    if (this.shakeTimeLeftMs > 0) this.shakeScene(ms);
  }

  private updateEnemyMark(): void {
    const { m_mark, m_superhuman2: enemy } = this.owner;
    m_mark.m_says.selectedPage = this.pageOfEnemyMark;
    m_mark.moveTo(enemy.x + enemy.width / 2, enemy.y + enemy.height / 2);
  }

  private get pageOfEnemyMark(): 'ram' | 'hurry' | 'nothing' {
    const { m_superhuman2: enemy, width } = this.owner;
    if (enemy.x < width * TARGET_MARK_MAX_X_SHARE) return 'ram';
    if (enemy.x > width * ESCAPE_WARNING_MIN_X_SHARE) return 'hurry';
    return 'nothing';
  }

  /** Moves and enlarges the scene, less and less until the shaking ends. */
  private shakeScene(ms: number): void {
    this.shakeTimeLeftMs = Math.max(0, this.shakeTimeLeftMs - ms);
    const { owner, shakeTimeLeftMs: timeLeftMs } = this;
    const strength = timeLeftMs / SHAKE_DURATION_MS;
    const shakeX = Math.sin(timeLeftMs) * SHAKE_DISTANCE_PX * strength;
    const shakeY = Math.cos(timeLeftMs * VERTICAL_SHAKE_SPEED_FACTOR) * SHAKE_DISTANCE_PX * strength;
    // Half of the additional size is outside the screen on each side.
    const marginShare = (SHAKE_ZOOM_SHARE / 2) * strength;
    owner.scale.set(1 + SHAKE_ZOOM_SHARE * strength);
    owner.moveTo(shakeX - owner.width * marginShare, shakeY - owner.height * marginShare);
  }

  showObstacleHit(hero: DisplayObject): void {
    this.shakeTimeLeftMs = SHAKE_DURATION_MS;
    flash(hero);
  }

  /** Shakes the scene and shows a star that grows and fades out. */
  showRam(enemy: DisplayObject): void {
    SoundMgr.instance.playSound('Superman/ram');
    this.shakeTimeLeftMs = SHAKE_DURATION_MS;
    const star = new Picture();
    star.icon = UIHelper.getItemURL('ZadurivUduduzuv', 'star');
    star.setAnchor(0.5, 0.5);
    star.scale.set(RAM_STAR.startScale);
    this.owner.addChild(star.moveTo(enemy.x, enemy.y + enemy.height / 2));
    const end = { scaleX: RAM_STAR.endScale, scaleY: RAM_STAR.endScale, alpha: 0 };
    Tween.to(star, end, RAM_STAR.durationMs, { done: () => star.dispose() });
  }
}
