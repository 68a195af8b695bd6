import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { strikeWhileHeld } from '#shell/controls/strikeWhileHeld';
import { watchVideo } from '#shell/watchVideo';
import { WindowMgr } from '#shell/window/WindowMgr';
import { GrowthGameWnd } from '../shared/GrowthGameWnd.ts';
import { ZovaraZuzPauseWnd } from '../shared/ZovaraZuzPauseWnd.ts';
import { ZovaraZuzGame as GameView } from '../ui/ZovaraZuz.gen.ts';
import { EatingShopWnd } from './EatingShopWnd.ts';
import { ZovaraZuzData } from './ZovaraZuzData.ts';
import { ZovaraZuzSceneCtrl } from './ZovaraZuzSceneCtrl.ts';

/** Call beasts, cut them down, eat their pellets and grow. */
export class ZovaraZuzGame extends GrowthGameWnd<GameView, ZovaraZuzSceneCtrl> {
  constructor() {
    super(GameView, (view) => new ZovaraZuzSceneCtrl(view));
  }

  protected override onConstruct(): void {
    super.onConstruct();
    const { view } = this;
    for (const button of [
      view.m_pauseBtn,
      view.m_useBtn,
      view.m_banner.m_btnDan,
      view.m_teleport,
      view.m_attackAD,
      view.m_hpAD,
      view.m_store,
    ])
      this.addButton(button);
    strikeWhileHeld(view.m_attackBtn, 'J', (isPress) => this.sceneCtrl?.onAttack(isPress));
    view.m_useBtn.addScript(new ButtonKey('K'));
  }

  protected override onClickButton(button: DisplayObject): void {
    const { view, sceneCtrl } = this;
    SoundMgr.instance.playSound('ZovaraZuz/btn');
    switch (button) {
      case view.m_useBtn:
        sceneCtrl?.bag.onClickEquipment();
        break;
      case view.m_banner.m_btnDan:
        sceneCtrl?.bag.btnDan();
        break;
      case view.m_teleport:
        sceneCtrl?.onClickTeleportBtn();
        break;
      case view.m_pauseBtn:
        WindowMgr.Instance.openWindow(ZovaraZuzPauseWnd);
        break;
      case view.m_store:
        WindowMgr.Instance.openWindow(EatingShopWnd);
        break;
      case view.m_attackAD:
        watchVideo(this, () => this.doubleDamage());
        break;
      case view.m_hpAD:
        watchVideo(this, () => this.doubleHp());
        break;
    }
  }

  private doubleDamage(): void {
    this.view.m_attackAD.visible = false;
    ZovaraZuzData.inst.isOpenAttackAD = true;
    if (this.sceneCtrl) this.sceneCtrl.stats.damage = ZovaraZuzData.inst.damageMultiple;
  }

  private doubleHp(): void {
    this.view.m_hpAD.visible = false;
    ZovaraZuzData.inst.isOpenHpAD = true;
    if (this.sceneCtrl) this.sceneCtrl.stats.hp = ZovaraZuzData.inst.hp;
  }
}
