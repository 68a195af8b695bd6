import { expect, it } from 'vitest';
import type { ActionData } from '#animation';
import { Skeleton, SkeletonTemplate } from '#animation';
import { STEP_MS } from '#engine';
import type { Rig } from '#kit';
import { beast, person } from '#kit';
import catalogue from '../../src/kit/figures/catalogue.ts';
import { bakeMove } from './bake.ts';

const FIST_PX = 8;

/** Creates a figure without pictures that plays a move. */
function playMove(rig: Rig, name: string): { figure: Skeleton; action: ActionData } {
  const action = bakeMove(rig, name, rig.moves[name]!);
  const figure = new Skeleton(
    SkeletonTemplate.forData(
      {
        box: rig.box,
        bones: rig.bones,
        slots: [],
        skins: [],
        actions: [action],
        sheet: '',
        resolution: 1,
        pictures: {},
      },
      () => {
        throw new Error('Nothing is drawn here');
      },
    ),
  );
  return { figure, action };
}

const walkCases: [string, Rig, string][] = [
  ['a person', person(), 'nearFoot'],
  ['a tall person', person({ build: 'tall' }), 'farFoot'],
  ['a horse', beast('horse'), 'nearFrontFoot'],
];

it.each(walkCases)('the foot of %s does not slide on the ground while walking', (_who, rig, foot) => {
  const { figure, action } = playMove(rig, 'walk');

  const footPositions = Array.from({ length: Math.round(action.ms / STEP_MS) }, () => {
    figure.advance(STEP_MS);
    return figure.bonePosition(foot);
  });

  // The figure walks on the spot, so a foot on the ground must move backwards at a constant speed.
  const movements = movementsOnGround(footPositions);
  const minStepsOnGround = footPositions.length / 3;
  expect(movements.length).toBeGreaterThan(minStepsOnGround);
  const meanMovement = movements.reduce((sum, movement) => sum + movement, 0) / movements.length;
  expect(meanMovement).toBeLessThan(0);
  for (const movement of movements) {
    const slidePx = Math.abs(movement - meanMovement);
    expect(slidePx).toBeLessThan(0.7);
  }
});

/** Returns how far a foot moves to the right in each step during which it stays on the ground. */
function movementsOnGround(footPositions: readonly { readonly x: number; readonly y: number }[]): number[] {
  const groundY = Math.max(...footPositions.map(({ y }) => y));
  const isOnGround = ({ y }: { readonly y: number }) => groundY - y < 0.5;
  return footPositions.slice(1).flatMap((position, i) => {
    const previous = footPositions[i]!;
    return isOnGround(previous) && isOnGround(position) ? [position.x - previous.x] : [];
  });
}

/** Returns a point on the staff that a figure carries, at this distance from the hand that carries it. */
function pointOnStaff(figure: Skeleton, distance: number): { x: number; y: number } {
  const { x, y, angle } = figure.bonePosition('held');
  const radians = (angle * Math.PI) / 180;
  return { x: x + Math.cos(radians) * distance, y: y + Math.sin(radians) * distance };
}

it('the far hand also holds the staff during a staff attack', () => {
  const staffFighter = person({ carries: 'staff' });
  const { figure, action } = playMove(staffFighter, 'staff');
  const [_heldItem, gripDistance] = staffFighter.moves.staff!.grips!.farHand!;

  for (let ms = 0; ms < action.ms; ms += STEP_MS) {
    figure.advance(STEP_MS);

    const grip = pointOnStaff(figure, gripDistance);
    const farHand = figure.bonePosition('farHand');
    expect(Math.hypot(grip.x - farHand.x, grip.y - farHand.y)).toBeLessThan(FIST_PX);
  }
});

it('every move of a figure can be baked, and looped moves end in the pose in which they start', () => {
  for (const { path, rig } of catalogue) {
    for (const [name, move] of Object.entries(rig.moves)) {
      const action = bakeMove(rig, name, move);
      if (move.loops) expect(bonesThatJump(action), `${path} ${name}`).toEqual([]);
    }
  }
});

/** Returns the bones, and their properties, that visibly jump when an action starts again. */
function bonesThatJump({ bones }: ActionData): string[] {
  return Object.entries(bones).flatMap(([bone, track]) => {
    const jumpingProperties = Object.entries(track).filter(([property, values]) => {
      const allowedJump = property === 'rotation' ? 4 : 1.5;
      const isSmooth = Math.abs(values.at(-1)! - values[0]!) < allowedJump;
      return !isSmooth;
    });
    return jumpingProperties.map(([property]) => `${bone} ${property}`);
  });
}
