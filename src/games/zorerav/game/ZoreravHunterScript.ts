import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Script } from '#engine';
import { Body } from '#physics';
import { Figure } from '#shell/Figure';
import type { PlatformerConfig } from '../PlatformerConfig.ts';

/** In px per step. */
const HUNTER_SPEED_X = 4;
/** In px per step. */
const HUNTER_SPEED_Y = 2;
/** When the player returns to a checkpoint, the hunter is at least this far behind them. */
const MIN_HUNTER_DISTANCE_PX = 700;

enum HunterState {
  Waiting = 0,
  Hunting = 1,
}

/**
 * The hunter waits until the player has passed, then follows them through walls. If it touches the player, the level is
 * lost.
 */
export class ZoreravHunterScript extends Script {
  m_move = HunterState.Waiting;
  m_sk!: Figure;
  private playerX = 0;
  /** The hunter's position and `m_move` after the player has returned to the checkpoint. */
  private stateAtCheckpoint = { x: 0, y: 0, move: HunterState.Waiting };

  constructor(private readonly config: PlatformerConfig) {
    super();
  }

  override awake(): void {
    const { owner } = this;
    EventBus.On(EventNames.MVC_Player_Position, this, this.onPlayerPosition);
    EventBus.On(EventNames.MVC_Show_Result, this, this.onShowResult);
    EventBus.On(EventNames.MVC_Save_Success, this, this.onSaveSuccess);
    EventBus.On(EventNames.MVC_Go_Save, this, this.onGoSave);
    owner.addScript(new Body());
    this.m_sk = owner.addChild(new Figure(this.config.figures.hunter).moveTo(owner.width / 2, owner.height));
    // The figure's only animation.
    this.m_sk.play('gongji');
  }

  onPlayerPosition(x: number, y: number): void {
    this.playerX = x;
    if (this.m_move === HunterState.Hunting) this.moveTowards(x, y);
    else if (x >= this.centerX) this.m_move = HunterState.Hunting;
  }

  private get centerX(): number {
    return this.owner.x + this.owner.width / 2;
  }

  /** Moves by one step and looks at the player. */
  private moveTowards(playerX: number, playerY: number): void {
    const { owner } = this;
    const centerY = owner.y + owner.height / 2;
    const dx = this.centerX > playerX ? -HUNTER_SPEED_X : HUNTER_SPEED_X;
    const dy = centerY > playerY ? -HUNTER_SPEED_Y : HUNTER_SPEED_Y;
    owner.moveTo(owner.x + dx, owner.y + dy);
    this.m_sk.scaleX = this.centerX > playerX ? -1 : 1;
  }

  /** The player has bought a checkpoint. */
  private onSaveSuccess(): void {
    const { owner, m_move } = this;
    const isHunting = m_move === HunterState.Hunting;
    const x = isHunting ? Math.min(owner.x, this.playerX - MIN_HUNTER_DISTANCE_PX) : owner.x;
    this.stateAtCheckpoint = { x, y: owner.y, move: m_move };
  }

  /**
   * The player returns to the checkpoint, so the hunter also goes back. Otherwise, it would be between the player and
   * the goal.
   */
  private onGoSave(): void {
    const { x, y, move } = this.stateAtCheckpoint;
    this.owner.moveTo(x, y);
    this.m_move = move;
  }

  /** The level is over, so the hunter stops. */
  onShowResult(): void {
    EventBus.Off(EventNames.MVC_Player_Position, this, this.onPlayerPosition);
  }
}
