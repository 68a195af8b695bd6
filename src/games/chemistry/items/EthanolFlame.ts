import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { Script } from '#engine';
import { stageAreaOf } from '../table/areas.ts';
import type { TestTube } from '../ui/GameChemistry.gen.ts';

/** A flame at the tube's opening. A match or boiling ignites ethanol, which burns until it is used up. */
export class EthanolFlame extends Script<TestTube> {
  constructor(private readonly hasEthanol: () => boolean) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_MATCH_MOVE, this, this.onMatchMove);
  }

  get isBurning(): boolean {
    return this.owner.m_burning.visible;
  }

  ignite(): void {
    if (this.isBurning || !this.hasEthanol()) return;
    this.owner.m_burning.visible = true;
    SoundMgr.instance.playSound('Chemistry/burn');
  }

  /** The player has moved a burning match. */
  private onMatchMove(match: DisplayObject): void {
    const { m_xz: tubeMouth } = this.owner;
    if (stageAreaOf(tubeMouth).intersects(stageAreaOf(match))) this.ignite();
  }

  override update(): void {
    if (this.isBurning && !this.hasEthanol()) this.owner.m_burning.visible = false;
  }
}
