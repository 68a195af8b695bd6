import type { HjmWorldTool } from '#core/rows/hjmWorld';
import { pictureUrlOf } from '../items.ts';
import { isWeapon } from '../itemTypes.ts';
import type { PlayerBody } from '../ui/GameHjmWorld.gen.ts';

/** The pose for all items except weapons, and for an empty hand. */
const NON_WEAPON_POSE = 2;

/** Weapons with a longer range have larger attack effects. The range is in cells. */
const ATTACK_EFFECT_SCALE = { base: 0.7, perCell: 0.13 } as const;

/** Shows an item in a player's hand, or an empty hand. */
export function showHeldItem(body: PlayerBody, item: HjmWorldTool | null): void {
  const currentPose = poseFor(item);
  body.m_wp.selectedIndex = currentPose;
  const { m_wp0: swungWeaponPicture, m_wp1: thrustWeaponPicture, m_wp3: otherItemPicture } = body;
  const picturesByPose = [swungWeaponPicture, thrustWeaponPicture, otherItemPicture];
  for (const [pose, picture] of picturesByPose.entries())
    picture.icon = pose === currentPose ? pictureUrlOf(item?.Icon) : '';
  scaleAttackEffects(body, item?.AtkRadius ?? 0);
}

function poseFor(item: HjmWorldTool | null): number {
  if (!item || !isWeapon(item)) return NON_WEAPON_POSE;
  return item.WpIndex ?? 0;
}

function scaleAttackEffects({ m_arc: swingEffect, m_dart: thrustEffect }: PlayerBody, range: number): void {
  const scale = ATTACK_EFFECT_SCALE.base + ATTACK_EFFECT_SCALE.perCell * range;
  for (const effect of [swingEffect, thrustEffect]) effect.scale.set(scale);
}
