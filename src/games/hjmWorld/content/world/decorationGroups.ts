/*
 * Builds small meadow decorations as drawing strings and scatters them around a middle point to
 * make whole groups. The small functions each draw one thing at a given point, and drawGroup calls
 * one of them for every position, passing along the group's single random source. Placing and
 * drawing share that source, so adding or reordering a random call changes everything that comes
 * after it in the group. The finished groups are exported in two lists, one for places that roads
 * may cross and one for places they may not.
 */
import type { Art, Color } from '#kit';
import { artAt, Chance, darker, disc, faded, lighter, line, mix, oval, path, scaledAt, stroke } from '#kit';
import { wild } from '../palette.ts';

// Small decorations in the meadows. They have no dark outline, because outlined objects can be hit or are obstacles.

const { ground, stone, wood, leaf } = wild;
/**
 * The canvas of each group. Positions reach at most 104 to the side and 48 up or down, so the rest
 * of it is room for the size of the decorations themselves.
 */
const [WIDTH, HEIGHT] = [260, 150] as const;
const plantColor = darker(ground, 0.2);

/**
 * The point is the foot of the tuft. At size 1 its blades reach 24 above it, at size 1.5 they
 * reach 36.
 */
const grassTuft = (x: number, y: number, size: number) =>
  scaledAt(x, y, size, path('M-13 0 L-9 -17 L-4 -3 L1 -24 L6 -3 L11 -15 L14 0z', plantColor));
/**
 * Here the point is the middle of the bloom, and the stalk hangs 13 below it. That is why flower
 * groups put their grass 8 lower, to bring its foot closer to the ends of the stalks.
 */
const flower = (x: number, y: number, color: Color) =>
  line(`M${x} ${y} v13`, plantColor, 3.5) + disc(x, y, 8, color) + disc(x, y, 3.2, '#f2b23a');
const pebble = (x: number, y: number, r: number) =>
  oval(x, y + r * 0.3, r * 1.1, r * 0.62, faded('#2a4a1c', 0.24)) +
  path(
    `M${x - r} ${y} Q${x - r * 0.8} ${y - r} ${x - r * 0.1} ${y - r * 0.9} Q${x + r} ${y - r * 0.7} ${x + r} ${y} Q${x} ${y + r * 0.5} ${x - r} ${y}z`,
    darker(stone, 0.04),
  ) +
  path(
    `M${x - r * 0.8} ${y - r * 0.2} Q${x - r * 0.6} ${y - r * 0.8} ${x} ${y - r * 0.8} Q${x + r * 0.2} ${y - r * 0.4} ${x - r * 0.8} ${y - r * 0.2}z`,
    lighter(stone, 0.4),
  );

/** A low shrub with berries. */
const shrub = (x: number, y: number, random: Chance) => {
  const r = random.between(15, 24);
  const green = mix(leaf, ground, random.between(0.1, 0.45));
  // The middle berry sits higher than its neighbours. With r = 20 they are at -10, 2 and 12
  // across, and 10, 20 and 10 above the foot.
  const berries = [-0.5, 0.1, 0.6].map((side, i) =>
    disc(x + side * r, y - r * (i === 1 ? 1 : 0.5), 3.4, '#f0607a'),
  );
  // Later shapes cover earlier ones: the shadow, the two darker side balls, the main ball, its
  // highlight, and the berries on top.
  return (
    oval(x, y + 4, r * 1.7, r * 0.5, faded('#2a4a1c', 0.26)) +
    disc(x - r * 0.8, y - r * 0.35, r * 0.72, darker(green, 0.1)) +
    disc(x + r * 0.8, y - r * 0.35, r * 0.72, darker(green, 0.1)) +
    disc(x, y - r * 0.7, r, green) +
    disc(x - r * 0.3, y - r, r * 0.45, lighter(green, 0.2)) +
    berries.join('')
  );
};

type DrawDecoration = (x: number, y: number, random: Chance) => string;

/** Scatters decorations around the middle. Those in front are drawn last. */
function drawGroup(seed: number, count: number, draw: DrawDecoration, background = ''): Art {
  const random = new Chance(seed);
  // All positions are worked out before anything is drawn, then sorted from back to front, so the
  // drawing functions get their random values in sorted order.
  const positions = Array.from({ length: count }, (_, i) => {
    // A turn of 2.4 radians is close to the golden angle, so neighbours in the list don't line up
    // in spokes. The random part breaks up the regular spiral.
    const angle = i * 2.4 + random.next();
    // The square root spreads the points evenly over the area instead of crowding them in the
    // middle. With 17 decorations the distance runs from about 0.15 to 0.98, so it stays below 1.
    const distance = Math.sqrt((i + 0.4) / count);
    return [
      Math.round(Math.cos(angle) * distance * 104),
      Math.round(Math.sin(angle) * distance * 48),
    ] as const;
  }).sort((a, b) => a[1] - b[1]);
  return artAt(
    -WIDTH / 2,
    -HEIGHT / 2 - 12,
    WIDTH,
    HEIGHT,
    background + positions.map(([x, y]) => draw(x, y, random)).join(''),
  );
}

/**
 * The smaller oval lies on the larger one, so the middle gets darker and the edge looks soft.
 */
const groundShade =
  oval(0, 0, 124, 58, faded(darker(ground, 0.24), 0.3)) +
  oval(0, 0, 100, 44, faded(darker(ground, 0.24), 0.3));

const flowerGroup = (seed: number, colors: readonly Color[]): Art =>
  drawGroup(
    seed,
    17,
    (x, y, random) =>
      random.next() < 0.32
        ? grassTuft(x, y + 8, random.between(0.8, 1.2))
        : flower(x, y, random.pick(colors)),
    groundShade,
  );

/** An old tree trunk with moss on it. */
const fallenTrunk = ((): string => {
  const bark = darker(wood, 0.06);
  // This is drawn as a background, so the tufts come over it. Those behind move up by 16 and keep
  // their feet above its upper edge, while those in front move down by 26 and their tips overlap
  // its lower part.
  return (
    oval(0, 16, 92, 16, faded('#2a4a1c', 0.28)) +
    path('M-78 -14 Q-84 2 -76 16 H70 Q82 2 72 -14z', darker(bark, 0.12)) +
    line('M-60 -4 h46 M-20 7 h60 M18 -4 h30', darker(bark, 0.3), 3.5) +
    path(
      'M-50 -15 Q-30 -24 -8 -15 Q6 -22 28 -14 Q20 -2 2 -6 Q-14 2 -26 -5 Q-44 0 -50 -15z',
      mix(leaf, ground, 0.4),
    ) +
    oval(72, 1, 10, 15, lighter(bark, 0.32)) +
    oval(72, 1, 5, 8, 'none', stroke(darker(bark, 0.1), 2.5))
  );
})();

/** Roads can cross these groups. */
export const flowerGroups: readonly Art[] = [
  flowerGroup(1, ['#ffffff', '#ffe27a']),
  flowerGroup(5, ['#b9a4f2', '#ffffff']),
  drawGroup(4, 15, (x, y, random) => grassTuft(x, y + 8, random.between(1, 1.5)), groundShade),
];

/** These groups are never on roads. */
export const decorationGroups: readonly Art[] = [
  drawGroup(9, 7, shrub, groundShade),
  drawGroup(2, 8, (x, y, random) =>
    random.next() < 0.5 ? pebble(x, y, random.between(10, 24)) : grassTuft(x, y, 1.1),
  ),
  drawGroup(6, 6, (x, y) => grassTuft(x * 1.1, y + (y < 0 ? -16 : 26), 1.1), fallenTrunk),
];
