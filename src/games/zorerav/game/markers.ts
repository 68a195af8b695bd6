/**
 * Words in names that say what an object in a level is. For example, "fire12" is a fire. If a name contains several of
 * these words, the first one in the list counts. Objects without any of them are scenery.
 */
const MARKERS = [
  'player',
  'block', // ground, rocks, planks and invisible walls
  'fire',
  'man', // walkers
  'ren', // people to rescue
  'boss', // hunters
  'redP', // posts where walkers turn back
  'end', // the goal
  'save', // checkpoints
] as const;
type Marker = (typeof MARKERS)[number];

export const levelMarkerOf = (name: string): Marker | undefined =>
  MARKERS.find((word) => name.includes(word));

/** Hazards knock the player back. */
export const isHazard = (name: string): boolean => name.includes('fire') || name.includes('man');

/** Obstacles have to be jumped over. */
export const isObstacle = (name: string): boolean => /block|fire|man|redP|save/.test(name);
