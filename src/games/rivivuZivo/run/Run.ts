import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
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
import { BOSS_DIAMOND_BASE, ENEMIES } from '../constants.ts';
import type { RivivuZivoCamp } from '../kinds.ts';
import { RivivuZivoBoxType } from '../kinds.ts';
import { BoxSkin, Bullet, Corpse, Enemy, Npc, Player } from '../ui/GameRivivuZivo.gen.ts';
import { RivivuZivoBoss } from './actors/RivivuZivoBoss.ts';
import { RivivuZivoBullet } from './actors/RivivuZivoBullet.ts';
import { RivivuZivoEnemy } from './actors/RivivuZivoEnemy.ts';
import { RivivuZivoNpc } from './actors/RivivuZivoNpc.ts';
import { RivivuZivoPlayer } from './actors/RivivuZivoPlayer.ts';
import { bossOf, guardsOf } from './foes.ts';
import { LootBox } from './LootBox.ts';
import { lootOf, specialLoot } from './loot.ts';
import type { Role } from './Role.ts';
import type { RunData } from './RunData.ts';
import { SchoolMap } from './SchoolMap.ts';
import { RivivuZivoBossRewardWnd } from './windows/RivivuZivoBossRewardWnd.ts';

const BOSS_CHANCE = 0.5;
const BOSS_INDEX = 100;
/** Two players begin side by side, each so far from the middle. */
const APART = 30;
const CASING_SIZE = 0.6;

/**
 * What goes on in the school: who is there, who shoots, who falls. All of it is decided on the first map. Where two
 * play, each sees a map of his own, and the second one shows a copy of everybody.
 */
export class Run extends Script<Component> {
  readonly map: SchoolMap;
  readonly players: Player[] = [];
  /** Those who still stand. The lists are shared: they are changed, never replaced. */
  readonly enemies: Enemy[] = [];
  readonly bullets: Bullet[] = [];
  /** Those that still hold something. */
  readonly boxes: LootBox[] = [];

