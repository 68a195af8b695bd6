import { EventBus } from '#core/EventBus';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';
import { GameWnd } from './ui/zuriDevo.gen.ts';
import { ZuriDevoEvents } from './ZuriDevoEvents.ts';
import { ZuriDevoPauseWnd } from './ZuriDevoPauseWnd.ts';
import { ZuriDevoScene } from './ZuriDevoScene.ts';

/** Two friends on one rope: this window shows their level and turns touches into the game's events. */
export class ZuriDevoGameWnd extends BaseWindow<GameWnd> {
  private sceneCtrl: ZuriDevoScene | null = null;

  constructor() {
    super(GameWnd);
    this.isFullWindow = true;
    this.covers = true;
    this.closeDispose = true;
    this.showEffect = false;
  }

  protected override onConstruct(): void {
    const { view } = this;
    EventBus.On(ZuriDevoEvents.MVC_BACK_HOME, this, this.close);
    this.addButton(view.m_pauseBtn);
    this.addButton(view.m_jump1);
    this.addButton(view.m_jump2);
    holdToWalk(view.m_left1, ZuriDevoEvents.MVC_LEFT, 1);
    holdToWalk(view.m_right1, ZuriDevoEvents.MVC_RIGHT, 1);
    holdToWalk(view.m_left2, ZuriDevoEvents.MVC_LEFT, 2);
    holdToWalk(view.m_right2, ZuriDevoEvents.MVC_RIGHT, 2);
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('Zorerav/zoreravBgm');
    this.sceneCtrl = new ZuriDevoScene(this.view);
  }

  protected override update(): void {
    this.sceneCtrl?.update();
  }

  protected override onHide(): void {
    super.onHide();
    this.sceneCtrl?.dispose();
    this.sceneCtrl = null;
  }

  protected override onClickButton(button: DisplayObject): void {
    const { view } = this;
    if (button === view.m_pauseBtn) WindowMgr.Instance.openWindow(ZuriDevoPauseWnd);
    else if (button === view.m_jump1) EventBus.Send(ZuriDevoEvents.MVC_JUMP, [1]);
    else if (button === view.m_jump2) EventBus.Send(ZuriDevoEvents.MVC_JUMP, [2]);
  }
}

/** A finger that slides off an arrow has let go of it. */
function holdToWalk(arrow: DisplayObject, event: string, player: number): void {
  const tell = (pressed: boolean) => () => EventBus.Send(event, [pressed, player]);
  arrow.listen('pointerDown', null, tell(true));
  arrow.listen('pointerUp', null, tell(false));
  arrow.listen('pointerLeave', null, tell(false));
}
