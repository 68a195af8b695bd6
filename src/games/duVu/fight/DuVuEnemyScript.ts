import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Box } from '#engine';
import { Script, Tween } from '#engine';
import { GameData } from '#savedata/GameData';
import { Figure } from '#shell/Figure';
import { overlap } from '#shell/map/boxes';
import { DuVuEvents } from '../DuVuEvents.ts';
import type { DuVuBoss, DuVuEnemy, DuVuPlayer } from '../ui/GameDuVu.gen.ts';
import { holdPose } from './holdPose.ts';
import { showLife } from './showLife.ts';
import { walkAround } from './walkAround.ts';

/** Pixels a step. */
const SPEED = 2;
/** From here on a foe of the map comes; those of a wave come from anywhere. */
const SIGHT_PX = 500;
const MELEE_PX = 50;
/** Who stands a row further down is drawn over the others; the fallen lie beneath them all. */
const ROW_PX = 12;
/** The fallen are gone before they heap up around the fighter. */
const FADE_MS = 600;
/** What a spell holds turns pale. */
const HELD_TINT = 0x9fc4ff;

enum DuVuEnemyAct {
  Idle = 'daiji',
  Move = 'yidong',
  Atk = 'gongji',
  BeAtk = 'shouji',
  Die = 'siwang',
}

type Look = readonly [figure: string, skin: string];

/** What one kind of foe has other than the next. */
export interface FoeKind {
  /** One of them each, by its file and its skin. */
  readonly looks: readonly [Look, ...Look[]];
  readonly hp: number;
  readonly atk: number;
  /** Between two strikes, in milliseconds. */
  readonly cooldown: number;
  /** Coins, and as much experience. */
  readonly worth: number;
  /** Whether a hit stops it in its walk. */
  readonly flinches: boolean;
}

const FOLLOWER: FoeKind = {
  looks: [
    ['DuVu/xiaoyao1', 'goblin'],
    ['DuVu/xiaoyao2', 'ox'],
    ['DuVu/xiaoyao1', 'ape'],
    ['DuVu/xiaoyao2', 'pig'],
  ],
  hp: 100,
  atk: 10,
  cooldown: 1500,
  worth: 10,
  flinches: true,
};

/** Comes near, strikes, and pays when it falls. */
export class DuVuEnemyScript extends Script<DuVuEnemy | DuVuBoss> {
  private readonly figure: Figure;
  private readonly speed = { x: 0, y: 0 };
  protected untilStrikeMs: number;
  private heldMs = 0;
  /** What must be seen to its end before anything else: a strike, or a start at being hit. */
  private busyWith: DuVuEnemyAct | null = null;

  constructor(
    private readonly walls: readonly Box[],
    private readonly player: DuVuPlayer,
    /** Of a wave of the arena. */
    private readonly isOfWave: boolean,
    protected readonly kind: FoeKind = FOLLOWER,
  ) {
    super();
    const { looks, cooldown } = kind;
    const [figure, skin] = looks[Math.floor(Math.random() * looks.length)] ?? looks[0];
    this.figure = new Figure(figure);
    this.figure.skin = skin;
    this.untilStrikeMs = cooldown;
  }

  override awake(): void {
    const { m_hpBar, m_sk } = this.owner;
    m_hpBar.max = this.kind.hp;
    m_hpBar.value = this.kind.hp;
    m_sk.addChild(this.figure);
    this.turn(this.player.x - this.owner.x);
    EventBus.On(EventNames.MVC_CREATE_BULLET, this, this.onBullet);
    EventBus.On(EventNames.MVC_USE_SKILL_SUCCESS, this, this.onStun);
  }

  override update(ms: number): void {
    // It decides nothing before it can be seen.
    if (!this.figure.skeleton) return;
    this.updateAi(ms);
    if (this.isHeld) this.stayHeld(ms);
    const { x, y } = this.speed;
    const moves = x !== 0 || y !== 0;
    if (moves) walkAround(this.owner, this.speed, this.walls);
    this.owner.zIndex = Math.floor(this.owner.drawnY / ROW_PX);
    if (!this.busyWith) this.figure.play(moves ? DuVuEnemyAct.Move : DuVuEnemyAct.Idle);
  }

