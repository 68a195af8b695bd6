/*
 * Sets up a single-player game screen in stages. Construction wires the controls and the hint,
 * showing starts the music, and a subclass then calls `addPlayerTo` with its own world. That call
 * builds the HUD and the player script around the one `role` and stores the player, which `update`
 * needs to move the map.
 */
import { SoundMgr } from '#core/SoundMgr';
import { StayBelowTips } from '#shell/effects/StayBelowTips';
import { MAP_MARGINS } from '#shell/map/mapMargins';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import { GameScreen } from '#shell/window/GameScreen';
import { WindowMgr } from '#shell/window/WindowMgr';
import { startHud } from '../hud/startHud.ts';
import { Role } from '../Role.ts';
import type { Player } from '../ui/GameHjmWorld.gen.ts';
import { GameWnd } from '../ui/GameHjmWorld.gen.ts';
import type { DeathData } from '../windows/HjmwResultWindow.ts';
import { HjmwResultWindow } from '../windows/HjmwResultWindow.ts';
import { addPlayer } from '../world/addPlayer.ts';
import type { World } from '../world/World.ts';
import { HjmwSoloPlayer } from './HjmwSoloPlayer.ts';
import { startControls } from './startControls.ts';

/** A screen for one player, with a map that follows them. */
export abstract class SoloScreen<Data = unknown> extends GameScreen<GameWnd, Data> {
  protected readonly role = new Role(0, true);
  private player: Player | null = null;

  constructor() {
    super(GameWnd, { isLoopNative: true, closeDispose: true });
  }

  protected override onConstruct(): void {
    startControls(this.view.m_gameUI);
    this.view.m_gameUI.m_hint.addScript(new StayBelowTips());
  }

  protected override onShow(): void {
    super.onShow();
    SoundMgr.instance.playMusic('GameHjmWorld/bgm');
  }

  /** Adds the player and their controls. `getDeathData` returns what the window after their death shows. */
  protected addPlayerTo(world: World, getDeathData: () => DeathData): Player {
    const { m_gameUI } = this.view;
    startHud(m_gameUI, this.role);
    // `getDeathData` runs only when the player script calls this, so the result window gets the
    // values of that moment, such as the wave reached, not those at the start.
    const showResult = () => WindowMgr.Instance.openWindow(HjmwResultWindow, getDeathData());
    const playerScript = new HjmwSoloPlayer(this.role, world, m_gameUI, showResult);
    this.player = addPlayer(world, playerScript);
    return this.player;
  }

  protected override update(): void {
    // Nothing scrolls until `addPlayerTo` has stored a player. From then on, the player must have
    // a parent, because that is what gets scrolled.
    if (this.player) scrollMapTo(this.player.parent!, this.player, MAP_MARGINS);
  }
}
