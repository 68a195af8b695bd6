import { expect, it } from 'vitest';
import type { ActionData } from '#animation';
import { Skeleton, SkeletonTemplate } from '#animation';
import { STEP_MS } from '#engine';
import type { Rig } from '#kit';
import { beast, person } from '#kit';
import catalogue from '../../src/kit/figures/catalogue.ts';
import { bake } from './bake.ts';

const FIST_PX = 8;

/** Creates a figure without pictures that plays a move. */
function play(rig: Rig, name: string): { figure: Skeleton; action: ActionData } {
  const action = bake(rig, name, rig.moves[name]!);
  const figure = new Skeleton(
    SkeletonTemplate.parse(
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

const walkers: [string, Rig, string][] = [
  ['a person', person(), 'nearFoot'],
  ['a tall person', person({ build: 'tall' }), 'farFoot'],
  ['a horse', beast('horse'), 'nearFrontFoot'],
];

it.each(walkers)('the foot of %s never slides over the ground on which it stands', (_who, rig, foot) => {
  const { figure, action } = play(rig, 'walk');
  const places = Array.from({ length: Math.round(action.ms / STEP_MS) }, () => {
    figure.advance(STEP_MS);
    return figure.bonePosition(foot);
  });
  const ground = Math.max(...places.map(({ y }) => y));
  const steps = places.flatMap(({ x, y }, i) => {
    const before = places[i - 1];
    return before && ground - y < 0.5 && ground - before.y < 0.5 ? [x - before.x] : [];
  });
  expect(steps.length).toBeGreaterThan(places.length / 3);
  const speed = steps.reduce((sum, step) => sum + step, 0) / steps.length;
  expect(speed).toBeLessThan(0);
  for (const step of steps) expect(Math.abs(step - speed)).toBeLessThan(0.7);
});

it('both hands keep hold of a staff while it strikes', () => {
  const { figure, action } = play(person({ carries: 'staff' }), 'staff');
  const [, x] = person().moves.staff!.holds!.farHand!;
  for (let ms = 0; ms < action.ms; ms += STEP_MS) {
    figure.advance(STEP_MS);
    const [staff, hand] = [figure.bonePosition('held'), figure.bonePosition('farHand')];
    const angle = (staff.angle * Math.PI) / 180;
    const apart = Math.hypot(staff.x + Math.cos(angle) * x - hand.x, staff.y + Math.sin(angle) * x - hand.y);
    expect(apart).toBeLessThan(FIST_PX);
  }
});

it('every body can do all its moves, and what loops ends where it began', () => {
  const rigs = new Map(catalogue.map(({ path, rig }) => [path, rig]));
  for (const [path, rig] of rigs) {
    for (const [name, move] of Object.entries(rig.moves)) {
      const { bones } = bake(rig, name, move);
      if (!move.loops) continue;
      for (const [bone, track] of Object.entries(bones)) {
        for (const [change, values] of Object.entries(track)) {
          const jump = Math.abs(values.at(-1)! - values[0]!);
          expect(jump, `${path} ${name} ${bone} ${change}`).toBeLessThan(change === 'rotation' ? 4 : 1.5);
        }
      }
    }
  }
});
