import type { Color } from './color.ts';
import { darker, lighter } from './color.ts';
import { disc, line, OUTLINE, OUTLINE_WIDTH } from './shapes.ts';
import { tenth } from './tenth.ts';

/** One of the round parts of a crown, a bush, a cloud or a puff. */
export type Round = readonly [x: number, y: number, r: number];

interface BillowLook {
  /** Width of the outline around all parts together; none for what is far away. */
  readonly line?: number;
  readonly shade?: Color;
  readonly light?: Color;
}

/** Round parts grown into one body: lit from above, with its darker twin below. */
export function billow(rounds: readonly Round[], color: Color, look: BillowLook = {}): string {
  const { line: rim = OUTLINE_WIDTH, shade = darker(color, 0.2), light = lighter(color, 0.26) } = look;
  const layer = (share: number, grow: number, lift: number, fill: Color) =>
    rounds.map(([x, y, r]) => disc(x, tenth(y - r * lift), tenth(r * share + grow), fill)).join('');
  const streak = ([x, y, r]: Round) => {
    const [far, near, reach] = [tenth(x - r * 0.56), tenth(x - r * 0.1), tenth(r * 0.62)];
    return line(
      `M${far} ${tenth(y - r * 0.28)} A${reach} ${reach} 0 0 1 ${near} ${tenth(y - r * 0.64)}`,
      light,
      tenth(r * 0.17),
    );
  };
  return (
    (rim ? layer(1, rim / 2 + 1, 0, OUTLINE) : '') +
    layer(1, rim ? 1 - rim / 2 : 0, 0, shade) +
    layer(0.82, 0, 0.12, color) +
    rounds.map(streak).join('')
  );
}
