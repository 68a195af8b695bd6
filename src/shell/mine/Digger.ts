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

/** Pixels a step. */
const JUMP_SPEED_PX_PER_STEP = -10;

/** Somebody who digs, held by his left upper corner. The pages of `m_Fx` are right and left. */
export interface DiggerView extends Component {
  readonly m_Fx: Controller;
  readonly m_player: Component & {
    /** Which of the two pictures he holds, and with it how he strikes. */
    readonly m_wp: Controller;
    readonly m_wp0: Picture;
    readonly m_wp1: Picture;
    readonly m_move: Transition;
    readonly m_dx_atk_0: Transition;
    readonly m_dx_atk_1: Transition;
  };
}

/** What a table says of a tool; things without these numbers dig nothing. */
export interface ToolRow {
  /** Cells. */
  readonly AtkRadius?: number;
  /** 0 or 1: how it is held and swung. */
  readonly Transition?: number;
  readonly Sound?: string;
}

/** Walks, jumps and falls through a mine and digs in it. A game's own script says with what, how hard and for whom. */
export abstract class Digger<Ore extends OreRow, Tool extends ToolRow> extends Script<DiggerView> {
  protected m_miningTool: Tool | null = null;
  private readonly m_speed = { x: 0, y: 0 };
  /** Whether his last blow is over. */
  private m_free = true;

  /** `layers` move up and down with him, so that he stays in the middle of the screen. */
  constructor(
    private readonly mine: Mine<Ore>,
    private readonly m_wallRect: readonly Box[],
    private readonly layers: readonly DisplayObject[],
  ) {
    super();
  }

  /** Pixels a step. */
  protected abstract readonly walkSpeed: number;
  /** The folder of the tools' sounds. */
  protected abstract readonly soundFolder: string;
  protected abstract damageOf(tool: Tool): number;
  /** He has broken so many blocks of an ore. */
  protected abstract onOreMined(ore: Ore, blocks: number): void;

  override awake(): void {
    EventBus.On(EventNames.MVC_JOYSTICK_MOVE, this, this.onJoystickMove);
    const { owner, mine } = this;
    owner.moveTo(mine.floor.width / 2, SURFACE_Y - owner.height - 1);
    this.updateView();
  }

  override update(): void {
    const { owner, mine, m_speed } = this;
    const { x, y, width, height } = owner;
    const [horizontalReach, verticalReach] = [
      Math.abs(m_speed.x),
      Math.max(0, m_speed.y) + GRAVITY + GROUND_GAP_PX,
    ];
    const reachableArea = {
      x: x - horizontalReach,
      y,
      width: width + 2 * horizontalReach,
      height: height + verticalReach,
    };
    const obstacles = [...this.m_wallRect, ...mine.obstaclesIn(reachableArea)];
    walk(owner, m_speed.x, 0, obstacles);
    // Who jumps again at the top of each jump comes higher than any wall.
    owner.x = clamp(owner.x, 0, mine.floor.width - width);
    fall(owner, m_speed, obstacles);
    this.updateView();
  }

  private updateView(): void {
    for (const layer of this.layers) layer.y = stage.height / 2 - this.owner.y * layer.scaleY;
    this.mine.buildTo(this.owner.y + stage.height);
  }

  private onJoystickMove(angle: number): void {
    const direction = Math.sign(horizontalPartOf(angle));
    const { m_Fx, m_player } = this.owner;
    this.m_speed.x = direction * this.walkSpeed;
    if (direction) m_Fx.selectedIndex = direction > 0 ? 0 : 1;
    if (!direction) m_player.m_move.stop();
    else if (!m_player.m_move.playing) m_player.m_move.play({ times: -1 });
  }

  /** Standing, and also at the top of a jump. */
  protected jump(): void {
    if (Math.abs(this.m_speed.y) <= GRAVITY) this.m_speed.y = JUMP_SPEED_PX_PER_STEP;
  }

  /** Puts a tool into his hands, or takes it away. */
  protected holdTool(tool: Tool | null, icon = '', scale = 1): void {
    const { m_wp, m_wp0, m_wp1 } = this.owner.m_player;
    this.m_miningTool = tool;
    m_wp.selectedIndex = tool?.Transition ?? 0;
    for (const toolPicture of [m_wp0, m_wp1]) toolPicture.icon = icon;
    for (const toolPicture of [m_wp0, m_wp1]) toolPicture.scale.set(scale);
  }

  /** One blow, unless the last one is under way. */
  protected swingTool(): void {
    const tool = this.m_miningTool;
    if (!this.m_free || !tool) return;
    const { m_Fx, m_player } = this.owner;
    const swingAnimation = tool.Transition ? m_player.m_dx_atk_1 : m_player.m_dx_atk_0;
    this.m_free = false;
    swingAnimation.play({ done: () => (this.m_free = true) });
    if (tool.Sound) SoundMgr.instance.playSound(`${this.soundFolder}/${tool.Sound}`);
    const direction = m_Fx.selectedIndex ? -1 : 1;
    const attack = { direction, rangeInBlocks: tool.AtkRadius ?? 0, damage: this.damageOf(tool) } as const;
    for (const [ore, blocks] of this.mine.hit(this.owner, attack)) this.onOreMined(ore, blocks);
  }
}
