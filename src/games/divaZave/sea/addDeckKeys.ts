import type { DisplayObject } from '#engine';
import { ButtonKey } from '#shell/controls/ButtonKey';
import type { GameUI } from '../ui/GameDivaZave.gen.ts';

/**
 * The same key triggers whichever action is available. Feeding is set up elsewhere, because it
 * repeats while the key is held.
 */
export function addDeckKeys(ui: GameUI): void {
  const actionButtons: readonly DisplayObject[] = [ui.m_dyBtn, ui.m_ccBtn, ui.m_cleanBtn];
  for (const button of actionButtons) button.addScript(new ButtonKey('J'));
}
