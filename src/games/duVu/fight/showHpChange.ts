import type { DisplayObject } from '#engine';
import type { DamageKind } from '#shell/effects/damageNumber';
import { showDamage } from '#shell/effects/damageNumber';
import type { DuVuPlayer } from '../ui/GameDuVu.gen.ts';
import { GameLayer } from '../ui/GameDuVu.gen.ts';

/** Size of the player as drawn, which is larger than the area that can be hit. */
const PLAYER_FIGURE_SIZE = { width: 100, height: 164 } as const;
const HP_NUMBER_RISE_PX = 72;

/**
 * Shows lost or restored hit points as a number that rises from `from`. It avoids the player's figure, and also the
 * space below the player, because a number that starts there would rise in front of the figure.
 */
export function showHpChange(
  from: DisplayObject,
  amount: number,
  kind: DamageKind,
  { x, y, parent }: DuVuPlayer,
): void {
  const gameLayer = parent?.parent;
  if (!(gameLayer instanceof GameLayer)) return;
  const avoidedArea = {
    x: x - PLAYER_FIGURE_SIZE.width / 2,
    y: y - PLAYER_FIGURE_SIZE.height,
    width: PLAYER_FIGURE_SIZE.width,
    height: PLAYER_FIGURE_SIZE.height + HP_NUMBER_RISE_PX,
  };
  showDamage(gameLayer.m_numbers, from, amount, kind, avoidedArea);
}
