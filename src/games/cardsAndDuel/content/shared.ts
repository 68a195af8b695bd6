import {
  component,
  darkText,
  dizzyStars,
  icon,
  pauseWindow,
  picture,
  place,
  primaryButton,
  roundButton,
  shape,
  subtleButton,
  text,
  uiIcon,
  windowBackground,
} from '#kit';
import { defeatScenes, duelLost, duelWon, SCENE_SIZE } from './endings.ts';
import { arenaPalette } from './palette.ts';
import { pauseScene } from './pauseScene.ts';

/** The attack button of both games. */
export const attackButton = roundButton(
  'AttackButton',
  '#f4623a',
  168,
  icon('game-icons:crossed-swords', 100, '#ffffff'),
);

const gamePauseWnd = pauseWindow('GamePauseWnd', arenaPalette, {
  homeButtonName: 'homeBtn',
  resumeButtonName: 'goOnBtn',
  homeButtonIndex: 3,
  resumeButtonIndex: 2,
  illustration: { scene: pauseScene, note: '喝口水，对手也在歇口气' },
});

/** Pages for the results of a game. The game selects them by number: only 1, 4 and 5 are used. */
const resultPages = ['none', 'fallen', 'spare2', 'spare3', 'duelWon', 'duelLost'] as const;

const [WINDOW_WIDTH, WINDOW_HEIGHT] = [760, 500];
const BUTTON = { width: 210, height: 76, y: 400 } as const;
const windowFrame = {
  title: '',
  x: 0,
  y: 40,
  width: WINDOW_WIDTH,
  height: WINDOW_HEIGHT - 40,
  ribbonWidth: 420,
};
const sceneArea = { x: (WINDOW_WIDTH - SCENE_SIZE.width) / 2, y: 96, ...SCENE_SIZE } as const;
/** Height at which the figures of both fighters stand. */
const FEET_Y = 268;
// The figures are smaller than in the game. Otherwise, tall hats, raised weapons and the horns of the dragon would cover
// the title.
const DUEL_SCALE = { scaleX: 0.78, scaleY: 0.78 } as const;
const CARD_BATTLE_SCALE = { scaleX: 0.85, scaleY: 0.85 } as const;
const onlyAfterDefeat = { result: ['fallen', 'duelLost'] } as const;
const onAllResults = { result: ['fallen', 'duelWon', 'duelLost'] } as const;
const victoryTitle = { result: { duelWon: { text: '胜利！' } } };

const resultBackground = windowBackground('ResultGround', arenaPalette, windowFrame);

/**
 * Shows the result of a game. After a won duel, there is no button for a revival, so the other two are closer together.
 */
const resultWnd = component('ResultWnd', WINDOW_WIDTH, WINDOW_HEIGHT, {
  controllers: { result: resultPages, place: defeatScenes.map((_, id) => String(id)) },
  parts: [
    { ...resultBackground, name: 'bg' },
    place(subtleButton('ResultHome', arenaPalette, BUTTON.width, BUTTON.height, uiIcon('home', 40)), {
      name: 'homeBtn',
      index: 1,
      x: 40,
      y: BUTTON.y,
      title: '回家',
      pages: { result: { duelWon: { x: 150 } } },
    }),
    place(primaryButton('ResultRelife', arenaPalette, BUTTON.width, BUTTON.height, uiIcon('video', 40)), {
      name: 'relifeBtn',
      index: 2,
      x: 275,
      y: BUTTON.y,
      title: '复活',
      visibleOn: onlyAfterDefeat,
    }),
    place(subtleButton('ResultAgain', arenaPalette, BUTTON.width, BUTTON.height, uiIcon('again', 40)), {
      name: 'reGameBtn',
      index: 3,
      x: 510,
      y: BUTTON.y,
      title: '重来',
      pages: { result: { duelWon: { x: 400 } } },
    }),
    text('倒下了…', {
      index: 4,
      x: 200,
      y: 0,
      width: WINDOW_WIDTH - 400,
      height: 70,
      size: 42,
      color: '#ffffff',
      align: 'center',
      valign: 'middle',
      pages: victoryTitle,
    }),
    picture(defeatScenes[0]!, {
      index: 5,
      ...sceneArea,
      visibleOn: { result: ['fallen'] },
      pages: { place: Object.fromEntries(defeatScenes.map((art, id) => [String(id), { art }])) },
    }),
    text('看视频可以原地满血复活', {
      name: 'coinTF',
      index: 7,
      x: 60,
      y: 300,
      width: WINDOW_WIDTH - 120,
      height: 60,
      ...darkText(arenaPalette, 28),
      pages: { result: { duelWon: { text: '对手心服口服！' } } },
    }),
    place(duelWon, { ...sceneArea, visibleOn: { result: ['duelWon'] } }),
    place(duelLost, { ...sceneArea, visibleOn: { result: ['duelLost'] } }),
    shape('none', {
      name: 'fallen',
      x: 320,
      y: FEET_Y,
      ...CARD_BATTLE_SCALE,
      pages: { result: { duelWon: { x: 270, ...DUEL_SCALE }, duelLost: DUEL_SCALE } },
    }),
    shape('none', {
      name: 'victor',
      x: 520,
      y: FEET_Y,
      ...CARD_BATTLE_SCALE,
      pages: { result: { duelWon: { x: 390, ...DUEL_SCALE }, duelLost: DUEL_SCALE } },
    }),
    picture(dizzyStars(), {
      x: 252,
      y: FEET_Y - 85,
      ...CARD_BATTLE_SCALE,
      visibleOn: onAllResults,
      pages: {
        result: {
          duelWon: { x: 208, y: FEET_Y - 78, ...DUEL_SCALE },
          duelLost: { x: 258, y: FEET_Y - 78, ...DUEL_SCALE },
        },
      },
    }),
  ],
});

/** The components that both games use. */
export const sharedComponents = [gamePauseWnd, resultWnd];
