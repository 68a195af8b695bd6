/** Names of the player's animations in the files of a figure. */
export interface AnimationNames {
  readonly Idle: string;
  readonly Move: string;
  readonly Jump: string;
  /** Hitting the ground after being knocked back. */
  readonly Fall: string;
  /** Not used. */
  readonly FallDown0: string;
  /** Flying through the air after being knocked back. */
  readonly FallDown1: string;
}

/** The settings in which the two platformers, Zorerav and ZoreravMeat, differ. */
export interface PlatformerConfig {
  readonly packageName: 'Zorerav' | 'GameZoreravMeat';
  /** Sent when the jump button is pressed or released, with `[isPressed]`. */
  readonly jumpEvent: string;
  readonly animations: AnimationNames;
  readonly figures: {
    /** The player. */
    readonly body: string;
    readonly dizziness: string;
    /** A flash where the player is hit. */
    readonly burst: string;
    readonly walker: string;
    readonly hunter: string;
  };
  /** Scale of the player's figure. */
  readonly playerFigureScale: number;
  /** Paths in the sound folder. */
  readonly sounds: Readonly<Record<'jump' | 'hit' | 'boss' | 'music', string>>;
}
