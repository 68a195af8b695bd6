import { vi } from 'vitest';
import type { FileSource } from '#engine';
import { loader, runFor } from '#engine';
import { GameData } from '#savedata/GameData';
import { AdGate } from '../AdGate.ts';
import type { AdConfigSection } from '../ads/AdConfigSection.ts';
import { encodeAdConfigFile } from '../ads/AdConfigSection.ts';
import { BaseAdSdk } from '../ads/BaseAdSdk.ts';
import { bannerSpace } from '../bannerSpace.ts';
import { PlatMgr } from '../PlatMgr.ts';
import type { MiniGameRuntime } from '../runtime/MiniGameRuntime.ts';
import type { FakeShell } from './FakeShell.ts';

interface TestPlatform {
  /** On quick games with a page, this contains the name of the manufacturer. */
  readonly userAgent?: string;
  readonly qg?: MiniGameRuntime;
  readonly hbs?: object;
  readonly tt?: MiniGameRuntime;
  readonly wx?: MiniGameRuntime;
  readonly swan?: MiniGameRuntime;
  readonly swanGlobal?: object;
  readonly gameShell?: FakeShell;
  /** Replaces fields of the default ad configuration. */
  readonly adConfig?: AdConfigSection;
}

/** More than enough time to load the ad configuration. */
export const AD_CONFIG_LOAD_MS = 50;

const defaultAdConfigSection: AdConfigSection = {
  appId: 'app',
  splash: 'splash',
  video: 'video',
  banner: ['b0', 'b1', 'b2'],
  insert: ['i0', 'i1'],
  nativeOther: ['o0', 'o1', 'o2'],
  nativePause: ['p0'],
  nativeResult: ['r0'],
  bannerLoopTime: 20,
};

/** Creates a configuration file with the same section for every platform. */
function createAdConfigFile(config?: AdConfigSection): Uint8Array {
  const runtimes = ['oppoRpk', 'vivoRpk', 'hwRpk', 'xmRpk', 'honorRpk', 'tt', 'wx'];
  const shells = ['vivoApk', 'oppoApk', 'hwApk', 'xmApk', 'apk11', 'ryApk', 'ohos'];
  const keys = ['pc', ...runtimes, ...shells];
  return encodeAdConfigFile(
    Object.fromEntries(keys.map((key) => [key, { ...defaultAdConfigSection, ...config }])),
  );
}

/** Returns a package that has only one file, whatever path is requested. */
function packageWithOnlyFile(file: Uint8Array): FileSource {
  return {
    readBytes: (_path, answer) => answer(file),
    readPicture: (_path, answer) => answer(null),
  };
}

/** Starts the platform services as `main.ts` does, on a simulated platform. */
export function startOnPlatform({ userAgent = '', adConfig, ...globals }: TestPlatform = {}): void {
  resetAdState();
  vi.unstubAllGlobals();
  for (const [name, value] of Object.entries(globals)) vi.stubGlobal(name, value);
  vi.stubGlobal('navigator', { userAgent });
  loader.source = packageWithOnlyFile(createAdConfigFile(adConfig));
  GameData.inst.init();
  PlatMgr.init();
  runFor(AD_CONFIG_LOAD_MS);
}

/** Removes what an earlier test has left: its banners, ad configuration, region check and ad-type codes. */
function resetAdState(): void {
  bannerSpace.release();
  loader.release('res/ad.bin');
  BaseAdSdk.m_regionShield = false;
  AdGate.GGType = [];
}
