import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { Script, Tween } from '#engine';
import { flash } from '#shell/effects/flash';
import { UIHelper } from '#shell/UIHelper';
import { Picture } from '#toolkit';
import type { scene } from './ui/ZadurivUduduzuv.gen.ts';

/** The scene shakes by so many pixels, and is still again after so many milliseconds. */
const SHAKE_BY = 12;
const SHAKE_MS = 320;
/** It comes nearer by so much, so that nothing shows behind its edges. */
const NEARER = 0.05;
const STAR_MS = 380;
/** Parts of the scene's width: nearer than this the enemy can soon be rammed, farther he is nearly gone. */
const NEAR = 0.36;
const FAR = 0.8;

/** Lets the player feel what hits whom. */
export class ChaseShow extends Script<scene> {
  private shaking = 0;

  override update(ms: number): void {
    this.markEnemy();
    if (this.shaking > 0) this.shake(ms);
  }

  private markEnemy(): void {
    const { m_mark, m_superhuman2: enemy, width } = this.owner;
    const page = enemy.x < width * NEAR ? 'ram' : enemy.x > width * FAR ? 'hurry' : 'nothing';
    m_mark.m_says.selectedPage = page;
    m_mark.moveTo(enemy.x + enemy.width / 2, enemy.y + enemy.height / 2);
  }

  private shake(ms: number): void {
    this.shaking = Math.max(0, this.shaking - ms);
    const { owner, shaking } = this;
    const part = shaking / SHAKE_MS;
    const nearer = (NEARER / 2) * part;
    owner.scale.set(1 + NEARER * part);
    owner.moveTo(
      Math.sin(shaking) * SHAKE_BY * part - owner.width * nearer,
      Math.cos(shaking * 1.3) * SHAKE_BY * part - owner.height * nearer,
    );
  }

  /** An obstacle has hit the hero. */
  hit(hero: DisplayObject): void {
    this.shaking = SHAKE_MS;
    flash(hero);
  }

  /** The hero has rammed the enemy. */
  ram(enemy: DisplayObject): void {
    SoundMgr.instance.playSound('Superman/ram');
    this.shaking = SHAKE_MS;
    const star = new Picture();
    star.icon = UIHelper.getItemURL('ZadurivUduduzuv', 'star');
    star.setAnchor(0.5, 0.5);
    star.scale.set(0.3);
    this.owner.addChild(star.moveTo(enemy.x, enemy.y + enemy.height / 2));
    Tween.to(star, { scaleX: 1.6, scaleY: 1.6, alpha: 0 }, STAR_MS, { done: () => star.dispose() });
  }
}
