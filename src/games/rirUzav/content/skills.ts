import type { Art, FigureBody, MarkupBySlot } from '#kit';
import {
  art,
  disc,
  dragon,
  drawFish,
  figures,
  fishOutlines,
  heldItemPicture,
  icon,
  line,
  moved,
  outlined,
  path,
  roundButtonFace,
  starPath,
} from '#kit';

// ---- Effects of the skills: pieces that hit the fish one after the other

interface FallingPieces {
  readonly count: number;
  readonly ms: number;
  readonly svg: string;
  /** Returns the position, rotation and size of a piece at a moment from 0 to 1. */
  readonly motion: (moment: number) => Readonly<Record<'x' | 'y' | 'rotation' | 'scale', number>>;
}

/** The pieces are spread over this width. Each one starts at another moment. */
const FALLING_AREA_WIDTH = 420;

function fallingPiecesEffect({ count, ms, svg, motion }: FallingPieces): FigureBody<object> {
  const pieceNames = Array.from({ length: count }, (_, i) => `piece${i}`);
  const motionOfPiece = (i: number) => (moment: number) => motion((moment + ((i * 0.618) % 1)) % 1);
  return {
    box: [-260, -420, 760, 520],
    bones: pieceNames.map((name, i) => ({
      name,
      x: (i / Math.max(1, count - 1) - 0.5) * FALLING_AREA_WIDTH,
      y: 0,
    })),
    limbs: [],
    slots: pieceNames.map((name) => ({ name, bone: name })),
    moves: {
      strike: {
        ms,
        loops: true,
        bones: Object.fromEntries(
          pieceNames.map((name, i) => [
            name,
            {
              x: (moment: number) => motionOfPiece(i)(moment).x,
              y: (moment: number) => motionOfPiece(i)(moment).y,
              rotation: (moment: number) => motionOfPiece(i)(moment).rotation,
              scaleX: (moment: number) => motionOfPiece(i)(moment).scale,
              scaleY: (moment: number) => motionOfPiece(i)(moment).scale,
            },
          ]),
        ),
      },
    },
    draw: (): MarkupBySlot => Object.fromEntries(pieceNames.map((name) => [name, svg])),
  };
}

/** Pieces grow at the start and shrink at the end, so that they don't appear suddenly. */
const scaleAt = (moment: number) => Math.min(1, moment * 6, (1 - moment) * 8);
const fallingMotion = (driftX: number, rotation: number) => (moment: number) => ({
  x: (moment - 1) * driftX,
  y: -330 * (1 - moment ** 1.6),
  rotation,
  scale: scaleAt(moment),
});
/** Each piece is visible for a short time only, like lightning. */
const flashingMotion = (moment: number) => ({
  x: 0,
  y: 0,
  rotation: Math.sin(moment * 40) * 5,
  scale: moment < 0.3 ? 1 : 0,
});
/** Jumps out of the water and falls back. */
const leapingMotion = (moment: number) => ({
  x: -120 + moment * 240,
  y: -Math.sin(moment * Math.PI) * 170 + 20,
  rotation: -50 + moment * 100,
  scale: scaleAt(moment),
});

const shootingStarSvg = (size: number) =>
  line(`M${-size * 0.6} ${-size * 0.9} L${-size * 2} ${-size * 3}`, '#ffe9a0', size * 0.7, 0.6) +
  path(starPath(0, 0, size), '#ffd23c', outlined) +
  disc(-size * 0.2, -size * 0.2, size * 0.2, '#ffffff');
const lightningBoltSvg = (height: number) =>
  moved(
    0,
    -height,
    path(
      `M-10 0 L22 0 L6 ${height * 0.36} L30 ${height * 0.34} L-6 ${height} L4 ${height * 0.52} L-20 ${height * 0.54}z`,
      '#fff27a',
      outlined,
    ),
  );
const fallingSwordSvg = (size: number) => moved(0, 0, heldItemPicture('sword', size).svg, 90);
const sharkSvg = drawFish(fishOutlines.shark, 150, {
  color: '#5f86a6',
  bellyColor: '#f2f8fb',
  angry: true,
}).svg;

