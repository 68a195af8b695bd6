import type { DisplayObject } from '#engine';
import { clamp, Script } from '#engine';
import type { Component } from '#toolkit';
import type { LevelProgressView } from './views.ts';

/** Positions of the faces on the bar at the start and at the goal. */
const [START_X, GOAL_X] = [24, 396];

/** Shows the positions of the player and of the last hunter that they have passed. */
export class LevelProgressBar extends Script<LevelProgressView> {
  private runner: DisplayObject | null = null;
  private hunters: readonly DisplayObject[] = [];
  private goalX = 1;

  /** Call this when a level starts. */
  showLevel(map: Component, runner: DisplayObject): void {
    this.runner = runner;
    this.hunters = map.childrenNamed('boss');
    this.goalX = map.getChild('end')?.x ?? map.width;
    this.update();
  }

  override update(): void {
    const { owner, runner, hunters } = this;
    if (!runner) return;
    owner.m_runner.x = this.barXOf(runner);
    const lastPassedHunter = hunters.findLast(({ x }) => x < runner.x);
    const shownHunter = lastPassedHunter ?? hunters[0];
    if (shownHunter) owner.m_hunter.x = this.barXOf(shownHunter);
  }

  private barXOf({ x, width }: DisplayObject): number {
    const progress = clamp((x + width / 2) / this.goalX, 0, 1);
    return START_X + progress * (GOAL_X - START_X);
  }
}
