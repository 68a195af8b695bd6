/*
 * Turns the fighter's moves into damage areas, which are sent out as events, together with sounds,
 * effects and trembling. All moves end in `hit`, which counts the foes that report being struck
 * while its event is being handled. `learn` must run before the first blow, since the strength is
 * 0 until then.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { Box } from '#engine';
import { gameClock, Script } from '#engine';
import { amountOf, DuVuAttrKind, learnt } from '../attributes.ts';
import { DuVuEvents } from '../DuVuEvents.ts';
import type { DuVuPlayer } from '../ui/GameDuVu.gen.ts';
import type { DuVuSkillType } from './acts.ts';
import { reachOf, stances } from './acts.ts';
import { facingOf } from './Steps.ts';
import { showBlow, showQuake } from './showBlow.ts';

const STROKE_PX = 100;
/**
 * The full side of the square around the fighter, not a radius.
 */
const AROUND_PX = 150;
/**
 * All four hits together deal 4 * 0.4 = 1.6 times the strength, within 300 ms.
 */
const WHIRL = { hits: 4, everyMs: 100, part: 0.4 } as const;
/** Levels of a charge, the first one included. */
const LEVELS = 5;

/** What the fighter's staff hits, how hard, and how the ground takes it. */
export class Blows extends Script<DuVuPlayer> {
  private strength = 0;
  /** How many foes the blow that is landing has hurt. */
  private struck = 0;

  override awake(): void {
    EventBus.On(DuVuEvents.MVC_DUVU_STRUCK, this, () => this.struck++);
  }

  /**
   * The strength is kept until the next call, so a later upgrade counts only after that.
   */
  learn(): void {
    this.strength = amountOf(DuVuAttrKind.Atk);
  }

  blow(): void {
    this.hitAhead(this.strength, STROKE_PX, STROKE_PX);
  }

  /**
   * `left` counts down from 4 to 1. Each hit uses the place where the fighter is at that moment.
   */
  whirl(left: number = WHIRL.hits): void {
    this.hitAround(this.strength * WHIRL.part);
    if (left > 1) gameClock.once(WHIRL.everyMs, this, this.whirl, [left - 1]);
  }

  /** The staff comes down beside him at once: it hurts when the button is pressed. */
  quake(): void {
    const { owner } = this;
    if (owner.parent) showQuake(owner.parent, owner, AROUND_PX);
    this.hitAround(this.strength);
    EventBus.Send(DuVuEvents.MVC_DUVU_TREMBLE, [1 / LEVELS]);
  }

  /** The charged blow. */
  smash(stance: DuVuSkillType, level: number): void {
    const { owner } = this;
    // Without a learnt row both factors are 1. With strength 10, level 2 then deals 10 * (1 + 2) =
    // 30 and trembles with 0.6, or 0.3 if nobody was hurt.
    const { Atk = 1, AtkRate = 1 } = learnt(stances[stance].kind) ?? {};
    const { width, height } = reachOf(stance, level);
    if (owner.parent) showBlow(owner.parent, owner, stance, width);
    this.hitAhead(this.strength * Atk * AtkRate * (1 + level), width, height);
    SoundMgr.instance.playSound('DuVu/zhonggun');
    const weight = (level + 1) / LEVELS;
    EventBus.Send(DuVuEvents.MVC_DUVU_TREMBLE, [this.struck > 0 ? weight : weight / 2]);
  }

  /**
   * The area starts at the fighter's x and extends upwards from his y. At (500, 400), a blow to
   * the left covers x 400 to 500 and y 300 to 400.
   */
  private hitAhead(damage: number, width: number, height: number): void {
    const { x, y } = this.owner;
    this.hit(damage, { x: facingOf(this.owner) > 0 ? x : x - width, y: y - height, width, height });
  }

  private hitAround(damage: number): void {
    const { x, y } = this.owner;
    const half = AROUND_PX / 2;
    this.hit(damage, { x: x - half, y: y - half, width: AROUND_PX, height: AROUND_PX });
  }

  /**
   * The counter must be reset before sending, and `smash` reads it right afterwards, so only foes
   * reported during `Send` count.
   */
  private hit(damage: number, area: Box): void {
    this.struck = 0;
    EventBus.Send(EventNames.MVC_CREATE_BULLET, [true, damage, area]);
    if (this.struck > 0) SoundMgr.instance.playSound('DuVu/mingzhong');
  }
}
