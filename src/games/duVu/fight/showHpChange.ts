import type { DisplayObject } from '#engine';
import type { DamageKind } from '#shell/effects/damageNumber';
import { showDamage } from '#shell/effects/damageNumber';
import type { DuVuPlayer } from '../ui/GameDuVu.gen.ts';
import { GameLayer } from '../ui/GameDuVu.gen.ts';

/** As large as a fighter looks, which is more than can be hit of him, and beneath him what would rise over him. */
const PLAYER_SIZE = { width: 100, height: 164 } as const;
const NUMBER_RISE_PX = 72;

/** What somebody has lost or got back rises from his body or his bar, over all who fight, and never over the fighter. */
export function showHpChange(
  from: DisplayObject,
  amount: number,
  kind: DamageKind,
  { x, y, parent }: DuVuPlayer,
): void {
  const gameLayer = parent?.parent;
  if (!(gameLayer instanceof GameLayer)) return;
  const avoidedArea = {
    x: x - PLAYER_SIZE.width / 2,
    y: y - PLAYER_SIZE.height,
    width: PLAYER_SIZE.width,
    height: PLAYER_SIZE.height + NUMBER_RISE_PX,
  };
  showDamage(gameLayer.m_numbers, from, amount, kind, avoidedArea);
}
