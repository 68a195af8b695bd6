import type { Art } from '../Art.ts';
import { artAt } from '../Art.ts';
import type { Color } from '../color.ts';
import { darker, faded, lighter } from '../color.ts';
import { radialGradient } from '../paint.ts';
import { disc, fineline, line, outlined, path, starPath, stroke, times } from '../shapes.ts';

// The origin of each effect is the point where it happens, for example where a hit lands.

const centredArt = (size: number, svg: string): Art => artAt(-size / 2, -size / 2, size, size, svg);

/** Returns the path of a star with eight points. Every other point is a little shorter. */
function spikyStarPath(outerRadius: number, innerRadius: number): string {
  const count = 8;
  const points = Array.from({ length: count * 2 }, (_, i) => {
    const radius = i % 2 ? innerRadius : i % 4 ? outerRadius * 0.78 : outerRadius;
    const angle = (i * Math.PI) / count - Math.PI / 2;
    return `${(Math.cos(angle) * radius).toFixed(1)} ${(Math.sin(angle) * radius).toFixed(1)}`;
  });
  return `M${points.join('L')}z`;
}

/** The flash when a hit lands. */
export function hitStar(size = 120, color: Color = '#ffb52e'): Art {
  const r = size / 2 - 5;
  return centredArt(
    size,
    path(spikyStarPath(r, r * 0.52), darker(color, 0.3), stroke(darker(color, 0.3), 5)) +
      path(spikyStarPath(r * 0.94, r * 0.5), color) +
      path(spikyStarPath(r * 0.7, r * 0.36), lighter(color, 0.6)) +
      path(spikyStarPath(r * 0.44, r * 0.24), '#ffffff'),
  );
}

/** The trail of a blade or a kick, curved to the right. */
export function slashArc(size = 180, color: Color = '#58c8ff'): Art {
  const r = size / 2 - 2;
  /** Returns the path of a crescent. The bends say how far right its two curves reach, as fractions of `r`. */
  const crescentPath = (outerBend: number, innerBend: number, heightShare: number) =>
    `M${-r * 0.5} ${-r * heightShare} Q${r * (outerBend * 2 + 0.5)} 0 ${-r * 0.5} ${r * heightShare} Q${r * (innerBend * 2 + 0.5)} 0 ${-r * 0.5} ${-r * heightShare}z`;
  return centredArt(
    size,
    path(crescentPath(0.9, 0.3, 1), faded(color, 0.35)) +
      path(crescentPath(0.82, 0.42, 0.94), color) +
      path(crescentPath(0.78, 0.56, 0.86), lighter(color, 0.55)) +
      path(crescentPath(0.74, 0.64, 0.78), '#ffffff'),
  );
}

/** The flash at the muzzle of a gun that points right. */
export function muzzleFlash(size = 90, color: Color = '#ffb52e'): Art {
  const s = size;
  return artAt(
    -s * 0.14,
    -s * 0.4,
    s * 1.14,
    s * 0.8,
    path(
      `M0 ${-s * 0.07} L${s * 0.3} ${-s * 0.36} L${s * 0.36} ${-s * 0.14} L${s * 0.96} 0 L${s * 0.36} ${s * 0.14} L${s * 0.3} ${s * 0.36} L0 ${s * 0.07}z`,
      darker(color, 0.1),
      stroke(darker(color, 0.1), 5),
    ) +
      path(
        `M0 ${-s * 0.05} L${s * 0.27} ${-s * 0.24} L${s * 0.32} ${-s * 0.1} L${s * 0.8} 0 L${s * 0.32} ${s * 0.1} L${s * 0.27} ${s * 0.24} L0 ${s * 0.05}z`,
        lighter(color, 0.5),
      ) +
      path(`M0 ${-s * 0.04} L${s * 0.5} 0 L0 ${s * 0.04}z`, '#ffffff', stroke('#ffffff', 5)),
  );
}

/** A sparkle with four points, for treasure, new items or trails. */
export function spark(size = 40, color: Color = '#fff1a8'): Art {
  const r = size / 2;
  const twinklePath = (radius: number) =>
    `M0 ${-radius} Q${radius * 0.12} ${-radius * 0.12} ${radius} 0 Q${radius * 0.12} ${radius * 0.12} 0 ${radius} Q${-radius * 0.12} ${radius * 0.12} ${-radius} 0 Q${-radius * 0.12} ${-radius * 0.12} 0 ${-radius}z`;
  return centredArt(
    size,
    disc(0, 0, r * 0.8, radialGradient(faded(color, 0.7), faded(color, 0))) +
      path(twinklePath(r), color) +
      path(twinklePath(r * 0.55), '#ffffff'),
  );
}

