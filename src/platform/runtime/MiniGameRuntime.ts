import type { AdRuntime } from './AdRuntime.ts';
import type { Download, FileRuntime } from './FileRuntime.ts';

/** How the runtimes answer: later, through the functions in the request. */
export interface RequestCallbacks<Reply = unknown> {
  success?(reply: Reply): void;
  fail?(error: unknown, code?: number): void;
  complete?(reply?: unknown): void;
}

export interface SystemInfo {
  /** The maker of the device. */
  readonly brand?: string;
  /** The version of the runtime, like 1051. */
  readonly platformVersion?: number;
  /** The app around a mini-game. */
  readonly appName?: string;
  /** The part of the screen that nothing covers, in the screen's pixels. */
  readonly safeArea?: { readonly height?: number };
}

/** Where the platform's own menu lies over the game, in the screen's pixels. */
export interface MenuArea {
  readonly left: number;
  readonly bottom: number;
}

export interface PlayerInfo {
  readonly isAdult?: boolean;
  /** Whether the name, and so the age, is proven. */
  readonly isRealName?: boolean;
}

/** What the package asks of the runtime around it. Not every runtime has everything. */
export interface MiniGameRuntime extends AdRuntime, FileRuntime {
  getSystemInfoSync?(): SystemInfo | undefined;
  getMenuButtonBoundingClientRect?(): MenuArea | undefined;
  /** Douyin's name for the same. */
  getMenuButtonLayout?(): MenuArea | undefined;
  loadSubpackage?(request: RequestCallbacks & { name: string; subpackage: string }): Download | undefined;
  hasShortcutInstalled?(request: RequestCallbacks<boolean>): void;
  installShortcut?(request: RequestCallbacks): void;
  getNetworkType?(request: RequestCallbacks<{ networkType?: string }>): void;
  exitApplication?(request: RequestCallbacks): void;
  onShow?(listener: (notice?: unknown) => void): void;
  onHide?(listener: (notice?: unknown) => void): void;

  // Players of the Huawei quick game
  gameLoginWithReal?(request: RequestCallbacks & { forceLogin: number; appid: string }): void;
  submitPlayerEvent?(
    request: RequestCallbacks<{ transactionId?: string }> & { eventId: string; eventType: string },
  ): void;
  getPlayerExtraInfo?(request: RequestCallbacks<PlayerInfo> & { transactionId: string }): void;
  /** The device's advertising id. */
  getOAID?(request: RequestCallbacks<{ oaid?: string }>): void;
}
