/*
 * Builds one figure per entry of `roles`; `role1` alone gets a child's body, while the five
 * actions are common to all.
 */
import { figures, person } from '#kit';
import { roles } from './roles.ts';

const figureActions = { daiji: 'wait', yidong: 'walk', paogan: 'cast', shougan: 'reel', huanhu: 'cheer' };

export default Object.entries(roles).map(([name, { look }]) =>
  figures({
    path: `Fish/${name}`,
    body: person({ build: name === 'role1' ? 'child' : undefined, carries: 'tool' }),
    skins: { plain: look },
    actions: figureActions,
    scale: 0.8,
  }),
);
