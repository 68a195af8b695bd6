import type { Art } from '#kit';
import {
  art,
  artAt,
  barFill,
  barTrack,
  box,
  button,
  clipped,
  component,
  disc,
  faded,
  hudFace,
  icon,
  loudButton,
  normalButton,
  outlined,
  pauseWindow,
  picture,
  place,
  progressBar,
  quietButton,
  scaled,
  sign,
  windowFrame,
} from '#kit';
import { cast } from '#shell/content/cast/cast';
import { posed } from '#shell/content/cast/posed';
import { beaten, escaped } from './endings.ts';
import { night } from './palette.ts';
import { scene } from './scene.ts';

// ---- The game's screen

/** A sign in the corner: to pause, and to go on. */
export const signButton = button('signButton', 60, 60, {
  controllers: { c1: ['pause', 'play'], is: ['on', 'off'] },
  parts: [
    picture(hudFace(night, 60), { pages: { is: { off: { alpha: 0.5 } } } }),
    picture(sign('pause', 48), { x: 6, y: 6, pages: { c1: { play: { art: sign('play', 48) } } } }),
  ],
});

const [BAR_WIDTH, BAR_HEIGHT, RIM] = [300, 34, 4];
const THIRD = (BAR_WIDTH - RIM * 2) / 3;

function face(): Art {
  const head = scaled(0.52, posed(cast.villain, { face: 'shout' }));
  return artAt(
    -36,
    -36,
    72,
    72,
    disc(0, 0, 32, '#ffffff', outlined) +
      clipped(
        'villain',
        disc(0, 0, 28, '#ffffff'),
        `${disc(0, 0, 28, '#8b7cf0')}<g transform="translate(-3 62)">${head.svg}</g>`,
      ),
  );
}

const notches = art(
  BAR_WIDTH,
  BAR_HEIGHT,
  [1, 2].map((i) => box(RIM + THIRD * i - 2, 5, 4, BAR_HEIGHT - 10, 2, faded('#14143a', 0.85))).join(''),
);

/** The enemy takes three rams. "last" is the first third: at 0 it still stands the last one. */
const lifeBar = progressBar('lifeBar', BAR_WIDTH, BAR_HEIGHT, {
  parts: [
    picture(barTrack(night.hud, BAR_HEIGHT), { width: BAR_WIDTH }),
    picture(barFill('#ff4f6d', BAR_HEIGHT - RIM * 2), { name: 'last', x: RIM, y: RIM, width: THIRD + 10 }),
    picture(barFill('#ff4f6d', BAR_HEIGHT - RIM * 2), {
      name: 'bar',
      x: RIM + THIRD,
      y: RIM,
      width: THIRD * 2,
    }),
    picture(notches),
    picture(face(), { x: 0, y: BAR_HEIGHT / 2 }),
  ],
});

const HAND = { x: 300, y: 330 } as const;

/** Shows three times what to do: drag up and down, anywhere. */
const dragHint = component('dragHint', 400, 500, {
  hollow: true,
  parts: [
    picture(sign('up', 70), { name: 'up', x: HAND.x, y: HAND.y - 130, anchor: [0.5, 0.5], alpha: 0 }),
    picture(sign('down', 70), { name: 'down', x: HAND.x, y: HAND.y + 130, anchor: [0.5, 0.5], alpha: 0 }),
    picture(icon('noto:backhand-index-pointing-up', 96), {
      name: 'hand',
      ...HAND,
      anchor: [0.4, 0.1],
      alpha: 0,
    }),
  ],
  transitions: {
    drag: {
      auto: 3,
      steps: [
        ...['up', 'down', 'hand'].map((part) => ({ part, to: { alpha: 0.95 }, ms: 250 })),
        { part: 'hand', at: 250, to: { y: HAND.y - 90 }, ms: 450, ease: 'sineInOut' },
        { part: 'hand', at: 700, to: { y: HAND.y + 90 }, ms: 800, ease: 'sineInOut' },
        { part: 'hand', at: 1500, to: { y: HAND.y }, ms: 400, ease: 'sineInOut' },
        ...['up', 'down', 'hand'].map((part) => ({ part, at: 1900, to: { alpha: 0 }, ms: 250 })),
      ],
    },
  },
});

export const gameComp = component('gameComp', 1280, 720, {
  parts: [
    place(scene, { name: 'Scene', index: 0, hold: ['stretch', 'stretch'] }),
    place(signButton, { name: 'pauseBtn', index: 1, x: 1196, y: 22, hold: ['end', 'start'] }),
    place(lifeBar, { name: 'superBar1', index: 2, x: 60, y: 35, value: 2, max: 2 }),
    place(dragHint, { x: 60, y: 60, touchable: false }),
  ],
});

// ---- Over it

const home = sign('home', 40);

export const PauseWnd = pauseWindow('PauseWnd', night, { home: 'backBtn', goOn: 'continue' });

const row = { y: 408 } as const;

export const resultComp = component('resultComp', 760, 520, {
  id: 'n2cddh',
  controllers: { result: ['beaten', 'escaped'] },
  parts: [
    ...windowFrame(night, {
      title: '抓住他了！',
      titlePages: { result: { escaped: { text: '让他跑了！' } } },
      x: 0,
      y: 40,
      width: 760,
      height: 480,
      closes: false,
    }),
    place(quietButton('HomeButton', night, 210, 76, home), {
      name: 'homeBtn',
      index: 3,
      x: 150,
      ...row,
      title: '回家',
      only: { result: ['beaten'] },
    }),
    place(normalButton('AgainButton', night, 230, 76, sign('again', 40)), {
      name: 'retryBtn',
      index: 4,
      x: 380,
      ...row,
      title: '再来',
      pages: { result: { escaped: { x: 510 } } },
    }),
    picture(beaten, { index: 5, x: 40, y: 108, pages: { result: { escaped: { art: escaped } } } }),
    picture(null, { index: 6 }),
    place(quietButton('HomeButton', night, 210, 76, home), {
      name: 'homeBtn2',
      index: 7,
      x: 40,
      ...row,
      title: '回家',
      only: { result: ['escaped'] },
    }),
    place(loudButton('VideoButton', night, 230, 76, sign('video', 40)), {
      name: 'reviveBtn',
      index: 8,
      x: 265,
      ...row,
      title: '继续追',
      only: { result: ['escaped'] },
    }),
  ],
});
