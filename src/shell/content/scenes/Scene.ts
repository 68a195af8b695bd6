import type { Art, Color, PersonLook } from '#kit';
import { art, artAt, box, clipped, compose, faded, groundShadow, moved, scaled } from '#kit';
import type { Stance } from '../cast/posed.ts';
import { posed } from '../cast/posed.ts';
import type { Motion, Position } from '../motions.ts';

/** The x coordinates of a scene go from 0 to this value. Figures stand at y = 0. */
export const SCENE_WIDTH = 400;
/** Height of the drawn area above and below y = 0. A card shows as much as fits. */
const [HEIGHT_ABOVE_GROUND, DEPTH_BELOW_GROUND] = [540, 90];

export interface Actor {
  readonly art: Art;
  readonly x: number;
  readonly y: number;
  readonly motion: Motion;
  readonly castsShadow?: boolean;
}

/** A small scene that shows what a game is about. */
export interface Scene {
  readonly background: Art;
  readonly actors: readonly Actor[];
}

/** Creates a scene from the layers of its background, from back to front, and the actors in front of them. */
export function scene(layers: readonly Art[], ...actors: readonly Actor[]): Scene {
  // Shadows belong to the background, because they stay on the ground while the actors move.
  const shadows = actors.map(shadowOf).join('');
  const svg = compose(...layers).svg + shadows;
  const height = HEIGHT_ABOVE_GROUND + DEPTH_BELOW_GROUND;
  return { background: artAt(0, -HEIGHT_ABOVE_GROUND, SCENE_WIDTH, height, svg), actors };
}

function shadowOf({ x, y, castsShadow }: Actor): string {
  return castsShadow ? groundShadow(42, 9, x, y + 2) : '';
}

/**
 * Cuts a scene's background out of a wide backdrop. The point (`centerX`, `feetY`) of the backdrop is placed in the
 * middle of the scene, at the height of the figures' feet.
 */
export function backdropView(backdrop: Art, centerX = 800, feetY = 580, zoom = 0.62): Art {
  const scaledBackdrop = scaled(zoom, backdrop);
  return {
    ...scaledBackdrop,
    svg: moved(SCENE_WIDTH / 2 - centerX * zoom, -feetY * zoom, scaledBackdrop.svg),
  };
}

/** Darkens a scene after a defeat. `strength` is from 0 to 1. */
export const duskOverlay = (strength: number, color: Color = '#2a2450'): Art =>
  artAt(-200, -540, 800, 640, box(-200, -540, 800, 640, 0, faded(color, strength)));

/** A figure or an object without a shadow. */
export const actor = (art: Art, x: number, y: number, motion: Motion): Actor => ({ art, x, y, motion });

/** A character that stands at (`x`, `y`). */
export function character(
  look: PersonLook,
  x: number,
  stance: Stance,
  { y = 0, size = 1, motion = 'bobs' }: { y?: number; size?: number; motion?: Motion } = {},
): Actor {
  const person = posed(look, stance);
  return { art: size === 1 ? person : scaled(size, person), x, y, motion, castsShadow: !stance.isAirborne };
}

/** Size of a scene's picture, and the part of the scene that it shows. */
export interface SceneFrame {
  readonly width: number;
  readonly height: number;
  readonly corner: number;
  /** Pixels between the figures' feet and the lower edge. */
  readonly groundHeight: number;
  /** Width of the visible part of the scene. It can be wider than the scene, because the backgrounds are. */
  readonly visibleWidth?: number;
}

/** Fits into the pause window of every game. */
export const PAUSE_FRAME: Required<SceneFrame> = {
  width: 500,
  height: 170,
  corner: 16,
  groundHeight: 26,
  visibleWidth: 620,
};

/** Draws a scene without motion, in a frame with round corners. */
export function framedScene(scene: Scene, frame: SceneFrame): Art {
  const { width, height, corner } = frame;
  const frameId = `window${width}x${height}`;
  const frameShape = `<rect width="${width}" height="${height}" rx="${corner}"/>`;
  return art(width, height, clipped(frameId, frameShape, drawForFrame(scene, frame)));
}

/** Draws a scene in the size of a frame. */
function drawForFrame({ background, actors }: Scene, frame: SceneFrame): string {
  const figures = actors.map(({ art, x, y }) => moved(x, y, art.svg)).join('');
  const origin = positionInFrame({ x: 0, y: 0 }, frame);
  const angle = 0;
  return moved(origin.x, origin.y, background.svg + figures, angle, sceneScale(frame));
}

/** Returns the number of a frame's pixels per unit of its scene. */
export function sceneScale({ width, visibleWidth = SCENE_WIDTH }: SceneFrame): number {
  return width / visibleWidth;
}

/** Converts a position in a scene to pixels of a frame. The middle of the scene is in the middle of the frame. */
export function positionInFrame({ x, y }: Position, frame: SceneFrame): Position {
  const { height, groundHeight, visibleWidth = SCENE_WIDTH } = frame;
  const leftMargin = (visibleWidth - SCENE_WIDTH) / 2;
  const groundY = height - groundHeight;
  return { x: (leftMargin + x) * sceneScale(frame), y: groundY + y * sceneScale(frame) };
}
