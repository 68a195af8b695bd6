import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { AnnoRole, AnnoSkill } from '#core/rows/razorora';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Utils } from '#core/Utils';
import { Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { remove } from '#savedata/lists';
import { Tremor } from '#shell/effects/Tremor';
import type { Box } from '#shell/map/boxes';
import { areasOf } from '#shell/map/boxes';
import { follow } from '#shell/map/follow';
import type { Component } from '#toolkit';
import { AnnoyingCamp, AnnoyingSkillType } from '../kinds.ts';
import type { HpBar } from '../ui/GameAnnoying.gen.ts';
import { Explosion, Role, Skill } from '../ui/GameAnnoying.gen.ts';
import type { AnnoyingActor } from './AnnoyingActor.ts';
import { AnnoyingBossAI } from './AnnoyingBossAI.ts';
import { AnnoyingExplosion } from './AnnoyingExplosion.ts';
import { AnnoyingFighter } from './AnnoyingFighter.ts';
import { AnnoyingPlayer } from './AnnoyingPlayer.ts';
import { AnnoyingSkillObject } from './AnnoyingSkillObject.ts';
import type { Harm } from './Harm.ts';
import { leaveFallen } from './leaveFallen.ts';

const PLAYER = { x: 500, y: 200 } as const;
const BOSS = { x: 2300, y: 200 } as const;

/** Pixels of the first step back for each point of damage. */
const PUSH = 1 / 4;
/** Milliseconds for which everybody stops, for each point; what hurts less stops nobody. */
const STOP_MS = 3;
const LEAST_STOP = 12;

/** In reach of a blow, or nearly. */
const NEAR = 220;

/** What hurts so much shakes the ring; what hurts twice as much does so as hard as anything can. */
const SHAKES = 28;

/** The referee, on the map of one fight: who is there, what flies about, who is hit, and who has won. */
export class Fight extends Script<Component> {
  player!: AnnoyingPlayer;
  // The lists are shared with those who fight: they are changed, never replaced.
  readonly m_players: AnnoyingActor[] = [];
  readonly m_enemys: AnnoyingActor[] = [];
  readonly m_skillScs: AnnoyingSkillObject[] = [];
  readonly m_explosions: AnnoyingExplosion[] = [];
  private m_wallRect: readonly Box[] = [];
  private m_enemyRoleData!: AnnoRole;
  private m_skillIndex = 0;
  private readonly tremor = new Tremor();
  /** Nobody is hurt any more: there is one end only. */
  private isOver = false;

  constructor(
    private readonly m_roleData: AnnoRole,
    private readonly m_hpBar: HpBar,
    private readonly onEnd: (isWon: boolean) => void,
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_CREATE_SKILL1, this, this.onCreateSkill);
    EventBus.On(EventNames.MVC_CREATE_EXPLOSION, this, this.createExplosion);
    EventBus.On(EventNames.MVC_DEL_SKILL, this, (object) => remove(this.m_skillScs, object));
    EventBus.On(EventNames.MVC_REMOVE_EXPLOSION, this, (explosion) => remove(this.m_explosions, explosion));
    EventBus.On(EventNames.MVC_ROLE_DIE, this, this.onRoleDie);
    EventBus.On(EventNames.MVC_ROLE_RELIFE, this, this.onRelife);
    this.m_wallRect = areasOf(this.owner, 'wall');
    this.initPlayer();
    this.initBoss();
  }

  override update(): void {
    const { parent } = this.owner;
    if (parent) {
      follow(parent, this.player.owner);
      this.tremor.shake(parent);
    }
    if (this.isOver) return;
    for (const object of [...this.m_skillScs]) if (!object.IsDestroyed) this.checkSkill(object);
    for (const explosion of [...this.m_explosions]) this.checkExplosion(explosion);
    if (this.m_hpBar.value <= 0) this.end(false);
  }

  /** Whether a newcomer stands before his first enemy and has not struck him yet. */
  get awaitsFirstBlow(): boolean {
    const [boss] = this.m_enemys;
    const isNew = GameData.inst.cmCoin === 0 && !this.isOver;
    return (
      isNew && !!boss && boss.m_hpBar.value === boss.m_hpBar.max && Math.abs(boss.X - this.player.X) < NEAR
    );
  }

  // ---- Who comes into the ring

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
  }

  private createPartner(x: number, y: number, camp: AnnoyingCamp): void {
    const isMine = camp === AnnoyingCamp.My;
    const role = isMine ? this.m_roleData : this.m_enemyRoleData;
    const partner = new AnnoyingFighter(this.m_wallRect, role, this.foesOf(camp), camp);
    const friends = isMine ? this.m_players : this.m_enemys;
    friends.push(this.enter(partner, x, y));
    SoundMgr.instance.playSound('Razorora/friend');
  }

  private enter<Who extends AnnoyingActor>(who: Who, x: number, y: number): Who {
    return this.owner.addChild(Role.createInstance().moveTo(x, y)).addScript(who);
  }

  private foesOf(camp: AnnoyingCamp): readonly AnnoyingActor[] {
    return camp === AnnoyingCamp.My ? this.m_enemys : this.m_players;
  }

  // ---- What they cast

  private onCreateSkill(skill: AnnoSkill, x: number, y: number, camp: AnnoyingCamp, direction: 1 | -1): void {
    if (skill.Type === AnnoyingSkillType.SkillType9) this.createPartner(x, y, camp);
    else if (skill.Type === AnnoyingSkillType.SkillType6) this.createExplosion(skill, x, y, camp);
    else {
      const view = this.owner.addChild(Skill.createInstance().moveTo(x, y));
      const object = new AnnoyingSkillObject(skill, camp, direction, ++this.m_skillIndex);
      this.m_skillScs.push(view.addScript(object));
    }
  }

  private createExplosion(skill: AnnoSkill, x: number, y: number, camp: AnnoyingCamp): void {
    const view = this.owner.addChild(Explosion.createInstance().moveTo(x, y));
    this.m_explosions.push(view.addScript(new AnnoyingExplosion(skill, camp, ++this.m_skillIndex)));
  }

  // ---- Who is hit. Whoever falls leaves his list while it is walked

  private checkSkill(object: AnnoyingSkillObject): void {
    for (const actor of [...this.foesOf(object.Camp)])
      if (object.checkCollision(actor.Rect)) this.touch(object, actor);
  }

  private checkExplosion(explosion: AnnoyingExplosion): void {
    for (const actor of [...this.foesOf(explosion.Camp)])
      if (explosion.checkCollision(actor.Rect)) this.hit(explosion, actor, actor.X - explosion.owner.x);
  }

  private touch(object: AnnoyingSkillObject, actor: AnnoyingActor): void {
    const { SkillData, Camp, direction } = object;
    switch (SkillData.Type) {
      case AnnoyingSkillType.SkillType1:
        this.createExplosion(SkillData, actor.X, actor.Y - actor.H / 2, Camp);
        object.Destroy();
        break;
      case AnnoyingSkillType.SkillType2:
        if (this.hit(object, actor, direction)) object.Destroy();
        break;
      case AnnoyingSkillType.SkillType7:
        // Only its explosion hurts.
        break;
      case AnnoyingSkillType.SkillType8:
        object.Destroy();
        EventBus.Send(EventNames.MVC_TJ_HK);
        break;
      case AnnoyingSkillType.SkillType5:
        this.hit(object, actor, actor.X - object.owner.x);
        break;
      default:
        this.hit(object, actor, direction);
    }
  }

  private hit({ SkillIndex, ATK }: Harm<Component>, actor: AnnoyingActor, side: number): boolean {
    if (!actor.beAtk(SkillIndex, ATK, Math.sign(side) * ATK * PUSH)) return false;
    if (ATK >= LEAST_STOP)
      for (const each of [...this.m_players, ...this.m_enemys]) each.freeze(ATK * STOP_MS);
    if (ATK >= SHAKES) this.tremor.begin(ATK / SHAKES / 2);
    return true;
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
