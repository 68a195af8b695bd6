import { SoundMgr } from '#core/SoundMgr';
import { Point, Script, Tween } from '#engine';
import type { Fish, Line, Player } from '../ui/GameRirUzav.gen.ts';

const CAST_MS = 300;
const PULL_IN_MS = 200;
const DEGREES = 180 / Math.PI;

/** From this share of its strength on the line turns red and sings. */
const TAUT = 0.7;
const [CALM, RED] = [0xffffff, 0xff5a3c];
/** Degrees to both sides. */
const SINGS = 0.35;
/** The reel gives line so often, in steps. */
const GIVES = 26;

/** Fish have the hook in their mouth, px from their edge. */
const MOUTH = 12;

/** From the tip of the rod to the float, or to the fish that has it. */
export class FishingLine extends Script<Line> {
  /** How much of its way is out, from 0 to 1. */
  reach = 0;
  /** How much of its strength is needed. */
  tension = 0;
  private readonly goal = new Point();
  private fish: Fish | null = null;
  private steps = 0;

  constructor(private readonly player: Player) {
    super();
  }

  override awake(): void {
    this.owner.visible = false;
  }

  cast(x: number, y: number, done: () => void): void {
    this.goal.set(x, y);
    this.reach = 0;
    this.owner.m_end.selectedPage = 'float';
    this.owner.visible = true;
    this.draw();
    Tween.to(this, { reach: 1 }, CAST_MS, { replace: true, done });
  }

  /** Something pulls the float down. */
  dip(): void {
    this.owner.m_bite.play({ times: -1 });
  }

  hook(fish: Fish): void {
    this.fish = fish;
    this.reach = 1;
    this.owner.m_end.selectedPage = 'fish';
    this.owner.visible = true;
  }

  pullIn(done: () => void): void {
    this.letGo();
    Tween.to(this, { reach: 0 }, PULL_IN_MS, {
      replace: true,
      done: () => {
        this.owner.visible = false;
        done();
      },
    });
  }

  /** The fish is on land. */
  hide(): void {
    this.letGo();
    this.owner.visible = false;
  }

  private letGo(): void {
    this.owner.m_bite.stop();
    this.fish = null;
    this.tension = 0;
  }

  override update(): void {
    this.steps++;
    if (!this.owner.visible) return;
    this.draw();
    if (this.isTaut && this.steps % GIVES === 0) SoundMgr.instance.playSound('RirUzav/pull');
  }

  private get isTaut(): boolean {
    return this.tension > TAUT;
  }

  private draw(): void {
    const { owner, player, fish, isTaut } = this;
    if (!owner.parent) return;
    // Its mouth is drawn a little behind its place when it has just been pulled.
    if (fish && !fish.disposed) this.goal.set(fish.x - fish.pivot.x + MOUTH, fish.y);
    const tip = player.m_yg.m_point.convertPointTo(owner.parent, { x: 0, y: 0 });
    const [dx, dy] = [this.goal.x - tip.x, this.goal.y - tip.y];
    owner.moveTo(tip.x, tip.y);
    owner.width = Math.max(1, Math.hypot(dx, dy) * this.reach);
    owner.angle = Math.atan2(dy, dx) * DEGREES + (isTaut ? Math.sin(this.steps * 2) * SINGS : 0);
    owner.m_thread.tint = isTaut ? RED : CALM;
  }
}
