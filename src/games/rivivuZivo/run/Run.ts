import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import type { RivivuZivoGoods } from '#core/rows/rivivuZivo';
import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { showDamage } from '#shell/effects/damageNumber';
import { flash } from '#shell/effects/flash';
import { Trail } from '#shell/effects/Trail';
import { Figure } from '#shell/Figure';
import { AvoidHeroOverlap } from '#shell/map/AvoidHeroOverlap';
import { SplitScreenCopy } from '#shell/map/SplitScreenCopy';
import { FRONT_Z_INDEX } from '#shell/map/zIndexAt';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { Component, ProgressBar } from '#toolkit';
import { BOSS_DIAMOND_BASE, ENEMY_COUNT } from '../constants.ts';
import type { RivivuZivoCamp } from '../kinds.ts';
import { RivivuZivoBoxType } from '../kinds.ts';
import type { SavedPlayer } from '../SavedPlayer.ts';
import { BoxSkin, Bullet, Corpse, Enemy, Npc, Player } from '../ui/GameRivivuZivo.gen.ts';
import { RivivuZivoBoss } from './actors/RivivuZivoBoss.ts';
import { RivivuZivoBullet } from './actors/RivivuZivoBullet.ts';
import { RivivuZivoEnemy } from './actors/RivivuZivoEnemy.ts';
import { RivivuZivoNpc } from './actors/RivivuZivoNpc.ts';
import { RivivuZivoPlayer } from './actors/RivivuZivoPlayer.ts';
import { bossStatsOf, enemyStatsOf } from './enemyStats.ts';
import { LootBox } from './LootBox.ts';
import { randomOrdinaryLoot, randomSpecialLoot } from './loot.ts';
import type { Role } from './Role.ts';
import type { RunData } from './RunData.ts';
import { SchoolMap } from './SchoolMap.ts';
import { RivivuZivoBossRewardWnd } from './windows/RivivuZivoBossRewardWnd.ts';

const BOSS_CHANCE = 0.5;
const BOSS_ENEMY_INDEX = 100;
/** Two players start side by side. This is the distance of each from the start point. */
const PLAYER_START_OFFSET_PX = 30;
const BULLET_CASING_SCALE = 0.6;

/** The screen of one player, or their half of it. */
export interface PlayerScreen {
  readonly role: Role;
  /** The player's own view of the map. */
  readonly map: Component;
  readonly hpBar: ProgressBar;
}

/**
 * The rules of a run. They are applied to the first map only. In the two-player mode, each player sees their own map,
 * and the second map shows copies of all characters.
 */
export class Run extends Script<Component> {
  readonly map: SchoolMap;
  readonly players: Player[] = [];
  /**
   * Enemies that are still alive. Other scripts keep references to these lists, so they are changed but never replaced.
   */
  readonly enemies: Enemy[] = [];
  readonly bullets: Bullet[] = [];
  /** Boxes that still contain goods. */
  readonly boxes: LootBox[] = [];
  private readonly maps: readonly Component[];

  constructor(
    private readonly runData: RunData,
    /** This script belongs to the map of the first screen. */
    private readonly screens: readonly [PlayerScreen, ...PlayerScreen[]],
  ) {
    super();
    this.maps = screens.map(({ map }) => map);
    this.map = new SchoolMap(screens[0].map);
  }

  override awake(): void {
    this.markExit();
    this.initBoxes();
    for (const screen of this.screens) this.addPlayer(screen);
    this.initEnemies();
    this.initBoss();
    this.initNpcs();

    EventBus.On(EventNames.MVC_RivivuZivo_SHOOT, this, this.onRivivuZivoShoot);
    EventBus.On(EventNames.MVC_RivivuZivo_BULLET_DESTROY, this, this.onRivivuZivoBulletDestroy);
    EventBus.On(EventNames.MVC_RivivuZivo_DESTROY_ENEMY, this, this.onRivivuZivoDestroyEnemy);
    EventBus.On(EventNames.MVC_RivivuZivo_SHOW_HURT, this, this.onRivivuZivoShowHurt);
    EventBus.On(EventNames.MVC_RivivuZivo_SHOW_DEATH, this, this.onRivivuZivoShowDeath);
    EventBus.On(EventNames.MVC_RivivuZivo_BOSS_DESTROY, this, this.onRivivuZivoBossDestroy);
    EventBus.On(EventNames.MVC_RivivuZivo_REMOVE_BOX, this, this.onBoxLooted);
  }

