import type { DisplayObject } from '#engine';
import type { DamageKind } from '#shell/effects/damageNumber';
import { showDamage } from '#shell/effects/damageNumber';
import type { DuVuPlayer } from '../ui/GameDuVu.gen.ts';
import { GameLayer } from '../ui/GameDuVu.gen.ts';

/** As large as a fighter looks, which is more than can be hit of him, and beneath him what would rise over him. */
const FIGURE = { width: 100, height: 164 } as const;
const RISE_PX = 72;

/** What somebody has lost or got back rises from his body or his bar, over all who fight, and never over the fighter. */
export function showLife(
  from: DisplayObject,
  amount: number,
  kind: DamageKind,
  { x, y, parent }: DuVuPlayer,
): void {
  const scene = parent?.parent;
  if (!(scene instanceof GameLayer)) return;
  const free = {
    x: x - FIGURE.width / 2,
    y: y - FIGURE.height,
    width: FIGURE.width,
    height: FIGURE.height + RISE_PX,
  };
  showDamage(scene.m_numbers, from, amount, kind, free);
}
