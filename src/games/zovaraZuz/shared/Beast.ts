import { EventBus } from '#core/EventBus';
import type { Box, DisplayObject } from '#engine';
import { Script } from '#engine';
import { AvoidHeroOverlap } from '#shell/map/AvoidHeroOverlap';
import { middleOf } from '#shell/map/boxes';
import type { enemy } from '../ui/ZovaraZuz.gen.ts';
import { pictureNamed } from './pictureNamed.ts';
import { ZovaraZuzAct } from './ZovaraZuzAct.ts';
import { ZovaraZuzEvents } from './ZovaraZuzEvents.ts';

/** Between two bites of the same beast. */
const ATTACK_INTERVAL_MS = 1000;
/** Pixels per step, straight at the player. */
export const BEAST_SPEED_PX_PER_STEP = 3;

/** A row of either game's table of beasts. */
export interface BeastRow {
  readonly Res: string;
  readonly Hp: number;
  readonly Attack: number;
}

/** What the beasts of both games have in common: life, bites and the way they die. How they move is their own. */
export abstract class Beast<Row extends BeastRow> extends Script<enemy> {
  isDead = false;
  /** Its death has been shown to the end. */
  canRemove = false;
  /** Since its last bite; a new beast can bite at once. */
  lastAttackTime = ATTACK_INTERVAL_MS;
  private _currentHp = 0;

  constructor(
    protected readonly player: DisplayObject,
    readonly enemyData: Row,
  ) {
    super();
  }

  override awake(): void {
    const { owner, enemyData } = this;
    owner.m_hp.max = enemyData.Hp;
    this.currentHp = enemyData.Hp;
    owner.m_icon.icon = pictureNamed(enemyData.Res);
    owner.m_icon1.icon = owner.m_icon.icon;
    owner.addScript(new AvoidHeroOverlap(this.player));
    this.onAnimUpdate();
    EventBus.On(ZovaraZuzEvents.MVC_PLAYER_ATTACK, this, this.onPlayerAttack);
  }

  /** What one bite costs the player. */
  get attack(): number {
    return this.enemyData.Attack;
  }

  get currentHp(): number {
    return this._currentHp;
  }
  set currentHp(hp: number) {
    this._currentHp = hp;
    this.owner.m_hp.value = hp;
    if (hp > 0) return;
    this.isDead = true;
    this.onAnimUpdate(ZovaraZuzAct.death);
  }

  isCanAttack(): boolean {
    return this.lastAttackTime >= ATTACK_INTERVAL_MS;
  }

  onAnimUpdate(act: ZovaraZuzAct = ZovaraZuzAct.Move): void {
    const { m_Move, m_Attack, m_death } = this.owner;
    for (const transition of [m_Move, m_Attack, m_death]) transition.stop();
    if (act === ZovaraZuzAct.Move) m_Move.play({ times: -1 });
    else if (act === ZovaraZuzAct.Attack) m_Attack.play({ done: () => this.onAnimUpdate() });
    else if (act === ZovaraZuzAct.death) m_death.play({ done: () => (this.canRemove = true) });
  }

  /** One step of a beast that lives. */
  onUpDate(ms: number): void {
    this.lastAttackTime += ms;
    this.onWalk();
  }

  protected abstract onWalk(): void;
  /** A swing somewhere in the scene: the area that it reaches, and what else the game tells of it. */
  protected abstract onPlayerAttack(area: Box, ...details: readonly number[]): void;

  protected takeDamage(damage: number): void {
    const { owner } = this;
    owner.m_hit.play();
    this.currentHp -= damage;
    EventBus.Send(ZovaraZuzEvents.MVC_ENEMY_DAMAGE, [owner, damage]);
  }

  /** The direction to the player's middle. */
  protected get angleToPlayer(): number {
    const [playerMiddle, ownMiddle] = [middleOf(this.player), middleOf(this.owner)];
    return Math.atan2(playerMiddle.y - ownMiddle.y, playerMiddle.x - ownMiddle.x);
  }
}
