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

/** Where the player comes onto a map. */
const START_POSITION = { x: 200, y: 200 } as const;

/** The fort or a level, with the player on it. */
export class Scene {
  /** None at home. */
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

  /** What was on the map before goes with it. */
  private initMap(name: string): Component {
    const { m_game } = this.view;
    const map = UIHelper.getComp('GameDarevoriReziv', name);
    if (!map) throw new Error(`there is no map ${name}`);
    this.battle = null;
    if (this.m_mapComp) this.m_mapComp.dispose();
    this.m_mapComp = m_game.addChild(map);
    m_game.setSize(map.width, map.height);
    this.player.enterMap(map, START_POSITION.x, START_POSITION.y);
    return map;
  }

  /** Once in every step: what is far away follows more slowly, and is at its end when the map is. */
  update(): void {
    const { m_game } = this.view;
    const farBackground = this.m_mapComp.getChild('far');
    const scrollDistance = m_game.width - stage.width;
    if (farBackground && scrollDistance > 0)
      farBackground.x = (-m_game.x / scrollDistance) * (m_game.width - farBackground.width);
  }

  dispose(): void {
    this.view.m_game.disposeChildren();
  }
}
