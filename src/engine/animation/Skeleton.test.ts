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

let figure: Skeleton;
let heard: string[];
const hear = (event: string) => figure.listen(event, null, (name: string) => heard.push(`${event} ${name}`));

beforeEach(() => {
  stage.disposeChildren();
  figure = new Skeleton(template);
  stage.addChild(figure);
  heard = [];
});

/** The left edge on the sheet of what a slot shows, by its place among the corners: 12 for the arm, then 4. */
function pictureAt(corner: number): number {
  return Math.round(((figure.elements[0] as { uvs?: Float32Array }).uvs?.[corner * 2] ?? Number.NaN) * 100);
}

describe('a once-played action', () => {
  it('tells its end once, at its own end', () => {
    hear('stopped');
    figure.play('strike', false, () => heard.push('end'));
    runFor(190);
    expect(heard).toEqual([]);
    runFor(1000);
    expect(heard).toEqual(['end', 'stopped strike']);
    expect(figure.playing).toBe(false);
  });

  it.each([
    ['another takes its place', () => figure.play('stand')],
    ['it is stopped', () => figure.stop()],
    ['the figure is disposed', () => figure.dispose()],
  ])('tells nothing when %s', (_why, interrupt) => {
    hear('stopped');
    figure.play('strike', false, () => heard.push('end'));
    runFor(100);
    interrupt();
    runFor(1000);
    expect(heard).toEqual([]);
  });

  it('goes over into the action that its end notice begins, without an empty picture', () => {
    figure.play('strike', false, () => figure.play('walk', false, () => heard.push('walked')));
    runFor(200);
    expect(figure.actionName).toBe('walk');
    expect(figure.bonePosition('arm').angle).toBeCloseTo(-90);
    expect(pictureAt(0)).toBe(0);
    runFor(100);
    expect(heard).toEqual(['walked']);
  });
});

it('plays by its rate and by the clock of its place', () => {
  figure.playbackRate = 2;
  figure.play('strike', false, () => heard.push('end'));
  gameClock.pause(figure);
  runFor(500);
  gameClock.resume(figure);
  expect(heard).toEqual([]);
  figure.paused = true;
  runFor(500);
  figure.paused = false;
  runFor(100);
  expect(heard).toEqual(['end']);
});

it('tells the events of every round once, also when a step is longer than the round', () => {
  hear('event');
  figure.play('walk');
  runFor(100 - STEP_MS);
  expect(heard).toEqual(['event foot']);
  figure.playbackRate = 18;
  runFor(STEP_MS);
  expect(heard).toHaveLength(4);
  figure.playbackRate = 1;
  figure.play('strike', false);
  runFor(300);
  expect(heard.filter((name) => name === 'event hit')).toHaveLength(1);
});

it('goes on with a looped action that is asked for again, and ignores an unknown one', () => {
  figure.play('walk');
  runFor(50);
  hear('event');
  figure.play('walk');
  figure.play('fly');
  runFor(50);
  expect(heard).toEqual(['event foot']);
});

it('shows what the skin, the action and single slots ask for', () => {
  expect([pictureAt(0), pictureAt(12)]).toEqual([0, 30]);
  figure.skin = 'knight';
  expect([pictureAt(0), pictureAt(12)]).toEqual([20, 30]);
  figure.skin = 'nobody';
  expect(figure.skin).toBe('knight');
  figure.skin = 0;
  figure.play('walk');
  runFor(60);
  expect(pictureAt(0)).toBe(10);
  figure.setSlotPicture('arm', 'steel');
  expect(pictureAt(0)).toBe(20);
  const other = new Texture({ source: new TextureSource({ width: 50, height: 50 }) });
  figure.setSlotPicture('hat', { texture: () => other, x: 0, y: 0 });
  expect(figure.elements.map(({ texture }) => texture)).toEqual([sheet, other]);
  figure.setSlotPicture('hat');
  expect(figure.elements).toHaveLength(1);
});

it('tells where a hand is, also mirrored', () => {
  figure.play('strike', false);
  runFor(500);
  figure.moveTo(300, 200).scaleX = -1;
  const hand = figure.convertPointTo(stage, figure.bonePosition('hand'));
  expect([hand.x, hand.y]).toEqual([expect.closeTo(270), expect.closeTo(120)]);
});
