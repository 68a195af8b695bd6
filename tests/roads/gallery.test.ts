/*
 * Plays Gallery in one page with both finger and mouse, and checks by coins, sound and pictures
 * what they set going. The steps build on each other: the purchase leaves 50 coins, which the drag
 * must not change, and the walk must be under way before the pause can stop it.
 */
import { expect, inject, test } from 'vitest';
import { GamePage } from '#tests/harness/GamePage';

/** Begins the music again, and tells whether it is heard and goes on without end. */
const MUSIC = `new Promise((tell) => {
  AudioBufferSourceNode.prototype.start = function () { tell([this.context.state, this.loop]) };
  const { soundPlayer } = libs['#engine'];
  soundPlayer.playMusic(soundPlayer.music);
})`;

test('a mouse drags without pressing, the first press lets the music play, and only what a pause leaves alone moves', async () => {
  const game = await GamePage.openAndStart(inject('site'), 'Gallery', { hasTouch: true });
  const coins = async () => (await game.callDriver('find', 'GalleryWnd/coins'))?.text;
  await game.waitFor('GalleryWnd/peopleTab');
  await game.tap('GalleryWnd/buyBtn');
  expect(await coins()).toBe('50');
  const list = await game.waitFor('GalleryWnd/goodsList');
  const [x, y] = [list.x + list.width - 60, list.y + 60];
  await game.page.mouse.move(x, y);
  await game.page.mouse.down();
  await game.page.mouse.move(x - 400, y, { steps: 8 });
  await game.page.mouse.up();
  await game.advance(1000);
  expect(await coins()).toBe('50');
  expect(await game.page.evaluate("libs['#engine'].soundPlayer.music")).toContain('gallery/bgm');
  // The replaced start() answers with the state of the audio context and the loop flag, so nobody
  // has to listen.
  expect(await game.page.evaluate(MUSIC)).toEqual(['running', true]);

  await game.tap('GalleryWnd/peopleTab');
  await game.tap('GalleryWnd/walkBtn');
  const pictureAfter = async (ms: number) => {
    await game.advance(ms);
    return (await game.takeScreenshot()).toString('base64');
  };
  const walking = await pictureAfter(500);
  expect(await pictureAfter(500)).not.toBe(walking);
  await game.tap('GalleryWnd/pauseBtn');
  // The first second lets the pause window come to rest; only then can two pictures be the same.
  const paused = await pictureAfter(1000);
  expect(await pictureAfter(1000)).toBe(paused);
  await game.tap('PauseWnd/yesBtn');
  await game.waitFor('GalleryWnd/bodiesTab');
  // The left picture is taken first, so 300 ms of play lie between the two.
  expect(await pictureAfter(300)).not.toBe(await pictureAfter(300));
  expect([...game.errors, ...(await game.callDriver('errors'))]).toEqual([]);
});
