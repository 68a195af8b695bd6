import { Script } from '#engine';
import { Figure } from '#shell/Figure';
import { pictureUrl } from '../pictures.ts';
import type { Player } from '../ui/GameRirUzav.gen.ts';

const DEGREES_PER_RADIAN = 180 / Math.PI;
/** Distance between the two points of the held rod from which its angle is calculated. */
const ROD_ANGLE_POINT_DISTANCE_PX = 100;

/** Draws the player or another angler, and keeps the rod in the moving hand. */
export class AnglerFigure extends Script<Player> {
  private readonly figure = new Figure('RirUzav/angler');

  override awake(): void {
    const { m_bg } = this.owner;
    m_bg.addChild(this.figure).moveTo(m_bg.width / 2, m_bg.height);
    this.play('stand');
  }

  setSkin(skinId: number): void {
    this.figure.skin = `skin${skinId}`;
  }

  setRodPicture(pictureName: string): void {
    this.owner.m_yg.icon = pictureUrl(pictureName);
  }

  play(action: string): void {
    this.figure.play(action);
  }

  /** Plays an action once, then repeats the next one. */
  playOnce(action: string, nextAction: string): void {
    this.figure.play(action, false, () => this.play(nextAction));
  }

  /** Moves and turns the rod with the hand that holds it. */
  override update(): void {
    const { figure, owner } = this;
    const { m_yg: rod } = owner;
    rod.visible = figure.skeleton !== null;
    if (!figure.skeleton || owner.offScreen) return;
    const gripPosition = figure.bonePositionIn(owner, 'held');
    rod.moveTo(gripPosition.x, gripPosition.y);
    const pointAlongRod = figure.bonePositionIn(owner, 'held', ROD_ANGLE_POINT_DISTANCE_PX, 0);
    rod.angle = Math.atan2(pointAlongRod.y - rod.y, pointAlongRod.x - rod.x) * DEGREES_PER_RADIAN;
  }
}
