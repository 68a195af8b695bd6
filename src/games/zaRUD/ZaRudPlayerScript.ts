import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { ZaRUDMonster, ZaRUDRole } from '#core/rows/zaRUD';
import { SoundMgr } from '#core/SoundMgr';
import { gameClock, Script, within } from '#engine';
import { GameData } from '#savedata/GameData';
import { RELEASED, sideways } from '#shell/controls/stick';
import { showOnce } from '#shell/effects/showOnce';
import { Figure } from '#shell/Figure';
import type { Box } from '#shell/map/boxes';
import { WindowMgr } from '#shell/window/WindowMgr';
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

enum ZaRudRoleAct {
  Idle = 'stand',
  Move = 'run',
  Atk = 'strike',
  Fall = 'fall',
}

/** Walks over the map, strikes what is beneath him, and grows. */
export class ZaRudPlayerScript extends Script<Role> {
  private m_roleData = currentRole();
  private m_Atk = 0;
  private m_atkDouble = 1;
  private m_hpDouble = 1;
  private readonly m_speed = { x: 0, y: 0 };
  private m_lastAttackTime = Number.NEGATIVE_INFINITY;
  private readonly pets = new PetTrail();
  private m_sk: Figure | null = null;
  private icon = '';
  private m_curAct = ZaRudRoleAct.Idle;

  constructor(private readonly m_map: Pick<Box, 'width' | 'height'>) {
    super();
  }

