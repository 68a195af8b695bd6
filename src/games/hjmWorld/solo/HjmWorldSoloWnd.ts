import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import { follow } from '#shell/map/follow';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { toolOf } from '../goods.ts';
import { startGuide } from '../hud/Guide.ts';
import { startHud } from '../hud/startHud.ts';
import { isWeapon } from '../kinds.ts';
import { leaveFor } from '../places.ts';
import { Role } from '../Role.ts';
import type { Player } from '../ui/GameHjmWorld.gen.ts';
import { GameWnd, Map as WorldMap } from '../ui/GameHjmWorld.gen.ts';
import { HjmwCraftWindow } from '../windows/HjmwCraftWindow.ts';
import { Fallen, HjmwResultWindow } from '../windows/HjmwResultWindow.ts';
import { HjmwShopWindow } from '../windows/HjmwShopWindow.ts';
import { enter } from '../world/enter.ts';
import { Ground } from '../world/Ground.ts';
import { settle } from '../world/settle.ts';
import { HjmwSoloPlayer } from './HjmwSoloPlayer.ts';
import { MineDoor } from './MineDoor.ts';
import { startControls } from './startControls.ts';

/** The world of one player. It grows anew each time he comes; what he has built stands there again. */
export class HjmWorldSoloWnd extends GameScreen<GameWnd> {
  private readonly role = new Role(0, true);
  private player: Player | null = null;

  constructor() {
    super(GameWnd, { isLoopNative: true, closeDispose: true });
  }

  protected override onConstruct(): void {
    const { m_btnOre, m_btnFb, m_btnGzt, m_btnShop } = this.view.m_gameUI;
    startControls(this.view.m_gameUI);
    this.addButton(m_btnGzt, () => WindowMgr.Instance.openWindow(HjmwCraftWindow));
    this.addButton(m_btnShop, () => WindowMgr.Instance.openWindow(HjmwShopWindow));
    this.addButton(m_btnOre, () => this.goDown(1));
    this.addButton(m_btnFb, () => leaveFor(this, 'trial', { back: 'solo' }));
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('GameHjmWorld/bgm');
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    this.begin();
  }

  private begin(): void {
    const { m_game, m_gameUI } = this.view;
    const { role } = this;
    const ground = new Ground([m_game.addChild(WorldMap.createInstance())], [role], true);
    settle(ground, role.own.built);
    startHud(m_gameUI, role);
    startGuide(m_gameUI, role, m_gameUI);
    const die = () => WindowMgr.Instance.openWindow(HjmwResultWindow, { type: Fallen.InWorld });
    this.player = enter(ground, new HjmwSoloPlayer(role, ground, m_gameUI, die));
    m_gameUI.m_btnHand.addScript(new MineDoor(ground, (mapId) => this.goDown(mapId)));
  }

  protected override update(): void {
    if (this.player) follow(this.player.parent!, this.player);
  }

  private goDown(mapId: number): void {
    const held = toolOf(this.role.own.hand);
    if (held && isWeapon(held.Type)) leaveFor(this, 'ore', { mapId });
    else Tips.showTips('请装备武器进入矿洞');
  }
}
