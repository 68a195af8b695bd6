import '../engine/environment.ts';
import { Texture } from 'pixi.js';
import { expect, test, vi } from 'vitest';
import { loader, runFor, stage } from '#engine';
import { Figure } from './Figure.ts';

const data = {
  box: [-20, -100, 40, 100],
  bones: [{ name: 'held', x: 10, y: -50 }],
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

/** Replaces the file of every figure. */
function serveFigure(): void {
  const file = new TextEncoder().encode(JSON.stringify(data));
  loader.source = {
    bytes: (_path, answer) => answer(file),
    picture: (_path, answer) => answer(Texture.EMPTY.source),
  };
}

test('an unknown action is reported once, with the names of the available ones', () => {
  const logError = vi.spyOn(console, 'error').mockReturnValue();
  serveFigure();
  const guard = stage.addChild(new Figure('clumsyGuard'));
  runFor(100);

  for (const action of ['walk', 'walk', 'stand']) guard.play(action);

  const message = 'figure "clumsyGuard" has no action "walk"; available: stand, strike';
  expect(logError.mock.calls).toEqual([[message]]);
});

test('a figure applies its skin and action when its file has loaded', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  let finishLoading = (_isFound: boolean) => {};
  loader.source = {
    bytes: (_path, answer) => {
      finishLoading = (isFound) =>
        answer(new TextEncoder().encode(JSON.stringify(isFound ? data : { error: 'not found' })));
    },
    picture: (_path, answer) => answer(Texture.EMPTY.source),
  };
  const received: string[] = [];
  const guard = stage.addChild(new Figure('guard'));
  guard.moveTo(300, 400);
  guard.skin = 'royal';
  guard.listen('event', null, (name: string) => received.push(name));
  guard.play('strike', false, () => received.push('end'));
  runFor(1000);
  expect([received, guard.bonePositionIn(stage, 'held', 5)]).toMatchObject([[], { x: 300, y: 400 }]);
  // If a server sends something else instead of the missing file, the file is requested again.
  finishLoading(false);
  runFor(4000);
  finishLoading(true);
  runFor(1000);
  expect([received, guard.bonePositionIn(stage, 'held', 5)]).toMatchObject([
    ['hit', 'end'],
    { x: 315, y: 350 },
  ]);
  expect(guard.skeleton?.skin).toBe('royal');
});