  override awake(): void {
    this.owner.zIndex = 1;
    this.m_Atk = this.getAtk();
    this.getHp(false);
    this.reSet();
    this.setSk();
    this.pets.initPath(this.footX, this.footY);
    this.setPet();
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onJoystickMove);
    EventBus.On(EventNames.MVC_ZARUD_TOUCH_ATTACK, this, this.onTouchAttack);
    EventBus.On(EventNames.MVC_ZARUD_MONSTER_DEAD, this, this.onMonsterDead);
    EventBus.On(EventNames.MVC_ZARUD_MONSTER_ATTACK, this, this.onMonsterAttack);
    EventBus.On(EventNames.MVC_ZARUD_PET_CHANGE, this, this.onPetChange);
    EventBus.On(EventNames.MVC_ZARUD_EVENT_STATE_CHANGE, this, this.onEventStateChange);
    this.tellExp();
  }

  override update(): void {
    const { owner, m_speed, m_map } = this;
    if (!m_speed.x && !m_speed.y) return;
    owner.moveTo(
      within(owner.x + m_speed.x, 0, m_map.width - owner.width),
      within(owner.y + m_speed.y, 0, m_map.height - owner.height),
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

  // ---- What he is on his level

  /** His look, his size, and the sound with which he takes them. */
  private setSk(): void {
    const { Icon, Sound, Width, Height } = this.m_roleData;
    const { owner } = this;
    this.play(Sound);
    owner.setSize(Width, Height);
    if (Icon !== this.icon) this.dress(Icon);
    this.setSkAct(this.wayOfStanding);
  }

  /** He is seen in his old look until the new one is there. */
  private dress(icon: string): void {
    const { m_sk: holder } = this.owner;
    const sk = new Figure(`ZaRUD/${icon}`);
    sk.listen('appear', this, () => {
      for (const old of [...holder.children]) if (old !== sk) old.dispose();
    });
    this.icon = icon;
    this.m_sk = holder.addChild(sk);
  }

  private setSkAct(act: ZaRudRoleAct): void {
    this.m_curAct = act;
    if (act === ZaRudRoleAct.Atk) this.m_sk?.play(act, false, () => this.setSkAct(this.wayOfStanding));
    else this.m_sk?.play(act, act !== ZaRudRoleAct.Fall);
  }

  /** Whoever is still steered after a blow walks on. */
  private get wayOfStanding(): ZaRudRoleAct {
    return this.m_speed.x || this.m_speed.y ? ZaRudRoleAct.Move : ZaRudRoleAct.Idle;
  }

  private getAtk(): number {
    return attackOf(this.m_roleData) * this.m_atkDouble;
  }

  private getHp(showsHealing = true): void {
    const { m_hpBar, m_heal } = this.owner;
    m_hpBar.max = this.m_roleData.Hp * this.m_hpDouble;
    m_hpBar.value = m_hpBar.max;
    if (showsHealing) m_heal.play();
  }

  private reSet(): void {
    const { m_hpBar } = this.owner;
    this.owner.moveTo(START.x, START.y);
    m_hpBar.value = m_hpBar.max;
  }

  private setPet(): void {
    if (this.owner.parent) this.pets.setPet(this.owner.parent);
  }

  private onPetChange(): void {
    this.setPet();
    this.m_Atk = this.getAtk();
  }

  private onEventStateChange(tag: ZaRudEventTag, state: number): void {
    console.log('onEventStateChange', tag, state);
    if (tag === ZaRudEventTag.Atk) {
      this.m_atkDouble = state + 1;
      this.m_Atk = this.getAtk();
    } else if (tag === ZaRudEventTag.Hp) this.m_hpDouble = state + 1;
  }

  // ---- Walking and striking

  private onJoystickMove(angle: number): void {
    if (!this.isAlive) return;
    const isLetGo = angle === RELEASED;
    this.m_speed.x = isLetGo ? 0 : Math.cos(angle) * SPEED;
    this.m_speed.y = isLetGo ? 0 : Math.sin(angle) * SPEED;
    const side = Math.sign(sideways(angle));
    if (side) this.owner.m_sk.scaleX = side;
    const act = this.wayOfStanding;
    // A blow is seen to its end.
    if (this.m_curAct !== ZaRudRoleAct.Atk && this.m_curAct !== act) this.setSkAct(act);
  }

  private onTouchAttack(): void {
    const now = Math.round(gameClock.now);
    if (now - this.m_lastAttackTime <= ATTACK_MS || !this.isAlive) return;
    this.m_lastAttackTime = now;
    this.play(this.m_roleData.AtkSound);
    this.setSkAct(ZaRudRoleAct.Atk);
    EventBus.Send(EventNames.MVC_ZARUD_PLAYER_ATTACK, [this.owner.boundsInParent(), this.m_Atk]);
  }

  // ---- Being struck

  private onMonsterAttack(damage: number): void {
    const { owner } = this;
    if (!this.isAlive) return;
    owner.m_hpBar.value = Math.max(0, owner.m_hpBar.value - damage);
    this.play('hurt');
    EventBus.Send(EventNames.MVC_ZARUD_SUB_HP, [this.footX, owner.y, damage, owner]);
    gameClock.clear(this, this.getHp);
    if (this.isAlive) gameClock.once(REFILL_MS, this, this.getHp);
    else this.fall();
  }

  private fall(): void {
    this.m_speed.x = 0;
    this.m_speed.y = 0;
    this.setSkAct(ZaRudRoleAct.Fall);
    gameClock.once(REVIVE_MS, this, this.revive);
  }

  private revive(): void {
    this.reSet();
    this.setSkAct(ZaRudRoleAct.Idle);
    WindowMgr.Instance.openWindow(DeathWnd);
  }

  // ---- Growing

  private onMonsterDead({ Exp }: ZaRUDMonster): void {
    const { UpExp } = this.m_roleData;
    if (!UpExp) return;
    const exp = GameData.inst.zaRUDExp + Exp;
    if (exp >= UpExp) {
      GameData.inst.zaRUDLevel++;
      GameData.inst.zaRUDExp = exp - UpExp;
      this.rise(this.m_roleData);
    } else GameData.inst.zaRUDExp = exp;
    this.tellExp();
  }

  private rise(before: ZaRUDRole): void {
    this.m_roleData = currentRole();
    this.owner.m_up.play();
    this.setSk();
    this.m_Atk = this.getAtk();
    this.getHp(false);
    const { Atk, Hp } = this.m_roleData;
    const words = RisingLabel.createInstance();
    words.text = `攻击+${Atk - before.Atk} 生命+${Hp - before.Hp}`;
    words.zIndex = this.owner.zIndex;
    if (this.owner.parent)
      showOnce(this.owner.parent, words, this.footX, this.owner.y - OVER_NUMBERS, words.m_t0);
  }

  private tellExp(): void {
    EventBus.Send(EventNames.MVC_ZARUD_EXP_CHANGE, [this.m_roleData, GameData.inst.zaRUDExp]);
  }

  private play(sound: string): void {
    SoundMgr.instance.playSound(`ZaRUD/${sound}`);
  }
}
