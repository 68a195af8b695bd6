import '../environment.ts';
import { Texture, TextureSource } from 'pixi.js';
import { beforeEach, describe, expect, it } from 'vitest';
import { gameClock, runFor, STEP_MS, stage } from '#engine';
import type { SkeletonData } from './index.ts';
import { Skeleton, SkeletonTemplate } from './index.ts';

const data: SkeletonData = {
  box: [-20, -100, 40, 100],
  bones: [
    { name: 'arm', x: 0, y: -80 },
    { name: 'hand', parent: 'arm', x: 0, y: 30 },
  ],
  slots: [
    { name: 'arm', bone: 'arm', bends: ['hand'] },
    { name: 'hat', bone: 'arm' },
  ],
  skins: [
    { name: 'plain', slots: { arm: 'sleeve', 'arm/torn': 'torn', hat: 'cap' } },
    { name: 'knight', slots: { arm: 'steel' } },
  ],
  actions: [
    { name: 'stand', ms: 1000, bones: {} },
    { name: 'strike', ms: 200, bones: { arm: { rotation: [0, -90] } }, events: [[100, 'hit']] },
    { name: 'walk', ms: 100, bones: {}, slots: { arm: [[50, 'torn']] }, events: [[0, 'foot']] },
  ],
  sheet: 'test.webp',
  resolution: 1,
  pictures: {
    sleeve: { frame: [0, 0, 10, 60], x: -5, y: 0 },
    torn: { frame: [10, 0, 10, 60], x: -5, y: 0 },
    steel: { frame: [20, 0, 10, 60], x: -5, y: 0 },
    cap: { frame: [30, 0, 10, 10], x: -5, y: -10 },
  },
};
const sheet = new Texture({ source: new TextureSource({ width: 100, height: 100 }) });
const template = SkeletonTemplate.parse(data, () => sheet);

let skeleton: Skeleton;
let events: string[];
const recordEvents = (event: string) =>
  skeleton.listen(event, null, (name: string) => events.push(`${event} ${name}`));

beforeEach(() => {
  stage.disposeChildren();
  skeleton = new Skeleton(template);
  stage.addChild(skeleton);
  events = [];
});

/**
 * The x position on the sheet of the picture that contains this corner. The corners of the arm start at 0, those of the
 * hat at 12.
 */
function pictureXAt(corner: number): number {
  return Math.round(((skeleton.elements[0] as { uvs?: Float32Array }).uvs?.[corner * 2] ?? Number.NaN) * 100);
}

describe('a once-played action', () => {
  it('tells its end once, at its own end', () => {
    recordEvents('stopped');
    skeleton.play('strike', false, () => events.push('end'));
    runFor(190);
    expect(events).toEqual([]);
    runFor(1000);
    expect(events).toEqual(['end', 'stopped strike']);
    expect(skeleton.playing).toBe(false);
  });

  it.each([
    ['another takes its place', () => skeleton.play('stand')],
    ['it is stopped', () => skeleton.stop()],
    ['the figure is disposed', () => skeleton.dispose()],
  ])('tells nothing when %s', (_why, interrupt) => {
    recordEvents('stopped');
    skeleton.play('strike', false, () => events.push('end'));
    runFor(100);
    interrupt();
    runFor(1000);
    expect(events).toEqual([]);
  });

  it('goes over into the action that its end notice begins, without an empty picture', () => {
    skeleton.play('strike', false, () => skeleton.play('walk', false, () => events.push('walked')));
    runFor(200);
    expect(skeleton.actionName).toBe('walk');
    expect(skeleton.bonePosition('arm').angle).toBeCloseTo(-90);
    expect(pictureXAt(0)).toBe(0);
    runFor(100);
    expect(events).toEqual(['walked']);
  });
});

it('plays by its rate and by the clock of its place', () => {
  skeleton.playbackRate = 2;
  skeleton.play('strike', false, () => events.push('end'));
  gameClock.pause(skeleton);
  runFor(500);
  gameClock.resume(skeleton);
  expect(events).toEqual([]);
  skeleton.paused = true;
  runFor(500);
  skeleton.paused = false;
  runFor(100);
  expect(events).toEqual(['end']);
});

it('tells the events of every round once, also when a step is longer than the round', () => {
  recordEvents('event');
  skeleton.play('walk');
  runFor(100 - STEP_MS);
  expect(events).toEqual(['event foot']);
  skeleton.playbackRate = 18;
  runFor(STEP_MS);
  expect(events).toHaveLength(4);
  skeleton.playbackRate = 1;
  skeleton.play('strike', false);
  runFor(300);
  expect(events.filter((name) => name === 'event hit')).toHaveLength(1);
});

it('goes on with a looped action that is asked for again, and ignores an unknown one', () => {
  skeleton.play('walk');
  runFor(50);
  recordEvents('event');
  skeleton.play('walk');
  skeleton.play('fly');
  runFor(50);
  expect(events).toEqual(['event foot']);
});

it('shows what the skin, the action and single slots ask for', () => {
  expect([pictureXAt(0), pictureXAt(12)]).toEqual([0, 30]);
  skeleton.skin = 'knight';
  expect([pictureXAt(0), pictureXAt(12)]).toEqual([20, 30]);
  skeleton.skin = 'nobody';
  expect(skeleton.skin).toBe('knight');
  skeleton.skin = 0;
  skeleton.play('walk');
  runFor(60);
  expect(pictureXAt(0)).toBe(10);
  skeleton.setSlotPicture('arm', 'steel');
  expect(pictureXAt(0)).toBe(20);
  const otherTexture = new Texture({ source: new TextureSource({ width: 50, height: 50 }) });
  skeleton.setSlotPicture('hat', { texture: () => otherTexture, x: 0, y: 0 });
  expect(skeleton.elements.map(({ texture }) => texture)).toEqual([sheet, otherTexture]);
  skeleton.setSlotPicture('hat');
  expect(skeleton.elements).toHaveLength(1);
});

it('tells where a hand is, also mirrored', () => {
  skeleton.play('strike', false);
  runFor(500);
  skeleton.moveTo(300, 200).scaleX = -1;
  const hand = skeleton.convertPointTo(stage, skeleton.bonePosition('hand'));
  expect([hand.x, hand.y]).toEqual([expect.closeTo(270), expect.closeTo(120)]);
});
