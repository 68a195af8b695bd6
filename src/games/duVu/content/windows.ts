/*
 * Builds the windows around a fight: the choice of the map, the offer to revive, the result and
 * the question before leaving. The map choice puts two large buttons side by side, both made by
 * `mapButton` from a description of the map. The two windows that ask something share
 * `questionWindow` and differ in scene, message and buttons. The result window is built
 * separately, because its controller `end` switches scene and heading between three outcomes.
 */
import type { Art, ComponentSource, PartSource } from '#kit';
import {
  arena,
  artAt,
  button,
  buyButton,
  closeButton,
  component,
  cover,
  darkText,
  icon,
  innerPanel,
  mirrored,
  palettes,
  panel,
  picture,
  pinToCenter,
  place,
  primaryButton,
  ribbonTitle,
  scaled,
  shape,
  subtleButton,
  templeCourt,
  text,
  uiIcon,
  whiteTextOn,
  windowBackground,
} from '#kit';
import { bossPicture, minionPicture } from './figures/enemies.ts';
import { standingPlayer } from './figures/player.ts';
import { temple as p } from './palette.ts';
import { defeatScene, leavingScene, SCENE_SIZE, survivedScene, victoryScene } from './windowScenes.ts';

const videoIcon = uiIcon('video', 44);

// ---- Choice of the map: each option fills half of the screen

const HALF_WIDTH = 800;
/** Horizontal center of the part that is visible on a 16:9 screen. */
const visibleMiddleX = (isLeft: boolean) => (isLeft ? 480 : 320);

/**
 * What differs between the two halves of the map choice. `mapButton` derives all positions from
 * `isLeft`.
 */
interface MapChoice {
  readonly name: string;
  /**
   * Shifted by `middle - 800`, which is -320 for the left half and -480 for the right one. The
   * second number matches the 480 at which the arena picture is cut.
   */
  readonly scenery: Art;
  readonly title: string;
  readonly description: string;
  readonly isLeft: boolean;
  /** Shown behind the title. */
  readonly fighters: readonly Art[];
}

/**
 * Fighters are spread evenly over 300 px around the middle: three stand at -150, 0 and 150, two at
 * -150 and 150. There must be at least two, because the step is divided by their number minus one.
 */
function mapButton({ name, scenery, title, description, isLeft, fighters }: MapChoice): ComponentSource {
  // The left button starts at x -160 in the window, so its visible part, 0 to 640, has its center
  // at 320 + 160 = 480 in the button's own coordinates. The right one starts at 640, so the center
  // 960 becomes 320.
  const middle = visibleMiddleX(isLeft);
  // Shared by the panel and the description, which is inset by 20 px on both sides.
  const shade = { x: middle - 260, width: 520 } as const;
  return button(name, HALF_WIDTH, 720, {
    clipsContent: true,
    button: { pressEffect: 'dark' },
    parts: [
      picture(scenery, { x: middle - 800 }),
      ...fighters.map((fighter, i) =>
        picture(fighter, { x: middle + (i / (fighters.length - 1) - 0.5) * 300, y: 470 }),
      ),
      ...ribbonTitle(p, title, { x: middle - 190, y: 440, width: 380, size: 44 }),
      cover(panel(p), shade.x, 540, shade.width, 96),
      text(description, { x: shade.x + 20, y: 550, width: shade.width - 40, height: 72, ...darkText(p, 26) }),
    ],
  });
}

/**
 * The enlarged boss is second of three, so he stands exactly in the middle, at x 480.
 */
const mountainChoice: MapChoice = {
  name: 'MountainWay',
  scenery: templeCourt(p),
  title: '上山除妖',
  description: '穿过三座院子，打倒山顶的首领',
  isLeft: true,
  fighters: [
    minionPicture('goblin'),
    // With the sword raised, so that it doesn't touch the axe beside it.
    scaled(1.3, bossPicture({ move: 'cheer', moment: 0.5 })),
    mirrored(minionPicture('pig')),
  ],
};
/**
 * Two fighters stand at 320 - 150 = 170 and 320 + 150 = 470, which leaves the middle free.
 */
const arenaChoice: MapChoice = {
  name: 'ArenaWay',
  // Only the visible half of the arena picture.
  scenery: artAt(480, 0, HALF_WIDTH, 720, arena(palettes.arena).svg),
  title: '比武场',
  description: '守住十五分钟，一波多过一波',
  isLeft: false,
  fighters: [standingPlayer, scaled(1.7, mirrored(minionPicture('ox')))],
};

/**
 * The buttons cover -160 to 1440, more than the 1280 of the window, so that wider screens are
 * filled, too. They meet at 640, and the bar from 634 to 646 hides the seam.
 */
export const mapChoiceWindow = component('MapSelectWnd', 1280, 720, {
  parts: pinToCenter([
    place(mapButton(mountainChoice), { name: 'btnLevel0', index: 0, x: -160 }),
    place(mapButton(arenaChoice), { name: 'btnWx', index: 1, x: 640 }),
    shape('rect', { x: 634, width: 12, height: 720, color: p.frame }),
    place(closeButton('MapClose'), { name: 'closeBtn', x: 1216, y: 60, pin: ['end', 'start'] }),
  ]),
});

// ---- Windows that ask a question

