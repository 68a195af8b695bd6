import type { BasePartSource, Color, PartSource } from '#kit';
import { artAt, box, lettering, outlined, picture } from '#kit';

/** Where two play, each has a colour and a name. */
export const roleStyles = { first: ['#3aa0f0', '1P'], second: ['#ff7a3d', '2P'] } as const satisfies Record<
  string,
  readonly [Color, string]
>;

/** The controller "roleIndex" of all that belongs to one of them. */
export const rolePages = ['alone', 'first', 'second'] as const;

const tagArt = (color: Color, name: string) =>
  artAt(-24, -28, 48, 30, box(-21, -25, 42, 24, 12, color, outlined) + lettering(0, -6, 18, name, '#ffffff'));

/** Says whose it is; whoever plays alone needs none. */
export const roleTag = (options: BasePartSource): PartSource =>
  picture(tagArt(...roleStyles.first), {
    ...options,
    visibleOn: { roleIndex: ['first', 'second'] },
    pages: { roleIndex: { second: { art: tagArt(...roleStyles.second) } } },
  });
