import type { Skeleton, SkeletonTemplate, SlotPicture } from '#animation';
import { Skeleton as JointedFigure } from '#animation';
import type { Point } from '#engine';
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
 *     hero.listen('event', this, (name: string) => { if (name === 'hit') this.strike(); });
 *
 * It sends 'appear' when it is there, then all that its skeleton sends.
 */
export class Figure extends DisplayObject {
  private made: Skeleton | null = null;
  private wanted: Playing = { action: 0, loop: true, onEnd: null };
  private dress: string | number = 0;
  private rate = 1;
  private readonly slotPictures = new Map<string, string | SlotPicture | null | undefined>();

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

  /** Shows one of the file's extras in a slot, or one from elsewhere; null for none, nothing for the skin's own. */
  setSlotPicture(slot: string, picture?: string | SlotPicture | null): void {
    this.slotPictures.set(slot, picture);
    this.made?.setSlotPicture(slot, picture);
  }

  /** Where a bone is now in another object, or a point that goes with it: a hand, the tip of a rod. */
  bonePositionIn(other: DisplayObject, bone: string, x = 0, y = 0): Point {
    const { made } = this;
    return made
      ? made.convertPointTo(other, made.bonePosition(bone, x, y))
      : this.convertPointTo(other, { x: 0, y: 0 });
  }

  private appear(template: SkeletonTemplate): void {
    const made = new JointedFigure(template);
    this.made = made;
    made.skin = this.dress;
    made.playbackRate = this.rate;
    for (const [slot, picture] of this.slotPictures) made.setSlotPicture(slot, picture);
    for (const event of ['event', 'stopped'])
      made.listen(event, this, (name: string) => this.send(event, name));
    this.addChild(made);
    const { action, loop, onEnd } = this.wanted;
    made.play(action, loop, onEnd);
    this.send('appear');
  }
}
