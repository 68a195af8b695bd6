import { turned } from '../art/compose.ts';
import { arrowMarker } from '../art/effects/hits.ts';
import type { ComponentSource } from '../describe.ts';
import { component, picture } from '../describe.ts';
import { pingPong } from './motions.ts';

/**
 * An arrow beside a player on a map. It points to the right until code turns it towards the destination: a box or home.
 */
export const directionArrow = (name: string): ComponentSource =>
  component(name, 60, 60, {
    anchor: [0.5, 0.5],
    clickThrough: true,
    controllers: { to: ['box', 'home'] },
    parts: [
      picture(turned(-90, arrowMarker('#ffc83d', 60)), {
        name: 'arrow',
        x: 30,
        y: 30,
        anchor: [0.5, 0.5],
        pages: { to: { home: { art: turned(-90, arrowMarker('#45d98a', 60)) } } },
      }),
    ],
    transitions: { sway: pingPong('arrow', { x: 26 }, { x: 38 }, 380) },
  });
