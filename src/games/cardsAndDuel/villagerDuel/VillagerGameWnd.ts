import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { attackWhileHeld } from '#shell/controls/attackWhileHeld';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { SteeringJoystick } from '#shell/controls/SteeringJoystick';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { GamePauseWnd } from '../shared/GamePauseWnd.ts';
import { VillagerGameWnd as View } from '../ui/Game.gen.ts';
import { Duel } from './Duel.ts';
import { SKILL_KEYS } from './SkillButton.ts';
import { SkillId } from './SkillId.ts';

/** The screen of a duel between the player's villager and a random one that the computer controls. */
export class VillagerGameWnd extends GameScreen<View, { readonly roleId: number }> {
  private duel!: Duel;

  constructor() {
    super(View, { isLoopNative: true });
  }

  protected override onConstruct(): void {
    const { m_ctrl, m_pauseBtn, m_atkBtn } = this.view.m_gameUI;
    m_ctrl.addScript(new SteeringJoystick());
    attackWhileHeld(m_atkBtn, 'J', (isPress) => this.attackWithWeapon(isPress));
    this.assignSkillKeys();
    this.addButton(m_pauseBtn, () => WindowMgr.Instance.openWindow(GamePauseWnd));
  }

  /** Only the keys: each duel adds the skills of its villager to these buttons. */
  private assignSkillKeys(): void {
    const { m_skill1Btn, m_skill2Btn, m_skill3Btn, m_skill4Btn } = this.view.m_gameUI;
    for (const [slot, button] of [m_skill1Btn, m_skill2Btn, m_skill3Btn, m_skill4Btn].entries())
      button.addScript(new ButtonKey(SKILL_KEYS[slot]!));
  }

  /** While the button is held, the next attack starts only after the last one has ended. */
  private attackWithWeapon(isNewPress: boolean): void {
    if (!isNewPress && !this.duel.player.canAttack) return;
    // The id is in an array, because a single 0 would count as no payload.
    EventBus.Send(EventNames.MVC_ATK_DOWN, [SkillId.WeaponAttack]);
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('Game/bgm');
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    EventBus.On(EventNames.MVC_REGAME, this, this.onReGame);
    this.initGame();
  }

  private initGame(): void {
    this.duel = this.view.addScript(new Duel(this.uiOpenData?.roleId ?? 0));
  }

  /** The player has asked for another duel: starts one with the same villager against another opponent. */
  private onReGame(): void {
    this.view.removeScript(this.duel);
    this.initGame();
  }

  protected override onHide(): void {
    super.onHide();
    this.view.removeScript(this.duel);
  }
}
