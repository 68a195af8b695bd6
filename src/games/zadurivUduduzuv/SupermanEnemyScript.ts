import { Script, within } from '#engine';
import { Figure } from '#shell/Figure';
import type { superhuman } from './ui/ZadurivUduduzuv.gen.ts';

export enum SupermanEnemyAct {
  yidong = 'yidong',
  /** Beaten. */
  shengli = 'shengli',
}

/** He weaves so many pixels up and down, once in so many milliseconds. */
const WEAVE = 40;
const WEAVE_MS = 3000;
/** Around these heights, in pixels from where he began: each ram drives him to the next one. */
const LANES = [0, -160, 160] as const;
/** So fast he changes over, in pixels a second. */
const CHANGES_BY = 160;

/** The one who is chased. No height is right for all three rams: who wants to win has to follow him up and down. */
export class SupermanEnemyScript extends Script<superhuman> {
  readonly armature = new Figure('Superman/enemy');
  private start = 0;
  private lane = 0;
  /** Around which he weaves now, in pixels from the start. */
  private middle = 0;
  private weaving = 0;

  override awake(): void {
    this.start = this.owner.y;
    this.owner.m_Templet.addChild(this.armature);
    this.resetPlay();
  }

  /** Only while the chase goes on. */
  onUpDate(ms: number): void {
    this.weaving += ms;
    const step = (CHANGES_BY * ms) / 1000;
    this.middle += within((LANES[this.lane] ?? 0) - this.middle, -step, step);
    this.owner.y = this.start + this.middle + Math.sin((this.weaving / WEAVE_MS) * 2 * Math.PI) * WEAVE;
  }

  /** At the beginning of a chase. */
  resetPlay(): void {
    this.lane = 0;
    this.flyOn();
  }

  private flyOn(): void {
    this.armature.play(SupermanEnemyAct.yidong);
  }

  /** Rammed, but not beaten: once head over heels, and on. */
  reel(): void {
    this.lane++;
    this.armature.play(SupermanEnemyAct.shengli, false, () => this.flyOn());
  }

  setPlay(): void {
    this.armature.play(SupermanEnemyAct.shengli);
  }
}
