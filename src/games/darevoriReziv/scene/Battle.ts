import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { UiWorldLevelWnd } from '#core/rows/darevoriReziv';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import type { Box, DisplayObject } from '#engine';
import { gameClock, Script } from '#engine';
import type { Stack } from '#savedata/stacks';
import { showDamage } from '#shell/effects/damageNumber';
import { playClip } from '#shell/effects/playClip';
import { AvoidHeroOverlap } from '#shell/map/AvoidHeroOverlap';
import { areasNamedLike, middleOf, overlap } from '#shell/map/boxes';
import { SkeletonLoader } from '#shell/SkeletonLoader';
import type { Component } from '#toolkit';
import { addReward, pictureUrl } from '../goods.ts';
import { UwCamp, UwGoodsType } from '../kinds.ts';
import { monstersOf } from '../levels.ts';
import { BulletLabel, Monster } from '../ui/GameDarevoriReziv.gen.ts';
import { Drops } from './Drops.ts';
import { UwBulletScript } from './UwBulletScript.ts';
import { figurePathOf, UwMonsterScript } from './UwMonsterScript.ts';
import type { UwPlayerScript } from './UwPlayerScript.ts';
import { Waves } from './Waves.ts';

/** Monsters appear here and fall to the ground. `fromEnd` is the distance from the right end of the map in px. */
const SPAWN_POSITION = { fromEnd: 300, y: 100 } as const;
/** Monsters are drawn in several lanes, one in front of the other, so that they don't hide each other. */
const LANE_COUNT = 3;
/**
 * Monsters close to the player are drawn beside them. The distance is larger than in other games, because these
 * monsters look wider than their bounds.
 */
const HERO_OVERLAP_OFFSET_SHARE = 0.72;
/** Monsters are never drawn lower to make space, because all of them walk on the same ground. */
const NO_DOWN_OFFSET = 0;
/** The defeat is visible for this long before the result window opens. */
const RESULT_WINDOW_DELAY_MS = 800;

export interface BattleCallbacks {
  /** Called when the player picks up items or coins. */
  readonly onPickUp: (id: number, drop: DisplayObject) => void;
  readonly onWin: (rewards: readonly Stack[]) => void;
  readonly onLose: (byBoss: boolean) => void;
}

/** A battle on the map of a level: creates monsters, and finds out who is hit. It ends when the map is disposed. */
export class Battle extends Script<Component> {
  m_monsters: UwMonsterScript[] = [];
  m_bullets: UwBulletScript[] = [];
  drops!: Drops;
  waves!: Waves;
  /** The player or the boss is dead. Nobody takes damage any more. */
  isOver = false;
  private m_wallRect: readonly Box[] = [];
  private spawnedMonsterCount = 0;

