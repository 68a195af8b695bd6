/*
 * Ties one `SupermanSceneCtrl` to each showing of the window: created on show, stepped with the
 * clock's delta on update, disposed on hide. The event for going home closes the window.
 */
import { EventBus } from '#core/EventBus';
import { SoundMgr } from '#core/SoundMgr';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { SupermanEvents } from './SupermanEvents.ts';
import { SupermanPauseWnd } from './SupermanPauseWnd.ts';
import { SupermanSceneCtrl } from './SupermanSceneCtrl.ts';
import { gameComp } from './ui/ZadurivUduduzuv.gen.ts';

/** The main window: a chase above the roofs of a city. The player drags the hero up and down. */
export class SupermanGameWnd extends GameScreen<gameComp> {
  private sceneCtrl: SupermanSceneCtrl | null = null;

  constructor() {
    super(gameComp, { closeDispose: true });
  }

  protected override onConstruct(): void {
    EventBus.On(SupermanEvents.MVC_BACK_HOME, this, this.close);
    this.addButton(this.view.m_pauseBtn, () => WindowMgr.Instance.openWindow(SupermanPauseWnd));
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('Superman/bgm');
    this.sceneCtrl = new SupermanSceneCtrl(this.view);
  }

  protected override update(): void {
    // No controller exists before the first show or after a hide, so such updates do nothing.
    this.sceneCtrl?.onUpDate(this.clock.delta);
  }

  protected override onHide(): void {
    super.onHide();
    // Takes the controller's listeners off the bus. Otherwise, an old chase would still react to
    // retry and revive.
    this.sceneCtrl?.dispose();
    this.sceneCtrl = null;
  }
}
