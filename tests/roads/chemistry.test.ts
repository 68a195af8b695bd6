/*
 * Plays through the chemistry game in a real page, once by mouse and once by touch, from a
 * coloured liquid to an explosion and back to the launcher. The helpers work in stage units: they
 * look up where a part is now, turn that into a drag, and let game time pass until the tool is
 * done. Results are read from the tube's controllers inside the page. The steps build on each
 * other, so a part must be on the table before a later step can use it.
 */
import { expect, inject, test } from 'vitest';
import { GamePage } from '#tests/harness/GamePage';
import { Hands } from '#tests/harness/Hands';

/** In the page only. */
declare const libs: { readonly '#engine': typeof import('#engine') };

const LAB = 'ChemistryGameWnd';
const PAGE = { width: 640, height: 360 } as const;
/** Stage units for each pixel of it. */
const UNITS = 720 / PAGE.height;
/** They lie aslant: so far their tip is to the left of their middle, and below it. */
const TWEEZERS_TIP = 67;

/** The page that a controller of the only tube shows. */
const pageOf = (game: GamePage, path: string) =>
  game.page.evaluate((path) => {
    // This function runs in the page and sees no variables of the test, which is why the path is
    // handed over as an argument.
    const { stage } = libs['#engine'];
    let at: unknown = null;
    // Searches all levels of the stage. A later match would replace an earlier one, so the result
    // is clear only with a single tube.
    const look = (from: typeof stage | (typeof stage)['children'][number]): void => {
      for (const child of from.children) {
        if (child.name === 'TestTube') at = child;
        look(child);
      }
    };
    look(stage);
    // `Object` turns null or undefined into an empty object. A missing tube or a wrong step in the
    // path thus yields undefined, and the comparison fails instead of the lookup.
    for (const key of path.split('.')) at = Reflect.get(Object(at), key);
    return at;
  }, path);

test.each(['mouse', 'touch'])(
  'by %s: a red liquid, a lump, a boiling tube, a bang, a new table, and home',
  async (way) => {
    const hasTouch = way === 'touch';
    const game = await GamePage.enter(inject('site'), 'Chemistry', { viewport: PAGE, hasTouch });
    const hands = new Hands(game, hasTouch);
    const tap = (part: string) => hands.take(`${LAB}/${part}`);
    const middleOf = async (part: string) => {
      const found = await game.call('find', `${LAB}/${part}`);
      if (!found) throw new Error(`${part} is not there`);
      const { x, y, width, height } = found;
      // With a scale of 2, a part at x = 100 that is 20 wide has its middle at (100 + 10) * 2 =
      // 220.
      return { x: (x + width / 2) * UNITS, y: (y + height / 2) * UNITS };
    };
    /** Drags a part by its middle to a place of the stage. */
    const carry = async (part: string, x: number, y: number) => {
      // The drag is given as a distance: from (220, 300) to (150, 500) it is `>-70,200`.
      const from = await middleOf(part);
      await hands.take(`${LAB}/${part}>${x - from.x},${y - from.y}`);
      // Tools finish by themselves what they were let go for.
      await game.call('advance', 1000);
    };
    const carryTo = async (part: string, goal: string, tip = 0) => {
      const { x, y } = await middleOf(goal);
      // For a goal at (300, 400) and a tip of 67, the middle goes to (367, 333), which puts the
      // tip on the goal.
      await carry(part, x + tip, y - tip);
    };
    // The bottle must be opened first, and the bulb is pressed twice: at the bottle and again at
    // the tube.
    const drip = async (bottle: string) => {
      await tap(`game/${bottle}/gaizi`);
      await carryTo('game/RubberDropper', `game/${bottle}/gaizi`);
      await tap('game/RubberDropper/bulb');
      await carryTo('game/RubberDropper', 'game/TestTube');
      await tap('game/RubberDropper/bulb');
    };

    await game.reach(`${LAB}/menu/试管`);
    await carry('menu/试管', 150, 500);
    await carry('menu/胶头滴管', 280, 600);
    await tap('menu/tab3');
    await carry('menu/氯化铁', 430, 500);
    await carry('menu/硫氰化钾', 620, 500);
    await drip('氯化铁');
    await drip('硫氰化钾');
    expect(await pageOf(game, 'm_yt.m_colour.selectedIndex')).toBe(4);

    await tap('menu/tab0');
    await carry('menu/镊子', 800, 680);
    await tap('menu/tab2');
    await carry('menu/大理石', 800, 320);
    await tap('game/大理石/gaizi');
    await carryTo('game/Tweezers', 'game/大理石', TWEEZERS_TIP);
    await carryTo('game/Tweezers', 'game/TestTube/xz', TWEEZERS_TIP);
    await carry('game/Tweezers', 700, 620);
    expect(await pageOf(game, 'm_gt.visible')).toBe(true);

    await tap('menu/tab1');
    // Its flame comes to be under the tube.
    await carry('menu/酒精灯', 150, 715);
    await carry('menu/火柴', 560, 700);
    await tap('game/AlcoholLamp/gaizi');
    await carryTo('game/MatchBox/hc', 'game/TestTube');
    await game.call('advance', 12_000);
    expect(await pageOf(game, 'm_boilState.selectedPage')).toBe('boiling');

    await tap('menu/guidedTab');
    await tap('menu/粉尘爆炸实验');
    await tap('menu/粉尘爆炸实验');
    const candle = await middleOf('game/Candle');
    // y grows downwards, so the match ends 80 units above the middle of the candle.
    await carry('game/MatchBox/hc', candle.x, candle.y - 80);
    await carryTo('game/Candle', 'game/DustVessel/lz');
    await tap('game/DustVessel/touch');
    await game.call('advance', 4500);
    await hands.take('ChemistryFailWindow/newBtn');
    // The new table must be empty, so the vessel of the last experiment is gone.
    expect(await game.call('find', `${LAB}/game/DustVessel`)).toBeNull();
    await tap('gameUI/pauseBtn');
    await hands.take('ChemistryPauseWindow/homeBtn');
    await game.reach('LauncherWnd/startBtn');
    expect(game.errors).toEqual([]);
  },
);
