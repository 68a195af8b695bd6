/*
 * Connects the window's buttons to the scene controller, which runs the map, the fights and the
 * bag. Clicks and the held attack button are passed straight on, while pause and shop open windows
 * of their own. The two bonus buttons start a video first, and its callback stores the bonus and
 * then updates the player's stats.
 */
import { attackWhileHeld } from '#shell/controls/attackWhileHeld';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { watchVideo } from '#shell/watchVideo';
import { WindowMgr } from '#shell/window/WindowMgr';
import { GrowthGameWnd } from '../shared/GrowthGameWnd.ts';
import { ZovaraZuzPauseWnd } from '../shared/ZovaraZuzPauseWnd.ts';
import { ZovaraZuzGame as GameView } from '../ui/ZovaraZuz.gen.ts';
import { EatingShopWnd } from './EatingShopWnd.ts';
import { ZovaraZuzData } from './ZovaraZuzData.ts';
import { ZovaraZuzSceneCtrl } from './ZovaraZuzSceneCtrl.ts';

/** The game window of ZovaraZuz. The player calls beasts, beats them and eats their pellets to grow stronger. */
export class ZovaraZuzGame extends GrowthGameWnd<GameView, ZovaraZuzSceneCtrl> {
  constructor() {
    super(GameView, (view) => new ZovaraZuzSceneCtrl(view));
  }

  protected override onConstruct(): void {
    super.onConstruct();
    const { view } = this;
    const { m_btnDan: eatAllButton } = view.m_banner;
    attackWhileHeld(view.m_attackBtn, 'J', (isPress) => this.sceneCtrl?.onAttack(isPress));
    this.addButtonWithSound(view.m_useBtn, () => this.sceneCtrl?.bag.onClickEquipment());
    this.addButtonWithSound(eatAllButton, () => this.sceneCtrl?.bag.btnDan());
    // The controller refreshes this button's `data` in each step, and the click reads it: 'Next'
    // adds 1 to the map number, any other word subtracts 1.
    this.addButtonWithSound(view.m_teleport, () => this.sceneCtrl?.onClickTeleportBtn());
    this.addButtonWithSound(view.m_pauseBtn, () => WindowMgr.Instance.openWindow(ZovaraZuzPauseWnd));
    this.addButtonWithSound(view.m_store, () => WindowMgr.Instance.openWindow(EatingShopWnd));
    this.addButtonWithSound(view.m_attackAD, () => watchVideo(this, () => this.doubleDamage()));
    this.addButtonWithSound(view.m_hpAD, () => watchVideo(this, () => this.doubleHp()));
    view.m_useBtn.addScript(new ButtonKey('K'));
  }

  /** Unlocks the video bonus for damage. */
  private doubleDamage(): void {
    // Hides the offer at once. The stored flag keeps it hidden later, because the controller sets
    // the button's visibility from it when the game opens.
    this.view.m_attackAD.visible = false;
    ZovaraZuzData.inst.isOpenAttackAD = true;
    this.sceneCtrl?.playerStats.showDamageFactor();
  }

  /** Unlocks the video bonus for hit points. */
  private doubleHp(): void {
    this.view.m_hpAD.visible = false;
    ZovaraZuzData.inst.isOpenHpAD = true;
    this.sceneCtrl?.playerStats.updateMaxHp();
  }
}
