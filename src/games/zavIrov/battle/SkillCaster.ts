import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import { Utils } from '#core/Utils';
import { gameClock, Script, Tween } from '#engine';
import type { Component } from '#toolkit';
import { xxAimRange } from '../constants.ts';
import { findXianSkill } from '../skills.ts';
import type { Battlefield } from './Battlefield.ts';
import { ZavIrovSkillScript } from './ZavIrovSkillScript.ts';

/** One use of a skill. The mana for it is already spent. */
interface Cast {
  readonly skill: number;
  readonly attack: number;
  readonly level: number;
  /** Direction of the nearest enemy in range; 0 if there is none. */
  readonly radians: number;
}

const PAIR_DELAY_MS = 300;
const SWORD_SWEEP = { swords: 20, intervalMs: 100, stepRadians: -0.4 } as const;
const SWORD_CIRCLE = { swords: 8, circlingMs: 3000 } as const;
/** The swords first spread out vertically, then fly off one by one. */
const SWORD_FAN = {
  swords: 6,
  spacingPx: 10,
  spreadDelayMs: 200,
  spreadDurationMs: 300,
  launchDelayMs: 550,
  launchIntervalMs: 200,
} as const;

/** Creates the flying swords when the player uses a skill. Add this script to the map layer of the battle. */
export class SkillCaster extends Script<Component> {
  constructor(private readonly battlefield: Battlefield) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_CREATE_SKILL, this, this.onCreateSkill);
  }

  private onCreateSkill(skill: number, attack: number, level: number): void {
    const { target } = this;
    const { player } = this.battlefield;
    const radians = target ? Utils.GetAngle(target.x, target.y, player.x, player.y) : 0;
    const cast: Cast = { skill, attack, level, radians };
    if (skill === 1) this.createSword(cast, target ?? this.playerMiddle);
    else if (skill === 2) this.firePair(cast);
    else if (skill === 3) this.fireSweep(cast);
    else if (skill === 4) this.fireCircle(cast);
    else if (skill === 5) this.fireFan(cast);
    else this.createSword(cast, this.playerMiddle);
    SoundMgr.instance.playSound(skill <= 2 ? 'ZavIrov/sk2' : 'ZavIrov/sk1');
  }

  private get playerMiddle(): PointData {
    const { x, y, height } = this.battlefield.player;
    return { x, y: y - height / 2 };
  }

  /** The nearest enemy in range. */
  private get target(): PointData | null {
    const { player, enemys } = this.battlefield;
    const distanceTo = ({ x, y }: PointData) => Utils.GetDistance(x, y, player.x, player.y);
    const enemiesInRange = enemys.filter((enemy) => distanceTo(enemy) < xxAimRange);
    return enemiesInRange.sort((a, b) => distanceTo(a) - distanceTo(b))[0] ?? null;
  }

  private createSword(cast: Cast, { x, y }: PointData, radians = cast.radians): ZavIrovSkillScript | null {
    const { layer, player, skills } = this.battlefield;
    const row = findXianSkill(cast.skill, cast.level);
    const view = row && ZavIrovSkillScript.createView(cast.skill);
    if (!view) return null;
    layer.addChild(view.moveTo(x, y));
    const script = view.addScript(new ZavIrovSkillScript(radians, row, cast.attack, player));
    skills.push(script);
    return script;
  }

  private firePair(cast: Cast): void {
    for (const ms of [0, PAIR_DELAY_MS]) this.runAfter(ms, () => this.createSword(cast, this.playerMiddle));
  }

  /** Swords fly in all directions, one after the other, from the position where the player used the skill. */
  private fireSweep(cast: Cast): void {
    const start = this.playerMiddle;
    for (let i = 0; i < SWORD_SWEEP.swords; i++) {
      this.runAfter(i * SWORD_SWEEP.intervalMs, () =>
        this.createSword(cast, start, i * SWORD_SWEEP.stepRadians),
      );
    }
  }

  private fireCircle(cast: Cast): void {
    const { swords, circlingMs } = SWORD_CIRCLE;
    for (let i = 0; i < swords; i++)
      this.runAfter((i * circlingMs) / swords, () => this.createSword(cast, this.playerMiddle, 0));
  }

  private fireFan(cast: Cast): void {
    for (let i = 0; i < SWORD_FAN.swords; i++) {
      const sword = this.createSword(cast, this.playerMiddle);
      if (!sword) return;
      const y = sword.owner.y + (i % 2 ? -1 : 1) * SWORD_FAN.spacingPx * i;
      Tween.to(sword.owner, { y }, SWORD_FAN.spreadDurationMs, { delay: SWORD_FAN.spreadDelayMs });
      this.runAfter(SWORD_FAN.launchDelayMs + i * SWORD_FAN.launchIntervalMs, () => sword.launch());
    }
  }

  private runAfter(ms: number, action: () => void): void {
    if (ms) gameClock.once(ms, this, action);
    else action();
  }
}
