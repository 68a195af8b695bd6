import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { XianLevel } from '#core/rows/zavIrov';
import { SoundMgr } from '#core/SoundMgr';
import { TableMgr } from '#core/TableMgr';
import { Tips } from '#core/Tips';
import type { Box } from '#engine';
import { clamp, gameClock, Point } from '#engine';
import { GameData } from '#savedata/GameData';
import type { ZavIrovEquipment } from '#savedata/parts/ZavIrov';
import { ZavIrovAttrType, ZavIrovPlace } from '#savedata/parts/ZavIrov';
import { horizontalPartOf, RELEASED } from '#shell/controls/joystickAngle';
import { showDamage } from '#shell/effects/damageNumber';
import { playEffectOnce } from '#shell/effects/playEffectOnce';
import { Actor } from '#shell/map/Actor';
import type { Component, ProgressBar } from '#toolkit';
import { currentLevel, getZavIrovTotals } from './attributes.ts';
import { MAP_EDGE_MARGIN_PX, xxMoveSpeed } from './constants.ts';
import { itemRowOf, pictureUrlOf, XianPropType } from './items/items.ts';
import { skillAtCurrentLevel } from './skills.ts';
import { PlayerXX, RiseXX } from './ui/GameZavIrov.gen.ts';
import { ZavIrovEvents } from './ZavIrovEvents.ts';
import { PLAYER_Z_INDEX } from './zIndexes.ts';

/** The same on all maps. */
const START_POSITION = { x: 500, y: 500 } as const;
const MANA_RECOVERY_INTERVAL_MS = 1000;

/** The bars on the screen. They also store the player's current hit points, mana and experience. */
type PlayerBars = Readonly<Record<'m_hpBar' | 'm_manaBar' | 'm_expBar', ProgressBar>>;

/** Adds the player to a map, at the starting position. */
export function addPlayerTo(map: Component, bars: PlayerBars): PlayerXX {
  const player = map.addChild(PlayerXX.createInstance().moveTo(START_POSITION.x, START_POSITION.y));
  player.addScript(new ZavIrovPlayerScript(map, bars));
  return player;
}

/** Controls the player on every map: walking, skills, potions, damage and levels. */
export class ZavIrovPlayerScript extends Actor<PlayerXX> {
  private m_atk = 0;
  private m_def = 0;
  private readonly m_speed = new Point();
  private isDead = false;

  constructor(
    private readonly map: Pick<Box, 'width' | 'height'>,
    private readonly bars: PlayerBars,
  ) {
    super();
  }

  override awake(): void {
    this.listenToEvents();
    this.owner.zIndex = PLAYER_Z_INDEX;
    this.showWeapon();
    this.updateAttributes();
    const { m_hpBar, m_manaBar } = this.bars;
    m_hpBar.value = m_hpBar.max;
    m_manaBar.value = m_manaBar.max;
    gameClock.loop(MANA_RECOVERY_INTERVAL_MS, this, this.addMana);
  }

