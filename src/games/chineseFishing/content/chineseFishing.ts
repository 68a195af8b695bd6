import { pack } from '#kit';
import { Ship } from './boat.ts';
import { catches } from './fish.ts';
import { HomeWnd } from './home.ts';
import { Mask } from './lake.ts';
import { Fish, Game, GameUI, GameWnd } from './scene.ts';
import { toolPictures } from './tools.ts';
import { waters } from './waters.ts';
import {
  AddTimeWnd,
  FishingLevelWnd,
  FishResultWnd,
  LoadingPanel,
  PauseWnd,
  PriceItem,
  PriceWnd,
  ResultItem,
  RewardWnd,
  SelectItem,
} from './windows.ts';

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
  pictures: { ...catches, ...waters, ...toolPictures },
});
