import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Script } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import { watchVideo } from '#shell/watchVideo';
import type { Role } from '../Role.ts';
import type { RelifeWnd } from '../ui/GameHjmWorld.gen.ts';
import type { DuoHud } from './DuoHud.ts';
import { HalfScreenPage } from './DuoHud.ts';

/** Covers the half of a dead player until they are revived. The other player can continue. */
export class HjmwDbRevivePanel extends Script<RelifeWnd> {
  constructor(
    private readonly hud: DuoHud,
    private readonly role: Role,
  ) {
    super();
  }

  override awake(): void {
    const { m_videoBtn, m_homeBtn } = this.owner;
    m_videoBtn.onClick = () => watchVideo(this, () => this.role.send(EventNames.MVC_Hjmw_REVIVE));
    m_homeBtn.onClick = () => this.role.send(EventNames.MVC_Hjmw_BIRTH);
    EventBus.On(EventNames.MVC_HjmwDB_RELIFE, this, this.onPlayerDeath);
  }

  /** Closes the panel after any revival, for example by a video or by a new level of either player. */
  override update(): void {
    const { m_hpBar, m_winType } = this.hud;
    const isOpen = m_winType.selectedIndex === HalfScreenPage.Relife;
    const isAlive = m_hpBar.value > 0;
    if (isOpen && isAlive) m_winType.selectedIndex = HalfScreenPage.Play;
  }

  private onPlayerDeath(role: number): void {
    if (!this.role.matches(role)) return;
    this.hud.m_winType.selectedIndex = HalfScreenPage.Relife;
    PlatMgr.AdSdk.showNative(NativeAdType.Other);
    SoundMgr.instance.playSound('GameHjmWorld/death');
  }
}
