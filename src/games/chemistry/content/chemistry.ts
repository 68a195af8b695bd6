import { explosionFrames, pack } from '#kit';
import { BottleLiquid, BottleSolid, CapBottle } from './bottles.ts';
import { Bubble, FitLight, Flake, Flash, Smoke, Swirl } from './effects.ts';
import { AlcoholLamp, Candle, CapAlcoholLamp } from './fire.ts';
import { ItemMbBtn, ItemQcBtn, ItemYpBtn, Menu1, MenuComp } from './menu.ts';
import { pictures } from './pictures.ts';
import { ChemistryWnd, ClearWnd, FailWnd, GameUI, MoveItem, PauseWnd } from './screen.ts';
import { Bar, LabBtn, StartWnd, TipBtn } from './spares.ts';
import { TestTube, TubeFilling, Xz } from './testTube.ts';
import { Match, MatchBox, MedicineSpoon, RubberDropper, Tweezers } from './tools.ts';
import { Ljt } from './trash.ts';
import { DustVessel, dust } from './vessel.ts';

/** One frame less than the kit has: the last is hardly seen. */
const explosion = explosionFrames(240).filter((_, i) => i !== 7 && i !== 8);

export default pack({
  name: 'GameChemistry',
  id: '0l2gr9vd',
  folder: 'subpack2/fgui',
  components: [
    Bar,
    StartWnd,
    TubeFilling,
    Match,
    CapAlcoholLamp,
    DustVessel,
    Ljt,
    LabBtn,
    FailWnd,
    ClearWnd,
    PauseWnd,
    ChemistryWnd,
    Xz,
    AlcoholLamp,
    MatchBox,
    RubberDropper,
    Tweezers,
    MedicineSpoon,
    Candle,
    BottleSolid,
    BottleLiquid,
    CapBottle,
    TipBtn,
    Menu1,
    ItemQcBtn,
    ItemYpBtn,
    MenuComp,
    ItemMbBtn,
    TestTube,
    GameUI,
    MoveItem,
    Bubble,
    Flake,
    Smoke,
    Flash,
    Swirl,
    FitLight,
  ],
  pictures,
  clips: { explosion: { frames: explosion, interval: 70 }, dust: { frames: dust, interval: 140 } },
});
