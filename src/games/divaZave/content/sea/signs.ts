import type { Art, Color } from '#kit';
import { component, icon, picture, pingPongSteps, roundButtonFace } from '#kit';
import { SCENE_WIDTH } from './places.ts';

const SIZE = 62;

const sign = (color: Color, what: Art) => [
  picture(roundButtonFace(color, SIZE)),
  picture(what, { x: 11, y: 9 }),
];

const posts = [
  { name: 'dive', x: 1318, color: '#ff9e2c', what: icon('noto:hook', 40), away: ['dive'] },
  { name: 'cut', x: 1436, color: '#e8504a', what: icon('noto:kitchen-knife', 40), away: ['cut'] },
  { name: 'guest', x: 1668, color: '#55b84a', what: icon('noto:cut-of-meat', 40), away: ['feed', 'clean'] },
] as const;

const pages = ['none', 'dive', 'cut', 'feed', 'clean'] as const;
const Y = 268;

/** Over each place on deck, what can be done there. Where the player stands, the button at his thumb says it. */
export const signs = component('Signs', SCENE_WIDTH, 400, {
  clickThrough: true,
  controllers: { post: pages },
  parts: posts.map(({ name, x, color, what, away }) => ({
    part: 'component' as const,
    item: component(`${name}Sign`, SIZE, SIZE, {
      anchor: [0.5, 0.5],
      clickThrough: true,
      parts: sign(color, what),
    }),
    name,
    x,
    y: Y,
    visibleOn: { post: pages.filter((page) => !away.some((own) => own === page)) },
  })),
  transitions: {
    hover: {
      autoplay: -1,
      steps: posts.flatMap(({ name }) => pingPongSteps(name, { y: Y - 5 }, { y: Y + 5 }, 900)),
    },
  },
});
