import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { Weapon } from '#core/rows/zezOzovud';
import { SoundMgr } from '#core/SoundMgr';
import { clamp, gameClock, Script, stage } from '#engine';
import type { TypedStack } from '#savedata/stacks';
import { Figure } from '#shell/Figure';
import { boosted } from './boosts.ts';
import { GodActType } from './GodActType.ts';
import { roleSkin, weaponOf } from './goods.ts';
import type { RoleComp, Scene } from './ui/ZezOzovud.gen.ts';

/** Pixels a step. */
const SPEED = 5;

/** Walks along the ores, and strikes while the button is held and he stands. */
export class ZezOzovudPlayerScript extends Script<RoleComp> {
  /** -1 to the left, 1 to the right, 0 stands. */
  private way = 0;
  private isPressed = false;
  private weapon: Weapon | undefined;
  private m_nowAct = GodActType.Idle;
  private readonly m_sk = new Figure('ZezOzovud/juese');
  /** A weapon needs its time from one blow to the next, however fast somebody taps. */
  private isResting = false;

  constructor(private readonly scene: Scene) {
    super();
  }

  override awake(): void {
    const { owner, m_sk } = this;
    owner.addChild(m_sk).moveTo(owner.width / 2, owner.height);
    m_sk.skin = roleSkin(null);
    m_sk.play(GodActType.Idle);
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onJoystickMove);
    EventBus.On(EventNames.MVC_GOD_ATTACK_HOLD, this, this.onPlayerAtk);
    EventBus.On(EventNames.MVC_USE_PROP, this, this.onHandChange);
  }

  override update(): void {
    const { owner, scene, way } = this;
    if (this.isPressed) this.onAtk();
    const { x, width } = scene.m_bg;
    owner.x = clamp(owner.x + SPEED * way, x, x + width);
    scene.x = clamp(stage.width / 2 - owner.x, stage.width - scene.width, 0);
  }

  /** The stick says again in every step where it leads; only a new way breaks off a blow. */
  private onJoystickMove(offset: number): void {
    const way = Math.sign(offset);
    if (way === this.way) return;
    this.way = way;
    if (this.way) this.owner.scaleX = this.way;
    this.setAct(this.way ? GodActType.Move : GodActType.Idle);
  }

  private onHandChange(entry: TypedStack | null): void {
    this.weapon = weaponOf(entry);
    this.m_sk.skin = roleSkin(entry);
  }

  // ---- Blows

  private onPlayerAtk(isHeld: boolean): void {
    this.isPressed = isHeld;
    if (isHeld) this.onAtk();
  }

  private onAtk(): void {
    if (!this.weapon || this.way || this.isResting) return;
    const { CD } = this.weapon;
    this.isResting = true;
    gameClock.once(CD * 1000, this, this.onRested);
    this.setAct(GodActType.ATK, 1 / CD);
  }

  private onRested(): void {
    this.isResting = false;
  }

  private setAct(action: GodActType, speed = 1): void {
    if (action === this.m_nowAct) return;
    this.m_nowAct = action;
    this.m_sk.playbackRate = speed;
    if (action === GodActType.ATK) {
      SoundMgr.instance.playSound('godWp/godAtk');
      this.m_sk.play(action, false, () => this.onAtkEnd());
    } else this.m_sk.play(action);
  }

  private onAtkEnd(): void {
    const { owner, weapon } = this;
    if (weapon) {
      const { AtkDis, Atk } = weapon;
      EventBus.Send(EventNames.MVC_Player_ATKEnd, [owner.x, owner.scaleX, AtkDis, boosted('attack', Atk)]);
    }
    this.setAct(GodActType.Idle);
  }
}
