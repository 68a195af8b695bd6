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
import { BoostShrine } from './BoostShrine.ts';
import { eggPrice, pictureUrlOf } from './pets.ts';
import type { GameWnd } from './ui/GameZaRUD.gen.ts';
import { Coin, EventPoint, Map as LandMap, Monster, Role, WayArrow } from './ui/GameZaRUD.gen.ts';
import { splitIntoCoins, ZaRudCoinFly } from './ZaRudCoinFly.ts';
import { ZaRudEventTag } from './ZaRudEventTag.ts';
import { ZaRudMonsterScript } from './ZaRudMonsterScript.ts';
import { ZaRudPlayerScript } from './ZaRudPlayerScript.ts';

/** Prefixes in the names of the map's children. */
const MONSTER_PREFIX = 'monster';
const EVENT_PREFIX = 'event';
/**
 * A monster that the player touches is drawn beside the player, so that both are visible. This is the distance, as a
 * share of the width of both together. See `AvoidHeroOverlap`.
 */
const MONSTER_OFFSET_BESIDE_PLAYER_SHARE = 0.48;
/** A monster that hits the player is never farther away than this. */
const MAX_ATTACKER_TO_PLAYER_DISTANCE_PX = 260;
/** Distance of the direction arrow from the player's feet. It leaves room for the life bar below them. */
const ARROW_TO_FEET_DISTANCE_PX = 134;
/** Space between a monster's name and the damage number beside it. */
const DAMAGE_NUMBER_GAP_PX = 20;

