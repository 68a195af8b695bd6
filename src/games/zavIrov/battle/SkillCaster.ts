import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import { gameClock, Script, Tween } from '#engine';
import type { Component } from '#toolkit';
import { findXianSkill, SwordSkill } from '../skills.ts';
import type { Battlefield } from './Battlefield.ts';
import { nearestEnemyInRange } from './Battlefield.ts';
import { ZavIrovSkillScript } from './ZavIrovSkillScript.ts';

/** One use of a skill. The mana for it is already spent. */
interface SkillCast {
  readonly skillNumber: number;
  readonly attack: number;
  readonly level: number;
  /** The nearest enemy in range. */
  readonly target: PointData | null;
  /** Direction of the target in radians; 0 if there is none. */
  readonly targetAngle: number;
}

const SECOND_SWORD_DELAY_MS = 300;
const SWORD_SWEEP = { swordCount: 20, intervalMs: 100, stepRadians: -0.4 } as const;
const SWORD_CIRCLE = { swordCount: 8, circlingMs: 3000 } as const;
const SWORD_FAN = {
  swordCount: 6,
  spacingPx: 10,
  spreadDelayMs: 200,
  spreadDurationMs: 300,
  launchDelayMs: 550,
  launchIntervalMs: 200,
} as const;

/** Creates the flying swords when the player uses a skill. Add this script to the map layer of the battle. */
export class SkillCaster extends Script<Component> {
  private readonly fireSwordsBySkill: Readonly<Record<number, (cast: SkillCast) => void>> = {
    [SwordSkill.FallingSword]: (cast) => this.createSword(cast, cast.target ?? this.playerMiddle),
    [SwordSkill.SwordPair]: (cast) => this.fireSwordPair(cast),
    [SwordSkill.SwordSweep]: (cast) => this.fireSwordSweep(cast),
    [SwordSkill.SwordCircle]: (cast) => this.fireSwordCircle(cast),
    [SwordSkill.SwordFan]: (cast) => this.fireSwordFan(cast),
  };

  constructor(private readonly battlefield: Battlefield) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_CREATE_SKILL, this, this.onCreateSkill);
  }

  /** The player has used a skill. It is aimed at the nearest enemy. */
  private onCreateSkill(skillNumber: number, attack: number, level: number): void {
    const { player } = this.battlefield;
    const target = nearestEnemyInRange(this.battlefield);
    const targetAngle = target ? Utils.GetAngle(target.x, target.y, player.x, player.y) : 0;
    const cast: SkillCast = { skillNumber, attack, level, target, targetAngle };
    const fireSingleSword = () => this.createSword(cast, this.playerMiddle);
    const fireSwords = this.fireSwordsBySkill[skillNumber] ?? fireSingleSword;
    fireSwords(cast);
    // The first two skills sound like real swords.
    const soundsLikeMagic = skillNumber > SwordSkill.SwordPair;
    SoundMgr.instance.playSound(soundsLikeMagic ? 'ZavIrov/sk1' : 'ZavIrov/sk2');
  }

  private get playerMiddle(): PointData {
    const { x, y, height } = this.battlefield.player;
    return { x, y: y - height / 2 };
  }

  /** Returns null if the skill has no sword, or doesn't exist at this level. */
  private createSword(cast: SkillCast, at: PointData, angle = cast.targetAngle): ZavIrovSkillScript | null {
    const { layer, player, swords } = this.battlefield;
    const skillRow = findXianSkill(cast.skillNumber, cast.level);
    if (!skillRow) return null;
    const swordView = ZavIrovSkillScript.createView(cast.skillNumber);
    if (!swordView) return null;
    layer.addChild(swordView.moveTo(at.x, at.y));
    const sword = swordView.addScript(new ZavIrovSkillScript(angle, skillRow, cast.attack, player));
    swords.push(sword);
    return sword;
  }

  private fireSwordPair(cast: SkillCast): void {
    const fireOne = () => this.createSword(cast, this.playerMiddle);
    fireOne();
    gameClock.once(SECOND_SWORD_DELAY_MS, this, fireOne);
  }

  /** Swords fly in all directions, one after the other, from the position where the player used the skill. */
  private fireSwordSweep(cast: SkillCast): void {
    const start = this.playerMiddle;
    for (let i = 0; i < SWORD_SWEEP.swordCount; i++) {
      const direction = i * SWORD_SWEEP.stepRadians;
      this.runAfterDelay(i * SWORD_SWEEP.intervalMs, () => this.createSword(cast, start, direction));
    }
  }

  /** Swords appear one after the other, so that they are spread evenly around the player. */
  private fireSwordCircle(cast: SkillCast): void {
    const { swordCount, circlingMs } = SWORD_CIRCLE;
    for (let i = 0; i < swordCount; i++) {
      const delayMs = (i * circlingMs) / swordCount;
      this.runAfterDelay(delayMs, () => this.createSword(cast, this.playerMiddle, 0));
    }
  }

  /** Swords appear together, spread out above and below the player, and fly off one by one. */
  private fireSwordFan(cast: SkillCast): void {
    for (let i = 0; i < SWORD_FAN.swordCount; i++) {
      const sword = this.createSword(cast, this.playerMiddle);
      if (!sword) return;
      const verticalDirection = i % 2 === 0 ? 1 : -1;
      const y = sword.owner.y + verticalDirection * SWORD_FAN.spacingPx * i;
      Tween.to(sword.owner, { y }, SWORD_FAN.spreadDurationMs, { delay: SWORD_FAN.spreadDelayMs });
      const launchDelayMs = SWORD_FAN.launchDelayMs + i * SWORD_FAN.launchIntervalMs;
      gameClock.once(launchDelayMs, this, () => sword.launch());
    }
  }

  /** Runs an action after a delay, or immediately if there is none. */
  private runAfterDelay(delayMs: number, action: () => void): void {
    if (delayMs) gameClock.once(delayMs, this, action);
    else action();
  }
}
