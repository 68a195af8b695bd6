import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import type { Box } from '../shared/boxes.ts';
import { middleOf } from '../shared/boxes.ts';
import { Fighter } from '../shared/Fighter.ts';
import type { EatingPlayer } from '../ui/ZovaraZuz.gen.ts';
import type { Ground } from './walk.ts';
import { walk } from './walk.ts';

/** How far a bite throws the player. */
const PUSH_PX = 20;
/** What a swing reaches, in player widths and heights. */
const REACH = { width: 3, height: 2 } as const;

/** The one who eats pellets: walks over the map and swings a sword. */
export class ZovaraZuzPlayerScript extends Fighter<EatingPlayer> {
  constructor(private readonly ground: Ground) {
    super('ZovaraZuz/eater');
  }

  onUpDate(): void {
    if (this.isReady) walk(this.owner, this._moveDirection.x, this._moveDirection.y, this.ground);
  }

  doAttack(damage: number): void {
    if (!this.canSwing) return;
    SoundMgr.instance.playSound('ZovaraZuz/sword');
    this.swing(this.swingArea(), damage);
  }

  /** Thrown straight away from whoever bit. */
  onBeHit(biter: Box, damage: number): void {
    this.flinch(damage);
    const [from, own] = [middleOf(biter), middleOf(this.owner)];
    const angle = Math.atan2(own.y - from.y, own.x - from.x);
    walk(this.owner, Math.cos(angle) * PUSH_PX, Math.sin(angle) * PUSH_PX, this.ground);
  }

  protected get crest(): DisplayObject {
    const { m_icon } = this.owner;
    return m_icon.icon ? m_icon : this.figure;
  }

  protected face(right: boolean): void {
    this.owner.m_Templet.scaleX = right ? 1 : -1;
  }

  /** The player and two widths before it, from one height above it to its feet. */
  private swingArea(): Box {
    const { x, y, width, height, m_Templet } = this.owner;
    const behind = m_Templet.scaleX < 1 ? (REACH.width - 1) * width : 0;
    return { x: x - behind, y: y - height, width: REACH.width * width, height: REACH.height * height };
  }
}
