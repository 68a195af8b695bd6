import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { SchoolMap } from '#core/rows/school';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { DisplayObject } from '#engine';
import { cleanUpAfter } from '#engine';
import type { Stack } from '#savedata/stacks';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import { UIHelper } from '#shell/UIHelper';
import { Component } from '#toolkit';
import { MAP_MARGINS } from '../constants.ts';
import type { SchoolGameMode } from '../kinds.ts';
import { SchoolAbnormal, SchoolMapType } from '../kinds.ts';
import type { GameWnd } from '../ui/GameSchool.gen.ts';
import { Player } from '../ui/GameSchool.gen.ts';
import type { HandButtonAction } from './doors.ts';
import { hallwayDoorNameFor, handActionOf, leadsToRightEnd, mapTypeBehind, roomBehind } from './doors.ts';
import { Monsters } from './Monsters.ts';
import { SchoolPlayerScript } from './SchoolPlayerScript.ts';
import { isDiaryPage, SchoolRun } from './SchoolRun.ts';

const PLAYER_START_X = 300;
/** Distance between a room's doors and the ends of its map. The player enters there. */
const DOOR_TO_MAP_END_PX = 150;

/** Shows the current map with the player on it, and changes the map when they use a door. */
export class SchoolScene {
  /** The current night in the school, or null at home. */
  run: SchoolRun | null = null;
  /** Name of the room in which the player is, or null in the hallway and at home. */
  room: string | null = null;
  /** The action of the hand button at the player's position. */
  handAction: HandButtonAction = 'none';
  /** The goods in the container in front of the player. */
  reachableGoods: Stack[] | undefined;
  map: Component | null = null;
  readonly player = Player.createInstance();

  private readonly playerScript: SchoolPlayerScript;
  private doors: readonly Component[] = [];
  private containers: readonly Component[] = [];
  private hallway = getRandomMap(SchoolMapType.HallWay);
  /** Name of the door through which the player left the hallway. */
  private usedHallwayDoorName = '';
  /** Name of the door in front of the player. */
  private reachableDoorName = '';

  constructor(private readonly view: GameWnd) {
    view.m_game.addChild(this.player);
    this.playerScript = this.player.addScript(new SchoolPlayerScript(view.m_gameUI.m_hpBar));
    EventBus.On(EventNames.MVC_PICK_GOODS, this, this.onPickGoods);
    EventBus.On(EventNames.MVC_RESULT_CLOSE, this, this.goHome);
    EventBus.On(EventNames.MVC_RE_LIFE, this, this.onReviveChoice);
    this.goHome();
  }

  /** Call this in every step. */
  update(): void {
    scrollMapTo(this.view.m_game, this.player, MAP_MARGINS);
    this.showGlints();
    this.updateHandAction();
  }

  /** If the player is in front of a container and a door, the hand button searches the container. */
  private updateHandAction(): void {
    this.reachableGoods = this.findReachableGoods();
    this.reachableDoorName = this.findReachableDoor()?.name ?? '';
    this.handAction = this.reachableGoods ? 'search' : handActionOf(this.reachableDoorName);
    this.view.m_gameUI.m_hand.selectedPage = this.handAction;
  }

  dispose(): void {
    cleanUpAfter(this);
    this.view.m_game.disposeChildren();
  }

  // ---- Changing the map

  private onReviveChoice(revived: boolean): void {
    if (!revived) this.goHome();
  }

  private goHome(): void {
    this.run = null;
    this.room = null;
    this.initMap(getRandomMap(SchoolMapType.Home));
  }

  /** Starts a night in the school, in a random hallway. */
  startRun(mode: SchoolGameMode): void {
    this.hallway = getRandomMap(SchoolMapType.HallWay);
    this.initMap(this.hallway);
    const hallwayDoorNames = this.doors.map(({ name }) => name);
    this.run = new SchoolRun(mode, hallwayDoorNames);
    // The caller may open the list of rooms, which pauses the game, so show the new map first.
    this.update();
  }

  /** Brings the player into the room behind the door. A room has the same map at every visit during a run. */
  enterRoom(): void {
    const { run, reachableDoorName: doorName } = this;
    const type = mapTypeBehind(doorName);
    if (!run || type === undefined) return;
    const room = roomBehind(doorName);
    this.room = room;
    this.usedHallwayDoorName = doorName;
    run.Room[room] ??= getRandomMap(type);
    const map = this.initMap(run.Room[room]);
    this.placePlayerAtEntrance(map, leadsToRightEnd(doorName));
    this.showAnomaliesAndMonsters(map, run, room);
  }

