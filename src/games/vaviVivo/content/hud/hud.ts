/*
 * Assembles the 1280 by 720 overlay of the game from parts that two controllers show and hide.
 * `type` exchanges whole groups: menu and counters in `calm`, method lists in `fight` and `full`,
 * and the combo panel in `combo`, where the rod button disappears. `c1` works independently of it
 * and adds the speech bubble and exclamation mark on `bite`. The result texts and the method icon
 * rest at alpha 0, and transitions make them appear for a moment.
 */
import type { Art, BasePartSource, Color, ComponentSource } from '#kit';
import {
  box,
  button,
  component,
  horizontalGradient,
  hpBar,
  hudButton,
  icon,
  list,
  nineSlice,
  pauseButtonPlacement,
  picture,
  pinnedCenter,
  place,
  pointingHand,
  pulse,
  roundButton,
  roundButtonFace,
  speechBubble,
  stretched,
  text,
  uiIcon,
  whiteTextOn,
} from '#kit';
import { comboPanel } from '../combo.ts';
import { methodPictures } from '../methods.ts';
import { dusk as p } from '../palette.ts';
import { rolePictures } from '../roles.ts';
import { playerCounters } from './counters.ts';
import { FightGround, METHOD_BUTTON_SIZE, MethodItem, TugTrack } from './fight.ts';
import { rodButton } from './rodButton.ts';

/**
 * The round face is 20 narrower than the 116 wide button, hence its x of 10.
 */
const SIDE_BUTTON_SIZE = 96;
/**
 * The art is forced to 62 by 62, so a portrait from `rolePictures` fits as well as an icon. At x
 * 27 it is centred: 27 + 62 + 27 = 116. The caption starts at y 86 and overlaps the lower 10
 * pixels of the face.
 */
const menuButton = (name: string, color: Color, art: Art, caption: string): ComponentSource =>
  button(name, 116, 132, {
    parts: [
      picture(roundButtonFace(color, SIDE_BUTTON_SIZE), { x: 10 }),
      picture(art, { x: 27, y: 14, width: 62, height: 62, anchor: [0, 0] }),
      text(caption, { y: 86, width: 116, height: 42, ...whiteTextOn(p.hud, 30) }),
    ],
  });

/** Buttons that are visible while no fish is hooked. Code relies on their order. */
const menuButtons: readonly (readonly [name: string, button: ComponentSource])[] = [
  ['shopBtn', menuButton('ShopButton', '#f0a03c', icon('noto:convenience-store', 62), '商店')],
  ['changeBtn', menuButton('RodsButton', '#5fae7a', icon('noto:fishing-pole', 62), '鱼竿')],
  ['roleBtn', menuButton('RolesButton', '#5f9ad0', rolePictures.role2!, '钓友')],
  ['methodsBtn', menuButton('MethodsButton', p.main, icon('noto:scroll', 62), '技法')],
];

/**
 * Shared by the menu buttons and the counters, so that they leave together when the page changes.
 */
const onlyBeforeFight = { visibleOn: { type: ['calm'] } };
/**
 * Without `combo`, the method lists vanish while the combo panel is open.
 */
const onlyInFight = { visibleOn: { type: ['fight', 'full'] } };
/** Returns the position of a part in the panel at the top that describes the fish. */
const fishPanelPart = (x: number, y: number): BasePartSource => ({
  x: 360 + x,
  y: 12 + y,
  ...pinnedCenter,
  visibleOn: { type: ['fight', 'full', 'combo'] },
});
/**
 * The horizontal pin comes first, then the vertical one. `as const` keeps the pair a tuple of
 * literals; otherwise TypeScript would widen it to `string[]`.
 */
const pinnedBottomLeft = { pin: ['start', 'end'] } as const;
/**
 * Rod button, combo button and energy bar share this corner and so keep their distances. The bar
 * ends at y 476, above the rod button, which begins at 598 - 98 = 500.
 */
const pinnedBottomRight = { pin: ['end', 'end'] } as const;
/**
 * Has nothing to draw. It is placed twice, invisible, and holds the names `skill0` and `skill1`
 * with the child indexes 8 and 9.
 */
const unusedButton = button('SpareSkill', 10, 10, { parts: [] });

/**
 * The part pops up with a slight overshoot, stays until 900 ms and has faded out at 1160 ms.
 * `from` must set alpha to 1, because the parts rest at 0. The steps carry their part's name, so
 * `sfcg` can join two of these lists and show the text and the method icon at the same time.
 */
const showBriefly = (part: string) =>
  ({
    steps: [
      {
        part,
        from: { alpha: 1, scaleX: 0.4, scaleY: 0.4 },
        to: { scaleX: 1, scaleY: 1 },
        ms: 260,
        ease: 'backOut',
      },
      { part, at: 900, to: { alpha: 0 }, ms: 260 },
    ],
  }) as const;

/** Returns a text that briefly shows whether a combo was correct. */
const comboResultText = (message: string, name: string, index: number, color: Color) =>
  text(message, {
    name,
    index,
    x: 640,
    y: 330,
    width: 460,
    height: 80,
    anchor: [0.5, 0.5],
    alpha: 0,
    ...pinnedCenter,
    ...whiteTextOn(color, 58),
  });

/**
 * A red glow, which is stretched a hundredfold. It has only a few pixels, because the game draws the space between them
 * as an even gradient. More pixels would become visible as stripes. The left edge is transparent.
 */
const dangerGlow = nineSlice(4, 4, box(0.7, 0, 3.3, 4, 0, horizontalGradient('#f0302800', '#f03028b0')), 0);

