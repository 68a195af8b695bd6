import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { remove } from '#core/lists';
import type { AnnoRole, AnnoSkill } from '#core/rows/razorora';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import type { Box } from '#engine';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { AvoidHeroOverlap } from '#shell/map/AvoidHeroOverlap';
import { areasNamedLike } from '#shell/map/boxes';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import type { Component } from '#toolkit';
import { AnnoyingCamp, SkillKind } from '../kinds.ts';
import type { HpBar } from '../ui/GameAnnoying.gen.ts';
import { Role } from '../ui/GameAnnoying.gen.ts';
import type { AnnoyingActor } from './AnnoyingActor.ts';
import { AnnoyingBossAI } from './AnnoyingBossAI.ts';
import { AnnoyingFighter } from './AnnoyingFighter.ts';
import { AnnoyingPlayer } from './AnnoyingPlayer.ts';
import { DamageSources } from './DamageSources.ts';
import { leaveCorpse } from './leaveCorpse.ts';

const PLAYER_START = { x: 500, y: 200 } as const;
const BOSS_START = { x: 2300, y: 200 } as const;

/** Colours enemies that have the same role as the player, so that the two can be distinguished. */
const SAME_ROLE_TINT = 0xa2a8ff;

/** Lets the map scroll further at both ends, so that the joystick doesn't cover a fighter there. */
const MAP_MARGINS = { side: 70 } as const;

/**
 * Fighters close to the player are drawn beside the player. The distance is this share of their combined width. It is
 * larger than in other games, because fists, weapons and horns extend far beyond the body.
 */
const FIGHTER_OVERLAP_OFFSET_SHARE = 0.6;
/** A second fighter at the same position is drawn this much lower, so that both life bars are visible. */
const OVERLAP_OFFSET_Y_PX = 20;

/** For new players, a hand points at the skill buttons when the enemy is closer than this. */
const MAX_SKILL_HINT_DISTANCE_PX = 220;

/** Runs one fight: adds the fighters and skills to the map, removes dead ones and decides who has won. */
export class Fight extends Script<Component> {
  player!: AnnoyingPlayer;
  // The fighters keep references to these lists, so don't replace the arrays.
  readonly m_players: AnnoyingActor[] = [];
  readonly m_enemys: AnnoyingActor[] = [];
  private m_wallRect: readonly Box[] = [];
  private m_enemyRoleData!: AnnoRole;
  private readonly damageSources = new DamageSources(this.m_players, this.m_enemys);
  /** After the end, nobody takes damage, so a fight can't end twice. */
  isOver = false;

