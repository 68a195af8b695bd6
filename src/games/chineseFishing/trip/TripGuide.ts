import type { GuideHint } from '#shell/effects/Guide';
import { Guide } from '#shell/effects/Guide';
import { findNearest } from '#shell/map/findNearest';
import type { Group } from '#toolkit';
import { pictureOf } from '../catches.ts';
import type { GameWnd } from '../ui/GameChineseFishing.gen.ts';
import { Fish } from '../ui/GameChineseFishing.gen.ts';
import { LONGEST } from './FishingLine.ts';
import type { Errand, Step } from './nextStep.ts';

const LINE_UP_PX = 60;

/** Shows how a fish is caught and the way to what is worth most, and tells everybody that fish keep off the ground. */
export class TripGuide extends Guide<Group> {
  constructor(
    private readonly view: GameWnd,
    private readonly step: () => Step,
  ) {
    super(view.m_gameUI.m_hintTF, view.m_gameUI.m_hand);
  }

  protected nextHint(): GuideHint | null {
    const { m_hookState, m_line } = this.view.m_game.m_ship;
    const step = this.step();
    const isTaken = m_hookState.selectedPage === 'taken';
    if (!isTaken && m_line.height >= LONGEST) return ['沉到湖底只有破烂！松手收一收'];
    if (step === null) return null;
    if (isTaken) return step === 'fish' ? ['上钩了！鱼线自己会收回来'] : null;
    if (step !== 'fish') return this.wayTo(step);
    if (m_line.height > LINE_UP_PX) return ['让鱼钩碰到鱼！松手就收线'];
    return ['按住“放线”，把鱼钩放下去', this.view.m_gameUI.m_pgBtn];
  }

  /** To the nearest of its kind, as the boat goes. */
  private wayTo({ id, words }: Errand): GuideHint | null {
    const { m_game, m_gameUI } = this.view;
    const picture = pictureOf({ ID: id });
    const hookX = m_game.m_ship.m_hook.convertPointTo(m_game.m_fishView, { x: 0, y: 0 }).x;
    const goals = m_game.m_fishView
      .childrenOf(Fish)
      .filter(({ visible, icon }) => visible && icon === picture);
    const goal = findNearest(goals, ({ x }) => ({ x, y: 0 }), { x: hookX, y: 0 });
    if (!goal) return null;
    const aside = goal.x - hookX;
    const wayThere = aside < 0 ? m_gameUI.m_leftBtn : m_gameUI.m_rightBtn;
    const isBelow = Math.abs(aside) < goal.width / 2;
    return [words, isBelow ? m_gameUI.m_pgBtn : wayThere];
  }
}
