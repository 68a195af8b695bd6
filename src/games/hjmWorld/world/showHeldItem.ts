import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { pictureUrlOf } from '../items.ts';
import { isWeapon } from '../itemTypes.ts';
import type { PlayerBody } from '../ui/GameHjmWorld.gen.ts';

/** The pose for all items except weapons. */
const NON_WEAPON_POSE = 2;

/** Weapons with a longer range have larger attack effects. The range is in cells. */
const ATTACK_EFFECT_SCALE = { base: 0.7, perCell: 0.13 } as const;

/** Shows an item in a player's hand. */
export function showHeldItem(body: PlayerBody, item: HjmWorldTool | null): void {
  const { m_wp0, m_wp1, m_wp3, m_arc: swingEffect, m_dart: thrustEffect } = body;
  const pose = isWeapon(item) ? (item?.WpIndex ?? 0) : NON_WEAPON_POSE;
  body.m_wp.selectedIndex = pose;
  const picturesByPose = [m_wp0, m_wp1, m_wp3];
  picturesByPose.forEach((picture, i) => {
    picture.icon = i === pose ? pictureUrlOf(item?.Icon) : '';
  });
  const effectScale = ATTACK_EFFECT_SCALE.base + ATTACK_EFFECT_SCALE.perCell * (item?.AtkRadius ?? 0);
  for (const effect of [swingEffect, thrustEffect]) effect.scale.set(effectScale);
}
