/*
 * Plays a duel one decision at a time, working from the positions of both fighters. Movement goes
 * out first as a joystick event, then an attack or skill follows as a key press, so one decision
 * can do both. The duel window must already be open, with both fighters on its map.
 */
import { EventBus } from '#core/EventBus';
import { EventNames } from '#core/EventNames';
import { runFor } from '#engine';
import { RELEASED } from '#shell/controls/joystickAngle';
import { WindowMgr } from '#shell/window/WindowMgr';
import { holdKeys } from '#tests/harness/keys';
import { tapWhereHandPoints } from '#tests/harness/tapWhereHandPoints';
import { PlayerF } from '../../../src/games/cardsAndDuel/ui/Game.gen.ts';
import { SKILL_KEYS } from '../../../src/games/cardsAndDuel/villagerDuel/SkillButton.ts';
import { VillagerGameWnd } from '../../../src/games/cardsAndDuel/villagerDuel/VillagerGameWnd.ts';
import type { PlayStyle } from '../Diary.ts';

const ATTACK_RANGE_PX = 130;

export interface DuelStyle extends PlayStyle {
  /** Uses skills only if the hand points at them. */
  readonly followsHints?: boolean;
  /** Uses skills if the opponent is closer than this. */
  readonly skillRangePx: number;
  /** Keeps this distance from the opponent. */
  readonly minDistancePx: number;
}
export const steady: DuelStyle = {
  decisionIntervalMs: 200,
  actShare: 1,
  skillRangePx: 350,
  minDistancePx: 0,
};

/**
 * Key codes match character codes only for capital letters and digits: 'J' gives 74, but 'j' would
 * give 106.
 */
const tapKey = (key: string) => holdKeys(50, key.charCodeAt(0));
const steer = (angle: number) => EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle]);

/** Makes one decision: approaches the opponent, attacks or uses a skill. */
export function actOnce(style: DuelStyle): void {
  const { view } = WindowMgr.Instance.getOpenWindow(VillagerGameWnd)!;
  const { m_skill1Btn, m_skill2Btn, m_skill3Btn, m_skill4Btn, m_hand, m_ctrl } = view.m_gameUI;
  const skills = [m_skill1Btn, m_skill2Btn, m_skill3Btn, m_skill4Btn];
  const [hero, opponent] = ['player', 'enemy'].map((name) =>
    view.m_map.childrenOf(PlayerF).find((each) => each.name === name),
  );
  const [dx, dy] = [opponent!.x - hero!.x, opponent!.y - hero!.y];
  const distance = Math.hypot(dx, dy);
  const angle = Math.atan2(dy, dx);
  // Adding half a turn points straight away from the opponent. With a minimum distance of 100, the
  // hero retreats below 100, stands still from 100 to 130 and approaches beyond that. With 0, it
  // never retreats.
  if (distance < style.minDistancePx) steer(angle + Math.PI);
  else if (distance > Math.max(ATTACK_RANGE_PX, style.minDistancePx)) steer(angle);
  else steer(RELEASED);
  if (style.followsHints) {
    if (m_hand.visible && m_hand.x < m_ctrl.width) {
      steer(angle);
      // The game has to run between both events, or the joystick would be released before the hero
      // could move.
      runFor(50);
      steer(RELEASED);
    } else if (distance < ATTACK_RANGE_PX && !tapWhereHandPoints()) tapKey('J');
  } else if (Math.random() < style.actShare) {
    // The first ready button wins, so skill 1 goes before skill 4. `SKILL_KEYS` must keep the
    // order of `skills`, because the index is shared.
    const readyButton = skills.find(({ visible, m_time }) => visible && m_time.selectedPage === 'ready');
    if (distance < style.skillRangePx && readyButton) {
      // Replaces the retreat or release sent above, so the joystick points at the opponent when
      // the skill key goes down.
      steer(angle);
      tapKey(SKILL_KEYS[skills.indexOf(readyButton)]!);
    } else if (distance < ATTACK_RANGE_PX) tapKey('J');
  }
}
