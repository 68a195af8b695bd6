import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { follow } from '#shell/map/follow';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { HjmwEvents } from '../HjmwEvents.ts';
import { startHud } from '../hud/startHud.ts';
import type { TrialData } from '../places.ts';
import { leaveFor } from '../places.ts';
import { Role } from '../Role.ts';
import { HjmwSoloPlayer } from '../solo/HjmwSoloPlayer.ts';
import { startControls } from '../solo/startControls.ts';
import type { Monster, Player } from '../ui/GameHjmWorld.gen.ts';
import { GameWnd, MapTrial } from '../ui/GameHjmWorld.gen.ts';
import { Fallen, HjmwResultWindow } from '../windows/HjmwResultWindow.ts';
import { enter } from '../world/enter.ts';
import { Ground } from '../world/Ground.ts';
import { HjmwTrialPauseWindow } from './HjmwTrialPauseWindow.ts';
import { Waves } from './Waves.ts';

/** An arena in which one player holds out as long as he can. */
export class HjmwTrialWindow extends GameScreen<GameWnd, TrialData> {
  private player: Player | null = null;

  constructor() {
    super(GameWnd, { isLoopNative: true, closeDispose: true });
  }

  protected override onConstruct(): void {
    const { m_gameUI } = this.view;
    startControls(m_gameUI);
    const { m_btnFb, m_btnShop, m_btnGzt, m_btnOre, m_btnHand } = m_gameUI;
    for (const button of [m_btnFb, m_btnShop, m_btnGzt, m_btnOre, m_btnHand]) button.visible = false;
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('GameHjmWorld/bgm');
    // Home from here is the world.
    EventBus.On(EventNames.MVC_GO_HOME, this, this.onTrialExit);
    EventBus.On(HjmwEvents.MVC_Hjmw_TRIAL_EXIT, this, this.onTrialExit);
    this.begin();
    WindowMgr.Instance.openWindow(HjmwTrialPauseWindow);
  }

  private begin(): void {
    const { m_game, m_gameUI } = this.view;
    const role = new Role(0, true);
    const map = m_game.addChild(MapTrial.createInstance());
    const ground = new Ground([map], [role], false);
    startHud(m_gameUI, role);
    const die = () => WindowMgr.Instance.openWindow(HjmwResultWindow, { type: Fallen.InTrial });
    this.player = enter(ground, new HjmwSoloPlayer(role, ground, m_gameUI, die));
    const waves = map.addScript(new Waves(ground, m_gameUI.m_hint));
    const onKillDropItem = (monster: Monster, ...remains: Parameters<typeof ground.drops.scatter>) => {
      ground.drops.scatter(...remains);
      waves.remove(monster);
    };
    EventBus.On(EventNames.MVC_Hjmw_KILL_DROP_ITEM, this, onKillDropItem);
  }

  protected override update(): void {
    if (this.player) follow(this.player.parent!, this.player);
  }

  private onTrialExit(): void {
    leaveFor(this, this.uiOpenData?.back ?? 'solo');
  }
}
