import { remove } from '#core/lists';
import { Tips } from '#core/Tips';
import { Handler, input, interfaceClock } from '#engine';
import { DOUBLE_PRESS_MS } from '../controls/isDoublePress.ts';
import type { BaseWindow } from './BaseWindow.ts';
import { blockTouchedSpot } from './blockTouchedSpot.ts';
import { WindowFiles } from './WindowFiles.ts';

/** A window's class; `Data` is what its opener may pass. */
export type WindowClass<Window extends BaseWindow> = new () => Window;
type AnyWindow = BaseWindow;
type AnyClass = WindowClass<AnyWindow>;
type DataOf<Window> = Window extends { uiOpenData: infer Data } ? Data : never;

/** A second press of the back key this soon after the first leaves the application. */
const MAX_EXIT_PRESS_INTERVAL_MS = 2000;

/**
 * Opens and closes every screen. A window that is open gets new open data instead of a second copy; a closed
 * one waits in the cache until its class is opened again. One that is still leaving ends that showing first.
 */
export class WindowMgr {
  private static _instance: WindowMgr | null = null;

  /** The open windows, in the order in which they were added. */
  openList: AnyWindow[] = [];
  /** The classes of full scenes to go back to, the last one first. */
  fullSceneList: AnyClass[] = [];
  /** Closed windows, kept for another showing. */
  noDisposeList: AnyWindow[] = [];
  /** Closed windows whose showing has not ended yet. */
  readonly closingWindows = new Set<AnyWindow>();
  currentFullScene: AnyWindow | null = null;
  /** When the back key was pressed last with nothing to go back to. */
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
    if (closing && !closing.isHiding) {
      closing.remove();
      return this.openWindow(type, data, isGoingBack);
    }
    if (closing && !closing.closeDispose) {
      closing.openAgain = () => this.openWindow(type, data, isGoingBack);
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

  hasWindow<Window extends AnyWindow>(type: WindowClass<Window>): Window | null {
    return this.getOpenWindow(type) ?? this.getCachedWindow(type);
  }

  resizeAll(): void {
    for (const { isWindow, view, parentDisplay } of this.openList) {
      if (!isWindow) view.setSize(parentDisplay.width, parentDisplay.height);
    }
  }

  /** Puts a window on the screen. One that cannot be built is forgotten. */
  addWin(window: AnyWindow, isGoingBack: boolean): void {
    if (window.endsRound)
      this.closeWindowsAbove(this.stack.findLast(({ hidesWindowsBelow }) => hidesWindowsBelow));
    if (!this.openList.includes(window)) this.openList.push(window);
    if (window.isFullScene) this.replaceScene(window, isGoingBack);
    if (window.initialized) window.addParent();
    else this.createWindow(window);
  }

  /** Reopens the full scene before this one; false when there is none. */
  goBack(): boolean {
    const type = this.fullSceneList.pop();
    if (type) this.openWindow(type, null, true);
    return type !== undefined;
  }

  closeWindow(window: AnyWindow, tween = true): void {
    if (window.hidesWindowsBelow) this.closeWindowsAbove(window);
    const wasInFront = this.topFullWindow === window;
    remove(this.openList, window);
    if (!window.closeDispose && !this.noDisposeList.includes(window)) this.noDisposeList.push(window);
    this.updateDrawnWindows();
    this.closingWindows.add(window);
    window.hide(tween);
    this.onWindowClosed(window);
    blockTouchedSpot();
    if (!wasInFront) return;
    const revealed = this.topFullWindow;
    interfaceClock.frameOnce(1, this, this.notifyReturn, [revealed]);
    if (window.hidesWindowsBelow && revealed) this.blockWindowInput(revealed);
  }

  /** What was opened over a game has nothing to say when that or its round is over, also if it is only coming in. */
  private closeWindowsAbove(game: AnyWindow | undefined): void {
    let isAbove = false;
    for (const window of this.stack) {
      if (window.hidesWindowsBelow) isAbove = window === game;
      else if (isAbove) this.closeWindow(window, false);
    }
  }

  /** A step later: a window that closes may open the next one at once. */
  private notifyReturn(revealed: AnyWindow | null): void {
    if (revealed === this.topFullWindow) revealed?.onReturn();
  }

  private blockWindowInput({ view }: AnyWindow): void {
    view.touchable = false;
    interfaceClock.once(DOUBLE_PRESS_MS, view, () => {
      view.touchable = true;
      // A thumb that still lies there steers.
      input.pressAgain(view);
    });
  }

  onWindowClosed(_window: AnyWindow): void {}

  /** The open windows from bottom to top. */
  get stack(): AnyWindow[] {
    const drawingOrderOf = ({ view, parentDisplay }: AnyWindow) => parentDisplay.children.indexOf(view);
    return this.openList
      .filter(({ initialized }) => initialized)
      .sort((a, b) => drawingOrderOf(a) - drawingOrderOf(b));
  }

  /** The full window that the player sees, whatever pop-ups stand above it. */
  get topFullWindow(): AnyWindow | null {
    return this.stack.filter((window) => !window.isWindow).at(-1) ?? null;
  }

  /** Leaves out of the drawing what lies beneath a window that covers the whole screen. */
  updateDrawnWindows(): void {
    let covered = false;
    for (const window of this.stack.reverse()) {
      window.view.renderable = !covered;
      covered ||= window.isCovering;
    }
  }

  removeCachedWindow<Window extends AnyWindow>(type: WindowClass<Window>): Window | undefined {
    const cached = this.getCachedWindow(type);
    if (!cached) return undefined;
    this.discard(cached);
    return cached;
  }

  /** Disposes the closed windows of a package that are kept for another showing. */
  disposeCached(packageName: string): void {
    const isOfPackage = (window: AnyWindow) => window.packageName === packageName;
    for (const window of this.noDisposeList.filter(isOfPackage)) this.discard(window);
  }

  private discard(window: AnyWindow): void {
    remove(this.noDisposeList, window);
    window.closeDispose = true;
    window.removeFromParent();
  }

  /** Takes every window away for good. */
  clearAll(): void {
    try {
      for (const window of [...this.openList, ...this.noDisposeList, ...this.closingWindows]) {
        window.closeDispose = true;
        window.removeFromParent();
      }
    } catch (error) {
      console.error('clearing the windows', error);
    } finally {
      this.currentFullScene = null;
      this.windowFiles.clear();
      this.openList = [];
      this.noDisposeList = [];
      this.fullSceneList = [];
    }
  }

  /** Closes all pop-ups but those of the given classes, at once. */
  closeAllWindows(exceptions: readonly AnyClass[] = []): void {
    for (const window of [...this.openList].reverse()) {
      if (window.isWindow && this.indexOfClass(window, exceptions) < 0) this.closeWindow(window, false);
    }
  }

  hasOpenWindow(exceptions: readonly AnyClass[] | null = null): boolean {
    return this.openList.some((window) => window.isWindow && this.indexOfClass(window, exceptions ?? []) < 0);
  }

  indexOfClass(window: AnyWindow, classes: readonly AnyClass[]): number {
    return classes.findIndex((type) => window instanceof type);
  }

  // ---- The back key of a native runtime

  /** What a press of the back key does; `exit` leaves the application. */
  onBackPressed(exit: () => void): void {
    if (this.goBack()) return;
    const now = Date.now();
    if (now - this.backTime < MAX_EXIT_PRESS_INTERVAL_MS) exit();
    this.backTime = now;
  }

  // ---- Steps of opening

  /** A full scene waits until the one before has played its closing effect. */
  private runAfterCurrentScene(window: AnyWindow, open: () => void): void {
    const scene = this.currentFullScene;
    if (window.isFullScene && scene?.initialized && !scene.view.disposed) {
      scene.tweenRemove(Handler.create(this, open));
    } else {
      open();
    }
  }

  /** Its files did not come. The scene that has made room for it comes back. */
  private onFilesFailed(window: AnyWindow): void {
    window.dispose();
    Tips.showTips('加载失败，请检查网络后重试');
    if (window.isFullScene && this.currentFullScene) this.addWin(this.currentFullScene, true);
  }

  private replaceScene(window: AnyWindow, isGoingBack: boolean): void {
    const previousScene = this.currentFullScene;
    if (previousScene && previousScene !== window) {
      const type = previousScene.windowClass;
      if (!isGoingBack && type && !this.fullSceneList.includes(type)) this.fullSceneList.push(type);
      this.closeWindow(previousScene, false);
    }
    this.currentFullScene = window;
  }

  private createWindow(window: AnyWindow): void {
    try {
      window.createUI();
    } catch (error) {
      console.error(`${window.constructor.name} cannot be shown`, error);
      this.openList = this.openList.filter((open) => open !== window);
      if (this.currentFullScene === window) this.currentFullScene = null;
      window.closeDispose = true;
      window.removeFromParent();
      Tips.showTips('界面打开失败，请稍后再试');
    }
  }
}
