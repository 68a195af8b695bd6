import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Weapon } from '#core/rows/zezOzovud';
import { SoundMgr } from '#core/SoundMgr';
import { clamp, gameClock, Script, stage } from '#engine';
import type { TypedStack } from '#savedata/stacks';
import { Figure } from '#shell/Figure';
import { withBoost } from './boosts.ts';
import { GodActType } from './GodActType.ts';
import { roleSkinHolding, weaponOf } from './goods.ts';
import type { RoleComp, Scene } from './ui/ZezOzovud.gen.ts';

const SPEED_PX_PER_STEP = 5;

/** Moves the player along the ores. While the attack button is held, the player attacks, but not while walking. */
export class ZezOzovudPlayerScript extends Script<RoleComp> {
  /** -1 to the left, 1 to the right, 0 while standing. */
  private direction = 0;
  private isAttackHeld = false;
  private weapon: Weapon | undefined;
  private m_nowAct = GodActType.Idle;
  private readonly m_sk = new Figure('ZezOzovud/juese');
  /** Whether the weapon's cooldown is still running. Tapping quickly doesn't shorten it. */
  private isCoolingDown = false;

  constructor(private readonly scene: Scene) {
    super();
  }

  override awake(): void {
    const { owner, m_sk } = this;
    owner.addChild(m_sk).moveTo(owner.width / 2, owner.height);
    m_sk.skin = roleSkinHolding(null);
    m_sk.play(GodActType.Idle);
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onJoystickMove);
    EventBus.On(EventNames.MVC_GOD_ATTACK_HOLD, this, this.onPlayerAtk);
    EventBus.On(EventNames.MVC_USE_PROP, this, this.onHandChange);
  }

  override update(): void {
    const { owner, scene, direction } = this;
    if (this.isAttackHeld) this.onAtk();
    const { x, width } = scene.m_bg;
    owner.x = clamp(owner.x + SPEED_PX_PER_STEP * direction, x, x + width);
    scene.x = clamp(stage.width / 2 - owner.x, stage.width - scene.width, 0);
  }

  /** The joystick sends its position in every step. Only a change of direction interrupts an attack. */
  private onJoystickMove(offset: number): void {
    const direction = Math.sign(offset);
    if (direction === this.direction) return;
    this.direction = direction;
    const isWalking = direction !== 0;
    if (isWalking) this.owner.scaleX = direction;
    this.setAct(isWalking ? GodActType.Move : GodActType.Idle);
  }

  private onHandChange(heldStack: TypedStack | null): void {
    this.weapon = weaponOf(heldStack);
    this.m_sk.skin = roleSkinHolding(heldStack);
  }

  // ---- Attacks

  private onPlayerAtk(isHeld: boolean): void {
    this.isAttackHeld = isHeld;
    if (isHeld) this.onAtk();
  }

  /** Attacks if possible. Weapons with a short cooldown are also swung faster. */
  private onAtk(): void {
    const isWalking = this.direction !== 0;
    if (!this.weapon || isWalking || this.isCoolingDown) return;
    const { CD: cooldownSeconds } = this.weapon;
    this.isCoolingDown = true;
    gameClock.once(cooldownSeconds * 1000, this, this.endCooldown);
    this.setAct(GodActType.ATK, 1 / cooldownSeconds);
  }

  private endCooldown(): void {
    this.isCoolingDown = false;
  }

  /** Plays an animation, unless it is already playing. An attack hits at the end of its animation. */
  private setAct(action: GodActType, playbackRate = 1): void {
    if (action === this.m_nowAct) return;
    this.m_nowAct = action;
    this.m_sk.playbackRate = playbackRate;
    if (action === GodActType.ATK) {
      SoundMgr.instance.playSound('godWp/godAtk');
      this.m_sk.play(action, false, () => this.onAtkEnd());
    } else this.m_sk.play(action);
  }

  private onAtkEnd(): void {
    if (this.weapon) this.hitOres(this.weapon);
    this.setAct(GodActType.Idle);
  }

  private hitOres({ Atk, AtkDis }: Weapon): void {
    const { owner } = this;
    const damage = withBoost('attack', Atk);
    EventBus.Send(EventNames.MVC_Player_ATKEnd, [owner.x, owner.scaleX, AtkDis, damage]);
  }
}
