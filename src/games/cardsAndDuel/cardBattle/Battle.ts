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
import type { Fall } from '../shared/GameResultWnd.ts';
import { keepApart } from '../shared/keepApart.ts';
import { TallThing } from '../shared/TallThing.ts';
import { CardHero, CardWay, EnemyD, EnemyMark, HitBoxComp, MapEntrance } from '../ui/Game.gen.ts';
import { addExp } from './addExp.ts';
import { EnemyScript } from './EnemyScript.ts';
import { HeroScript } from './HeroScript.ts';
import { EnemyUnitScript, OwnUnitScript } from './hitBoxes.ts';
import { giveNamesRoom } from './nameRoom.ts';
import { showApart } from './showApart.ts';

/** From here on a blow is worth a try. */
const NEAR_PX = 180;

type Blow = readonly [x: number, y: number, width: number, height: number, atk: number, camp: Camp];

/** One visit to a map: its hero, its enemies and their blows stand on it and end with it. */
export class Battle extends Script<Component> {
  private hero!: HeroScript;
  private readonly m_enemyList: EnemyScript[] = [];
  private way!: StraightPointer;

  constructor(
    private readonly mapId: number,
    private readonly hpBar: ProgressBar,
  ) {
    super();
  }

  override awake(): void {
    this.hero = this.createHero();
    this.way = this.createWay();
    // A level that was earned but not taken yet.
    addExp(0);
    for (const mark of this.owner.childrenOf(EnemyMark)) this.createEnemy(mark);
    for (const thing of this.owner.childrenNamed('tall'))
      thing.addScript(new TallThing(this.hero, this.m_enemyList));
    EventBus.On(EventNames.MVC_ATK_Create_Bullet, this, this.onCreateBullet);
    this.update();
  }

  override update(): void {
    keepApart(this.m_enemyList);
    showApart(this.foes, this.hero);
    giveNamesRoom(
      this.owner,
      this.foes.map(({ owner }) => owner.m_lvTF),
    );
    scrollMapTo(this.owner, this.hero.owner, { side: MAP_MARGINS.side });
  }

  /** Whoever still stands. */
  private get foes(): readonly EnemyScript[] {
    return this.m_enemyList.filter(({ isDown }) => !isDown);
  }

  get isNearEnemy(): boolean {
    const { hero } = this;
    return this.foes.some(({ X, Y }) => Utils.GetDistance(hero.X, hero.Y, X, Y) < NEAR_PX);
  }

  /** The ring that leads to the first map, from wherever he is. */
  get wayBack(): MapEntrance | undefined {
    return this.owner.childrenOf(MapEntrance).find(({ m_ID }) => m_ID.selectedIndex === 0);
  }

  /** An arrow leads the hero there, or nowhere. */
  leadTo(ring: MapEntrance | undefined): void {
    this.way.goal = ring ?? null;
  }

  /** The hero's end, by whoever has struck just now. */
  get fall(): Fall {
    const { m_enemyList, mapId } = this;
    const victor = m_enemyList.find(({ struckAt }) => struckAt === gameClock.now)?.look;
    return { fallen: 'game/hero', skin: GameData.inst.handCardId - 1, victor, place: mapId };
  }

  private createHero(): HeroScript {
    const { owner: map, hpBar, m_enemyList } = this;
    const start = map.getChild('player');
    if (!start) throw new Error(`${map.name} has no place for the hero`);
    const hero = map.addChild(CardHero.createInstance().moveTo(start.x, start.y));
    const ways = map.childrenOf(MapEntrance);
    return hero.addScript(new HeroScript(map.width, map.height, hpBar, ways, m_enemyList));
  }

  private createWay(): StraightPointer {
    const arrow = this.owner.addChild(CardWay.createInstance());
    arrow.zIndex = FRONT_Z_INDEX;
    return arrow.addScript(new StraightPointer(this.hero.owner));
  }

  /** The first row of the map for this kind and level; without one nobody waits there. */
  private createEnemy(mark: EnemyMark): void {
    const boss = mark.name.includes('boss') ? 1 : 0;
    const lv = mark.m_lv.selectedIndex;
    const row = TableMgr.inst.sys_fogEnemy
      .getArr()
      .find((row) => row.Map === this.mapId && row.Boss === boss && row.lv === lv);
    if (!row) return;
    const enemy = this.owner.addChild(EnemyD.createInstance().moveTo(mark.x, mark.y));
    this.m_enemyList.push(enemy.addScript(new EnemyScript(row, this.hero)));
  }

  private onCreateBullet(...[x, y, width, height, atk, camp]: Blow): void {
    const box = this.owner.addChild(HitBoxComp.createInstance().moveTo(x, y));
    box.setSize(width, height);
    box.addScript(
      camp === Camp.My
        ? new OwnUnitScript(atk, this.m_enemyList)
        : new EnemyUnitScript(AttackType.Normal, atk, [this.hero]),
    );
  }
}
