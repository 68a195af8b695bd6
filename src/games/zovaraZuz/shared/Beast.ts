import { EventBus } from '#core/EventBus';
import type { Box, DisplayObject } from '#engine';
import { Script } from '#engine';
import { AvoidHeroOverlap } from '#shell/map/AvoidHeroOverlap';
import { middleOf } from '#shell/map/boxes';
import type { enemy } from '../ui/ZovaraZuz.gen.ts';
import { pictureUrl } from './pictureUrl.ts';
import { ZovaraZuzAct } from './ZovaraZuzAct.ts';
import { ZovaraZuzEvents } from './ZovaraZuzEvents.ts';

/** Time between two bites of the same beast. */
const BITE_INTERVAL_MS = 1000;
export const BEAST_SPEED_PX_PER_STEP = 3;

/** A row in the table of beasts. The two games have separate tables. */
export interface BeastRow {
  readonly Res: string;
  readonly Hp: number;
  readonly Attack: number;
}

/** Shared by the beasts of both games: hit points, bites and death. Subclasses define how they move. */
export abstract class Beast<Row extends BeastRow> extends Script<enemy> {
  isDead = false;
  /** Whether the death animation has ended. */
  canRemove = false;
  /** Time since the last bite. A new beast can bite immediately. */
  lastAttackTime = BITE_INTERVAL_MS;
  private _currentHp = 0;

  constructor(
    protected readonly player: DisplayObject,
    readonly enemyData: Row,
  ) {
    super();
  }

  override awake(): void {
    const { owner, enemyData } = this;
    const { m_hp: hpBar, m_icon: pictureFacingRight, m_icon1: pictureFacingLeft } = owner;
    hpBar.max = enemyData.Hp;
    this.currentHp = enemyData.Hp;
    pictureFacingRight.icon = pictureUrl(enemyData.Res);
    pictureFacingLeft.icon = pictureUrl(enemyData.Res);
    owner.addScript(new AvoidHeroOverlap(this.player));
    this.onAnimUpdate();
    EventBus.On(ZovaraZuzEvents.MVC_PLAYER_ATTACK, this, this.onPlayerAttack);
  }

  /** Damage of one bite. */
  get attack(): number {
    return this.enemyData.Attack;
  }

  get currentHp(): number {
    return this._currentHp;
  }
  /** The beast dies as soon as it has no hit points left. */
  set currentHp(hp: number) {
    this._currentHp = hp;
    this.owner.m_hp.value = hp;
    if (hp > 0) return;
    this.isDead = true;
    this.onAnimUpdate(ZovaraZuzAct.death);
  }

  /** Whether enough time has passed since the last bite. */
  isCanAttack(): boolean {
    return this.lastAttackTime >= BITE_INTERVAL_MS;
  }

  /** Shows what the beast does: by default, it walks. After a bite, it walks again. */
  onAnimUpdate(act: ZovaraZuzAct = ZovaraZuzAct.Move): void {
    const { m_Move, m_Attack, m_death } = this.owner;
    for (const transition of [m_Move, m_Attack, m_death]) transition.stop();
    if (act === ZovaraZuzAct.Move) m_Move.play({ times: -1 });
    else if (act === ZovaraZuzAct.Attack) m_Attack.play({ done: () => this.onAnimUpdate() });
    else if (act === ZovaraZuzAct.death) m_death.play({ done: () => (this.canRemove = true) });
  }

  /** Runs one step of a living beast. */
  onUpDate(ms: number): void {
    this.lastAttackTime += ms;
    this.onWalk();
  }

  protected abstract onWalk(): void;
  /** Called for every attack of the player, with the area that it hits. The `details` differ between the games. */
  protected abstract onPlayerAttack(hitArea: Box, ...details: readonly number[]): void;

  protected takeDamage(damage: number): void {
    const { owner } = this;
    owner.m_hit.play();
    this.currentHp -= damage;
    EventBus.Send(ZovaraZuzEvents.MVC_ENEMY_DAMAGE, [owner, damage]);
  }

  /** Angle from the beast's middle to the player's middle, in radians. */
  protected get angleToPlayer(): number {
    const playerMiddle = middleOf(this.player);
    const ownMiddle = middleOf(this.owner);
    return Math.atan2(playerMiddle.y - ownMiddle.y, playerMiddle.x - ownMiddle.x);
  }
}
