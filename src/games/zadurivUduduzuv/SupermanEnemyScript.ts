import { Script } from '#engine';
import { Figure } from '#shell/Figure';
import type { superhuman } from './ui/ZadurivUduduzuv.gen.ts';

export enum SupermanEnemyAct {
  yidong = 'yidong',
  /** Tumbling after a ram. The hero's animation with this name is for victory. */
  shengli = 'shengli',
}

/** The figure of the enemy. */
export class SupermanEnemyScript extends Script<superhuman> {
  readonly armature = new Figure('Superman/enemy');

  override awake(): void {
    this.owner.m_Templet.addChild(this.armature);
    this.resetPlay();
  }

  /** Plays the animation for flying away from the hero. */
  resetPlay(): void {
    this.armature.play(SupermanEnemyAct.yidong);
  }

  /** Tumbles once after a ram, then flies on. The enemy's animation `shengli` shows the tumbling. */
  playTumblingOnce(): void {
    this.armature.play(SupermanEnemyAct.shengli, false, () => this.resetPlay());
  }

  /** Tumbles until the end, because the last ram has defeated the enemy. */
  setPlay(): void {
    this.armature.play(SupermanEnemyAct.shengli);
  }
}
