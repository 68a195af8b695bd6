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

export interface FeatureSource {
  readonly title: string;
  readonly scene: Scene;
  readonly color: Color;
  readonly width: number;
  readonly height: number;
  readonly titleSize?: number;
  /** A word on a star in the corner. */
  readonly sticker?: string;
}

const RIM = 7;
const CORNER = 26;
/** Degrees by which a sticker stands askew. */
const TILT = 10;

/** A big picture of a game with its name below; who is in it never stands still. */
export function featureCard(name: string, source: FeatureSource): ComponentSource {
  const { title, scene, color, width, height, titleSize = 30, sticker } = source;
  const plate = Math.round(titleSize * 1.62);
  const inner = { width: width - RIM * 2, height: height - RIM * 2 };
  const size = inner.width / SCENE_WIDTH;
  /** So much ground lies below the feet, the plate included. */
  const groundHeight = plate + 12;
  const feet = RIM + inner.height - groundHeight;

  const actors = scene.actors.map(({ art, x, y, motion }, i) => {
    const at = { x: RIM + x * size, y: feet + y * size };
    const part: PartSource = picture(scaled(size, art), { name: `actor${i}`, ...at });
    return [part, [`actor${i}Moves`, motionLoop(`actor${i}`, motion, at, size, i + title.length)]] as const;
  });

  return button(name, width, height, {
    anchor: [0.5, 0.5],
    parts: [
      picture(frame(width, height, color)),
      picture(framedScene({ ...scene, actors: [] }, { ...inner, corner: CORNER - RIM, groundHeight }), {
        x: RIM,
        y: RIM,
      }),
      ...actors.map(([part]) => part),
      picture(namePlate(inner.width, plate, CORNER - RIM, color), { x: RIM, y: height - RIM - plate }),
      text(title, {
        name: 'title',
        x: RIM,
        y: height - RIM - plate,
        width: inner.width,
        height: plate,
        ...whiteTextOn(darker(color, 0.1), titleSize),
      }),
      ...(sticker ? [picture(stickerOf(sticker), { x: width - 24, y: 22 })] : []),
    ],
    transitions: Object.fromEntries(actors.map(([, transition]) => transition)),
  });
}

/** White, with its thickness in the game's colour and a soft shadow. */
function frame(width: number, height: number, color: Color): Art {
  return artAt(
    -14,
    -8,
    width + 28,
    height + 34,
    box(2, 12, width - 4, height, CORNER, '#0d2a44', ` opacity=".36" filter="${blurFilter(6)}"`) +
      box(0, 7, width, height, CORNER, darker(color, 0.28)) +
      box(0, 0, width, height, CORNER, '#ffffff'),
  );
}

/** A word on a star of many points. */
function stickerOf(word: string): Art {
  const star = starPath(0, 0, 37, 31 / 37, 12);
  const rim = ' stroke="#ffffff" stroke-width="4" stroke-linejoin="round"';
  const face =
    path(star, verticalGradient('#ff7a5c', '#ee3f36'), rim) + letters(0, 9, 24, word, '#ffffff', '#b3261e');
  return artAt(-44, -44, 88, 88, moved(0, 3, path(star, '#a8201c'), TILT) + moved(0, 0, face, TILT));
}
