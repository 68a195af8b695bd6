import { EventNames } from '#core/EventNames';
import type { DisplayObject } from '#engine';
import { Point, stage } from '#engine';
import { NativeAdType } from '#platform/ads/NativeAdType';
import { PlatMgr } from '#platform/PlatMgr';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { HjmWorldJoystick } from '#shell/controls/HjmWorldJoystick';
import { AvoidHeroOverlap } from '#shell/map/AvoidHeroOverlap';
import { centerMapOnTarget } from '#shell/map/centerMapOnTarget';
import { MAP_MARGINS } from '#shell/map/mapMargins';
import { SplitScreenCopy } from '#shell/map/SplitScreenCopy';
import { blockTouchedSpot } from '#shell/window/blockTouchedSpot';
import type { Component } from '#toolkit';
import { HJMW_MONSTER_OFFSET_PER_WIDTH } from '../constants.ts';
import { OreHeapPointer } from '../hud/OreHeapPointer.ts';
import { startHud } from '../hud/startHud.ts';
import { WorldGuide } from '../hud/WorldGuide.ts';
import { Role } from '../Role.ts';
import { Monster, WayArrow } from '../ui/GameHjmWorld.gen.ts';
import { HjmwDbShopPanel } from '../windows/HjmwDbShopPanel.ts';
import { HjmwWorkbenchPanel } from '../windows/HjmwWorkbenchPanel.ts';
import { addPlayer } from '../world/addPlayer.ts';
import type { World } from '../world/World.ts';
import { updateZIndex } from '../world/World.ts';
import type { DuoHud } from './DuoHud.ts';
import { HalfScreenPage } from './DuoHud.ts';
import { HjmwDbPlayer } from './HjmwDbPlayer.ts';
import { HjmwDbRevivePanel } from './HjmwDbRevivePanel.ts';
import { HjmwDbWarehousePanel } from './HjmwDbWarehousePanel.ts';

/** Keys that use the held item, next to the movement keys of each player. */
const USE_ITEM_KEYS = ['F', 'K'] as const;
/** Distance between the players at the start. */
const START_DISTANCE_BETWEEN_PLAYERS_PX = 100;

/** One half of the split screen: the controls and the map of one player. */
export class SplitScreenHalf {
  readonly role: Role;
  /** The player as drawn on the map of this half. */
  private visiblePlayer: Component | null = null;
  private readonly scrollPosition = new Point();

  constructor(
    private readonly hud: DuoHud,
    private readonly mapFrame: DisplayObject,
    private readonly playerIndex: 0 | 1,
  ) {
    this.role = new Role(playerIndex, false);
    this.connectJoystickAndButton();
    this.addWorkbenchAndShop();
    const warehouse = hud.m_WarehouseWnd.addScript(new HjmwDbWarehousePanel(hud, this.role));
    hud.m_ckBtn.onClick = () => this.openPanel(HalfScreenPage.Warehouse);
    for (const { m_closeBtn } of [hud.m_workWnd, hud.m_shopWnd, hud.m_WarehouseWnd])
      m_closeBtn.onClick = () => (hud.m_winType.selectedIndex = HalfScreenPage.Play);
    hud.m_reLifeWnd.addScript(new HjmwDbRevivePanel(hud, this.role));
    startHud(hud, this.role, (item) => warehouse.storeItemIfWarehouseOpen(item));
  }

  private connectJoystickAndButton(): void {
    const { m_ctrl, m_toolBtn } = this.hud;
    new HjmWorldJoystick(m_ctrl, this.playerIndex).init();
    m_toolBtn.addScript(new ButtonKey(USE_ITEM_KEYS[this.playerIndex]));
    m_toolBtn.onClick = () => this.role.send(EventNames.MVC_Hjmw_ATTACK_BUTTON_CLICK, false);
  }

  private addWorkbenchAndShop(): void {
    const { m_workWnd, m_btnGzt, m_shopWnd, m_btnShop } = this.hud;
    const workbench = m_workWnd.addScript(new HjmwWorkbenchPanel(this.role));
    m_btnGzt.onClick = () => {
      workbench.selectFirstWeapon();
      this.openPanel(HalfScreenPage.Workbench);
    };
    const shop = m_shopWnd.addScript(new HjmwDbShopPanel(this.role));
    m_btnShop.onClick = () => {
      shop.selectFirstWeapon();
      this.openPanel(HalfScreenPage.Shop);
    };
  }

  private openPanel(page: HalfScreenPage): void {
    this.hud.m_winType.selectedIndex = page;
    // A button of the panel can appear under the finger, and a double tap would press it.
    blockTouchedSpot();
    PlatMgr.AdSdk.showNative(NativeAdType.Other);
  }

  /** Adjusts size and position to the screen. */
  updateLayout(): void {
    const halfWidth = stage.width / 2;
    for (const part of [this.hud, this.mapFrame]) {
      part.setSize(halfWidth, stage.height);
      part.moveTo(halfWidth * this.playerIndex, 0);
    }
  }

  /** Adds the player and their hints. Call this after the monsters have been added, so that none hides the player. */
  addPlayerTo(world: World): void {
    const { hud, role, playerIndex } = this;
    const script = new HjmwDbPlayer(role, world, hud);
    const player = addPlayer(world, script, playerIndex * START_DISTANCE_BETWEEN_PLAYERS_PX);
    const map = world.maps[playerIndex]!;
    // Both players move on the map of the first half. The second half shows copies of them.
    const visiblePlayer = SplitScreenCopy.of(player, map);
    this.visiblePlayer = visiblePlayer;
    keepMonstersFromHidingPlayer(visiblePlayer, map);
    this.addGuide(world, map, visiblePlayer);
  }

  /** Adds the hints and the arrow to ore. Two players have no mines, so the arrow also points to hard ore. */
  private addGuide(world: World, map: Component, visiblePlayer: Component): void {
    const { hud, role } = this;
    const arrow = map.addChild(WayArrow.createInstance());
    updateZIndex(arrow);
    const orePointer = arrow.addScript(new OreHeapPointer(world, visiblePlayer, role.own));
    hud.m_hint.addScript(new WorldGuide(hud, role, world, orePointer));
  }

  scrollToPlayer(): void {
    const { visiblePlayer, mapFrame, scrollPosition } = this;
    if (!visiblePlayer?.parent) return;
    centerMapOnTarget(visiblePlayer, visiblePlayer.parent, mapFrame, scrollPosition, MAP_MARGINS);
  }
}

function keepMonstersFromHidingPlayer(player: Component, map: Component): void {
  for (const monster of map.childrenOf(Monster))
    monster.addScript(new AvoidHeroOverlap(player, HJMW_MONSTER_OFFSET_PER_WIDTH));
}
