/*
 * Lays out the training window: tabs and their pages of lessons on the left; what the chosen
 * lesson does, the fighter's values and the buy button on the right. Controllers carry the state:
 * a tab turns `skillType`, which decides the visible page, and within a page each lesson turns
 * that page's own `c1`. Texts and lists that change are named, so that they can be filled from
 * outside.
 */
import type { Art, Color, ComponentSource, IconName, PartSource } from '#kit';
import {
  around,
  art,
  artAt,
  at,
  button,
  buttonColor,
  buyButton,
  component,
  compose,
  cover,
  darker,
  disc,
  faded,
  fineline,
  icon,
  inked,
  inMiddle,
  innerPanel,
  label,
  list,
  mix,
  oval,
  picture,
  place,
  pointingHand,
  rimmed,
  row,
  rowChosen,
  sign,
  stroke,
  tab,
  templeCourt,
  text,
  twin,
  windowCloser,
  windowGround,
} from '#kit';
import { standing } from './figures/fighter.ts';
import { temple as p } from './palette.ts';
import { stanceColors } from './stances.ts';

/**
 * Spans x 40 to 1240 and y 66 to 702. Ground and closer both take it, but the two columns have
 * their own coordinates and do not follow when it moves.
 */
const FRAME = { title: '练功', x: 40, y: 66, width: 1200, height: 636 } as const;
const LEFT = { x: 66, y: 176, width: 700, height: 506 } as const;
const RIGHT = { x: 790, width: 424 } as const;

// ---- Pips: how far something is learnt

const PIP = 18;
/** Ten stand side by side. */
const GAP = 4;
export const Point = component('Point', PIP, PIP, {
  controllers: { lit: ['off', 'on'] },
  parts: [
    picture(
      art(
        PIP,
        PIP,
        disc(9, 9, 7, mix(p.paper, p.frame, 0.3), ` stroke="${darker(p.frame, 0.1)}" stroke-width="2.5"`),
      ),
      {
        pages: {
          lit: {
            on: { art: art(PIP, PIP, disc(9, 9, 7, '#f0683a', fineline) + disc(7, 7, 2, '#ffffff')) },
          },
        },
      },
    ),
  ],
});

/** One thing to learn: a press chooses it. */
function choice(name: string, width: number, height: number): ComponentSource {
  // Ten pips need 10 * 18 + 9 * 4 = 216, so the list's width of 220 holds ten and an eleventh
  // starts the second line. The list takes no touches, so that a press on a pip still chooses the
  // lesson.
  return button(name, width, height, {
    button: { mode: 'radio' },
    controllers: { button: ['up', 'selected'] },
    parts: [
      cover(row(p), 0, 0, width, height, {
        pages: { button: { selected: { art: rowChosen(p) } } },
      }),
      picture(null, { name: 'icon', x: 12, y: (height - 54) / 2, width: 54, height: 54, fit: 'contain' }),
      text('', {
        name: 'title',
        x: 78,
        y: 4,
        width: width - 92,
        height: 40,
        ...inked(p, 27),
        align: 'left',
      }),
      list(Point, {
        name: 'list',
        x: 78,
        y: 45,
        width: 10 * (PIP + GAP),
        height: 2 * PIP,
        layout: 'flow',
        gap: GAP,
        lineGap: 0,
        select: 'none',
        touchable: false,
      }),
    ],
  });
}

export const ListBtn = { ...choice('ListBtn', LEFT.width, 92), id: 'kaysnj' };
/**
 * Two of these and the gap of 16 fill the left column: 2 * 342 + 16 = 700.
 */
export const ListBtn2 = choice('ListBtn2', 342, 92);

interface Lesson {
  readonly title: string;
  readonly icon: Art;
}
/**
 * `size` equals the icon picture in `choice`, so the disc keeps its scale; the sign is inset by
 * (54 - 36) / 2 = 9.
 */
const ICON = { size: 54, sign: 36 } as const;
/** Its sign in white, on a disc of its own colour. */
const lesson = (title: string, name: IconName, color: Color): Lesson => ({
  title,
  icon: compose(
    art(ICON.size, ICON.size, disc(ICON.size / 2, ICON.size / 2, 24, color, stroke(darker(color, 0.25), 4))),
    at((ICON.size - ICON.sign) / 2, (ICON.size - ICON.sign) / 2, icon(name, ICON.sign, '#ffffff')),
  ),
});

