/*
 * Draws the winter scenery that snowfield.ts places by letter. Each piece is an Art constant with
 * its origin near its foot, built from layered paths or by scaling and grouping drawings of the
 * kit. Layers are painted in the order they are added: the igloo's entrance has to follow the
 * lines between the blocks to cover them, and its lit opening has to follow the entrance.
 */
import type { Art } from '#kit';
import {
  artAt,
  at,
  compose,
  crystals,
  disc,
  groundShadow,
  line,
  OUTLINE,
  outlined,
  outlinedLine,
  oval,
  palettes,
  path,
  rock,
  scaled,
  snowman as snowmanArt,
} from '#kit';

// Decorations for the snowfield.

const [SNOW_COLOR, SNOW_SHADOW_COLOR, ICE_COLOR, BONE_COLOR] = [
  '#ffffff',
  '#c3d9ea',
  '#9fdcf5',
  '#f3e6cc',
] as const;

/** A snowdrift, low enough to walk over. */
export const snowdrift: Art = artAt(
  -84,
  -34,
  168,
  50,
  path('M-80 8 Q-62 -14 -34 -12 Q-16 -32 12 -26 Q34 -24 44 -8 Q70 -8 80 8 Q0 18 -80 8z', SNOW_SHADOW_COLOR) +
    path('M-74 4 Q-58 -12 -32 -11 Q-14 -29 10 -24 Q30 -22 38 -8 Q10 -14 -6 0 Q-34 -4 -74 4z', SNOW_COLOR),
);

/**
 * Two sizes of the same drawing; the larger one keeps the origin, so the group is placed by it.
 */
export const iceCrystals: Art = compose(
  at(-30, 8, scaled(0.4, crystals(ICE_COLOR, SNOW_COLOR))),
  scaled(0.66, crystals(ICE_COLOR, SNOW_COLOR)),
);

/**
 * The kit's drawing is imported as snowmanArt because this export takes the name snowman.
 */
export const snowman: Art = scaled(0.8, snowmanArt);

/** An igloo with light inside. */
export const igloo: Art = artAt(
  -112,
  -104,
  224,
  118,
  groundShadow(92, 12) +
    path('M-84 2 Q-86 -96 0 -96 Q86 -96 84 2 Q0 12 -84 2z', '#eaf6fd', outlined) +
    path('M40 -78 Q80 -54 82 0 Q60 6 34 7 Q66 -36 40 -78z', SNOW_SHADOW_COLOR) +
    line('M-81 -28 Q-40 -20 0 -20 T81 -28 M-68 -62 Q0 -50 68 -62', '#a9c8de', 4) +
    line('M-34 -57 V-22 M30 -57 V-22 M-6 -92 V-55 M-58 -24 V4 M58 -24 V4', '#a9c8de', 4) +
    path('M-38 8 V-22 Q-36 -50 0 -50 Q36 -50 38 -22 V8 Q0 14 -38 8z', '#eaf6fd', outlined) +
    path('M-23 9 V-16 Q-22 -35 0 -35 Q22 -35 23 -16 V9 Q0 12 -23 9z', '#ffc862', outlined),
);

/**
 * This is a bare SVG string, not an Art. That is why wolfDen wraps it in artAt, with a frame of
 * its own, before it can be placed with at.
 */
const bone =
  outlinedLine('M-20 0 H20', BONE_COLOR, 6) + disc(-22, -4, 5, BONE_COLOR) + disc(-22, 4, 5, BONE_COLOR);

/** A wolf den for the end of a road. */
export const wolfDen: Art = compose(
  at(-86, 0, scaled(1.1, rock(palettes.snow, 1))),
  at(88, 2, scaled(1.1, rock(palettes.snow, 2))),
  artAt(
    -112,
    -140,
    224,
    168,
    path('M-98 4 Q-108 -70 -62 -112 Q-10 -144 46 -118 Q104 -84 98 4 Q0 16 -98 4z', '#8ea3bd', outlined) +
      path(
        'M-66 -108 Q-10 -140 46 -116 Q84 -94 92 -50 Q66 -82 44 -74 Q22 -94 0 -80 Q-30 -94 -46 -72 Q-72 -78 -90 -46 Q-90 -84 -66 -108z',
        SNOW_COLOR,
      ) +
      path('M-54 8 Q-58 -64 0 -66 Q58 -64 54 8 Q0 14 -54 8z', '#2c2740', outlined) +
      oval(-17, -28, 6, 7, '#ffd24a') +
      oval(17, -28, 6, 7, '#ffd24a') +
      oval(-16, -27, 2.4, 5, OUTLINE) +
      oval(18, -27, 2.4, 5, OUTLINE),
  ),
  at(-66, 20, artAt(-34, -12, 68, 24, bone)),
);