  private listenToEvents(): void {
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onJoystickMove);
    EventBus.On(EventNames.MVC_ADD_EXP, this, this.onAddExp);
    EventBus.On(EventNames.MVc_USE_SKILL, this, this.onUseSkill);
    EventBus.On(EventNames.MVC_ENEMY_ATK, this, this.onHurt);
    EventBus.On(EventNames.MVC_URE_PROP, this, this.onUseProp);
  }

  override update(): void {
    this.moveStep();
  }

  private showWeapon(): void {
    const weapon = GameData.inst.getBodyProp(ZavIrovPlace.WQ);
    const weaponRow = weapon && itemRowOf(weapon);
    this.owner.m_figure.m_weapon.icon = weaponRow ? pictureUrlOf(weaponRow) : '';
  }

  /** Takes over the attributes from level and equipment. Current hit points and mana stay the same. */
  private updateAttributes(): void {
    const totals = getZavIrovTotals();
    const { Atk, Def, Hp, Mana } = ZavIrovAttrType;
    this.m_atk = totals[Atk] ?? 0;
    this.m_def = totals[Def] ?? 0;
    this.showBar(totals[Hp], totals[Mana]);
  }

  private showBar(maxHp = 0, maxMana = 0): void {
    this.bars.m_hpBar.max = maxHp;
    this.bars.m_manaBar.max = maxMana;
  }

  private addMana(): void {
    const { m_manaBar } = this.bars;
    // After a potion, mana can have a fractional part, so adding 1 could exceed the maximum.
    if (m_manaBar.value < m_manaBar.max) m_manaBar.value = Math.min(m_manaBar.max, m_manaBar.value + 1);
  }

  // ---- Walking

  private onJoystickMove(angle: number): void {
    if (angle === RELEASED) {
      this.m_speed.set(0, 0);
      return;
    }
    this.m_speed.set(Math.cos(angle) * xxMoveSpeed, Math.sin(angle) * xxMoveSpeed);
    // Straight up or down, the figure doesn't turn.
    const direction = Math.sign(horizontalPartOf(angle));
    if (direction) this.owner.m_figure.scaleX = direction;
  }

  /** Walks one step, but not beyond the edge of the map. */
  private moveStep(): void {
    const { owner, map, m_speed } = this;
    const isStandingStill = !m_speed.x && !m_speed.y;
    if (isStandingStill) return;
    owner.moveTo(
      clamp(owner.x + m_speed.x, MAP_EDGE_MARGIN_PX.side, map.width - MAP_EDGE_MARGIN_PX.side),
      clamp(owner.y + m_speed.y, MAP_EDGE_MARGIN_PX.top, map.height),
    );
    // After a defeat, the player can walk off before the animation of getting up has ended.
    const { m_walk, m_getUp } = owner.m_figure;
    m_getUp.stop();
    if (!m_walk.playing) m_walk.play();
  }

  // ---- Fighting

  /** The player has pressed a skill button. If the mana is enough, `SkillCaster` creates the swords. */
  private onUseSkill(skillNumber: number): void {
    const skillRow = skillAtCurrentLevel(skillNumber);
    const { m_manaBar } = this.bars;
    if (!skillRow || m_manaBar.value < skillRow.Mana) return;
    m_manaBar.value -= skillRow.Mana;
    const { Level: level, CD: cooldownS } = skillRow;
    EventBus.Send(EventNames.MVC_CREATE_SKILL, [skillNumber, this.m_atk, level, cooldownS]);
  }

  /** An enemy has attacked. Even with the best defence, the player loses at least one hit point. */
  private onHurt(enemyAttack: number): void {
    if (this.isDead) return;
    const { m_hpBar } = this.bars;
    const damage = Math.max(1, enemyAttack - this.m_def);
    m_hpBar.value -= damage;
    SoundMgr.instance.playSound('ZavIrov/hurt');
    if (this.owner.parent) showDamage(this.owner.parent, this.owner, damage, 'lost');
    if (m_hpBar.value <= 0) this.die();
  }

  /** A defeated player loses everything in the bag and wakes up at home. */
  private die(): void {
    this.isDead = true;
    const hasLostItems = GameData.inst.BagItemNum > 0;
    GameData.inst.xClearBag();
    SoundMgr.instance.playSound('ZavIrov/death');
    Tips.showTips(hasLostItems ? '你倒下了，背包里的东西全丢了' : '你倒下了，被同门抬回了山上');
    EventBus.Send(EventNames.MVC_GO_HOME);
    EventBus.Send(ZavIrovEvents.MVC_ZAVIROV_BROUGHT_HOME);
  }

  private onUseProp(item: ZavIrovEquipment): void {
    const itemRow = itemRowOf(item);
    if (itemRow?.Type !== XianPropType.Potion) return;
    refillByShare(this.bars.m_hpBar, itemRow.HpUp);
    refillByShare(this.bars.m_manaBar, itemRow.ManaUp);
  }

  // ---- Levelling up

  /** The player has collected experience. It completes at most one level, even if it is enough for more. */
  private onAddExp(): void {
    const { m_expBar } = this.bars;
    m_expBar.value = GameData.inst.xPlayerExp;
    const level = currentLevel();
    // Only the last level needs no experience.
    if (level?.Exp && m_expBar.value >= m_expBar.max) this.completeLevel(level);
  }

  /** Gives the player attribute points and raises them to the next level. */
  private completeLevel({ Points }: XianLevel): void {
    const { m_expBar } = this.bars;
    // The bar stays empty until the player collects more experience.
    m_expBar.value = 0;
    GameData.inst.xAttribute += Points;
    const nextLevel = TableMgr.inst.sys_XianLevel.getData(GameData.inst.xPlayerLevel + 1);
    if (nextLevel) this.reachLevel(nextLevel);
    else m_expBar.visible = false;
    this.updateAttributes();
  }

  private reachLevel(level: XianLevel): void {
    GameData.inst.xPlayerLevel += 1;
    this.bars.m_expBar.max = level.Exp;
    this.showLevelUpEffect();
    Tips.showTips(`突破到${level.Name}，回家修炼`);
  }

  private showLevelUpEffect(): void {
    const { x, y, height, parent: map } = this.owner;
    const effect = RiseXX.createInstance();
    if (map) playEffectOnce(map, effect, x, y - height / 2, effect.m_rise);
    SoundMgr.instance.playSound('ZavIrov/levelUp');
  }
}

/** Refills a bar by a share of its maximum. */
function refillByShare(bar: ProgressBar, share = 0): void {
  bar.value = Math.min(bar.max, bar.value + bar.max * share);
}
