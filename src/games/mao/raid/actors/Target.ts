import { stage } from '#engine';
import type { Component } from '#toolkit';

/** A fighter that can be shot at. `Comp` is its component on the map, and `X` and `Y` are the position of its feet. */
export interface Target {
  readonly X: number;
  readonly Y: number;
  readonly Width: number;
  readonly Height: number;
  readonly Comp: Component;
}

/** Scale of all fighters on the map. */
export const FIGHTER_SCALE = 0.68;

/** Shots aim at this height above the feet of a target, in pixels of the stage. */
export const AIM_HEIGHT_PX = 75;

/** Enemies attack only while they are on the screen. */
export function isOnScreen({ Comp }: Target): boolean {
  const { x, y } = Comp.convertPointTo(stage, Comp.pivot);
  return x > 0 && x < stage.width && y > 0 && y < stage.height;
}
