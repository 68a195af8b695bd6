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

/** Makes every request for a figure wait for `reply`. */
function delayFigures() {
  let answerRequest = (_file: Uint8Array): void => {};
  loader.source = {
    bytes: (_path, answer) => {
      answerRequest = answer;
    },
    picture: (_path, answer) => answer(Texture.EMPTY.source),
  };
  const reply = (content: object): void => answerRequest(new TextEncoder().encode(JSON.stringify(content)));
  return { reply };
}

test('a figure applies its skin and action when its file has loaded', () => {
  const { reply } = delayFigures();
  const received: string[] = [];
  const guard = stage.addChild(new Figure('guard')).moveTo(300, 400);
  const handPosition = () => guard.bonePositionIn(stage, 'held', 5);

  guard.skin = 'royal';
  guard.listen('event', null, (name: string) => received.push(name));
  guard.play('strike', false, () => received.push('end'));
  runFor(1000);
  expect(received).toEqual([]);
  expect(handPosition()).toMatchObject({ x: 300, y: 400 });

  reply(data);
  runFor(1000);
  expect(received).toEqual(['hit', 'end']);
  expect(handPosition()).toMatchObject({ x: 300 + 10 + 5, y: 400 - 50 });
  expect(guard.skeleton?.skin).toBe('royal');
});

test('a figure is requested again if the server sends something else', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const { reply } = delayFigures();
  const guard = stage.addChild(new Figure('lateGuard'));
  runFor(1000);

  reply({ error: 'not found' });
  runFor(4000);
  reply(data);
  runFor(1000);

  expect(guard.skeleton).not.toBeNull();
});
