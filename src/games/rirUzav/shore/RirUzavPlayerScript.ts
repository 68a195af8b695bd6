import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { RirUzavSkill } from '#core/rows/rirUzav';
import { SoundMgr } from '#core/SoundMgr';
import type { Box } from '#engine';
import { gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { horizontalPartOf, RELEASED } from '#shell/controls/joystickAngle';
import { Figure } from '#shell/Figure';
import { walk } from '#shell/map/walk';
import { RIRUZAV_PLAYER_SPEED, RodAction } from '../constants.ts';
import {
  attackPower,
  ownedSkillLevel,
  RirUzavLinearValue,
  rodInUse,
  SKILL_HIT_INTERVAL_S,
} from '../formulas.ts';
import type { Player, SkillItem } from '../ui/GameRirUzav.gen.ts';
import { AnglerFigure } from './AnglerFigure.ts';

/** The player walks, uses the rod, and damages the hooked fish with pulls and skills. */
export class RirUzavPlayerScript extends Script<Player> {
  private readonly m_speed = { x: 0, y: 0 };
  private m_canMove = true;
  /** Whether a fish is hooked. */
  private m_isFighting = false;
  /** Damage of a pull. */
  private m_atk = 0;
  /** Whether a skill is in use. The player can use only one at a time. */
  private m_isSkilling = false;
  /** Seconds since the start of the current skill. */
  private m_skillTime = 0;
  private figure!: AnglerFigure;

  constructor(private readonly m_walls: readonly Box[]) {
    super();
  }

  override awake(): void {
    this.figure = this.owner.addScript(new AnglerFigure());
    this.listenToEvents();
    this.setSkin();
    this.getATK();
  }

  private listenToEvents(): void {
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onMove);
    EventBus.On(EventNames.MVC_ROD_ACTION, this, this.onRodAction);
    EventBus.On(EventNames.MVC_RIRUZAV_USE_SKILL, this, this.onUseSkill);
    EventBus.On(EventNames.MVC_FISH_RUN, this, this.onFishRun);
    EventBus.On(EventNames.MVC_FISH_GET, this, this.onFishDefeated);
    EventBus.On(EventNames.MVC_USE_SKIN, this, this.setSkin);
    this.keepDamageUpToDate();
  }

  /** The damage of a pull depends on the player's level, on the rod and on the owned skins. */
  private keepDamageUpToDate(): void {
    EventBus.On(EventNames.MVC_RIRUZAV_LEVEL_UP, this, this.getATK);
    EventBus.On(EventNames.MVC_ROD_LEVEL_UP, this, this.getATK);
    EventBus.On(EventNames.MVC_CHANGE_ROD, this, this.getATK);
    EventBus.On(EventNames.MVC_UNLOCK_SKIN, this, this.getATK);
  }

  // ---- Walking

  /** While the line is out, the player can't walk, and the joystick doesn't change the animation. */
  private onMove(angle: number): void {
    this.m_speed.x = 0;
    this.m_speed.y = 0;
    if (!this.m_canMove) return;
    if (angle === RELEASED) this.figure.play('stand');
    else this.startWalking(angle);
  }

  private startWalking(angle: number): void {
    this.m_speed.x = Math.cos(angle) * RIRUZAV_PLAYER_SPEED;
    this.m_speed.y = Math.sin(angle) * RIRUZAV_PLAYER_SPEED;
    const side = Math.sign(horizontalPartOf(angle));
    if (side) this.owner.scaleX = side;
    this.figure.play('walk');
  }

  override update(): void {
    const { x, y } = this.m_speed;
    if (this.m_canMove && (x || y)) walk(this.owner, x, y, this.m_walls);
  }

  // ---- The rod

  private onRodAction(action: RodAction): void {
    if (action === RodAction.ThrowRod) this.throwLine();
    if (action === RodAction.PullRod) this.pullInLine();
    if (action === RodAction.HookFish) this.m_isFighting = true;
    if (action === RodAction.HookFish || action === RodAction.Atk) this.pullFish();
  }

  private throwLine(): void {
    const { owner } = this;
    this.m_canMove = false;
    // The water is to the right.
    owner.scaleX = 1;
    owner.m_pao.play();
    this.figure.playOnce('cast', 'wait');
  }

  private pullInLine(): void {
    this.m_canMove = true;
    this.owner.m_sou.play();
    this.figure.play('stand');
  }

  private pullFish(): void {
    this.playPullAnimation();
    EventBus.Send(EventNames.MVC_FISH_BEATK, [this.m_atk]);
  }

  private playPullAnimation(): void {
    this.owner.m_la.play();
    this.figure.play('reel');
  }

  /** The fish has escaped. */
  private onFishRun(): void {
    this.m_isFighting = false;
    this.m_canMove = true;
    this.figure.play('stand');
  }

  private onFishDefeated(): void {
    this.m_isFighting = false;
    this.m_canMove = true;
    this.figure.playOnce('cheer', 'stand');
  }

  // ---- Equipment

  /** Shows the current rod, and calculates the damage of a pull. */
  private getATK(): void {
    this.figure.setRodPicture(rodInUse().Icon);
    this.m_atk = attackPower();
    console.log('攻击力：', this.m_atk);
  }

  private setSkin(): void {
    this.figure.setSkin(GameData.inst.RirUzavSkinNow);
  }

  // ---- Skills

  private onUseSkill(skill: RirUzavSkill, { m_mask: cooldownShade }: SkillItem): void {
    if (this.m_isSkilling) return;
    this.m_isSkilling = true;
    this.m_skillTime = 0;
    cooldownShade.fillAmount = 1;
    SoundMgr.instance.playSound(`RirUzav/${skill.Sound}`);
    // Moves the camera from the fish to the player.
    EventBus.Send(EventNames.MVC_SKILL_SUCCESS);
    this.showSkillFigure(skill);
    this.skillHit(this.damagePerHitOf(skill), skill.Duration);
  }

  private damagePerHitOf(skill: RirUzavSkill): number {
    const pullsPerHit = RirUzavLinearValue(skill.ID, ownedSkillLevel(skill));
    return pullsPerHit * this.m_atk;
  }

  private showSkillFigure({ sk: figureName, skScale: scale }: RirUzavSkill): void {
    const { m_skillSk: skillLayer } = this.owner;
    skillLayer.disposeChildren();
    skillLayer.scale.set(scale);
    skillLayer.addChild(new Figure(`RirUzav/${figureName}`));
  }

  /** Hits the fish now, and again and again until the skill ends. */
  private skillHit(damage: number, durationS: number): void {
    // A skill can defeat the fish before its last hit. Then there is nothing to pull.
    if (this.m_isFighting) this.playPullAnimation();
    EventBus.Send(EventNames.MVC_FISH_BEATK, [damage]);
    this.m_skillTime += SKILL_HIT_INTERVAL_S;
    const hasNextHit = this.m_skillTime < durationS;
    if (hasNextHit) gameClock.once(SKILL_HIT_INTERVAL_S * 1000, this, () => this.skillHit(damage, durationS));
    else this.endSkill();
  }

  private endSkill(): void {
    this.m_isSkilling = false;
    this.owner.m_skillSk.disposeChildren();
  }
}
