import type { PointData } from 'pixi.js';
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { XianSkill } from '#core/rows/zavIrov';
import { gameClock, Script, Tween } from '#engine';
import { GameData } from '#savedata/GameData';
import { ZavIrovPlace } from '#savedata/parts/ZavIrov';
import type { Label } from '#toolkit';
import { xxAimRange } from '../constants.ts';
import { itemRowOf, pictureUrlOf } from '../items/items.ts';
import { SwordSkill } from '../skills.ts';
import * as ui from '../ui/GameZavIrov.gen.ts';
import { SWORD_Z_INDEX } from '../zIndexes.ts';

/** Skills whose swords fly at once. */
const FLIGHT_DURATIONS_MS: Readonly<Record<number, number>> = {
  [SwordSkill.SwordPair]: 500,
  [SwordSkill.SwordSweep]: 2000,
  [SwordSkill.BigSword]: 500,
};
const LAUNCH_DURATION_MS = 200;
const CIRCLING_DURATION_MS = 30_000;
/**
 * Swords start at the player's position. They are almost transparent at first, so that the player stays visible, and
 * become opaque within this share of the flight.
 */
const FLIGHT_START_ALPHA = 0.12;
const FADE_IN_FLIGHT_SHARE = 0.17;
/** Waiting swords are drawn this far in front of the player. */
const WAITING_SWORD_OFFSET_PX = 80;

const { Skill1: FallingSword, Skill4: CirclingSword } = ui;
/** Components of the swords, by skill number. */
const swordViewClasses: Readonly<Record<number, { createInstance(): Label }>> = {
  [SwordSkill.FallingSword]: FallingSword,
  [SwordSkill.SwordPair]: ui.Skill2,
  [SwordSkill.SwordSweep]: ui.Skill3,
  [SwordSkill.SwordCircle]: CirclingSword,
  [SwordSkill.SwordFan]: ui.SkillXXA,
  [SwordSkill.BigSword]: ui.Skill7,
};

/** One sword of a skill. It flies as its skill requires, and damages enemies with both ends. */
export class ZavIrovSkillScript extends Script<Label> {
  isOver = false;
  /** Damage per hit. */
  readonly Atk: number;
  private m_canAtk = true;

  constructor(
    private readonly m_angle: number,
    private readonly m_skillData: XianSkill,
    attack: number,
    private readonly player: ui.PlayerXX,
  ) {
    super();
    this.Atk = attack * m_skillData.Atk;
  }

  /** Creates the component of a sword. Returns null if the skill has none. */
  static createView(skillNumber: number): Label | null {
    return swordViewClasses[skillNumber]?.createInstance() ?? null;
  }

  get endOnKill(): boolean {
    return this.m_skillData.EndOnKill !== 0;
  }

  /** The two ends of the sword on the map, where it hits enemies. Empty while the sword can't hit. */
  get Point(): readonly PointData[] {
    const { owner, m_canAtk } = this;
    const { parent: layer, drawOffsetX } = owner;
    if (!m_canAtk || !layer) return [];
    // Just after `launch`, the sword is still drawn in front of its real position, so its real ends are behind the
    // drawn ones.
    const fromDrawnToRealEnd = { x: -drawOffsetX, y: 0 };
    return owner.childrenNamedLike('point').map((end) => end.convertPointTo(layer, fromDrawnToRealEnd));
  }

  /** One kind of sword falls from above, one circles around the player, and all others fly in a straight line. */
  override awake(): void {
    const { owner } = this;
    owner.zIndex = SWORD_Z_INDEX;
    this.showWeapon();
    if (owner instanceof FallingSword) {
      owner.m_t0.play({ done: () => this.hitGround() });
    } else if (owner instanceof CirclingSword) {
      gameClock.once(CIRCLING_DURATION_MS, this, this.markAsOver);
      this.followPlayer();
    } else {
      owner.rotation = this.m_angle;
      this.flyOrWaitForLaunch();
    }
  }

  /** Swords without a flight duration wait until `launch` is called. */
  private flyOrWaitForLaunch(): void {
    const { owner } = this;
    const flightMs = FLIGHT_DURATIONS_MS[this.m_skillData.Skill];
    if (flightMs) {
      owner.alpha = FLIGHT_START_ALPHA;
      this.fly(flightMs);
    } else {
      owner.drawOffsetX = WAITING_SWORD_OFFSET_PX;
      this.m_canAtk = false;
    }
  }

  override update(): void {
    if (this.owner instanceof CirclingSword) this.followPlayer();
  }

  /** Swords look like the weapon that the player has equipped. */
  private showWeapon(): void {
    const weapon = GameData.inst.getBodyProp(ZavIrovPlace.WQ);
    const weaponRow = weapon && itemRowOf(weapon);
    if (weaponRow) this.owner.icon = pictureUrlOf(weaponRow);
  }

  /** A falling sword has reached the ground, where it damages all enemies around it. */
  private hitGround(): void {
    const { x, y, width, height } = this.owner;
    const left = x - width / 2;
    const top = y - height / 2;
    EventBus.Send(EventNames.MVC_SKILL_ATK, [this, left, top, width, height]);
    this.markAsOver();
  }

  private followPlayer(): void {
    const { x, y, height } = this.player;
    this.owner.moveTo(x, y - height / 2);
  }

  /** Starts the flight of a waiting sword. */
  launch(): void {
    this.m_canAtk = true;
    Tween.to(this.owner, { drawOffsetX: 0 }, LAUNCH_DURATION_MS, { ease: 'linear' });
    this.fly(LAUNCH_DURATION_MS);
  }

  private fly(durationMs: number): void {
    const { owner, m_angle } = this;
    const x = owner.x + Math.cos(m_angle) * xxAimRange;
    const y = owner.y + Math.sin(m_angle) * xxAimRange;
    Tween.to(owner, { x, y }, durationMs, { ease: 'linear', done: () => this.markAsOver() });
    Tween.to(owner, { alpha: 1 }, durationMs * FADE_IN_FLIGHT_SHARE, { ease: 'quadIn' });
  }

  private markAsOver(): void {
    this.isOver = true;
  }

  del(): void {
    this.owner.dispose();
  }
}
