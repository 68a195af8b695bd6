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

test('what is asked of a figure before its file has come holds when it is there', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  let arrive = (_isWhole: boolean) => {};
  loader.source = {
    bytes: (_path, answer) => {
      arrive = (isWhole) => answer(isWhole ? new TextEncoder().encode(JSON.stringify(data)) : null);
    },
    picture: (_path, answer) => answer(Texture.EMPTY.source),
  };
  const heard: string[] = [];
  const guard = stage.addChild(new Figure('guard'));
  guard.moveTo(300, 400);
  guard.skin = 'royal';
  guard.listen('event', null, (name: string) => heard.push(name));
  guard.play('strike', false, () => heard.push('end'));
  runFor(1000);
  expect([heard, guard.bonePositionIn(stage, 'held', 5)]).toMatchObject([[], { x: 300, y: 400 }]);
  // What gets lost on its way is asked for again.
  arrive(false);
  runFor(4000);
  arrive(true);
  runFor(1000);
  expect([heard, guard.bonePositionIn(stage, 'held', 5)]).toMatchObject([['hit', 'end'], { x: 315, y: 350 }]);
  expect(guard.skeleton?.skin).toBe('royal');
});
