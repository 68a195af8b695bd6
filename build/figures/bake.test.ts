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
  const groundY = Math.max(...footPositions.map(({ y }) => y));
  const footMovements = footPositions.flatMap(({ x, y }, i) => {
    const previous = footPositions[i - 1];
    return previous && groundY - y < 0.5 && groundY - previous.y < 0.5 ? [x - previous.x] : [];
  });
  expect(footMovements.length).toBeGreaterThan(footPositions.length / 3);
  const meanMovement = footMovements.reduce((sum, movement) => sum + movement, 0) / footMovements.length;
  expect(meanMovement).toBeLessThan(0);
  for (const movement of footMovements) expect(Math.abs(movement - meanMovement)).toBeLessThan(0.7);
});

it('both hands hold the staff during a staff attack', () => {
  const { figure, action } = playMove(person({ carries: 'staff' }), 'staff');
  const [, x] = person().moves.staff!.holds!.farHand!;
  for (let ms = 0; ms < action.ms; ms += STEP_MS) {
    figure.advance(STEP_MS);
    const [staff, hand] = [figure.bonePosition('held'), figure.bonePosition('farHand')];
    const angle = (staff.angle * Math.PI) / 180;
    const distance = Math.hypot(
      staff.x + Math.cos(angle) * x - hand.x,
      staff.y + Math.sin(angle) * x - hand.y,
    );
    expect(distance).toBeLessThan(FIST_PX);
  }
});

it('looped moves of all bodies end in their first pose', () => {
  const rigs = new Map(catalogue.map(({ path, rig }) => [path, rig]));
  for (const [path, rig] of rigs) {
    for (const [name, move] of Object.entries(rig.moves)) {
      const { bones } = bakeMove(rig, name, move);
      if (!move.loops) continue;
      for (const [bone, boneTrack] of Object.entries(bones)) {
        for (const [change, values] of Object.entries(boneTrack)) {
          const difference = Math.abs(values.at(-1)! - values[0]!);
          expect(difference, `${path} ${name} ${bone} ${change}`).toBeLessThan(
            change === 'rotation' ? 4 : 1.5,
          );
        }
      }
    }
  }
});
