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
import { areasNamed } from '#shell/map/boxes';
import { scrollMapTo } from '#shell/map/scrollMapTo';
import type { Component } from '#toolkit';
import { AnnoyingCamp, AnnoyingSkillType } from '../kinds.ts';
import type { HpBar } from '../ui/GameAnnoying.gen.ts';
import { Role } from '../ui/GameAnnoying.gen.ts';
import type { AnnoyingActor } from './AnnoyingActor.ts';
import { AnnoyingBossAI } from './AnnoyingBossAI.ts';
import { AnnoyingFighter } from './AnnoyingFighter.ts';
import { AnnoyingPlayer } from './AnnoyingPlayer.ts';
import { Harms } from './Harms.ts';
import { leaveFallen } from './leaveFallen.ts';

const PLAYER = { x: 500, y: 200 } as const;
const BOSS = { x: 2300, y: 200 } as const;

/** Whoever fights his own like is told from him by a colour over all of his own. */
const TWIN_TINT = 0xa2a8ff;

/** Whoever stands at a post is seen beside the stick. */
const FRINGE = { side: 70 } as const;

/** Fists, blades and horns reach far out of a body: so much of both widths keeps two faces apart. */
const ASIDE = 0.6;
/** A second one there is seen before the first, with a life of his own, and still on the board that carries both. */
const FORWARD_PX = 20;

/** In reach of a blow, or nearly. */
const NEAR = 220;

/** The referee, on the map of one fight: who is there, who falls, and who has won. */
export class Fight extends Script<Component> {
  player!: AnnoyingPlayer;
  // The lists are shared with those who fight: they are changed, never replaced.
  readonly m_players: AnnoyingActor[] = [];
  readonly m_enemys: AnnoyingActor[] = [];
  private m_wallRect: readonly Box[] = [];
  private m_enemyRoleData!: AnnoRole;
  private readonly harms = new Harms(this.m_players, this.m_enemys);
  /** Nobody is hurt any more: there is one end only. */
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
    this.m_wallRect = areasNamed(this.owner, 'wall');
    this.owner.addScript(this.harms);
    this.initPlayer();
    this.initBoss();
  }

  override update(): void {
    const { parent } = this.owner;
    if (parent) {
      scrollMapTo(parent, this.player.owner, FRINGE);
      this.harms.tremor.shake(parent);
    }
    if (this.isOver) return;
    this.harms.checkSkill();
    this.harms.checkExplosion();
    if (this.m_hpBar.value <= 0) this.end(false);
  }

  /** Whether somebody who has never won has his enemy before him. */
  get isLesson(): boolean {
    const [boss] = this.m_enemys;
    const isNew = GameData.inst.cmCoin === 0 && !this.isOver;
    return isNew && !!boss && Math.abs(boss.X - this.player.X) < NEAR;
  }

  // ---- Who comes into the ring

  private onCreateSkill(skill: AnnoSkill, x: number, y: number, camp: AnnoyingCamp, direction: 1 | -1): void {
    if (skill.Type === AnnoyingSkillType.SkillType9) this.createPartner(x, y, camp);
    else this.harms.create(skill, x, y, camp, direction);
  }

  private initPlayer(): void {
    const player = new AnnoyingPlayer(this.m_wallRect, this.m_roleData, this.m_hpBar);
    this.player = this.enter(player, PLAYER.x, PLAYER.y);
    this.m_players.push(player);
  }

  /** Any role may be the boss, the player's own too. */
  private initBoss(): void {
    const roles = TableMgr.inst.sys_AnnoRole.getArr();
    this.m_enemyRoleData = roles[Utils.MakeRandomInt(roles.length)] ?? this.m_roleData;
    const boss = new AnnoyingBossAI(this.m_wallRect, this.m_enemyRoleData, this.m_players);
    this.m_enemys.push(this.enter(boss, BOSS.x, BOSS.y));
    this.setApart(boss);
  }

  private createPartner(x: number, y: number, camp: AnnoyingCamp): void {
    const isMine = camp === AnnoyingCamp.My;
    const role = isMine ? this.m_roleData : this.m_enemyRoleData;
    const [friends, foes] = isMine ? [this.m_players, this.m_enemys] : [this.m_enemys, this.m_players];
    const partner = new AnnoyingFighter(this.m_wallRect, role, foes, camp);
    friends.push(this.enter(partner, x, y));
    this.setApart(partner);
    SoundMgr.instance.playSound('Razorora/friend');
  }

  /** The player would hide whoever stands where he stands, and is not to be taken for his enemy. */
  private setApart(actor: AnnoyingActor): void {
    actor.owner.addScript(new AvoidHeroOverlap(this.player.owner, ASIDE, FORWARD_PX));
    const isTwin = actor.camp === AnnoyingCamp.Enemy && actor.m_roleData === this.m_roleData;
    if (isTwin) actor.tint = TWIN_TINT;
  }

  private enter<Who extends AnnoyingActor>(who: Who, x: number, y: number): Who {
    return this.owner.addChild(Role.createInstance().moveTo(x, y)).addScript(who);
  }

  // ---- The end

  private onRoleDie(camp: AnnoyingCamp, actor: AnnoyingFighter): void {
    const side = camp === AnnoyingCamp.My ? this.m_players : this.m_enemys;
    if (remove(side, actor)) {
      leaveFallen(this.owner, actor);
      actor.Destroy();
    }
    if (this.m_enemys.length === 0) this.end(true);
  }

  private end(isWon: boolean): void {
    if (this.isOver) return;
    this.isOver = true;
    this.player.endFight(isWon);
    SoundMgr.instance.playSound('Razorora/ko');
    this.onEnd(isWon);
  }

  /** All else is as it was. */
  private onRelife(): void {
    this.isOver = false;
    this.player.standUp();
  }
}
