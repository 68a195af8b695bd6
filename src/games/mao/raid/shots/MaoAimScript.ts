import { Figure } from '#shell/Figure';
import type { BulletJJ } from '../../ui/DovaVev.gen.ts';
import { ShotBeam } from './ShotBeam.ts';

/** A shell of the mecha's cannon. It is slower than a bullet. */
export class MaoAimScript extends ShotBeam<BulletJJ> {
  protected readonly msPerPx = 1;
  private readonly shell = new Figure('Dav/jijiaShot');

  override awake(): void {
    this.owner.m_bt0.addChild(this.shell);
    super.awake();
  }

  /** Keeps the shell at the end of the growing beam. */
  override update(): void {
    this.shell.moveTo(this.owner.width, this.owner.height / 2);
  }
}
