/** Events of the card battle alone. */
export class CardEvents {
  /** The hero has reached a way out; the save tells where it leads. */
  static readonly MVC_IN_MAP = 'MVC_IN_MAP';
  static readonly MVC_UP_LEVEL = 'MVC_UP_LEVEL';
  /** A card was earned by a video. */
  static readonly MVC_VIDEO_CARD = 'MVC_VIDEO_CARD';
}