  /** Adds a character to the first map and copies of it to the others. Returns the original. */
  private addToAllMaps<T extends Component>(create: () => T, { x, y }: PointData): T {
    const [, ...otherMaps] = this.maps;
    const actor = this.owner.addChild(create().moveTo(x, y));
    for (const map of otherMaps) map.addChild(create().moveTo(x, y)).addScript(new SplitScreenCopy(actor));
    return actor;
  }

  /** Returns a character and its copies on the other maps. */
  private figuresOnAllMaps(actor: Component): readonly Component[] {
    return this.maps.map((map) => SplitScreenCopy.of(actor, map));
  }

  // ---- Start

  /** Coloured smoke marks the exit. */
  private markExit(): void {
    const { x, y, width, height } = this.map.exitArea;
    for (const map of this.maps)
      map.addChild(new Figure('RivivuZivo/yan').moveTo(x + width / 2, y + height / 2));
  }

  /** One random box becomes the special one. A box has the same name on all maps. */
  private initBoxes(): void {
    const boxNames = this.owner.childrenNamedLike('mbx').map(({ name }) => name);
    const specialBoxIndex = Utils.MakeRandomInt(boxNames.length);
    const [specialBoxName] = boxNames.splice(specialBoxIndex, 1);
    for (const ordinaryBoxName of boxNames) this.fillOrdinaryBox(ordinaryBoxName);
    if (specialBoxName) this.replaceWithSpecialBox(specialBoxName);
  }

  private fillOrdinaryBox(boxName: string): void {
    const [box, ...boxCopies] = this.maps.map((map) => map.getChild(boxName) as Component);
    this.addBox(box!, randomOrdinaryLoot(this.runData));
    for (const boxCopy of boxCopies) boxCopy.addScript(new SplitScreenCopy(box!));
  }

  /** The special box looks different, and the player must watch a video to open it. */
  private replaceWithSpecialBox(boxName: string): void {
    const ordinaryBox = this.owner.getChild(boxName);
    if (!ordinaryBox) return;
    const specialBox = this.addToAllMaps(BoxSkin.createInstance, ordinaryBox.position);
    for (const map of this.maps) map.getChild(boxName)?.dispose();
    const box = this.addBox(specialBox, randomSpecialLoot(this.firstPlayer));
    box.isLocked = true;
  }

  /** For skins and diamonds, the first player also stands for the second one, because two players share them. */
  private get firstPlayer(): SavedPlayer {
    return this.screens[0].role.own;
  }

  private addBox(component: Component, goods: RivivuZivoGoods[]): LootBox {
    const box = new LootBox(component, goods);
    box.state = RivivuZivoBoxType.Goods;
    this.boxes.push(box);
    return box;
  }

  /** Adds a player in front of all other characters. */
  private addPlayer({ role, hpBar }: PlayerScreen): void {
    const player = this.addToAllMaps(Player.createInstance, this.startPointOf(role));
    player.zIndex = FRONT_Z_INDEX;
    player.m_roleIndex.selectedIndex = role.roleIndexPage;
    this.players.push(player);
    for (const figure of this.figuresOnAllMaps(player)) figure.addScript(new Trail());
    player.addScript(new RivivuZivoPlayer(role, this, hpBar));
  }

  private startPointOf({ isSinglePlayer, index }: Role): PointData {
    const { x, y } = this.map.startPoint;
    if (isSinglePlayer) return { x, y };
    return { x: index === 0 ? x - PLAYER_START_OFFSET_PX : x + PLAYER_START_OFFSET_PX, y };
  }

  private initEnemies(): void {
    const { hp, attackPower } = enemyStatsOf(this.runData);
    console.log(`敌人血量${hp}，攻击${attackPower}`);
    this.map.enemyPoints.slice(0, ENEMY_COUNT).forEach((point, i) => {
      this.addEnemy(point, new RivivuZivoEnemy(i, this, hp, attackPower));
    });
  }

