/**
 * Parts of names that say what an object in a level is. For example, "fire12" is a fire. If a name contains several,
 * the first one in this list counts. Objects without any of them are scenery.
 */
const MARKERS = ['player', 'block', 'fire', 'man', 'ren', 'boss', 'redP', 'end', 'save'] as const;
type Marker = (typeof MARKERS)[number];

export const markerOf = (name: string): Marker | undefined => MARKERS.find((word) => name.includes(word));

/** Hazards knock the player back. */
export const isHazard = (name: string): boolean => name.includes('fire') || name.includes('man');

/** Obstacles have to be jumped over. */
export const isObstacle = (name: string): boolean => /block|fire|man|redP|save/.test(name);
