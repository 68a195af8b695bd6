/*
 * Checks how native ads are requested, shown and closed, with a fake runtime in place of a phone.
 * A test asks the ad SDK for an ad, decides through the fake whether one arrives, and then looks
 * at the windows under the UI root and at the log of the fake. Because answers come only when a
 * test sends them, it can act while an ad is still loading.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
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
import type { Component } from '#toolkit';
import { uiRoot } from '#toolkit';
import nativeAd from '../../../src/platform/content/NativeAd.ts';

const loadedAd = { adId: 7, title: 'A game', source: 'Its maker', clickBtnTxt: 'Play' };

let runtime: FakeRuntime;
let ads: FakeNativeAds;

const openAdWindows = () => uiRoot.children.filter((child) => child instanceof NativeWin);
const titlesOfOpenAds = () => openAdWindows().map(({ m_panel }) => m_panel.m_title.text);

/**
 * Hands the click straight to the button, so its position on the stage and anything in front of it
 * play no role.
 */
const tap = (button: Component) => button.receive(new PointerEvent('click', 1, 0, 0, button, null));

beforeEach(() => {
  vi.spyOn(console, 'log').mockReturnValue();
  stage.addChild(uiRoot);
  ads = new FakeNativeAds();
  // The runtime gets its native ads from the fake, which lets the tests answer the requests and
  // read the log.
  runtime = Object.assign(new FakeRuntime(), { createNativeAd: ads.createNativeAd });
  // The pause screen has two ids, so that a test can let the first one fail and the second one
  // deliver.
  const adIds = { nativePause: ['pause1', 'pause2'], nativeResult: ['result'] };
  startOnPlatform({ userAgent: 'huawei', qg: runtime, adConfig: adIds });
  servePackages(nativeAd);
  UiPackageLoader.Instance.Load('res/fgui/NativeAd');
  // Gives the package time to load before a test opens a window from it.
  runFor(50);
});

afterEach(() => uiRoot.disposeChildren());

test('a pause screen shows a banner and the first available native ad', () => {
  PlatMgr.AdSdk.showNative(NativeAdType.Pause);
  // The banner doesn't wait for the native ad.
  expect(runtime.ads.map(({ kind }) => kind)).toEqual(['banner']);

  // The refusal frees pause1 and leads to a request for pause2, hence the order in the log below.
  ads.sendNoAd('pause1');
  ads.sendAds('pause2', loadedAd);

  expect(ads.log).toEqual(['free pause1', `show ${loadedAd.adId}`]);
  const { m_title, m_source, m_actionBtn } = openAdWindows()[0]!.m_panel;
  expect({ title: m_title.text, source: m_source.text, button: m_actionBtn.text }).toEqual({
    title: loadedAd.title,
    source: loadedAd.source,
    button: loadedAd.clickBtnTxt,
  });
});

test('pressing the button of a native ad reports the click and closes the ad', () => {
  PlatMgr.AdSdk.showNative(NativeAdType.Pause);
  ads.sendAds('pause1', { ...loadedAd, adId: 7 });

  tap(openAdWindows()[0]!.m_panel.m_actionBtn);

  expect(openAdWindows()).toEqual([]);
  expect(ads.log).toEqual(['show 7', 'click 7', 'free pause1']);
});

test('a native ad without a text for its button shows no button', () => {
  PlatMgr.AdSdk.showNative(NativeAdType.Result);
  ads.sendAds('result', { ...loadedAd, clickBtnTxt: '' });

  // Without an open window the value would be undefined, so this also proves that the ad is shown.
  expect(openAdWindows()[0]?.m_panel.m_actionBtn.visible).toBe(false);
});

test('a second native ad replaces the first one', () => {
  // In the second round the ad of the first is still open, and exactly one title may be left.
  for (const title of ['first', 'second']) {
    PlatMgr.AdSdk.showNative(NativeAdType.Result);
    ads.sendAds('result', { ...loadedAd, title });

    expect(titlesOfOpenAds()).toEqual([title]);
  }
});

test('a native ad closes when the app goes to the background', () => {
  PlatMgr.AdSdk.showNative(NativeAdType.Result);
  ads.sendAds('result', loadedAd);

  EventBus.Send(EventBus.PLAT_HIDE);

  expect(openAdWindows()).toEqual([]);
});

test('hiding the ads of a window cancels a native ad that is still loading', () => {
  // An empty object is enough as the owner of an ad, since it is told apart by identity.
  const pauseWindow = {};
  PlatMgr.AdSdk.showNative(NativeAdType.Pause, pauseWindow);
  // The second ad is requested because the first one is not available.
  ads.sendNoAd('pause1');

  PlatMgr.AdSdk.hideNative(pauseWindow);
  // The ad arrives after its window has given it up, and must not open any more.
  ads.sendAds('pause2', loadedAd);

  expect(openAdWindows()).toEqual([]);
});

test('hiding the ads of a window keeps those of other windows', () => {
  const [pauseWindow, resultWindow] = [{}, {}];
  PlatMgr.AdSdk.showNative(NativeAdType.Result, resultWindow);

  // This owner has no ads, so the request of the other window has to survive and still open its
  // ad.
  PlatMgr.AdSdk.hideNative(pauseWindow);
  ads.sendAds('result', loadedAd);
  expect(openAdWindows()).toHaveLength(1);

  PlatMgr.AdSdk.hideNative(resultWindow);
  expect(openAdWindows()).toEqual([]);
});
