import { explosionFrames, pack } from '#kit';
import { BottleLiquid, BottleSolid, CapBottle } from './bottles.ts';
import { Bubble, FitLight, Flake, Flash, Smoke, Swirl } from './effects.ts';
import { AlcoholLamp, Candle, CapAlcoholLamp } from './fire.ts';
import { ItemMbBtn, ItemQcBtn, ItemYpBtn, Menu1, MenuComp } from './menu.ts';
import { pictures } from './pictures.ts';
import { Bar, LabBtn, StartWnd, TipBtn } from './placeholders.ts';
import { ChemistryWnd, ClearWnd, FailWnd, GameUI, MoveItem, PauseWnd } from './screen.ts';
import { TestTube, TubeFilling, TubeMouth } from './testTube.ts';
import { Match, MatchBox, MedicineSpoon, RubberDropper, Tweezers } from './tools.ts';
import { TrashButton } from './trashButton.ts';
import { DustVessel, dustFrames } from './vessel.ts';

/** The last two frames of the kit's explosion are left out because they are hardly visible. */
const explosionArt = explosionFrames(240).filter((_, i) => i !== 7 && i !== 8);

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
    TrashButton,
    LabBtn,
    FailWnd,
    ClearWnd,
    PauseWnd,
    ChemistryWnd,
    TubeMouth,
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
  clips: { explosion: { frames: explosionArt, interval: 70 }, dust: { frames: dustFrames, interval: 140 } },
});
