import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import type { Box } from '#engine';
import { Point, Script } from '#engine';
import { RELEASED } from '#shell/controls/joystickAngle';
import { HJMW_ATK_BONUS, HJMW_CELL, HJMW_ROLE_SPEED } from '../constants.ts';
import { itemOf } from '../goods.ts';
import type { Hud } from '../hud/Hud.ts';
import { HjmwItemType, isWeapon } from '../kinds.ts';
import type { Role } from '../Role.ts';
import type { Player } from '../ui/GameHjmWorld.gen.ts';
import type { World } from './World.ts';
import { holdUp } from './holdUp.ts';
import { Life } from './Life.ts';
import { stepOn } from './stepOn.ts';

const STEP_SOUND_MS = 300;
/** What a blow reaches: from his middle to the side that he faces, and from so far above his feet down. */
const REACH = { width: 150, height: 200, above: 170 } as const;

/** Somebody who plays: he walks by the stick, uses what is in his hand, and picks up what lies in his way. */
export abstract class HjmwPlayer extends Script<Player> {
  protected readonly m_speed = new Point();
  protected m_handItem: HjmWorldTool | null = null;
  protected life!: Life;
  private m_moveSoundTime = 0;

  constructor(
    readonly role: Role,
    protected readonly world: World,
    protected readonly hud: Hud,
  ) {
    super();
  }

  override awake(): void {
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onJoystickMove);
    EventBus.On(EventNames.MVC_Hjmw_ATTACK_BUTTON_CLICK, this, this.onAttackButtonClick);
    EventBus.On(EventNames.MVC_Hjmw_TOUCH_TOOL, this, this.onTouchTool);
    EventBus.On(EventNames.MVC_Hjmw_BIRTH, this, this.onBirth);
    this.life = this.owner.addScript(new Life(this.role, this.world, this.hud, () => this.onDeath()));
    this.hold(itemOf(this.role.own.hand));
  }

  override update(ms: number): void {
    // Whoever has fallen can do nothing until he lives again.
    if (this.life.isOver) return;
    this.move();
    this.world.drops.pickUp(this.owner.boundsInParent(), this.role.own);
    this.soundSteps(ms);
  }

  /** 1 to the right, -1 to the left. */
  protected get side(): number {
    return this.owner.m_Fx.selectedIndex === 0 ? 1 : -1;
  }

  // ---- Walking

  protected onJoystickMove(angle: number, role?: number): void {
    if (!this.role.matches(role)) return;
    if (angle === RELEASED) this.m_speed.set(0, 0);
    else this.go(angle, HJMW_ROLE_SPEED);
  }

  protected go(angle: number, speed: number): void {
    this.m_speed.set(speed * Math.cos(angle), speed * Math.sin(angle));
    this.owner.m_Fx.selectedIndex = this.m_speed.x >= 0 ? 0 : 1;
  }

  private move(): void {
    const { owner, world, m_speed } = this;
    if (!m_speed.x && !m_speed.y) return;
    const { m_move } = owner.m_player;
    if (!m_move.playing) m_move.play();
    stepOn(world, owner, m_speed.x, m_speed.y);
    owner.position.copyFrom(world.inside(owner.x, owner.y, owner));
  }

  private soundSteps(ms: number): void {
    this.m_moveSoundTime -= ms;
    if (this.m_moveSoundTime > 0 || (!this.m_speed.x && !this.m_speed.y)) return;
    this.m_moveSoundTime = STEP_SOUND_MS;
    SoundMgr.instance.playSound('GameHjmWorld/move');
  }

  // ---- What is in his hand

  protected onTouchTool(item: HjmWorldTool, role?: number): void {
    if (!this.role.matches(role)) return;
    this.role.own.hand = item.ID;
    this.hold(item);
  }

  protected hold(item: HjmWorldTool | null): void {
    this.m_handItem = item;
    holdUp(this.owner.m_player, item);
  }

  /** Uses what is in the hand. What goes on by itself, `auto`, only strikes. */
  protected onAttackButtonClick(auto = false, role?: number): void {
    const item = this.m_handItem;
    if (!item || !this.role.matches(role) || this.life.isOver) return;
    if (isWeapon(item.Type)) this.strike(item);
    else if (auto) return;
    else if (item.Type === HjmwItemType.Ore) Tips.showTips('材料不能直接使用，去工作台合成武器吧');
    else if (this.role.own.countOf(item.ID) <= 0) this.emptyHand();
    else if (item.Type === HjmwItemType.Meat) this.eat(item);
    else this.build(item);
  }

  /** What a blow would hit now. */
  protected get reach(): Box {
    const { x, y } = this.owner;
    const { width, height, above } = REACH;
    return { x: this.side > 0 ? x : x - width, y: y - above, width, height };
  }

  private strike(weapon: HjmWorldTool): void {
    const { m_dx_atk_0, m_dx_atk_1 } = this.owner.m_player;
    if (m_dx_atk_0.playing || m_dx_atk_1.playing) return;
    SoundMgr.instance.playSound(`GameHjmWorld/${weapon.Sound}`);
    // The blow is this weapon's, whatever the hand holds at its end.
    (weapon.Transition ? m_dx_atk_1 : m_dx_atk_0).play({ done: () => this.hit(weapon) });
  }

  private hit({ Atk }: HjmWorldTool): void {
    if (this.life.isOver) return;
    const times = this.hud.m_dbAtkBtn.m_c1.selectedIndex + 1;
    this.role.send(EventNames.MVC_Hjmw_PLAYER_ATTACK, this.reach, (Atk + HJMW_ATK_BONUS) * times);
  }

  /** Puts it up a cell before him. */
  private build(item: HjmWorldTool): void {
    const { world, owner, side } = this;
    if (!world.isBuildable) {
      Tips.showTips('这里不能放置方块');
      return;
    }
    const x = owner.x + (owner.width / 2 + HJMW_CELL) * side;
    world.blocks.build(item, x, owner.y - HJMW_CELL, this.role.own);
    SoundMgr.instance.playSound('GameHjmWorld/PlaceBlock');
    this.useUp(item);
  }

  private eat(food: HjmWorldTool): void {
    this.life.heal(food.Hp);
    this.useUp(food);
  }

  private useUp({ ID }: HjmWorldTool): void {
    this.role.own.remove(ID, 1);
    if (this.role.own.countOf(ID) === 0) this.emptyHand();
  }

  private emptyHand(): void {
    this.role.own.hand = 0;
    this.hold(null);
    EventBus.Send(EventNames.MVC_Hjmw_CLEAR_BAG_SELECT);
  }

  // ---- Falling

  protected abstract onDeath(): void;

  private onBirth(role?: number): void {
    if (!this.role.matches(role)) return;
    this.owner.position.copyFrom(this.world.middle);
    this.life.refill();
  }
}
