import { remove } from '#core/lists';
import { Tips } from '#core/Tips';
import { Handler, input, interfaceClock } from '#engine';
import { DOUBLE_PRESS_MS } from '../controls/isDoublePress.ts';
import type { BaseWindow } from './BaseWindow.ts';
import { blockRecentlyTouchedSpots, blockTouchedSpot } from './blockTouchedSpot.ts';
import { WindowFiles } from './WindowFiles.ts';

export type WindowClass<Window extends BaseWindow> = new () => Window;
type AnyWindow = BaseWindow;
type AnyClass = WindowClass<AnyWindow>;
type DataOf<Window> = Window extends { uiOpenData: infer Data } ? Data : never;

/** For the argument `tween` of `closeWindow`: the window disappears at once. */
export const WITHOUT_EFFECT = false;

/** Pressing the back key twice within this time closes the application. */
const MAX_EXIT_PRESS_INTERVAL_MS = 2000;

/**
 * Opens and closes all windows. Opening a window that is already open only passes it the new data. A closed window is
 * kept in a cache until it is opened again. If a window is opened while it is closing, its closing effect ends at once.
 */
export class WindowMgr {
  private static _instance: WindowMgr | null = null;

  /** Open windows, in the order in which they were opened. */
  openList: AnyWindow[] = [];
  /** Classes of the previous full scenes for `goBack`, the latest last. */
  fullSceneList: AnyClass[] = [];
  /** Closed windows that are kept for reuse. */
  noDisposeList: AnyWindow[] = [];
  /** Closed windows whose closing effect is still playing. */
  readonly closingWindows = new Set<AnyWindow>();
  currentFullScene: AnyWindow | null = null;
  /** Time of the last press of the back key without a scene to return to. */
  private backTime = 0;
  private readonly windowFiles = new WindowFiles(
    (window, isBack) => this.addWin(window, isBack),
    (window) => this.onFilesFailed(window),
  );

  static get Instance(): WindowMgr {
    WindowMgr._instance ??= new WindowMgr();
    return WindowMgr._instance;
  }

  openWindow<Window extends AnyWindow>(
    type: WindowClass<Window>,
    data: DataOf<Window> | null = null,
    isGoingBack = false,
  ): Window {
    const open = this.getOpenWindow(type);
    if (open) {
      open.uiOpenData = data;
      if (open.isWindow) open.bringToTop();
      return open;
    }
    const closing = [...this.closingWindows].find((window): window is Window => window instanceof type);
    // Ends the closing effect at once.
    if (closing && !closing.isInOnHide) {
      closing.remove();
      return this.openWindow(type, data, isGoingBack);
    }
    // The window is in its `onHide`, so it has to open again afterwards. If it is about to be disposed, a new one opens.
    if (closing && !closing.closeDispose) {
      closing.reopen = () => this.openWindow(type, data, isGoingBack);
      return closing;
    }
    const cached = this.getCachedWindow(type);
    if (cached) {
      remove(this.noDisposeList, cached);
      cached.uiOpenData = data;
      this.runAfterCurrentScene(cached, () => this.addWin(cached, isGoingBack));
      return cached;
    }
    const loading = this.windowFiles.loadingWindow;
    if (loading instanceof type) return loading;
    const window = new type();
    window.windowClass = type;
    window.uiOpenData = data;
    this.runAfterCurrentScene(window, () => this.showwin(window, isGoingBack));
    return window;
  }

  /** Shows a new window, after its files have loaded if it needs any. */
  showwin(window: AnyWindow, isGoingBack: boolean): void {
    if (window.packageURL || window.loaddata.length) this.windowFiles.load(window, isGoingBack);
    else this.addWin(window, isGoingBack);
  }

  getOpenWindow<Window extends AnyWindow>(type: WindowClass<Window>): Window | undefined {
    return this.openList.find((window): window is Window => window instanceof type);
  }

  getCachedWindow<Window extends AnyWindow>(type: WindowClass<Window>): Window | null {
    return this.noDisposeList.find((window): window is Window => window instanceof type) ?? null;
  }

  /** Returns the window of a class if it is open or kept for reuse, otherwise null. */
  hasWindow<Window extends AnyWindow>(type: WindowClass<Window>): Window | null {
    return this.getOpenWindow(type) ?? this.getCachedWindow(type);
  }

