import type { Art, ComponentSource, PartSource, TransitionSource } from '#kit';
import {
  component,
  dizzyStars,
  figureArt,
  hitStar,
  hop,
  mirrored,
  picture,
  rays,
  scaled,
  shape,
  spin,
  sway,
  text,
  whiteTextOn,
} from '#kit';
import { posed } from '#shell/content/cast/posed';
import { stances } from '#shell/content/cast/stances';
import { monsterBody, monsterLooks, playerLook } from '../figures.ts';
import { landscapes } from '../landscapes.ts';

/** Size of the picture in the result windows, and the y position of the ground. */
const SCENE = { width: 560, height: 190, groundY: 166 } as const;
const FIGURE_SCALE = 0.74;

const standingFigure = (name: string, art: Art, x: number, heightAboveGround = 0): PartSource =>
  picture(scaled(FIGURE_SCALE, art), { name, x, y: SCENE.groundY - heightAboveGround });

const levelLandscapes = Object.entries(landscapes);
const LAST_LEVEL = levelLandscapes.at(-1)![0];
type MonsterName = (typeof landscapes)[keyof typeof landscapes]['monster'];

/** Draws two monsters for each level. Only those of the current level are visible. */
const monsterPair = (
  drawPair: (name: MonsterName) => readonly [left: Art, right: Art],
  positions: readonly [number, number],
) =>
  levelLandscapes.flatMap(([level, { monster }]) =>
    drawPair(monster).map((art, i) => ({
      ...standingFigure(`foe${level}${i}`, art, positions[i]!),
      visibleOn: { level: [level], foes: ['two'] },
    })),
  );

/**
 * The scene in front of the gate. The controller `level` selects the landscape and its monsters. The controller `foes`
 * shows or hides the monsters. They are hidden after a defeat by a boss.
 */
function gateScene(
  name: string,
  parts: readonly PartSource[],
  transitions: Readonly<Record<string, TransitionSource>>,
): ComponentSource {
  return component(name, SCENE.width, SCENE.height, {
    mask: 'window',
    controllers: { level: levelLandscapes.map(([level]) => level), foes: ['two', 'none'] },
    parts: [
      ...levelLandscapes.map(([level, { background }]) =>
        picture(background, {
          x: -86,
          y: -100,
          width: 731,
          height: 329,
          fit: 'stretch',
          visibleOn: { level: [level] },
        }),
      ),
      ...parts,
      shape('rect', {
        name: 'window',
        width: SCENE.width,
        height: SCENE.height,
        radius: 16,
        color: '#ffffff',
      }),
    ],
    transitions,
  });
}

const monsterArt = (name: MonsterName, move: string, moment: number): Art =>
  figureArt(monsterBody(name), monsterLooks[name], { move, moment });

const finalBossText = {
  y: 30,
  width: 190,
  height: 44,
  visibleOn: { level: [LAST_LEVEL] },
  ...whiteTextOn('#7a3f8c', 32),
};

/** The player celebrates between two defeated monsters. */
export const victoryScene = gateScene(
  'GateHeld',
  [
    // The rays are blurred, so they are drawn small and enlarged. The file is a tenth as large.
    picture(rays(200, '#ffe08a'), { name: 'rays', x: 280, y: 100, scaleX: 3.1, scaleY: 3.1 }),
    ...monsterPair(
      (monster) => {
        const dyingMonster = monsterArt(monster, 'die', 0.95);
        return [mirrored(dyingMonster), dyingMonster];
      },
      [132, 428],
    ),
    standingFigure('hero', posed(playerLook, stances.cheers), 280),
    // After the last level.
    text('最后的首领', { x: 14, ...finalBossText }),
    text('也倒下了！', { x: 356, ...finalBossText }),
  ],
  { shines: spin('rays', 16_000), cheers: hop('hero', SCENE.groundY, 14, 260) },
);

/** A part of the dizzy player. If there are no monsters in the picture, it is closer to the middle. */
const dizzyPlayerPart = (name: string, art: Art, x: number, heightAboveGround?: number): PartSource => ({
  ...standingFigure(name, art, x, heightAboveGround),
  pages: { foes: { none: { x: x + 90 } } },
});

/** The player is dizzy, and the monsters come closer. */
export const defeatScene = gateScene(
  'GateLost',
  [
    dizzyPlayerPart('blow', hitStar(150), 190, 66),
    dizzyPlayerPart('hero', posed(playerLook, { lean: 10, head: 14, face: 'hurt', farArm: [30, -20] }), 190),
    dizzyPlayerPart('stars', dizzyStars(), 196, 124),
    ...monsterPair(
      (monster) => {
        const approachingMonster = mirrored(monsterArt(monster, 'walk', 0.2));
        return [approachingMonster, approachingMonster];
      },
      [350, 450],
    ),
  ],
  {
    reels: sway('stars', 8, 500),
    ...Object.fromEntries(
      levelLandscapes.flatMap(([level]) => [
        [`comes${level}0`, sway(`foe${level}0`, 4, 420)],
        [`comes${level}1`, sway(`foe${level}1`, 4, 520)],
      ]),
    ),
  },
);
