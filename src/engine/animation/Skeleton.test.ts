/*
 * Checks how a figure plays, blends and ends animations, sends events, and chooses its pictures,
 * by driving it through simulated time. One small set of figure data and one blank sheet serve all
 * tests, while the figure and the list of recorded strings are made anew before each. A test plays
 * an action, lets time pass with `runFor`, and then compares the recorded strings, the angle of a
 * bone, or the pictures read back from the mesh.
 */
import '../environment.ts';
import { Texture, TextureSource } from 'pixi.js';
import { beforeEach, describe, expect, it } from 'vitest';
import { gameClock, MeshElement, runFor, STEP_MS, stage } from '#engine';
import type { SkeletonData } from './index.ts';
import { Skeleton, SkeletonTemplate } from './index.ts';

const STRIKE_MS = 200;
const WALK_MS = 100;

/**
 * The box puts the feet at its bottom centre: the anchor is 20 / 40 = 0.5 and 100 / 100 = 1. Each
 * picture has its own left edge (0, 10, 20 and 30), which `pictureAt` needs to tell them apart.
 */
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
    { name: 'strike', ms: STRIKE_MS, bones: { arm: { rotation: [0, -90] } }, events: [[100, 'hit']] },
    { name: 'walk', ms: WALK_MS, bones: {}, slots: { arm: [[50, 'torn']] }, events: [[0, 'foot']] },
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
/**
 * Writes events into the same list as the `onEnd` callbacks, so that a test can also compare their
 * order.
 */
const recordEvents = (event: string) =>
  skeleton.listen(event, null, (name: string) => events.push(`${event} ${name}`));

beforeEach(() => {
  stage.disposeChildren();
  // The constructor already loops 'stand', the first action. Playing another action in a test
  // therefore replaces a running animation and starts a transition. 'stand' has no events that
  // could get into the list.
  skeleton = new Skeleton(template);
  stage.addChild(skeleton);
  events = [];
});

/** Returns the name of the picture on the sheet that contains this corner of the figure. */
function pictureAt(corner: number): string | undefined {
  // The corner must be on the left edge of its picture. On the right edge of 'sleeve', x would be
  // 10, which is the left edge of 'torn'. If there is no mesh, NaN equals no frame and the result
  // is undefined.
  const mesh = skeleton.elements[0];
  const u = mesh instanceof MeshElement ? mesh.uvs[corner * 2]! : Number.NaN;
  const xOnSheet = Math.round(u * sheet.width);
  return Object.keys(data.pictures).find((name) => data.pictures[name]!.frame[0] === xOnSheet);
}

/** The arm bends, so its picture has twelve corners. Those of the hat follow. */
const visiblePictures = () => ({ arm: pictureAt(0), hat: pictureAt(12) });

describe('an animation that does not loop', () => {
  it('an animation that does not loop reports its end once and then keeps its last pose', () => {
    recordEvents('stopped');
    skeleton.play('strike', false, () => events.push('end'));

    runFor(STRIKE_MS - STEP_MS);
    expect(events).toEqual([]);

    runFor(1000);
    // `finishAction` calls `onEnd` before it sends 'stopped', hence this order.
    expect(events).toEqual(['end', 'stopped strike']);
    expect(skeleton.playing).toBe(false);
    // The arm is still raised.
    expect(skeleton.bonePosition('arm').angle).toBeCloseTo(-90);
  });

  it.each([
    ['another animation replaces it', () => skeleton.play('stand')],
    ['it is stopped', () => skeleton.stop()],
    ['the figure is disposed', () => skeleton.dispose()],
  ])('an animation does not report its end if %s first', (_why, interrupt) => {
    recordEvents('stopped');
    skeleton.play('strike', false, () => events.push('end'));
    runFor(STRIKE_MS / 2);

    interrupt();
    // Long enough for 'strike' to pass its end if it were still running. The replacement 'stand'
    // loops, so it reports no end either.
    runFor(1000);

    expect(events).toEqual([]);
  });

  it('an animation that starts in the onEnd callback continues from the last pose', () => {
    skeleton.play('strike', false, () => skeleton.play('walk', false, () => events.push('walked')));

    // At this moment 'walk' has played for 0 ms, and the transition still has a share of 1 - 0 /
    // 90 = 1. The rotation of 0 in 'walk' is thus moved all the way back to -90. The picture is
    // not blended, and changes to 'torn' only at 50 ms.
    runFor(STRIKE_MS);
    expect(skeleton.actionName).toBe('walk');
    // The arm is still raised.
    expect(skeleton.bonePosition('arm').angle).toBeCloseTo(-90);
    expect(visiblePictures().arm).toBe('sleeve');

    runFor(WALK_MS);
    expect(events).toEqual(['walked']);
  });
});

it('an animation ends in half the time at a playback rate of 2', () => {
  skeleton.playbackRate = 2;
  skeleton.play('strike', false, () => events.push('end'));

  runFor(STRIKE_MS / 2);

  expect(events).toEqual(['end']);
});

