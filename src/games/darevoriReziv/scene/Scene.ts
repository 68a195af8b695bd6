import type { UiWorldLevelWnd } from '#core/rows/darevoriReziv';
import { SoundMgr } from '#core/SoundMgr';
import { stage } from '#engine';
import { FRONT_Z_INDEX } from '#shell/map/zIndexAt';
import { UIHelper } from '#shell/UIHelper';
import type { Component } from '#toolkit';
import type { StartWnd } from '../ui/GameDarevoriReziv.gen.ts';
import { Player } from '../ui/GameDarevoriReziv.gen.ts';
import type { BattleCallbacks } from './Battle.ts';
import { Battle } from './Battle.ts';
import { UwPlayerScript } from './UwPlayerScript.ts';

/** Position of the player when they enter a map. */
const PLAYER_START_POSITION = { x: 200, y: 200 } as const;

/** The current map, which is the fort or a level, and the player on it. */
export class Scene {
  /** Null in the fort. */
  battle: Battle | null = null;
  readonly player: UwPlayerScript;
  m_mapComp!: Component;

  constructor(private readonly view: StartWnd) {
    const { m_game, m_gameUI } = view;
    const player = m_game.addChild(Player.createInstance());
    player.zIndex = FRONT_Z_INDEX;
    this.player = player.addScript(new UwPlayerScript(m_game, m_gameUI.m_hpBar));
    this.goHome();
  }

  goHome(): void {
    SoundMgr.instance.ensureMusic('DarevoriReziv/homeBgm');
    this.initMap('BaseMap');
  }

  enterLevel(level: UiWorldLevelWnd, callbacks: BattleCallbacks): void {
    SoundMgr.instance.stopMusic();
    const map = this.initMap(`LevelMap${level.ID}`);
    this.battle = map.addScript(new Battle(this.player, level, callbacks));
  }

  /** Replaces the map. This also ends the battle on the old one. */
  private initMap(name: string): Component {
    const { m_game } = this.view;
    const map = UIHelper.getComp('GameDarevoriReziv', name);
    if (!map) throw new Error(`there is no map ${name}`);
    this.battle = null;
    if (this.m_mapComp) this.m_mapComp.dispose();
    this.m_mapComp = m_game.addChild(map);
    m_game.setSize(map.width, map.height);
    this.player.enterMap(map, PLAYER_START_POSITION.x, PLAYER_START_POSITION.y);
    return map;
  }

  /**
   * Call this in every step. It scrolls the background more slowly than the map, so that both reach their end together.
   */
  update(): void {
    const { m_game } = this.view;
    const farBackground = this.m_mapComp.getChild('far');
    const maxScrollPx = m_game.width - stage.width;
    if (!farBackground || maxScrollPx <= 0) return;
    const scrolledShare = -m_game.x / maxScrollPx;
    farBackground.x = scrolledShare * (m_game.width - farBackground.width);
  }

  dispose(): void {
    this.view.m_game.disposeChildren();
  }
}
