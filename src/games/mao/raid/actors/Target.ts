import type { DisplayObject } from '#engine';
import type { Component } from '#toolkit';

/** Whoever can be shot at. Shots name him as their target and aim at his component. */
export interface Target {
  readonly X: number;
  readonly Y: number;
  readonly Width: number;
  readonly Height: number;
  readonly Comp: Component;
}

/** How large all of them are drawn. */
export const FIGHTER_SIZE = 0.68;

/** How high above his feet everybody is aimed at, in units of the stage. */
export const CHEST = 75;

/** Whether somebody can be seen: nobody shoots from beyond the screen. */
export function isInSight(stage: DisplayObject, { Comp }: Target): boolean {
  const { x, y } = Comp.convertPointTo(stage, Comp.pivot);
  return x > 0 && x < stage.width && y > 0 && y < stage.height;
}
