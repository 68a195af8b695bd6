/*
 * Opens the game on simulated devices and checks that its stage keeps clear of banners, platform
 * menus and a notch. Each test installs a fake platform first, then starts the engine with a
 * stubbed screen size, and shows a banner where the case has one. The covered boxes are then
 * compared with the box of the stage root, in the units of the stubbed screen. Positions come from
 * the fake platform where it has them, and are otherwise calculated from the screen size.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import type { Box } from '#engine';
import { driver, stage } from '#engine';
import { AdGate } from '#platform/AdGate';
import { bannerSpace } from '#platform/bannerSpace';
import { FakeRuntime } from '#platform/fakes/FakeRuntime';
import { FakeShell } from '#platform/fakes/FakeShell';
import { startOnPlatform } from '#platform/fakes/startOnPlatform';
import { PlatformType } from '#platform/PlatformType';
import { PlatMgr } from '#platform/PlatMgr';
import { NativeAdStatus, NativeMsgType } from '#platform/shell/NativeMessage';
import { overlap } from '#shell/map/boxes';
import { startEngine } from '#shell/start/startEngine';
import { uiRoot } from '#toolkit';
import { fakePage } from '../start/fakePage.ts';

/** Allows banners on all platforms. */
const ALL_ADS_CODE = 3;
const NO_STATUS = 0;

type Size = Pick<Box, 'width' | 'height'>;
const uprightPhone = { width: 360, height: 780 };
const phone = { width: 780, height: 360 };
const olderPhone = { width: 640, height: 360 };

const usualBanner = { width: 360, height: 57 };
const notch = { x: 0, y: 0, width: 40, height: phone.height };
/**
 * The notch takes 40 of the 780 units of width, which leaves a safe area 740 wide that starts at
 * 40. Each row of the platform table passes this area to its runtime, but only the Huawei row
 * checks the notch.
 */
const safeArea = { left: notch.width, top: 0, width: phone.width - notch.width, height: phone.height };

/** The menu of a platform that doesn't report its position. */
const menuOn = (screen: Size): Box => ({ x: screen.width - 100, y: 10, width: 90, height: 32 });

/** Opens the screen of the game on a device of this size. */
async function openScreen({ width, height }: Size): Promise<void> {
  for (const [name, value] of Object.entries(fakePage('.'))) vi.stubGlobal(name, value);
  // Frame callbacks are dropped, so no animation loop runs during the check.
  vi.stubGlobal('requestAnimationFrame', () => {});
  // The sizes are stubbed after the fake page, so they win over values that it sets under the same
  // names.
  vi.stubGlobal('innerWidth', width);
  vi.stubGlobal('innerHeight', height);
  vi.stubGlobal('gameArea', { ...document.body, clientWidth: width, clientHeight: height });
  await startEngine();
}

/** Checks that the stage, which contains all controls of all games, fills most of the screen, but none of these areas. */
function expectStageOutside(coveredAreas: readonly Box[], screen: Size): void {
  const stageArea = driver.find('root')!;
  // Filtering instead of testing for a single hit makes a failure list the boxes that overlap.
  expect(coveredAreas.filter((area) => overlap(area, stageArea))).toEqual([]);
  // A stage shrunk to almost nothing would avoid each area too. On the 360 by 780 phone, it must
  // cover more than 140,400 square units.
  expect(stageArea.width * stageArea.height).toBeGreaterThan((screen.width * screen.height) / 2);
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'warn').mockReturnValue();
  stage.addChild(uiRoot);
});

test.each([
  { platform: 'WeChat', global: 'wx', screen: uprightPhone, banner: { width: 300, height: 104 } },
  { platform: 'Douyin', global: 'tt', screen: uprightPhone, banner: { width: 300, height: 169 } },
  { platform: 'OPPO', global: 'qg', screen: phone, banner: usualBanner },
  { platform: 'Honor', global: 'qg', screen: olderPhone, banner: usualBanner },
  { platform: 'vivo', global: 'qg', screen: phone, banner: usualBanner },
  { platform: 'Xiaomi', global: 'qg', screen: olderPhone, banner: usualBanner },
  { platform: 'Huawei', global: 'qg', screen: phone, banner: usualBanner, otherAreas: [notch] },
])('on $platform, no control lies under a banner, the menu of the platform or a notch', async (row) => {
  const { platform, global, screen, banner, otherAreas = [] } = row;
  const runtime = new FakeRuntime({ safeArea });
  startOnPlatform({ userAgent: platform, [global]: runtime });
  AdGate.GGType = [ALL_ADS_CODE];
  await openScreen(screen);

  PlatMgr.AdSdk.showBanner();
  const ad = runtime.ads[0]!;
  ad.resize(banner);
  // The height is awaited, because the layout can only make room for the banner once `bannerSpace`
  // knows it.
  await vi.waitFor(() => expect(bannerSpace.height).toBe(banner.height));

  // Some runtimes position banners by themselves.
  const { left = (screen.width - banner.width) / 2, top = screen.height - banner.height } = ad.style;
  // Without a position in the style, the banner counts as centred at the lower edge: 300 by 104 on
  // a 360 by 780 screen gives left 30 and top 676.
  expectStageOutside([menuOn(screen), { x: left, y: top, ...banner }, ...otherAreas], screen);
});

test('on Baidu, the menu of the platform covers no control', async () => {
  startOnPlatform({ swan: new FakeRuntime(), swanGlobal: {} });

  await openScreen(uprightPhone);

  expectStageOutside([menuOn(uprightPhone)], uprightPhone);
});

test('in an app shell, a banner covers no control', async () => {
  const gameShell = new FakeShell('android', PlatformType.VivoApk);
  startOnPlatform({ gameShell });
  await openScreen(phone);
  // The shell's view has three times the size of the page, 2340 by 1080 for 780 by 360, so the
  // banner's box is divided by 3 before the check.
  const viewSize = { width: phone.width * 3, height: phone.height * 3 };
  gameShell.sendMessage(NativeMsgType.NativeSize, NO_STATUS, viewSize);

  PlatMgr.AdSdk.showBanner();
  // The banner request is read before the success message is sent, so that a call made in response
  // can't take its place as the last one.
  const { x, y, width, height } = Object(gameShell.calls.at(-1)?.params);
  gameShell.sendMessage(NativeMsgType.BannerAd, NativeAdStatus.ADStatusLoadSuccess);

  expectStageOutside([{ x: x / 3, y: y / 3, width: width / 3, height: height / 3 }], phone);
});
