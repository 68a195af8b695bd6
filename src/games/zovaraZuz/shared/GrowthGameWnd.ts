/*
 * Ties one scene to the time its window is shown. Showing starts the music, gives the joystick its
 * script and builds a scene from the factory passed to the constructor; the window's update then
 * steps that scene until hiding lets go of it.
 */
import { EventBus } from '#core/EventBus';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';
import type { DirectionKeys } from '#shell/controls/keys';
import { WASD } from '#shell/controls/keys';
import type { ViewClass } from '#shell/window/BaseWindow';
import { BaseWindow } from '#shell/window/BaseWindow';
import type { Component } from '#toolkit';
import { JoystickCtrl } from './JoystickCtrl.ts';
import { ZovaraZuzEvents } from './ZovaraZuzEvents.ts';

interface SceneController {
  onUpDate(ms: number): void;
}

/** The game window of both games, with scene, joystick and music. Subclasses add their buttons. */
export abstract class GrowthGameWnd<
  View extends Component & { readonly m_Joystick: DisplayObject },
  SceneCtrl extends SceneController,
> extends BaseWindow<View> {
  protected readonly steeringKeys: DirectionKeys = WASD;
  /**
   * Null before `onShow` and after `onHide`, so subclasses must allow for it in button handlers.
   */
  protected sceneCtrl: SceneCtrl | null = null;

  constructor(
    viewClass: ViewClass<View>,
    private readonly createScene: (view: View) => SceneCtrl,
  ) {
    super(viewClass, { isFullWindow: true, hidesWindowsBelow: true, closeDispose: true });
  }

  protected override onConstruct(): void {
    // Registered with the view as the caller, so removing this listener by caller needs the view,
    // not the window.
    EventBus.On(ZovaraZuzEvents.MVC_BACK_HOME, this.view, () => this.close());
  }

  /** Adds a button with the usual click sound. Attack buttons have sounds of their own. */
  protected addButtonWithSound(button: DisplayObject, onClick: () => void): void {
    this.addButton(button, () => {
      SoundMgr.instance.playSound('ZovaraZuz/btn');
      onClick();
    });
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('ZovaraZuz/bgm');
    // `steeringKeys` is read here, not in the constructor, because a subclass's field initialiser
    // runs only after the base constructor has returned.
    this.view.m_Joystick.addScript(new JoystickCtrl(this.steeringKeys));
    this.sceneCtrl = this.createScene(this.view);
  }

  protected override update(): void {
    this.sceneCtrl?.onUpDate(gameClock.delta);
  }

  protected override onHide(): void {
    super.onHide();
    this.sceneCtrl = null;
  }
}
