import type { RoleVillagerSkill } from '#core/rows/cardBattle';
import { Figure } from '#shell/Figure';
import type { Component } from '#toolkit';

/** Lets a figure stand in a strike, at its lower edge, and look where it goes. */
export function summon(strike: Component, { skName }: RoleVillagerSkill, angle: number): Figure {
  const figure = strike.addChild(new Figure(`duel/${skName}`)).moveTo(strike.width / 2, strike.height);
  if (Math.cos(angle) < 0) figure.scaleX = -1;
  return figure;
}
