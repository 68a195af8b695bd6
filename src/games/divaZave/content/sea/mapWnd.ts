import type { Art, ComponentSource } from '#kit';
import {
  art,
  box,
  button,
  clipped,
  component,
  cover,
  down,
  icon,
  inked,
  inMiddle,
  line,
  loudButton,
  normalButton,
  outlined,
  picture,
  place,
  sign,
  slotFrame,
  text,
  windowCloser,
  windowGround,
} from '#kit';
import { openSea as p } from '../palette.ts';
import type { Sea } from './seas.ts';
import { seaPages, seas } from './seas.ts';

const [WIDTH, HEIGHT, VIEW] = [162, 336, 276];

/** A look at a sea, from its sky down to its ground. */
const view = ({ sky, surface, water }: Sea, map: number): Art =>
  art(
    WIDTH,
    VIEW,
    clipped(
      `sea${map}`,
      box(4, 4, WIDTH - 8, VIEW - 8, 18, '#000000'),
      box(0, 0, WIDTH, 76, 0, down(...sky)) +
        box(0, 76, WIDTH, VIEW, 0, down(surface[1], ...water.slice(0, 4))) +
        line(`M-10 78 q20 -12 40 0 t40 0 t40 0 t40 0 t40 0`, '#ffffff', 5, 0.9),
    ) + box(4, 4, WIDTH - 8, VIEW - 8, 18, 'none', outlined),
  );

/** What lives in each, to be seen in the middle of its card. */
const guests = ['noto:penguin', 'noto:tropical-fish', 'noto:fish', 'noto:dragon', 'noto:shark'] as const;

const mapButton: ComponentSource = button('MapBtn', WIDTH, HEIGHT, {
  button: { mode: 'radio' },
  controllers: { c1: seaPages, c2: ['open', 'locked'], video: ['no', 'yes'], button: ['up', 'selected'] },
  parts: [
    picture(view(seas[0]!, 0), {
      pages: { c1: Object.fromEntries(seas.map((sea, map) => [`${map}`, { art: view(sea, map) }])) },
    }),
    picture(icon(guests[0], 92), {
      x: 35,
      y: 136,
      pages: { c1: Object.fromEntries(guests.map((guest, map) => [`${map}`, { art: icon(guest, 92) }])) },
    }),
    picture(art(WIDTH, VIEW, box(4, 4, WIDTH - 8, VIEW - 8, 18, '#0a1830', ' opacity=".55"')), {
      only: { c2: ['locked'] },
    }),
    picture(sign('lock', 64), { x: 49, y: 60, only: { c2: ['locked'] } }),
    picture(sign('video', 50), { x: 56, y: 160, only: { video: ['yes'] } }),
    text('', { name: 'title', y: VIEW + 6, width: WIDTH, height: 46, ...inked(p, 32) }),
    cover(slotFrame(p), -4, -4, WIDTH + 8, VIEW + 8, { only: { button: ['selected'] } }),
  ],
});

const GAP = 12;
/** Code counts the fifth sea before the fourth. */
const places = [0, 1, 2, 4, 3];

const mapList = component('MapList', (WIDTH + GAP) * 5 - GAP, HEIGHT, {
  hollow: true,
  controllers: { c1: seaPages },
  parts: places.map((map, i) =>
    place(mapButton, {
      name: `startBtn${map}`,
      index: 4 + i,
      x: map * (WIDTH + GAP),
      title: seas[map]!.name,
      turns: ['c1', `${map}`],
    }),
  ),
});

const frame = { title: '五海海图', x: 160, y: 92, width: 960, height: 560 };

export const mapWnd = component('WordWnd', 1280, 720, {
  parts: inMiddle([
    windowGround('MapGround', p, frame),
    place(mapList, { name: 'word', index: 1, x: 211, y: 176 }),
    place(normalButton('MapBook', p, 230, 80, icon('noto:open-book', 44)), {
      name: 'collectBtn',
      index: 2,
      x: 380,
      y: 534,
      title: '图鉴',
    }),
    windowCloser(frame, { name: 'backBtn', index: 3 }),
    place(loudButton('MapGo', p, 250, 80), { name: 'startBtn', index: 4, x: 650, y: 534, title: '出航' }),
  ]),
});
