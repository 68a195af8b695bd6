import { Utils } from '#core/Utils';
import { gameClock } from '#engine';
import { Camp } from '../../shared/camps.ts';
import { Ending } from '../../shared/GameResultWnd.ts';
import type { SkillEntry } from '../skillEntry.ts';
import { slotsOf } from '../skillEntry.ts';
import { Villager } from './Villager.ts';
import type { VillagerSetup } from './VillagerBody.ts';

const FIRST_DECISION_MS = 1000;
const WALK_AFTER_MS = 1000;
const WALK_MS = 3000;
const REST_MS = 2000;
/** The computer leaves the fourth slot to players. */
const SLOTS = 3;

const STUNNING_SKILL = 13;
const STUN_MS = 5000;

/** Its bull and its dog always run to the right: who knows that is safe on the other side. */
const TO_THE_RIGHT: ReadonlySet<number> = new Set([15, 16]);

interface OwnSkill {
  readonly entry: SkillEntry;
  /** Seconds until it can be used again. */
  coolDown: number;
}

/** The villager whom the computer steers: by chance it attacks or comes after the player. */
export class VillagerEnemyAI extends Villager {
  protected readonly camp = Camp.Enemy;
  protected readonly endsWith = Ending.DuelWon;
  protected readonly hurt = 'dealt';
  private readonly skills: readonly OwnSkill[];
  private action: 'decide' | 'walk' | 'rest' = 'decide';
  /** Whether he is stunned. */
  rigidity = false;

  constructor(
    setup: VillagerSetup,
    private readonly player: Villager,
  ) {
    super(setup);
    this.skills = slotsOf(setup.role)
      .slice(0, SLOTS)
      .filter((entry) => entry !== null)
      .map((entry) => ({ entry, coolDown: 0 }));
  }

  override awake(): void {
    super.awake();
    gameClock.once(FIRST_DECISION_MS, this, this.Ai);
    gameClock.loop(1000, this, this.onUpdataSkillCd);
  }

  override update(ms: number): void {
    if (this.rigidity) return;
    super.update(ms);
    if (!this.isMoving && this.canStrike && !this.isDown) this.lookAtPlayer();
  }

  private lookAtPlayer(): void {
    const { drawnX, drawnY } = this.owner;
    this.figure.lookAlong(Utils.GetAngle(this.player.X, this.player.Y, drawnX, drawnY));
  }

  private onUpdataSkillCd(): void {
    for (const skill of this.skills) skill.coolDown--;
  }

  get aheadAngle(): number {
    return Utils.GetAngle(this.player.X, this.player.Y, this.X, this.Y);
  }

  /** One decision. Planning the next one replaces what was planned. */
  private Ai(): void {
    if (this.player.isDown) {
      this.stand();
      gameClock.once(REST_MS, this, this.Ai);
    } else if (this.action === 'decide') {
      const attacks = Math.random() > 0.5;
      if (attacks) this.attack();
      this.action = attacks ? 'rest' : 'walk';
      if (attacks) gameClock.frameOnce(1, this, this.Ai);
      else gameClock.once(WALK_AFTER_MS, this, this.Ai);
    } else if (this.action === 'walk') {
      this.walk(this.aheadAngle);
      gameClock.once(WALK_MS, this, () => this.decide());
    } else {
      this.action = 'decide';
      gameClock.once(REST_MS, this, this.Ai);
    }
  }

  private decide(): void {
    this.action = 'decide';
    this.Ai();
  }

  private attack(): void {
    const ready = this.skills.filter(({ coolDown }) => coolDown <= 0);
    const skill = ready[Utils.MakeRandomInt(ready.length)];
    if (skill) skill.coolDown = skill.entry.coolDownS;
    const skillId = skill?.entry.skillId ?? 0;
    if (TO_THE_RIGHT.has(skillId)) this.figure.look(1);
    this.useSkill(skillId, this.aheadAngle);
    if (!this.isFly && !TO_THE_RIGHT.has(skillId)) this.lookAtPlayer();
  }

  protected override onAnimationComplete(): void {
    super.onAnimationComplete();
    this.decide();
  }

  /** The first of several stuns ends them all. */
  override beAtk(damage: number, skillId: number): void {
    if (skillId === STUNNING_SKILL) {
      this.stun(true);
      gameClock.once(STUN_MS, this, () => this.stun(false));
    }
    super.beAtk(damage, skillId);
  }

  private stun(isStunned: boolean): void {
    this.rigidity = isStunned;
    this.owner.m_stars.visible = isStunned;
    if (this.figure.isWalking || this.isMoving) this.showGait();
  }

  /** Stunned, it stands, wherever it wants to go. */
  protected override get isMoving(): boolean {
    return !this.rigidity && super.isMoving;
  }
}
