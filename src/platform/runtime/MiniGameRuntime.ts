import type { AdRuntime } from './AdRuntime.ts';
import type { Download, FileRuntime } from './FileRuntime.ts';

/** The callbacks in a request. The runtime calls one of them later. */
export interface RequestCallbacks<Reply = unknown> {
  success?(reply: Reply): void;
  fail?(error: unknown, code?: number): void;
  complete?(reply?: unknown): void;
}

export interface SystemInfo {
  /** Manufacturer of the device. */
  readonly brand?: string;
  /** Version of the runtime, such as 1051. */
  readonly platformVersion?: number;
  /** The same on runtimes whose `platformVersion` is a text. */
  readonly platformVersionCode?: number;
  /** The app that runs the mini-game. */
  readonly appName?: string;
  /** The area of the screen that nothing covers, in screen pixels. */
  readonly safeArea?: {
    readonly left?: number;
    readonly top?: number;
    readonly width?: number;
    readonly height?: number;
  };
}

/** Position of the platform's menu button, which covers a corner of the game. In screen pixels. */
export interface MenuButtonArea {
  readonly left: number;
  readonly bottom: number;
}

export interface PlayerInfo {
  readonly isAdult?: boolean;
  /** Whether the player's name and age are verified. */
  readonly isRealName?: boolean;
}

/** The methods of mini-game runtimes that we use. No runtime has all of them. */
export interface MiniGameRuntime extends AdRuntime, FileRuntime {
  getSystemInfoSync?(): SystemInfo | undefined;
  /** Returns the manufacturer of a quick game's runtime. */
  getProvider?(): string | undefined;
  getMenuButtonBoundingClientRect?(): MenuButtonArea | undefined;
  /** Douyin's name for `getMenuButtonBoundingClientRect`. */
  getMenuButtonLayout?(): MenuButtonArea | undefined;
  loadSubpackage?(request: RequestCallbacks & { name: string; subpackage: string }): Download | undefined;
  hasShortcutInstalled?(request: RequestCallbacks<boolean>): void;
  installShortcut?(request: RequestCallbacks): void;
  getNetworkType?(request: RequestCallbacks<{ networkType?: string }>): void;
  exitApplication?(request: RequestCallbacks): void;
  /** Douyin's name for `exitApplication`. */
  exitMiniProgram?(request: RequestCallbacks): void;
  onShow?(listener: (notice?: unknown) => void): void;
  onHide?(listener: (notice?: unknown) => void): void;

  // Stored texts. `runtimeDifferences.ts` contains vivo's methods.
  /** Returns an empty string if nothing is stored. */
  getStorageSync?(key: string): unknown;
  setStorageSync?(key: string, text: string): void;
  removeStorageSync?(key: string): void;

  // Player accounts of Huawei quick games
  gameLoginWithReal?(request: RequestCallbacks & { forceLogin: number; appid: string }): void;
  submitPlayerEvent?(
    request: RequestCallbacks<{ transactionId?: string }> & { eventId: string; eventType: string },
  ): void;
  getPlayerExtraInfo?(request: RequestCallbacks<PlayerInfo> & { transactionId: string }): void;
  /** Returns the advertising id of the device. */
  getOAID?(request: RequestCallbacks<{ oaid?: string }>): void;
}