interface QuestionWindow {
  /**
   * Also the stem of the background's name, as in `ExitWndGround`.
   */
  readonly name: string;
  readonly title: string;
  readonly scene: ComponentSource;
  readonly message: string;
  /**
   * Added after the background with its scene and message. The callers put their buttons here.
   */
  readonly parts: readonly PartSource[];
}
const QUESTION_FRAME = { x: 0, y: 40, width: 640, height: 500 } as const;
/** Position of the picture below the title. */
const SCENE_POSITION = { x: (QUESTION_FRAME.width - SCENE_SIZE.width) / 2, y: 96 } as const;
/**
 * The window's height includes the 40 px above the frame: 40 + 500 = 540. The scene covers 96 to
 * 340, and the message follows at 356.
 */
const questionWindow = ({ name, title, scene, message, parts }: QuestionWindow): ComponentSource =>
  component(name, QUESTION_FRAME.width, QUESTION_FRAME.y + QUESTION_FRAME.height, {
    parts: [
      windowBackground(`${name}Ground`, p, { ...QUESTION_FRAME, title }, [
        place(scene, SCENE_POSITION),
        text(message, { x: 40, y: 356, width: QUESTION_FRAME.width - 80, height: 44, ...darkText(p, 28) }),
      ]),
      ...parts,
    ],
  });

/**
 * The message ends at 400. Buttons of 82 px end at 508, which leaves 32 px to the lower edge of
 * the frame.
 */
const BUTTONS_Y = 426;

/**
 * `videoBtn` and `BtnClose` have the same names and indices as in `resultWindow`.
 */
export const revivalWindow = questionWindow({
  name: 'ReLifeWnd',
  title: '倒下了',
  scene: defeatScene,
  message: '原地复活：满血，葫芦也装满',
  parts: [
    place(buyButton('ReviveVideo', p, 250, 82, videoIcon), {
      name: 'videoBtn',
      index: 2,
      x: 326,
      y: BUTTONS_Y,
      title: '复活',
    }),
    place(subtleButton('ReviveNo', p, 210, 82), {
      name: 'BtnClose',
      index: 3,
      x: 72,
      y: BUTTONS_Y,
      title: '不打了',
    }),
  ],
});

// ---- Result of a run

const RESULT_FRAME = { title: '', ribbonWidth: 420, x: 0, y: 40, width: 640, height: 548 } as const;
/**
 * 40 + 548 - 106 = 482. The buttons end at 564, 24 px above the lower edge, and start 26 px below
 * the coin panel.
 */
const RESULT_BUTTONS_Y = RESULT_FRAME.y + RESULT_FRAME.height - 106;

/**
 * The three scenes lie at the same position, and `visibleOn` shows one for each page of `end`. The
 * heading's own text is the one for `won`; the other two pages replace it. A new outcome needs a
 * page, a scene and a heading.
 */
export const resultWindow = component('ResultWnd', RESULT_FRAME.width, RESULT_FRAME.y + RESULT_FRAME.height, {
  controllers: { end: ['won', 'lost', 'held'] },
  parts: [
    windowBackground('ResultGround', p, RESULT_FRAME, [cover(innerPanel(p), 180, 360, 280, 96)]),
    place(victoryScene, { index: 1, ...SCENE_POSITION, visibleOn: { end: ['won'] } }),
    place(buyButton('ResultVideo', p, 250, 82, videoIcon), {
      name: 'videoBtn',
      index: 2,
      x: 326,
      y: RESULT_BUTTONS_Y,
      title: '双倍',
    }),
    place(primaryButton('ResultHome', p, 210, 82, uiIcon('home', 44)), {
      name: 'BtnClose',
      index: 3,
      x: 72,
      y: RESULT_BUTTONS_Y,
      title: '回家',
    }),
    picture(icon('noto:coin', 68), { index: 4, x: 204, y: 374 }),
    text('大获全胜', {
      index: 5,
      x: 110,
      width: 420,
      height: 70,
      ...whiteTextOn(p.main, 40),
      pages: { end: { lost: { text: '下次再战' }, held: { text: '守住了！' } } },
    }),
    text('', {
      name: 'coinTF',
      index: 6,
      x: 284,
      y: 362,
      width: 160,
      height: 92,
      ...darkText(p, 56),
      color: '#b0691a',
    }),
    place(defeatScene, { ...SCENE_POSITION, visibleOn: { end: ['lost'] } }),
    place(survivedScene, { ...SCENE_POSITION, visibleOn: { end: ['held'] } }),
  ],
});

/**
 * Here `BtnClose` is the button for staying, and `BtnOut` is the one for leaving. In
 * `resultWindow`, `BtnClose` takes the player home.
 */
export const exitWindow = questionWindow({
  name: 'ExitWnd',
  title: '下山',
  scene: leavingScene,
  message: '离开棍王传说？金币和等级都会留着',
  parts: [
    place(primaryButton('ExitStay', p, 220, 82), {
      name: 'BtnClose',
      index: 2,
      x: 340,
      y: BUTTONS_Y,
      title: '再练练',
    }),
    place(subtleButton('ExitGo', p, 220, 82, uiIcon('home', 44)), {
      name: 'BtnOut',
      index: 3,
      x: 80,
      y: BUTTONS_Y,
      title: '离开',
    }),
  ],
});
