import { picture, text, whiteTextOn } from '#kit';
import { sceneByPage } from '#shell/content/scenes/sceneByPage';
import { coinPictures } from './coins.ts';
import { role } from './figures.ts';
import { orePictures } from './ores.ts';
import { canyon } from './rest.ts';

const ore = picture(orePictures.m3!, { x: 330, y: 152, scaleX: 0.68, scaleY: 0.68 });
const twice = text('×2', { x: 396, y: 10, width: 96, height: 70, ...whiteTextOn('#b3452e', 54) });

const strikes = { nearArm: [-112, -6], farArm: [-100, -10], held: -52, lean: 6, face: 'shout' } as const;

/** By type, where each of them lies or flies. */
const coins = coinPictures(96).map((coin, type) =>
  picture(coin, {
    x: [126, 40, 212, 92, 180][type]!,
    y: [96, 88, 92, 34, 20][type]!,
    width: 56,
    height: 56,
  }),
);

/** What a boost doubles: his blows, or what an ore pays. */
export const boostScenes = sceneByPage('BoostScenes', 'c1', {
  attack: canyon.scene(
    'TwiceTheBlow',
    ore,
    canyon.character({ ...role, held: 'pickaxe', heldColor: '#dfe9f2' }, strikes, 196),
    twice,
  ),
  income: canyon.scene('TwiceTheCoins', ore, ...coins, twice),
});
