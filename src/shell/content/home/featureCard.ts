import type { Art, Color, ComponentSource } from '#kit';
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
import type { Scene, SceneFrame } from '../scenes/Scene.ts';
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
  const sceneFrame = {
    width: width - BORDER_PX * 2,
    height: height - BORDER_PX * 2,
    corner: CORNER_RADIUS_PX - BORDER_PX,
    // The ground below the feet includes the name plate.
    groundHeight: plateHeight + 12,
  };
  const background = framedScene({ ...scene, actors: [] }, sceneFrame);
  // Cards whose titles differ in length move at different speeds.
  const speedSeed = title.length;
  const actors = movingActors(scene, sceneFrame, speedSeed);
  const plateY = height - BORDER_PX - plateHeight;
  const plateArea = { x: BORDER_PX, y: plateY, width: sceneFrame.width, height: plateHeight };

  return button(name, width, height, {
    anchor: [0.5, 0.5],
    parts: [
      picture(frame(width, height, color)),
      picture(background, { x: BORDER_PX, y: BORDER_PX }),
      ...actors.map(({ part }) => part),
      picture(namePlate(plateArea.width, plateHeight, sceneFrame.corner, color), { x: BORDER_PX, y: plateY }),
      text(title, { name: 'title', ...plateArea, ...whiteTextOn(darker(color, 0.1), titleSize) }),
      ...(sticker ? [picture(starSticker(sticker), { x: width - 24, y: 22 })] : []),
    ],
    transitions: Object.fromEntries(actors.map(({ moves }) => moves)),
  });
}

/** Places the actors of a scene on the card. Returns each one with the transition that moves it. */
function movingActors({ actors }: Scene, { width, height, groundHeight }: SceneFrame, speedSeed: number) {
  const scale = width / SCENE_WIDTH;
  const feetY = BORDER_PX + height - groundHeight;
  return actors.map(({ art, x, y, motion }, i) => {
    const name = `actor${i}`;
    const position = { x: BORDER_PX + x * scale, y: feetY + y * scale };
    const part = picture(scaled(scale, art), { name, ...position });
    const moves = [`${name}Moves`, motionLoop(name, motion, position, scale, speedSeed + i)] as const;
    return { part, moves };
  });
}

/** A white card with a thick edge in the game's colour and a soft shadow. */
function frame(width: number, height: number, color: Color): Art {
  const blurred = ` opacity=".36" filter="${blurFilter(6)}"`;
  const shadow = box(2, 12, width - 4, height, CORNER_RADIUS_PX, '#0d2a44', blurred);
  const edge = box(0, 7, width, height, CORNER_RADIUS_PX, darker(color, 0.28));
  const card = box(0, 0, width, height, CORNER_RADIUS_PX, '#ffffff');
  return artAt(-14, -8, width + 28, height + 34, shadow + edge + card);
}

/** A tilted red star with a text on it. Its origin is in the centre. */
function starSticker(caption: string): Art {
  const [radius, innerRadius, points] = [37, 31, 12];
  const starShape = starPath(0, 0, radius, innerRadius / radius, points);
  const tilted = (y: number, svg: string) => moved(0, y, svg, STICKER_ANGLE);

  // The sticker looks thick, because a dark star behind it is visible at its lower edge.
  const thickness = 3;
  const edge = tilted(thickness, path(starShape, '#a8201c'));

  const whiteOutline = ' stroke="#ffffff" stroke-width="4" stroke-linejoin="round"';
  const star = path(starShape, verticalGradient('#ff7a5c', '#ee3f36'), whiteOutline);
  const [baselineY, textSize] = [9, 24];
  const captionText = letters(0, baselineY, textSize, caption, '#ffffff', '#b3261e');
  return artAt(-44, -44, 88, 88, edge + tilted(0, star + captionText));
}
