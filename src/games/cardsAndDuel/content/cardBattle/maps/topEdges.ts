import type { Art } from '#kit';
import { art, box, line, moved, OUTLINE, path, times } from '#kit';

// Tiles for the upper edge of a map. They repeat without visible seams.

const [TILE_WIDTH, TILE_HEIGHT] = [480, 100];
const edgeTile = (svg: string): Art => art(TILE_WIDTH, TILE_HEIGHT, svg);

export const duneEdge = edgeTile(
  box(0, 0, TILE_WIDTH, 84, 0, '#d09a5c') +
    path('M0 34 Q120 -26 240 34 T480 34 V88 H0z', '#e2b271') +
    line('M40 40 q70 -34 140 -10 M290 62 q60 16 130 2', '#f3cf93', 5) +
    box(0, 78, TILE_WIDTH, 12, 0, '#b07c44') +
    box(0, 90, TILE_WIDTH, 10, 0, '#3a2a28', ' opacity=".12"'),
);

export const rockEdge = edgeTile(
  box(0, 0, TILE_WIDTH, 88, 0, '#3a3458') +
    path('M0 60 L40 20 L96 48 L150 12 L214 52 L270 24 L330 56 L388 16 L440 44 L480 60 V88 H0z', '#565080') +
    line('M0 60 L40 20 L96 48 L150 12 L214 52 L270 24 L330 56 L388 16 L440 44 L480 60', OUTLINE, 4.5) +
    line('M40 32 L56 62 M150 26 L164 58 M270 36 L256 66 M388 30 L402 60', '#7a73a8', 5) +
    box(0, 84, TILE_WIDTH, 8, 0, '#2a2542') +
    box(0, 92, TILE_WIDTH, 8, 0, '#1a1630', ' opacity=".3"'),
);

/** Adds a row of plants that hides the lower end of a forest edge. */
export function withPlantsInFront(forestEdge: Art, plants: readonly Art[]): Art {
  const height = forestEdge.height + 34;
  const count = Math.round(forestEdge.width / 84);
  const spacing = forestEdge.width / count;
  // The last plant is the first one of the next tile.
  const plantsSvg = times(count + 1, (i) => {
    const position = i % count;
    return moved(
      i * spacing,
      forestEdge.height + 8 + ((position * 7) % 4) * 6,
      plants[position % plants.length]!.svg,
    );
  });
  return art(forestEdge.width, height, forestEdge.svg + plantsSvg);
}
