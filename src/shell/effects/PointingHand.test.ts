/*
 * Checks that a hand hides together with a parent of its target, although the target's own flags
 * stay unchanged.
 */
import { expect, test } from 'vitest';
import { DisplayObject, runStep, stage } from '#engine';
import { PointingHand } from './PointingHand.ts';

test.each<{ name: string; hide: (panel: DisplayObject) => void }>([
  { name: 'on a page that is not selected', hide: (panel) => (panel.renderable = false) },
  { name: 'invisible', hide: (panel) => (panel.visible = false) },
])('the hand disappears when the panel with its target is $name', ({ hide }) => {
  const panel = stage.addChild(new DisplayObject());
  const button = panel.addChild(new DisplayObject());
  const hand = stage.addChild(new DisplayObject());
  hand.addScript(new PointingHand(() => button));
  expect(hand.visible).toBe(true);

  hide(panel);
  // The hand looks at its target again only in `update`, so hiding the panel has no effect before
  // this step.
  runStep();

  expect(hand.visible).toBe(false);
});
