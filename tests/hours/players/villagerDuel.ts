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

const REACH_PX = 130;

export interface Fighter extends PlayStyle {
  /** Knows of skills only what the hand shows. */
  readonly isNew?: boolean;
  /** From here on he uses his skills. */
  readonly skillsPx: number;
  /** Nearer than that he never goes. */
  readonly keepsAwayPx: number;
}
export const steady: Fighter = { decisionIntervalMs: 200, actShare: 1, skillsPx: 350, keepsAwayPx: 0 };

const tap = (key: string) => holdKeys(50, key.charCodeAt(0));
const steer = (angle: number) => EventBus.Send(EventNames.MVC_JOYSTICK_MOVE, [angle]);

/** Goes to the opponent and strikes. */
export function actOnce(style: Fighter): void {
  const { view } = WindowMgr.Instance.getOpenWindow(VillagerGameWnd)!;
  const { m_skill1Btn, m_skill2Btn, m_skill3Btn, m_skill4Btn, m_hand, m_ctrl } = view.m_gameUI;
  const skills = [m_skill1Btn, m_skill2Btn, m_skill3Btn, m_skill4Btn];
  const [hero, rival] = ['player', 'enemy'].map((name) =>
    view.m_map.childrenOf(PlayerF).find((each) => each.name === name),
  );
  const [dx, dy] = [rival!.x - hero!.x, rival!.y - hero!.y];
  const far = Math.hypot(dx, dy);
  const angle = Math.atan2(dy, dx);
  if (far < style.keepsAwayPx) steer(angle + Math.PI);
  else if (far > Math.max(REACH_PX, style.keepsAwayPx)) steer(angle);
  else steer(RELEASED);
  if (style.isNew) {
    if (m_hand.visible && m_hand.x < m_ctrl.width) {
      steer(angle);
      runFor(50);
      steer(RELEASED);
    } else if (far < REACH_PX && !tapWhereHandPoints()) tap('J');
  } else if (Math.random() < style.actShare) {
    const ready = skills.find(({ visible, m_time }) => visible && m_time.selectedPage === 'ready');
    if (far < style.skillsPx && ready) {
      steer(angle);
      tap(SKILL_KEYS[skills.indexOf(ready)]!);
    } else if (far < REACH_PX) tap('J');
  }
}
