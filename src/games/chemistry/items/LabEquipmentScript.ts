import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { gameClock, Rectangle } from '#engine';
import { EquipmentKind } from '../kinds.ts';
import { stageAreaOf } from '../table/areas.ts';
import type { AlcoholLamp } from '../ui/GameChemistry.gen.ts';
import { CappedItem } from './CappedItem.ts';
import type { LabItem } from './LabItem.ts';
import { MatchScript } from './MatchScript.ts';

/** A burning lamp heats the tubes above it at this interval. */
const TUBE_HEATING_INTERVAL_MS = 1000;

/** The alcohol lamp. A match lights it when its cap is off, and the cap puts it out. */
export class LabEquipmentScript extends CappedItem<AlcoholLamp> {
  override readonly kind = EquipmentKind.AlcoholLamp;

  override awake(): void {
    super.awake();
    EventBus.On(EventNames.MVC_MATCH_MOVE, this, this.onMatchMove);
    EventBus.On(EventNames.MVC_CAP_ALCOHOL_MOVE_END, this, this.onCapAlcoholMoveEnd);
  }

  private get isBurning(): boolean {
    return this.owner.m_flame.selectedPage === 'lit';
  }

  protected createCap(): void {
    // The event requires the 1 at the end, but nothing reads it.
    EventBus.Send(EventNames.MVC_CREATE_ALCOHOL_LAMP, [this.owner, this.m_id, 1]);
  }

  override dropTargetFor(carried: LabItem): DisplayObject | null {
    const canBeLit = carried instanceof MatchScript && this.isOpen && !this.isBurning;
    const canHeat = carried.kind === EquipmentKind.TestTube && this.isBurning;
    return canBeLit || canHeat ? this.owner.m_fire : super.dropTargetFor(carried);
  }

  /** The player has moved a burning match. It lights the lamp when it touches the wick. */
  private onMatchMove(match: DisplayObject): void {
    if (!this.isOpen || this.isBurning || !this.isAtWick(match)) return;
    this.owner.m_flame.selectedPage = 'lit';
    SoundMgr.instance.playSound('Chemistry/burn');
    gameClock.loop(TUBE_HEATING_INTERVAL_MS, this, this.sendFire);
  }

  /** Whether the match touches the area above the wick, where the flame appears. */
  private isAtWick(match: DisplayObject): boolean {
    const { owner, attachedCap: cap } = this;
    const flameArea = new Rectangle(owner.x + cap.x, owner.y - cap.height, cap.width, cap.height);
    return flameArea.intersects(new Rectangle(match.x, match.y, match.width, match.height));
  }

  /** Heats the tubes above the flame. */
  private sendFire(): void {
    EventBus.Send(EventNames.MVC_FIRE, [this.owner.m_fire]);
  }

  /** Closes the lamp if the player has released its cap on it. The attached cap takes the place of the loose one. */
  private onCapAlcoholMoveEnd(cap: DisplayObject, id: number): void {
    if (id !== this.m_id || !stageAreaOf(this.attachedCap).intersects(stageAreaOf(cap))) return;
    this.owner.m_open.selectedPage = 'capped';
    this.owner.m_flame.selectedPage = 'unlit';
    gameClock.clear(this, this.sendFire);
    SoundMgr.instance.playSound('Chemistry/cap');
    cap.dispose();
  }
}
