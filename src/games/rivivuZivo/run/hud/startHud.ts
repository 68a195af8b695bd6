import type { Component } from '#toolkit';
import { WayArrow } from '../../ui/GameRivivuZivo.gen.ts';
import type { Role } from '../Role.ts';
import type { Run } from '../Run.ts';
import { BagView } from './BagView.ts';
import { BoxView } from './BoxView.ts';
import { HomeCountdown } from './HomeCountdown.ts';
import type { Hud } from './Hud.ts';
import { WayGuide } from './WayGuide.ts';

/** Gives a role its part of the screen: bag, boxes, the countdown, and the way, which is shown on its map. */
export function startHud(hud: Hud, map: Component, role: Role, run: Run): BoxView {
  hud.addScript(new BagView(role));
  hud.addScript(new HomeCountdown(role));
  const boxView = hud.addScript(new BoxView(role, run, run.players.length > 1));
  const arrow = map.addChild(WayArrow.createInstance());
  hud.addScript(new WayGuide(role, run, run.players[role.index]!, arrow));
  return boxView;
}
