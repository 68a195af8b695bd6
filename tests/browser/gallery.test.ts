import { expect, inject, test } from 'vitest';
import { GamePage } from '#tests/harness/GamePage';

/** Code for the page: restarts the music and returns the state of the audio context and whether the music is looped. */
const RESTART_MUSIC = `new Promise((resolve) => {
  AudioBufferSourceNode.prototype.start = function () { resolve([this.context.state, this.loop]) };
  const { soundPlayer } = libs['#engine'];
  soundPlayer.playMusic(soundPlayer.music);
})`;

test('dragging a list, playing music and pausing the game work in a browser', async () => {
  const game = await GamePage.openAndStart(inject('site'), 'Gallery', { hasTouch: true });
  const coins = async () => (await game.callDriver('find', 'GalleryWnd/coins'))?.text;
  await game.waitFor('GalleryWnd/peopleTab');

  await game.tap('GalleryWnd/buyBtn');
  expect(await coins()).toBe('50');

  const list = await game.waitFor('GalleryWnd/goodsList');
  // Dragging the list with the mouse doesn't press the buy buttons in it.
  const [x, y] = [list.x + list.width - 60, list.y + 60];
  await game.page.mouse.move(x, y);
  await game.page.mouse.down();
  await game.page.mouse.move(x - 400, y, { steps: 8 });
  await game.page.mouse.up();
  await game.advance(1000);
  expect(await coins()).toBe('50');

  expect(await game.page.evaluate("libs['#engine'].soundPlayer.music")).toContain('gallery/bgm');
  expect(await game.page.evaluate(RESTART_MUSIC)).toEqual(['running', true]);

  await game.tap('GalleryWnd/peopleTab');
  await game.tap('GalleryWnd/walkBtn');
  const screenshotAfter = async (ms: number) => {
    await game.advance(ms);
    return (await game.takeScreenshot()).toString('base64');
  };
  const walkingScreenshot = await screenshotAfter(500);
  expect(await screenshotAfter(500)).not.toBe(walkingScreenshot);

  await game.tap('GalleryWnd/pauseBtn');
  const pausedScreenshot = await screenshotAfter(1000);
  expect(await screenshotAfter(1000)).toBe(pausedScreenshot);

  await game.tap('PauseWnd/yesBtn');
  await game.waitFor('GalleryWnd/bodiesTab');
  expect(await screenshotAfter(300)).not.toBe(await screenshotAfter(300));
  expect([...game.errors, ...(await game.callDriver('errors'))]).toEqual([]);
});