/**
 * Child indexes are assigned by hand. The four menu buttons take 3 to 6 and the counters 7, so a
 * fifth button would need all later indexes moved. `methodList` holds two rows of six: 6 * 88 + 5
 * * 6 = 558 wide and 2 * 88 + 6 = 182 high. `specialList` stands to its right, level with the
 * second row. The fish panel is 560 wide and starts at (1280 - 560) / 2 = 360, which centres it.
 */
export const GameUiComp: ComponentSource = component('GameUiComp', 1280, 720, {
  id: 'qu8na1',
  clickThrough: true,
  controllers: { type: ['calm', 'fight', 'full', 'combo'], c1: ['still', 'bite'] },
  parts: [
    picture(dangerGlow, {
      name: 'danger',
      fit: 'stretch',
      index: 0,
      x: 880,
      width: 400,
      height: 720,
      alpha: 0,
      pin: ['end', 'stretch'],
    }),
    place(hudButton('PauseButton', p, 'pause', 64), { index: 1, ...pauseButtonPlacement }),
    place(rodButton, {
      name: 'ganBtn',
      index: 2,
      x: 1160,
      y: 598,
      ...pinnedBottomRight,
      visibleOn: { type: ['calm', 'fight', 'full'] },
    }),
    ...menuButtons.map(([name, item], i) =>
      place(item, { name, index: 3 + i, x: 18 + i * 124, y: 576, ...pinnedBottomLeft, ...onlyBeforeFight }),
    ),
    place(playerCounters, { name: 'info', index: 7, x: 16, y: 14, ...onlyBeforeFight }),
    place(unusedButton, { name: 'skill0', index: 8, visible: false }),
    place(unusedButton, { name: 'skill1', index: 9, visible: false }),
    list(MethodItem, {
      name: 'methodList',
      index: 10,
      x: 16,
      y: 526,
      width: METHOD_BUTTON_SIZE * 6 + 30,
      height: METHOD_BUTTON_SIZE * 2 + 6,
      layout: 'flow',
      gap: 6,
      lineGap: 6,
      scroll: 'none',
      ...pinnedBottomLeft,
      ...onlyInFight,
    }),
    list(MethodItem, {
      name: 'specialList',
      index: 11,
      x: 30 + METHOD_BUTTON_SIZE * 6 + 30,
      y: 526 + METHOD_BUTTON_SIZE + 6,
      width: METHOD_BUTTON_SIZE,
      height: METHOD_BUTTON_SIZE,
      layout: 'row',
      scroll: 'none',
      ...pinnedBottomLeft,
      ...onlyInFight,
    }),
    place(FightGround, { index: 12, ...fishPanelPart(0, 0) }),
    place(hpBar('FishBar', p, 500, 30, 'enemy'), { name: 'fishBar', index: 13, ...fishPanelPart(30, 54) }),
    place(TugTrack, { name: 'tug', index: 14, ...fishPanelPart(90, 92) }),
    text('', {
      name: 'weight',
      index: 15,
      ...fishPanelPart(300, 8),
      width: 200,
      height: 42,
      ...whiteTextOn(p.hud, 32),
    }),
    text('', {
      name: 'fishName',
      index: 16,
      ...fishPanelPart(60, 8),
      width: 240,
      height: 42,
      ...whiteTextOn(p.hud, 32),
    }),
    picture(stretched(speechBubble(), 92, 92), {
      name: 'bubble',
      index: 17,
      x: 206,
      y: 206,
      anchor: [0.5, 1],
      visibleOn: { c1: ['bite'] },
    }),
    place(roundButton('ComboButton', '#9a5ad0', 132, uiIcon('bolt', 80)), {
      name: 'czBtn',
      index: 18,
      x: 1192,
      y: 396,
      ...pinnedBottomRight,
      visibleOn: { type: ['full'] },
    }),
    place(hpBar('EnergyBar', p, 190, 18, 'xp'), {
      name: 'nlBar',
      max: 10,
      value: 0,
      index: 19,
      x: 1064,
      y: 458,
      ...pinnedBottomRight,
      visibleOn: { type: ['fight'] },
    }),
    place(comboPanel, {
      name: 'skillPanel',
      index: 20,
      x: 70,
      // Below the bars of the fish
      y: 162,
      pin: ['middle', 'middle'],
      visibleOn: { type: ['combo'] },
    }),
    comboResultText('连招成功！', 'won', 21, '#d8603c'),
    comboResultText('连招失败', 'failed', 22, '#5a5470'),
    picture(methodPictures.ff1!, {
      name: 'methodIcon',
      index: 23,
      x: 640,
      y: 240,
      width: 120,
      height: 120,
      anchor: [0.5, 0.5],
      alpha: 0,
      ...pinnedCenter,
    }),
    picture(uiIcon('exclaim', 64, '#f0503c'), {
      name: 'exclaim',
      x: 206,
      y: 154,
      anchor: [0.5, 0.5],
      visibleOn: { c1: ['bite'] },
    }),
    place(pointingHand('FishingHand'), { name: 'hand' }),
  ],
  transitions: {
    sgl: {
      steps: [
        {
          part: 'exclaim',
          from: { scaleX: 0.2, scaleY: 0.2 },
          to: { scaleX: 1, scaleY: 1 },
          ms: 320,
          ease: 'backOut',
        },
        {
          part: 'bubble',
          from: { scaleX: 0.2, scaleY: 0.2 },
          to: { scaleX: 1, scaleY: 1 },
          ms: 260,
          ease: 'backOut',
        },
      ],
    },
    sfsb: showBriefly('failed'),
    sfcg: { steps: [...showBriefly('won').steps, ...showBriefly('methodIcon').steps] },
    calls: pulse('czBtn', 1.1, 300),
  },
});
