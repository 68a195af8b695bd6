import { art, artAt, component, disc, faded, glow, line, picture, pingPong, smokePuff, stroke } from '#kit';

/** A gas bubble in a liquid. White, so that it can be tinted. */
export const gasBubble = component('Bubble', 16, 16, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [
    picture(
      art(16, 16, disc(8, 8, 6.2, faded('#ffffff', 0.45), stroke('#ffffff', 2)) + disc(6, 6, 1.8, '#ffffff')),
    ),
  ],
});

/** A grain of powder, also used for precipitates and drops. */
export const powderGrain = component('Flake', 12, 12, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [picture(art(12, 12, disc(4, 5, 3.4, '#ffffff') + disc(8, 7, 3, '#ffffff')), { name: 'pic' })],
});

/** Streaks of a liquid that has just been poured into another one. */
export const liquidSwirl = component('Swirl', 44, 34, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [
    picture(
      art(
        44,
        34,
        line('M4 17 Q8 4 22 5 Q38 6 37 17 Q35 27 23 26 Q13 24 16 17 Q19 12 25 16', '#ffffff', 4.5, 0.9) +
          line('M9 25 Q20 34 34 28', '#ffffff', 3, 0.6),
      ),
    ),
  ],
});

export const smokeCloud = component('Smoke', 70, 70, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [picture(smokePuff(70, '#ffffff'), { name: 'pic', x: 35, y: 35 })],
});

export const lightFlash = component('Flash', 10, 10, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [picture(glow(260, '#ffffff'), { name: 'pic', x: 5, y: 5 })],
});

/** Marks a part where the carried item fits. */
export const dropTargetMarker = component('FitLight', 100, 100, {
  anchor: [0.5, 0.5],
  clickThrough: true,
  parts: [
    picture(glow(150, '#ffd24a'), { name: 'light', x: 50, y: 50 }),
    picture(
      artAt(
        -50,
        -50,
        100,
        100,
        disc(0, 0, 41, 'none', stroke('#ffffff', 11)) + disc(0, 0, 41, 'none', stroke('#ff9e2c', 6)),
      ),
      {
        name: 'ring',
        x: 50,
        y: 50,
      },
    ),
  ],
  transitions: {
    call: pingPong('ring', { scaleX: 0.82, scaleY: 0.82 }, { scaleX: 1.08, scaleY: 1.08 }, 420),
  },
});
