import type { Box } from '#engine';
import { ScreenShake } from '#shell/effects/ScreenShake';
import { AvoidHeroOverlap } from '#shell/map/AvoidHeroOverlap';
import { overlap } from '#shell/map/boxes';
import { MAP_MARGINS } from '#shell/map/mapMargins';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import { Crowd } from './fight/Crowd.ts';
import { DuVuBossScript } from './fight/DuVuBossScript.ts';
import { DuVuEnemyScript } from './fight/DuVuEnemyScript.ts';
import { DuVuPlayerScript } from './fight/DuVuPlayerScript.ts';
import type { MapName, MapParts } from './maps.ts';
import { createMap, partsOf } from './maps.ts';
import type { HomeWnd } from './ui/GameDuVu.gen.ts';
import { DuVuBoss, DuVuEnemy, DuVuPlayer } from './ui/GameDuVu.gen.ts';

/** How far beside the fighter the boss is drawn, as a share of both their widths: its arms and its blade are wider. */
const BOSS_ASIDE = 0.7;

/** What can be done at a place of a map. */
export type Deed = 'leave' | 'train';

/** The map on which the fighter is now, and all who fight there. He himself goes from map to map. */
export class Scene {
  readonly fighter: DuVuPlayerScript;
  readonly tremor = new ScreenShake();
  private readonly game: HomeWnd['m_game'];
  private parts!: MapParts;

  constructor({ m_game, m_gameUI }: HomeWnd) {
    this.game = m_game;
    this.fighter = m_game.m_gameR
      .addChild(DuVuPlayer.createInstance())
      .addScript(new DuVuPlayerScript(m_gameUI));
    this.fighter.owner.addScript(new Crowd(m_game.m_gameE, () => this.parts.walls));
  }

  enter(name: MapName): void {
    const { game, fighter } = this;
    for (const layer of [game.m_gameMap, game.m_gameE, game.m_numbers]) layer.disposeChildren();
    const map = game.m_gameMap.addChild(createMap(name));
    game.setSize(map.width, map.height);
    this.parts = partsOf(map);
    const { walls, player, enemies, bosses } = this.parts;
    fighter.walls = walls;
    if (player) fighter.owner.moveTo(player.x, player.y);
    for (const { x, y } of enemies) this.addEnemy(x, y, false);
    for (const { x, y } of bosses) this.addBoss(x, y);
  }

  addEnemy(x: number, y: number, isOfWave: boolean): void {
    const enemy = this.game.m_gameE.addChild(DuVuEnemy.createInstance().moveTo(x, y));
    enemy.addScript(new DuVuEnemyScript(this.parts.walls, this.fighter.owner, isOfWave));
  }

  private addBoss(x: number, y: number): void {
    const boss = this.game.m_gameE.addChild(DuVuBoss.createInstance().moveTo(x, y));
    boss.addScript(new DuVuBossScript(this.parts.walls, this.fighter.owner));
    boss.addScript(new AvoidHeroOverlap(this.fighter.owner, BOSS_ASIDE));
  }

  get hasBoss(): boolean {
    return this.game.m_gameE.childrenOf(DuVuBoss).length > 0;
  }

  update(): void {
    scrollMapTo(this.game, this.fighter.owner, MAP_MARGINS);
    this.tremor.shake(this.game);
  }

  /** What the fighter can do where he stands; a way out counts more than a place to train. */
  get deed(): Deed | null {
    const { ways, training } = this.parts;
    const body = this.fighter.owner.boundsInParent();
    const isOn = (areas: readonly Box[]) => areas.some((area) => overlap(area, body));
    if (isOn(ways)) return 'leave';
    return isOn(training) ? 'train' : null;
  }

  close(): void {
    const { m_gameMap, m_gameE, m_gameR, m_numbers } = this.game;
    for (const layer of [m_gameMap, m_gameE, m_gameR, m_numbers]) layer.disposeChildren();
  }
}
