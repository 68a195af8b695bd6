import { SoundMgr } from '#core/SoundMgr';
import type { DisplayObject } from '#engine';
import { attackWhileHeld } from '#shell/controls/attackWhileHeld';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { SIDEWAYS_KEYS } from '#shell/controls/keys';
import { repeatWhileHeld } from '#shell/controls/repeatWhileHeld';
import { watchVideo } from '#shell/watchVideo';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Button } from '#toolkit';
import { GrowthGameWnd } from '../shared/GrowthGameWnd.ts';
import { VadidUziraPauseWnd } from '../shared/ZovaraZuzPauseWnd.ts';
import { VadidUziraGameWnd as GameView } from '../ui/ZovaraZuz.gen.ts';
import { VadidUziraData } from './VadidUziraData.ts';
import { VadidUziraItemWnd } from './VadidUziraItemWnd.ts';
import { VadidUziraSceneCtrl } from './VadidUziraSceneCtrl.ts';

/** Pause between two clicks while a button is held. */
const STEPS_BETWEEN_CLICKS = 3;

/**
 * The game window of VadidUzira. The player clicks to grow stronger, then fights enemies of twenty levels with a
 * computer mouse.
 */
export class VadidUziraGameWnd extends GrowthGameWnd<GameView, VadidUziraSceneCtrl> {
  protected override readonly steeringKeys = SIDEWAYS_KEYS;

  constructor() {
    super(GameView, (view) => new VadidUziraSceneCtrl(view));
  }

  protected override onConstruct(): void {
    super.onConstruct();
    const { view } = this;
    attackWhileHeld(view.m_attack, 'J', (isPress) => this.sceneCtrl?.doAttack(isPress));
    this.addButtonWithSound(view.m_useBtn, () => this.sceneCtrl?.bag.onClickEquipment());
    this.clickWhileHeld(view.m_clickAttack, () => this.sceneCtrl?.onClickAttack());
    this.clickWhileHeld(view.m_clickHp, () => this.sceneCtrl?.onClickHp());
    this.addButtonWithSound(view.m_jumpBtn, () => this.sceneCtrl?.onJump());
    this.addButtonWithSound(view.m_pauseBtn, () => WindowMgr.Instance.openWindow(VadidUziraPauseWnd));
    this.addButtonWithSound(view.m_store, () => WindowMgr.Instance.openWindow(VadidUziraItemWnd));
    this.addButtonWithSound(view.m_attackAD, () => this.unlockBonus(view.m_attackAD, 'isOpenAttackAD'));
    this.addButtonWithSound(view.m_clickAD, () => this.unlockBonus(view.m_clickAD, 'isOpenClickAD'));
    this.addButtonWithSound(view.m_fallAD, () => this.unlockBonus(view.m_fallAD, 'isOpenFallAD'));
    view.m_jumpBtn.addScript(new ButtonKey('K'));
    view.m_useBtn.addScript(new ButtonKey('L'));
  }

  /** Repeats the click while the button is held. Only the first click has a sound. */
  private clickWhileHeld(button: Button, click: () => void): void {
    const clickWithSound = (isPress: boolean) => {
      if (isPress) SoundMgr.instance.playSound('ZovaraZuz/btn');
      click();
    };
    repeatWhileHeld(button, clickWithSound, STEPS_BETWEEN_CLICKS);
    // Without this, the button would also play its own sound.
    button.silent = true;
  }

  /** Plays a video, then switches the bonus on permanently. */
  private unlockBonus(
    button: DisplayObject,
    bonus: 'isOpenAttackAD' | 'isOpenClickAD' | 'isOpenFallAD',
  ): void {
    watchVideo(this, () => {
      button.visible = false;
      VadidUziraData.inst[bonus] = true;
    });
  }
}
