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
import { RISE_S } from './nextStep.ts';
import { ArenaMap, MonsterComp, PlayerComp, WayArrow } from './ui/GameDouLuo.gen.ts';

const PLACES = 9;
const MOST_MONSTERS = 5;
/** In reach of a blow, or nearly. */
const NEAR_PX = 220;

/** The player among the places where monsters rise. */
export class Arena extends Script<Component> {
  readonly player = PlayerComp.createInstance();
  private readonly map = ArenaMap.createInstance();
  private readonly walls = this.map
    .childrenOf(Group)
    .flatMap(({ members }) => members.map((wall) => wall.boundsInParent()));
  /** How many monsters are in each place. */
  private readonly counts = Array<number>(PLACES).fill(0);

  override awake(): void {
    const { owner, map, player } = this;
    owner.addChild(map);
    owner.setSize(map.width, map.height);
    owner.addChild(player).position.copyFrom(map.m_start.position);
    player.zIndex = FRONT_Z_INDEX;
    player.addScript(new DouLuoPlayerScript(map, this.walls));
    EventBus.On(EventNames.MVC_MONSTOR_DIE, this, (place: number) => this.counts[place]!--);
    gameClock.loop(RISE_S * 1000, this, this.fillPlaces);
    this.fillPlaces();
  }

  /** Lets an arrow lead the player to the nearest of some areas. */
  showWay(goals: () => readonly Rectangle[]): void {
    const { owner, map, player } = this;
    const ways = new PathFinder(
      map,
      this.walls.map((wall) => this.feetIn(wall)),
    );
    const arrow = owner.addChild(WayArrow.createInstance());
    arrow.zIndex = FRONT_Z_INDEX - 1;
    arrow.addScript(new PathPointer(player, ways, goals));
  }

  // ---- Where the player is

  get body(): Rectangle {
    return this.player.boundsInParent();
  }

  get isInShop(): boolean {
    return this.isAt(this.map.m_shop.boundsInParent());
  }

  isAt(area: Rectangle): boolean {
    return overlap(area, this.body);
  }

  /** Where his feet are when he has come to the shop. */
  get shop(): Rectangle {
    return this.feetIn(this.map.m_shop.boundsInParent());
  }

  /** Where his feet are while his body meets an area. */
  private feetIn({ x, y, width, height }: Rectangle): Rectangle {
    const { player } = this;
    return new Rectangle(x - player.width / 2, y, width + player.width, height + player.height);
  }

  // ---- Monsters

  /** By the numbers of the table. */
  placeOf(place: number): Rectangle {
    return this.map.getChild(`map${place}`)?.boundsInParent() ?? new Rectangle();
  }

  get hasMonsterNear(): boolean {
    return (
      findNearest(this.owner.childrenOf(MonsterComp), (monster) => monster, this.player, NEAR_PX) !== null
    );
  }

  private fillPlaces(): void {
    for (const [place, count] of this.counts.entries()) if (count < MOST_MONSTERS) this.addMonster(place);
  }

  private addMonster(place: number): void {
    const rows: readonly DLguai[] = TableMgr.inst.sys_DLguai.getArr().filter(({ MapId }) => MapId === place);
    const row = rows[Utils.MakeRandomInt(rows.length)];
    if (!row) return;
    const area = this.placeOf(place);
    const { x, y } = middleOf(area);
    const monster = this.owner.addChild(MonsterComp.createInstance()).moveTo(x, y);
    monster.addScript(new DouLuoMonsterScript(row, place, area, this.player));
    monster.addScript(new AvoidHeroOverlap(this.player));
    this.counts[place]!++;
  }
}
