/*
 * Ties one player's controls, panels and map together for one side of a split screen. The
 * constructor creates the role and hands that same object to the joystick button, the panels and
 * later the player script, so input and state meet there. Once a world exists, enter puts the
 * player into it and remembers the figure drawn on this side's own map. From then on follow keeps
 * that figure in view, while fit can be called at any time because it touches only the two screen
 * parts.
 */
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
import type { Component } from '#toolkit';
import { HJMW_MONSTER_ASIDE } from '../constants.ts';
import { HeapPointer } from '../hud/HeapPointer.ts';
import { startHud } from '../hud/startHud.ts';
import { WorldGuide } from '../hud/WorldGuide.ts';
import { Role } from '../Role.ts';
import { Monster, WayArrow } from '../ui/GameHjmWorld.gen.ts';
import { HjmwDbShopPanel } from '../windows/HjmwDbShopPanel.ts';
import { HjmwWorkbenchPanel } from '../windows/HjmwWorkbenchPanel.ts';
import { enter } from '../world/enter.ts';
import type { World } from '../world/World.ts';
import { showInRow } from '../world/World.ts';
import type { DuoHud } from './DuoHud.ts';
import { DuoPage } from './DuoHud.ts';
import { HjmwDbPlayer } from './HjmwDbPlayer.ts';
import { HjmwDbRevivePanel } from './HjmwDbRevivePanel.ts';
import { HjmwDbWarehousePanel } from './HjmwDbWarehousePanel.ts';

/** Each uses what he holds with the hand that does not steer. */
const KEYS = ['F', 'K'] as const;
/** The second player begins so far beside the first one. */
const APART = 100;

/** The half of the screen that belongs to one of two players, with a map of its own. */
export class Half {
  readonly role: Role;
  /**
   * The figure on this half's own map. It stays null until enter has run, and follow does nothing
   * until then.
   */
  private seen: Component | null = null;
  private readonly point = new Point();

  constructor(
    private readonly hud: DuoHud,
    private readonly game: DisplayObject,
    private readonly index: 0 | 1,
  ) {
    this.role = new Role(index, false);
    new HjmWorldJoystick(hud.m_ctrl, index).init();
    hud.m_toolBtn.addScript(new ButtonKey(KEYS[index]));
    hud.m_toolBtn.onClick = () => this.role.send(EventNames.MVC_Hjmw_ATTACK_BUTTON_CLICK, false);
    const workbench = hud.m_workWnd.addScript(new HjmwWorkbenchPanel(this.role));
    const counter = hud.m_shopWnd.addScript(new HjmwDbShopPanel(this.role));
    const store = hud.m_WarehouseWnd.addScript(new HjmwDbWarehousePanel(hud, this.role));
    // Opening a panel also asks for a native ad. Going back to Play only turns the page.
    const show = (page: DuoPage) => {
      hud.m_winType.selectedIndex = page;
      if (page !== DuoPage.Play) PlatMgr.AdSdk.showNative(NativeAdType.Other);
    };
    hud.m_btnGzt.onClick = () => {
      // The panel is opened before the page turns to it, so its content is set up by the time it
      // shows.
      workbench.open();
      show(DuoPage.Workbench);
    };
    hud.m_btnShop.onClick = () => {
      counter.open();
      show(DuoPage.Shop);
    };
    hud.m_ckBtn.onClick = () => show(DuoPage.Warehouse);
    for (const panel of [hud.m_workWnd, hud.m_shopWnd, hud.m_WarehouseWnd])
      panel.m_closeBtn.onClick = () => show(DuoPage.Play);
    hud.m_reLifeWnd.addScript(new HjmwDbRevivePanel(hud, this.role));
    startHud(hud, this.role, (item) => store.take(item));
  }

  /** Takes its half, also when the screen gets another size. */
  fit(): void {
    // On a stage 1600 wide both parts become 800 wide. Index 0 is placed at x = 0 and index 1 at x
    // = 800.
    const half = stage.width / 2;
    for (const part of [this.hud, this.game]) {
      part.setSize(half, stage.height);
      part.moveTo(half * this.index, 0);
    }
  }

  /** Lets its player come into the world. */
  enter(world: World): void {
    const { hud, role, index } = this;
    // The world needs a map at this index, so it must be built with one for each half.
    const map = world.maps[index]!;
    this.seen = SplitScreenCopy.of(enter(world, new HjmwDbPlayer(role, world, hud), index * APART), map);
    // Only monsters that are on the map at this moment get the script, so the world has to be
    // filled before enter is called.
    for (const monster of map.childrenOf(Monster))
      monster.addScript(new AvoidHeroOverlap(this.seen, HJMW_MONSTER_ASIDE));
    const arrow = map.addChild(WayArrow.createInstance());
    showInRow(arrow);
    // There is no mine here: every heap is worth its blows.
    const heaps = arrow.addScript(new HeapPointer(world, this.seen, role.own, Infinity));
    hud.m_hint.addScript(new WorldGuide(hud, role, world, heaps));
  }

  follow(): void {
    // A figure that has been taken off its map has no parent, and the view then stays where it is.
    if (this.seen?.parent) centerMapOnTarget(this.seen, this.seen.parent, this.game, this.point, MAP_MARGINS);
  }
}
