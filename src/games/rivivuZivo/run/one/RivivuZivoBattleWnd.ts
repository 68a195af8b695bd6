import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { TouchJoystick } from '#shell/controls/TouchJoystick';
import { follow } from '#shell/map/follow';
import { BaseWindow } from '#shell/window/BaseWindow';
import { GameWnd } from '../../ui/GameRivivuZivo.gen.ts';
import { createMap } from '../createMap.ts';
import { startHud } from '../hud/startHud.ts';
import { Role } from '../Role.ts';
import { Run } from '../Run.ts';
import type { RunData } from '../RunData.ts';
import { closeDialogs } from '../windows/closeDialogs.ts';

/** One run through the school: loot, fight, and get out. */
export class RivivuZivoBattleWnd extends BaseWindow<GameWnd, RunData> {
  private run: Run | null = null;

  constructor() {
    super(GameWnd);
    this.isFullWindow = true;
    this.covers = true;
    this.showEffect = false;
    this.isLoopNative = true;
    this.closeDispose = true;
  }

  protected override onConstruct(): void {
    this.view.m_gameUI.m_ctrl.addScript(new TouchJoystick());
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('RivivuZivo/battle');
    EventBus.On(EventNames.MVC_RivivuZivo_HOME, this, this.close);
    if (this.uiOpenData) this.startGame(this.uiOpenData);
  }

  private startGame(data: RunData): void {
    const { m_game, m_gameUI } = this.view;
    const map = m_game.addChild(createMap(data.mapId));
    m_game.setSize(map.width, map.height);
    const role = new Role(0, true);
    this.run = map.addScript(new Run(data, [map], [role], [m_gameUI.m_hpBar]));
    startHud(m_gameUI, map, role, this.run);
  }

  protected override update(): void {
    const player = this.run?.players[0];
    if (player) follow(this.view.m_game, player);
  }

  protected override onHide(): void {
    super.onHide();
    closeDialogs();
  }
}