  /** Adapts all windows that fill the screen to its size. */
  resizeAll(): void {
    for (const { isWindow, view, parentDisplay } of this.openList) {
      if (!isWindow) view.setSize(parentDisplay.width, parentDisplay.height);
    }
  }

  /** Adds a window to the open ones and shows it. `openWindow` does this when the window's files have loaded. */
  addWin(window: AnyWindow, isGoingBack: boolean): void {
    // The result of a round closes the pop-ups that are open over the game.
    if (window.endsRound) {
      const topGame = this.stack.findLast(({ hidesWindowsBelow: isGame }) => isGame);
      this.closePopUpsOver(topGame);
    }
    if (!this.openList.includes(window)) this.openList.push(window);
    if (window.isFullScene) this.replaceScene(window, isGoingBack);
    // A window that was kept for reuse already has its view.
    if (window.initialized) window.addParent();
    else this.createWindow(window);
    // The second half of an accidental double press must not hit the new window.
    blockRecentlyTouchedSpots();
  }

  /** Opens the previous full scene again. Returns false if there is none. */
  goBack(): boolean {
    const type = this.fullSceneList.pop();
    if (type) this.openWindow(type, null, true);
    return type !== undefined;
  }

  /** Closes a window, with or without its closing effect. If this reveals another full window, that one is notified. */
  closeWindow(window: AnyWindow, tween = true): void {
    if (window.hidesWindowsBelow) this.closePopUpsOver(window);
    const wasTopFullWindow = this.topFullWindow === window;

    remove(this.openList, window);
    const isKeptForReuse = !window.closeDispose;
    if (isKeptForReuse && !this.noDisposeList.includes(window)) this.noDisposeList.push(window);
    this.updateDrawnWindows();
    this.closingWindows.add(window);
    window.hide(tween);
    this.onWindowClosed(window);

    // The second half of an accidental double press must not hit the window below.
    blockTouchedSpot();
    if (!wasTopFullWindow) return;
    const revealedWindow = this.topFullWindow;
    interfaceClock.frameOnce(1, this, this.notifyReturn, [revealedWindow]);
    // When a game closes, the player may still be tapping all over the screen.
    if (window.hidesWindowsBelow && revealedWindow) this.blockWindowInput(revealedWindow);
  }

  /** Closes the pop-ups of a game, but not those of other games that are open below or above. */
  private closePopUpsOver(game: AnyWindow | undefined): void {
    // Each pop-up belongs to the nearest game below it.
    let isOverThisGame = false;
    for (const window of this.stack) {
      const isGame = window.hidesWindowsBelow;
      if (isGame) isOverThisGame = window === game;
      else if (isOverThisGame) this.closeWindow(window, WITHOUT_EFFECT);
    }
  }

  /** Runs one step after a window has closed, because another one may have been opened at once. */
  private notifyReturn(revealedWindow: AnyWindow | null): void {
    if (revealedWindow === this.topFullWindow) revealedWindow?.onReturn();
  }

  /**
   * Ignores touches on a window that has just become visible, because the player may still be tapping the closed one.
   */
  private blockWindowInput({ view }: AnyWindow): void {
    view.touchable = false;
    interfaceClock.once(DOUBLE_PRESS_MS, view, () => {
      view.touchable = true;
      // Presses that are still held now reach the window, for example its joystick.
      input.repeatHeldPressesOn(view);
    });
  }

  /** Called after a window has closed. `gameMemory` replaces this method. */
  onWindowClosed(_window: AnyWindow): void {}

  /** Open windows from bottom to top. */
  get stack(): AnyWindow[] {
    const drawingOrderOf = ({ view, parentDisplay }: AnyWindow) => parentDisplay.children.indexOf(view);
    return this.openList
      .filter(({ initialized }) => initialized)
      .sort((a, b) => drawingOrderOf(a) - drawingOrderOf(b));
  }

  /** The topmost window that is not a pop-up. */
  get topFullWindow(): AnyWindow | null {
    return this.stack.filter((window) => !window.isWindow).at(-1) ?? null;
  }

  /** Stops drawing windows that are completely covered. */
  updateDrawnWindows(): void {
    let covered = false;
    for (const window of this.stack.reverse()) {
      window.view.renderable = !covered;
      covered ||= window.isCovering;
    }
  }

