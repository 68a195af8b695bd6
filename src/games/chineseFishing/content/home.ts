/*
 * Lays out the home screen: a painted lake with a swaying boat, the buttons, three cranes and the
 * title. ChineseFishingHomeWnd reaches the buttons by their part names with "m_" in front, such as
 * m_levelBtn for "levelBtn", so a renamed part has to be renamed there too. The transitions also
 * find the boat and the cranes by name.
 */
import type { Art, PartSource, UiIconName } from '#kit';
import {
  art,
  at,
  box,
  component,
  compose,
  faded,
  figureArt,
  hudButton,
  icon,
  lettering,
  line,
  normalButton,
  person,
  picture,
  pingPong,
  pinnedCenter,
  pinnedRight,
  place,
  primaryButton,
  privacyButton,
  scaled,
  stroke,
  times,
  tree,
  verticalGradient,
} from '#kit';
import { cast } from '#shell/content/cast/cast';
import { boatArt } from './boat.ts';
import { crane } from './crane.ts';
import { mountainPainting } from './mountainPainting.ts';
import { ink } from './palette.ts';

/**
 * The lake is 210 high and so ends at 730, just below the 720 of the screen.
 */
const LAKE_Y = 520;

/**
 * The first colour is transparent, so the far shore fades into the mountains. The remainder keeps
 * each ripple inside the picture: ripple 5 starts at x = 785 % 740 = 45 and y = 99, and the
 * rightmost possible one ends at 793.
 */
const lakeArt: Art = art(
  800,
  210,
  box(0, 0, 800, 210, 0, verticalGradient(faded('#a9c4ba', 0), '#9dbcb1', '#5f8e87', '#3f6c6a')) +
    times(14, (i) => line(`M${(i * 157) % 740} ${44 + i * 11} q26 -10 54 0`, '#ffffff', 4, 0.5)),
);

/**
 * The angler comes before the boat, so that the hull is painted over him. Both scales apply to
 * him: 0.66 * 1.7 = 1.122.
 */
export const boatWithAngler: Art = scaled(
  1.7,
  compose(
    at(48, -10, scaled(0.66, figureArt(person({ carries: 'tool' }), cast.fisherman, { move: 'wait' }))),
    boatArt,
  ),
);

/** The name of the game, written vertically, with the seal of a painter. */
const titleArt: Art = art(
  250,
  470,
  [...'限时船钓']
    .map((letter, i) =>
      lettering(118, 104 + i * 104, 104, letter, ink.ink, `${stroke('#fdfaf0', 12)} paint-order="stroke"`),
    )
    .join('') +
    box(186, 372, 46, 70, 6, '#b8352a') +
    lettering(209, 402, 27, '渔', '#fdf6e6') +
    lettering(209, 433, 27, '翁', '#fdf6e6'),
);

const bambooArt: Art = scaled(1.5, tree(ink, 'bamboo'));

const homeBackground = component('HomeView', 1280, 720, {
  clickThrough: true,
  parts: [
    mountainPainting,
    picture(bambooArt, { x: 90, y: 640, ...pinnedCenter }),
    picture(lakeArt, { y: LAKE_Y, width: 1280, height: 210, fit: 'stretch', pin: ['stretch', 'start'] }),
    picture(boatWithAngler, { name: 'boat', x: 620, y: 590, ...pinnedCenter }),
  ],
  transitions: { sways: pingPong('boat', { angle: -1.6, y: 588 }, { angle: 1.6, y: 594 }, 2100) },
});

const cornerButton = (name: string, iconName: UiIconName) => hudButton(name, ink, iconName, 64);
/**
 * Column 0 is at x = 1196, which leaves a margin of 20 beside a button 64 wide; column 1 is at
 * 1112, with the same gap.
 */
const topRightSlot = (column: number) => ({ x: 1196 - column * 84, y: 20, ...pinnedRight }) as const;

/**
 * The scales 0.9, 0.74 and 0.58 make the later cranes look farther away. They can't be touched, so
 * they don't block a button that they cross.
 */
const cranes: readonly PartSource[] = [0, 1, 2].map((i) =>
  picture(crane, { name: `crane${i}`, scaleX: 0.9 - i * 0.16, scaleY: 0.9 - i * 0.16, touchable: false }),
);

export const homeScreen = component('HomeWnd', 1280, 720, {
  parts: [
    place(homeBackground, { name: 'bg', index: 0, pin: ['stretch', 'stretch'] }),
    place(privacyButton('PrivacyButton', ink, 64), { name: 'ysBtn', index: 1, ...topRightSlot(0) }),
    place(cornerButton('TableButton', 'plus'), { name: 'tableBtn', index: 2, ...topRightSlot(1) }),
    place(cornerButton('MoreButton', 'share'), { name: 'moreBtn', index: 3, ...topRightSlot(1) }),
    place(primaryButton('SailButton', ink, 300, 104, icon('noto:hook', 60)), {
      name: 'levelBtn',
      index: 4,
      x: 920,
      y: 392,
      title: '出船',
      ...pinnedCenter,
    }),
    place(normalButton('PricesButton', ink, 300, 84, icon('noto:fish', 50)), {
      name: 'priceBtn',
      index: 5,
      x: 920,
      y: 520,
      title: '鱼价',
      ...pinnedCenter,
    }),
    place(cornerButton('BackButton', 'home'), { name: 'backBtn', index: 6, x: 20, y: 20 }),
    ...cranes,
    // After the cranes, so that they fly behind the title.
    picture(titleArt, { x: 132, y: 96, ...pinnedCenter, touchable: false }),
  ],
  transitions: {
    aircraftMove: {
      autoplay: -1,
      steps: cranes.flatMap(({ name }, i) => [
        {
          part: name!,
          from: { x: -90 - i * 74, y: 190 + i * 26 },
          to: { x: 1700 - i * 74, y: 80 + i * 30 },
          ms: 24_000,
          ease: 'linear' as const,
        },
      ]),
    },
  },
});
