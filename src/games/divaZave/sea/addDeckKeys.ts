import type { DisplayObject } from '#engine';
import { ButtonKey } from '#shell/controls/ButtonKey';
import type { GameUI } from '../ui/GameDivaZave.gen.ts';

/** One key does whatever can be done where the player stands; guests are fed as long as it is held. */
export function addDeckKeys(ui: GameUI): void {
  const actionButtons: readonly DisplayObject[] = [ui.m_dyBtn, ui.m_ccBtn, ui.m_cleanBtn];
  for (const button of actionButtons) button.addScript(new ButtonKey('J'));
}
