import { pack } from '#kit';
import { DuVuBoss, DuVuEnemy, DuVuPlayer } from './actors.ts';
import { CoinLabel, LvBar, SxBars } from './bars.ts';
import { BtnSk2, Btnsk4, GunAtkBtn, skillBtn } from './buttons.ts';
import { ctrComp, GameLayer, GameUI, HomeWnd } from './hud.ts';
import { GameMap } from './maps/GameMap.ts';
import { GameWsMap } from './maps/GameWsMap.ts';
import { HomeMap } from './maps/HomeMap.ts';
import { Bar, BarText, BgPanel, IconComp } from './placeholders.ts';
import { gust, power, smash } from './staffClips.ts';
import { AttributeWnd, ToggleBtn } from './training/attributeWnd.ts';
import { InfoLine, InfoList, PointLabel, SxPoints } from './training/selectedUpgrade.ts';
import { AttPips, FsPips, GunPips, ListBtn, ListBtn2, Pips4, Point } from './training/upgrades.ts';
import { ExitWnd, MapSelectWnd, ReLifeWnd, ResultWnd } from './windows.ts';

export default pack({
  name: 'GameDuVu',
  id: 'x861l9ok',
  folder: 'subpack2/fgui',
  components: [
    DuVuBoss,
    skillBtn,
    PointLabel,
    SxBars,
    SxPoints,
    DuVuEnemy,
    MapSelectWnd,
    BarText,
    HomeWnd,
    AttributeWnd,
    GunPips,
    ListBtn,
    InfoList,
    InfoLine,
    ListBtn2,
    AttPips,
    FsPips,
    HomeMap,
    BtnSk2,
    GunAtkBtn,
    Point,
    Pips4,
    Btnsk4,
    Bar,
    LvBar,
    ctrComp,
    GameWsMap,
    GameLayer,
    BgPanel,
    ToggleBtn,
    ResultWnd,
    ReLifeWnd,
    ExitWnd,
    DuVuPlayer,
    GameMap,
    GameUI,
    IconComp,
    CoinLabel,
  ],
  clips: { smash, gust, power },
});
