import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { findNearest } from '#shell/map/findNearest';
import type { Group } from '#toolkit';
import { pictureOf } from '../catches.ts';
import type { GameWnd } from '../ui/GameChineseFishing.gen.ts';
import { Fish } from '../ui/GameChineseFishing.gen.ts';
import { MAX_LINE_PX } from './FishingLine.ts';
import type { CatchGoal, GuideStep } from './nextStep.ts';

const MAX_RAISED_LINE_PX = 60;

/**
 * Teaches the player to catch fish, then leads to the most valuable catch. Also warns that there are no fish at the
 * lake bed.
 */
export class TripGuide extends Guide<Group> {
  constructor(
    private readonly view: GameWnd,
    private readonly getStep: () => GuideStep,
  ) {
    super(view.m_gameUI.m_hintTF, view.m_gameUI.m_hand);
  }

  protected nextHint(): GuideHint | null {
    const { m_hookState, m_line } = this.view.m_game.m_ship;
    const step = this.getStep();
    const hasCatch = m_hookState.selectedPage === 'taken';
    if (!hasCatch && m_line.height >= MAX_LINE_PX) return ['沉到湖底只有破烂！松手收一收'];
    if (step === null) return null;
    if (hasCatch) return step === 'fish' ? ['上钩了！鱼线自己会收回来'] : null;
    if (step !== 'fish') return this.hintTo(step);
    if (m_line.height > MAX_RAISED_LINE_PX) return ['让鱼钩碰到鱼！松手就收线'];
    return ['按住“放线”，把鱼钩放下去', this.view.m_gameUI.m_pgBtn];
  }

  /** Shows in which direction the nearest catch of this kind is. */
  private hintTo({ id, text }: CatchGoal): GuideHint | null {
    const { m_game, m_gameUI } = this.view;
    const picture = pictureOf({ ID: id });
    const hookX = m_game.m_ship.m_hook.convertPointTo(m_game.m_fishView, { x: 0, y: 0 }).x;
    const targets = m_game.m_fishView
      .childrenOf(Fish)
      .filter(({ visible, icon }) => visible && icon === picture);
    const target = findNearest(targets, ({ x }) => ({ x, y: 0 }), { x: hookX, y: 0 });
    if (!target) return null;
    const offsetX = target.x - hookX;
    const steerButton = offsetX < 0 ? m_gameUI.m_leftBtn : m_gameUI.m_rightBtn;
    const isUnderHook = Math.abs(offsetX) < target.width / 2;
    return [text, isUnderHook ? m_gameUI.m_pgBtn : steerButton];
  }
}
