import type { Art, Color, PartSource } from '#kit';
import { artAt, darker, disc, lettering, lighter, line, mix, moved, path, picture, shape } from '#kit';

// Stone circles on the ground, and the symbols drawn on them.

/** Height of a circle on the ground as a share of its width. */
const FLATTENING = 0.62;

/** Marks a place where something happens. */
export const stoneCircle = (x: number, y: number, r: number, color: Color): PartSource[] => {
  const disk = (scale: number, fillColor: Color): PartSource =>
    shape('ellipse', {
      x: x - r * scale,
      y: y - r * scale * FLATTENING,
      width: r * scale * 2,
      height: r * scale * 2 * FLATTENING,
      color: fillColor,
    });
  return [
    disk(1.06, darker(color, 0.3)),
    disk(1, color),
    disk(0.82, lighter(color, 0.22)),
    disk(0.76, color),
  ];
};

/**
 * The eight trigrams in their traditional order. Each bit is a bar, unbroken if it is 1; the lowest bit is the
 * innermost bar.
 */
const trigrams = [0b111, 0b110, 0b010, 0b100, 0b000, 0b001, 0b101, 0b011] as const;
const TRIGRAM_BAR = { length: 96, width: 15, spacing: 28 } as const;
const trigram = (bars: number, degrees: number, color: Color): Art => {
  const half = TRIGRAM_BAR.length / 2;
  const bar = (i: number) => {
    const y = (1 - i) * TRIGRAM_BAR.spacing;
    return bars & (1 << i) ? `M${-half} ${y} H${half}` : `M${-half} ${y} H-12 M12 ${y} H${half}`;
  };
  const barsArt = moved(0, 0, line(bar(0) + bar(1) + bar(2), color, TRIGRAM_BAR.width), degrees);
  return artAt(-70, -46, 140, 92, `<g transform="scale(1 ${FLATTENING})">${barsArt}</g>`);
};

/** The eight trigrams around the center of a stone circle. */
export const trigramRing = (x: number, y: number, r: number, color: Color): PartSource[] =>
  trigrams.map((bars, i) => {
    const angle = (i * Math.PI) / 4;
    return picture(trigram(bars, i * 45, lighter(color, 0.3)), {
      x: x + Math.sin(angle) * r * 0.56,
      y: y - Math.cos(angle) * r * 0.56 * FLATTENING,
    });
  });

/** A large character painted on a stone circle of this colour. */
export const groundLettering = (word: string, color: Color): Art =>
  artAt(-150, -100, 300, 200, lettering(0, 62, 170, word, mix(color, '#ffffff', 0.4)));

const YIN_COLOR = '#6a4a3c';
export const yinYang: Art = artAt(
  -90,
  -60,
  180,
  120,
  `<g transform="scale(1 ${FLATTENING})">${
    disc(0, 0, 84, '#f3e6cc') +
    path('M0 -84 A84 84 0 0 1 0 84 A42 42 0 0 1 0 0 A42 42 0 0 0 0 -84z', YIN_COLOR) +
    disc(0, -42, 12, YIN_COLOR) +
    disc(0, 42, 12, '#f3e6cc')
  }</g>`,
);
