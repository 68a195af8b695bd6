import type { RoleVillagerSkill } from '#core/rows/cardBattle';
import { Figure } from '#shell/Figure';
import type { Component } from '#toolkit';

/**
 * Adds a figure to the object of a skill. The figure stands at the lower edge. It faces to the right, or in the
 * direction of `angle`.
 */
export function addFigure(skillView: Component, { skName }: RoleVillagerSkill, angle = 0): Figure {
  const figure = skillView
    .addChild(new Figure(`duel/${skName}`))
    .moveTo(skillView.width / 2, skillView.height);
  if (Math.cos(angle) < 0) figure.scaleX = -1;
  return figure;
}