/** The lessons of one tab, one below the other or in two columns. */
function lessons(name: string, prefix: string, all: readonly Lesson[], id?: string): ComponentSource {
  // Five rows of 92 with gaps of 10 take 500 of the 506 available; a sixth would need 602.
  const columns = all.length > 5 ? 2 : 1;
  const item = columns > 1 ? ListBtn2 : ListBtn;
  // Columns are filled downwards: ten lessons give 5 rows, and index 7 lands in the second column,
  // third row, at x 358 and y 204.
  const rows = Math.ceil(all.length / columns);
  return component(name, LEFT.width, LEFT.height, {
    id,
    hollow: true,
    controllers: { c1: all.map((_, i) => `${i}`) },
    parts: all.map(({ title, icon }, i) =>
      place(item, {
        name: `${prefix}${i}`,
        x: Math.floor(i / rows) * (item.width + 16),
        y: (i % rows) * (item.height + 10),
        title,
        icon,
        turns: ['c1', `${i}`],
      }),
    ),
  });
}

/**
 * Position gives each lesson its name and its page of `c1`: the first is `Gun0` on page 0.
 * Reordering therefore changes which name belongs to which lesson.
 */
export const GunPips = lessons('GunPips', 'Gun', [
  lesson('轻棍 连招更长', 'game-icons:spinning-blades', '#3f9ad8'),
  lesson('重棍 蓄力更高', 'game-icons:weight', '#8a5fd0'),
  lesson('劈棍 边走边蓄', 'game-icons:bo', stanceColors.chop),
  lesson('立棍 一跃而下', 'game-icons:jump-across', stanceColors.pole),
  lesson('戳棍 直取远处', 'game-icons:thrown-spear', stanceColors.thrust),
]);
export const AttPips = lessons('AttPips', 'att', [
  lesson('生命', 'game-icons:hearts', '#e0524a'),
  lesson('法力', 'game-icons:drop', '#3f8fd8'),
  lesson('体力', 'game-icons:sprint', '#e0a030'),
  lesson('防御', 'game-icons:shield', '#5f7f9a'),
  lesson('攻击', 'game-icons:punch', '#e07038'),
  lesson('暴击 暂无', 'game-icons:impact-point', '#9a8f88'),
  lesson('暴伤 暂无', 'game-icons:shattered-heart', '#9a8f88'),
  lesson('体力恢复', 'game-icons:lungs', '#3fa88a'),
  lesson('葫芦次数', 'game-icons:round-potion', '#4faf5a'),
  lesson('葫芦药力', 'game-icons:health-potion', '#4faf5a'),
]);
export const FsPips = lessons('FsPips', 'fs', [
  lesson('定身术', 'game-icons:frozen-body', '#3f8fc0'),
  lesson('护体金身', 'game-icons:shield-reflect', '#c9703a'),
]);
export const Pips4 = lessons('Pips4', 'jy', [lesson('悟性', 'game-icons:brain', '#8a5fd0')], 'kaysor');

// ---- What the chosen one does

export const InfoLine = label('InfoLine', RIGHT.width - 24, 44, {
  controllers: { color: ['open', 'reached'] },
  parts: [
    text('', {
      name: 'title',
      x: 40,
      width: RIGHT.width - 68,
      height: 42,
      ...inked(p, 24),
      align: 'left',
      pages: { color: { reached: { color: '#2f8a4a' } } },
    }),
    picture(art(16, 16, disc(8, 8, 6, mix(p.frame, p.paper, 0.4))), {
      x: 12,
      y: 14,
      only: { color: ['open'] },
    }),
    picture(sign('check', 28, '#2f8a4a'), { x: 6, y: 7, only: { color: ['reached'] } }),
  ],
});

/**
 * Four lines of 44 take 176 of the list's 180; longer descriptions scroll.
 */
export const InfoList: ComponentSource = component('InfoList', RIGHT.width, 196, {
  id: 'kaysnm',
  parts: [
    cover(innerPanel(p), 0, 0, RIGHT.width, 196),
    list(InfoLine, {
      name: 'list',
      x: 12,
      y: 8,
      width: RIGHT.width - 24,
      height: 180,
      layout: 'column',
      scroll: 'y',
      select: 'none',
    }),
  ],
});

/**
 * The position sets both cell and name: the fifth entry is `sx4`, on the left of the third row.
 */
const names = ['生命', '法力', '体力', '防御', '攻击', '暴击', '暴伤', '回气'] as const;
const CELL = { width: RIGHT.width / 2, height: 36 } as const;

