import { fighter } from './figures/fighter.ts';
import { foes } from './figures/foes.ts';

export default [fighter, ...foes];
