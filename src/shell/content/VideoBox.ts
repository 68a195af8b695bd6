/*
 * Draws a full-screen window in which the player taps a chest below a progress bar. The chest is a
 * button whose `button` controller picks the picture: the closed chest on "up", the open chest and
 * sparks on "down". Motions find their targets by part name, such as "closed", "call" or "rays",
 * so a renamed part needs the same change in its transition.
 */
import {
  artAt,
  button,
  chest,
  component,
  groundShadow,
  loadingBar,
  mirrored,
  pack,
  picture,
  pinnedCenter,
  place,
  rays,
  scaled,
  shape,
  spin,
  text,
  whiteTextOn,
} from '#kit';
import { cast } from './cast/cast.ts';
import { posed } from './cast/posed.ts';
import { stances } from './cast/stances.ts';
import { lowResPicture } from './fairground/parkBackground.ts';
import { motionLoop } from './motions.ts';
import { park } from './park.ts';
import { letters, sparkle } from './scenes/pieces.ts';

const CHEST_SCALE = 2.9;
const closedChest = scaled(CHEST_SCALE, chest(park));
const openChest = scaled(CHEST_SCALE, chest(park, true));
/**
 * Each entry is the x, y and size of one sparkle around the chest's origin. The art box must
 * enclose them all: the leftmost centre, -230, has 30 to spare, and the highest, -300, has 20. A
 * sparkle placed farther out needs a larger box.
 */
const sparks = artAt(
  -260,
  -320,
  520,
  340,
  [
    [-190, -190, 26],
    [190, -220, 30],
    [-120, -290, 20],
    [110, -300, 18],
    [220, -110, 20],
    [-230, -90, 18],
  ]
    .map(([x, y, r]) => sparkle(x!, y!, r!, '#fff6c2'))
    .join(''),
);

/** The chest is the button. Each tap opens it for a moment and shows the gold. */
const chestButton = button('ChestButton', 460, 390, {
  button: { pressEffect: 'none' },
  controllers: { button: ['up', 'down'] },
  parts: [
    picture(artAt(-190, -30, 380, 60, groundShadow(44 * CHEST_SCALE, 11 * CHEST_SCALE)), { x: 230, y: 296 }),
    picture(sparks, { x: 230, y: 290, visibleOn: { button: ['down'] } }),
    picture(closedChest, { name: 'closed', x: 230, y: 290, visibleOn: { button: ['up'] } }),
    picture(openChest, { x: 230, y: 262, visibleOn: { button: ['down'] } }),
    picture(artAt(-200, -50, 400, 80, letters(0, 18, 50, '点我！点我!', '#ffffff', '#b0491a')), {
      name: 'call',
      x: 230,
      y: 350,
    }),
  ],
  transitions: {
    shakes: motionLoop('closed', 'sways', { x: 230, y: 290 }),
    calls: motionLoop('call', 'bobs', { x: 230, y: 350 }, { scale: 1.4 }),
  },
});

/** Two figures that cheer beside the chest. */
const friends = {
  cat: { look: posed(cast.cat, stances.calls), x: 270, y: 606 },
  girl: { look: mirrored(posed(cast.girl, stances.cheers)), x: 1010, y: 606 },
};

/**
 * Its origin is in the middle, so at a figure's x and y it lies centred under the feet. It keeps
 * its size while the figures are enlarged 1.5 times.
 */
const shadow = artAt(-70, -16, 140, 32, groundShadow(56, 12));

/**
 * The list runs from back to front, and `index` 4 and 5 match the places of the bar and the button
 * in it. Both are centred on x = 640: 330 + 620 / 2 and 410 + 460 / 2. The friends stand 370 to
 * either side and come last, so they are not touchable and can't take taps meant for the chest.
 * Their keys become part names, which the hops use along with the same positions.
 */
const boxWindow = component('BoxVideoWnd', 1280, 720, {
  id: 'f6vh8',
  controllers: { box: ['closed', 'open'] },
  parts: [
    shape('rect', {
      colors: ['#3a2b96', '#7a4fe0', '#ff9ac8'],
      width: 1280,
      height: 720,
      pin: ['stretch', 'stretch'],
    }),
    lowResPicture(rays(1300, '#fff1a8', 14), 0.3, {
      name: 'rays',
      x: 640,
      y: 390,
      alpha: 0.5,
      ...pinnedCenter,
    }),
    text('快速点击，打开宝箱看视频!', {
      y: 42,
      width: 1280,
      height: 80,
      pin: ['stretch', 'start'],
      ...whiteTextOn('#7a4fe0', 54),
    }),
    shape('none', {}),
    place(loadingBar('BoxBar', park, 620, 44), {
      name: 'bar',
      index: 4,
      x: 330,
      y: 142,
      ...pinnedCenter,
    }),
    place(chestButton, { name: 'openBtn', index: 5, x: 410, y: 290, ...pinnedCenter }),
    ...Object.entries(friends).flatMap(([name, { look, x, y }]) => [
      picture(shadow, { x, y, touchable: false, ...pinnedCenter }),
      picture(scaled(1.5, look), { name, x, y, touchable: false, ...pinnedCenter }),
    ]),
  ],
  transitions: {
    shine: spin('rays', 40_000),
    catHops: motionLoop('cat', 'hops', friends.cat, { seed: 1 }),
    girlHops: motionLoop('girl', 'hops', friends.girl, { seed: 3 }),
  },
});

export default pack({ name: 'VideoBox', id: '8m7h4ssx', folder: 'res/fgui', components: [boxWindow] });
