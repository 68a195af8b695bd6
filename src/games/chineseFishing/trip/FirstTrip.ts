/*
 * Picks the hint afresh on each update from the state of hook and line, and points the hand at the
 * line button only while the line should go down.
 */
import type { DisplayObject } from '#engine';
import { PointingHand } from '#shell/effects/PointingHand';
import type { GameWnd } from '../ui/GameChineseFishing.gen.ts';

/**
 * The line rests at 20 px, so the hint changes only after more than 40 px are let out.
 */
const LINE_UP_PX = 60;

const HINTS = {
  lower: '按住「放线」，把鱼钩放下去',
  wait: '让鱼钩碰到鱼！松手就收线',
  reel: '上钩了！鱼线自己会收回来',
} as const;

/** Shows a newcomer how a fish is caught, until the first one is on board. */
export class FirstTrip extends PointingHand {
  constructor(
    private readonly view: GameWnd,
    private readonly isNeeded: () => boolean,
  ) {
    // The arrow reads fields that are set only after super returns, so the base class must not
    // call it in its constructor.
    super(() => this.lineButton());
  }

  override update(): void {
    const { m_hint, m_hintTF } = this.view.m_gameUI;
    const isNeeded = this.isNeeded();
    m_hint.visible = isNeeded;
    if (isNeeded) m_hintTF.text = HINTS[this.stage];
    super.update();
  }

  /**
   * A catch is checked first, because the line is still long when reeling starts.
   */
  private get stage(): keyof typeof HINTS {
    const { m_hookState, m_line } = this.view.m_game.m_ship;
    if (m_hookState.selectedPage === 'taken') return 'reel';
    return m_line.height > LINE_UP_PX ? 'wait' : 'lower';
  }

  private lineButton(): DisplayObject | null {
    return this.isNeeded() && this.stage === 'lower' ? this.view.m_gameUI.m_pgBtn : null;
  }
}
