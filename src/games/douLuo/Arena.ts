import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { DLguai } from '#core/rows/douLuo';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { gameClock, Rectangle, Script } from '#engine';
import { AvoidHeroOverlap } from '#shell/map/AvoidHeroOverlap';
import { middleOf, overlap } from '#shell/map/boxes';
import { findNearest } from '#shell/map/findNearest';
import { PathFinder } from '#shell/map/PathFinder';
import { PathPointer } from '#shell/map/PathPointer';
import { FRONT_Z_INDEX } from '#shell/map/zIndexAt';
import type { Component } from '#toolkit';
import { Group } from '#toolkit';
import { DouLuoMonsterScript } from './DouLuoMonsterScript.ts';
import { DouLuoPlayerScript } from './DouLuoPlayerScript.ts';
import { MONSTER_SPAWN_INTERVAL_S } from './recommendations.ts';
import { ArenaMap, MonsterComp, PlayerComp, WayArrow } from './ui/GameDouLuo.gen.ts';

const MONSTER_REGION_COUNT = 9;
const MAX_MONSTERS_PER_REGION = 5;
/** Distance to a monster at which the guide explains how to attack. */
const ATTACK_HINT_DISTANCE_PX = 220;

/** The map with the player, nine regions of monsters and the shop. */
export class Arena extends Script<Component> {
  readonly player = PlayerComp.createInstance();
  private readonly map = ArenaMap.createInstance();
  private readonly walls = this.map
    .childrenOf(Group)
    .flatMap(({ members }) => members.map((wall) => wall.boundsInParent()));
  /** Number of monsters in each region. */
  private readonly monsterCounts = Array<number>(MONSTER_REGION_COUNT).fill(0);

  override awake(): void {
    const { owner, map, player } = this;
    owner.addChild(map);
    owner.setSize(map.width, map.height);
    owner.addChild(player).position.copyFrom(map.m_start.position);
    player.zIndex = FRONT_Z_INDEX;
    player.addScript(new DouLuoPlayerScript(map, this.walls));
    EventBus.On(EventNames.MVC_MONSTOR_DIE, this, this.onMonsterDeath);
    gameClock.loop(MONSTER_SPAWN_INTERVAL_S * 1000, this, this.spawnMonsters);
    this.spawnMonsters();
  }

  /** Shows an arrow next to the player that points along the path to the nearest target. */
  showArrowTo(getTargets: () => readonly Rectangle[]): void {
    const { owner, map, player } = this;
    const areasBlockedByWalls = this.walls.map((wall) => this.feetAreaTouching(wall));
    const pathFinder = new PathFinder(map, areasBlockedByWalls);
    const arrow = owner.addChild(WayArrow.createInstance());
    arrow.zIndex = FRONT_Z_INDEX - 1;
    arrow.addScript(new PathPointer(player, pathFinder, getTargets));
  }

  // ---- Position of the player

  get playerBounds(): Rectangle {
    return this.player.boundsInParent();
  }

  get isPlayerAtShop(): boolean {
    return this.isPlayerIn(this.map.m_shop.boundsInParent());
  }

  isPlayerIn(area: Rectangle): boolean {
    return overlap(area, this.playerBounds);
  }

  /** The player touches the shop while their feet are in this area. */
  get feetAreaAtShop(): Rectangle {
    return this.feetAreaTouching(this.map.m_shop.boundsInParent());
  }

  /** The player touches `area` while their feet are in the returned one. */
  private feetAreaTouching({ x, y, width, height }: Rectangle): Rectangle {
    const { player } = this;
    return new Rectangle(x - player.width / 2, y, width + player.width, height + player.height);
  }

  // ---- Monsters

  /** The index is the `MapId` of the monster table. */
  regionAt(regionIndex: number): Rectangle {
    return this.map.getChild(`map${regionIndex}`)?.boundsInParent() ?? new Rectangle();
  }

  get isMonsterNearPlayer(): boolean {
    const monsters = this.owner.childrenOf(MonsterComp);
    return findNearest(monsters, (monster) => monster, this.player, ATTACK_HINT_DISTANCE_PX) !== null;
  }

  private spawnMonsters(): void {
    for (const [regionIndex, count] of this.monsterCounts.entries())
      if (count < MAX_MONSTERS_PER_REGION) this.addMonster(regionIndex);
  }

  /** Adds a random monster that lives in this region. */
  private addMonster(regionIndex: number): void {
    const allMonsters: readonly DLguai[] = TableMgr.inst.sys_DLguai.getArr();
    const monstersOfRegion = allMonsters.filter(({ MapId }) => MapId === regionIndex);
    const monsterRow = monstersOfRegion[Utils.MakeRandomInt(monstersOfRegion.length)];
    if (!monsterRow) return;

    const region = this.regionAt(regionIndex);
    const { x, y } = middleOf(region);
    const monster = this.owner.addChild(MonsterComp.createInstance()).moveTo(x, y);
    monster.addScript(new DouLuoMonsterScript(monsterRow, regionIndex, region, this.player));
    monster.addScript(new AvoidHeroOverlap(this.player));
    this.monsterCounts[regionIndex]!++;
  }

  private onMonsterDeath(regionIndex: number): void {
    this.monsterCounts[regionIndex]!--;
  }
}
