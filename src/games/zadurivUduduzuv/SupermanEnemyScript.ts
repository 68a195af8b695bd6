import { Script } from '#engine';
import { Figure } from '#shell/Figure';
import type { superhuman } from './ui/ZadurivUduduzuv.gen.ts';

export enum SupermanEnemyAct {
  yidong = 'yidong',
  /** Beaten. */
  shengli = 'shengli',
}

/** The figure of the one who is chased. */
export class SupermanEnemyScript extends Script<superhuman> {
  readonly armature = new Figure('Superman/enemy');

  override awake(): void {
    this.owner.m_Templet.addChild(this.armature);
    this.resetPlay();
  }

  /** Away from the hero, as at the beginning of each chase. */
  resetPlay(): void {
    this.armature.play(SupermanEnemyAct.yidong);
  }

  /** Rammed, but not beaten: once head over heels, and on. */
  playRammed(): void {
    this.armature.play(SupermanEnemyAct.shengli, false, () => this.resetPlay());
  }

  setPlay(): void {
    this.armature.play(SupermanEnemyAct.shengli);
  }
}
