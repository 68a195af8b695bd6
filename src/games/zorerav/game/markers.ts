/**
 * What a thing in a level is, by the words in its name: "fire12" burns. Where a name has several, the first one here
 * counts; whatever has none is only seen.
 */
const MARKERS = ['player', 'block', 'fire', 'man', 'ren', 'boss', 'redP', 'end', 'save'] as const;
type Marker = (typeof MARKERS)[number];

export const markerOf = (name: string): Marker | undefined => MARKERS.find((word) => name.includes(word));

/** Throws the player back. */
export const isHazard = (name: string): boolean => name.includes('fire') || name.includes('man');

/** Must be jumped over. */
export const isObstacle = (name: string): boolean => /block|fire|man|redP|save/.test(name);
