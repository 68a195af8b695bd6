import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Tips } from '#core/Tips';
import { WindowMgr } from '#shell/window/WindowMgr';
import { itemOf } from '../goods.ts';
import { HeapPointer } from '../hud/HeapPointer.ts';
import { WorldGuide } from '../hud/WorldGuide.ts';
import { isWeapon } from '../kinds.ts';
import { book } from '../ore/account.ts';
import { leaveFor } from '../places.ts';
import { WayArrow, Map as WorldMap } from '../ui/GameHjmWorld.gen.ts';
import { HjmwCraftWindow } from '../windows/HjmwCraftWindow.ts';
import { Fallen } from '../windows/HjmwResultWindow.ts';
import { HjmwShopWindow } from '../windows/HjmwShopWindow.ts';
import { World } from '../world/World.ts';
import { settle } from '../world/settle.ts';
import { MineDoor } from './MineDoor.ts';
import { SoloScreen } from './SoloScreen.ts';

/** For a heap that takes more blows, a mine is the better way. */
const MOST_BLOWS = 20;

/** The world of one player. It grows anew each time he comes; what he has built stands there again. */
export class HjmWorldSoloWnd extends SoloScreen {
  protected override onConstruct(): void {
    super.onConstruct();
    const { m_btnOre, m_btnFb, m_btnGzt, m_btnShop } = this.view.m_gameUI;
    this.addButton(m_btnGzt, () => WindowMgr.Instance.openWindow(HjmwCraftWindow));
    this.addButton(m_btnShop, () => WindowMgr.Instance.openWindow(HjmwShopWindow));
    this.addButton(m_btnOre, () => this.goDown(1));
    this.addButton(m_btnFb, () => leaveFor(this, 'trial', { back: 'solo' }));
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    if (book()) Tips.showTips('上次挖到的矿石已带回家');
    const { m_game, m_gameUI } = this.view;
    const map = m_game.addChild(WorldMap.createInstance());
    const world = new World([map], [this.role], true);
    const player = this.enter(world, () => ({ type: Fallen.InWorld }));
    settle(world, map, this.role.own.built);
    const heaps = world
      .put(WayArrow.createInstance, player.x, player.y)
      .addScript(new HeapPointer(world, player, this.role.own, MOST_BLOWS));
    m_gameUI.m_hint.addScript(new WorldGuide(m_gameUI, this.role, world, heaps, m_gameUI));
    m_gameUI.m_btnHand.addScript(new MineDoor(world, (mapId) => this.goDown(mapId)));
  }

  private goDown(mapId: number): void {
    const held = itemOf(this.role.own.hand);
    if (held && isWeapon(held.Type)) leaveFor(this, 'ore', { mapId });
    else Tips.showTips('请装备武器进入矿洞');
  }
}
