import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { SoundMgr } from '#core/SoundMgr';
import { Tips } from '#core/Tips';
import type { Box } from '#engine';
import { Point, Script } from '#engine';
import { RELEASED } from '#shell/controls/joystickAngle';
import { HJMW_ATK_BONUS, HJMW_CELL_SIZE_PX, HJMW_ROLE_SPEED } from '../constants.ts';
import type { Hud } from '../hud/Hud.ts';
import { boostFactorOf } from '../hud/Hud.ts';
import { itemById } from '../items.ts';
import { HjmwItemType, isWeapon } from '../itemTypes.ts';
import type { Role } from '../Role.ts';
import type { Player } from '../ui/GameHjmWorld.gen.ts';
import { Health } from './Health.ts';
import { moveCharacter } from './moveCharacter.ts';
import { showHeldItem } from './showHeldItem.ts';
import type { World } from './World.ts';

const STEP_SOUND_INTERVAL_MS = 300;
/**
 * The area that an attack hits. It starts at the player's middle and extends in the direction in which they look. Its
 * top is `topAboveFeet` above the feet.
 */
const ATTACK_AREA = { width: 150, height: 200, topAboveFeet: 170 } as const;

/**
 * A player in the world or in the trial. They walk with the joystick, use the item in their hand, and pick up what they
 * walk over.
 */
export abstract class HjmwPlayer extends Script<Player> {
  protected readonly m_speed = new Point();
  protected m_handItem: HjmWorldTool | null = null;
  protected health!: Health;
  /** Time until the next step can be heard, ms. */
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
    this.health = this.owner.addScript(new Health(this.role, this.world, this.hud, () => this.onDeath()));
    this.holdItem(itemById(this.role.own.heldItemId));
  }

  override update(ms: number): void {
    if (this.health.isDead) return;
    this.walkOneStep();
    this.world.drops.pickUpDropIn(this.owner.boundsInParent(), this.role.own);
    this.playStepSound(ms);
  }

  /** 1 for right, -1 for left. */
  protected get facingDirection(): number {
    return this.owner.m_Fx.selectedPage === 'right' ? 1 : -1;
  }

  // ---- Walking

  protected onJoystickMove(angle: number, role?: number): void {
    if (!this.role.matches(role)) return;
    if (angle === RELEASED) this.m_speed.set(0, 0);
    else this.startMoving(angle, HJMW_ROLE_SPEED);
  }

  protected startMoving(angle: number, speed: number): void {
    this.m_speed.set(speed * Math.cos(angle), speed * Math.sin(angle));
    this.owner.m_Fx.selectedPage = this.m_speed.x >= 0 ? 'right' : 'left';
  }

  private get isWalking(): boolean {
    return this.m_speed.x !== 0 || this.m_speed.y !== 0;
  }

  private walkOneStep(): void {
    if (!this.isWalking) return;
    const { owner, world, m_speed } = this;
    const { m_move: walkAnimation } = owner.m_player;
    if (!walkAnimation.playing) walkAnimation.play();
    moveCharacter(world, owner, m_speed.x, m_speed.y);
    owner.position.copyFrom(world.clampToMap(owner.x, owner.y, owner));
  }

  private playStepSound(ms: number): void {
    this.m_moveSoundTime -= ms;
    if (this.m_moveSoundTime > 0 || !this.isWalking) return;
    this.m_moveSoundTime = STEP_SOUND_INTERVAL_MS;
    SoundMgr.instance.playSound('GameHjmWorld/move');
  }

  // ---- Held item

  protected onTouchTool(item: HjmWorldTool, role?: number): void {
    if (!this.role.matches(role)) return;
    this.role.own.heldItemId = item.ID;
    this.holdItem(item);
  }

  protected holdItem(item: HjmWorldTool | null): void {
    this.m_handItem = item;
    showHeldItem(this.owner.m_player, item);
  }

  /** Uses the held item. Automatic calls only attack, so that they don't use up blocks or food. */
  protected onAttackButtonClick(isAutomatic = false, role?: number): void {
    const item = this.m_handItem;
    if (!item || !this.role.matches(role) || this.health.isDead) return;
    if (isWeapon(item)) this.swingWeapon(item);
    else if (!isAutomatic) this.placeOrEat(item);
  }

  private placeOrEat(item: HjmWorldTool): void {
    if (item.Type === HjmwItemType.Ore) Tips.showTips('材料不能直接使用，去工作台合成武器吧');
    else if (this.role.own.countInBag(item.ID) <= 0) this.emptyHand();
    else if (item.Type === HjmwItemType.Meat) this.eatFood(item);
    else this.placeBlock(item);
  }

  /** The area that an attack would hit now. */
  protected get attackArea(): Box {
    const { x, y } = this.owner;
    const { width, height, topAboveFeet } = ATTACK_AREA;
    return { x: this.facingDirection > 0 ? x : x - width, y: y - topAboveFeet, width, height };
  }

  private swingWeapon(weapon: HjmWorldTool): void {
    const { m_dx_atk_0: swing, m_dx_atk_1: thrust } = this.owner.m_player;
    if (swing.playing || thrust.playing) return;
    SoundMgr.instance.playSound(`GameHjmWorld/${weapon.Sound}`);
    const attackAnimation = weapon.Transition ? thrust : swing;
    // The damage is that of this weapon, even if the player holds another item when the animation ends.
    attackAnimation.play({ done: () => this.hitAttackArea(weapon) });
  }

  private hitAttackArea({ Atk }: HjmWorldTool): void {
    if (this.health.isDead) return;
    const damage = (Atk + HJMW_ATK_BONUS) * boostFactorOf(this.hud.m_dbAtkBtn);
    this.role.send(EventNames.MVC_Hjmw_PLAYER_ATTACK, this.attackArea, damage);
  }

  /** Places a block in the cell in front of the player. */
  private placeBlock(item: HjmWorldTool): void {
    const { world, owner } = this;
    if (!world.rules.canPlaceItems) {
      Tips.showTips('这里不能放置方块');
      return;
    }
    const x = owner.x + (owner.width / 2 + HJMW_CELL_SIZE_PX) * this.facingDirection;
    const y = owner.y - HJMW_CELL_SIZE_PX;
    world.blocks.placeItem(item, x, y, this.role.own);
    SoundMgr.instance.playSound('GameHjmWorld/PlaceBlock');
    this.removeUsedItem(item);
  }

  private eatFood(food: HjmWorldTool): void {
    this.health.heal(food.Hp);
    this.removeUsedItem(food);
  }

  private removeUsedItem({ ID }: HjmWorldTool): void {
    this.role.own.removeFromBag(ID, 1);
    if (this.role.own.countInBag(ID) === 0) this.emptyHand();
  }

  private emptyHand(): void {
    this.role.own.heldItemId = 0;
    this.holdItem(null);
    EventBus.Send(EventNames.MVC_Hjmw_CLEAR_BAG_SELECT);
  }

  // ---- Death

  protected abstract onDeath(): void;

  private onBirth(role?: number): void {
    if (!this.role.matches(role)) return;
    this.owner.position.copyFrom(this.world.center);
    this.health.restoreFullHp();
  }
}
