/*
 * Bundles the game's components and a star picture into one pack, the default export. A new
 * component has to be added to the list here to become part of it.
 */
import { hitStar, pack } from '#kit';
import { flyingCharacter, obstacle, scene } from './scene.ts';
import { gameComp, pauseButton } from './screen.ts';
import { distantHousesStrip, housesStrip, nearestRoofsStrip, skyStrip } from './strips.ts';
import { PauseWnd, resultComp } from './windows.ts';

export default pack({
  name: 'ZadurivUduduzuv',
  binderPrefix: 'Superman',
  id: 'o9a7l6uh',
  folder: 'subpack2/fgui',
  components: [
    nearestRoofsStrip,
    pauseButton,
    skyStrip,
    housesStrip,
    distantHousesStrip,
    obstacle,
    resultComp,
    PauseWnd,
    gameComp,
    scene,
    flyingCharacter,
  ],
  pictures: { star: hitStar(180) },
});
