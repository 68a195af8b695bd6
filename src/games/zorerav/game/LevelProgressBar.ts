import type { DisplayObject } from '#engine';
import { clamp, Script } from '#engine';
import type { Component } from '#toolkit';
import type { LevelProgressView } from './views.ts';

/** Positions of the faces on the bar at the start and at the goal. */
const [BAR_START_X, BAR_GOAL_X] = [24, 396];

/** Shows the positions of the player and of the last hunter that they have passed. */
export class LevelProgressBar extends Script<LevelProgressView> {
  private player: DisplayObject | null = null;
  /** In their order along the level, from left to right. */
  private hunters: readonly DisplayObject[] = [];
  private goalX = 1;

  /** Call this when a level starts. */
  showLevel(map: Component, player: DisplayObject): void {
    this.player = player;
    this.hunters = map.childrenNamedLike('boss');
    this.goalX = map.getChild('end')?.x ?? map.width;
    this.update();
  }

  /** Moves two faces along the bar: the player's, and that of the last hunter they have passed, or else the first. */
  override update(): void {
    const { owner, player, hunters } = this;
    if (!player) return;
    owner.m_runner.x = this.barXOf(player);
    // Hunters that the player has not passed yet are still waiting.
    const lastPassedHunter = hunters.findLast(({ x }) => x < player.x);
    const shownHunter = lastPassedHunter ?? hunters[0];
    if (shownHunter) owner.m_hunter.x = this.barXOf(shownHunter);
  }

  private barXOf({ x, width }: DisplayObject): number {
    const progress = clamp((x + width / 2) / this.goalX, 0, 1);
    return BAR_START_X + progress * (BAR_GOAL_X - BAR_START_X);
  }
}
