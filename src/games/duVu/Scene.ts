import type { Box } from '#engine';
import { ScreenShake } from '#shell/effects/ScreenShake';
import { AvoidHeroOverlap } from '#shell/map/AvoidHeroOverlap';
import { overlap } from '#shell/map/boxes';
import { MAP_MARGINS } from '#shell/map/mapMargins';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import { DuVuBossScript } from './fight/DuVuBossScript.ts';
import { DuVuEnemyScript } from './fight/DuVuEnemyScript.ts';
import { DuVuPlayerScript } from './fight/DuVuPlayerScript.ts';
import { EnemySpacing } from './fight/EnemySpacing.ts';
import type { MapLayout, MapName } from './maps.ts';
import { createMap, layoutOf } from './maps.ts';
import type { HomeWnd } from './ui/GameDuVu.gen.ts';
import { DuVuBoss, DuVuEnemy, DuVuPlayer } from './ui/GameDuVu.gen.ts';

/**
 * Horizontal offset of the boss from the player, as a share of their widths. It is large because the arms and sword of
 * the boss stick out.
 */
const BOSS_OFFSET_FROM_PLAYER_SHARE = 0.7;

/** What the hand button does: opens the choice of maps or the training window. */
export type HandButtonAction = 'leave' | 'train';

/** The current map with the player and the enemies on it. The player is moved from map to map. */
export class Scene {
  readonly player: DuVuPlayerScript;
  readonly screenShake = new ScreenShake();
  private readonly gameLayer: HomeWnd['m_game'];
  private layout!: MapLayout;

  constructor({ m_game, m_gameUI }: HomeWnd) {
    this.gameLayer = m_game;
    this.player = m_game.m_gameR
      .addChild(DuVuPlayer.createInstance())
      .addScript(new DuVuPlayerScript(m_gameUI));
    this.player.owner.addScript(new EnemySpacing(m_game.m_gameE, () => this.layout.walls));
  }

  /** Replaces the map and the enemies, and moves the player to the start of the new map. */
  openMap(name: MapName): void {
    const { gameLayer, player } = this;
    const { m_gameMap: mapLayer, m_gameE: enemyLayer, m_numbers: numberLayer } = gameLayer;
    for (const layer of [mapLayer, enemyLayer, numberLayer]) layer.disposeChildren();
    const map = mapLayer.addChild(createMap(name));
    gameLayer.setSize(map.width, map.height);
    this.layout = layoutOf(map);
    const { walls, playerStart, enemyPositions, bossPositions } = this.layout;
    player.walls = walls;
    if (playerStart) player.owner.moveTo(playerStart.x, playerStart.y);
    for (const { x, y } of enemyPositions) this.addEnemy(x, y, 'map');
    for (const { x, y } of bossPositions) this.addBoss(x, y);
  }

  addEnemy(x: number, y: number, origin: 'map' | 'wave'): void {
    const enemy = this.gameLayer.m_gameE.addChild(DuVuEnemy.createInstance().moveTo(x, y));
    enemy.addScript(new DuVuEnemyScript(this.layout.walls, this.player.owner, origin === 'wave'));
  }

  private addBoss(x: number, y: number): void {
    const boss = this.gameLayer.m_gameE.addChild(DuVuBoss.createInstance().moveTo(x, y));
    boss.addScript(new DuVuBossScript(this.layout.walls, this.player.owner));
    boss.addScript(new AvoidHeroOverlap(this.player.owner, BOSS_OFFSET_FROM_PLAYER_SHARE));
  }

  get hasBoss(): boolean {
    return this.gameLayer.m_gameE.childrenOf(DuVuBoss).length > 0;
  }

  update(): void {
    scrollMapTo(this.gameLayer, this.player.owner, MAP_MARGINS);
    this.screenShake.shake(this.gameLayer);
  }

  /** What the player can do at the current position. An exit has priority over a training area. */
  get availableAction(): HandButtonAction | null {
    const { exits, trainingAreas } = this.layout;
    const body = this.player.owner.boundsInParent();
    const isInside = (areas: readonly Box[]) => areas.some((area) => overlap(area, body));
    if (isInside(exits)) return 'leave';
    return isInside(trainingAreas) ? 'train' : null;
  }

  close(): void {
    const { m_gameMap, m_gameE, m_gameR, m_numbers } = this.gameLayer;
    for (const layer of [m_gameMap, m_gameE, m_gameR, m_numbers]) layer.disposeChildren();
  }
}
