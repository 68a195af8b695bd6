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
import { duelLost, duelWon, ENDING, places } from './endings.ts';
import { arena } from './palette.ts';
import { rest } from './rest.ts';

/** Under the right thumb, in both games. */
export const attackButton = roundButton(
  'AttackButton',
  '#f4623a',
  168,
  icon('game-icons:crossed-swords', 100, '#ffffff'),
);

const gamePauseWnd = pauseWindow('GamePauseWnd', arena, {
  home: 'homeBtn',
  resume: 'goOnBtn',
  homeIndex: 3,
  resumeIndex: 2,
  illustration: { scene: rest, note: '喝口水，对手也在歇口气' },
});

/** How a game can end. Its page is the number that the game tells: 1, 4 and 5 are in use. */
const endings = ['none', 'fallen', 'spare2', 'spare3', 'duelWon', 'duelLost'] as const;

const [WIDTH, HEIGHT] = [760, 500];
const BUTTON = { width: 210, height: 76, y: 400 } as const;
const frame = { title: '', x: 0, y: 40, width: WIDTH, height: HEIGHT - 40, ribbonWidth: 420 };
const scene = { x: (WIDTH - ENDING.width) / 2, y: 96, ...ENDING } as const;
/** Of those who are seen there. */
const FEET = 258;
/** Whoever holds up his fork in triumph leaves the title free. */
const SMALLER = { scaleX: 0.78, scaleY: 0.78 } as const;
const lost = { result: ['fallen', 'duelLost'] } as const;
const ended = { result: ['fallen', 'duelWon', 'duelLost'] } as const;
const won = { result: { duelWon: { text: '胜利！' } } };

const ground = windowBackground('ResultGround', arena, frame);

/** The buttons of a won duel have no revival between them. */
const resultWnd = component('ResultWnd', WIDTH, HEIGHT, {
  controllers: { result: endings, place: places.map((_, id) => String(id)) },
  parts: [
    { ...ground, name: 'bg' },
    place(subtleButton('ResultHome', arena, BUTTON.width, BUTTON.height, uiIcon('home', 40)), {
      name: 'homeBtn',
      index: 1,
      x: 40,
      y: BUTTON.y,
      title: '回家',
      pages: { result: { duelWon: { x: 150 } } },
    }),
    place(primaryButton('ResultRelife', arena, BUTTON.width, BUTTON.height, uiIcon('video', 40)), {
      name: 'relifeBtn',
      index: 2,
      x: 275,
      y: BUTTON.y,
      title: '复活',
      visibleOn: lost,
    }),
    place(subtleButton('ResultAgain', arena, BUTTON.width, BUTTON.height, uiIcon('again', 40)), {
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
      width: WIDTH - 400,
      height: 70,
      size: 42,
      color: '#ffffff',
      align: 'center',
      valign: 'middle',
      pages: won,
    }),
    picture(places[0]!, {
      index: 5,
      ...scene,
      visibleOn: { result: ['fallen'] },
      pages: { place: Object.fromEntries(places.map((art, id) => [String(id), { art }])) },
    }),
    text('看视频可以原地满血复活', {
      name: 'coinTF',
      index: 7,
      x: 60,
      y: 300,
      width: WIDTH - 120,
      height: 60,
      ...darkText(arena, 28),
      pages: { result: { duelWon: { text: '对手心服口服！' } } },
    }),
    place(duelWon, { ...scene, visibleOn: { result: ['duelWon'] } }),
    place(duelLost, { ...scene, visibleOn: { result: ['duelLost'] } }),
    shape('none', {
      name: 'fallen',
      x: 320,
      y: FEET,
      pages: { result: { duelWon: { x: 270, ...SMALLER } } },
    }),
    shape('none', {
      name: 'victor',
      x: 520,
      y: FEET,
      pages: { result: { duelWon: { x: 390, ...SMALLER } } },
    }),
    picture(dizzyStars(), {
      x: 240,
      y: FEET - 100,
      visibleOn: ended,
      pages: { result: { duelWon: { x: 208, y: FEET - 78, ...SMALLER } } },
    }),
  ],
});

/** What both games show. */
export const sharedComponents = [gamePauseWnd, resultWnd];
