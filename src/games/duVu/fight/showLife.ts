import type { DisplayObject } from '#engine';
import type { DamageKind } from '#shell/effects/damageNumber';
import { showDamage } from '#shell/effects/damageNumber';
import { GameLayer } from '../ui/GameDuVu.gen.ts';

/** As large as a fighter looks, which is more than can be hit of him. */
const FIGURE = { width: 100, height: 164 } as const;

/** What somebody has lost or got back rises over all who fight, and leaves the fighter's own figure free. */
export function showLife(
  body: DisplayObject,
  amount: number,
  kind: DamageKind,
  { x, y }: DisplayObject,
): void {
  const scene = body.parent?.parent;
  if (!(scene instanceof GameLayer)) return;
  showDamage(scene.m_numbers, body, amount, kind, {
    x: x - FIGURE.width / 2,
    y: y - FIGURE.height,
    ...FIGURE,
  });
}