  /** Disposes a closed window that was kept for reuse. */
  removeCachedWindow<Window extends AnyWindow>(type: WindowClass<Window>): Window | undefined {
    const cached = this.getCachedWindow(type);
    if (!cached) return undefined;
    this.discard(cached);
    return cached;
  }

  /** Disposes the closed windows of a package that were kept for reuse. */
  disposeCached(packageName: string): void {
    const isOfPackage = (window: AnyWindow) => window.packageName === packageName;
    for (const window of this.noDisposeList.filter(isOfPackage)) this.discard(window);
  }

  /** Disposes a closed window that was kept for reuse. */
  private discard(window: AnyWindow): void {
    remove(this.noDisposeList, window);
    window.closeDispose = true;
    window.removeFromParent();
  }

  /** Removes and disposes all windows: open ones, closed ones that are kept for reuse, and those that are closing. */
  clearAll(): void {
    for (const window of [...this.openList, ...this.noDisposeList, ...this.closingWindows]) {
      // `removeFromParent` disposes windows with this option, and removes them from `closingWindows`.
      window.closeDispose = true;
      try {
        window.removeFromParent();
      } catch (error) {
        // A game's own code can fail while its window is disposed. The other windows must still be disposed.
        console.error(`${window.constructor.name} has failed while it was disposed`, error);
      }
    }
    this.currentFullScene = null;
    this.windowFiles.clear();
    this.openList = [];
    this.noDisposeList = [];
    this.fullSceneList = [];
  }

  /** Closes all pop-ups without effects, except those of the given classes. */
  closeAllWindows(exceptions: readonly AnyClass[] = []): void {
    for (const window of [...this.openList].reverse()) {
      if (window.isWindow && this.indexOfClass(window, exceptions) < 0)
        this.closeWindow(window, WITHOUT_EFFECT);
    }
  }

  /** Whether a pop-up is open, apart from those of the given classes. */
  hasOpenWindow(exceptions: readonly AnyClass[] | null = null): boolean {
    return this.openList.some((window) => window.isWindow && this.indexOfClass(window, exceptions ?? []) < 0);
  }

  indexOfClass(window: AnyWindow, classes: readonly AnyClass[]): number {
    return classes.findIndex((type) => window instanceof type);
  }

  // ---- Back key of native runtimes

  /** Handles a press of the back key. `exit` closes the application. */
  onBackPressed(exit: () => void): void {
    if (this.goBack()) return;
    const now = Date.now();
    if (now - this.backTime < MAX_EXIT_PRESS_INTERVAL_MS) exit();
    this.backTime = now;
  }

  // ---- Steps of opening a window

  /** If a full scene is to be opened, waits until the current one has played its closing effect. */
  private runAfterCurrentScene(window: AnyWindow, open: () => void): void {
    const scene = this.currentFullScene;
    const replacesVisibleScene = window.isFullScene && scene?.initialized && !scene.view.disposed;
    if (replacesVisibleScene) scene.tweenRemove(Handler.create(this, open));
    else open();
  }

  /** Shows a message, and the previous scene again if it was closed for this window. */
  private onFilesFailed(window: AnyWindow): void {
    window.dispose();
    Tips.showTips('加载失败，请检查网络后重试');
    if (window.isFullScene && this.currentFullScene) this.addWin(this.currentFullScene, true);
  }

  /** Closes the current full scene and makes this window the new one. */
  private replaceScene(window: AnyWindow, isGoingBack: boolean): void {
    const previousScene = this.currentFullScene;
    if (previousScene && previousScene !== window) {
      const previousClass = previousScene.windowClass;
      // `goBack` will open the previous scene again, unless the player is just going back from it.
      if (!isGoingBack && previousClass && !this.fullSceneList.includes(previousClass))
        this.fullSceneList.push(previousClass);
      this.closeWindow(previousScene, WITHOUT_EFFECT);
    }
    this.currentFullScene = window;
  }

  /** Creates the view of a window and shows it. If that fails, the window is removed again. */
  private createWindow(window: AnyWindow): void {
    try {
      window.createUI();
    } catch (error) {
      console.error(`${window.constructor.name} cannot be shown`, error);
      this.openList = this.openList.filter((open) => open !== window);
      if (this.currentFullScene === window) this.currentFullScene = null;
      // With this option, `removeFromParent` also disposes the window.
      window.closeDispose = true;
      window.removeFromParent();
      Tips.showTips('界面打开失败，请稍后再试');
    }
  }
}
