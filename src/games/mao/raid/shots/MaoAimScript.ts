import { Figure } from '#shell/Figure';
import type { BulletJJ } from '../../ui/DovaVev.gen.ts';
import { ShotBeam } from './ShotBeam.ts';

/** The mecha's shell, slower than a bullet. */
export class MaoAimScript extends ShotBeam<BulletJJ> {
  protected readonly msPerPx = 1;
  private readonly shell = new Figure('Dav/jijiaShot');

  override awake(): void {
    this.owner.m_bt0.addChild(this.shell);
    super.awake();
  }

  /** It flies at the beam's tip. */
  override update(): void {
    this.shell.moveTo(this.owner.width, this.owner.height / 2);
  }
}
