import { EventBus } from '#core/EventBus';
import type { Clock, FileItem, Handler } from '#engine';
import { cleanUpAfter, gameClock, interfaceClock, stage } from '#engine';
import { PlatMgr } from '#platform/PlatMgr';
import type { Component } from '#toolkit';
import { findItem, uiRoot } from '#toolkit';
import { ModalBackground } from './ModalBackground.ts';
import { WindowEffect } from './WindowEffect.ts';
import { releaseFiles } from './WindowFiles.ts';
import type { WindowFlags } from './WindowFlags.ts';
import { WindowMgr } from './WindowMgr.ts';
import { WindowView } from './WindowView.ts';

/** The generated class of a component. */
export interface ViewClass<View extends Component> {
  readonly URL: string;
  createInstance(): View;
}

/** Options of a window, which its constructor passes on: `super(shopComp, { pausesGame: true })`. */
export type WindowOptions = Partial<Omit<WindowFlags, 'windowKind' | 'isFullScene' | 'isWindow'>>;

/**
 * Base class of all windows. A window shows a component of a package and adds its behaviour.
 *
 *     export class ShopWnd extends BaseWindow<shopComp, { tab: number }> {
 *       constructor() {
 *         super(shopComp, { isModel: true });
 *       }
 *
 *       protected override onConstruct(): void {
 *         this.addButton(this.view.m_buyBtn, () => this.buy());
 *       }
 *
 * Open a window with `WindowMgr.Instance.openWindow(ShopWnd, { tab: 1 })` and close it with `close()`. A closed window
 * is kept and reused the next time, unless it sets `closeDispose`.
 */
export abstract class BaseWindow<
  View extends Component = Component,
  Data = unknown,
