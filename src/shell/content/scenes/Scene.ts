import type { Art, Color, PersonLook } from '#kit';
import { art, artAt, box, clipped, compose, faded, groundShadow, moved, scaled } from '#kit';
import type { Stance } from '../cast/posed.ts';
import { posed } from '../cast/posed.ts';
import type { Motion } from '../motions.ts';

/** A scene goes from 0 to here; people stand at the height 0. */
export const SCENE_WIDTH = 400;
/** How much of it is drawn above and below that: a card shows what it has room for. */
const [HEIGHT_ABOVE_GROUND, DEPTH_BELOW_GROUND] = [540, 90];

export interface Actor {
  readonly art: Art;
  readonly x: number;
  readonly y: number;
  readonly motion: Motion;
  /** Whether it throws a shadow where it stands. */
  readonly castsShadow?: boolean;
}

/** A glimpse of a game: its place, and who is in it. */
export interface Scene {
  readonly background: Art;
  readonly actors: readonly Actor[];
}

export function scene(layers: readonly Art[], ...actors: readonly Actor[]): Scene {
  const shadows = actors
    .filter(({ castsShadow }) => castsShadow)
    .map(({ x, y }) => groundShadow(42, 9, x, y + 2));
  return {
    background: artAt(
      0,
      -HEIGHT_ABOVE_GROUND,
      SCENE_WIDTH,
      HEIGHT_ABOVE_GROUND + DEPTH_BELOW_GROUND,
      compose(...layers).svg + shadows.join(''),
    ),
    actors,
  };
}

/** A part of a wide backdrop: its column `x` is in the middle, its row `y` at the people's feet. */
export function backdropView(backdrop: Art, centerX = 800, feetY = 580, zoom = 0.62): Art {
  const scaledBackdrop = scaled(zoom, backdrop);
  return {
    ...scaledBackdrop,
    svg: moved(SCENE_WIDTH / 2 - centerX * zoom, -feetY * zoom, scaledBackdrop.svg),
  };
}

/** Evening over the whole of a place, from 0 to 1: where somebody has lost. */
export const duskOverlay = (strength: number, color: Color = '#2a2450'): Art =>
  artAt(-200, -540, 800, 640, box(-200, -540, 800, 640, 0, faded(color, strength)));

export const actor = (art: Art, x: number, y: number, motion: Motion): Actor => ({ art, x, y, motion });

/** Somebody of the cast, with the feet at (x, y). */
export function character(
  look: PersonLook,
  x: number,
  stance: Stance,
  { y = 0, size = 1, motion = 'bobs' }: { y?: number; size?: number; motion?: Motion } = {},
): Actor {
  const person = posed(look, stance);
  return { art: size === 1 ? person : scaled(size, person), x, y, motion, castsShadow: !stance.isAirborne };
}

/** What a window into a scene shows. */
export interface SceneFrame {
  readonly width: number;
  readonly height: number;
  readonly corner: number;
  /** Pixels between the people's feet and the lower edge. */
  readonly groundHeight: number;
  /** How wide a part of the scene it shows; places go on beyond their scenes. */
  readonly visibleWidth?: number;
}

/** What every game's pause has room for. */
export const PAUSE_FRAME: Required<SceneFrame> = {
  width: 500,
  height: 170,
  corner: 16,
  groundHeight: 26,
  visibleWidth: 620,
};

/** A scene seen through a window with round corners, everybody in it standing still. */
export function framedScene({ background, actors }: Scene, frame: SceneFrame): Art {
  const { width, height, corner, groundHeight, visibleWidth = SCENE_WIDTH } = frame;
  const scale = width / visibleWidth;
  const frameShape = `<rect width="${width}" height="${height}" rx="${corner}"/>`;
  const figures = actors.map(({ art, x, y }) => moved(x, y, art.svg)).join('');
  const content = moved(
    ((visibleWidth - SCENE_WIDTH) / 2) * scale,
    height - groundHeight,
    background.svg + figures,
    0,
    scale,
  );
  return art(width, height, clipped(`window${width}x${height}`, frameShape, content));
}
