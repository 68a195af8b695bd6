/*
 * Answers the event that the player script sends once the mana is paid, and puts the swords of
 * that cast on the battle layer. The aim is taken once, at the moment of the cast. Attack and
 * level travel along in the cast, so swords that appear later keep their strength even if the
 * player levels up meanwhile. New swords join the list shared through the field, where the hit
 * checks find them.
 */
import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import { gameClock, Script, Tween } from '#engine';
import type { Component } from '#toolkit';
import { xxAimRange } from '../constants.ts';
import { findXianSkill } from '../skills.ts';
import type { Field } from './Field.ts';
import { ZavIrovSkillScript } from './ZavIrovSkillScript.ts';

/** A cast as it was paid for. */
interface Cast {
  readonly skill: number;
  readonly attack: number;
  readonly level: number;
  /** Where the nearest enemy was, or to the right. */
  readonly angle: number;
}

const PAIR_MS = 300;
/**
 * Sword i comes after i * 100 ms at i * -0.4 radians, so the last one (i = 19) starts after 1900
 * ms at -7.6, a little more than a full turn of about 6.28.
 */
const SWEEP = { swords: 20, everyMs: 100, radians: -0.4 } as const;
const CIRCLE = { swords: 8, roundMs: 3000 } as const;
/** They part above and below each other, then go off one by one. */
const FAN = { swords: 6, apart: 10, partAfterMs: 200, partMs: 300, firstMs: 550, everyMs: 200 } as const;

/** Turns casts into swords. Belongs to the layer on which one fights. */
export class Casts extends Script<Component> {
  constructor(private readonly field: Field) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_CREATE_SKILL, this, this.onCreateSkill);
  }

  private onCreateSkill(skill: number, attack: number, level: number): void {
    const { target } = this;
    const { player } = this.field;
    const angle = target ? Utils.GetAngle(target.x, target.y, player.x, player.y) : 0;
    const cast: Cast = { skill, attack, level, angle };
    if (skill === 1) this.make(cast, target ?? this.middle);
    else if (skill === 2) this.firePair(cast);
    else if (skill === 3) this.fireSweep(cast);
    else if (skill === 4) this.fireCircle(cast);
    else if (skill === 5) this.fireFan(cast);
    else this.make(cast, this.middle);
    SoundMgr.instance.playSound(skill <= 2 ? 'ZavIrov/sk2' : 'ZavIrov/sk1');
  }

  private get middle(): PointData {
    const { x, y, height } = this.field.player;
    return { x, y: y - height / 2 };
  }

  /** The enemy that is aimed at: the nearest one within reach. */
  private get target(): PointData | null {
    const { player, enemys } = this.field;
    const far = ({ x, y }: PointData) => Utils.GetDistance(x, y, player.x, player.y);
    // Filtering also makes a copy, so the sort below doesn't reorder the shared list of enemies.
    const inReach = enemys.filter((enemy) => far(enemy) < xxAimRange);
    return inReach.sort((a, b) => far(a) - far(b))[0] ?? null;
  }

  private make(cast: Cast, { x, y }: PointData, angle = cast.angle): ZavIrovSkillScript | null {
    const { layer, player, skills } = this.field;
    const row = findXianSkill(cast.skill, cast.level);
    const view = row && ZavIrovSkillScript.createView(cast.skill);
    if (!view) return null;
    layer.addChild(view.moveTo(x, y));
    const script = view.addScript(new ZavIrovSkillScript(angle, row, cast.attack, player));
    skills.push(script);
    return script;
  }

  private firePair(cast: Cast): void {
    // The angle stays that of the cast, but the middle is read when the timer fires, so the second
    // sword starts from where the player is 300 ms later.
    for (const ms of [0, PAIR_MS]) this.later(ms, () => this.make(cast, this.middle));
  }

  /** A sweep all around, from where the player stood. */
  private fireSweep(cast: Cast): void {
    const from = this.middle;
    for (let i = 0; i < SWEEP.swords; i++) {
      this.later(i * SWEEP.everyMs, () => this.make(cast, from, i * SWEEP.radians));
    }
  }

  private fireCircle(cast: Cast): void {
    const { swords, roundMs } = CIRCLE;
    // One sword every 3000 / 8 = 375 ms, the last after 2625 ms. Their angle is 0, whatever the
    // aim was.
    for (let i = 0; i < swords; i++)
      this.later((i * roundMs) / swords, () => this.make(cast, this.middle, 0));
  }

  private fireFan(cast: Cast): void {
    for (let i = 0; i < FAN.swords; i++) {
      const sword = this.make(cast, this.middle);
      if (!sword) return;
      // Sword 0 keeps its height, the others move by -10, +20, -30, +40 and -50. This ends after
      // 200 + 300 = 500 ms, before the first sword is set off at 550 ms.
      const y = sword.owner.y + (i % 2 ? -1 : 1) * FAN.apart * i;
      Tween.to(sword.owner, { y }, FAN.partMs, { delay: FAN.partAfterMs });
      this.later(FAN.firstMs + i * FAN.everyMs, () => sword.setOff());
    }
  }

  private later(ms: number, act: () => void): void {
    if (ms) gameClock.once(ms, this, act);
    else act();
  }
}
