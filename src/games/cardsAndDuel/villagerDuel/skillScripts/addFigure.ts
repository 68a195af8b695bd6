import type { RoleVillagerSkill } from '#core/rows/cardBattle';
import { Figure } from '#shell/Figure';
import type { Component } from '#toolkit';

/** Lets a figure stand in a strike, at its lower edge, and look where it goes. */
export function addFigure(skillView: Component, { skName }: RoleVillagerSkill, angle: number): Figure {
  const figure = skillView
    .addChild(new Figure(`duel/${skName}`))
    .moveTo(skillView.width / 2, skillView.height);
  if (Math.cos(angle) < 0) figure.scaleX = -1;
  return figure;
}
