import type { ComponentSource } from '#kit';
import type { DivaZaveFishRecord } from '../../../data/DivaZaveFishList.ts';
import { DivaZaveFishList } from '../../../data/DivaZaveFishList.ts';
import type { Species } from '../fish/species.ts';
import { speciesByDrawing } from '../fish/species.ts';
import { layOutBoardFish } from './boardFish.ts';
import type { PieceForm } from './scalePieces.ts';
import { PIECE_SIZE, pieceComponents } from './scalePieces.ts';

/** Length of a fish's body on the board without its fins, px, by grade. */
const BODY_LENGTHS = [0, 800, 840, 900, 960, 1040];
/** Fish with more pieces are giants and larger than the board. */
const MAX_PIECES_ON_BOARD = 160;
/** Factor by which a piece is larger than the distance between pieces, so that they overlap. */
const PIECE_ENLARGEMENT = 1.32;

/** Number of scales or barnacles to cut off, by the grade of the fish, for fish that are not in `specialPieceCounts`. */
const PIECE_COUNTS = [0, 36, 52, 110, 180, 240];
/** Number of scales or barnacles to cut off, for fish that differ from `PIECE_COUNTS`. The keys are the `KillComp` names in the table of fish. */
const specialPieceCounts: Readonly<Record<string, number>> = {
  FishKill6: 30, // Oarfish: few scales, but each is worth a fortune
  FishKill15: 260, // Ghost shark
  FishKill21: 400, // Kun, a giant fish of legend
  FishKill123: 300, // Megamouth shark
  FishKill124: 400, // Giant squid
  FishKill140: 300, // Colossal squid
  FishKill141: 400, // Dragon
};

/**
 * Component ids of the fish whose cutting view other code finds by its id. All other ids are generated. The keys are the
 * `KillComp` names in the table of fish.
 */
const fixedComponentIds: Readonly<Record<string, string>> = {
  FishKill16: 'k4tfnw', // Sea urchin
  FishKill17: 'hpv3tg', // Flying fish
  FishKill105: 'vc9ovk', // Silver carp
  FishKill109: 'vc9ovs', // Culter
  FishKill113: 'vc9ow0', // Yellowcheek carp
  FishKill121: 'vc9owc', // Sunfish
  FishKill134: 'rqqxwz', // Emperor eel
  FishKill135: 'rqqxx0', // Penguin
  FishKill138: 'rqqxx3', // Salmon shark
};

/** Names of the pieces in `piecePaths`. */
const ROUND_SCALES = 'yln1';
const POINTED_SCALES = 'yln2';
const SKIN_PLATES = 'yln3';
const SPINES = 'yln4';
const SUCKERS = 'yln5';
const FEATHERS = 'yln7';
const DRAGON_ARMOUR = 'yln8';

/** The pieces that cover a fish, by the form of the fish in `species.ts`. All other fish have round scales. */
const pieceFormByFish: Partial<Record<Species['form'], PieceForm>> = {
  urchin: SPINES,
  puffer: SPINES,
  squid: SUCKERS,
  ray: SKIN_PLATES,
  shark: SKIN_PLATES,
  hammerhead: SKIN_PLATES,
  megamouth: SKIN_PLATES,
  kun: DRAGON_ARMOUR, // A giant fish of legend
  dragon: DRAGON_ARMOUR,
  mooDragon: DRAGON_ARMOUR, // A dragon with the horns and spots of a cow
  penguin: FEATHERS,
  winged: FEATHERS,
  pike: POINTED_SCALES,
  tuna: POINTED_SCALES,
  giant: POINTED_SCALES,
  bass: POINTED_SCALES,
};

/** Fish on the cutting board: the bare body, then the pieces that the knife cuts off. */
export const cuttingViews: readonly ComponentSource[] = DivaZaveFishList.flatMap((record) => {
  const fish = speciesByDrawing.get(Number(record.KillComp?.slice('FishKill'.length)));
  return record.KillComp && fish ? [createCuttingView(record.KillComp, record, fish)] : [];
});

function createCuttingView(name: string, { xx }: DivaZaveFishRecord, fish: Species): ComponentSource {
  const pieceCount = specialPieceCounts[name] ?? PIECE_COUNTS[xx]!;
  const { view, pieceSpacing, pieces } = layOutBoardFish(name, fish, {
    length: BODY_LENGTHS[xx]!,
    pieceCount,
    sizeFactor: Math.max(1, pieceCount / MAX_PIECES_ON_BOARD),
    isBareBelowPieces: true,
  });
  return {
    ...view,
    id: fixedComponentIds[name],
    crowd: {
      item: pieceComponents[pieceFormByFish[fish.form] ?? ROUND_SCALES],
      scale: Math.round(((pieceSpacing * PIECE_ENLARGEMENT) / PIECE_SIZE) * 100) / 100,
      places: pieces,
    },
  };
}
