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

/** A component's generated class. */
export interface ViewClass<View extends Component> {
  readonly URL: string;
  createInstance(): View;
}

/** What a window says of itself as it is made: `super(shopComp, { pausesGame: true })`. */
export type WindowOptions = Partial<Omit<WindowFlags, 'windowKind' | 'isFullScene' | 'isWindow'>>;

/**
 * The base of every screen: a component of a package, with what it does.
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
 * Windows are opened with `WindowMgr.Instance.openWindow(ShopWnd, { tab: 1 })` and close themselves with
 * `close()`. A closed window is kept and shown again, unless it sets `closeDispose`.
 */
export abstract class BaseWindow<
  View extends Component = Component,
  Data = unknown,
> extends WindowView<View> {
  modelObj: ModalBackground | null = null;
  initialized = false;
  /** What the opener passed; another opening replaces it. */
  uiOpenData: Data | null = null;
  windowClass: (new () => BaseWindow) | null = null;
  /** A package and files that are loaded before the window is shown. */
  packageURL = '';
  loaddata: readonly FileItem[] = [];
  releaseOnDispose = false;
  disposed = false;
  /** Whether `onHide` runs. */
  isHiding = false;
  /** What `onHide` has asked for: another showing, once this one has ended. */
  openAgain: (() => void) | null = null;

  private readonly effect = new WindowEffect();
  /** Whether its opening effect has ended. */
  private isFullyOpen = false;
  /** The package that its view is of. Another one that shares the id may answer for the address later. */
  private loadedPackageName = '';

  constructor(
    private readonly viewClass: ViewClass<View>,
    options: WindowOptions = {},
  ) {
    super();
    Object.assign(this, options);
  }

  get packageName(): string {
    return this.loadedPackageName || (findItem(this.viewClass.URL)?.home.name ?? '');
  }

  get resName(): string {
    return findItem(this.viewClass.URL)?.item.name ?? '';
  }

  get parentDisplay(): Component {
    return uiRoot;
  }

  /** Whether nobody can see what lies beneath now. */
  get isCovering(): boolean {
    return this.hidesWindowsBelow && this.isFullyOpen;
  }

  /** Pop-ups go on while the game is paused, and so does whatever pauses it; other full windows are the game. */
  get clock(): Clock {
    return this.isWindow || this.pausesGame ? interfaceClock : gameClock;
  }

  // ---- What windows override

  /** Runs once, when the view exists: the place for buttons and lists. */
  protected onConstruct(): void {}
  /** Runs at every showing, before the opening effect. */
  protected onShow(): void {
    this.clock.frameLoop(1, this, this.update);
    if (this.nativeAd !== null) PlatMgr.AdSdk.showNative(this.nativeAd, this);
  }
  /** Runs when the window has left the screen. What it has listened to on the event bus ends here. */
  protected onHide(): void {
    this.clock.clear(this, this.update);
    EventBus.offAllCaller(this);
  }
  /**
   * Runs when the full window above has closed and this one is in front again, and when all data were cleared: the place
   * for its music.
   */
  onReturn(): void {}
  /** Runs when the opening effect has ended. */
  protected onShowEnd(): void {}
  /** Runs in every step between `onShow` and `onHide`. */
  protected update(): void {}

  // ---- Opening, as the window manager drives it

  createUI(): void {
    this.view = this.viewClass.createInstance();
    this.loadedPackageName = this.packageName;
    this.view.blocksTouches = true;
    if (this.clock === interfaceClock) this.view.clock = interfaceClock;
    if (this.isModel) this.modelObj = new ModalBackground(() => this.onClickModel());
    this.onConstruct();
    this.initialized = true;
    this.addParent();
  }

  addParent(): void {
    const { parentDisplay, view, modelObj } = this;
    const isNew = !view.parent;
    if (isNew) {
      modelObj?.coverScreen(parentDisplay);
      if (this.isFullScene) parentDisplay.addChildAt(view, 0);
      else parentDisplay.addChild(view);
    }
    this.onStageResize();
    stage.listen('resize', this, this.onStageResize);
    if (this.pausesGame === 'atOnce') gameClock.pause(this);
    if (isNew && this.initialized) this.onShow();
    // What `onShow` did may have closed the window already.
    if (!WindowMgr.Instance.openList.includes(this)) return;
    if (this.isLoopNative) PlatMgr.AdSdk.showLoopNative();
    this.tweenShow();
  }

  bringToTop(): void {
    const { view, modelObj } = this;
    const parent = view.parent;
    if (!parent || view.disposed || view.zIndex !== 0) return;
    if (modelObj?.parent) parent.addChild(modelObj);
    parent.addChild(view);
    WindowMgr.Instance.updateDrawnWindows();
  }

  onStageResize(): void {
    if (this.view.disposed) return;
    if (!this.isWindow) this.view.setSize(this.parentDisplay.width, this.parentDisplay.height);
    if (this.isCenter) this.center();
  }

  tweenShow(): void {
    this.isFullyOpen = false;
    WindowMgr.Instance.updateDrawnWindows();
    const popsIn = this.showEffect && !this.isFullScene;
    this.effect.playOpening(this.view, popsIn, () => this.tweenShowComp());
  }

  tweenShowComp(): void {
    this.view.touchable = true;
    this.view.alpha = 1;
    this.isFullyOpen = true;
    if (this.pausesGame) gameClock.pause(this);
    WindowMgr.Instance.updateDrawnWindows();
    this.onShowEnd();
  }

  /** Hears of a click beside the window. */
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

  hide(tween = true): void {
    stage.unlisten('resize', this, this.onStageResize);
    if (tween) this.tweenRemove(null);
    else this.remove();
  }

  /** Plays the closing effect, then runs the handler, or takes the window away when there is none. */
  tweenRemove(handler: Handler | null): void {
    const end = () => (handler ? handler.run() : this.remove());
    if (this.showEffect && this.hideEffect && this.initialized && !this.view.disposed) {
      this.effect.playClosing(this.view, !this.isFullScene, end);
    } else {
      this.effect.stop();
      end();
    }
  }

  /** Ends the showing, whatever is left of its closing effect. */
  remove(): void {
    if (this.initialized && !this.view.disposed) {
      this.view.alpha = 1;
      this.view.touchable = true;
    }
    if (this.isLoopNative) PlatMgr.AdSdk.stopLoopNative();
    if (this.nativeAd !== null) PlatMgr.AdSdk.hideNative(this);
    this.isHiding = true;
    try {
      this.onHide();
    } finally {
      this.isHiding = false;
      this.removeFromParent();
    }
    const { openAgain } = this;
    this.openAgain = null;
    openAgain?.();
  }

  removeFromParent(): void {
    WindowMgr.Instance.closingWindows.delete(this);
    this.effect.stop();
    // A window that has paused the game may be closed from elsewhere.
    gameClock.resume(this);
    if (this.initialized) this.view.removeFromParent();
    this.modelObj?.removeFromParent();
    if (this.closeDispose) this.dispose();
  }

  dispose(): void {
    if (this.disposed) return;
    this.disposed = true;
    cleanUpAfter(this);
    stage.unlisten('resize', this, this.onStageResize);
    if (this.releaseOnDispose) releaseFiles(this);
    this.windowClass = null;
    this.modelObj?.dispose();
    this.modelObj = null;
    // A window whose construction failed may have no view yet.
    const view: View | undefined = this.view;
    view?.dispose();
  }

  private center(): void {
    const { view, parentDisplay } = this;
    view.moveTo(
      (parentDisplay.width - view.width) / 2 + view.pivot.x,
      (parentDisplay.height - view.height) / 2 + view.pivot.y,
    );
  }
}
