import { AdGate } from './AdGate.ts';
import { current } from './current.ts';
import { PlatformType } from './PlatformType.ts';

/** Open, shut, or the least ad-type code that opens it. */
type Rule = boolean | number;

interface Rules {
  readonly moreGames: Rule;
  readonly videoBox: Rule;
  readonly ads: Rule;
}

const usual: Rules = { moreGames: true, videoBox: false, ads: true };
const quiet: Rules = { moreGames: true, videoBox: false, ads: false };
const byCode: Rules = { moreGames: 2, videoBox: 3, ads: 2 };
const mostlyByCode: Rules = { moreGames: true, videoBox: 3, ads: 2 };

const rules: Partial<Record<PlatformType, Rules>> = {
  [PlatformType.HwApk]: quiet,
  [PlatformType.HwRpk]: quiet,
  [PlatformType.XmApk]: quiet,
  [PlatformType.HonorRpk]: byCode,
  [PlatformType.VivoRpk]: byCode,
  [PlatformType.xiaomiRpk]: byCode,
  [PlatformType.OppoApk]: mostlyByCode,
  [PlatformType.OppoRpk]: mostlyByCode,
};

/** Whether the buttons to more games show. */
export function canShowMoreGames(): boolean {
  return current.adSdk.isDatePassed() && isOpen('moreGames');
}

/** Whether the video box shows before a game starts. */
export function canShowVideoBox(): boolean {
  return current.adSdk.isShowBox && isOpen('videoBox');
}

/** Whether banners and native ads show in a game. */
export function canShowAds(): boolean {
  return current.adSdk.isShieldOff && isOpen('ads');
}

function isOpen(gate: keyof Rules): boolean {
  const rule = (rules[current.platform] ?? usual)[gate];
  return typeof rule === 'boolean' ? rule : (AdGate.GGType[0] ?? 0) >= rule;
}
