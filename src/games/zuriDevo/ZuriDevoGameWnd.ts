import { EventBus } from '#core/EventBus';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { showKey } from '#shell/controls/keyCaps';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { holdToWalk } from './holdToWalk.ts';
import { GameWnd } from './ui/zuriDevo.gen.ts';
import { ZuriDevoEvents } from './ZuriDevoEvents.ts';
import { ZuriDevoPauseWnd } from './ZuriDevoPauseWnd.ts';
import { ZuriDevoScene } from './ZuriDevoScene.ts';

/** Two friends on one rope: this window shows their level and turns touches into the game's events. */
export class ZuriDevoGameWnd extends GameScreen<GameWnd> {
  private sceneCtrl: ZuriDevoScene | null = null;

  constructor() {
    super(GameWnd, { closeDispose: true });
  }

  protected override onConstruct(): void {
    const { view } = this;
    EventBus.On(ZuriDevoEvents.MVC_BACK_HOME, this, this.close);
    this.addButton(view.m_pauseBtn, () => WindowMgr.Instance.openWindow(ZuriDevoPauseWnd));
    steer(1, [view.m_left1, view.m_jump1, view.m_right1], ['A', 'W', 'D']);
    steer(2, [view.m_left2, view.m_jump2, view.m_right2], ['←', '↑', '→']);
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

type Three<T> = readonly [left: T, jump: T, right: T];

/** The buttons of one friend, and the keys that do the same. */
function steer(player: number, buttons: Three<DisplayObject>, keys: Three<string>): void {
  const [left, jump, right] = buttons;
  holdToWalk(player, left, right);
  // At once: who jumps only when the thumb is lifted misses the edge.
  jump.listen('pointerDown', null, () => EventBus.Send(ZuriDevoEvents.MVC_JUMP, [player]));
  for (const [i, button] of buttons.entries()) showKey(button, keys[i]!);
}