const skillEffects: readonly FigureBody<object>[] = [
  fallingPiecesEffect({ count: 5, ms: 800, svg: shootingStarSvg(22), motion: fallingMotion(190, 0) }),
  fallingPiecesEffect({ count: 11, ms: 900, svg: shootingStarSvg(32), motion: fallingMotion(230, 0) }),
  fallingPiecesEffect({ count: 4, ms: 700, svg: lightningBoltSvg(300), motion: flashingMotion }),
  fallingPiecesEffect({ count: 9, ms: 620, svg: lightningBoltSvg(360), motion: flashingMotion }),
  fallingPiecesEffect({ count: 4, ms: 700, svg: fallingSwordSvg(130), motion: fallingMotion(0, 0) }),
  fallingPiecesEffect({ count: 12, ms: 760, svg: fallingSwordSvg(130), motion: fallingMotion(60, 0) }),
  fallingPiecesEffect({ count: 5, ms: 1100, svg: sharkSvg, motion: leapingMotion }),
];

const dragonBody = dragon();
/** The dragon rises out of the water below the fish. */
const seaDragonEffect: typeof dragonBody = {
  ...dragonBody,
  bones: dragonBody.bones.map((bone) => (bone.parent ? bone : { ...bone, x: bone.x - 130, y: bone.y + 230 })),
};

export const skillFigures = [
  ...skillEffects.map((body, i) => figures({ path: `RirUzav/skill${i + 1}`, body, skins: { plain: {} } })),
  figures({
    path: 'RirUzav/skill8',
    body: seaDragonEffect,
    skins: { plain: { color: '#2fae9a' } },
    actions: { fly: 'fly' },
    scale: 0.7,
  }),
];

// ---- Icons of the skills

const ICON_SIZE = 96;
const roundSkillIcon = (color: `#${string}`, iconArt: Art): Art =>
  art(
    ICON_SIZE,
    ICON_SIZE,
    roundButtonFace(color, ICON_SIZE).svg + moved(ICON_SIZE * 0.18, ICON_SIZE * 0.16, iconArt.svg),
  );
const whiteIcon = (name: string) => icon(`game-icons:${name}`, ICON_SIZE * 0.64, '#ffffff');
const greySkillIcon = (name: string) =>
  roundSkillIcon('#7f8a94', icon(`game-icons:${name}`, ICON_SIZE * 0.64, '#c9d0d6'));

/**
 * The icons of the skills and of their types. The keys are the names in the column `Icon` of the skill table, and those
 * that begin with "jn".
 */
export const skillPictures: Readonly<Record<string, Art>> = {
  skill1: roundSkillIcon('#d9a02b', whiteIcon('falling-star')),
  skill2: roundSkillIcon('#c9762b', whiteIcon('meteor-impact')),
  skill3: roundSkillIcon('#7a6ad8', whiteIcon('lightning-trio')),
  skill4: roundSkillIcon('#5546b8', whiteIcon('lightning-storm')),
  skill5: roundSkillIcon('#3f8fc4', whiteIcon('sword-in-stone')),
  skill6: roundSkillIcon('#2c66a8', whiteIcon('sword-array')),
  skill7: roundSkillIcon('#2f9f8f', whiteIcon('shark-jaws')),
  skill8: roundSkillIcon('#1f7a5c', whiteIcon('sea-dragon')),
  // The icons of the four types of skills; "jn" is short for the Chinese word for skill
  jn1: roundSkillIcon('#d9a02b', whiteIcon('falling-star')),
  jn2: roundSkillIcon('#7a6ad8', whiteIcon('lightning-trio')),
  jn3: roundSkillIcon('#3f8fc4', whiteIcon('sword-array')),
  jn4: roundSkillIcon('#2f9f8f', whiteIcon('shark-jaws')),
  // For types in which the player has learnt no skill yet
  jn1_none: greySkillIcon('falling-star'),
  jn2_none: greySkillIcon('lightning-trio'),
  jn3_none: greySkillIcon('sword-array'),
  jn4_none: greySkillIcon('shark-jaws'),
};
