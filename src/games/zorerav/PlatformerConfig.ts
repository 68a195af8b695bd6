/** The names under which a body has its movements. */
export interface AnimationNames {
  readonly Idle: string;
  readonly Move: string;
  readonly Jump: string;
  /** Hitting the ground after a throw. */
  readonly Fall: string;
  readonly FallDown0: string;
  /** Flying through the air, thrown by something. */
  readonly FallDown1: string;
}

/** What makes one of the two games another one than its twin. */
export interface PlatformerConfig {
  readonly packageName: 'Zorerav' | 'GameZoreravMeat';
  /** [pressed] */
  readonly jumpEvent: string;
  readonly animations: AnimationNames;
  readonly figures: {
    readonly body: string;
    readonly dizziness: string;
    readonly burst: string;
    readonly walker: string;
    readonly hunter: string;
  };
  /** How large the body is shown. */
  readonly bodyScale: number;
  /** By name below the sound folder. */
  readonly sounds: Readonly<Record<'jump' | 'hit' | 'boss' | 'music', string>>;
}
