import '../environment.ts';
import { Texture, TextureSource } from 'pixi.js';
import { beforeEach, describe, expect, it } from 'vitest';
import { gameClock, MeshElement, runFor, STEP_MS, stage } from '#engine';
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
const template = SkeletonTemplate.forData(data, () => sheet);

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
  const mesh = skeleton.elements[0];
  const u = mesh instanceof MeshElement ? mesh.uvs[corner * 2]! : Number.NaN;
  return Math.round(u * sheet.width);
}

describe('an animation that does not loop', () => {
  it('an animation that does not loop reports its end once', () => {
    recordEvents('stopped');
    skeleton.play('strike', false, () => events.push('end'));
    runFor(190);
    expect(events).toEqual([]);
    runFor(1000);
    expect(events).toEqual(['end', 'stopped strike']);
    expect(skeleton.playing).toBe(false);
  });

  it.each([
    ['another animation replaces it', () => skeleton.play('stand')],
    ['it is stopped', () => skeleton.stop()],
    ['the figure is disposed', () => skeleton.dispose()],
  ])('an interrupted animation does not report its end when %s', (_why, interrupt) => {
    recordEvents('stopped');
    skeleton.play('strike', false, () => events.push('end'));
    runFor(100);
    interrupt();
    runFor(1000);
    expect(events).toEqual([]);
  });

  it('an animation that starts in the onEnd callback continues from the last pose', () => {
    skeleton.play('strike', false, () => skeleton.play('walk', false, () => events.push('walked')));
    runFor(200);
    expect(skeleton.actionName).toBe('walk');
    expect(skeleton.bonePosition('arm').angle).toBeCloseTo(-90);
    expect(pictureXAt(0)).toBe(0);
    runFor(100);
    expect(events).toEqual(['walked']);
  });
});

it('an animation follows the playback rate and pauses with the game clock', () => {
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

it('events of a looping animation are sent once per loop, even if a step is longer than a loop', () => {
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

it('an animation that does not loop sends the event at its start only once', () => {
  recordEvents('event');
  skeleton.play('walk', false);
  runFor(300);
  expect(events).toEqual(['event foot']);
});

it('playing an animation that is already looping does not restart it', () => {
  skeleton.play('walk');
  runFor(50);
  recordEvents('event');
  skeleton.play('walk');
  skeleton.play('fly');
  runFor(50);
  expect(events).toEqual(['event foot']);
});

it('the pictures of a figure follow its skin, its animation and replaced slots', () => {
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

it('bonePosition() returns the position of the hand, even if the figure is mirrored', () => {
  skeleton.play('strike', false);
  runFor(500);
  skeleton.moveTo(300, 200).scaleX = -1;
  const hand = skeleton.convertPointTo(stage, skeleton.bonePosition('hand'));
  expect([hand.x, hand.y]).toEqual([expect.closeTo(270), expect.closeTo(120)]);
});
