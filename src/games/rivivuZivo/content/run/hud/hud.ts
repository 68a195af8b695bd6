import type { ChildSource, ComponentSource } from '#kit';
import {
  button,
  component,
  cover,
  hintLine,
  hpBar,
  hudPanel,
  icon,
  joystick,
  joystickArea,
  list,
  picture,
  pinnedCenter,
  pinnedRight,
  place,
  pulse,
  ringButtonFace,
  roundButton,
  selectionFrame,
  shape,
  text,
  whiteTextOn,
} from '#kit';
import { iconItem } from '../../home/iconItem.ts';
import { campus } from '../../palette.ts';
import { videoMark } from '../videoMark.ts';
import { boxPanel } from './boxPanel.ts';

const HEIGHT = 720;
const SLOT = 80;
const GAP = 8;
const ATTACK = 164;
const HINT = 380;
/** So many kinds of goods are in sight; the others are scrolled to. */
const ROWS = 4;
/** Where the countdown is seen while an open box lies in its place. */
const UNDER_FEET = 430;

const bagItem = button('RunBagItem', SLOT, SLOT, {
  button: { mode: 'radio' },
  controllers: { button: ['up', 'selected'] },
  parts: [
    place(iconItem, {
      name: 'item',
      scaleX: SLOT / iconItem.width,
      scaleY: SLOT / iconItem.height,
    }),
    text('', {
      name: 'title',
      x: 4,
      y: SLOT - 30,
      width: SLOT - 12,
      height: 28,
      ...whiteTextOn(campus.hud, 22),
      align: 'right',
    }),
    cover(selectionFrame(campus), 0, 0, SLOT, SLOT, { visibleOn: { button: ['selected'] } }),
  ],
});

/** Weapons are long: their picture takes its whole width. */
const attackButton = button('AttackButton', ATTACK, ATTACK, {
  anchor: [0.5, 0.5],
  parts: [
    picture(ringButtonFace('#f4623a', ATTACK)),
    picture(null, { name: 'icon', x: 18, y: 28, width: ATTACK - 36, height: ATTACK - 62 }),
  ],
});

const hand = roundButton('HandButton', '#ffb52e', 124, icon('noto:raised-hand', 74));
/** "video" stands on it where the box is still locked. */
const handButton: ComponentSource = {
  ...hand,
  parts: [...hand.parts, picture(videoMark, { name: 'video', x: 80, y: -4, visible: false })],
};

/** What the numbers at the upper edge stand on. */
const ground = (name: string, width: number) =>
  component(name, width, 90, {
    clickThrough: true,
    parts: [
      cover(hudPanel(campus), 16, 16, 316, 58),
      picture(icon('noto:red-heart', 40), { x: 26, y: 25 }),
      cover(hudPanel(campus), width - 206, 16, 186, 58, pinnedRight),
      picture(icon('noto:money-bag', 44), { x: width - 198, y: 22, ...pinnedRight }),
    ],
  });

interface HudSource {
  readonly name: string;
  readonly width: number;
  readonly stick: ChildSource;
  /** Half a screen holds the map of its player, too. */
  readonly isHalf: boolean;
}

function hud({ name, width, stick, isHalf }: HudSource): ComponentSource {
  const inside = { visibleOn: { home: ['inside'] } };
  const notesY = isHalf ? 84 : 20;
  return component(name, width, HEIGHT, {
    clickThrough: true,
    clipsContent: isHalf,
    controllers: { showBox: ['closed', 'open'], home: ['outside', 'inside'] },
    parts: [
      isHalf
        ? place(component('HalfMap', width, HEIGHT, { clickThrough: true, parts: [] }), {
            name: 'game',
            index: 0,
          })
        : shape('none', { index: 0 }),
      { ...stick, name: 'ctrl', index: 1 },
      place(handButton, {
        name: 'handBtn',
        index: 2,
        x: width - 272,
        y: 622,
        ...pinnedRight,
      }),
      place(ground(`${name}Ground`, width), { index: 3, pin: ['stretch', 'start'], touchable: false }),
      list(bagItem, {
        name: 'bagList',
        index: 4,
        x: width - SLOT - 22,
        y: 92,
        width: SLOT,
        height: ROWS * (SLOT + GAP) - GAP,
        layout: 'column',
        gap: GAP,
        select: 'none',
        ...pinnedRight,
      }),
      text('0', {
        name: 'bagValue',
        index: 5,
        x: width - 154,
        y: 22,
        width: 128,
        height: 44,
        ...whiteTextOn(campus.hud, 26),
        ...pinnedRight,
      }),
      place(hpBar('RunHp', campus, 244, 34), { name: 'hpBar', index: 6, x: 74, y: 28 }),
      text('10', {
        name: 'homeTime',
        index: 7,
        x: width / 2 - 110,
        y: notesY + 76,
        width: 220,
        height: 80,
        ...whiteTextOn('#2fae66', 66),
        ...pinnedCenter,
        ...inside,
        pages: { showBox: { open: { y: UNDER_FEET } } },
      }),
      place(attackButton, {
        name: 'atkBtn',
        index: 8,
        x: width - 106,
        y: 610,
        ...pinnedRight,
      }),
      place(boxPanel(`${name}Box`, isHalf), {
        name: 'boxComp',
        index: 9,
        x: isHalf ? 60 : (width - 430) / 2,
        // Half a screen has no room for the hint above it, which says the same.
        y: isHalf ? notesY - 14 : notesY + 62,
        ...pinnedCenter,
        visibleOn: { showBox: ['open'] },
      }),
      place(hintLine('RunHint', campus, HINT), {
        name: 'hint',
        x: (width - HINT) / 2 - (isHalf ? 30 : 0),
        y: notesY,
        touchable: false,
        ...pinnedCenter,
        ...(isHalf ? { visibleOn: { showBox: ['closed'] } } : {}),
      }),
    ],
    transitions: { handPulse: pulse('handBtn', 1.12, 380) },
  });
}

export const oneHud = hud({
  name: 'GameUI',
  width: 1280,
  stick: place(joystickArea('RunStick', campus), { pin: ['stretch', 'stretch'] }),
  isHalf: false,
});

export const duoHud = hud({
  name: 'GameUI2',
  width: 640,
  stick: place(joystick('DuoStick', campus), { x: -50, y: 340 }),
  isHalf: true,
});
