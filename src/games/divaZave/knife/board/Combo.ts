import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { Script, Tween } from '#engine';
import type { KnifeCombo } from '../../ui/GameDivaZave.gen.ts';

/** So many pieces in one stroke are worth a word. */
const WORTH_TELLING = 4;
/** A blade that finds nothing for so long has ended its stroke. */
const PAUSE_MS = 450;
const TIERS = [0, 6, 14, 26, 44, 70];
const SOUND_GAP_MS = 45;
/** How far the board jumps, px: for each piece of the stroke, and at most. */
const SHAKE = { each: 0.28, most: 9 } as const;
const SHAKE_LASTS = 0.86;

/** What one long stroke is worth: with every piece it sounds higher, shakes harder and reads larger. */
export class Combo extends Script<KnifeCombo> {
  private count = 0;
  private told = 0;
  private pause = 0;
  private sinceSound = SOUND_GAP_MS;
  private force = 0;

  /** `board` is what shakes. */
  constructor(private readonly board: DisplayObject) {
    super();
  }

  add(): void {
    this.count++;
    this.pause = 0;
    this.force = Math.min(SHAKE.most, 1.5 + this.count * SHAKE.each);
    if (this.sinceSound >= SOUND_GAP_MS) {
      this.sinceSound = 0;
      const tier = TIERS.findLastIndex((from) => this.count > from);
      SoundMgr.instance.playSound(`DivaZave/cut${tier}`);
    }
  }

  /** The blade was lifted or has turned back. */
  end(): void {
    this.count = 0;
    this.told = 0;
  }

  override update(ms: number): void {
    this.sinceSound += ms;
    this.pause += ms;
    if (this.count !== this.told && this.count >= WORTH_TELLING) this.tell();
    if (this.pause > PAUSE_MS) {
      this.end();
      this.owner.visible = false;
    }
    if (this.force === 0) return;
    this.force = this.force < 0.4 ? 0 : this.force * SHAKE_LASTS;
    const jump = () => (Math.random() * 2 - 1) * this.force;
    this.board.moveTo(jump(), jump());
  }

  private tell(): void {
    const { owner } = this;
    this.told = this.count;
    owner.visible = true;
    owner.m_count.text = `连切 ×${this.count}`;
    const size = 0.8 + Math.min(this.count, 60) / 80;
    owner.scale.set(size * 1.25);
    Tween.to(owner, { scaleX: size, scaleY: size }, 120, { replace: true });
  }
}
