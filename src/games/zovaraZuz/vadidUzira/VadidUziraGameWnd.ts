import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { strikeWhileHeld } from '#shell/controls/strikeWhileHeld';
import { watchVideo } from '#shell/watchVideo';
import { WindowMgr } from '#shell/window/WindowMgr';
import { GrowthGameWnd } from '../shared/GrowthGameWnd.ts';
import { VadidUziraPauseWnd } from '../shared/ZovaraZuzPauseWnd.ts';
import { VadidUziraGameWnd as GameView } from '../ui/ZovaraZuz.gen.ts';
import { VadidUziraData } from './VadidUziraData.ts';
import { VadidUziraItemWnd } from './VadidUziraItemWnd.ts';
import { VadidUziraSceneCtrl } from './VadidUziraSceneCtrl.ts';

/** Click to grow, and show the enemies of twenty levels what a mouse can do. */
export class VadidUziraGameWnd extends GrowthGameWnd<GameView, VadidUziraSceneCtrl> {
  constructor() {
    super(GameView, (view) => new VadidUziraSceneCtrl(view));
  }

  protected override onConstruct(): void {
    super.onConstruct();
    const { view } = this;
    for (const button of [
      view.m_pauseBtn,
      view.m_jumpBtn,
      view.m_useBtn,
      view.m_clickAttack,
      view.m_clickHp,
      view.m_store,
      view.m_attackAD,
      view.m_clickAD,
      view.m_fallAD,
    ])
      this.addButton(button);
    strikeWhileHeld(view.m_attack, 'J', (isPress) => this.sceneCtrl?.doAttack(isPress));
    view.m_jumpBtn.addScript(new ButtonKey('K'));
    view.m_useBtn.addScript(new ButtonKey('L'));
  }

  protected override onClickButton(button: DisplayObject): void {
    const { view, sceneCtrl } = this;
    SoundMgr.instance.playSound('ZovaraZuz/btn');
    switch (button) {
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
        WindowMgr.Instance.openWindow(VadidUziraPauseWnd);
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