/** What the fighter has now, in the order of the table. */
export const SxPoints = component('SxPoints', RIGHT.width, CELL.height * 4 + 16, {
  parts: [
    ...names.map((_, i) => {
      const [x, y] = [(i % 2) * CELL.width, 8 + Math.floor(i / 2) * CELL.height];
      return text('0', {
        name: `sx${i}`,
        x: x + 84,
        y,
        width: CELL.width - 96,
        height: CELL.height,
        ...inked(p, 26),
        color: '#b0451a',
      });
    }),
    ...names.map((name, i) => {
      // Has to give the same cell as for the numbers above: the name ends at x + 84, where its
      // number begins.
      const [x, y] = [(i % 2) * CELL.width, 8 + Math.floor(i / 2) * CELL.height];
      return text(name, { x: x + 8, y, width: 76, height: CELL.height, ...inked(p, 24), align: 'left' });
    }),
  ],
});

/**
 * A buy button with a second controller, `video`: `points` shows a caption beside the face's own
 * title, `video` a sign and one longer caption instead.
 */
export const PointLabel: ComponentSource = (() => {
  const face = buyButton('PointLabel', p, RIGHT.width, 84);
  const half = RIGHT.width / 2;
  // `purse` is not declared below, so the grey rim of its page `short` relies on the controllers
  // taken over from the face.
  const letters = {
    ...rimmed(buttonColor(p, 'buy'), 34),
    pages: { purse: { short: { rim: twin(buttonColor(p, 'grey')) } } },
  };
  // Keys after the spread replace those of the face, so its controllers and parts are spread again
  // inside. Of its parts, only the title is altered, to fit the right half.
  return {
    ...face,
    controllers: { ...face.controllers, video: ['points', 'video'] },
    parts: [
      ...face.parts.map(
        (part): PartSource =>
          part.name === 'title'
            ? { ...part, x: half + 6, width: half - 24, only: { video: ['points'] } }
            : part,
      ),
      text('花点数', {
        x: 20,
        width: half - 10,
        height: 74,
        ...letters,
        only: { video: ['points'] },
      }),
      picture(sign('video', 54), { x: 70, y: 11, only: { video: ['video'] } }),
      text('免费学一级', {
        x: 126,
        width: RIGHT.width - 150,
        height: 74,
        ...letters,
        only: { video: ['video'] },
      }),
    ],
  };
})();

/**
 * The width goes with the step of 176 in the window: four tabs end at 66 + 3 * 176 + 164 = 758,
 * inside the left column.
 */
export const ToggleBtn: ComponentSource = (() => {
  const face = tab('ToggleBtn', p, 164, 62);
  return { ...face, controllers: { ...face.controllers, c1: ['plain', 'new'] } };
})();

/** Where there is little to learn by points, somebody shows what it is about. */
const teacher = component('Teacher', 1, 1, {
  hollow: true,
  parts: [
    picture(
      artAt(
        -190,
        -300,
        380,
        330,
        oval(0, -130, 180, 150, around(faded('#ffc83d', 0.55), faded('#ffc83d', 0))),
      ),
    ),
    picture(standing),
  ],
});

/**
 * One index joins a title, a page of `skillType` and one of the four components placed in the
 * window, so all three arrays need the same order and length.
 */
const tabs = ['棍法', '属性', '法术', '悟道'] as const;
const pages = ['gun', 'attributes', 'spells', 'insight'] as const;

/**
 * Mind the numbering: pages are `gunComp1` to `gunComp4`, but tabs are `tab0` to `tab3`.
 */
export const AttributeWnd = component('AttributeWnd', 1280, 720, {
  controllers: { skillType: pages },
  parts: inMiddle([
    windowGround('TrainingGround', p, { ...FRAME, behind: templeCourt(p) }),
    ...[GunPips, AttPips, FsPips, Pips4].map((item, i) =>
      place(item, { name: `gunComp${i + 1}`, x: LEFT.x, y: LEFT.y, only: { skillType: [pages[i]!] } }),
    ),
    place(teacher, { x: LEFT.x + LEFT.width / 2, y: 670, only: { skillType: ['spells', 'insight'] } }),
    ...tabs.map((title, i) =>
      place(ToggleBtn, {
        name: `tab${i}`,
        x: LEFT.x + i * 176,
        y: 108,
        title,
        turns: ['skillType', pages[i]!],
      }),
    ),
    text('', { name: 'title', x: RIGHT.x, y: 112, width: RIGHT.width - 20, height: 50, ...inked(p, 34) }),
    place(InfoList, { name: 'skillInfo', x: RIGHT.x, y: 176 }),
    place(SxPoints, { name: 'points', x: RIGHT.x, y: 394 }),
    place(PointLabel, { name: 'pBtn', x: RIGHT.x, y: 594 }),
    windowCloser(FRAME),
    place(pointingHand('TrainingHand'), { name: 'hand', visible: false }),
  ]),
});
