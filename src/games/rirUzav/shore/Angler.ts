import { Script } from '#engine';
import { Figure } from '#shell/Figure';
import { pictureOf } from '../pictures.ts';
import type { Player } from '../ui/GameRirUzav.gen.ts';

const DEGREES = 180 / Math.PI;
/** A point further along the thing in his hand tells how that is turned. */
const ALONG = 100;

/** Somebody's body, and the rod in its hand, wherever that moves. */
export class Angler extends Script<Player> {
  private readonly figure = new Figure('RirUzav/angler');

  override awake(): void {
    const { m_bg } = this.owner;
    m_bg.addChild(this.figure).moveTo(m_bg.width / 2, m_bg.height);
    this.play('stand');
  }

  dress(skinId: number): void {
    this.figure.skin = `skin${skinId}`;
  }

  hold(rod: string): void {
    this.owner.m_yg.icon = pictureOf(rod);
  }

  play(action: string): void {
    this.figure.play(action);
  }

  /** Does something once, then goes on with something else. */
  playOnce(action: string, next: string): void {
    this.figure.play(action, false, () => this.play(next));
  }

  override update(): void {
    const { figure, owner } = this;
    const { m_yg } = owner;
    m_yg.visible = figure.skeleton !== null;
    if (!figure.skeleton || owner.offScreen) return;
    const grip = figure.bonePositionIn(owner, 'held');
    m_yg.moveTo(grip.x, grip.y);
    const along = figure.bonePositionIn(owner, 'held', ALONG, 0);
    m_yg.angle = Math.atan2(along.y - m_yg.y, along.x - m_yg.x) * DEGREES;
  }
}
