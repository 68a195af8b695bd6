import { hitStar, pack } from '#kit';
import { explosives, scene, superhuman } from './scene.ts';
import { gameComp, signButton } from './screen.ts';
import { buildingMap, cityMap, phantomMap, skyMap } from './strips.ts';
import { PauseWnd, resultComp } from './windows.ts';

export default pack({
  name: 'ZadurivUduduzuv',
  binder: 'Superman',
  id: 'o9a7l6uh',
  folder: 'subpack2/fgui',
  components: [
    cityMap,
    signButton,
    skyMap,
    buildingMap,
    phantomMap,
    explosives,
    resultComp,
    PauseWnd,
    gameComp,
    scene,
    superhuman,
  ],
  pictures: { star: hitStar(180) },
});
