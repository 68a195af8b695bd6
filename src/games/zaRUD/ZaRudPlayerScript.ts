import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ZaRUDMonster, ZaRUDRole } from '#core/rows/zaRUD';
import { SoundMgr } from '#core/SoundMgr';
import type { Box } from '#engine';
import { clamp, gameClock, Script } from '#engine';
import { GameData } from '#savedata/GameData';
import { horizontalPartOf, RELEASED } from '#shell/controls/joystickAngle';
import { showOnce } from '#shell/effects/showOnce';
import { WindowMgr } from '#shell/window/WindowMgr';
import { Look } from './Look.ts';
import { PetTrail } from './PetTrail.ts';
import { attackOf, currentRole } from './role.ts';
import type { Role } from './ui/GameZaRUD.gen.ts';
import { RisingLabel } from './ui/GameZaRUD.gen.ts';
import { DeathWnd } from './windows/DeathWnd.ts';
import { ZaRudEventTag } from './ZaRudEventTag.ts';

const START = { x: 900, y: 1100 } as const;
/** Pixels a step. */
const SPEED = 5;
const ATTACK_MS = 500;
const REFILL_MS = 3000;
const REVIVE_MS = 1000;
/** Words begin above the numbers of the last blow. */
const OVER_NUMBERS = 120;

/** Walks over the map, strikes what is beneath him, and grows. */
export class ZaRudPlayerScript extends Script<Role> {
  private level = currentRole();
  private attackTimes = 1;
  private lifeTimes = 1;
  private readonly speed = { x: 0, y: 0 };
  private struckAt = Number.NEGATIVE_INFINITY;
  private readonly pets = new PetTrail();
  private look!: Look;

  constructor(private readonly map: Pick<Box, 'width' | 'height'>) {
    super();
  }

  override awake(): void {
    this.owner.zIndex = 1;
    this.look = this.owner.m_sk.addScript(new Look(() => this.isWalking));
    this.goToStart();
    this.takeLevel();
    this.pets.initPath(this.footX, this.footY);
    this.setPet();
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onJoystickMove);
    EventBus.On(EventNames.MVC_ZARUD_TOUCH_ATTACK, this, this.onTouchAttack);
    EventBus.On(EventNames.MVC_ZARUD_MONSTER_DEAD, this, this.onMonsterDead);
    EventBus.On(EventNames.MVC_ZARUD_MONSTER_ATTACK, this, this.onMonsterAttack);
    EventBus.On(EventNames.MVC_ZARUD_PET_CHANGE, this, this.setPet);
    EventBus.On(EventNames.MVC_ZARUD_EVENT_STATE_CHANGE, this, this.onEventStateChange);
    this.tellExp();
  }

  override update(): void {
    const { owner, speed, map } = this;
    if (!this.isWalking) return;
    owner.moveTo(
      clamp(owner.x + speed.x, 0, map.width - owner.width),
      clamp(owner.y + speed.y, 0, map.height - owner.height),
    );
    this.pets.followPath(this.footX, this.footY);
  }

  private get footX(): number {
    return this.owner.x + this.owner.width / 2;
  }

  private get footY(): number {
    return this.owner.y + this.owner.height;
  }

  private get isAlive(): boolean {
    return this.owner.m_hpBar.value > 0;
  }

  private get isWalking(): boolean {
    return this.speed.x !== 0 || this.speed.y !== 0;
  }

  // ---- What he is on his level

  /** His look, his size, and the sound with which he takes them. */
  private takeLevel(): void {
    const { Icon, Sound, Width, Height } = this.level;
    this.play(Sound);
    this.owner.setSize(Width, Height);
    this.look.wear(Icon);
    this.look.stand();
  }

  private refill(showsHealing = true): void {
    const { m_hpBar, m_heal } = this.owner;
    m_hpBar.max = this.level.Hp * this.lifeTimes;
    m_hpBar.value = m_hpBar.max;
    if (showsHealing) m_heal.play();
  }

  private goToStart(): void {
    this.owner.moveTo(START.x, START.y);
    this.refill(false);
  }

  private setPet(): void {
    if (this.owner.parent) this.pets.setPet(this.owner.parent);
  }

  private onEventStateChange(tag: ZaRudEventTag, state: number): void {
    console.log('onEventStateChange', tag, state);
    if (tag === ZaRudEventTag.Atk) this.attackTimes = state + 1;
    else if (tag === ZaRudEventTag.Hp) this.lifeTimes = state + 1;
  }

  // ---- Walking and striking

  private onJoystickMove(angle: number): void {
    if (!this.isAlive) return;
    const isLetGo = angle === RELEASED;
    this.speed.x = isLetGo ? 0 : Math.cos(angle) * SPEED;
    this.speed.y = isLetGo ? 0 : Math.sin(angle) * SPEED;
    const side = Math.sign(horizontalPartOf(angle));
    if (side) this.owner.m_sk.scaleX = side;
    this.look.change();
  }

  private onTouchAttack(): void {
    const now = Math.round(gameClock.now);
    if (now - this.struckAt <= ATTACK_MS || !this.isAlive) return;
    this.struckAt = now;
    this.play(this.level.AtkSound);
    this.look.strike();
    const damage = attackOf(this.level) * this.attackTimes;
    EventBus.Send(EventNames.MVC_ZARUD_PLAYER_ATTACK, [this.owner.boundsInParent(), damage]);
  }

  // ---- Being struck

  private onMonsterAttack(damage: number): void {
    const { owner } = this;
    if (!this.isAlive) return;
    owner.m_hpBar.value = Math.max(0, owner.m_hpBar.value - damage);
    this.play('hurt');
    EventBus.Send(EventNames.MVC_ZARUD_SUB_HP, [this.footX, owner.y, damage, owner]);
    gameClock.clear(this, this.refill);
    if (this.isAlive) gameClock.once(REFILL_MS, this, this.refill);
    else this.fall();
  }

  private fall(): void {
    this.speed.x = 0;
    this.speed.y = 0;
    this.look.fall();
    gameClock.once(REVIVE_MS, this, this.revive);
  }

  private revive(): void {
    this.goToStart();
    this.look.stand();
    WindowMgr.Instance.openWindow(DeathWnd);
  }

  // ---- Growing

  private onMonsterDead({ Exp }: ZaRUDMonster): void {
    const { UpExp } = this.level;
    if (!UpExp) return;
    const exp = GameData.inst.zaRUDExp + Exp;
    if (exp >= UpExp) {
      GameData.inst.zaRUDLevel++;
      GameData.inst.zaRUDExp = exp - UpExp;
      this.rise(this.level);
    } else GameData.inst.zaRUDExp = exp;
    this.tellExp();
  }

  private rise(before: ZaRUDRole): void {
    this.level = currentRole();
    this.owner.m_up.play();
    this.takeLevel();
    this.refill(false);
    const { Atk, Hp } = this.level;
    const words = RisingLabel.createInstance();
    words.text = `攻击+${Atk - before.Atk} 生命+${Hp - before.Hp}`;
    words.zIndex = this.owner.zIndex;
    if (this.owner.parent)
      showOnce(this.owner.parent, words, this.footX, this.owner.y - OVER_NUMBERS, words.m_t0);
  }

  private tellExp(): void {
    EventBus.Send(EventNames.MVC_ZARUD_EXP_CHANGE, [this.level, GameData.inst.zaRUDExp]);
  }

  private play(sound: string): void {
    SoundMgr.instance.playSound(`ZaRUD/${sound}`);
  }
}
