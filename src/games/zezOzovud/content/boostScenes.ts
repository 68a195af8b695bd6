import { picture, text, whiteTextOn } from '#kit';
import { sceneByPage } from '#shell/content/scenes/sceneByPage';
import { coinPictures } from './coins.ts';
import { roleLook } from './figures.ts';
import { orePictures } from './ores.ts';
import { canyonLandscape } from './pauseScene.ts';

const ore = picture(orePictures.m3!, { x: 330, y: 152, scaleX: 0.68, scaleY: 0.68 });
const doubledText = text('×2', { x: 396, y: 10, width: 96, height: 70, ...whiteTextOn('#b3452e', 54) });

const attackPose = { nearArm: [-112, -6], farArm: [-100, -10], held: -52, lean: 6, face: 'shout' } as const;

/** One coin of each type, at different positions around the ore. */
const scatteredCoins = coinPictures(96).map((coin, type) =>
  picture(coin, {
    x: [126, 40, 212, 92, 180][type]!,
    y: [96, 88, 92, 34, 20][type]!,
    width: 56,
    height: 56,
  }),
);

/** Shows what each boost doubles: the player's attack, or the coins from an ore. */
export const boostScenes = sceneByPage('BoostScenes', 'c1', {
  attack: canyonLandscape.scene(
    'TwiceTheBlow',
    ore,
    canyonLandscape.character({ ...roleLook, held: 'pickaxe', heldItemColor: '#dfe9f2' }, attackPose, 196),
    doubledText,
  ),
  income: canyonLandscape.scene('TwiceTheCoins', ore, ...scatteredCoins, doubledText),
});
