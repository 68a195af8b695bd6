import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { SchoolMap, SchoolMonster } from '#core/rows/school';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { forget } from '#engine';
import type { Stack } from '#savedata/stacks';
import { showDamage } from '#shell/effects/damageNumber';
import { playClip } from '#shell/effects/playClip';
import { follow } from '#shell/map/follow';
import { UIHelper } from '#shell/UIHelper';
import { Component } from '#toolkit';
import type { SchoolGameMode } from '../kinds.ts';
import { Abnormal_3, SchoolMapType } from '../kinds.ts';
import type { GameWnd } from '../ui/GameSchool.gen.ts';
import { Monster, Player } from '../ui/GameSchool.gen.ts';
import type { HandPage } from './doors.ts';
import { leadsToFarEnd, mapTypeOf, pageOf, roomOf, wayOut } from './doors.ts';
import { SchoolMonsterScript } from './SchoolMonsterScript.ts';
import { SchoolPlayerScript } from './SchoolPlayerScript.ts';
import { SchoolRun } from './SchoolRun.ts';

/** Where the player begins on a map, and so far from its ends he comes in by a door. */
const START_X = 300;
const DOOR_X = 150;
/** Pixels that a gun reaches. */
const REACH = 500;

/** The porter's lodge, the hallway and the rooms behind it, with all who walk there. */
export class SchoolScene {
  /** From the first step into the hallway until the task is handed in. */
  run: SchoolRun | null = null;
  /** Where the player is: none in the hallway and at home. */
  room: string | null = null;
  /** What he stands before, and what lies in it. */
  reach: HandPage = 'none';
  goods: Stack[] = [];

  readonly player = Player.createInstance();
  private readonly script: SchoolPlayerScript;
  map: Component | null = null;
  private monsters: Monster[] = [];
  private hallWay: SchoolMap | null = null;
  /** The door of the hallway by which he has come in, and the door before which he stands. */
  private hallDoor = '';
  private door = '';

  constructor(private readonly view: GameWnd) {
    view.m_game.addChild(this.player);
    this.script = this.player.addScript(new SchoolPlayerScript(view.m_gameUI.m_hpBar));
    EventBus.On(EventNames.MVC_MONSTER_DEAD, this, this.onMonsterDead);
    this.goHome();
  }

  /** Once in every step. */
  update(): void {
    follow(this.view.m_game, this.player);
    this.reach = this.findReach();
    this.view.m_gameUI.m_hand.selectedPage = this.reach;
  }

  dispose(): void {
    forget(this);
    this.view.m_game.disposeChildren();
  }

  // ---- Ways

  goHome(): void {
    this.run = null;
    this.room = null;
    this.show(randomMap(SchoolMapType.Home), START_X);
  }

  begin(mode: SchoolGameMode): void {
    this.hallWay = randomMap(SchoolMapType.HallWay);
    const map = this.show(this.hallWay, START_X);
    this.run = new SchoolRun(
      mode,
      map.childrenNamed('door').map(({ name }) => name),
    );
  }

  enterRoom(): void {
    const { run, door } = this;
    const type = mapTypeOf(door);
    if (!run || type === undefined) return;
    const room = roomOf(door);
    this.hallDoor = door;
    this.room = room;
    run.Room[room] ??= randomMap(type);
    const map = this.show(run.Room[room], DOOR_X);
    const fromFarEnd = leadsToFarEnd(door);
    if (fromFarEnd) this.player.x = map.width - DOOR_X;
    // He looks into the room: that is where they come from.
    this.player.scaleX = fromFarEnd ? -1 : 1;
    for (const kind of run.Abnormal[room] ?? []) map.controllerAt(kind).selectedPage = 'odd';
    if (run.Abnormal[room]?.includes(Abnormal_3)) SoundMgr.instance.playSound('School/noise');
    for (const row of run.Monster[room] ?? []) this.addMonster(row, map.width);
  }

  leaveRoom(): void {
    if (!this.hallWay) return;
    this.room = null;
    const out = wayOut(this.hallDoor, this.door);
    const door = this.show(this.hallWay, START_X).getChild(out);
    if (door) this.player.x = door.x + door.width / 2;
  }

  private show(row: SchoolMap, x: number): Component {
    const { m_game, m_gameUI } = this.view;
    SoundMgr.instance.stopAllSound();
    this.map?.dispose();
    for (const monster of this.monsters) monster.dispose();
    this.monsters = [];
    const map = UIHelper.getComp('GameSchool', row.Res);
    if (!map) throw new Error(`there is no map ${row.Res}`);
    this.map = m_game.addChild(map);
    m_game.setSize(map.width, map.height);
    this.script.setMap(map.childrenNamed('wall'));
    this.player.x = x;
    m_gameUI.m_isHome.selectedPage = row.Type === SchoolMapType.Home ? 'home' : 'school';
    return map;
  }

  // ---- What is in reach

  private findReach(): HandPage {
    const { map, player, run, room } = this;
    if (!map) return 'none';
    const isBefore = ({ x, width }: Component) => x < player.x && player.x < x + width;
    const doors = map.childrenOf(Component);
    const places = doors.filter(({ name }) => name.includes('Goods'));
    if (run && room) {
      const goods = run.goodsIn(room, places.length);
      places.forEach((place, i) => {
        const glint = place.getChild('glint');
        if (glint) glint.visible = goods[i]!.length > 0;
      });
      const place = places.findIndex(isBefore);
      if (place >= 0) {
        this.goods = goods[place]!;
        return 'search';
      }
    }
    const door = doors.findLast((child) => child.name.includes('door') && isBefore(child));
    if (!door) return 'none';
    this.door = door.name;
    return pageOf(door.name);
  }

  // ---- Monsters

  private addMonster(row: SchoolMonster, width: number): void {
    const monster = this.view.m_game.addChild(Monster.createInstance());
    monster.x = Utils.MakeRandomInt(width - monster.width) + monster.width / 2;
    monster.addScript(new SchoolMonsterScript(row, this.player));
    this.monsters.push(monster);
  }

  /** Hits the nearest monster ahead; who stands exactly where the player does is neither ahead nor behind. */
  shoot(atk: number, facing: number): void {
    const ahead = (monster: Monster) => (monster.x - this.player.x) * facing;
    const [target] = this.monsters
      .filter((monster) => ahead(monster) > 0 && ahead(monster) < REACH)
      .sort((a, b) => ahead(a) - ahead(b));
    if (!target) return;
    if (this.map) showDamage(this.map, target, atk, 'dealt');
    target.getScript(SchoolMonsterScript)?.beAtk(atk);
  }

  /** The player sees the whole blow, whatever his dress takes off. */
  showBlow(attack: number): void {
    if (this.map) showDamage(this.map, this.player, attack, 'lost');
  }

  /** It is gone for the rest of the run. */
  private onMonsterDead(monster: Monster, row: SchoolMonster): void {
    const { run, room, map } = this;
    const left = (room && run?.Monster[room]) || [];
    left.splice(left.indexOf(row), 1);
    this.monsters = this.monsters.filter((other) => other !== monster);
    if (map) playClip(map, 'GameSchool', 'puff', monster.x, monster.y - monster.height / 2);
    SoundMgr.instance.playSound('School/gone');
    monster.dispose();
  }
}

function randomMap(type: SchoolMapType): SchoolMap {
  const rows = TableMgr.inst.sys_SchoolMap.getArr().filter(({ Type }) => Type === type);
  return rows[Utils.MakeRandomInt(rows.length)]!;
}
