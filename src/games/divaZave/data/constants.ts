/** How far the player walks on deck in a step, px. */
export const DIVAZAVE_PLAYER_STEP = 3;

/** How far the hook sinks in a step, px. */
export const HOOK_SPEED = 5;

/** Bait for the first, second and third video of a day; -1 is bait without end. */
export const DIVAZAVE_BAIT_PACKS: readonly number[] = [10, 20, -1];

/** Where the two buttons at the thumbs lead, the player on deck or the hook. */
export const DivaZaveDirection = { None: 0, Left: 1, Right: 2 } as const;
export type DivaZaveDirection = (typeof DivaZaveDirection)[keyof typeof DivaZaveDirection];

/** What lies far behind in the water goes along with the camera for these shares of its way, and so seems far. */
export const PARALLAX_SHARES = { far: 0.66, near: 0.36 } as const;
