/*
 * Drives an object of the level by the player's position events alone, with no update of its own.
 * Until `m_move` is 1, an event only checks whether the wait is over; later ones move the owner
 * one step. Any result, won or lost, ends this.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { Script } from '#engine';
import { Body } from '#physics';
import { Figure } from '#shell/Figure';
import type { Twin } from '../Twin.ts';

/** In pixels, for each step of the player. */
const STEP_ACROSS = 4;
const STEP_DOWN = 2;

/** Waits until the player has run past, then follows him through everything. Whom it touches has lost. */
export class PlatformerHunter extends Script {
  /** 0 waits, 1 hunts. */
  m_move = 0;
  m_sk!: Figure;

  constructor(private readonly twin: Twin) {
    super();
  }

  override awake(): void {
    const { owner } = this;
    EventBus.On(EventNames.MVC_Player_Position, this, this.onPlayerPosition);
    EventBus.On(EventNames.MVC_Show_Result, this, this.onShowResult);
    owner.addScript(new Body());
    this.m_sk = owner.addChild(new Figure(this.twin.figures.hunter).moveTo(owner.width / 2, owner.height));
    this.m_sk.play('gongji');
  }

  onPlayerPosition(x: number, y: number): void {
    const { owner } = this;
    const middle = owner.x + owner.width / 2;
    if (this.m_move === 0) {
      // With x 100 and width 60, the hunt begins at 130; the first step follows at the next event.
      if (x >= middle) this.m_move = 1;
      return;
    }
    owner.moveTo(
      owner.x + (middle > x ? -STEP_ACROSS : STEP_ACROSS),
      owner.y + (owner.y + owner.height / 2 > y ? -STEP_DOWN : STEP_DOWN),
    );
    // Computed anew, since `middle` dates from before the step.
    this.m_sk.scaleX = owner.x + owner.width / 2 > x ? -1 : 1;
  }

  onShowResult(): void {
    EventBus.Off(EventNames.MVC_Player_Position, this, this.onPlayerPosition);
  }
}
