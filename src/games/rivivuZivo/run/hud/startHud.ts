import { EventNames } from '#core/EventNames';
import { attackWhileHeld } from '#shell/controls/attackWhileHeld';
import { PathFinder } from '#shell/map/PathFinder';
import { PathPointer } from '#shell/map/PathPointer';
import { SplitScreenCopy } from '#shell/map/SplitScreenCopy';
import type { Component } from '#toolkit';
import type { Player } from '../../ui/GameRivivuZivo.gen.ts';
import { WayArrow } from '../../ui/GameRivivuZivo.gen.ts';
import type { Role } from '../Role.ts';
import type { Run } from '../Run.ts';
import { BagView } from './BagView.ts';
import { BoxView } from './BoxView.ts';
import { HomeCountdown } from './HomeCountdown.ts';
import type { Hud } from './Hud.ts';
import { RunHints } from './RunHints.ts';

/** To attack, and to empty a box: beside W A S D for the other hand, or beside the keys of each of two. */
const KEYS_ALONE = ['J', 'K'] as const;
const KEYS_OF_TWO = [
  ['F', 'G'],
  ['K', 'L'],
] as const;

/** So far from a player the arrows lie: beyond the name that two have over their heads, px. */
const AROUND = 142;

/** Gives a role its part of the screen: bag, boxes, the countdown, and the way, which is shown on its map. */
export function startHud(hud: Hud, map: Component, role: Role, run: Run): BoxView {
  const [attack, loot] = role.isSinglePlayer ? KEYS_ALONE : KEYS_OF_TWO[role.index]!;
  attackWhileHeld(hud.m_atkBtn, attack, () => role.send(EventNames.MVC_RivivuZivo_ATTACK));
  hud.addScript(new BagView(role));
  hud.addScript(new HomeCountdown(role));
  const player = run.players[role.index]!;
  const boxView = hud.addScript(new BoxView(role, run, SplitScreenCopy.of(player, map), loot));
  showWays(hud.addScript(new RunHints(role, run)), map, run, player);
  return boxView;
}

function showWays(guide: RunHints, map: Component, run: Run, player: Player): void {
  const ways = new PathFinder(run.map.view, run.map.walls);
  for (const to of ['box', 'home'] as const) {
    const arrow = map.addChild(WayArrow.createInstance());
    arrow.m_to.selectedPage = to;
    const goals = () => (to === 'home' ? guide.home : guide.boxes);
    arrow.addScript(new PathPointer(player, ways, goals, AROUND));
  }
}
