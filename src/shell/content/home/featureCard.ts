import type { Art, Color, ComponentSource, PartSource, TransitionSource } from '#kit';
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
import type { Actor, Scene, SceneFrame } from '../scenes/Scene.ts';
import { framedScene, positionInFrame, sceneScale } from '../scenes/Scene.ts';
import { namePlate } from './namePlate.ts';

export interface FeatureCardOptions {
  readonly title: string;
  readonly titleSize: number;
  readonly scene: Scene;
  readonly color: Color;
  readonly width: number;
  readonly height: number;
  /** A short text on a star in the corner. */
  readonly sticker?: string;
}

const BORDER_PX = 7;
const CORNER_RADIUS_PX = 26;
/** Radius of the corners inside the border. */
const INNER_CORNER_RADIUS_PX = CORNER_RADIUS_PX - BORDER_PX;
/** Degrees. */
const STICKER_ANGLE = 10;

/** A large button with a game's title below an animated scene. */
export function featureCard(name: string, options: FeatureCardOptions): ComponentSource {
  const { scene, title, color, width, height, sticker } = options;
  const sceneFrame = sceneFrameOf(options);
  return button(name, width, height, {
    anchor: [0.5, 0.5],
    parts: [
      picture(emptyCard(width, height, color)),
      ...sceneParts(scene, sceneFrame),
      ...titleParts(options),
      ...(sticker ? [picture(starSticker(sticker), { x: width - 24, y: 22 })] : []),
    ],
    // The title's length is just a number that differs between cards, so that they don't move in step.
    transitions: actorMotions(scene, sceneFrame, title.length),
  });
}

/** The scene fills the card inside its border. The figures stand above the title. */
const sceneFrameOf = ({ width, height, titleSize }: FeatureCardOptions): SceneFrame => ({
  width: width - BORDER_PX * 2,
  height: height - BORDER_PX * 2,
  corner: INNER_CORNER_RADIUS_PX,
  groundHeight: plateHeightFor(titleSize) + 12,
});

const plateHeightFor = (titleSize: number): number => Math.round(titleSize * 1.62);

/** The background of a scene, and its actors as separate parts that can move. */
function sceneParts(scene: Scene, frame: SceneFrame): PartSource[] {
  const background = framedScene({ ...scene, actors: [] }, frame);
  const actors = scene.actors.map((actor, i) => {
    const scaledActor = scaled(sceneScale(frame), actor.art);
    return picture(scaledActor, { name: `actor${i}`, ...positionOnCard(actor, frame) });
  });
  return [picture(background, { x: BORDER_PX, y: BORDER_PX }), ...actors];
}

/** Returns a transition for each actor. */
function actorMotions({ actors }: Scene, frame: SceneFrame, speedSeed: number) {
  const transitions: Record<string, TransitionSource> = {};
  for (const [i, actor] of actors.entries()) {
    const position = positionOnCard(actor, frame);
    const options = { scale: sceneScale(frame), seed: speedSeed + i };
    transitions[`actor${i}Moves`] = motionLoop(`actor${i}`, actor.motion, position, options);
  }
  return transitions;
}

function positionOnCard(actor: Actor, frame: SceneFrame) {
  const { x, y } = positionInFrame(actor, frame);
  return { x: BORDER_PX + x, y: BORDER_PX + y };
}

/** A plate at the lower edge of the card, with the title on it. */
function titleParts({ title, titleSize, color, width, height }: FeatureCardOptions): PartSource[] {
  const plateHeight = plateHeightFor(titleSize);
  const plateWidth = width - BORDER_PX * 2;
  const position = { x: BORDER_PX, y: height - BORDER_PX - plateHeight };
  const plate = namePlate(plateWidth, plateHeight, INNER_CORNER_RADIUS_PX, color);
  const textStyle = whiteTextOn(darker(color, 0.1), titleSize);
  return [
    picture(plate, position),
    text(title, { name: 'title', ...position, width: plateWidth, height: plateHeight, ...textStyle }),
  ];
}

/** A white card with a thick edge in the game's colour and a soft shadow. */
function emptyCard(width: number, height: number, color: Color): Art {
  const blurred = ` opacity=".36" filter="${blurFilter(6)}"`;
  const shadow = box(2, 12, width - 4, height, CORNER_RADIUS_PX, '#0d2a44', blurred);
  const edge = box(0, 7, width, height, CORNER_RADIUS_PX, darker(color, 0.28));
  const card = box(0, 0, width, height, CORNER_RADIUS_PX, '#ffffff');
  return artAt(-14, -8, width + 28, height + 34, shadow + edge + card);
}

/** A tilted red star with a text on it. Its origin is in the centre. */
function starSticker(caption: string): Art {
  const starShape = starPath(0, 0, 37, 0.837, 12);
  const darkStar = path(starShape, '#a8201c');
  const whiteOutline = ' stroke="#ffffff" stroke-width="4" stroke-linejoin="round"';
  const redStar = path(starShape, verticalGradient('#ff7a5c', '#ee3f36'), whiteOutline);
  const captionText = letters(0, 9, 24, caption, '#ffffff', '#b3261e');
  // The dark star is a little lower, which makes the sticker look thick.
  const edge = moved(0, 3, darkStar, STICKER_ANGLE);
  const front = moved(0, 0, redStar + captionText, STICKER_ANGLE);
  return artAt(-44, -44, 88, 88, edge + front);
}
