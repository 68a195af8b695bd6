import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { pictureUrlOf } from '../items.ts';
import { isWeapon } from '../itemTypes.ts';
import type { PlayerBody } from '../ui/GameHjmWorld.gen.ts';

/** The pose for all items except weapons. */
const NON_WEAPON_POSE = 2;

/** Weapons with a longer range have larger attack effects. The range is in cells. */
const ATTACK_EFFECT_SCALE = { base: 0.7, perCell: 0.13 } as const;

/** Shows an item in a player's hand, or an empty hand. Each pose has a picture of its own, and the others are empty. */
export function showHeldItem(body: PlayerBody, item: HjmWorldTool | null): void {
  const { m_wp: poses, m_wp0, m_wp1, m_wp3, m_arc: swingEffect, m_dart: thrustEffect } = body;
  const pose = isWeapon(item) ? (item?.WpIndex ?? 0) : NON_WEAPON_POSE;
  const pictureUrl = pictureUrlOf(item?.Icon);
  poses.selectedIndex = pose;
  for (const [i, picture] of [m_wp0, m_wp1, m_wp3].entries()) picture.icon = i === pose ? pictureUrl : '';

  const { base, perCell } = ATTACK_EFFECT_SCALE;
  const effectScale = base + perCell * (item?.AtkRadius ?? 0);
  for (const effect of [swingEffect, thrustEffect]) effect.scale.set(effectScale);
}
