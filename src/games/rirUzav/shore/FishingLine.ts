import { SoundMgr } from '#core/SoundMgr';
import { Point, Script, Tween } from '#engine';
import type { Fish, Line, Player } from '../ui/GameRirUzav.gen.ts';

const CAST_DURATION_MS = 300;
const PULL_IN_DURATION_MS = 200;
const DEGREES_PER_RADIAN = 180 / Math.PI;

/** Above this share of its strength, the line turns red and vibrates. */
const TAUT_TENSION_SHARE = 0.7;
const [NORMAL_LINE_COLOR, TAUT_LINE_COLOR] = [0xffffff, 0xff5a3c];
const TAUT_VIBRATION_DEGREES = 0.35;
/** While the line is taut, the sound of the reel is repeated. */
const REEL_SOUND_INTERVAL_STEPS = 26;

/** Distance from the left edge of the fish to its mouth, where the line ends. */
const FISH_MOUTH_OFFSET_PX = 12;

/** The line between the tip of the rod and the float or the hooked fish. */
export class FishingLine extends Script<Line> {
  /** 0 while the line is pulled in, 1 when it reaches its end position. */
  extendedShare = 0;
  /** Tension as a share of the line's strength. */
  tensionShare = 0;
  private readonly endPosition = new Point();
  private hookedFish: Fish | null = null;
  private stepCount = 0;

  constructor(private readonly player: Player) {
    super();
  }

  override awake(): void {
    this.owner.visible = false;
  }

  /** Makes the line longer until the float is at this position. */
  castTo(x: number, y: number, done: () => void): void {
    this.endPosition.set(x, y);
    this.extendedShare = 0;
    this.owner.m_end.selectedPage = 'float';
    this.owner.visible = true;
    this.drawLine();
    Tween.to(this, { extendedShare: 1 }, CAST_DURATION_MS, { stopsOtherTweens: true, done });
  }

  /** Moves the float up and down because a fish bites. */
  startBobbing(): void {
    this.owner.m_bite.play({ times: -1 });
  }

  attachToFish(fish: Fish): void {
    this.hookedFish = fish;
    this.extendedShare = 1;
    this.owner.m_end.selectedPage = 'fish';
    this.owner.visible = true;
  }

  /** Makes the line shorter until it is gone. */
  pullInLine(done: () => void): void {
    this.detachFish();
    Tween.to(this, { extendedShare: 0 }, PULL_IN_DURATION_MS, {
      stopsOtherTweens: true,
      done: () => {
        this.owner.visible = false;
        done();
      },
    });
  }

  hideLine(): void {
    this.detachFish();
    this.owner.visible = false;
  }

  private detachFish(): void {
    this.owner.m_bite.stop();
    this.hookedFish = null;
    this.tensionShare = 0;
  }

  override update(): void {
    this.stepCount++;
    if (!this.owner.visible) return;
    this.drawLine();
    if (this.isLineTaut && this.stepCount % REEL_SOUND_INTERVAL_STEPS === 0)
      SoundMgr.instance.playSound('RirUzav/pull');
  }

  private get isLineTaut(): boolean {
    return this.tensionShare > TAUT_TENSION_SHARE;
  }

  /** Stretches the picture of the line from the tip of the rod towards the float or the fish. */
  private drawLine(): void {
    const { owner, endPosition } = this;
    if (!owner.parent) return;
    this.moveEndToHookedFish();
    const rodTip = this.player.m_yg.m_point.convertPointTo(owner.parent, { x: 0, y: 0 });
    const [dx, dy] = [endPosition.x - rodTip.x, endPosition.y - rodTip.y];
    const directionDegrees = Math.atan2(dy, dx) * DEGREES_PER_RADIAN;
    owner.moveTo(rodTip.x, rodTip.y);
    owner.width = Math.max(1, Math.hypot(dx, dy) * this.extendedShare);
    owner.angle = directionDegrees + this.vibrationDegrees;
    owner.m_thread.tint = this.isLineTaut ? TAUT_LINE_COLOR : NORMAL_LINE_COLOR;
  }

  private get vibrationDegrees(): number {
    return this.isLineTaut ? Math.sin(this.stepCount * 2) * TAUT_VIBRATION_DEGREES : 0;
  }

  /** After a pull, the fish is drawn a little behind its position. Its pivot contains this distance. */
  private moveEndToHookedFish(): void {
    const { hookedFish } = this;
    if (!hookedFish || hookedFish.disposed) return;
    this.endPosition.set(hookedFish.x - hookedFish.pivot.x + FISH_MOUTH_OFFSET_PX, hookedFish.y);
  }
}
