import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { MAP_MARGINS } from '#shell/map/mapMargins';
import { StraightPointer } from '#shell/map/StraightPointer';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import { FRONT_Z_INDEX } from '#shell/map/zIndexAt';
import type { Component, ProgressBar } from '#toolkit';
import { AttackType, Camp } from '../shared/camps.ts';
import type { ResultScene } from '../shared/GameResultWnd.ts';
import { SeeThroughDecoration } from '../shared/SeeThroughDecoration.ts';
import { separateFighters } from '../shared/separateFighters.ts';
import { CardHero, CardWay, EnemyD, EnemyMark, HitBoxComp, MapEntrance } from '../ui/Game.gen.ts';
import { addExp } from './addExp.ts';
import { drawEnemiesApart } from './drawEnemiesApart.ts';
import { EnemyScript } from './EnemyScript.ts';
import { fadeOverlappingNames } from './fadeOverlappingNames.ts';
import { HeroScript } from './HeroScript.ts';
import { EnemyUnitScript, OwnUnitScript } from './hitBoxes.ts';

/** Within this distance of an enemy, the guide recommends an attack. */
const ATTACK_HINT_DISTANCE_PX = 180;
/** The number of the map with the weakest enemies. */
const FIRST_MAP_ID = 0;

/** Runs the battle on one map, with the hero, the enemies and their attacks. Ends when the player leaves the map. */
export class Battle extends Script<Component> {
  private hero!: HeroScript;
  private readonly m_enemyList: EnemyScript[] = [];
  private exitPointer!: StraightPointer;

  constructor(
    private readonly mapId: number,
    private readonly hpBar: ProgressBar,
  ) {
    super();
  }

  override awake(): void {
    this.hero = this.createHero();
    this.exitPointer = this.createExitPointer();
    this.raiseLevelIfEarned();
    for (const mark of this.owner.childrenOf(EnemyMark)) this.createEnemy(mark);
    for (const decoration of this.owner.childrenNamedLike('tall'))
      decoration.addScript(new SeeThroughDecoration(this.hero, this.m_enemyList));
    EventBus.On(EventNames.MVC_ATK_Create_Bullet, this, this.onCreateBullet);
    // Scrolls to the hero before the map is drawn for the first time.
    this.update();
  }

  /** A kill raises the level only once. If the experience is enough for another level, the hero gets it here. */
  private raiseLevelIfEarned(): void {
    addExp(0);
  }

  /** Keeps the enemies, their names and the hero visible. */
  override update(): void {
    const { owner: map, hero, livingEnemies } = this;
    separateFighters(this.m_enemyList);
    drawEnemiesApart(livingEnemies, hero);
    const enemyNames = livingEnemies.map(({ owner }) => owner.m_lvTF);
    fadeOverlappingNames(map, enemyNames);
    // The hero can't go to the upper and lower edges, so the map needs no margin there.
    scrollMapTo(map, hero.owner, { side: MAP_MARGINS.side });
  }

  private get livingEnemies(): readonly EnemyScript[] {
    return this.m_enemyList.filter(({ isDead }) => !isDead);
  }

  get isHeroNearEnemy(): boolean {
    const { hero } = this;
    const distanceTo = (enemy: EnemyScript) => Utils.GetDistance(hero.X, hero.Y, enemy.X, enemy.Y);
    return this.livingEnemies.some((enemy) => distanceTo(enemy) < ATTACK_HINT_DISTANCE_PX);
  }

  get exitToFirstMap(): MapEntrance | undefined {
    return this.owner.childrenOf(MapEntrance).find(({ m_ID }) => m_ID.selectedIndex === FIRST_MAP_ID);
  }

  /** Shows an arrow from the hero to an exit, or hides it. */
  showArrowTo(exit: MapEntrance | undefined): void {
    this.exitPointer.goal = exit ?? null;
  }

  /** What the result window shows after the hero's death. The winner is the enemy that has just attacked. */
  get defeatScene(): ResultScene {
    const heroSkin = GameData.inst.handCardId - 1;
    const killer = this.m_enemyList.find(({ lastAttackTimeMs }) => lastAttackTimeMs === gameClock.now);
    return { loser: 'game/hero', loserSkin: heroSkin, winner: killer?.figureName, mapId: this.mapId };
  }

  /** The map's drawing contains the start position and the exits. */
  private createHero(): HeroScript {
    const { owner: map, hpBar, m_enemyList } = this;
    const start = map.getChild('player');
    if (!start) throw new Error(`${map.name} has no place for the hero`);
    const hero = map.addChild(CardHero.createInstance().moveTo(start.x, start.y));
    const exits = map.childrenOf(MapEntrance);
    return hero.addScript(new HeroScript(map.width, map.height, hpBar, exits, m_enemyList));
  }

  private createExitPointer(): StraightPointer {
    const arrow = this.owner.addChild(CardWay.createInstance());
    arrow.zIndex = FRONT_Z_INDEX;
    return arrow.addScript(new StraightPointer(this.hero.owner));
  }

  /**
   * Creates the enemy of the first table row with the right map, rank and level. Without such a row, there is no enemy
   * at this mark.
   */
  private createEnemy(enemyMark: EnemyMark): void {
    const rank = enemyMark.name.includes('boss') ? 1 : 0;
    const level = enemyMark.m_lv.selectedIndex;
    const enemyRow = TableMgr.inst.sys_fogEnemy
      .getArr()
      .find((row) => row.Map === this.mapId && row.Boss === rank && row.lv === level);
    if (!enemyRow) return;
    const enemy = this.owner.addChild(EnemyD.createInstance().moveTo(enemyMark.x, enemyMark.y));
    this.m_enemyList.push(enemy.addScript(new EnemyScript(enemyRow, this.hero)));
  }

  /** A fighter has attacked: creates the area that the attack hits. */
  private onCreateBullet(
    x: number,
    y: number,
    width: number,
    height: number,
    damage: number,
    attackerCamp: Camp,
  ): void {
    const hitBox = this.owner.addChild(HitBoxComp.createInstance().moveTo(x, y));
    hitBox.setSize(width, height);
    if (attackerCamp === Camp.My) hitBox.addScript(new OwnUnitScript(damage, this.m_enemyList));
    else hitBox.addScript(new EnemyUnitScript(AttackType.Normal, damage, [this.hero]));
  }
}
