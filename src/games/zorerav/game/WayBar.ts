import type { DisplayObject } from '#engine';
import { clamp, Script } from '#engine';
import type { Component } from '#toolkit';
import type { WayView } from './views.ts';

/** Where the faces stand at the beginning and at the goal. */
const [START, GOAL] = [24, 396];

/** Shows how far the player has come, and how near the hunter is that he has passed last. */
export class WayBar extends Script<WayView> {
  private runner: DisplayObject | null = null;
  private hunters: readonly DisplayObject[] = [];
  private length = 1;

  /** Goes by another level from now on. */
  follow(map: Component, runner: DisplayObject): void {
    this.runner = runner;
    this.hunters = map.childrenNamed('boss');
    this.length = map.getChild('end')?.x ?? map.width;
    this.update();
  }

  override update(): void {
    const { owner, runner, hunters } = this;
    if (!runner) return;
    owner.m_runner.x = this.placeOf(runner);
    const hunter = hunters.findLast(({ x }) => x < runner.x) ?? hunters[0];
    if (hunter) owner.m_hunter.x = this.placeOf(hunter);
  }

  private placeOf({ x, width }: DisplayObject): number {
    const part = clamp((x + width / 2) / this.length, 0, 1);
    return START + part * (GOAL - START);
  }
}
