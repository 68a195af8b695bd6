import { SoundMgr } from '#core/SoundMgr';
import type { Box, DisplayObject } from '#engine';
import { middleOf } from '#shell/map/boxes';
import { walk } from '#shell/map/walk';
import { Fighter } from '../shared/Fighter.ts';
import type { EatingPlayer } from '../ui/ZovaraZuz.gen.ts';
import { standIn } from './standIn.ts';

/** How far a bite throws the player. */
const PUSH_PX = 20;

/** The one who eats pellets: walks over the map and swings a sword. */
export class ZovaraZuzPlayerScript extends Fighter<EatingPlayer> {
  constructor(private readonly walls: readonly Box[]) {
    super('ZovaraZuz/eater', { width: 3, height: 2 });
  }

  onUpDate(): void {
    if (this.isReady) this.walk(this._moveDirection.x, this._moveDirection.y);
  }

  private walk(dx: number, dy: number): void {
    walk(this.owner, dx, dy, this.walls);
    standIn(this.owner);
  }

  doAttack(damage: number): void {
    if (!this.canSwing) return;
    SoundMgr.instance.playSound('ZovaraZuz/sword');
    this.swing(damage);
  }

  /** Thrown straight away from whoever bit. */
  onBeHit(biter: Box, damage: number): void {
    this.flinch(damage);
    const [from, own] = [middleOf(biter), middleOf(this.owner)];
    const angle = Math.atan2(own.y - from.y, own.x - from.x);
    this.walk(Math.cos(angle) * PUSH_PX, Math.sin(angle) * PUSH_PX);
  }

  protected get crest(): DisplayObject {
    const { m_icon } = this.owner;
    return m_icon.icon ? m_icon : this.figure;
  }

  protected face(right: boolean): void {
    this.owner.m_Templet.scaleX = right ? 1 : -1;
  }
}
