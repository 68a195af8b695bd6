import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { Rectangle } from '#engine';
import { EquipmentKind } from '../kinds.ts';
import type { Candle } from '../ui/GameChemistry.gen.ts';
import { LabItem } from './LabItem.ts';

/** A candle. A match lights it, and nothing puts it out. */
export class CandleScript extends LabItem<Candle> {
  override readonly kind = EquipmentKind.Candle;

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_MATCH_MOVE, this, this.onMatchMove);
  }

  get isBurning(): boolean {
    return this.owner.m_flame.selectedPage === 'lit';
  }

  override dropTargetFor(carried: LabItem): DisplayObject | null {
    return carried.kind === EquipmentKind.Match && !this.isBurning ? this.owner.m_fire : null;
  }

  /** The player has moved a burning match. It lights the candle when it touches the wick. */
  private onMatchMove(match: DisplayObject): void {
    if (this.isBurning || !this.isAtWick(match)) return;
    this.owner.m_flame.selectedPage = 'lit';
    SoundMgr.instance.playSound('Chemistry/burn');
  }

  /** Whether the match touches the area above the wick, where the flame appears. */
  private isAtWick(match: DisplayObject): boolean {
    const { x, y, m_fire: flame } = this.owner;
    const flameArea = new Rectangle(x, y - flame.height, flame.width, flame.height);
    return flameArea.intersects(new Rectangle(match.x, match.y, match.width, match.height));
  }

  protected override onRelease(): void {
    const flamePage = this.owner.m_flame.selectedIndex;
    EventBus.Send(EventNames.MVC_EQUIPMENT_MOVE_END, [this.kind, this.owner, null, flamePage]);
  }
}
