import type { AdRuntime } from './AdRuntime.ts';
import type { Download, FileRuntime } from './FileRuntime.ts';

/** How the runtimes answer: later, through the functions in the request. */
export interface Answers<Reply = unknown> {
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
export interface MenuPlace {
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
  getMenuButtonBoundingClientRect?(): MenuPlace | undefined;
  /** Douyin's name for the same. */
  getMenuButtonLayout?(): MenuPlace | undefined;
  loadSubpackage?(request: Answers & { name: string; subpackage: string }): Download | undefined;
  hasShortcutInstalled?(request: Answers<boolean>): void;
  installShortcut?(request: Answers): void;
  getNetworkType?(request: Answers<{ networkType?: string }>): void;
  exitApplication?(request: Answers): void;
  onShow?(listener: (notice?: unknown) => void): void;
  onHide?(listener: (notice?: unknown) => void): void;

  // Players of the Huawei quick game
  gameLoginWithReal?(request: Answers & { forceLogin: number; appid: string }): void;
  submitPlayerEvent?(
    request: Answers<{ transactionId?: string }> & { eventId: string; eventType: string },
  ): void;
  getPlayerExtraInfo?(request: Answers<PlayerInfo> & { transactionId: string }): void;
  /** The device's advertising id. */
  getOAID?(request: Answers<{ oaid?: string }>): void;
}
