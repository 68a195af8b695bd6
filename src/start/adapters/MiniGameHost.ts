import type { MiniGameRuntime, RequestCallbacks, SystemInfo } from '#platform/runtime/MiniGameRuntime';

/** Size of the window, as the runtime reports it. */
export interface HostScreen {
  readonly windowWidth?: number;
  readonly windowHeight?: number;
  readonly pixelRatio?: number;
}

export interface HostTouch {
  readonly identifier: number;
  readonly clientX: number;
  readonly clientY: number;
}

type Listen<Event> = (listener: (event: Event) => void) => void;
type ListenToTouches = Listen<{ readonly changedTouches: readonly HostTouch[] }>;

export interface HostSound {
  src: string;
  loop: boolean;
  volume: number;
  play(): void;
  stop(): void;
  destroy(): void;
  onEnded(listener: () => void): void;
  onError: Listen<unknown>;
}

export interface HostRequest extends RequestCallbacks<{ statusCode: number; data: unknown }> {
  readonly url: string;
  readonly method?: string;
  readonly data?: string;
  readonly header?: Readonly<Record<string, string>>;
  /** The reply stays a text. Runtimes parse it only for "json". */
  readonly dataType: 'text';
}

/** The methods of mini-game runtimes that replace those of a web page. No runtime has all of them. */
export interface MiniGameHost extends MiniGameRuntime {
  /** On most runtimes, the first canvas is the screen. */
  createCanvas?(): HTMLCanvasElement;
  createImage?(): HTMLImageElement | undefined;
  createInnerAudioContext?(): HostSound | undefined;
  getSystemInfoSync?(): (SystemInfo & HostScreen) | undefined;
  request?(request: HostRequest): void;
  showModal?(question: { content: string; showCancel: boolean }): void;
  /** Returns the name of the loaded font family, or null if the file can't be read. */
  loadFont?(path: string): string | null;
  onTouchStart?: ListenToTouches;
  onTouchMove?: ListenToTouches;
  onTouchEnd?: ListenToTouches;
  onTouchCancel?: ListenToTouches;
  onError?: Listen<{ readonly message: string }>;
  /** Reports the new size, for example after a foldable phone was opened. */
  onWindowResize?: Listen<HostScreen>;
  /** Reports the end of an alarm or a call. */
  onAudioInterruptionEnd?: Listen<unknown>;
}
