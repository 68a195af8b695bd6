import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Tips } from '#core/Tips';
import { WindowMgr } from '#shell/window/WindowMgr';
import { OreHeapPointer } from '../hud/OreHeapPointer.ts';
import { WorldGuide } from '../hud/WorldGuide.ts';
import { itemById } from '../items.ts';
import { isWeapon } from '../itemTypes.ts';
import { collectSavedReward } from '../ore/miningReward.ts';
import { switchScreen } from '../screens.ts';
import type { Player } from '../ui/GameHjmWorld.gen.ts';
import { WayArrow, Map as WorldMap } from '../ui/GameHjmWorld.gen.ts';
import { HjmwCraftWindow } from '../windows/HjmwCraftWindow.ts';
import { DeathPlace } from '../windows/HjmwResultWindow.ts';
import { HjmwShopWindow } from '../windows/HjmwShopWindow.ts';
import { fillWorld } from '../world/fillWorld.ts';
import { World } from '../world/World.ts';
import { MineEntranceButton } from './MineEntranceButton.ts';
import { SoloScreen } from './SoloScreen.ts';

/** The arrow ignores heaps of ore that take more hits. Mines are faster. */
const MAX_HITS_PER_ORE_HEAP = 20;

/** The world for one player. It is created again each time it opens, but placed items stay. */
export class HjmWorldSoloWnd extends SoloScreen {
  protected override onConstruct(): void {
    super.onConstruct();
    const { m_btnOre, m_btnFb, m_btnGzt, m_btnShop } = this.view.m_gameUI;
    this.addButton(m_btnGzt, () => WindowMgr.Instance.openWindow(HjmwCraftWindow));
    this.addButton(m_btnShop, () => WindowMgr.Instance.openWindow(HjmwShopWindow));
    this.addButton(m_btnOre, () => this.enterMine(1));
    this.addButton(m_btnFb, () => switchScreen(this, 'trial', { returnScreen: 'solo' }));
  }

  protected override onShow(): void {
    super.onShow();
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    // There is a saved reward if the page was closed during a mining trip.
    if (collectSavedReward()) Tips.showTips('上次挖到的矿石已带回家');
    this.createWorld();
  }

  private createWorld(): void {
    const { m_game, m_gameUI } = this.view;
    const map = m_game.addChild(WorldMap.createInstance());
    const world = new World([map], [this.role], { canPlaceItems: true });
    // The player must be there before the monsters, because new monsters look for the player.
    const player = this.addPlayerTo(world, () => ({ type: DeathPlace.InWorld }));
    fillWorld(world, map);
    this.addGuide(world, player);
    m_gameUI.m_btnHand.addScript(new MineEntranceButton(world, (mapId) => this.enterMine(mapId)));
  }

  /** Adds an arrow to the nearest useful ore, and hints about what to do next. */
  private addGuide(world: World, player: Player): void {
    const { role } = this;
    const { m_gameUI } = this.view;
    const arrow = world.addCharacter(WayArrow.createInstance, player.x, player.y);
    const orePointer = arrow.addScript(new OreHeapPointer(world, player, role.own, MAX_HITS_PER_ORE_HEAP));
    m_gameUI.m_hint.addScript(new WorldGuide(m_gameUI, role, world, orePointer, m_gameUI));
  }

  private enterMine(mapId: number): void {
    const hasWeapon = isWeapon(itemById(this.role.own.heldItemId));
    if (hasWeapon) switchScreen(this, 'ore', { mapId });
    else Tips.showTips('请装备武器进入矿洞');
  }
}
