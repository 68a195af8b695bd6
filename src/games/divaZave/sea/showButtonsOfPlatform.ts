/*
 * Decides which service buttons are visible, four by the current platform and the games button by
 * `canShowMoreGames`.
 */
import { canShowMoreGames } from '#platform/gates';
import { PlatformType } from '#platform/PlatformType';
import { PlatMgr } from '#platform/PlatMgr';
import type { GameUI } from '../ui/GameDivaZave.gen.ts';

/** Some services are there only in some places. */
export function showButtonsOfPlatform(ui: GameUI): void {
  // True if the current platform is among those listed, so one match is enough.
  const isOn = (...platforms: readonly PlatformType[]) => platforms.includes(PlatMgr.PLATFORM);
  ui.m_ysBtn.visible = !isOn(PlatformType.VivoRpk);
  ui.m_tableBtn.visible = isOn(PlatformType.OppoRpk, PlatformType.VivoRpk);
  ui.m_moreBtn.visible = isOn(PlatformType.OppoApk);
  ui.m_zxBtn.visible = isOn(PlatformType.HwApk, PlatformType.HwRpk);
  ui.m_gamesBtn.visible = canShowMoreGames();
}
