/*
 * Checks how a figure behaves before, during and after the loading of its file. The tests replace
 * the loader's source with one that answers at once or only when told to, then advance time with
 * runFor. Each test uses its own figure name, while all figures share one SkeletonLoader instance.
 */
import '../engine/environment.ts';
import { Texture } from 'pixi.js';
import { expect, test, vi } from 'vitest';
import { loader, runFor, stage } from '#engine';
import { Figure } from './Figure.ts';

/** Position of the hand, relative to the figure. */
const HAND = { x: 10, y: -50 } as const;
const figureFile = {
  box: [-20, -100, 40, 100],
  bones: [{ name: 'held', ...HAND }],
  slots: [{ name: 'held', bone: 'held' }],
  skins: [
    { name: 'plain', slots: {} },
    { name: 'royal', slots: {} },
  ],
  actions: [
    { name: 'stand', ms: 100, bones: {} },
    { name: 'strike', ms: 100, bones: {}, events: [[50, 'hit']] },
  ],
  sheet: 'guard.webp',
  resolution: 1,
  pictures: {},
};

/** Time after which a missing figure has been requested again. */
const RETRY_DELAY_MS = 4000;

/** Replaces the file of every figure. */
function serveFigure(): void {
  const file = new TextEncoder().encode(JSON.stringify(figureFile));
  loader.source = {
    readBytes: (_path, answer) => answer(file),
    readPicture: (_path, answer) => answer(Texture.EMPTY.source),
  };
}

test('an unknown action is reported once, with the names of the available ones', () => {
  const logError = vi.spyOn(console, 'error').mockReturnValue();
  serveFigure();
  const guard = stage.addChild(new Figure('clumsyGuard'));
  // The figure must load before the loop. Until then, play only remembers the latest action, so
  // "walk" would be overwritten by "stand" and never reported.
  runFor(100);

  for (const action of ['walk', 'walk', 'stand']) guard.play(action);

  const message = 'figure "clumsyGuard" has no action "walk"; available: stand, strike';
  expect(logError.mock.calls).toEqual([[message]]);
});

/** Makes every request for a figure wait for `reply`. */
function delayFigures() {
  // Does nothing until a figure is requested. Each request replaces it, so a reply reaches only
  // the latest one.
  let answerRequest = (_file: Uint8Array): void => {};
  loader.source = {
    readBytes: (_path, answer) => {
      answerRequest = answer;
    },
    readPicture: (_path, answer) => answer(Texture.EMPTY.source),
  };
  const reply = (content: object): void => answerRequest(new TextEncoder().encode(JSON.stringify(content)));
  return { reply };
}

test('a figure applies its skin and action when its file has loaded', () => {
  const { reply } = delayFigures();
  const received: string[] = [];
  const guard = stage.addChild(new Figure('guard'));

  guard.skin = 'royal';
  guard.listen('event', null, (name: string) => received.push(name));
  guard.play('strike', false, () => received.push('end'));
  runFor(1000);
  // Without a skeleton the action is only remembered, so neither its event nor its end can occur
  // yet.
  expect(received).toEqual([]);

  reply(figureFile);
  runFor(1000);
  // The action starts from its beginning after loading, so no event is missed. The end arrives
  // only because looping is off.
  expect(received).toEqual(['hit', 'end']);
  expect(guard.skeleton?.skin).toBe('royal');
});

test("the tip of a figure's sword is at the position of the figure until the figure has loaded", () => {
  const { reply } = delayFigures();
  const guard = stage.addChild(new Figure('distantGuard')).moveTo(300, 400);
  // The tip is this far to the right of the hand.
  const swordLength = 5;
  const swordTip = () => guard.bonePositionIn(stage, 'held', swordLength);
  // The position of the hand is in the file.
  expect(swordTip()).toMatchObject({ x: 300, y: 400 });

  reply(figureFile);
  runFor(1000);

  // The offset counts only once the bone is known: x is 300 + 10 + 5 = 315 and y is 400 - 50 =
  // 350.
  expect(swordTip()).toMatchObject({ x: 300 + HAND.x + swordLength, y: 400 + HAND.y });
});

test('a figure is requested again after an invalid reply of the server', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { reply } = delayFigures();
  const guard = stage.addChild(new Figure('lateGuard'));
  runFor(1000);

  reply({ error: 'not found' });
  // The second reply has to wait for the new request, or it would go to the callback of the failed
  // one.
  runFor(RETRY_DELAY_MS);
  reply(figureFile);
  runFor(1000);

  expect(guard.skeleton).not.toBeNull();
});
