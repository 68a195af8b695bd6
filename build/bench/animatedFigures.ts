import { Texture } from 'pixi.js';
import type { SkeletonData } from '#animation';
import { Skeleton, SkeletonTemplate } from '#animation';
import type { Screen } from '#engine';
import { runStep, stage } from '#engine';
import { Component } from '#toolkit';
import type { Scene } from './Scene.ts';
import { drawSheet } from './sheet.ts';

const FIGURE_COUNT = 200;
const PARTS_PER_FIGURE = 14;
const FIGURES_PER_ROW = 20;
const FIGURE_DISTANCE_PX = 60;
const FIRST_FIGURE_PX = { x: 50, y: 110 };

/** A body whose limbs have two bones each, with an action that swings them all. */
function figureData(): SkeletonData {
  const names = Array.from({ length: PARTS_PER_FIGURE }, (_, i) => `part${i}`);
  // Part 0 is the trunk. Odd parts are attached to it, and each even part to the odd one before it.
  const parentOf = (i: number) => {
    if (i === 0) return undefined;
    const isUpperLimb = i % 2 === 1;
    return isUpperLimb ? names[0] : names[i - 1];
  };
  // Each list contains the values that a bone passes through during the action.
  const swing = (i: number) => ({ rotation: [0, 30 + i, 0, -30, 0], x: [0, 2, 0] });
  const limbPictures = Object.fromEntries(names.map((name) => [name, 'limb']));
  const swings = Object.fromEntries(names.map((name, i) => [name, swing(i)]));
  return {
    box: [-30, -100, 60, 100],
    bones: names.map((name, i) => ({ name, parent: parentOf(i), x: i, y: i ? 10 : -60 })),
    slots: names.map((name) => ({ name, bone: name })),
    skins: [{ name: 'plain', slots: limbPictures }],
    actions: [{ name: 'walk', ms: 600, bones: swings }],
    sheet: 'sheet',
    resolution: 1,
    pictures: { limb: { frame: [0, 0, 12, 24], x: -6, y: 0 } },
  };
}

/** Figures all over the screen that play the same action at different speeds. */
export function animatedFigures(screen: Screen): Scene {
  const layer = stage.addChild(new Component());
  const texture = new Texture({ source: drawSheet() });
  const template = SkeletonTemplate.forData(figureData(), () => texture);
  for (let i = 0; i < FIGURE_COUNT; i++) {
    const figure = layer.addChild(new Skeleton(template));
    const column = i % FIGURES_PER_ROW;
    const row = Math.floor(i / FIGURES_PER_ROW);
    figure.moveTo(
      FIRST_FIGURE_PX.x + column * FIGURE_DISTANCE_PX,
      FIRST_FIGURE_PX.y + row * FIGURE_DISTANCE_PX,
    );
    figure.playbackRate = 0.5 + i / FIGURE_COUNT;
  }
  const step = () => {
    runStep();
    screen.draw();
  };
  return { canvas: screen.canvas, step };
}
