import type { Art, Color, ComponentSource, PartSource } from '#kit';
import {
  artAt,
  blurFilter,
  box,
  button,
  darker,
  moved,
  path,
  picture,
  scaled,
  starPath,
  text,
  verticalGradient,
  whiteTextOn,
} from '#kit';
import { motionLoop } from '../motions.ts';
import { letters } from '../scenes/pieces.ts';
import type { Scene } from '../scenes/Scene.ts';
import { framedScene, SCENE_WIDTH } from '../scenes/Scene.ts';
import { namePlate } from './namePlate.ts';

export interface FeatureCardOptions {
  readonly title: string;
  readonly scene: Scene;
  readonly color: Color;
  readonly width: number;
  readonly height: number;
  readonly titleSize?: number;
  /** A short text on a star in the corner. */
  readonly sticker?: string;
}

const BORDER_PX = 7;
const CORNER_RADIUS_PX = 26;
/** Degrees. */
const STICKER_ANGLE = 10;

/** A large button with a game's title below an animated scene. */
export function featureCard(name: string, options: FeatureCardOptions): ComponentSource {
  const { title, scene, color, width, height, titleSize = 30, sticker } = options;
  const plateHeight = Math.round(titleSize * 1.62);
  const sceneSize = { width: width - BORDER_PX * 2, height: height - BORDER_PX * 2 };
  const scale = sceneSize.width / SCENE_WIDTH;
  /** Height of the ground below the feet, including the name plate. */
  const groundHeight = plateHeight + 12;
  const feetY = BORDER_PX + sceneSize.height - groundHeight;

  const actors = scene.actors.map(({ art, x, y, motion }, i) => {
    const position = { x: BORDER_PX + x * scale, y: feetY + y * scale };
    const part: PartSource = picture(scaled(scale, art), { name: `actor${i}`, ...position });
    return [
      part,
      [`actor${i}Moves`, motionLoop(`actor${i}`, motion, position, scale, i + title.length)],
    ] as const;
  });

  return button(name, width, height, {
    anchor: [0.5, 0.5],
    parts: [
      picture(frame(width, height, color)),
      picture(
        framedScene(
          { ...scene, actors: [] },
          { ...sceneSize, corner: CORNER_RADIUS_PX - BORDER_PX, groundHeight },
        ),
        {
          x: BORDER_PX,
          y: BORDER_PX,
        },
      ),
      ...actors.map(([part]) => part),
      picture(namePlate(sceneSize.width, plateHeight, CORNER_RADIUS_PX - BORDER_PX, color), {
        x: BORDER_PX,
        y: height - BORDER_PX - plateHeight,
      }),
      text(title, {
        name: 'title',
        x: BORDER_PX,
        y: height - BORDER_PX - plateHeight,
        width: sceneSize.width,
        height: plateHeight,
        ...whiteTextOn(darker(color, 0.1), titleSize),
      }),
      ...(sticker ? [picture(starSticker(sticker), { x: width - 24, y: 22 })] : []),
    ],
    transitions: Object.fromEntries(actors.map(([, transition]) => transition)),
  });
}

/** A white card with a thick edge in the game's colour and a soft shadow. */
function frame(width: number, height: number, color: Color): Art {
  return artAt(
    -14,
    -8,
    width + 28,
    height + 34,
    box(2, 12, width - 4, height, CORNER_RADIUS_PX, '#0d2a44', ` opacity=".36" filter="${blurFilter(6)}"`) +
      box(0, 7, width, height, CORNER_RADIUS_PX, darker(color, 0.28)) +
      box(0, 0, width, height, CORNER_RADIUS_PX, '#ffffff'),
  );
}

function starSticker(caption: string): Art {
  const star = starPath(0, 0, 37, 31 / 37, 12);
  const outline = ' stroke="#ffffff" stroke-width="4" stroke-linejoin="round"';
  const frontLayer =
    path(star, verticalGradient('#ff7a5c', '#ee3f36'), outline) +
    letters(0, 9, 24, caption, '#ffffff', '#b3261e');
  return artAt(
    -44,
    -44,
    88,
    88,
    moved(0, 3, path(star, '#a8201c'), STICKER_ANGLE) + moved(0, 0, frontLayer, STICKER_ANGLE),
  );
}
