import { EventNames } from '#core/EventNames';
import type { Rectangle } from '#engine';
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
import { ExitCountdown } from './ExitCountdown.ts';
import type { Hud } from './Hud.ts';
import { RunHints } from './RunHints.ts';

/**
 * Keys for attacking and for boxes. They are within reach of the hand that doesn't move the player, or next to the
 * movement keys if two players share the keyboard.
 */
const SINGLE_PLAYER_KEYS = { attack: 'J', loot: 'K' } as const;
const DUO_KEYS = [
  { attack: 'F', loot: 'G' },
  { attack: 'K', loot: 'L' },
] as const;

/** Distance between a player and the arrows. It leaves space for the name above the player's head. */
const ARROW_DISTANCE_FROM_PLAYER_PX = 142;

/** Sets up the controls and displays of one player, and the arrows on the player's map. */
export function startHud(hud: Hud, playerMap: Component, role: Role, run: Run): void {
  const player = run.players[role.index]!;
  const keys = role.isSinglePlayer ? SINGLE_PLAYER_KEYS : DUO_KEYS[role.index]!;
  attackWhileHeld(hud.m_atkBtn, keys.attack, () => role.send(EventNames.MVC_RivivuZivo_ATTACK));
  hud.addScript(new BagView(role));
  hud.addScript(new ExitCountdown(role));
  hud.addScript(new BoxView(role, run, SplitScreenCopy.of(player, playerMap), keys.loot));
  const hints = hud.addScript(new RunHints(role, run));
  addPathArrows(hints, playerMap, run, player);
}

/** One arrow leads the player to boxes, the other one to the exit. */
function addPathArrows(hints: RunHints, playerMap: Component, run: Run, player: Player): void {
  const pathFinder = new PathFinder(run.map.view, run.map.walls);
  const addArrow = (page: 'box' | 'home', getTargets: () => readonly Rectangle[]) => {
    const arrow = playerMap.addChild(WayArrow.createInstance());
    arrow.m_to.selectedPage = page;
    const pointer = new PathPointer(player, pathFinder, getTargets, ARROW_DISTANCE_FROM_PLAYER_PX);
    arrow.addScript(pointer).pointsDownAtCloseGoals = true;
  };
  addArrow('box', () => hints.boxTargets);
  addArrow('home', () => hints.exitTargets);
}
