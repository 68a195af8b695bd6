/*
 * Ties one player's role, joystick and displays to one half of the screen. The player index
 * selects the saved player, the joystick and the side. The map comes later through `showMap` and
 * is kept, because `init` passes it to the HUD.
 */
import { stage } from '#engine';
import { HjmWorldJoystick } from '#shell/controls/HjmWorldJoystick';
import type { Component, ProgressBar } from '#toolkit';
import { duoPlayer } from '../../SavedPlayer.ts';
import type { GameUI2 } from '../../ui/GameRivivuZivo.gen.ts';
import { BoxView } from '../hud/BoxView.ts';
import { startHud } from '../hud/startHud.ts';
import { Role } from '../Role.ts';
import type { PlayerScreen, Run } from '../Run.ts';

/** One half of the split screen. */
export class RivivuZivoDuoGameUi implements PlayerScreen {
  readonly role: Role;
  /**
   * Undefined until `showMap` has run.
   */
  map!: Component;
  private readonly m_joyStick: HjmWorldJoystick;

  constructor(
    readonly m_ui: GameUI2,
    private readonly m_roleIndex: 0 | 1,
  ) {
    this.role = new Role(m_roleIndex, duoPlayer(m_roleIndex));
    this.m_joyStick = new HjmWorldJoystick(m_ui.m_ctrl, m_roleIndex);
  }

  /** Call this again when the size of the screen changes. */
  fitToScreen(): void {
    const { m_ui } = this;
    const halfWidth = stage.width / 2;
    m_ui.setSize(halfWidth, m_ui.height);
    m_ui.m_game.setSize(halfWidth, m_ui.height);
    // Index 0 begins at the left edge and index 1 in the middle: on a stage 1000 wide, at 0 and
    // 500.
    m_ui.moveTo(halfWidth * this.m_roleIndex, 0);
  }

  get hpBar(): ProgressBar {
    return this.m_ui.m_hpBar;
  }

  showMap(map: Component): Component {
    this.map = map;
    return this.m_ui.m_game.addChild(map);
  }

  /** Call this after `showMap`, when the run has started. */
  init(run: Run): void {
    this.m_joyStick.init();
    startHud(this.m_ui, this.map, this.role, run);
    // Looks up the script at each press, so the button does nothing without a `BoxView`.
    this.m_ui.m_boxComp.m_closeBtn.onClick = () => this.m_ui.getScript(BoxView)?.close();
  }
}
