import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ZaRUDMonster } from '#core/rows/zaRUD';
import { TableMgr } from '#core/TableMgr';
import type { Rectangle } from '#engine';
import { DisplayObject, Script } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';
import { flyReward } from '#shell/effects/flyReward';
import { playClip } from '#shell/effects/playClip';
import { AvoidHeroOverlap } from '#shell/map/AvoidHeroOverlap';
import { middleOf, overlap } from '#shell/map/boxes';
import { findNearest } from '#shell/map/findNearest';
import { PathFinder } from '#shell/map/PathFinder';
import { PathPointer } from '#shell/map/PathPointer';
import type { Component } from '#toolkit';
import { eggPrice, pictureOf } from './pets.ts';
import { Shrine } from './Shrine.ts';
import type { GameWnd } from './ui/GameZaRUD.gen.ts';
import { Coin, EventPoint, Map as LandMap, Monster, Role, WayArrow } from './ui/GameZaRUD.gen.ts';
import { piecesOf, ZaRudCoinFly } from './ZaRudCoinFly.ts';
import { ZaRudEventTag } from './ZaRudEventTag.ts';
import { ZaRudMonsterScript } from './ZaRudMonsterScript.ts';
import { ZaRudPlayerScript } from './ZaRudPlayerScript.ts';

/** What the names of the map's children begin with. */
const MONSTER = 'monster';
const EVENT = 'event';
/** A large beast is drawn so far beside the role that both are seen whole. */
const BESIDE = 0.48;
/** Whoever strikes him is no farther away. */
const BEFORE_HIM_PX = 260;
/** So far around him the arrow goes: his life lies below his feet. */
const AROUND_LIFE_PX = 134;
/** Between a name and a number. */
const ASIDE_PX = 20;

/** Who stands in the land: monsters, the places where something can be done, and the role among them. */
export class Land extends Script<Component> {
  readonly role = Role.createInstance();
  readonly monsters: ZaRudMonsterScript[] = [];
  /** Where eggs lie. */
  nest!: EventPoint;
  private readonly map = LandMap.createInstance();
  private readonly places: EventPoint[] = [];
  /** The role's: an arrow goes around whoever stands there. */
  private readonly feet = new DisplayObject();

  constructor(private readonly view: GameWnd) {
    super();
  }

  override awake(): void {
    const { owner, map, role } = this;
    EventBus.On(EventNames.MVC_ZARUD_MONSTER_DEAD, this, this.onMonsterDead);
    EventBus.On(EventNames.MVC_ZARUD_SUB_HP, this, this.showSubHp);
    EventBus.On(EventNames.MVC_ZARUD_EGG_KNOCKED, this, this.showEggPrice);
    owner.addChild(map);
    owner.setSize(map.width, map.height);
    for (const child of map.children) {
      const [kind, what = ''] = child.name.split('_');
      if (kind === MONSTER) this.addMonster(child, Number(what));
      else if (kind === EVENT && child instanceof EventPoint) this.addPlace(child, what);
    }
    owner.addChild(role).addScript(new ZaRudPlayerScript(map));
    this.showEggPrice();
  }

  override update(): void {
    const { role, feet } = this;
    feet.moveTo(role.x + role.width / 2, role.y + role.height);
  }

  private addMonster({ x, y }: DisplayObject, id: number): void {
    const row = TableMgr.inst.sys_ZaRUDMonster.getData(id);
    if (!row) return;
    const monster = this.owner.addChild(Monster.createInstance()).moveTo(x, y);
    this.monsters.push(monster.addScript(new ZaRudMonsterScript(row)));
    monster.addScript(new AvoidHeroOverlap(this.role, BESIDE));
  }

  private addPlace(place: EventPoint, tag: string): void {
    const { m_atkDbBtn, m_hpDbBtn } = this.view.m_gameUI;
    this.places.push(place);
    if (tag === ZaRudEventTag.KnockEgg) this.nest = place;
    if (tag === ZaRudEventTag.Atk) place.addScript(new Shrine(tag, m_atkDbBtn));
    if (tag === ZaRudEventTag.Hp) place.addScript(new Shrine(tag, m_hpDbBtn));
  }

  private showEggPrice(): void {
    this.nest.text = eggPrice() > 0 ? `${eggPrice()}` : '免费';
  }

  /** Lets an arrow lead the role to the nearest of some areas. Nothing stands in its way. At the nest it would hide the price. */
  showWay(goals: () => readonly Rectangle[]): void {
    const { nest, role } = this;
    const isHere = (goal: Rectangle) =>
      overlap(goal, nest) && overlap(goal.clone().pad(AROUND_LIFE_PX), role);
    const ahead = () => goals().filter((goal) => !isHere(goal));
    const arrow = this.owner.addChild(WayArrow.createInstance());
    arrow.zIndex = role.zIndex;
    arrow.addScript(new PathPointer(this.feet, new PathFinder(this.map, []), ahead, AROUND_LIFE_PX));
  }

  /** Where the role stands, if something can be done there. */
  get placeHere(): EventPoint | null {
    return this.places.findLast((place) => overlap(place, this.role)) ?? null;
  }

  /** Gold that nobody has taken yet. */
  get coins(): readonly Coin[] {
    return this.owner.childrenOf(Coin);
  }

  // ---- What becomes of blows

  private onMonsterDead({ Coin: gold }: ZaRUDMonster, monster: Monster): void {
    const { owner, role } = this;
    const { x, y } = middleOf(monster);
    const seen = monster.middleIn(owner);
    playClip(owner, 'GameZaRUD', 'puff', seen.x, seen.y);
    for (const worth of piecesOf(gold)) {
      const coin = owner.addChild(Coin.createInstance()).moveTo(x, y);
      coin.addScript(new ZaRudCoinFly(role, worth, (taken) => this.showTaken(taken)));
    }
  }

  private showTaken(coin: Coin): void {
    flyReward(this.view, pictureOf('coin'), coin, this.view.m_gameUI.m_coin.m_coin);
  }

  private showSubHp(x: number, y: number, value: number, victim?: DisplayObject): void {
    const isHis = victim === this.role;
    const place = isHis ? this.besideName({ x, y }) : { x, y };
    const from = victim instanceof Monster ? this.overName(victim) : place;
    showDamage(this.owner, from, Math.round(value), isHis ? 'lost' : 'dealt');
  }

  private overName(monster: Monster): PointData {
    return monster.convertPointTo(this.owner, { x: monster.width / 2, y: monster.m_nameTF.y });
  }

  /** What he loses rises past the name of the beast before him, on his side of it. */
  private besideName({ x, y }: PointData): PointData {
    const beasts = this.monsters.map(({ owner }) => owner).filter(({ visible }) => visible);
    const beast = findNearest(beasts, middleOf, { x, y }, BEFORE_HIM_PX);
    if (!beast) return { x, y };
    const middle = beast.convertPointTo(this.owner, { x: beast.width / 2, y: 0 }).x;
    return { x: middle + (x < middle ? -1 : 1) * (beast.width / 2 + ASIDE_PX), y };
  }
}
