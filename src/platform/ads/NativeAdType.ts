/** Where in the game a native ad is asked for. */
export enum NativeAdType {
  /** In a game, and wherever native ads loop. */
  Other = 0,
  Pause = 1,
  Result = 2,
}
