import { EventBus } from '#core/EventBus';
import { SoundMgr } from '#core/SoundMgr';
import { onPress } from '#shell/controls/onPress';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { holdToWalk } from './holdToWalk.ts';
import { GameWnd } from './ui/zuriDevo.gen.ts';
import { ZuriDevoEvents } from './ZuriDevoEvents.ts';
import { ZuriDevoPauseWnd } from './ZuriDevoPauseWnd.ts';
import { ZuriDevoScene } from './ZuriDevoScene.ts';

/** The game window. Two players, tied together by a rope, go through a level. */
export class ZuriDevoGameWnd extends GameScreen<GameWnd> {
  private sceneCtrl: ZuriDevoScene | null = null;

  constructor() {
    super(GameWnd, { closeDispose: true });
  }

  /** The players share the keyboard: one uses A, D and W, the other one the arrows. */
  protected override onConstruct(): void {
    const { view } = this;
    EventBus.On(ZuriDevoEvents.MVC_BACK_HOME, this, this.close);
    this.addButton(view.m_pauseBtn, () => WindowMgr.Instance.openWindow(ZuriDevoPauseWnd));
    // A player keeps walking when the thumb slides from an arrow to the jump button.
    holdToWalk(1, [view.m_left1, 'A'], [view.m_right1, 'D'], view.m_jump1);
    holdToWalk(2, [view.m_left2, '←'], [view.m_right2, '→'], view.m_jump2);
    onPress(view.m_jump1, 'W', () => EventBus.Send(ZuriDevoEvents.MVC_JUMP, [1]));
    onPress(view.m_jump2, '↑', () => EventBus.Send(ZuriDevoEvents.MVC_JUMP, [2]));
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
}
