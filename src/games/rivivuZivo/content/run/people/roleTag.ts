import type { BasePartSource, Color, PartSource } from '#kit';
import { artAt, box, lettering, outlined, picture } from '#kit';

/** Colour and label of each player in the two-player mode. */
export const roleStyles = { first: ['#3aa0f0', '1P'], second: ['#ff7a3d', '2P'] } as const satisfies Record<
  string,
  readonly [Color, string]
>;

/** Pages of the controllers "roleIndex". */
export const rolePages = ['alone', 'first', 'second'] as const;

const tagArt = (color: Color, name: string) =>
  artAt(-24, -28, 48, 30, box(-21, -25, 42, 24, 12, color, outlined) + lettering(0, -6, 18, name, '#ffffff'));

/** Shows to which of two players something belongs. It is hidden in the single-player mode. */
export const roleTag = (options: BasePartSource): PartSource =>
  picture(tagArt(...roleStyles.first), {
    ...options,
    visibleOn: { roleIndex: ['first', 'second'] },
    pages: { roleIndex: { second: { art: tagArt(...roleStyles.second) } } },
  });
