import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import { clamp, gameClock } from '#engine';
import { GameData } from '#savedata/GameData';
import { horizontalPartOf, RELEASED } from '#shell/controls/joystickAngle';
import { showDamage } from '#shell/effects/damageNumber';
import { showOnce } from '#shell/effects/showOnce';
import { Figure } from '#shell/Figure';
import { Actor } from '#shell/map/Actor';
import { FRONT_Z_INDEX } from '#shell/map/zIndexAt';
import type { ProgressBar } from '#toolkit';
import { Camp } from '../shared/camps.ts';
import { GameConst } from '../shared/GameConst.ts';
import type { HitArea } from '../shared/HitArea.ts';
import { isInHitArea } from '../shared/HitArea.ts';
import type { CardHero, MapEntrance } from '../ui/Game.gen.ts';
import { CardLevelUp } from '../ui/Game.gen.ts';
import type { EnemyScript } from './EnemyScript.ts';
import type { Fighter } from './Fighter.ts';
import { HIT_DELAY_MS } from './Fighter.ts';
import { heroLevelRow } from './heroLevelRow.ts';

/** Time from the start of an attack until the next one can start. */
const ATTACK_DURATION_MS = 750;
/** The hit area is larger than the hero's body by this many pixels. */
const EXTRA_HIT_AREA = { width: 250, height: 50 } as const;
/**
 * Width of the edges of a map that the hero can't enter. At the top and bottom, bars and cards would cover the hero.
 */
const MAP_EDGE_PX = { side: 60, top: 240, bottom: 120 } as const;
/** The hero leaves the map at this distance from an exit. */
const EXIT_RADIUS_PX = 80;
/** The hero regains this share of full health in each interval. */
const HEALING = { intervalMs: 5000, hpShare: 0.01 } as const;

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
    const { owner, figure } = this;
    owner.zIndex = FRONT_Z_INDEX;
    owner.addChildAt(figure.moveTo(owner.width / 2, owner.height), 0);
    this.playMovement();
    this.onEqCard();
    this.showLevel();
    this.heal(this.m_roleLevelData.Hp);
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onJoystickMove);
    EventBus.On(EventNames.MVC_ATK_DOWN, this, this.onAtkDown);
    EventBus.On(EventNames.MVC_EQ_CARD, this, this.onEqCard);
    EventBus.On(EventNames.MVC_GAME_FELIFE, this, this.onRelife);
    EventBus.On(EventNames.MVC_UP_LEVEL, this, this.onUPLevel);
    gameClock.loop(HEALING.intervalMs, this, this.regenHp);
  }

  get isDead(): boolean {
    return this.m_hpBar.value <= 0;
  }

  // ---- Walking

  override update(): void {
    const { owner, m_speed } = this;
    owner.moveTo(
      clamp(owner.x + m_speed.x, MAP_EDGE_PX.side, this.m_mapWidth - MAP_EDGE_PX.side),
      clamp(owner.y + m_speed.y, MAP_EDGE_PX.top, this.m_mapHeight - MAP_EDGE_PX.bottom),
    );
    const exit = this.m_entranceList.find(
      ({ x, y }) => Utils.GetDistance(owner.x, owner.y, x, y) < EXIT_RADIUS_PX,
    );
    if (!exit) return;
    GameData.inst.mapId = exit.m_ID.selectedIndex;
    // This creates another map and another hero.
    EventBus.Send(EventNames.MVC_IN_MAP);
  }

  /** The player has moved or released the joystick. */
  private onJoystickMove(angle: number): void {
    const speed = angle === RELEASED ? 0 : GameConst.SPEED_TOWER_PLAYER;
    this.m_speed.x = speed && Math.cos(angle) * speed;
    this.m_speed.y = speed && Math.sin(angle) * speed;
    this.turnTo(horizontalPartOf(angle));
    if (!this.m_isAtk) this.playMovement();
  }

  /** Turns to the right if `dx` is positive, and to the left if it is negative. */
  private turnTo(dx: number): void {
    if (dx) this.figure.scaleX = Math.sign(dx);
  }

  private get isMoving(): boolean {
    return this.m_speed.x !== 0 || this.m_speed.y !== 0;
  }

  private playMovement(): void {
    this.figure.play(this.isMoving ? 'yidong' : 'daiji');
  }

  // ---- Attacking

  /** The player has pressed the attack button. This does nothing during another attack. */
  private onAtkDown(): void {
    if (this.m_isAtk) return;
    this.m_isAtk = true;
    if (!this.isMoving) this.turnToEnemy();
    this.figure.play('gongji', false);
    gameClock.once(HIT_DELAY_MS, this, this.createHitBox);
    gameClock.once(ATTACK_DURATION_MS, this, this.endAttack);
  }

  /** The attack hits both sides, so the hero turns to the enemy that will be hit. */
  private turnToEnemy(): void {
    const { hitArea, owner } = this;
    const enemy = this.enemies.find((enemy) => !enemy.isDead && isInHitArea(hitArea, enemy));
    if (enemy && owner.parent) this.turnTo(enemy.owner.middleIn(owner.parent).x - this.X);
  }

  private get hitArea(): HitArea {
    const { X, Y, Width, Height } = this;
    return {
      x: X,
      y: Y - Height / 2,
      width: Width + EXTRA_HIT_AREA.width,
      height: Height + EXTRA_HIT_AREA.height,
    };
  }

  private createHitBox(): void {
    const { x, y, width, height } = this.hitArea;
    SoundMgr.instance.playSound('Game/swing');
    EventBus.Send(EventNames.MVC_ATK_Create_Bullet, [x, y, width, height, GameData.inst.handCardId, Camp.My]);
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
    const { owner, m_hpBar } = this;
    if (this.isDead || !owner.parent) return;
    SoundMgr.instance.playSound('Game/hurt');
    showDamage(owner.parent, owner.m_lvTF, damage, 'lost');
    m_hpBar.value = Math.max(0, m_hpBar.value - damage);
    if (this.isDead) EventBus.Send(EventNames.MVC_Player_Death);
  }

  private heal(hp: number): void {
    const { m_hpBar, m_roleLevelData } = this;
    m_hpBar.max = m_roleLevelData.Hp;
    m_hpBar.value = Math.min(m_hpBar.value + hp, m_roleLevelData.Hp);
  }

  private regenHp(): void {
    if (!this.isDead) this.heal(Math.ceil(this.m_roleLevelData.Hp * HEALING.hpShare));
  }

  /** The player has watched a video to revive the hero. */
  private onRelife(): void {
    this.heal(this.m_roleLevelData.Hp);
  }

  /** The hero has reached the next level. This raises the maximum health, but doesn't heal the hero. */
  private onUPLevel(): void {
    this.m_roleLevelData = heroLevelRow();
    this.m_hpBar.max = this.m_roleLevelData.Hp;
    this.showLevel();
    this.showLevelUp();
  }

  private showLevelUp(): void {
    const { owner, X, Y, Height } = this;
    SoundMgr.instance.playSound('Game/levelUp');
    if (!owner.parent) return;
    const effect = CardLevelUp.createInstance();
    effect.m_title.setVar('level', this.m_roleLevelData.Level);
    effect.zIndex = FRONT_Z_INDEX - 1;
    showOnce(owner.parent, effect, X, Y - Height / 2, effect.m_rise);
  }

  private showLevel(): void {
    this.owner.m_lvTF.text = `Lv.${this.m_roleLevelData.Level}`;
  }
}