  constructor(
    readonly player: UwPlayerScript,
    readonly m_levelData: UiWorldLevelWnd,
    private readonly callbacks: BattleCallbacks,
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_UIWORD_CREATE_BULLET, this, this.createBullet);
    EventBus.On(EventNames.MVC_UIWORD_REVIVE, this, this.onRevive);
    this.m_wallRect = areasNamedLike(this.owner, 'wall');
    // Monsters can't walk until their figure is loaded, so all figures are requested before the first monster appears.
    SkeletonLoader.instance.preload(monstersOf(this.m_levelData).map(figurePathOf));
    this.drops = this.owner.addScript(new Drops(this.player, this.groundY, this.callbacks.onPickUp));
    this.waves = this.owner.addScript(new Waves(this.m_levelData.ID, (id) => this.spawnMonster(id)));
  }

  override update(): void {
    if (!this.isOver) this.checkBullets();
    const isWaveDefeated = this.m_monsters.length === 0 && this.waves.hasSpawnedWholeWave;
    if (isWaveDefeated && !this.isOver) this.waves.startWave();
  }

  get boss(): UwMonsterScript | undefined {
    return this.m_monsters.find(({ isBoss }) => isBoss);
  }

  /** Creates a monster. The lanes, one drawn in front of the other, are used in turn. */
  private spawnMonster(id: number): void {
    const { player, m_wallRect, m_levelData } = this;
    const row = TableMgr.inst.sys_UiWorldMonster.getData(id);
    if (!row) return;
    const lane = this.spawnedMonsterCount++ % LANE_COUNT;
    const monster = this.addMonsterInLane(lane);
    const script = new UwMonsterScript(row, player.owner, m_wallRect, m_levelData, lane);
    this.m_monsters.push(monster.addScript(script));
    monster.addScript(new AvoidHeroOverlap(player.owner, HERO_OVERLAP_OFFSET_SHARE, NO_DOWN_OFFSET));
  }

  /** Places a monster near the right end of the map. */
  private addMonsterInLane(lane: number): Monster {
    const { owner: map } = this;
    const monster = Monster.createInstance().moveTo(map.width - SPAWN_POSITION.fromEnd, SPAWN_POSITION.y);
    return map.addChildAt(monster, this.childIndexForLane(lane));
  }

  /** Returns the child index at which a new monster is behind all monsters in the lanes in front of its own. */
  private childIndexForLane(lane: number): number {
    const { owner } = this;
    const monstersInFront = this.m_monsters.filter((other) => other.lane > lane);
    const indexesInFront = monstersInFront.map((other) => owner.getChildIndex(other.owner));
    return Math.min(owner.children.length, ...indexesInFront);
  }

  // ---- Attacks

  /**
   * Creates the area that an attack hits. The area starts at `x` and extends in the direction `dir`, and its lower edge
   * is at `y`. If `kind` is the type of ranged weapons, the area moves as a projectile.
   */
  private createBullet(
    x: number,
    y: number,
    width: number,
    height: number,
    kind: number,
    dir: number,
    atk: number,
    camp: UwCamp,
  ): void {
    if (this.isOver) return;
    const bullet = BulletLabel.createInstance().moveTo(x + (width / 2) * dir, y - height / 2);
    bullet.setSize(width, height);
    const isProjectile = kind === UwGoodsType.YC;
    if (isProjectile) {
      bullet.icon = pictureUrl(this.player.isGunner ? 'slug' : 'arrow');
      bullet.scaleX = dir;
    }
    const script = new UwBulletScript(atk, isProjectile, dir, camp);
    this.m_bullets.push(this.owner.addChild(bullet).addScript(script));
  }

  /** Finds out who is hit. Only projectiles that have hit nobody fly on. */
  private checkBullets(): void {
    for (const bullet of [...this.m_bullets]) {
      const hasHit = bullet.camp === UwCamp.My ? this.hitMonsters(bullet) : this.hitPlayer(bullet);
      if (this.isOver) return;
      const isFlying = bullet.IsMove && !hasHit && !this.hasLeftMap(bullet);
      if (!isFlying) this.removeBullet(bullet);
    }
  }

  private removeBullet(bullet: UwBulletScript): void {
    bullet.owner.dispose();
    this.m_bullets = this.m_bullets.filter((other) => other !== bullet);
  }

  /** Whether a projectile has left the map or hit the ground. */
  private hasLeftMap(bullet: UwBulletScript): boolean {
    return !overlap(bullet.getRect(), { x: 0, y: 0, width: this.owner.width, height: this.groundY });
  }

  private get groundY(): number {
    return this.m_wallRect[0]?.y ?? this.owner.height;
  }

  /** A melee attack hits all monsters in range, a projectile only the first one. Returns whether it has hit any. */
  private hitMonsters(bullet: UwBulletScript): boolean {
    const area = bullet.getRect();
    const monstersInRange = this.m_monsters.filter((monster) => overlap(area, monster.getRect()));
    const victims = bullet.IsMove ? monstersInRange.slice(0, 1) : monstersInRange;
    for (const monster of victims) if (!this.isOver) this.hitMonster(monster, bullet.Atk);
    return victims.length > 0;
  }

  private hitMonster(monster: UwMonsterScript, damage: number): void {
    this.showHitDamage(monster.owner.m_hpBar, damage, 'dealt');
    SoundMgr.instance.playSound('DarevoriReziv/hit');
    if (monster.beAtk(damage)) this.defeatMonster(monster);
  }

  /** Returns whether the player has been hit. */
  private hitPlayer(bullet: UwBulletScript): boolean {
    const { player } = this;
    if (!overlap(bullet.getRect(), player.hitRect)) return false;
    this.showHitDamage(player.owner, bullet.Atk, 'lost');
    SoundMgr.instance.playSound('DarevoriReziv/hurt');
    const hasDied = player.beAtk(bullet.Atk);
    if (hasDied) this.lose();
    return true;
  }

  private showHitDamage(victim: DisplayObject, amount: number, kind: 'dealt' | 'lost'): void {
    showDamage(this.owner.parent ?? this.owner, victim, amount, kind);
  }

  // ---- Results

  /** The battle is won when the boss is dead. Other monsters leave at most one reward on the map. */
  private defeatMonster(monster: UwMonsterScript): void {
    const { isBoss, owner } = monster;
    const { x } = middleOf(monster.getRect());
    const rewards = monster.getReward();
    const [drop] = rewards;
    this.showMonsterDeath(monster);
    this.m_monsters = this.m_monsters.filter((other) => other !== monster);
    owner.dispose();
    if (isBoss) this.win(rewards);
    else if (drop) this.drops.dropReward(x, drop);
  }

  private showMonsterDeath({ isBoss, owner }: UwMonsterScript): void {
    const { x, y } = owner.middleIn(this.owner);
    playClip(this.owner, 'GameDarevoriReziv', isBoss ? 'boom' : 'puff', x, y);
    SoundMgr.instance.playSound(isBoss ? 'DarevoriReziv/bossDown' : 'DarevoriReziv/down');
  }

  /** Ends the battle after the death of the boss. */
  private win(rewards: readonly Stack[]): void {
    this.isOver = true;
    this.waves.stop();
    for (const monster of this.m_monsters) monster.cancelAttack();
    // The player leaves the map now, so they get all remaining drops. They get the boss's rewards before the window
    // shows them, so these can't be lost.
    this.drops.pickUpAll();
    for (const reward of rewards) addReward(reward);
    gameClock.once(RESULT_WINDOW_DELAY_MS, this, () => this.callbacks.onWin(rewards));
  }

  private lose(): void {
    this.isOver = true;
    this.player.die();
    gameClock.once(RESULT_WINDOW_DELAY_MS, this, () => this.callbacks.onLose(this.boss !== undefined));
  }

  /** Continues the battle. Attacks that have already started are cancelled. */
  private onRevive(): void {
    for (const bullet of this.m_bullets) bullet.owner.dispose();
    this.m_bullets = [];
    for (const monster of this.m_monsters) monster.cancelAttack();
    this.isOver = false;
  }
}
