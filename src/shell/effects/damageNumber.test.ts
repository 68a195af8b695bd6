import { expect, test } from 'vitest';
import { DisplayObject, Rectangle, runFor, stage } from '#engine';
import { showDamage } from './damageNumber.ts';

function addVictim(layer: DisplayObject, x: number, y: number): DisplayObject {
  const victim = layer.addChild(new DisplayObject());
  victim.setSize(60, 80);
  return victim.moveTo(x, y);
}

/** The areas of all visible numbers. */
function numberBoxesOf(layer: DisplayObject) {
  return layer.children.at(-1)!.children.map((number) => number.boundsInParent());
}

test('damage numbers start above their targets and never overlap', () => {
  const map = stage.addChild(new DisplayObject());
  const [wolf, bear] = [addVictim(map, 300, 400), addVictim(map, 340, 400)];
  showDamage(map, wolf, 5, 'dealt');
  const [first] = numberBoxesOf(map);
  expect([first!.x + first!.width / 2, first!.bottom < 400]).toEqual([330, true]);

  for (let i = 0; i < 5; i++) {
    for (const victim of [wolf, bear]) showDamage(map, victim, 10 ** i, 'dealt');
    runFor(150);
    const boxes = numberBoxesOf(map);
    for (const [j, box] of boxes.entries())
      expect(boxes.slice(j + 1).filter((other) => other.intersects(box))).toEqual([]);
  }
  runFor(1000);
  expect(numberBoxesOf(map)).toEqual([]);
});

test('a damage number can start at a position', () => {
  const map = stage.addChild(new DisplayObject());
  showDamage(map, { x: 300, y: 200 }, 5, 'dealt');
  const [box] = numberBoxesOf(map);
  expect([box!.x + box!.width / 2, box!.bottom < 200, box!.bottom > 180]).toEqual([300, true, true]);
});

test("damage numbers don't cover the area to keep clear", () => {
  const map = stage.addChild(new DisplayObject());
  const hero = { x: 290, y: 330, width: 80, height: 190 };
  for (let i = 0; i < 8; i++) showDamage(map, addVictim(map, 280 + i * 10, 420), 36, 'dealt', hero);
  const boxes = numberBoxesOf(map);
  expect(boxes).toHaveLength(8);
  const { x, y, width, height } = hero;
  expect(boxes.filter((box) => box.intersects(new Rectangle(x, y, width, height)))).toEqual([]);
});

test("damage numbers of a large crowd don't overlap", () => {
  const map = stage.addChild(new DisplayObject());
  const crowd = Array.from({ length: 300 }, (_, i) => addVictim(map, 300 + (i % 20) * 4, 400));
  for (const victim of crowd) showDamage(map, victim, 12, 'dealt');
  runFor(200);
  const boxes = numberBoxesOf(map);
  expect(boxes.length).toBeGreaterThan(10);
  for (let i = 0; i < 3; i++) showDamage(map, crowd.at(-1)!, 12, 'dealt');
  expect(numberBoxesOf(map).length).toBeLessThanOrEqual(boxes.length);
  expect(boxes.some((box, i) => boxes.slice(i + 1).some((other) => other.intersects(box)))).toBe(false);
  map.disposeChildren();
  showDamage(map, addVictim(map, 0, 0), 1, 'lost');
  expect(numberBoxesOf(map)).toHaveLength(1);
});
