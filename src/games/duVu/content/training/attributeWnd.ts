/*
 * Assembles the 1280 by 720 training window. The controller `skillType` has one page for each tab:
 * pressing a tab selects its page, and `visibleOn` then shows the matching list of upgrades on the
 * left. The details on the right are present on each page, and their title starts empty. The
 * pointing hand comes last, above the rest, and is hidden at first.
 */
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
import { standingPlayer } from '../figures/player.ts';
import { temple as p } from '../palette.ts';
import {
  buyUpgradeButton,
  DETAILS_WIDTH,
  levelDescriptionList,
  playerAttributes,
} from './selectedUpgrade.ts';
import {
  attributeUpgradesPage,
  experienceUpgradePage,
  spellUpgradesPage,
  staffUpgradesPage,
  UPGRADE_PAGE_SIZE,
} from './upgrades.ts';

/** A tab of the training window. */
export const trainingTab: ComponentSource = (() => {
  // Kept in a variable because the next line needs it twice, for the component itself and for its
  // controllers. The tabs are placed 176 apart, so a width of 164 leaves gaps of 12.
  const face = tab('ToggleBtn', p, 164, 62);
  // Adds `c1` beside the controllers the tab already has. Without the inner spread they would be
  // lost.
  return { ...face, controllers: { ...face.controllers, c1: ['plain', 'new'] } };
})();

/** Fills the space below the upgrades on pages that have only a few. */
const playerIllustration = component('Teacher', 1, 1, {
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
    picture(standingPlayer),
  ],
});

/**
 * Both the background and the close button are given this frame, so they move together. It ends at
 * x 1240 and y 702, inside the window.
 */
const TRAINING_FRAME = { title: '练功', x: 40, y: 66, width: 1200, height: 636 } as const;
/** Position of the upgrades. The details of the selected one are to their right. */
const LIST_POSITION = { x: 66, y: 176 } as const;
/**
 * The title, level descriptions, attributes and buy button share this left edge, which leaves 450
 * pixels up to the frame's right edge.
 */
const DETAILS_X = 790;
/**
 * Matched by index with `tabPages` and with the list of upgrade pages in `trainingWindow`, so the
 * three have to keep the same order. Index 2 gives the part `tab2`, the page 'spells' and the part
 * `gunComp3`, since those names count from 1.
 */
const tabTitles = ['棍法', '属性', '法术', '悟道'] as const;
/**
 * These are the pages of `skillType`. The player's picture refers to 'spells' and 'insight' by
 * name, so a renamed page has to be changed there too.
 */
const tabPages = ['gun', 'attributes', 'spells', 'insight'] as const;

/** The training window, where the player buys upgrades. */
export const trainingWindow = component('AttributeWnd', 1280, 720, {
  controllers: { skillType: tabPages },
  parts: pinToCenter([
    windowBackground('TrainingGround', p, { ...TRAINING_FRAME, backdrop: templeCourt(p) }),
    ...[staffUpgradesPage, attributeUpgradesPage, spellUpgradesPage, experienceUpgradePage].map((page, i) =>
      place(page, {
        name: `gunComp${i + 1}`,
        x: LIST_POSITION.x,
        y: LIST_POSITION.y,
        visibleOn: { skillType: [tabPages[i]!] },
      }),
    ),
    place(playerIllustration, {
      x: LIST_POSITION.x + UPGRADE_PAGE_SIZE.width / 2,
      y: 670,
      visibleOn: { skillType: ['spells', 'insight'] },
    }),
    ...tabTitles.map((title, i) =>
      place(trainingTab, {
        name: `tab${i}`,
        x: LIST_POSITION.x + i * 176,
        y: 108,
        title,
        selectsPage: ['skillType', tabPages[i]!],
      }),
    ),
    text('', {
      name: 'title',
      x: DETAILS_X,
      y: 112,
      width: DETAILS_WIDTH - 20,
      height: 50,
      ...darkText(p, 34),
    }),
    place(levelDescriptionList, { name: 'skillInfo', x: DETAILS_X, y: 176 }),
    place(playerAttributes, { name: 'points', x: DETAILS_X, y: 394 }),
    place(buyUpgradeButton, { name: 'pBtn', x: DETAILS_X, y: 594 }),
    windowCloseButton(TRAINING_FRAME),
    place(pointingHand('TrainingHand'), { name: 'hand', visible: false }),
  ]),
});
