import type { ComponentSource } from '#kit';
import {
  artAt,
  component,
  darkText,
  faded,
  oval,
  picture,
  pinToCenter,
  place,
  pointingHand,
  radialGradient,
  tab,
  templeCourt,
  text,
  windowBackground,
  windowCloseButton,
} from '#kit';
import { standing } from '../figures/fighter.ts';
import { temple as p } from '../palette.ts';
import { InfoList, PointLabel, SIDE_WIDTH, SxPoints } from './chosenLesson.ts';
import { AttPips, FsPips, GunPips, LESSONS, Pips4 } from './lessons.ts';

export const ToggleBtn: ComponentSource = (() => {
  const face = tab('ToggleBtn', p, 164, 62);
  return { ...face, controllers: { ...face.controllers, c1: ['plain', 'new'] } };
})();

/** Where there is little to learn by points, somebody shows what it is about. */
const teacher = component('Teacher', 1, 1, {
  clickThrough: true,
  parts: [
    picture(
      artAt(
        -190,
        -300,
        380,
        330,
        oval(0, -130, 180, 150, radialGradient(faded('#ffc83d', 0.55), faded('#ffc83d', 0))),
      ),
    ),
    picture(standing),
  ],
});

const FRAME = { title: '练功', x: 40, y: 66, width: 1200, height: 636 } as const;
/** Where the lessons lie, and to their right what the chosen one does. */
const LEFT = { x: 66, y: 176 } as const;
const RIGHT = 790;
const tabs = ['棍法', '属性', '法术', '悟道'] as const;
const pages = ['gun', 'attributes', 'spells', 'insight'] as const;

export const AttributeWnd = component('AttributeWnd', 1280, 720, {
  controllers: { skillType: pages },
  parts: pinToCenter([
    windowBackground('TrainingGround', p, { ...FRAME, backdrop: templeCourt(p) }),
    ...[GunPips, AttPips, FsPips, Pips4].map((item, i) =>
      place(item, { name: `gunComp${i + 1}`, x: LEFT.x, y: LEFT.y, visibleOn: { skillType: [pages[i]!] } }),
    ),
    place(teacher, {
      x: LEFT.x + LESSONS.width / 2,
      y: 670,
      visibleOn: { skillType: ['spells', 'insight'] },
    }),
    ...tabs.map((title, i) =>
      place(ToggleBtn, {
        name: `tab${i}`,
        x: LEFT.x + i * 176,
        y: 108,
        title,
        selectsPage: ['skillType', pages[i]!],
      }),
    ),
    text('', { name: 'title', x: RIGHT, y: 112, width: SIDE_WIDTH - 20, height: 50, ...darkText(p, 34) }),
    place(InfoList, { name: 'skillInfo', x: RIGHT, y: 176 }),
    place(SxPoints, { name: 'points', x: RIGHT, y: 394 }),
    place(PointLabel, { name: 'pBtn', x: RIGHT, y: 594 }),
    windowCloseButton(FRAME),
    place(pointingHand('TrainingHand'), { name: 'hand', visible: false }),
  ]),
});
