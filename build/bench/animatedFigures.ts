/*
 * Builds a scene of 200 skeletons in a grid, which share one template and one texture. The
 * skeleton is made in code: `figureBones` gives the bones, and `figureData` derives the slots, the
 * skin and the action from their names. Each step first runs the engine and then draws the screen.
 */
import { Texture } from 'pixi.js';
import type { BoneData, BoneTrack, SkeletonData } from '#animation';
import { Skeleton, SkeletonTemplate } from '#animation';
import type { Screen } from '#engine';
import { runStep, stage } from '#engine';
import { Component } from '#toolkit';
import type { BenchScene } from './BenchScene.ts';
import { drawSheetOfSquares } from './sheet.ts';

const FIGURE_COUNT = 200;
const FIGURES_PER_ROW = 20;
const FIGURE_DISTANCE_PX = 60;
const FIRST_FIGURE_POSITION_PX = { x: 50, y: 110 };

/** A figure with the same picture on each bone. Its only action swings all bones. */
function figureData(): SkeletonData {
  const bones = figureBones();
  const skin: Record<string, string> = {};
  const walk: Record<string, BoneTrack> = {};
  for (const [i, { name }] of bones.entries()) {
    skin[name] = 'part';
    // The second rotation value grows from 30 for the trunk to 43 for the head, so no two bones
    // have the same track.
    walk[name] = { rotation: [0, 30 + i, 0, -30, 0], x: [0, 2, 0] };
  }
  return {
    box: [-30, -100, 60, 100],
    bones,
    slots: bones.map(({ name }) => ({ name, bone: name })),
    skins: [{ name: 'plain', slots: skin }],
    actions: [{ name: 'walk', ms: 600, bones: walk }],
    sheet: 'sheet',
    resolution: 1,
    pictures: { part: { frame: [0, 0, 12, 24], x: -6, y: 0 } },
  };
}

/** Returns 14 bones: a trunk, six limbs of two bones each, and a head. */
function figureBones(): BoneData[] {
  // Each bone comes after its parent in the list. The x values run from 0 to 13 without
  // repetition: limb 0 has 1 and 2, limb 5 has 11 and 12.
  const bones: BoneData[] = [{ name: 'trunk', x: 0, y: -60 }];
  for (let limb = 0; limb < 6; limb++) {
    bones.push({ name: `upper${limb}`, parent: 'trunk', x: 2 * limb + 1, y: 10 });
    bones.push({ name: `lower${limb}`, parent: `upper${limb}`, x: 2 * limb + 2, y: 10 });
  }
  bones.push({ name: 'head', parent: 'trunk', x: 13, y: 10 });
  return bones;
}

/** Figures all over the screen that play the same action at different speeds. */
export function animatedFigures(screen: Screen): BenchScene {
  const layer = stage.addChild(new Component());
  const texture = new Texture({ source: drawSheetOfSquares() });
  const template = SkeletonTemplate.forData(figureData(), () => texture);
  for (let i = 0; i < FIGURE_COUNT; i++) {
    const figure = layer.addChild(new Skeleton(template));
    // Figure 199 is in column 19 and row 9, which puts it at x 1190 and y 650.
    const column = i % FIGURES_PER_ROW;
    const row = Math.floor(i / FIGURES_PER_ROW);
    figure.moveTo(
      FIRST_FIGURE_POSITION_PX.x + column * FIGURE_DISTANCE_PX,
      FIRST_FIGURE_POSITION_PX.y + row * FIGURE_DISTANCE_PX,
    );
    // Runs from 0.5 to 1.495, so the figures drift apart and show different poses in the same
    // step.
    figure.playbackRate = 0.5 + i / FIGURE_COUNT;
  }
  const step = () => {
    runStep();
    screen.draw();
  };
  return { canvas: screen.canvas, step };
}
