/** The occasion for a native ad. */
export enum NativeAdType {
  /** During a game, and for ads at regular intervals. */
  Other = 0,
  Pause = 1,
  Result = 2,
}
