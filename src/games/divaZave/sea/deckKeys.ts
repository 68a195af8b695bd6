import type { DisplayObject } from '#engine';
import { showKey } from '#shell/controls/keyCaps';
import { FrontKey } from '../FrontKey.ts';
import type { GameUI } from '../ui/GameDivaZave.gen.ts';

/** One key does whatever can be done where the player stands; the keys that steer stand on their buttons. */
export function addKeys(ui: GameUI): void {
  const acts: readonly DisplayObject[] = [ui.m_dyBtn, ui.m_ccBtn, ui.m_feedBtn, ui.m_cleanBtn];
  for (const button of acts) button.addScript(new FrontKey('J'));
  showKey(ui.m_leftBtn, 'A');
  showKey(ui.m_rightBtn, 'D');
  showKey(ui.m_rightBtn1, 'D');
}
