/** Distance that the player walks per step, px. */
export const DIVAZAVE_PLAYER_STEP = 3;

/** Distance that the hook sinks per step, px. */
export const HOOK_SPEED = 5;

export const METRES_PER_LINE_PIECE = 5;

/** Bait for the first, second and third video of a day; -1 is unlimited. */
export const DIVAZAVE_BAIT_PACKS: readonly number[] = [10, 20, -1];

/** Direction in which the two arrow buttons steer the player on deck or the hook. */
export const DivaZaveDirection = { None: 0, Left: 1, Right: 2 } as const;
export type DivaZaveDirection = (typeof DivaZaveDirection)[keyof typeof DivaZaveDirection];

/** Share of the camera's movement that the background layers of the water follow, so that they look far away. */
export const PARALLAX_SHARES = { far: 0.66, near: 0.36 } as const;
