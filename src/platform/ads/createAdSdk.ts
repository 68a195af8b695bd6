/*
 * Picks the ad class for a platform by trying a table of runtime classes, then shell ads, then
 * OHOS. The first match wins, and `PcAdSdk`, which only logs, is left for the rest.
 */
import { PlatformType } from '../PlatformType.ts';
import type { RuntimePlatform } from '../runtime/detectRuntime.ts';
import type { MiniGameRuntime } from '../runtime/MiniGameRuntime.ts';
import { isOhos } from '../shell/ShellRuntime.ts';
import type { BaseAdSdk } from './BaseAdSdk.ts';
import { HwAdSdk } from './huawei/HwAdSdk.ts';
import { PcAdSdk } from './PcAdSdk.ts';
import { HonorAdSdk } from './runtimes/HonorAdSdk.ts';
import { OppoAdSdk } from './runtimes/OppoAdSdk.ts';
import { TtAdSdk } from './runtimes/TtAdSdk.ts';
import { VivoAdSdk } from './runtimes/VivoAdSdk.ts';
import { WxAdSdk } from './runtimes/WxAdSdk.ts';
import { XmAdSdk } from './runtimes/XmAdSdk.ts';
import { ApkAdSdk, hasShellAds } from './shells/ApkAdSdk.ts';
import { OhosAdSdk } from './shells/OhosAdSdk.ts';

type RuntimeAdSdkClass = new (runtime: MiniGameRuntime) => BaseAdSdk;

/**
 * `satisfies` demands an entry for each `RuntimePlatform`, while the `Partial` type lets any
 * `PlatformType` be looked up and yield undefined.
 */
const runtimeAdSdkClasses: Partial<Record<PlatformType, RuntimeAdSdkClass>> = {
  [PlatformType.OppoRpk]: OppoAdSdk,
  [PlatformType.VivoRpk]: VivoAdSdk,
  [PlatformType.HwRpk]: HwAdSdk,
  [PlatformType.xiaomiRpk]: XmAdSdk,
  [PlatformType.HonorRpk]: HonorAdSdk,
  [PlatformType.TT]: TtAdSdk,
  [PlatformType.WX]: WxAdSdk,
} satisfies Record<RuntimePlatform, RuntimeAdSdkClass>;

/** Creates the ads of a platform. Platforms without ads get those of the browser. */
export function createAdSdk(platform: PlatformType, runtime: MiniGameRuntime | null): BaseAdSdk {
  const OwnAdSdk = runtimeAdSdkClasses[platform];
  // With a null runtime, even a platform in the table falls through to the checks below.
  if (OwnAdSdk && runtime) return new OwnAdSdk(runtime);
  if (hasShellAds(platform)) return new ApkAdSdk(platform);
  // This check ignores `platform`, so it comes after those that depend on it.
  if (isOhos()) return new OhosAdSdk();
  return new PcAdSdk();
}
