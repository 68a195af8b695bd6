import type { Art, PartSource } from '#kit';
import {
  art,
  faded,
  line,
  path,
  picture,
  scaled,
  scaledAt,
  seaweed,
  silhouette,
  times,
  verticalGradient,
} from '#kit';
import { SCENE_WIDTH, SCREEN_HEIGHT, SEA_FLOOR_Y } from './sceneLayout.ts';
import { blendedIntoWater } from './waterColors.ts';

const [REEF_WIDTH, REEF_HEIGHT] = [320, 300];

/** Reefs fade out towards their foot. */
const reefLightGradient = verticalGradient('#ffffff', '#ffffff', faded('#ffffff', 0.7), faded('#ffffff', 0));
const reefShadeGradient = verticalGradient('#dde6ef', '#dde6ef', faded('#dde6ef', 0.5), faded('#dde6ef', 0));
/** Places the white silhouette of a plant on a reef. */
const drawPlant = (plant: Art, x: number, y: number, plantScale: number) =>
  scaledAt(x, y, plantScale, silhouette('#ffffff', plant).svg);

/** Draws a white coral on a reef. `x` and `y` are the position of its foot. */
const drawCoral = (x: number, y: number, coralScale: number) =>
  scaledAt(
    x,
    y,
    coralScale,
    line(
      'M0 6 V-70 M0 -14 Q-24 -18 -26 -44 M0 -26 Q20 -30 24 -58 M-24 -34 Q-38 -40 -40 -54 M22 -40 Q36 -42 40 -58',
      '#ffffff',
      15,
    ),
  );

/** White silhouettes that are tinted later. They fade out at the bottom. */
const fullSizeForms: readonly Art[] = [
  // A wide reef with terraces
  art(
    REEF_WIDTH,
    REEF_HEIGHT,
    drawCoral(92, 102, 0.8) +
      drawPlant(seaweed('#ffffff', 4), 206, 76, 0.62) +
      drawCoral(268, 146, 0.5) +
      path(
        'M4 300 L16 216 L42 196 L54 122 L84 98 L140 104 L164 74 L226 70 L248 138 L292 146 L300 220 L316 300z',
        reefLightGradient,
      ) +
      path('M226 70 L248 138 L292 146 L300 220 L316 300 H214 L224 210 L196 150z', reefShadeGradient),
  ),
  // Two pointed rocks and an arch between them
  art(
    REEF_WIDTH,
    REEF_HEIGHT,
    drawPlant(seaweed('#ffffff', 1), 92, 44, 0.4) +
      path(
        'M30 300 L52 190 L60 76 L84 38 L112 48 L126 112 Q176 92 210 128 L222 84 L246 72 L268 116 L276 208 L300 300 H214 L212 214 Q204 158 164 156 Q128 160 130 220 L136 300z',
        reefLightGradient,
      ) +
      path(
        'M112 48 L126 112 L118 190 L136 300 H100 L96 170z M246 72 L268 116 L276 208 L300 300 H262 L246 190z',
        reefShadeGradient,
      ),
  ),
  // A group of kelp plants
  art(
    REEF_WIDTH,
    REEF_HEIGHT,
    times(5, (i) => {
      const [x, top, bend] = [56 + i * 52, 20 + ((i * 53) % 90), i % 2 ? 13 : -13];
      const step = (228 - top) / 4;
      const leaf = (n: number) => {
        const side = n % 2 ? 1 : -1;
        return `M${x} ${top + n * step * 0.7 + 18} q${side * 5} -20 ${side * 21} -26 q${side * -3} 20 ${side * -21} 34z`;
      };
      return (
        line(`M${x} 228 q${bend} ${-step / 2} 0 ${-step} t0 ${-step} t0 ${-step} t0 ${-step}`, '#ffffff', 5) +
        path([0, 1, 2, 3, 4].map(leaf).join(''), '#ffffff')
      );
    }) + path('M0 300 Q16 214 90 216 Q160 196 230 214 Q306 212 320 300z', reefLightGradient),
  ),
];

/** Distant reefs may be blurry, so their pictures are stored at this scale. */
const PICTURE_SCALE = 0.75;
const reefForms = fullSizeForms.map((form) => scaled(PICTURE_SCALE, form));

interface ReefRow {
  /** Share of the camera's movement that the reefs follow. */
  readonly followShare: number;
  /** Vertical distance between reefs, px. */
  readonly spacing: number;
  /** Scale of the drawings. */
  readonly scale: number;
  /** How much lighter than the water the reefs are, 0 to 1. */
  readonly lightening: number;
}

/** Reefs from the first screen down to the sea floor, each tinted like the water around it. */
export function createReefs({ followShare, spacing, scale, lightening }: ReefRow): PartSource[] {
  const scrollShare = 1 - followShare;
  const endY = SCREEN_HEIGHT + (SEA_FLOOR_Y - SCREEN_HEIGHT) * scrollShare;
  // The reefs start below the first screen, so none is visible from the boat.
  const count = Math.floor((endY - SCREEN_HEIGHT) / spacing);
  const maxX = SCENE_WIDTH * (1 - followShare / 3) - REEF_WIDTH * scale;
  return Array.from({ length: count }, (_, i) => {
    const y = SCREEN_HEIGHT + 40 + i * spacing;
    const x = ((0.12 + i * 0.618) % 1) * maxX;
    const isMirrored = i % 4 > 1;
    return picture(reefForms[i % reefForms.length]!, {
      x: Math.round(isMirrored ? x + REEF_WIDTH * scale : x),
      y,
      scaleX: (isMirrored ? -scale : scale) / PICTURE_SCALE,
      scaleY: scale / PICTURE_SCALE,
      ...blendedIntoWater(SCREEN_HEIGHT / 2 + (y - SCREEN_HEIGHT / 3) / scrollShare, lightening),
    });
  });
}
