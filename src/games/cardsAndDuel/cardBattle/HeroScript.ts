import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import { clamp, gameClock } from '#engine';
import { GameData } from '#savedata/GameData';
import { horizontalPartOf, RELEASED } from '#shell/controls/joystickAngle';
import { showDamage } from '#shell/effects/damageNumber';
import { playEffectOnce } from '#shell/effects/playEffectOnce';
import { Figure } from '#shell/Figure';
import { Actor } from '#shell/map/Actor';
import { FRONT_Z_INDEX } from '#shell/map/zIndexAt';
import type { ProgressBar } from '#toolkit';
import { Camp } from '../shared/camps.ts';
import { FighterAction } from '../shared/FighterAction.ts';
import { GameConst } from '../shared/GameConst.ts';
import type { HitArea } from '../shared/HitArea.ts';
import { isInHitArea } from '../shared/HitArea.ts';
import type { CardHero, MapEntrance } from '../ui/Game.gen.ts';
import { CardLevelUp } from '../ui/Game.gen.ts';
import type { EnemyScript } from './EnemyScript.ts';
import type { Fighter } from './Fighter.ts';
import { ATTACK_HIT_DELAY_MS } from './Fighter.ts';
import { heroLevelRow } from './heroLevelRow.ts';

/** Time from the start of an attack until the next one can start. */
const ATTACK_DURATION_MS = 750;
/** The hit area is larger than the hero's body by this many pixels. */
const EXTRA_HIT_AREA_PX = { width: 250, height: 50 } as const;
/**
 * Width of the edges of a map that the hero can't enter. At the top and bottom, bars and cards would cover the hero.
 */
const MAP_EDGE_MARGIN_PX = { side: 60, top: 240, bottom: 120 } as const;
/** The hero leaves the map at this distance from an exit. */
const EXIT_RADIUS_PX = 80;
/** The hero regains this share of full health in each interval. */
const HP_RECOVERY = { intervalMs: 5000, hpShare: 0.01 } as const;

/** The hero of the card battle. The player moves the hero with the joystick, attacks, and changes maps at the exits. */
export class HeroScript extends Actor<CardHero> implements Fighter {
  private readonly figure = new Figure('game/hero');
  private readonly m_speed = { x: 0, y: 0 };
  private m_isAtk = false;
  private m_roleLevelData = heroLevelRow();

  constructor(
    private readonly m_mapWidth: number,
    private readonly m_mapHeight: number,
    /** The value of this bar is the hero's health. */
    private readonly m_hpBar: ProgressBar,
    private readonly m_entranceList: readonly MapEntrance[],
    private readonly enemies: readonly EnemyScript[],
  ) {
    super();
  }

