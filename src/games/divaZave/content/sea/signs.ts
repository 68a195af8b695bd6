import type { Art, Color } from '#kit';
import { component, icon, picture, pingPongSteps, roundButtonFace } from '#kit';
import { SCENE_WIDTH } from './sceneLayout.ts';

const SIGN_SIZE = 62;

const signParts = (color: Color, symbol: Art) => [
  picture(roundButtonFace(color, SIGN_SIZE)),
  picture(symbol, { x: 11, y: 9 }),
];

/** The sign of each action on deck, and the pages on which it is hidden. */
const deckSigns = [
  { name: 'dive', x: 1318, color: '#ff9e2c', symbol: icon('noto:hook', 40), hiddenOn: ['dive'] },
  { name: 'cut', x: 1436, color: '#e8504a', symbol: icon('noto:kitchen-knife', 40), hiddenOn: ['cut'] },
  {
    name: 'guest',
    x: 1668,
    color: '#55b84a',
    symbol: icon('noto:cut-of-meat', 40),
    hiddenOn: ['feed', 'clean'],
  },
] as const;

const deckActionPages = ['none', 'dive', 'cut', 'feed', 'clean'] as const;
const SIGN_Y = 268;

/**
 * Signs above the deck that show where the player can dive, cut fish and feed animals. The sign at the player's
 * position is hidden, because the action button replaces it.
 */
export const signs = component('Signs', SCENE_WIDTH, 400, {
  clickThrough: true,
  controllers: { post: deckActionPages },
  parts: deckSigns.map(({ name, x, color, symbol, hiddenOn }) => ({
    part: 'component' as const,
    item: component(`${name}Sign`, SIGN_SIZE, SIGN_SIZE, {
      anchor: [0.5, 0.5],
      clickThrough: true,
      parts: signParts(color, symbol),
    }),
    name,
    x,
    y: SIGN_Y,
    visibleOn: { post: deckActionPages.filter((page) => !hiddenOn.some((own) => own === page)) },
  })),
  transitions: {
    hover: {
      autoplay: -1,
      steps: deckSigns.flatMap(({ name }) => pingPongSteps(name, { y: SIGN_Y - 5 }, { y: SIGN_Y + 5 }, 900)),
    },
  },
});
