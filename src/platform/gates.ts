import { AdGate } from './AdGate.ts';
import { environment } from './environment.ts';
import type { GateRules } from './platformRules.ts';
import { rulesOf } from './platformRules.ts';

/** Whether the buttons to more games are shown. */
export function canShowMoreGames(): boolean {
  return environment.adSdk.isDatePassed() && isGateOpen('moreGames');
}

/** Whether the video box is shown before a game starts. */
export function canShowVideoBox(): boolean {
  return environment.adSdk.isShowBox && isGateOpen('videoBox');
}

/** Whether banners and native ads are shown during a game. */
export function canShowAds(): boolean {
  return environment.adSdk.isShieldOff && isGateOpen('ads');
}

function isGateOpen(gate: keyof GateRules): boolean {
  const rule = rulesOf(environment.platform)[gate];
  const adTypeCode = AdGate.GGType[0] ?? 0;
  return typeof rule === 'boolean' ? rule : adTypeCode >= rule;
}
