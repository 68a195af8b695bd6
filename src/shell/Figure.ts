import type { Skeleton, SkeletonTemplate } from '#animation';
import { Skeleton as JointedFigure } from '#animation';
import { DisplayObject, Handler } from '#engine';
import { SkeletonLoader } from './SkeletonLoader.ts';

interface Playing {
  readonly action: string | number;
  readonly loop: boolean;
  readonly onEnd: (() => void) | null;
}

/**
 * A jointed figure by the name of its file. It can be placed, dressed and played at once, and shows itself when
 * its file is there:
 *
 *     const hero = new Figure('zuriDevo/1');
 *     hero.play('stand');
 */
export class Figure extends DisplayObject {
  private made: Skeleton | null = null;
  private wanted: Playing = { action: 0, loop: true, onEnd: null };
  private dress: string | number = 0;
  private rate = 1;

  constructor(name: string) {
    super();
    this.touchable = false;
    SkeletonLoader.instance.loadTemplet(name, Handler.create(this, this.appear));
  }

  /** The figure itself, once its file is there. */
  get skeleton(): Skeleton | null {
    return this.made;
  }

  /** Plays an action; `onEnd` runs when a once-played one has reached its own end. */
  play(action: string | number, loop = true, onEnd: (() => void) | null = null): void {
    this.wanted = { action, loop, onEnd };
    this.made?.play(action, loop, onEnd);
  }

  get skin(): string | number {
    return this.dress;
  }
  set skin(skin: string | number) {
    this.dress = skin;
    if (this.made) this.made.skin = skin;
  }

  get playbackRate(): number {
    return this.rate;
  }
  set playbackRate(rate: number) {
    this.rate = rate;
    if (this.made) this.made.playbackRate = rate;
  }

  private appear(template: SkeletonTemplate): void {
    const made = new JointedFigure(template);
    this.made = made;
    made.skin = this.dress;
    made.playbackRate = this.rate;
    this.addChild(made);
    const { action, loop, onEnd } = this.wanted;
    made.play(action, loop, onEnd);
    this.send('appear');
  }
}