  override awake(): void {
    this.addFigure();
    this.showLevel();
    this.heal(this.maxHp);

    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onJoystickMove);
    EventBus.On(EventNames.MVC_ATK_DOWN, this, this.onAtkDown);
    EventBus.On(EventNames.MVC_EQ_CARD, this, this.onEqCard);
    EventBus.On(EventNames.MVC_GAME_FELIFE, this, this.onRelife);
    EventBus.On(EventNames.MVC_UP_LEVEL, this, this.onUPLevel);
    gameClock.loop(HP_RECOVERY.intervalMs, this, this.regenHp);
  }

  private addFigure(): void {
    const { owner, figure } = this;
    owner.zIndex = FRONT_Z_INDEX;
    owner.addChildAt(figure.moveTo(owner.width / 2, owner.height), 0);
    this.playMovement();
    // Dresses the figure for the equipped card.
    this.onEqCard();
  }

  get isDead(): boolean {
    return this.m_hpBar.value <= 0;
  }

  // ---- Walking

  override update(): void {
    this.moveOneStep();
    const { reachedExit } = this;
    if (reachedExit) this.enterNextMap(reachedExit);
  }

  private moveOneStep(): void {
    const { owner, m_speed } = this;
    owner.moveTo(
      clamp(owner.x + m_speed.x, MAP_EDGE_MARGIN_PX.side, this.m_mapWidth - MAP_EDGE_MARGIN_PX.side),
      clamp(owner.y + m_speed.y, MAP_EDGE_MARGIN_PX.top, this.m_mapHeight - MAP_EDGE_MARGIN_PX.bottom),
    );
  }

  private get reachedExit(): MapEntrance | undefined {
    return this.m_entranceList.find(({ x, y }) => Utils.GetDistance(this.X, this.Y, x, y) < EXIT_RADIUS_PX);
  }

  private enterNextMap(exit: MapEntrance): void {
    GameData.inst.mapId = exit.m_ID.selectedIndex;
    // This creates another map and another hero.
    EventBus.Send(EventNames.MVC_IN_MAP);
  }

  /** The player has moved or released the joystick. */
  private onJoystickMove(angle: number): void {
    const isReleased = angle === RELEASED;
    this.m_speed.x = isReleased ? 0 : Math.cos(angle) * GameConst.SPEED_TOWER_PLAYER;
    this.m_speed.y = isReleased ? 0 : Math.sin(angle) * GameConst.SPEED_TOWER_PLAYER;
    this.turnLeftOrRight(horizontalPartOf(angle));
    if (!this.m_isAtk) this.playMovement();
  }

  /** Turns to the right if `dx` is positive, and to the left if it is negative. */
  private turnLeftOrRight(dx: number): void {
    if (dx) this.figure.scaleX = Math.sign(dx);
  }

  private get isMoving(): boolean {
    return this.m_speed.x !== 0 || this.m_speed.y !== 0;
  }

  private playMovement(): void {
    this.figure.play(this.isMoving ? FighterAction.Walk : FighterAction.Stand);
  }

  // ---- Attacking

  /** The player has pressed the attack button. This does nothing during another attack. */
  private onAtkDown(): void {
    if (this.m_isAtk) return;
    this.m_isAtk = true;
    if (!this.isMoving) this.turnToEnemy();
    this.figure.play(FighterAction.Attack, false);
    gameClock.once(ATTACK_HIT_DELAY_MS, this, this.createHitBox);
    gameClock.once(ATTACK_DURATION_MS, this, this.endAttack);
  }

  /** The attack hits both sides, so the hero turns to the enemy that will be hit. */
  private turnToEnemy(): void {
    const { hitArea } = this;
    const map = this.owner.parent;
    const target = this.enemies.find((enemy) => !enemy.isDead && isInHitArea(hitArea, enemy));
    if (target && map) this.turnLeftOrRight(target.owner.middleIn(map).x - this.X);
  }

  /** An attack hits everything around the hero: the middle of the body is the centre of the area. */
  private get hitArea(): HitArea {
    const { X: centerX, Y: feetY, Width, Height } = this;
    const centerY = feetY - Height / 2;
    return {
      x: centerX,
      y: centerY,
      width: Width + EXTRA_HIT_AREA_PX.width,
      height: Height + EXTRA_HIT_AREA_PX.height,
    };
  }

  private createHitBox(): void {
    const { x, y, width, height } = this.hitArea;
    const damage = GameData.inst.handCardId;
    SoundMgr.instance.playSound('Game/swing');
    EventBus.Send(EventNames.MVC_ATK_Create_Bullet, [x, y, width, height, damage, Camp.My]);
  }

  private endAttack(): void {
    this.m_isAtk = false;
    this.playMovement();
  }

  /** The player has equipped a card. It determines the hero's appearance, and its id is the damage of an attack. */
  private onEqCard(): void {
    this.figure.skin = GameData.inst.handCardId - 1;
  }

  // ---- Health

  /** An enemy has hit the hero. */
  beAtk(damage: number): void {
    const { m_hpBar } = this;
    const { parent: map, m_lvTF } = this.owner;
    if (this.isDead || !map) return;
    SoundMgr.instance.playSound('Game/hurt');
    showDamage(map, m_lvTF, damage, 'lost');
    m_hpBar.value = Math.max(0, m_hpBar.value - damage);
    if (this.isDead) EventBus.Send(EventNames.MVC_Player_Death);
  }

  private get maxHp(): number {
    return this.m_roleLevelData.Hp;
  }

  private heal(hp: number): void {
    const { m_hpBar, maxHp } = this;
    m_hpBar.max = maxHp;
    m_hpBar.value = Math.min(m_hpBar.value + hp, maxHp);
  }

  private regenHp(): void {
    if (!this.isDead) this.heal(Math.ceil(this.maxHp * HP_RECOVERY.hpShare));
  }

  /** The player has watched a video to revive the hero. */
  private onRelife(): void {
    this.heal(this.maxHp);
  }

  /** The hero has reached the next level. This raises the maximum health, but doesn't heal the hero. */
  private onUPLevel(): void {
    this.m_roleLevelData = heroLevelRow();
    this.m_hpBar.max = this.maxHp;
    this.showLevel();
    this.showLevelUp();
  }

  private showLevelUp(): void {
    SoundMgr.instance.playSound('Game/levelUp');
    const { X, Y, Height } = this;
    const { parent: map } = this.owner;
    if (!map) return;
    const effect = CardLevelUp.createInstance();
    effect.m_title.setVar('level', this.m_roleLevelData.Level);
    // Just behind the hero.
    effect.zIndex = FRONT_Z_INDEX - 1;
    playEffectOnce(map, effect, X, Y - Height / 2, effect.m_rise);
  }

  private showLevel(): void {
    this.owner.m_lvTF.text = `Lv.${this.m_roleLevelData.Level}`;
  }
}
