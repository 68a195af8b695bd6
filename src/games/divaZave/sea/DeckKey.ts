import type { DisplayObject } from '#engine';
import { ButtonKey } from '#shell/controls/ButtonKey';
import { showKey } from '#shell/controls/keyCaps';
import { WindowMgr } from '#shell/window/WindowMgr';
import type { GameUI } from '../ui/GameDivaZave.gen.ts';

/** Presses a button that is to be seen, unless a window is open over the deck. */
class DeckKey extends ButtonKey {
  override keyDown(code: number): void {
    const top = WindowMgr.Instance.stack.at(-1)?.view;
    for (let at: DisplayObject | null = this.owner; at?.renderable; at = at.parent) {
      if (at === top) super.keyDown(code);
    }
  }
}

/** One key does whatever can be done where the player stands; the keys that steer stand on their buttons. */
export function addKeys(ui: GameUI): void {
  const acts: readonly DisplayObject[] = [ui.m_dyBtn, ui.m_ccBtn, ui.m_feedBtn, ui.m_cleanBtn];
  for (const button of acts) button.addScript(new DeckKey('J'));
  showKey(ui.m_leftBtn, 'A');
  showKey(ui.m_rightBtn, 'D');
  showKey(ui.m_rightBtn1, 'D');
}
