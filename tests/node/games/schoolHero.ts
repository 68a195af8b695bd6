/*
 * Reads the scene of the open school game and walks its player with the keyboard. The accessors
 * look their objects up again on each call, so they need an open SchoolGameWnd.
 */
import { input, runFor } from '#engine';
import { WindowMgr } from '#shell/window/WindowMgr';
import { Component } from '#toolkit';
import { SchoolGameWnd } from '../../../src/games/school/SchoolGameWnd.ts';
import { Monster, Player } from '../../../src/games/school/ui/GameSchool.gen.ts';

const [LEFT_KEY, RIGHT_KEY] = [65, 68];
const ARRIVAL_DISTANCE_PX = 5;

export const game = () => WindowMgr.Instance.getOpenWindow(SchoolGameWnd)!.view;
export const player = () => game().m_game.childrenOf(Player)[0]!;
export const map = () =>
  game()
    .m_game.childrenOf(Component)
    .find(({ name }) => name.endsWith('Map'))!;
export const monsters = () => map().childrenOf(Monster);
/** The action of the hand button at the player's position. */
export const handAction = () => game().m_gameUI.m_hand.selectedPage;

/** Walks to a position on the map. */
export function walkTo(x: number): void {
  const key = x < player().x ? LEFT_KEY : RIGHT_KEY;
  input.keyDown(key);
  const hasArrived = () => Math.abs(player().x - x) <= ARRIVAL_DISTANCE_PX;
  // Short steps keep the player from running past the target unnoticed; after 20 seconds of game
  // time the loop gives up without an error.
  for (let ms = 0; ms < 20_000 && !hasArrived(); ms += 17) runFor(17);
  input.keyUp(key);
  runFor(50);
}
