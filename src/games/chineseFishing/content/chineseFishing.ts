import { pack } from '#kit';
import { Ship } from './boat.ts';
import { Mask } from './darkWater.ts';
import { catchPictures } from './fish.ts';
import { HomeWnd } from './home.ts';
import { lakePictures } from './lakePictures.ts';
import { Fish, Game, GameUI, GameWnd } from './scene.ts';
import { toolPictures } from './tools.ts';
import { AddTimeWnd } from './windows/addTime.ts';
import { RewardWnd } from './windows/gourd.ts';
import { FishingLevelWnd, SelectItem } from './windows/levels.ts';
import { LoadingPanel, PauseWnd } from './windows/pause.ts';
import { PriceItem, PriceWnd } from './windows/prices.ts';
import { FishResultWnd, ResultItem } from './windows/sale.ts';

export default pack({
  name: 'GameChineseFishing',
  id: 'c7zsdy24',
  folder: 'subpack2/fgui',
  components: [
    LoadingPanel,
    HomeWnd,
    AddTimeWnd,
    FishResultWnd,
    PauseWnd,
    GameWnd,
    FishingLevelWnd,
    Fish,
    Game,
    Ship,
    RewardWnd,
    ResultItem,
    Mask,
    PriceWnd,
    PriceItem,
    GameUI,
    SelectItem,
  ],
  pictures: { ...catchPictures, ...lakePictures, ...toolPictures },
});
