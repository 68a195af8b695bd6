/*
 * Turns the JSON text that an app shell sends into a message with a fixed shape, and names numbers
 * that its fields can hold.
 */
import { isRecord, parseJsonObject } from '../records.ts';

/** Topics of the messages that an Android or iOS shell sends. */
export enum NativeMsgType {
  NativeSize = 100,
  OpenWebview = 101,
  PlatformId = 102,
  SplashAd = 10000,
  InterstitialAd = 10001,
  BannerAd = 10002,
  RewardAd = 10004,
  FullScreenVideoAd = 10005,
  NativeIcon = 10006,
  Initname = 10007,
  HWSDKinit = 10008,
  OtherAd = 10009,
  HWLogin = 10010,
}

export enum NativeAdStatus {
  ADStatusShowClicked = 93000,
  ADStatusShowClosed = 93001,
  ADStatusLoadFailed = 93002,
  ADStatusShowSkip = 93003,
  ADStatusLoadSuccess = 93004,
  ADStatusShowFinish = 93005,
  ADStatusShowRewardSuccess = 93006,
  ADStatusShowRewardFailed = 93007,
  ADStatusLoading = 93008,
  ADStatusInitname = 93009,
  HWloginsuccess = 94001,
  HWloginfail = 94002,
  HWSDKinitsuccess = 94003,
  HWSDKinitfail = 94004,
}

export interface NativeMessage {
  /**
   * Not checked or converted: the text "10004" stays a text and doesn't strictly equal `RewardAd`.
   */
  readonly type: unknown;
  readonly status: unknown;
  readonly data: Readonly<Record<string, unknown>>;
}

/** Parses a message. Invalid text results in an empty message. */
export function readNativeMessage(text: string): NativeMessage {
  const { type, mess, data } = parseJsonObject(text);
  // The text {"type":10004,"mess":93006} gives type 10004, status 93006 and an empty `data`. An
  // array or null in `data` also becomes empty, so reading a field of it can't throw.
  return { type, status: mess, data: isRecord(data) ? data : {} };
}
