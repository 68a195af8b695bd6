import { artAt, component, disc, moved, outlined, path, picture, pulse, stroke, uiIcon } from '#kit';

const drawBracket = (x: number, y: number): string =>
  path(`M${x * 104} ${y * 44} V${y * 84} H${x * 64}`, 'none', stroke('#ffe14d', 10));
const targetFrame = artAt(
  -112,
  -92,
  224,
  184,
  [-1, 1].map((x) => drawBracket(x, -1) + drawBracket(x, 1)).join(''),
);
const warningSign = artAt(
  -34,
  -34,
  68,
  68,
  disc(0, 0, 30, '#ff4f6d', outlined) + moved(-24, -24, uiIcon('exclaim', 48).svg),
);

/** The mark around the enemy: a frame if the hero can ram them soon, or a warning if they have almost escaped. */
export const enemyMark = component('mark', 10, 10, {
  clickThrough: true,
  controllers: { says: ['nothing', 'ram', 'hurry'] },
  parts: [
    picture(targetFrame, { name: 'sight', visibleOn: { says: ['ram'] } }),
    picture(warningSign, { name: 'alarm', x: -120, visibleOn: { says: ['hurry'] } }),
  ],
  transitions: { beckons: pulse('sight', 1.12, 240), warns: pulse('alarm', 1.25, 180) },
});
