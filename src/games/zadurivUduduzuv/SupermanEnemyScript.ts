import { Script } from '#engine';
import { Figure } from '#shell/Figure';
import type { superhuman } from './ui/ZadurivUduduzuv.gen.ts';

export enum SupermanEnemyAct {
  yidong = 'yidong',
  /** Beaten. */
  shengli = 'shengli',
}

/**
 * He weaves so many pixels up and down from where he began, once in so many milliseconds: never down or up to a hero who
 * waits at an edge.
 */
const WEAVE = 100;
const WEAVE_MS = 6500;

/** The one who is chased. He never flies straight on: who wants to ram him has to follow him up and down. */
export class SupermanEnemyScript extends Script<superhuman> {
  readonly armature = new Figure('Superman/enemy');
  private height = 0;
  private weaving = 0;

  override awake(): void {
    this.height = this.owner.y;
    this.owner.m_Templet.addChild(this.armature);
    this.resetPlay();
  }

  /** Only while the chase goes on. */
  onUpDate(ms: number): void {
    this.weaving += ms;
    this.owner.y = this.height + Math.sin((this.weaving / WEAVE_MS) * 2 * Math.PI) * WEAVE;
  }

  resetPlay(): void {
    this.armature.play(SupermanEnemyAct.yidong);
  }

  /** Rammed, but not beaten: once head over heels, and on. */
  reel(): void {
    this.armature.play(SupermanEnemyAct.shengli, false, () => this.resetPlay());
  }

  setPlay(): void {
    this.armature.play(SupermanEnemyAct.shengli);
  }
}
