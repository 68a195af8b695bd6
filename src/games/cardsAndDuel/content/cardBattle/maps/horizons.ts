import type { Art } from '#kit';
import { art, box, line, moved, OUTLINE, path, times } from '#kit';

// What bounds a map above, where no wood does. It goes on seamlessly to both sides.

const [WIDTH, HEIGHT] = [480, 100];
const strip = (svg: string): Art => art(WIDTH, HEIGHT, svg);

export const dunes = strip(
  box(0, 0, WIDTH, 84, 0, '#d09a5c') +
    path('M0 34 Q120 -26 240 34 T480 34 V88 H0z', '#e2b271') +
    line('M40 40 q70 -34 140 -10 M290 62 q60 16 130 2', '#f3cf93', 5) +
    box(0, 78, WIDTH, 12, 0, '#b07c44') +
    box(0, 90, WIDTH, 10, 0, '#3a2a28', ' opacity=".12"'),
);

export const rockFace = strip(
  box(0, 0, WIDTH, 88, 0, '#3a3458') +
    path('M0 60 L40 20 L96 48 L150 12 L214 52 L270 24 L330 56 L388 16 L440 44 L480 60 V88 H0z', '#565080') +
    line('M0 60 L40 20 L96 48 L150 12 L214 52 L270 24 L330 56 L388 16 L440 44 L480 60', OUTLINE, 4.5) +
    line('M40 32 L56 62 M150 26 L164 58 M270 36 L256 66 M388 30 L402 60', '#7a73a8', 5) +
    box(0, 84, WIDTH, 8, 0, '#2a2542') +
    box(0, 92, WIDTH, 8, 0, '#1a1630', ' opacity=".3"'),
);

/** A wood's edge: what grows before it hides where it ends. */
export function edged(wood: Art, growth: readonly Art[]): Art {
  const height = wood.height + 34;
  const count = Math.round(wood.width / 84);
  const apart = wood.width / count;
  // The first one goes on in the next tile.
  const plants = times(count + 1, (i) => {
    const at = i % count;
    return moved(i * apart, wood.height + 8 + ((at * 7) % 4) * 6, growth[at % growth.length]!.svg);
  });
  return art(wood.width, height, wood.svg + plants);
}
