/*
 * Keeps a default coat for each kind of beast and lays a given look over it. A look that brings
 * its own colour is returned as it is, so it gets no default belly, collar or marks either.
 */
import type { BeastLook } from './beast.ts';
import type { BeastKind } from './beastProportions.ts';

/**
 * A key that a look sets to undefined still replaces the default here, because spreading copies
 * it.
 */
const naturalCoats: Readonly<Record<BeastKind, BeastLook>> = {
  dog: { color: '#d99a55', collarColor: '#e2493b' },
  wolf: { color: '#7f8fa3' },
  fox: { color: '#ee7b30', bellyColor: '#fff3e0' },
  cat: { color: '#f2a65a', marks: 'stripes' },
  rabbit: { color: '#f3ece4' },
  rat: { color: '#8d8796' },
  pig: { color: '#ffb3a8' },
  boar: { color: '#8a6a4f', marks: 'bristles' },
  sheep: { color: '#5a4a4a', bellyColor: '#fff8ea', marks: 'wool' },
  lion: { color: '#f0b04a' },
  tiger: { color: '#f59a3c', bellyColor: '#fff3e0', marks: 'stripes', markColor: '#4a2f28' },
  bear: { color: '#8a5a3c' },
  cow: { color: '#fdf8f0', bellyColor: '#ffc4b8', marks: 'patches', markColor: '#4a4048' },
  horse: { color: '#b5723f' },
  deer: { color: '#c98a4f', marks: 'spots', markColor: '#fff3e0' },
  elephant: { color: '#9fb0c4' },
};

/** Gives a beast the natural colours and markings of its kind, unless its look has a colour of its own. */
export const withNaturalCoat = (kind: BeastKind, look: BeastLook): BeastLook =>
  look.color ? look : { ...naturalCoats[kind], ...look };
