import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { findNearest } from '#shell/map/findNearest';
import type { Group } from '#toolkit';
import { pictureUrlOf } from '../catches.ts';
import type { GameWnd } from '../ui/GameChineseFishing.gen.ts';
import { Fish } from '../ui/GameChineseFishing.gen.ts';
import { MAX_LINE_LENGTH_PX } from './FishingLine.ts';
import type { CatchGoal, GuideStep } from './nextGuideStep.ts';

/** If the line is longer than this, the player knows how to lower it. */
const MIN_LOWERED_LINE_LENGTH_PX = 60;

/**
 * Teaches the player to catch fish, then leads to the most valuable catch. Also warns that there are no fish at the
 * lake bed.
 */
export class TripGuide extends Guide<Group> {
  constructor(
    private readonly view: GameWnd,
    private readonly getGuideStep: () => GuideStep,
  ) {
    super(view.m_gameUI.m_hintTF, view.m_gameUI.m_hand);
  }

  protected nextHint(): GuideHint | null {
    const { m_hookState, m_line: line } = this.view.m_game.m_ship;
    const hasCatch = m_hookState.selectedPage === 'taken';
    const isHookOnLakeBed = !hasCatch && line.height >= MAX_LINE_LENGTH_PX;
    if (isHookOnLakeBed) return ['沉到湖底只有破烂！松手收一收'];

    const goal = this.getGuideStep();
    if (goal === 'fish') return this.fishingHint(hasCatch, line.height);
    // While a catch is on the hook, the player can't catch another one.
    return goal && !hasCatch ? this.directionHintTo(goal) : null;
  }

  /** Explains how to catch any fish. */
  private fishingHint(hasCatch: boolean, lineLength: number): GuideHint {
    if (hasCatch) return ['上钩了！鱼线自己会收回来'];
    if (lineLength > MIN_LOWERED_LINE_LENGTH_PX) return ['让鱼钩碰到鱼！松手就收线'];
    return ['按住“放线”，把鱼钩放下去', this.view.m_gameUI.m_pgBtn];
  }

  /** Shows in which direction the nearest catch of this kind is. */
  private directionHintTo({ id, text }: CatchGoal): GuideHint | null {
    const { m_ship, m_fishView: lake } = this.view.m_game;
    const { m_leftBtn: leftBtn, m_rightBtn: rightBtn, m_pgBtn: lowerLineBtn } = this.view.m_gameUI;
    const hookX = m_ship.m_hook.convertPointTo(lake, { x: 0, y: 0 }).x;
    const target = this.findNearestFish(id, hookX);
    if (!target) return null;
    const offsetX = target.x - hookX;
    const isUnderHook = Math.abs(offsetX) < target.width / 2;
    if (isUnderHook) return [text, lowerLineBtn];
    return [text, offsetX < 0 ? leftBtn : rightBtn];
  }

  /** The depth doesn't matter, because the line reaches every fish. */
  private findNearestFish(id: number, hookX: number): Fish | null {
    const pictureUrl = pictureUrlOf({ ID: id });
    const allFish = this.view.m_game.m_fishView.childrenOf(Fish);
    const fishOfThisKind = allFish.filter(({ visible, icon }) => visible && icon === pictureUrl);
    return findNearest(fishOfThisKind, ({ x }) => ({ x, y: 0 }), { x: hookX, y: 0 });
  }
}
