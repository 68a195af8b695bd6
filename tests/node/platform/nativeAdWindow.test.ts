import { beforeEach, expect, test, vi } from 'vitest';
import { EventBus } from '#core/EventBus';
import { PointerEvent, runFor, stage } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { FakeNativeAds } from '#platform/fakes/FakeNativeAds';
import { FakeRuntime } from '#platform/fakes/FakeRuntime';
import { startOnPlatform } from '#platform/fakes/startOnPlatform';
import { PlatMgr } from '#platform/PlatMgr';
import { NativeWin } from '#platform/ui/NativeAd.gen';
import { UiPackageLoader } from '#shell/UiPackageLoader';
import { servePackages } from '#tests/harness/servePackages';
import { uiRoot } from '#toolkit';
import nativeAd from '../../../src/platform/content/NativeAd.ts';

let runtime: FakeRuntime;
let ads: FakeNativeAds;

const openAds = () => uiRoot.children.filter((child) => child instanceof NativeWin);
const adRecord = { adId: 7, title: 'A game', source: 'Its maker', clickBtnTxt: 'Play' };

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  stage.addChild(uiRoot);
  ads = new FakeNativeAds();
  runtime = Object.assign(new FakeRuntime(), { createNativeAd: ads.createNativeAd });
  startOnPlatform({ userAgent: 'huawei', qg: runtime, config: { nativePause: ['p0', 'p1'] } });
  servePackages(nativeAd);
  UiPackageLoader.Instance.Load('res/fgui/NativeAd');
  runFor(50);
});

test('a pause screen shows a banner and the first available native ad', () => {
  PlatMgr.AdSdk.showNative(NativeAdType.Pause);
  expect(runtime.ads.map(({ kind }) => kind)).toEqual(['banner']);
  ads.answerRequest(0);
  ads.answerRequest(1, adRecord);
  const [view] = openAds();
  const { m_title, m_source, m_actionBtn } = view!.m_panel;
  expect([m_title.text, m_source.text, m_actionBtn.text]).toEqual(['A game', 'Its maker', 'Play']);
  m_actionBtn.receive(new PointerEvent('click', 1, 0, 0, m_actionBtn, null));
  expect(openAds()).toEqual([]);
  expect(ads.log).toEqual(['free p0', 'show 7', 'click 7', 'free p1']);
});

test('a second native ad replaces the first one', () => {
  PlatMgr.AdSdk.showNative(NativeAdType.Result);
  ads.answerRequest(0, { ...adRecord, clickBtnTxt: '' });
  expect(openAds()[0]?.m_panel.m_actionBtn.visible).toBe(false);
  PlatMgr.AdSdk.showNative(NativeAdType.Result);
  ads.answerRequest(1, adRecord);
  expect(openAds()).toHaveLength(1);
  EventBus.Send(EventBus.PLAT_HIDE);
  expect(openAds()).toEqual([]);
});

test('hiding a native ad removes only the ad of the same owner', () => {
  const [pause, result] = [{}, {}];
  PlatMgr.AdSdk.showNative(NativeAdType.Pause, pause);
  ads.answerRequest(0);
  PlatMgr.AdSdk.hideNative(pause);
  ads.answerRequest(1, adRecord);
  expect(openAds()).toEqual([]);

  PlatMgr.AdSdk.showNative(NativeAdType.Result, result);
  PlatMgr.AdSdk.hideNative(pause);
  ads.answerRequest(2, adRecord);
  expect(openAds()).toHaveLength(1);
  PlatMgr.AdSdk.hideNative(result);
  expect(openAds()).toEqual([]);
});
