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
import { MAP_MARGINS, TASK_GOODS_ID } from '../constants.ts';
import type { SchoolGameMode } from '../kinds.ts';
import { SchoolAbnormal, SchoolMapType } from '../kinds.ts';
import type { GameWnd } from '../ui/GameSchool.gen.ts';
import { Player } from '../ui/GameSchool.gen.ts';
import type { HandAction } from './doors.ts';
import { exitDoorName, handActionOf, leadsToFarEnd, mapTypeOf, roomOf } from './doors.ts';
import { Monsters } from './Monsters.ts';
import { SchoolPlayerScript } from './SchoolPlayerScript.ts';
import { SchoolRun } from './SchoolRun.ts';

/** Where the player begins on a map, and so far from its ends he comes in by a door. */
const START_X = 300;
const DOOR_DISTANCE_PX = 150;

/** The porter's lodge, the hallway and the rooms behind it, with all who walk there. */
export class SchoolScene {
  /** From the first step into the hallway until the task is handed in. */
  run: SchoolRun | null = null;
  /** The room in which the player is: none in the hallway and at home. */
  room: string | null = null;
  /** What his hand can do where he stands, and what lies there. */
  handAction: HandAction = 'none';
  reachableGoods: Stack[] = [];
  map: Component | null = null;
  readonly player = Player.createInstance();

  private readonly playerScript: SchoolPlayerScript;
  private doors: readonly Component[] = [];
  private containers: readonly Component[] = [];
  private hallway = getRandomMap(SchoolMapType.HallWay);
  /** The door of the hallway by which he has come in, and the one before which he stands. */
  private usedHallwayDoor = '';
  private reachableDoor = '';

  constructor(private readonly view: GameWnd) {
    view.m_game.addChild(this.player);
    this.playerScript = this.player.addScript(new SchoolPlayerScript(view.m_gameUI.m_hpBar));
    EventBus.On(EventNames.MVC_PICK_GOODS, this, this.onPickGoods);
    EventBus.On(EventNames.MVC_RESULT_CLOSE, this, this.goHome);
    EventBus.On(EventNames.MVC_RE_LIFE, this, (revived: boolean) => !revived && this.goHome());
    this.goHome();
  }

  /** Once in every step. */
  update(): void {
    scrollMapTo(this.view.m_game, this.player, MAP_MARGINS);
    this.handAction = this.findContainer() ?? this.findDoor();
    this.view.m_gameUI.m_hand.selectedPage = this.handAction;
  }

  dispose(): void {
    cleanUpAfter(this);
    this.view.m_game.disposeChildren();
  }

  // ---- Ways

  private goHome(): void {
    this.run = null;
    this.room = null;
    this.initMap(getRandomMap(SchoolMapType.Home), START_X);
  }

  startRun(mode: SchoolGameMode): void {
    this.hallway = getRandomMap(SchoolMapType.HallWay);
    this.initMap(this.hallway, START_X);
    this.run = new SchoolRun(
      mode,
      this.doors.map(({ name }) => name),
    );
    // The list of what is asked for may hold the game from now on.
    this.update();
  }

  enterRoom(): void {
    const { run, reachableDoor } = this;
    const type = mapTypeOf(reachableDoor);
    if (!run || type === undefined) return;
    const room = roomOf(reachableDoor);
    this.usedHallwayDoor = reachableDoor;
    this.room = room;
    run.Room[room] ??= getRandomMap(type);
    const map = this.initMap(run.Room[room], DOOR_DISTANCE_PX);
    const fromFarEnd = leadsToFarEnd(reachableDoor);
    if (fromFarEnd) this.player.x = map.width - DOOR_DISTANCE_PX;
    // He looks into the room: that is where they come from.
    this.player.scaleX = fromFarEnd ? -1 : 1;
    showAbnormal(map, run.Abnormal[room]);
    if (run.Monster[room]) map.addScript(new Monsters(run.Monster[room], this.player));
  }

  leaveRoom(): void {
    this.room = null;
    const exitDoor = exitDoorName(this.usedHallwayDoor, this.reachableDoor);
    const door = this.initMap(this.hallway, START_X).getChild(exitDoor);
    if (door) this.player.x = door.x + door.width / 2;
    this.markFinishedRooms();
  }

  /** One sees from the hallway where one need not look again. */
  private markFinishedRooms(): void {
    for (const door of this.doors) {
      const checkMark = door.getChild('done');
      if (checkMark) checkMark.visible = this.run?.isRoomDone(roomOf(door.name)) ?? false;
    }
  }

  private initMap({ Res, Type }: SchoolMap, x: number): Component {
    const { m_game, m_gameUI } = this.view;
    SoundMgr.instance.stopAllSound();
    this.map?.dispose();
    const map = UIHelper.getComp('GameSchool', Res);
    if (!map) throw new Error(`there is no map ${Res}`);
    this.map = m_game.addChild(map);
    m_game.setSize(map.width, map.height);
    m_gameUI.m_isHome.selectedPage = Type === SchoolMapType.Home ? 'home' : 'school';
    this.doors = map.childrenOf(Component).filter(({ name }) => name.includes('door'));
    this.containers = map.childrenOf(Component).filter(({ name }) => name.includes('Goods'));
    this.playerScript.setMap(map.childrenNamed('wall'));
    this.player.x = x;
    return map;
  }

  // ---- What is in reach

  /** Places glint until they are searched. */
  private findContainer(): HandAction | null {
    const { run, room, containers } = this;
    if (!run || !room) return null;
    const goods = run.goodsIn(room, containers.length);
    containers.forEach((container, i) => {
      const glint = container.getChild('glint');
      if (glint) glint.visible = !run.isSearched(goods[i] ?? []);
    });
    const foundGoods = goods[containers.findIndex((place) => this.isPlayerInFrontOf(place))];
    if (!foundGoods) return null;
    this.reachableGoods = foundGoods;
    return 'search';
  }

  private findDoor(): HandAction {
    const door = this.doors.findLast((door) => this.isPlayerInFrontOf(door));
    this.reachableDoor = door?.name ?? '';
    return door ? handActionOf(door.name) : 'none';
  }

  private isPlayerInFrontOf({ x, width }: DisplayObject): boolean {
    const { player } = this;
    return x < player.x && player.x < x + width;
  }

  private onPickGoods({ id }: Stack): void {
    if (id === TASK_GOODS_ID && this.run) this.run.m_getTaskGoodsNum++;
  }
}

/** What is odd is seen, and one of it is heard, too. */
function showAbnormal(map: Component, kinds: readonly number[] = []): void {
  for (const kind of kinds) map.controllerAt(kind).selectedPage = 'odd';
  if (kinds.includes(SchoolAbnormal.Abnormal_3)) SoundMgr.instance.playSound('School/noise');
}

function getRandomMap(type: SchoolMapType): SchoolMap {
  const rows = TableMgr.inst.sys_SchoolMap.getArr().filter(({ Type }) => Type === type);
  return rows[Utils.MakeRandomInt(rows.length)]!;
}
