import type { DisplayObject } from '#engine';
import type { DamageKind } from '#shell/effects/damageNumber';
import { showDamage } from '#shell/effects/damageNumber';
import { GameLayer } from '../ui/GameDuVu.gen.ts';

/** What somebody has lost or got back rises over all who fight, and beside the one who has struck. */
export function showLife(
  body: DisplayObject,
  amount: number,
  kind: DamageKind,
  striker: DisplayObject | null = null,
): void {
  const scene = body.parent?.parent;
  if (scene instanceof GameLayer) showDamage(scene.m_numbers, body, amount, kind, striker?.boundsInParent());
}