> extends WindowView<View> {
  /** The dark background of a pop-up. */
  modelObj: ModalBackground | null = null;
  /** Whether the view has been created. */
  initialized = false;
  /** Data from the caller of `openWindow`. Replaced when the window is opened again. */
  uiOpenData: Data | null = null;
  /** With this class, `goBack` can open the window again. */
  windowClass: (new () => BaseWindow) | null = null;
  /** The package and files to load before the window opens. */
  packageURL = '';
  loaddata: readonly FileItem[] = [];
  /** Whether these files are released when the window is disposed. */
  releaseOnDispose = false;
  disposed = false;
  /** Whether `onHide` is running. The window can't open again before it ends. */
  isInOnHide = false;
  /** Opens the window again after `onHide`. Set if `onHide` has called `openWindow` for this window. */
  reopen: (() => void) | null = null;

  private readonly effect = new WindowEffect();
  /** Whether the opening effect has ended. */
  private isFullyOpen = false;
  /** Package of the view. Remembered, because another package with the same id may replace it later. */
  private loadedPackageName = '';

  constructor(
    private readonly viewClass: ViewClass<View>,
    options: WindowOptions = {},
  ) {
    super();
    Object.assign(this, options);
  }

  get packageName(): string {
    return this.loadedPackageName || (findItem(this.viewClass.URL)?.loadedPackage.name ?? '');
  }

  get resName(): string {
    return findItem(this.viewClass.URL)?.item.name ?? '';
  }

  get parentDisplay(): Component {
    return uiRoot;
  }

  /** Whether the windows below are completely hidden now. */
  get isCovering(): boolean {
    return this.hidesWindowsBelow && this.isFullyOpen;
  }

  /** Pop-ups and windows that pause the game keep running during a pause. Other full windows are the game itself. */
  get clock(): Clock {
    return this.isWindow || this.pausesGame ? interfaceClock : gameClock;
  }

  // ---- Methods for subclasses to override

  /** Called once, when the view exists. Set up buttons and lists here. */
  protected onConstruct(): void {}
  /** Called each time the window opens, before the opening effect. */
  protected onShow(): void {
    this.clock.frameLoop(1, this, this.update);
    if (this.nativeAd !== null) PlatMgr.AdSdk.showNative(this.nativeAd, this);
  }
  /** Called when the window has left the screen. Removes the window's event listeners. */
  protected onHide(): void {
    this.clock.clear(this, this.update);
    EventBus.offAllCaller(this);
  }
  /**
   * Called when this window is the top full window again because the one above has closed, and when all data have been
   * cleared. Start the window's music here.
   */
  onReturn(): void {}
  /** Called when the opening effect has ended. */
  protected onShowEnd(): void {}
  /** Called in every step between `onShow` and `onHide`. */
  protected update(): void {}

  // ---- Opening, called by the window manager

  /** Creates the view and shows it. */
  createUI(): void {
    this.view = this.viewClass.createInstance();
    this.loadedPackageName = this.packageName;
    this.view.blocksTouches = true;
    // With this clock, the view keeps running while the game is paused.
    if (this.clock === interfaceClock) this.view.clock = interfaceClock;
    // `isModel` means modal: a dark background blocks touches on everything below.
    if (this.isModel) this.modelObj = new ModalBackground(() => this.onClickModel());
    this.onConstruct();
    this.initialized = true;
    this.addParent();
  }

  /** Adds the view to the screen, unless it is there already, and plays the opening effect. */
  addParent(): void {
    const { parentDisplay, view, modelObj: darkBackground } = this;
    const wasOffScreen = !view.parent;
    if (wasOffScreen) {
      darkBackground?.coverScreen(parentDisplay);
      // A full scene is below all other windows.
      if (this.isFullScene) parentDisplay.addChildAt(view, 0);
      else parentDisplay.addChild(view);
    }
    // Fits the window to the screen, now and whenever the screen changes.
    this.onStageResize();
    stage.listen('resize', this, this.onStageResize);

    if (this.pausesGame === 'atOnce') gameClock.pause(this);
    if (wasOffScreen && this.initialized) this.onShow();
    const hasClosedInOnShow = !WindowMgr.Instance.openList.includes(this);
    if (hasClosedInOnShow) return;

    if (this.isLoopNative) PlatMgr.AdSdk.showLoopNative();
    this.tweenShow();
  }

  /** Moves the window and its dark background in front of all others. */
  bringToTop(): void {
    const { view, modelObj: darkBackground } = this;
    const parent = view.parent;
    // Only windows on the screen can move, and only if no `zIndex` fixes their place.
    if (!parent || view.disposed || view.zIndex !== 0) return;
    if (darkBackground?.parent) parent.addChild(darkBackground);
    parent.addChild(view);
    WindowMgr.Instance.updateDrawnWindows();
  }

  onStageResize(): void {
    if (this.view.disposed) return;
    if (!this.isWindow) this.view.setSize(this.parentDisplay.width, this.parentDisplay.height);
    if (this.isCenter) this.center();
  }

  /** Plays the opening effect. */
  tweenShow(): void {
    this.isFullyOpen = false;
    WindowMgr.Instance.updateDrawnWindows();
    const popsIn = this.showEffect && !this.isFullScene;
    this.effect.playOpening(this.view, popsIn, () => this.tweenShowComp());
  }

  /** Called at the end of `tweenShow`: the window now accepts touches and may pause the game. */
  tweenShowComp(): void {
    this.view.touchable = true;
    this.view.alpha = 1;
    this.isFullyOpen = true;
    if (this.pausesGame) gameClock.pause(this);
    WindowMgr.Instance.updateDrawnWindows();
    this.onShowEnd();
  }

  /** Called when the player clicks outside the pop-up. */
  onClickModel(): void {
    if (this.clickModelClose && this.isFullyOpen) this.close();
  }

  // ---- Closing

  close(): void {
    if (!this.disposed) WindowMgr.Instance.closeWindow(this);
  }

  back(): void {
    WindowMgr.Instance.goBack();
  }

  /** Closes the window with or without its closing effect. Called by the window manager; use `close()` elsewhere. */
  hide(tween = true): void {
    stage.unlisten('resize', this, this.onStageResize);
    if (tween) this.tweenRemove(null);
    else this.remove();
  }

  /** Plays the closing effect, if there is one. Then runs the handler, or else removes the window. */
  tweenRemove(handler: Handler | null): void {
    const runHandlerOrRemove = () => (handler ? handler.run() : this.remove());
    // A closing effect needs both options, and a view that still exists.
    if (this.showEffect && this.hideEffect && this.initialized && !this.view.disposed) {
      this.effect.playClosing(this.view, !this.isFullScene, runHandlerOrRemove);
    } else {
      // Without a closing effect, the window disappears at once, even during its opening effect.
      this.effect.stop();
      runHandlerOrRemove();
    }
  }

  /** Calls `onHide` and removes the window from the screen, even during its closing effect. */
  remove(): void {
    // Undoes the changes of the closing effect.
    if (this.initialized && !this.view.disposed) {
      this.view.alpha = 1;
      this.view.touchable = true;
    }
    if (this.isLoopNative) PlatMgr.AdSdk.stopLoopNative();
    if (this.nativeAd !== null) PlatMgr.AdSdk.hideNative(this);
    this.isInOnHide = true;
    try {
      this.onHide();
    } finally {
      this.isInOnHide = false;
      this.removeFromParent();
    }
    // If `onHide` has called `openWindow` for this window, it opens now.
    const { reopen } = this;
    this.reopen = null;
    reopen?.();
  }

  /** Removes the window from the screen and resumes the game. Disposes the window unless it is kept for reuse. */
  removeFromParent(): void {
    WindowMgr.Instance.closingWindows.delete(this);
    this.effect.stop();
    gameClock.resume(this);
    if (this.initialized) this.view.removeFromParent();
    const { modelObj: darkBackground } = this;
    darkBackground?.removeFromParent();
    if (this.closeDispose) this.dispose();
  }

  /** Disposes the window with its view. It can't be opened again. */
  dispose(): void {
    if (this.disposed) return;
    this.disposed = true;
    // Stops the timers, tweens and event listeners of this window.
    cleanUpAfter(this);
    stage.unlisten('resize', this, this.onStageResize);
    if (this.releaseOnDispose) releaseFiles(this);
    this.windowClass = null;
    this.modelObj?.dispose();
    this.modelObj = null;
    const viewIfCreated = this.view;
    viewIfCreated?.dispose();
  }

  private center(): void {
    const { view, parentDisplay } = this;
    view.moveTo(
      (parentDisplay.width - view.width) / 2 + view.pivot.x,
      (parentDisplay.height - view.height) / 2 + view.pivot.y,
    );
  }
}