  constructor(
    private readonly data: RunData,
    /** Of the same kind. The script belongs to the first one and ends with it. */
    private readonly maps: readonly [Component, ...Component[]],
    private readonly roles: readonly Role[],
    private readonly hpBars: readonly ProgressBar[],
  ) {
    super();
    this.map = new SchoolMap(maps[0]);
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_RivivuZivo_SHOOT, this, this.onRivivuZivoShoot);
    EventBus.On(EventNames.MVC_RivivuZivo_BULLET_DESTROY, this, this.onRivivuZivoBulletDestroy);
    EventBus.On(EventNames.MVC_RivivuZivo_DESTROY_ENEMY, this, this.onRivivuZivoDestroyEnemy);
    EventBus.On(EventNames.MVC_RivivuZivo_SHOW_HURT, this, this.onRivivuZivoShowHurt);
    EventBus.On(EventNames.MVC_RivivuZivo_SHOW_DEATH, this, this.onRivivuZivoShowDeath);
    EventBus.On(EventNames.MVC_RivivuZivo_BOSS_DESTROY, this, this.onRivivuZivoBossDestroy);
    EventBus.On(EventNames.MVC_RivivuZivo_REMOVE_BOX, this, this.onRivivuZivoRemoveBox);
    this.showHome();
    this.initBoxes();
    this.initPlayers();
    this.initEnemies();
    this.initBoss();
    this.initNpcs();
  }

  /** Puts somebody on the first map, and copies of him on the others. */
  private put<T extends Component>(create: () => T, { x, y }: PointData): T {
    const [first, ...others] = this.maps;
    const actor = first.addChild(create().moveTo(x, y));
    for (const map of others) map.addChild(create().moveTo(x, y)).addScript(new SplitScreenCopy(actor));
    return actor;
  }

  // ---- The start

  /** Smoke marks the way out. */
  private showHome(): void {
    const { x, y, width, height } = this.map.home;
    for (const map of this.maps)
      map.addChild(new Figure('RivivuZivo/yan').moveTo(x + width / 2, y + height / 2));
  }

  private initBoxes(): void {
    const [first, ...others] = this.maps;
    const places = first.childrenNamed('mbx').map(({ name }) => name);
    const [drawn] = places.splice(Utils.MakeRandomInt(places.length), 1);
    for (const name of places) {
      const [box, ...copies] = this.maps.map((map) => map.getChild(name) as Component);
      this.addBox(new LootBox(box!, lootOf(this.data)));
      for (const copy of copies) copy.addScript(new SplitScreenCopy(box!));
    }
    const replaced = drawn && first.getChild(drawn);
    if (!replaced) return;
    const special = this.put(BoxSkin.createInstance, replaced);
    for (const map of [first, ...others]) map.getChild(drawn)?.dispose();
    this.addBox(new LootBox(special, specialLoot(this.roles[0]!.own))).isLocked = true;
  }

  private addBox(box: LootBox): LootBox {
    box.type = RivivuZivoBoxType.Goods;
    this.boxes.push(box);
    return box;
  }

  private initPlayers(): void {
    const { x, y } = this.map.start;
    this.roles.forEach((role, i) => {
      const { isSinglePlayer } = role;
      const player = this.put(Player.createInstance, { x: isSinglePlayer ? x : x + (i ? APART : -APART), y });
      player.zIndex = FRONT_Z_INDEX;
      player.m_roleIndex.selectedIndex = role.page;
      this.players.push(player);
      for (const map of this.maps) SplitScreenCopy.of(player, map).addScript(new Trail());
      player.addScript(new RivivuZivoPlayer(role, this, this.hpBars[i]!));
    });
  }

  private initEnemies(): void {
    const { hp, atk } = guardsOf(this.data);
    console.log(`敌人血量${hp}，攻击${atk}`);
    this.map.enemyPoints.slice(0, ENEMIES).forEach((point, i) => {
      this.addEnemy(point, new RivivuZivoEnemy(i, this, hp, atk));
    });
  }

  private initBoss(): void {
    const { enemyPoints } = this.map;
    const boss = bossOf(this.data);
    if (!boss || Math.random() >= BOSS_CHANCE) return;
    const point = enemyPoints[Utils.MakeRandomInt(enemyPoints.length)]!;
    this.addEnemy(point, new RivivuZivoBoss(BOSS_INDEX, this, boss.hp, boss.atk));
  }

  private addEnemy(point: PointData, script: RivivuZivoEnemy): void {
    const enemy = this.put(Enemy.createInstance, point);
    enemy.addScript(script);
    this.enemies.push(enemy);
    this.keepApart(enemy);
  }

  private initNpcs(): void {
    for (const point of this.map.npcPoints) {
      const npc = this.put(Npc.createInstance, point);
      npc.addScript(new RivivuZivoNpc(this.map.walls));
      this.keepApart(npc);
    }
  }

  /** Each player sees others beside his own figure. */
  private keepApart(actor: Enemy | Npc): void {
    this.maps.forEach((map, i) => {
      const hero = SplitScreenCopy.of(this.players[i]!, map);
      SplitScreenCopy.of(actor, map).addScript(new AvoidHeroOverlap(hero));
    });
  }

  // ---- What happens

  private onRivivuZivoShoot(x: number, y: number, attack: number, angle: number, camp: RivivuZivoCamp): void {
    const bullet = this.put(Bullet.createInstance, { x, y });
    bullet.addScript(new RivivuZivoBullet(attack, angle, camp));
    this.bullets.push(bullet);
  }

  throwCasing(x: number, y: number): void {
    for (const map of this.maps) {
      const casing = map.addChild(new Figure('Dav/danke').moveTo(x, y));
      casing.scale.set(CASING_SIZE);
      casing.play(0, false, () => casing.dispose());
    }
  }

  private onRivivuZivoBulletDestroy(bullet: Bullet): void {
    if (remove(this.bullets, bullet)) bullet.dispose();
  }

  private onRivivuZivoDestroyEnemy(enemy: Enemy): void {
    remove(this.enemies, enemy);
  }

  private onRivivuZivoShowHurt(x: number, y: number, damage: number, victim?: Player | Enemy): void {
    const kind = victim instanceof Player ? 'lost' : 'dealt';
    if (victim) flash(victim.m_skin);
    for (const map of this.maps)
      showDamage(map, victim ? SplitScreenCopy.of(victim, map) : { x, y }, damage, kind);
  }

  /** Each player sees it at the feet of him whom he has seen there. */
  private onRivivuZivoShowDeath(x: number, y: number): void {
    const fallen = this.enemies.find((enemy) => enemy.x === x && enemy.y === y);
    for (const map of this.maps) {
      const corpse = map.addChild(Corpse.createInstance()).moveTo(x, y);
      const seen = fallen && SplitScreenCopy.of(fallen, map);
      if (seen) corpse.position.copyFrom(seen.convertPointTo(map, { x: seen.width / 2, y: seen.height }));
      corpse.m_t0.play();
    }
  }

  private onRivivuZivoBossDestroy(): void {
    const diamond = BOSS_DIAMOND_BASE * this.data.mapId * this.data.difficulty;
    const [role] = this.roles;
    if (role) role.own.diamonds += diamond;
    WindowMgr.Instance.openWindow(RivivuZivoBossRewardWnd, { diamond });
  }

  private onRivivuZivoRemoveBox(index: number): void {
    this.boxes.splice(index, 1);
  }
}
