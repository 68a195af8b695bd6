import { beforeEach, expect, inject, test } from 'vitest';
import { GamePage } from '#tests/harness/GamePage';

let game: GamePage;

beforeEach(async () => {
  game = await GamePage.enter(inject('site'), 'Gallery', { hasTouch: true });
  await game.reach('GalleryWnd/peopleTab');
});

const textOf = async (path: string) => (await game.call('find', path))?.text;

test('fingers press, drag and scroll; the first of them lets the music play', async () => {
  await game.tap('GalleryWnd/buyBtn');
  expect(await textOf('GalleryWnd/coins')).toBe('50');

  const list = await game.reach('GalleryWnd/goodsList');
  const [x, y] = [list.x + list.width - 60, list.y + 60];
  await game.page.mouse.move(x, y);
  await game.page.mouse.down();
  await game.page.mouse.move(x - 400, y, { steps: 8 });
  await game.page.mouse.up();
  await game.call('advance', 1000);
  expect(await textOf('GalleryWnd/coins')).toBe('50');
  await game.tap('GalleryWnd/hitBtn');
  expect(await textOf('GalleryWnd/health')).toBe('57/100');

  const music = await game.page.evaluate("libs['#engine'].soundPlayer.music");
  expect(music).toContain('gallery/bgm');
});

test('a dialog pauses what moves and is alive itself', async () => {
  await game.tap('GalleryWnd/peopleTab');
  await game.tap('GalleryWnd/walkBtn');
  const pictureAfter = async (ms: number) => {
    await game.call('advance', ms);
    return (await game.page.screenshot()).toString('base64');
  };
  const walking = await pictureAfter(500);
  expect(await pictureAfter(500)).not.toBe(walking);
  await game.tap('GalleryWnd/pauseBtn');
  const paused = await pictureAfter(1000);
  expect(await pictureAfter(1000)).toBe(paused);
  await game.tap('PauseWnd/yesBtn');
  await game.reach('GalleryWnd/bodiesTab');
  expect(await pictureAfter(300)).not.toBe(await pictureAfter(300));
  expect([...game.errors, ...(await game.call('errors'))]).toEqual([]);
});
