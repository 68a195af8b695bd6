import { AdGate } from './AdGate.ts';
import { environment } from './environment.ts';
import { PlatformType } from './PlatformType.ts';

/** Always open, always closed, or open if the ad-type code has at least this value. */
type GateRule = boolean | number;

interface GateRules {
  readonly moreGames: GateRule;
  readonly videoBox: GateRule;
  readonly ads: GateRule;
}

const defaultRules: GateRules = { moreGames: true, videoBox: false, ads: true };
const rulesWithoutAds: GateRules = { moreGames: true, videoBox: false, ads: false };
const adTypeCodeRules: GateRules = { moreGames: 2, videoBox: 3, ads: 2 };
const adTypeCodeRulesWithMoreGames: GateRules = { moreGames: true, videoBox: 3, ads: 2 };

const rulesByPlatform: Partial<Record<PlatformType, GateRules>> = {
  [PlatformType.HwApk]: rulesWithoutAds,
  [PlatformType.HwRpk]: rulesWithoutAds,
  [PlatformType.XmApk]: rulesWithoutAds,
  [PlatformType.HonorRpk]: adTypeCodeRules,
  [PlatformType.VivoRpk]: adTypeCodeRules,
  [PlatformType.xiaomiRpk]: adTypeCodeRules,
  [PlatformType.OppoApk]: adTypeCodeRulesWithMoreGames,
  [PlatformType.OppoRpk]: adTypeCodeRulesWithMoreGames,
};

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
  const rule = (rulesByPlatform[environment.platform] ?? defaultRules)[gate];
  const adTypeCode = AdGate.GGType[0] ?? 0;
  return typeof rule === 'boolean' ? rule : adTypeCode >= rule;
}
