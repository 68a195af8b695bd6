import { stage } from '#engine';
import { HjmWorldJoystick } from '#shell/controls/HjmWorldJoystick';
import type { Component } from '#toolkit';
import type { GameUI2 } from '../../ui/GameRivivuZivo.gen.ts';
import { startHud } from '../hud/startHud.ts';
import { Role } from '../Role.ts';
import type { Run } from '../Run.ts';

/** One half of the split screen. */
export class RivivuZivoDuoGameUi {
  readonly role: Role;
  private readonly m_joyStick: HjmWorldJoystick;

  constructor(
    readonly m_ui: GameUI2,
    private readonly m_roleIndex: 0 | 1,
  ) {
    this.role = new Role(m_roleIndex, false);
    this.m_joyStick = new HjmWorldJoystick(m_ui.m_ctrl, m_roleIndex);
  }

  /** Call this again when the size of the screen changes. */
  fitToScreen(): void {
    const { m_ui } = this;
    const halfWidth = stage.width / 2;
    m_ui.setSize(halfWidth, m_ui.height);
    m_ui.m_game.setSize(halfWidth, m_ui.height);
    m_ui.moveTo(halfWidth * this.m_roleIndex, 0);
  }

  init(map: Component, run: Run): void {
    this.m_joyStick.init();
    const boxView = startHud(this.m_ui, map, this.role, run);
    this.m_ui.m_boxComp.m_closeBtn.onClick = () => boxView.close();
  }
}
