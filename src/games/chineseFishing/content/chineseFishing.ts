/*
 * Collects the screens, rows, windows and pictures of the game in one package. Other code finds a
 * picture by the package name and its key: pictureUrlOf asks for "GameChineseFishing" and "y5" to
 * get the carp with id 5.
 */
import { pack } from '#kit';
import { boatWithLine } from './boat.ts';
import { darkWater } from './darkWater.ts';
import { catchPictures } from './fish.ts';
import { homeScreen } from './home.ts';
import { lakePictures } from './lakePictures.ts';
import { fishInLake, lakeScene, tripControls, tripScreen } from './scene.ts';
import { toolPictures } from './tools.ts';
import { extraTimeWindow } from './windows/addTime.ts';
import { gourdWindow } from './windows/gourd.ts';
import { lakeCard, lakeChoiceWindow } from './windows/levels.ts';
import { pauseWnd, unusedLoadingPanel } from './windows/pause.ts';
import { fishPriceRow, fishPricesWindow } from './windows/prices.ts';
import { saleWindow, soldFishRow } from './windows/sale.ts';

/**
 * The three picture maps are merged, so a key used in two of them would keep only the later
 * picture.
 */
export default pack({
  name: 'GameChineseFishing',
  id: 'c7zsdy24',
  folder: 'subpack2/fgui',
  components: [
    unusedLoadingPanel,
    homeScreen,
    extraTimeWindow,
    saleWindow,
    pauseWnd,
    tripScreen,
    lakeChoiceWindow,
    fishInLake,
    lakeScene,
    boatWithLine,
    gourdWindow,
    soldFishRow,
    darkWater,
    fishPricesWindow,
    fishPriceRow,
    tripControls,
    lakeCard,
  ],
  pictures: { ...catchPictures, ...lakePictures, ...toolPictures },
});