  private initBoss(): void {
    const { enemyPoints } = this.map;
    const bossStats = bossStatsOf(this.runData);
    if (!bossStats || Math.random() >= BOSS_CHANCE) return;
    const point = enemyPoints[Utils.MakeRandomInt(enemyPoints.length)]!;
    this.addEnemy(point, new RivivuZivoBoss(BOSS_ENEMY_INDEX, this, bossStats.hp, bossStats.attackPower));
  }

  private addEnemy(point: PointData, script: RivivuZivoEnemy): void {
    const enemy = this.addToAllMaps(Enemy.createInstance, point);
    enemy.addScript(script);
    this.enemies.push(enemy);
    this.preventPlayerOverlap(enemy);
  }

  private initNpcs(): void {
    for (const point of this.map.npcPoints) {
      const npc = this.addToAllMaps(Npc.createInstance, point);
      npc.addScript(new RivivuZivoNpc(this.map.walls));
      this.preventPlayerOverlap(npc);
    }
  }

  /** If a character would cover the player of a map, it is drawn beside the player there. */
  private preventPlayerOverlap(actor: Enemy | Npc): void {
    this.figuresOnAllMaps(actor).forEach((figure, i) => {
      const hero = SplitScreenCopy.of(this.players[i]!, this.maps[i]!);
      figure.addScript(new AvoidHeroOverlap(hero));
    });
  }

  // ---- Events

  /** A player has fired a gun. */
  private onRivivuZivoShoot(x: number, y: number, attack: number, angle: number, camp: RivivuZivoCamp): void {
    const bullet = this.addToAllMaps(Bullet.createInstance, { x, y });
    bullet.addScript(new RivivuZivoBullet(attack, angle, camp));
    this.bullets.push(bullet);
  }

  ejectCasing(x: number, y: number): void {
    for (const map of this.maps) {
      const casing = map.addChild(new Figure('Dav/danke').moveTo(x, y));
      casing.scale.set(BULLET_CASING_SCALE);
      casing.play(0, false, () => casing.dispose());
    }
  }

  /** A bullet has hit an enemy, or its flight time is over. */
  private onRivivuZivoBulletDestroy(bullet: Bullet): void {
    if (remove(this.bullets, bullet)) bullet.dispose();
  }

  /** An enemy has died. */
  private onRivivuZivoDestroyEnemy(enemy: Enemy): void {
    remove(this.enemies, enemy);
  }

  /** A player or an enemy has lost hit points. Without the victim, the number appears at the given position. */
  private onRivivuZivoShowHurt(x: number, y: number, damage: number, victim?: Player | Enemy): void {
    const kind = victim instanceof Player ? 'lost' : 'dealt';
    if (victim) flash(victim.m_skin);
    for (const map of this.maps) {
      const position = victim ? SplitScreenCopy.of(victim, map) : { x, y };
      showDamage(map, position, damage, kind);
    }
  }

  /** An enemy has died and leaves a corpse on each map. Only then is the enemy removed from the list. */
  private onRivivuZivoShowDeath(x: number, y: number): void {
    const deadEnemy = this.enemies.find((enemy) => enemy.x === x && enemy.y === y);
    for (const map of this.maps) addCorpse(map, deadEnemy ? drawnFeetOf(deadEnemy, map) : { x, y });
  }

  /** The boss has died. */
  private onRivivuZivoBossDestroy(): void {
    const { mapId, difficulty } = this.runData;
    const diamond = BOSS_DIAMOND_BASE * mapId * difficulty;
    this.firstPlayer.diamonds += diamond;
    WindowMgr.Instance.openWindow(RivivuZivoBossRewardWnd, { diamond });
  }

  /** A player has taken the last goods out of a box. */
  private onBoxLooted(index: number): void {
    this.boxes.splice(index, 1);
  }
}

function addCorpse(map: Component, { x, y }: PointData): void {
  const corpse = map.addChild(Corpse.createInstance()).moveTo(x, y);
  corpse.m_t0.play();
}

/** Returns where a map shows the feet of an enemy. `AvoidHeroOverlap` can draw the enemy beside its real position. */
function drawnFeetOf(enemy: Enemy, map: Component): PointData {
  const shownEnemy = SplitScreenCopy.of(enemy, map);
  return shownEnemy.convertPointTo(map, { x: shownEnemy.width / 2, y: shownEnemy.height });
}
