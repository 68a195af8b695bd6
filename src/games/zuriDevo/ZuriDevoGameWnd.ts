import { EventBus } from '#core/EventBus';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { showKey } from '#shell/controls/keyCaps';
import { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';
import { holdToWalk } from './holdToWalk.ts';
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
    pressToJump(1, view.m_jump1);
    pressToJump(2, view.m_jump2);
    holdToWalk(1, view.m_left1, view.m_right1);
    holdToWalk(2, view.m_left2, view.m_right2);
    for (const [button, letter] of [
      [view.m_left1, 'A'],
      [view.m_right1, 'D'],
      [view.m_jump1, 'W'],
      [view.m_left2, '←'],
      [view.m_right2, '→'],
      [view.m_jump2, '↑'],
    ] as const)
      showKey(button, letter);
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
    if (button === this.view.m_pauseBtn) WindowMgr.Instance.openWindow(ZuriDevoPauseWnd);
  }
}

/** As a key does: who jumps only when the thumb is lifted misses the edge. */
function pressToJump(player: number, button: DisplayObject): void {
  button.listen('pointerDown', null, () => EventBus.Send(ZuriDevoEvents.MVC_JUMP, [player]));
}
