import type { DisplayObject } from '#engine';
import type { DamageKind } from '#shell/effects/damageNumber';
import { showDamage } from '#shell/effects/damageNumber';
import { GameLayer } from '../ui/GameDuVu.gen.ts';

/** As large as a fighter looks, which is more than can be hit of him. */
const FIGURE = { width: 100, height: 164 } as const;

/** What somebody has lost or got back rises over all who fight, and beside the one who has struck. */
export function showLife(
  body: DisplayObject,
  amount: number,
  kind: DamageKind,
  striker: DisplayObject | null = null,
): void {
  const scene = body.parent?.parent;
  if (!(scene instanceof GameLayer)) return;
  const free = striker && { x: striker.x - FIGURE.width / 2, y: striker.y - FIGURE.height, ...FIGURE };
  showDamage(scene.m_numbers, body, amount, kind, free);
}
