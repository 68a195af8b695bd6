import { EventBus } from '#core/EventBus';
import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { gameClock } from '#engine';
import { BaseWindow } from '#shell/window/BaseWindow';
import { WindowMgr } from '#shell/window/WindowMgr';
import { JoystickCtrl } from '../shared/JoystickCtrl.ts';
import { watchVideo } from '../shared/watchVideo.ts';
import { ZovaraZuzEvents } from '../shared/ZovaraZuzEvents.ts';
import { ZovaraZuzPauseWnd } from '../shared/ZovaraZuzPauseWnd.ts';
import { VadidUziraGameWnd as GameView } from '../ui/ZovaraZuz.gen.ts';
import { VadidUziraData } from './VadidUziraData.ts';
import { VadidUziraItemWnd } from './VadidUziraItemWnd.ts';
import { VadidUziraSceneCtrl } from './VadidUziraSceneCtrl.ts';

/** Click to grow, and show the enemies of twenty levels what a mouse can do. */
export class VadidUziraGameWnd extends BaseWindow<GameView> {
  private sceneCtrl: VadidUziraSceneCtrl | null = null;

  constructor() {
    super(GameView);
    this.isFullWindow = true;
    this.closeDispose = true;
  }

  protected override onConstruct(): void {
    const { view } = this;
    EventBus.On(ZovaraZuzEvents.MVC_BACK_HOME, view, () => this.close());
    this.addButton(view.m_pauseBtn);
    this.addButton(view.m_attack);
    this.addButton(view.m_jumpBtn);
    this.addButton(view.m_useBtn);
    this.addButton(view.m_clickAttack);
    this.addButton(view.m_clickHp);
    this.addButton(view.m_store);
    this.addButton(view.m_attackAD);
    this.addButton(view.m_clickAD);
    this.addButton(view.m_fallAD);
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('ZovaraZuz/bgm');
    this.view.m_Joystick.addScript(new JoystickCtrl());
    this.sceneCtrl = new VadidUziraSceneCtrl(this.view);
  }

  protected override update(): void {
    this.sceneCtrl?.onUpDate(gameClock.delta);
  }

  protected override onHide(): void {
    super.onHide();
    this.sceneCtrl = null;
  }

  protected override onClickButton(button: DisplayObject): void {
    const { view, sceneCtrl } = this;
    // A swing has its own sound.
    if (button !== view.m_attack) SoundMgr.instance.playSound('ZovaraZuz/btn');
    switch (button) {
      case view.m_attack:
        sceneCtrl?.doAttack();
        break;
      case view.m_useBtn:
        sceneCtrl?.bag.onClickEquipment();
        break;
      case view.m_clickAttack:
        sceneCtrl?.onClickAttack();
        break;
      case view.m_clickHp:
        sceneCtrl?.onClickHp();
        break;
      case view.m_jumpBtn:
        sceneCtrl?.onJump();
        break;
      case view.m_pauseBtn:
        WindowMgr.Instance.openWindow(ZovaraZuzPauseWnd);
        break;
      case view.m_store:
        WindowMgr.Instance.openWindow(VadidUziraItemWnd);
        break;
      case view.m_attackAD:
        this.unlock(button, 'isOpenAttackAD');
        break;
      case view.m_clickAD:
        this.unlock(button, 'isOpenClickAD');
        break;
      case view.m_fallAD:
        this.unlock(button, 'isOpenFallAD');
        break;
    }
  }

  /** A video switches a bonus on for good. */
  private unlock(button: DisplayObject, bonus: 'isOpenAttackAD' | 'isOpenClickAD' | 'isOpenFallAD'): void {
    watchVideo(this, () => {
      button.visible = false;
      VadidUziraData.inst[bonus] = true;
    });
  }
}