  // ---- What it wants

  private updateAi(ms: number): void {
    this.untilStrikeMs -= ms;
    const { owner, player, speed } = this;
    const [dx, dy] = [player.x - owner.x, player.y - owner.y];
    const distance = Math.hypot(dx, dy);
    if (distance <= MELEE_PX) {
      speed.x = 0;
      speed.y = 0;
      if (this.untilStrikeMs <= 0) this.strike();
    } else if (distance < SIGHT_PX || this.isOfWave) {
      speed.x = (dx / distance) * SPEED;
      speed.y = (dy / distance) * SPEED;
      this.turn(dx);
    }
  }

  /** Somebody straight above or below is no reason to turn. */
  private turn(dx: number): void {
    if (Math.abs(dx) > 1) this.figure.scaleX = Math.sign(dx);
  }

  protected get isHeld(): boolean {
    return this.heldMs > 0;
  }

  protected strike(): void {
    if (!this.isHeld) this.act(DuVuEnemyAct.Atk, () => this.hurt());
  }

  private act(act: DuVuEnemyAct, atItsEnd: () => void = () => {}): void {
    if (this.busyWith) return;
    this.busyWith = act;
    this.figure.play(act, false, () => {
      this.busyWith = null;
      atItsEnd();
    });
  }

  /** Whoever stands before it when its weapon has come down. */
  private hurt(): void {
    this.untilStrikeMs = this.kind.cooldown;
    const { x, y, width, height } = this.owner;
    const area: Box = { x: this.figure.scaleX > 0 ? x : x - width, y: y - height, width, height };
    EventBus.Send(EventNames.MVC_CREATE_BULLET, [false, this.kind.atk, area]);
  }

  // ---- What is done to it

  private onBullet(isFromPlayer: boolean, damage: number, area: Box): void {
    const { owner } = this;
    if (!isFromPlayer || !overlap(area, owner.boundsInParent())) return;
    owner.m_hpBar.visible = true;
    owner.m_hpBar.value -= damage;
    owner.m_t0.play();
    showLife(owner.m_hpBar, damage, 'dealt', this.player);
    EventBus.Send(DuVuEvents.MVC_DUVU_STRUCK);
    if (owner.m_hpBar.value <= 0) {
      this.die();
      return;
    }
    if (this.busyWith !== DuVuEnemyAct.Atk) holdPose(this.figure);
    if (this.kind.flinches && !this.isHeld) this.act(DuVuEnemyAct.BeAtk);
  }

  protected die(): void {
    const { worth } = this.kind;
    GameData.inst.DuvuCoin += worth;
    GameData.inst.gameCoin += worth;
    this.leaveBody();
    EventBus.Send(EventNames.MVC_MALOADD_EXP, [worth]);
    this.owner.dispose();
  }

  /** What is seen of it falls where it was seen. */
  private leaveBody(): void {
    const { owner, figure } = this;
    owner.parent?.addChildAt(figure, 0).moveTo(owner.drawnX, owner.drawnY);
    figure.tint = 0xffffff;
    figure.playbackRate = 1;
    figure.play(DuVuEnemyAct.Die, false);
    Tween.to(figure, { alpha: 0 }, FADE_MS, { ease: 'quadIn', done: () => figure.dispose() });
  }

  private onStun(ms: number): void {
    this.heldMs = ms;
    this.figure.tint = HELD_TINT;
  }

  /** Only a strike that was under way goes on. */
  private stayHeld(ms: number): void {
    this.heldMs -= ms;
    this.speed.x = 0;
    this.speed.y = 0;
    const isFree = !this.isHeld;
    this.figure.playbackRate = isFree || this.busyWith ? 1 : 0;
    if (isFree) this.figure.tint = 0xffffff;
  }
}