  constructor(
    private readonly m_roleData: AnnoRole,
    private readonly m_hpBar: HpBar,
    private readonly onEnd: (isWon: boolean) => void,
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_CREATE_SKILL1, this, this.onCreateSkill);
    EventBus.On(EventNames.MVC_ROLE_DIE, this, this.onRoleDie);
    EventBus.On(EventNames.MVC_ROLE_RELIFE, this, this.onRelife);
    this.m_wallRect = areasNamedLike(this.owner, 'wall');
    this.owner.addScript(this.damageSources);
    this.initPlayer();
    this.initBoss();
  }

  /** When the fight is over, the camera still follows the player, but nobody is hit. */
  override update(): void {
    const { parent } = this.owner;
    if (parent) {
      scrollMapTo(parent, this.player.owner, MAP_MARGINS);
      this.damageSources.screenShake.shake(parent);
    }
    if (this.isOver) return;
    // Damage the fighters that skills and explosions touch.
    this.damageSources.checkSkill();
    this.damageSources.checkExplosion();
    if (this.m_hpBar.value <= 0) this.endFight(false);
  }

  /**
   * Whether a hand should point at the skill buttons. New players, who have no coins yet, need it when the enemy is
   * close.
   */
  get needsSkillHint(): boolean {
    const [enemy] = this.m_enemys;
    if (!enemy || this.isOver) return false;
    const isNewPlayer = GameData.inst.cmCoin === 0;
    const isEnemyClose = Math.abs(enemy.X - this.player.X) < MAX_SKILL_HINT_DISTANCE_PX;
    return isNewPlayer && isEnemyClose;
  }

  // ---- Adding fighters and skills

  /** A fighter has used a skill. */
  private onCreateSkill(skill: AnnoSkill, x: number, y: number, camp: AnnoyingCamp, direction: 1 | -1): void {
    if (skill.Type === SkillKind.Partner) this.createPartner(x, y, camp);
    else this.damageSources.addSkill(skill, x, y, camp, direction);
  }

  private initPlayer(): void {
    const player = new AnnoyingPlayer(this.m_wallRect, this.m_roleData, this.m_hpBar);
    this.player = this.addActor(player, PLAYER_START.x, PLAYER_START.y);
    this.m_players.push(player);
  }

  /** The boss has a random role. It can be the same as the player's. */
  private initBoss(): void {
    const roles = TableMgr.inst.sys_AnnoRole.getArr();
    this.m_enemyRoleData = roles[Utils.MakeRandomInt(roles.length)] ?? this.m_roleData;
    const boss = new AnnoyingBossAI(this.m_wallRect, this.m_enemyRoleData, this.m_players);
    this.m_enemys.push(this.addActor(boss, BOSS_START.x, BOSS_START.y));
    this.makeDistinguishableFromPlayer(boss);
  }

  /** A fighter has summoned a partner, who has the same role. */
  private createPartner(x: number, y: number, camp: AnnoyingCamp): void {
    const isPlayersPartner = camp === AnnoyingCamp.My;
    const role = isPlayersPartner ? this.m_roleData : this.m_enemyRoleData;
    const allies = isPlayersPartner ? this.m_players : this.m_enemys;
    const opponents = isPlayersPartner ? this.m_enemys : this.m_players;
    const partner = new AnnoyingFighter(this.m_wallRect, role, opponents, camp);
    allies.push(this.addActor(partner, x, y));
    this.makeDistinguishableFromPlayer(partner);
    SoundMgr.instance.playSound('Razorora/friend');
  }

  /** Draws a fighter beside the player if they would overlap. An enemy with the same role gets another colour. */
  private makeDistinguishableFromPlayer(actor: AnnoyingActor): void {
    actor.owner.addScript(
      new AvoidHeroOverlap(this.player.owner, FIGHTER_OVERLAP_OFFSET_SHARE, OVERLAP_OFFSET_Y_PX),
    );
    const hasPlayersRole = actor.camp === AnnoyingCamp.Enemy && actor.m_roleData === this.m_roleData;
    if (hasPlayersRole) actor.tint = SAME_ROLE_TINT;
  }

  private addActor<Actor extends AnnoyingActor>(actor: Actor, x: number, y: number): Actor {
    return this.owner.addChild(Role.createInstance().moveTo(x, y)).addScript(actor);
  }

  // ---- The end of the fight

  /**
   * An enemy or a partner of the player has no hit points left. The player wins when no enemy remains. `update` handles
   * the player's own death.
   */
  private onRoleDie(camp: AnnoyingCamp, actor: AnnoyingFighter): void {
    const team = camp === AnnoyingCamp.My ? this.m_players : this.m_enemys;
    const wasInFight = remove(team, actor);
    if (wasInFight) {
      leaveCorpse(this.owner, actor);
      actor.Destroy();
    }
    if (this.m_enemys.length === 0) this.endFight(true);
  }

  /** The player has won, or has no hit points left. After a defeat, the fight may go on: see `onRelife`. */
  private endFight(isWon: boolean): void {
    if (this.isOver) return;
    this.isOver = true;
    this.player.endFight(isWon);
    SoundMgr.instance.playSound('Razorora/ko');
    this.onEnd(isWon);
  }

  /** The player has watched a video to be revived. Enemies keep their remaining hit points. */
  private onRelife(): void {
    this.isOver = false;
    this.player.revive();
  }
}
