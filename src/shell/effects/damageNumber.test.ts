/*
 * Exercises `showDamage` on a fresh map layer per test and judges the result by the bounds of the
 * numbers on screen. `runFor` advances the time in which numbers pop up, rise and fade, so checks
 * made without it see them at their starting scale and place.
 */
import { expect, test } from 'vitest';
import { DisplayObject, Rectangle, runFor, stage } from '#engine';
import { showDamage } from './damageNumber.ts';

function addVictim(layer: DisplayObject, x: number, y: number): DisplayObject {
  const victim = layer.addChild(new DisplayObject());
  // The width must not be zero: `topOf` then uses the middle of the upper edge, so a victim at
  // (300, 400) gives (330, 400).
  victim.setSize(60, 80);
  return victim.moveTo(x, y);
}

/** The areas of all visible numbers. */
function numberBoxesOf(layer: DisplayObject) {
  // `showDamage` moves its group to the end of the layer, so call this before anything else is
  // added there.
  return layer.children.at(-1)!.children.map((number) => number.boundsInParent());
}

const centerXOf = ({ x, width }: Rectangle) => x + width / 2;

/** Returns the pairs of boxes that overlap. */
const overlapsOf = (boxes: readonly Rectangle[]) =>
  boxes.flatMap((box, i) => boxes.slice(i + 1).filter((other) => other.intersects(box)));

test('a damage number starts centred above a victim or a point', () => {
  const map = stage.addChild(new DisplayObject());
  const wolf = addVictim(map, 300, 400);
  const point = { x: 600, y: 200 };

  showDamage(map, wolf, 5, 'dealt');
  showDamage(map, point, 5, 'dealt');

  const [wolfBox, pointBox] = numberBoxesOf(map);
  expect(centerXOf(wolfBox!)).toBe(wolf.x + wolf.width / 2);
  expect(wolfBox!.bottom).toBeLessThan(wolf.y);
  expect(centerXOf(pointBox!)).toBe(point.x);
  expect(pointBox!.bottom).toBeLessThan(point.y);
  // At half scale, the lower edge is a quarter of the number's full height above the point.
  expect(pointBox!.bottom).toBeGreaterThan(point.y - 20);
});

test('damage numbers of neighbours never overlap, and disappear after a second', () => {
  const map = stage.addChild(new DisplayObject());
  const [wolf, bear] = [addVictim(map, 300, 400), addVictim(map, 340, 400)];

  for (const damage of [1, 10, 100, 1000, 10_000]) {
    for (const victim of [wolf, bear]) showDamage(map, victim, damage, 'dealt');
    // Longer than the 130 ms pop-up, so the boxes have their full size when compared.
    runFor(150);
    expect(overlapsOf(numberBoxesOf(map))).toEqual([]);
  }
  // The last pair is already 150 ms old and passes its lifetime of 800 ms here.
  runFor(1000);

  expect(numberBoxesOf(map)).toEqual([]);
});

test("damage numbers don't cover the hero", () => {
  const map = stage.addChild(new DisplayObject());
  const heroArea = new Rectangle(290, 330, 80, 190);

  for (let i = 0; i < 8; i++) {
    // The upper edges lie at y = 420, within the hero's 330 to 520, so numbers have to move away.
    const wolf = addVictim(map, 280 + i * 10, 420);
    showDamage(map, wolf, 36, 'dealt', heroArea);
  }

  const boxes = numberBoxesOf(map);
  expect(boxes).toHaveLength(8);
  expect(boxes.filter((box) => box.intersects(heroArea))).toEqual([]);
});

test("damage numbers of a large crowd don't overlap, because some are left out", () => {
  const map = stage.addChild(new DisplayObject());
  // Only 20 different positions, 4 px apart, so 15 victims share each one.
  const crowd = Array.from({ length: 300 }, (_, i) => addVictim(map, 300 + (i % 20) * 4, 400));

  for (const victim of crowd) showDamage(map, victim, 12, 'dealt');
  runFor(200);

  const boxes = numberBoxesOf(map);
  expect(boxes.length).toBeGreaterThan(10);
  expect(overlapsOf(boxes)).toEqual([]);

  // In a crowd, each target has only one number.
  for (let i = 0; i < 3; i++) showDamage(map, crowd.at(-1)!, 12, 'dealt');
  // The last victim's number was added last, so it is still there, and each call removes it before
  // adding another.
  expect(numberBoxesOf(map).length).toBeLessThanOrEqual(boxes.length);
});

test('new damage numbers can appear after all objects on the map were disposed', () => {
  const map = stage.addChild(new DisplayObject());
  showDamage(map, addVictim(map, 0, 0), 12, 'dealt');
  // This disposes the group too, so the next call has to create a new one.
  map.disposeChildren();

  showDamage(map, addVictim(map, 0, 0), 1, 'lost');

  expect(numberBoxesOf(map)).toHaveLength(1);
});
