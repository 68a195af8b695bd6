import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { SoundMgr } from '#core/SoundMgr';
import type { Box, DisplayObject } from '#engine';
import { clamp, Script, stage } from '#engine';
import { horizontalPartOf } from '#shell/controls/joystickAngle';
import { fall, GRAVITY, GROUND_GAP_PX } from '#shell/map/fall';
import { walk } from '#shell/map/walk';
import type { Component, Controller, Picture, Transition } from '#toolkit';
import type { OreRow } from './generateOres.ts';
import type { Mine } from './Mine.ts';
import { SURFACE_Y } from './Mine.ts';

/** Pages of `m_Fx`. */
const [RIGHT_PAGE, LEFT_PAGE] = [0, 1];
/** Values of `Transition`: how the character attacks with a tool. `m_wp` has a page for each. */
const [SWING, THRUST] = [0, 1];
/** For `times` of an animation. */
const ENDLESS = -1;
/** Negative, because y points down. */
const JUMP_SPEED_PX_PER_STEP = -10;

/**
 * The view of a character that digs. Its position is that of its upper left corner. `m_Fx` has one page for each
 * direction: right, then left.
 */
export interface DiggerView extends Component {
  readonly m_Fx: Controller;
  readonly m_player: Component & {
    /** Selects which of the two pictures of the tool is visible. */
    readonly m_wp: Controller;
    readonly m_wp0: Picture;
    readonly m_wp1: Picture;
    readonly m_move: Transition;
    readonly m_dx_atk_0: Transition;
    readonly m_dx_atk_1: Transition;
  };
}

/** Columns of a tool in its table. Items that can't dig don't have them. */
export interface ToolRow {
  /** Range in blocks. */
  readonly AtkRadius?: number;
  /** How the player attacks with the tool: 0 swings it, 1 thrusts it. */
  readonly Transition?: number;
  readonly Sound?: string;
}

/**
 * Base class of characters that walk, jump, fall and dig in a mine. Subclasses choose the tools, the damage, and what
 * happens to the ore.
 */
export abstract class Digger<Ore extends OreRow, Tool extends ToolRow> extends Script<DiggerView> {
  protected m_miningTool: Tool | null = null;
  private readonly m_speed = { x: 0, y: 0 };
  /** Whether the last attack has ended. */
  private m_free = true;

  /** `layers` scroll up and down, so that the character stays in the middle of the screen. */
  constructor(
    private readonly mine: Mine<Ore>,
    private readonly m_wallRect: readonly Box[],
    private readonly layers: readonly DisplayObject[],
  ) {
    super();
  }

  /** Pixels per step. */
  protected abstract readonly walkSpeed: number;
  /** Folder with the sounds of the tools. */
  protected abstract readonly soundFolder: string;
  protected abstract damageOf(tool: Tool): number;
  /** Called after a hit with the number of broken blocks of an ore. */
  protected abstract onOreMined(ore: Ore, blocks: number): void;

  override awake(): void {
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onJoystickMove);
    const { owner, mine } = this;
    owner.moveTo(mine.floor.width / 2, SURFACE_Y - owner.height - GROUND_GAP_PX);
    this.updateView();
  }

  override update(): void {
    const { owner, mine, m_speed, m_wallRect: walls } = this;
    const obstacles = [...walls, ...mine.obstaclesIn(this.reachableArea())];
    walk(owner, m_speed.x, 0, obstacles);
    // A player who jumps several times gets above the side walls, but must not leave the mine.
    owner.x = clamp(owner.x, 0, mine.floor.width - owner.width);
    fall(owner, m_speed, obstacles);
    this.updateView();
  }

  /** Returns the area that the character can touch in this step. */
  private reachableArea(): Box {
    const { x, y, width, height } = this.owner;
    const dx = Math.abs(this.m_speed.x);
    const fallSpeed = Math.max(0, this.m_speed.y) + GRAVITY;
    const dy = fallSpeed + GROUND_GAP_PX;
    return { x: x - dx, y, width: width + 2 * dx, height: height + dy };
  }

  private updateView(): void {
    for (const layer of this.layers) layer.y = stage.height / 2 - this.owner.y * layer.scaleY;
    this.mine.buildTo(this.owner.y + stage.height);
  }

  /** Walks to the left or right, or stops. */
  private onJoystickMove(angle: number): void {
    // 0 if the joystick is released or points straight up or down.
    const direction = Math.sign(horizontalPartOf(angle));
    this.m_speed.x = direction * this.walkSpeed;
    const walkAnimation = this.owner.m_player.m_move;
    if (direction === 0) {
      walkAnimation.stop();
      return;
    }
    this.owner.m_Fx.selectedIndex = direction > 0 ? RIGHT_PAGE : LEFT_PAGE;
    if (!walkAnimation.playing) walkAnimation.play({ times: ENDLESS });
  }

  /** Works while standing, and also at the top of a jump. */
  protected jump(): void {
    if (Math.abs(this.m_speed.y) <= GRAVITY) this.m_speed.y = JUMP_SPEED_PX_PER_STEP;
  }

  /**
   * Puts a tool into the character's hands; null removes it. `icon` is the address of its picture, which is in the
   * package of the game.
   */
  protected holdTool(tool: Tool | null, icon = '', scale = 1): void {
    this.m_miningTool = tool;
    const { m_player: character } = this.owner;
    // There is a picture for tools that are swung and one for tools that are thrust. `m_wp` shows one of them.
    character.m_wp.selectedIndex = tool?.Transition ?? SWING;
    for (const picture of [character.m_wp0, character.m_wp1]) {
      picture.icon = icon;
      picture.scale.set(scale);
    }
  }

  /** Attacks once, unless the last attack is still running. */
  protected swingTool(): void {
    const tool = this.m_miningTool;
    const isAttacking = !this.m_free;
    if (!tool || isAttacking) return;
    this.playAttack(tool);
    if (tool.Sound) SoundMgr.instance.playSound(`${this.soundFolder}/${tool.Sound}`);
    this.hitBlocks(tool);
  }

  private playAttack(tool: Tool): void {
    const { m_dx_atk_0: swing, m_dx_atk_1: thrust } = this.owner.m_player;
    const isThrust = tool.Transition === THRUST;
    const animation = isThrust ? thrust : swing;
    this.m_free = false;
    animation.play({ done: () => (this.m_free = true) });
  }

  /** Hits the blocks in front of the character, and reports the broken ones. */
  private hitBlocks(tool: Tool): void {
    const isFacingLeft = this.owner.m_Fx.selectedIndex === LEFT_PAGE;
    const brokenBlocks = this.mine.hit(this.owner, {
      direction: isFacingLeft ? -1 : 1,
      rangeInBlocks: tool.AtkRadius ?? 0,
      damage: this.damageOf(tool),
    });
    for (const [ore, count] of brokenBlocks) this.onOreMined(ore, count);
  }
}