  private showAnomaliesAndMonsters(map: Component, run: SchoolRun, room: string): void {
    showAbnormal(map, run.Abnormal[room]);
    if (run.Monster[room]) map.addScript(new Monsters(run.Monster[room], this.player));
  }

  /** The player faces into the room, because monsters come from there. */
  private placePlayerAtEntrance(map: Component, isAtRightEnd: boolean): void {
    const { player } = this;
    player.x = isAtRightEnd ? map.width - DOOR_TO_MAP_END_PX : DOOR_TO_MAP_END_PX;
    player.scaleX = isAtRightEnd ? -1 : 1;
  }

  /** The player comes out of the hallway door on the same side of the room. */
  leaveRoom(): void {
    this.room = null;
    const doorName = hallwayDoorNameFor(this.usedHallwayDoorName, this.reachableDoorName);
    const hallwayDoor = this.initMap(this.hallway).getChild(doorName);
    if (hallwayDoor) this.player.x = hallwayDoor.x + hallwayDoor.width / 2;
    this.markFinishedRooms();
  }

  /** Shows a check mark on the doors of rooms that are finished. */
  private markFinishedRooms(): void {
    for (const door of this.doors) {
      const checkMark = door.getChild('done');
      if (checkMark) checkMark.visible = this.run?.isRoomFinished(roomBehind(door.name)) ?? false;
    }
  }

  /** Stops all sounds, replaces the map and returns the new one. The player stands at its start. */
  private initMap({ Res, Type }: SchoolMap): Component {
    SoundMgr.instance.stopAllSound();
    const map = this.replaceMap(Res);
    this.view.m_gameUI.m_isHome.selectedPage = Type === SchoolMapType.Home ? 'home' : 'school';
    this.findMapParts(map);
    this.player.x = PLAYER_START_X;
    return map;
  }

  private replaceMap(componentName: string): Component {
    const { m_game } = this.view;
    this.map?.dispose();
    const map = UIHelper.getComp('GameSchool', componentName);
    if (!map) throw new Error(`there is no map ${componentName}`);
    this.map = m_game.addChild(map);
    m_game.setSize(map.width, map.height);
    return map;
  }

  /** The names of the parts say what they are. */
  private findMapParts(map: Component): void {
    const parts = map.childrenOf(Component);
    this.doors = parts.filter(({ name }) => name.includes('door'));
    this.containers = parts.filter(({ name }) => name.includes('Goods'));
    this.playerScript.setMap(map.childrenNamedLike('wall'));
  }

  // ---- Doors and containers in front of the player

  /** Containers glint until they are searched. */
  private showGlints(): void {
    const { run, room, containers } = this;
    if (!run || !room) return;
    const goodsByContainer = run.goodsIn(room, containers.length);
    containers.forEach((container, i) => {
      const glint = container.getChild('glint');
      if (glint) glint.visible = !run.isContainerSearched(goodsByContainer[i] ?? []);
    });
  }

  /** Returns the goods in the container in front of the player. Containers are only in rooms. */
  private findReachableGoods(): Stack[] | undefined {
    const { run, room, containers } = this;
    if (!run || !room) return undefined;
    const containerIndex = containers.findIndex((container) => this.isPlayerInFrontOf(container));
    // Without a container in front of the player, the index is -1 and the result is undefined.
    return run.goodsIn(room, containers.length)[containerIndex];
  }

  private findReachableDoor(): Component | undefined {
    return this.doors.findLast((door) => this.isPlayerInFrontOf(door));
  }

  private isPlayerInFrontOf({ x, width }: DisplayObject): boolean {
    const { player } = this;
    return x < player.x && player.x < x + width;
  }

  private onPickGoods(entry: Stack): void {
    if (isDiaryPage(entry) && this.run) this.run.m_getTaskGoodsNum++;
  }
}

/** Shows the anomalies of a room. One of them also has a sound. */
function showAbnormal(map: Component, kinds: readonly number[] = []): void {
  for (const kind of kinds) map.controllerAt(kind).selectedPage = 'odd';
  if (kinds.includes(SchoolAbnormal.Abnormal_3)) SoundMgr.instance.playSound('School/noise');
}

function getRandomMap(type: SchoolMapType): SchoolMap {
  const rows = TableMgr.inst.sys_SchoolMap.getArr().filter(({ Type }) => Type === type);
  return rows[Utils.MakeRandomInt(rows.length)]!;
}