/** A bullet that flies right, with its trail. */
export function bullet(length = 56, color: Color = '#ffd65c'): Art {
  return artAt(
    -length,
    -9,
    length + 10,
    18,
    path(`M${-length} 0 L-8 -7 A7.5 7.5 0 0 1 -8 7z`, faded(color, 0.6)) +
      path(`M${-length * 0.6} 0 L-6 -4.5 A5 5 0 0 1 -6 4.5z`, '#ffffff') +
      disc(0, 0, 7, color) +
      disc(1, -1, 3.6, '#ffffff'),
  );
}

/** A ball of fire, ice, poison or magic, depending on its colour. */
export function energyBall(size = 64, color: Color = '#58b7ff'): Art {
  const r = size / 2;
  return centredArt(
    size,
    disc(0, 0, r, radialGradient(faded(color, 1), faded(color, 0.55), faded(color, 0))) +
      disc(0, 0, r * 0.62, color) +
      disc(-r * 0.06, -r * 0.08, r * 0.44, lighter(color, 0.5)) +
      disc(-r * 0.12, -r * 0.16, r * 0.24, '#ffffff') +
      line(
        `M${-r * 0.74} ${r * 0.2} A${r * 0.78} ${r * 0.78} 0 0 0 ${r * 0.3} ${r * 0.72} M${r * 0.74} ${-r * 0.2} A${r * 0.78} ${r * 0.78} 0 0 0 ${-r * 0.3} ${-r * 0.72}`,
        lighter(color, 0.6),
        r * 0.09,
        0.9,
      ),
  );
}

/** An arrow that points down at the player's next target. */
export function arrowMarker(color: Color = '#ffc83d', size = 56): Art {
  const scale = size / 56;
  return artAt(
    -size / 2,
    -size - 2,
    size,
    size + 4,
    `<g transform="scale(${scale})">${
      path('M-11 -52 H11 V-30 H23 L0 -4 L-23 -30 H-11z', darker(color, 0.2), outlined) +
      path('M-9 -50 H9 V-28 H18 L0 -10 L-18 -28 H-9z', color) +
      line('M-4 -45 V-31', '#ffffff', 5, 0.85)
    }</g>`,
  );
}

/** A ring on the ground around a selected target. */
export function targetRing(color: Color = '#ff5a4d', size = 120): Art {
  const [rx, ry] = [size / 2 - 4, size * 0.17];
  return artAt(
    -size / 2,
    -size * 0.22,
    size,
    size * 0.44,
    `<ellipse rx="${rx}" ry="${ry}" fill="${faded(color, 0.2)}" stroke="${color}" stroke-width="5"/><ellipse rx="${rx - 10}" ry="${ry - 5}" fill="none" stroke="#ffffff" stroke-opacity=".7" stroke-width="2.5" stroke-dasharray="16 10"/>`,
  );
}

/** Small crosses that rise from a character who is healed. */
export function healingCrosses(color: Color = '#6be36b'): Art {
  const drawCross = (x: number, y: number, unit: number) =>
    path(
      `M${x - unit} ${y - 3 * unit} h${2 * unit} v${2 * unit} h${2 * unit} v${2 * unit} h${-2 * unit} v${2 * unit} h${-2 * unit} v${-2 * unit} h${-2 * unit} v${-2 * unit} h${2 * unit}z`,
      color,
      stroke(darker(color, 0.35), 3),
    );
  return centredArt(100, drawCross(-22, 14, 5) + drawCross(20, -4, 6.5) + drawCross(-10, -26, 4));
}

/** Stars that circle above the head of a stunned character. */
export function dizzyStars(color: Color = '#ffd65c'): Art {
  const drawStar = (x: number, y: number, r: number) => path(starPath(x, y, r, 0.5), color, fineline);
  return artAt(
    -50,
    -24,
    100,
    48,
    `<ellipse rx="38" ry="12" fill="none" stroke="#ffffff" stroke-opacity=".75" stroke-width="4"/>${times(3, (i) => drawStar([-36, 4, 34][i]!, [-2, 11, -5][i]!, [10, 12, 10][i]!))}`,
  );
}
