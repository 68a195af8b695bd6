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
    return this.owner.m_flame.selectedIndex === 1;
  }

  override dropTargetFor(carried: LabItem): DisplayObject | null {
    return carried.kind === EquipmentKind.Match && !this.isBurning ? this.owner.m_fire : null;
  }

  /** The player has moved a burning match. It lights the candle when it touches the area above the wick. */
  private onMatchMove(match: DisplayObject): void {
    if (this.isBurning) return;
    const { x, y, m_fire } = this.owner;
    const flameArea = new Rectangle(x, y - m_fire.height, m_fire.width, m_fire.height);
    if (!flameArea.intersects(new Rectangle(match.x, match.y, match.width, match.height))) return;
    this.owner.m_flame.selectedIndex = 1;
    SoundMgr.instance.playSound('Chemistry/burn');
  }

  protected override onRelease(): void {
    const flamePage = this.owner.m_flame.selectedIndex;
    EventBus.Send(EventNames.MVC_EQUIPMENT_MOVE_END, [this.kind, this.owner, null, flamePage]);
  }
}
