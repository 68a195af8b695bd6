import { expect, inject, test } from 'vitest';
import { GamePage } from '#tests/harness/GamePage';

/**
 * Code for the page. Only a sound that starts tells whether it is looped. So this starts the music again, and returns
 * whether it is looped and the state of the audio context.
 */
const RESTART_MUSIC = `new Promise((resolve) => {
  AudioBufferSourceNode.prototype.start = function () {
    resolve({ audioState: this.context.state, isLooped: this.loop });
  };
  const { soundPlayer } = libs['#engine'];
  soundPlayer.playMusic(soundPlayer.music);
})`;

/** Drags the buttons in a list to the left with the mouse. */
async function dragList(game: GamePage, path: string): Promise<void> {
  const list = await game.waitFor(path);
  const [x, y] = [list.x + list.width - 60, list.y + 60];
  await game.page.mouse.move(x, y);
  await game.page.mouse.down();
  await game.page.mouse.move(x - 400, y, { steps: 8 });
  await game.page.mouse.up();
  await game.advance(1000);
}

/** Returns whether anything on the page moves within half a second of game time. */
async function isMoving(game: GamePage): Promise<boolean> {
  const screenshotBefore = await game.takeScreenshot();
  await game.advance(500);
  const screenshotAfter = await game.takeScreenshot();
  return !screenshotAfter.equals(screenshotBefore);
}

async function expectDragToPressNoButton(game: GamePage): Promise<void> {
  const coins = async () => (await game.callDriver('find', 'GalleryWnd/coins'))?.text;
  await game.tap('GalleryWnd/buyBtn');
  expect(await coins()).toBe('50');

  // The list is full of buttons for buying something.
  await dragList(game, 'GalleryWnd/goodsList');
  expect(await coins()).toBe('50');
}

async function expectLoopedMusic({ page }: GamePage): Promise<void> {
  expect(await page.evaluate("libs['#engine'].soundPlayer.music")).toContain('gallery/bgm');
  expect(await page.evaluate(RESTART_MUSIC)).toEqual({ audioState: 'running', isLooped: true });
}

async function expectPauseToStopWalkingPeople(game: GamePage): Promise<void> {
  await game.tap('GalleryWnd/peopleTab');
  await game.tap('GalleryWnd/walkBtn');
  await game.advance(500);
  expect(await isMoving(game)).toBe(true);

  await game.tap('GalleryWnd/pauseBtn');
  // The opening animation of the pause window ends.
  await game.advance(1000);
  expect(await isMoving(game)).toBe(false);

  await game.tap('PauseWnd/yesBtn');
  await game.waitFor('GalleryWnd/bodiesTab');
  await game.advance(300);
  expect(await isMoving(game)).toBe(true);
}

// One test for everything, because opening a page takes long.
test('dragging lists, looping music and pausing the game work in a browser', async () => {
  const game = await GamePage.openAndStart(inject('site'), 'Gallery', { hasTouch: true });
  await game.waitFor('GalleryWnd/peopleTab');

  await expectDragToPressNoButton(game);
  await expectLoopedMusic(game);
  await expectPauseToStopWalkingPeople(game);

  expect([...game.errors, ...(await game.callDriver('errors'))]).toEqual([]);
});
