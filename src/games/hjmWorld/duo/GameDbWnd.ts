import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Component } from '#toolkit';
import { switchScreen } from '../screens.ts';
import { GameDbWnd as GameDbView, Map as WorldMap } from '../ui/GameHjmWorld.gen.ts';
import { HjmwPauseWindow } from '../windows/HjmwPauseWindow.ts';
import { fillWorld } from '../world/fillWorld.ts';
import { World } from '../world/World.ts';
import { SplitScreenHalf } from './SplitScreenHalf.ts';

/** Adds a map with the home of two players. It has no mines, because they are only for single players. */
function addMapForTwoPlayers(mapFrame: Component): WorldMap {
  const map = mapFrame.addChild(WorldMap.createInstance());
  map.m_home.selectedPage = 'two';
  for (const mineEntrance of map.childrenNamedLike('Ore')) mineEntrance.visible = false;
  return map;
}

/** The world for two players. Each player has half of the screen, with a map that follows them. */
export class GameDbWnd extends GameScreen<GameDbView> {
  private halves: readonly SplitScreenHalf[] = [];

  constructor() {
    super(GameDbView, { isLoopNative: true, closeDispose: true });
  }

  protected override onConstruct(): void {
    const { m_game1, m_game2, m_gameUI1, m_gameUI2, m_gameUI } = this.view;
    this.halves = [new SplitScreenHalf(m_gameUI1, m_game1, 0), new SplitScreenHalf(m_gameUI2, m_game2, 1)];
    this.addButton(m_gameUI.m_pauseBtn, () => WindowMgr.Instance.openWindow(HjmwPauseWindow));
    this.addButton(m_gameUI.m_btnFb, () => switchScreen(this, 'trial', { returnScreen: 'duo' }));
  }

  override onStageResize(): void {
    super.onStageResize();
    for (const half of this.halves) half.updateLayout();
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('GameHjmWorld/bgm');
    EventBus.On(EventNames.MVC_GO_HOME, this, this.close);
    const world = this.createWorld();
    for (const half of this.halves) half.addPlayerTo(world);
  }

  /** Creates a new world. Each half of the screen has a map that shows everything in it. */
  private createWorld(): World {
    const { m_game1, m_game2 } = this.view;
    const maps = [addMapForTwoPlayers(m_game1), addMapForTwoPlayers(m_game2)] as const;
    const roles = this.halves.map(({ role }) => role);
    const world = new World(maps, roles, { canPlaceItems: true });
    fillWorld(world, maps[0]);
    return world;
  }

  protected override update(): void {
    for (const half of this.halves) half.scrollToPlayer();
  }
}