/** Creates the monsters, the event points and the player on the map, and shows what happens to them. */
export class Land extends Script<Component> {
  readonly role = Role.createInstance();
  readonly monsters: ZaRudMonsterScript[] = [];
  /** The event point where the player can open eggs. */
  eggNest!: EventPoint;
  private readonly map = LandMap.createInstance();
  private readonly eventPoints: EventPoint[] = [];
  /** An invisible object at the player's feet. The direction arrow moves around it. */
  private readonly feetMarker = new DisplayObject();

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
    for (const child of map.children) this.setUpMapChild(child);
    owner.addChild(role).addScript(new ZaRudPlayerScript(map));
    this.showEggPrice();
  }

  /** The names of monsters and event points say what they are, for example "monster_3" or "event_Atk". */
  private setUpMapChild(child: DisplayObject): void {
    const [prefix, idOrTag = ''] = child.name.split('_');
    if (prefix === MONSTER_PREFIX) this.addMonster(child, Number(idOrTag));
    else if (prefix === EVENT_PREFIX && child instanceof EventPoint) this.addEventPoint(child, idOrTag);
  }

  override update(): void {
    const { role, feetMarker } = this;
    feetMarker.moveTo(role.x + role.width / 2, role.y + role.height);
  }

  private addMonster({ x, y }: DisplayObject, id: number): void {
    const row = TableMgr.inst.sys_ZaRUDMonster.getData(id);
    if (!row) return;
    const monster = this.owner.addChild(Monster.createInstance()).moveTo(x, y);
    this.monsters.push(monster.addScript(new ZaRudMonsterScript(row)));
    monster.addScript(new AvoidHeroOverlap(this.role, MONSTER_OFFSET_BESIDE_PLAYER_SHARE));
  }

  private addEventPoint(eventPoint: EventPoint, tag: string): void {
    const { m_atkDbBtn: doubleAttackButton, m_hpDbBtn: doubleHpButton } = this.view.m_gameUI;
    this.eventPoints.push(eventPoint);
    if (tag === ZaRudEventTag.KnockEgg) this.eggNest = eventPoint;
    if (tag === ZaRudEventTag.Atk) eventPoint.addScript(new BoostShrine(tag, doubleAttackButton));
    if (tag === ZaRudEventTag.Hp) eventPoint.addScript(new BoostShrine(tag, doubleHpButton));
  }

  private showEggPrice(): void {
    this.eggNest.text = eggPrice() > 0 ? `${eggPrice()}` : '免费';
  }

  /** Adds an arrow that points from the player to the nearest goal. */
  addDirectionArrow(goals: () => readonly Rectangle[]): void {
    const { feetMarker, role } = this;
    // There are no walls on this map.
    const pathFinder = new PathFinder(this.map, []);
    const goalsWithArrow = () => goals().filter((goal) => !this.wouldArrowCoverEggPrice(goal));
    const arrow = this.owner.addChild(WayArrow.createInstance());
    arrow.zIndex = role.zIndex;
    arrow.addScript(new PathPointer(feetMarker, pathFinder, goalsWithArrow, ARROW_TO_FEET_DISTANCE_PX));
  }

  /** If the player is next to the nest, an arrow to it would cover the price that it shows. */
  private wouldArrowCoverEggPrice(goal: Rectangle): boolean {
    const isNest = overlap(goal, this.eggNest);
    const areaAroundGoal = goal.clone().pad(ARROW_TO_FEET_DISTANCE_PX);
    return isNest && overlap(areaAroundGoal, this.role);
  }

  /** The event point that the player can use from the current position. */
  get reachableEventPoint(): EventPoint | null {
    return this.eventPoints.findLast((place) => overlap(place, this.role)) ?? null;
  }

  /** Coins that the player hasn't picked up yet. */
  get coins(): readonly Coin[] {
    return this.owner.childrenOf(Coin);
  }

  // ---- Effects of attacks

  private onMonsterDead({ Coin: reward }: ZaRUDMonster, monster: Monster): void {
    // Monsters close to the player are drawn beside their real position.
    const drawnMiddle = monster.middleIn(this.owner);
    playClip(this.owner, 'GameZaRUD', 'puff', drawnMiddle.x, drawnMiddle.y);
    const realMiddle = middleOf(monster);
    this.dropCoins(reward, realMiddle);
  }

  private dropCoins(reward: number, { x, y }: PointData): void {
    const showPickUp = (coin: Coin) => this.showCoinPickUp(coin);
    for (const coinValue of splitIntoCoins(reward)) {
      const coin = this.owner.addChild(Coin.createInstance()).moveTo(x, y);
      coin.addScript(new ZaRudCoinFly(this.role, coinValue, showPickUp));
    }
  }

  private showCoinPickUp(coin: Coin): void {
    flyReward(this.view, pictureUrlOf('coin'), coin, this.view.m_gameUI.m_coin.m_coin);
  }

  private showSubHp(x: number, y: number, value: number, victim?: DisplayObject): void {
    const isPlayer = victim === this.role;
    const startPosition = this.damageNumberPosition({ x, y }, victim);
    showDamage(this.owner, startPosition, Math.round(value), isPlayer ? 'lost' : 'dealt');
  }

  private damageNumberPosition(hitPosition: PointData, victim?: DisplayObject): PointData {
    if (victim instanceof Monster) return this.namePositionOf(victim);
    return victim === this.role ? this.positionBesideAttacker(hitPosition) : hitPosition;
  }

  private namePositionOf(monster: Monster): PointData {
    return monster.convertPointTo(this.owner, { x: monster.width / 2, y: monster.m_nameTF.y });
  }

  /** The player's damage number must not cover the name of the monster. */
  private positionBesideAttacker(hitPosition: PointData): PointData {
    const attacker = this.findAttacker(hitPosition);
    if (!attacker) return hitPosition;
    const { x: nameX } = this.namePositionOf(attacker);
    const side = hitPosition.x < nameX ? -1 : 1;
    return { x: nameX + side * (attacker.width / 2 + DAMAGE_NUMBER_GAP_PX), y: hitPosition.y };
  }

  /** Returns the monster that is nearest to the player. The event of a hit doesn't say which one has attacked. */
  private findAttacker(playerPosition: PointData): Monster | null {
    const visibleMonsters = this.monsters.map(({ owner }) => owner).filter(({ visible }) => visible);
    return findNearest(visibleMonsters, middleOf, playerPosition, MAX_ATTACKER_TO_PLAYER_DISTANCE_PX);
  }
}