it('an animation stands still while the game clock or the figure itself is paused', () => {
  skeleton.play('strike', false, () => events.push('end'));

  gameClock.pause(skeleton);
  // Twice the duration, so that 'end' would be in the list if time still counted during the pause.
  runFor(2 * STRIKE_MS);
  gameClock.resume(skeleton);
  expect(events).toEqual([]);

  skeleton.paused = true;
  runFor(2 * STRIKE_MS);
  skeleton.paused = false;
  expect(events).toEqual([]);

  runFor(STRIKE_MS);
  expect(events).toEqual(['end']);
});

it('events of a looping animation are sent once per loop, even if a step is longer than a loop', () => {
  recordEvents('event');
  skeleton.play('walk');
  runFor(WALK_MS - STEP_MS);
  expect(events).toEqual(['event foot']);

  const loopsInNextStep = 3;
  // One step now adds 300 ms, from 100 - STEP_MS to 400 - STEP_MS. This passes the loop starts at
  // 100, 200 and 300 ms, each with a 'foot' event.
  skeleton.playbackRate = (loopsInNextStep * WALK_MS) / STEP_MS;
  runFor(STEP_MS);

  expect(events).toHaveLength(1 + loopsInNextStep);
});

it.each([
  { action: 'walk', place: 'at its start', event: 'event foot' },
  { action: 'strike', place: 'in its middle', event: 'event hit' },
])('an animation that does not loop sends an event $place only once', ({ action, event }) => {
  recordEvents('event');

  skeleton.play(action, false);
  // Longer than both actions. 'walk' ends at 100 ms, where a loop would send its event at 0 again.
  runFor(300);

  expect(events).toEqual([event]);
});

it('a looping animation continues when it is played again, or when an unknown one is played', () => {
  skeleton.play('walk');
  runFor(WALK_MS / 2);
  // Listens only now, because the 'foot' event at the start of the first loop has already been
  // sent.
  recordEvents('event');

  skeleton.play('walk');
  skeleton.play('unknown');
  expect(events).toEqual([]);

  // The next loop starts after the other half, with an event.
  runFor(WALK_MS / 2);
  expect(events).toEqual(['event foot']);
});

it('a skin that lacks a picture uses that of the default skin', () => {
  expect(visiblePictures()).toEqual({ arm: 'sleeve', hat: 'cap' });

  // 'knight' has a picture for the arm but none for the hat.
  skeleton.skin = 'knight';

  expect(visiblePictures()).toEqual({ arm: 'steel', hat: 'cap' });
});

it('a skin can also be chosen by its index', () => {
  const [plain, knight] = [0, 1];

  skeleton.skin = knight;
  expect(visiblePictures().arm).toBe('steel');

  skeleton.skin = plain;
  expect(visiblePictures().arm).toBe('sleeve');
});

it('choosing an unknown skin changes nothing', () => {
  skeleton.skin = 'knight';

  skeleton.skin = 'unknown';

  expect(skeleton.skin).toBe('knight');
});

it('an animation can change the picture of a slot, and so can code during the animation', () => {
  expect(visiblePictures().arm).toBe('sleeve');

  skeleton.play('walk');
  // Past the 50 ms at which 'walk' changes the picture of the arm.
  runFor(60);
  expect(visiblePictures().arm).toBe('torn');

  skeleton.setSlotPicture('arm', 'steel');
  expect(visiblePictures().arm).toBe('steel');
});

it('a slot can show a picture from another texture, and then its own picture again', () => {
  const otherTexture = new Texture({ source: new TextureSource({ width: 50, height: 50 }) });

  /** Parts of the figure with the same texture are drawn together. */
  const drawnTextures = () => skeleton.elements.map(({ texture }) => texture);

  skeleton.setSlotPicture('hat', { texture: () => otherTexture, x: 0, y: 0 });
  expect(drawnTextures()).toEqual([sheet, otherTexture]);

  // Without a second argument the picture of the skin returns, whereas null would empty the slot.
  skeleton.setSlotPicture('hat');
  expect(drawnTextures()).toEqual([sheet]);
});

it('bonePosition() returns the position of the hand, even if the figure is mirrored', () => {
  skeleton.play('strike', false);
  // At 200 ms the transition of 90 ms is over, so the arm is at exactly -90 degrees. This turns
  // the hand's offset of (0, 30) into (30, 0), which puts it at (30, -80) from the feet. Mirroring
  // then makes x negative: 300 - 30 = 270.
  runFor(STRIKE_MS);
  skeleton.moveTo(300, 200).scaleX = -1;

  const hand = skeleton.convertPointTo(stage, skeleton.bonePosition('hand'));

  // The raised arm is 80 above the feet, and the hand is 30 in front of it.
  expect(hand.x).toBeCloseTo(300 - 30);
  expect(hand.y).toBeCloseTo(200 - 80);
});
