import type { Art, Body, MarkupBySlot } from '#kit';
import {
  art,
  disc,
  dragon,
  drawFish,
  figures,
  fishOutlines,
  heldPicture,
  icon,
  line,
  moved,
  outlined,
  path,
  roundButtonFace,
  starPath,
} from '#kit';

// ---- What comes down on the fish, one piece after the other

interface Shower {
  readonly count: number;
  readonly ms: number;
  readonly svg: string;
  /** The way of one piece, from 0 to 1: its place, its turn and its size. */
  readonly way: (moment: number) => Readonly<Record<'x' | 'y' | 'rotation' | 'scale', number>>;
}

/** Pieces lie side by side over the water, and each begins a little after the one before. */
const WIDTH = 420;

function shower({ count, ms, svg, way }: Shower): Body<object> {
  const names = Array.from({ length: count }, (_, i) => `piece${i}`);
  const at = (i: number) => (moment: number) => way((moment + ((i * 0.618) % 1)) % 1);
  return {
    box: [-260, -420, 760, 520],
    bones: names.map((name, i) => ({ name, x: (i / Math.max(1, count - 1) - 0.5) * WIDTH, y: 0 })),
    limbs: [],
    slots: names.map((name) => ({ name, bone: name })),
    moves: {
      strike: {
        ms,
        loops: true,
        bones: Object.fromEntries(
          names.map((name, i) => [
            name,
            {
              x: (moment: number) => at(i)(moment).x,
              y: (moment: number) => at(i)(moment).y,
              rotation: (moment: number) => at(i)(moment).rotation,
              scaleX: (moment: number) => at(i)(moment).scale,
              scaleY: (moment: number) => at(i)(moment).scale,
            },
          ]),
        ),
      },
    },
    draw: (): MarkupBySlot => Object.fromEntries(names.map((name) => [name, svg])),
  };
}

/** Small at both ends of its way: nothing appears out of the blue. */
const swell = (moment: number) => Math.min(1, moment * 6, (1 - moment) * 8);
const fall = (slant: number, turn: number) => (moment: number) => ({
  x: (moment - 1) * slant,
  y: -330 * (1 - moment ** 1.6),
  rotation: turn,
  scale: swell(moment),
});
/** There for a moment, then gone. */
const flash = (moment: number) => ({
  x: 0,
  y: 0,
  rotation: Math.sin(moment * 40) * 5,
  scale: moment < 0.3 ? 1 : 0,
});
/** Out of the water, over it and back. */
const leap = (moment: number) => ({
  x: -120 + moment * 240,
  y: -Math.sin(moment * Math.PI) * 170 + 20,
  rotation: -50 + moment * 100,
  scale: swell(moment),
});

const star = (size: number) =>
  line(`M${-size * 0.6} ${-size * 0.9} L${-size * 2} ${-size * 3}`, '#ffe9a0', size * 0.7, 0.6) +
  path(starPath(0, 0, size), '#ffd23c', outlined) +
  disc(-size * 0.2, -size * 0.2, size * 0.2, '#ffffff');
const bolt = (height: number) =>
  moved(
    0,
    -height,
    path(
      `M-10 0 L22 0 L6 ${height * 0.36} L30 ${height * 0.34} L-6 ${height} L4 ${height * 0.52} L-20 ${height * 0.54}z`,
      '#fff27a',
      outlined,
    ),
  );
const sword = (size: number) => moved(0, 0, heldPicture('sword', size).svg, 90);
const shark = drawFish(fishOutlines.shark, 150, { color: '#5f86a6', belly: '#f2f8fb', angry: true }).svg;

const bodies: readonly Body<object>[] = [
  shower({ count: 5, ms: 800, svg: star(22), way: fall(190, 0) }),
  shower({ count: 11, ms: 900, svg: star(32), way: fall(230, 0) }),
  shower({ count: 4, ms: 700, svg: bolt(300), way: flash }),
  shower({ count: 9, ms: 620, svg: bolt(360), way: flash }),
  shower({ count: 4, ms: 700, svg: sword(130), way: fall(0, 0) }),
  shower({ count: 12, ms: 760, svg: sword(130), way: fall(60, 0) }),
  shower({ count: 5, ms: 1100, svg: shark, way: leap }),
];

const flyer = dragon();
/** He comes out of the sea below the fish. */
const seaDragon: typeof flyer = {
  ...flyer,
  bones: flyer.bones.map((bone) => (bone.parent ? bone : { ...bone, x: bone.x - 130, y: bone.y + 230 })),
};

export const skillFigures = [
  ...bodies.map((body, i) => figures({ path: `RirUzav/skill${i + 1}`, body, skins: { plain: {} } })),
  figures({
    path: 'RirUzav/skill8',
    body: seaDragon,
    skins: { plain: { color: '#2fae9a' } },
    actions: { fly: 'fly' },
    scale: 0.7,
  }),
];

// ---- Their pictures

const SIZE = 96;
const onRound = (color: `#${string}`, what: Art): Art =>
  art(SIZE, SIZE, roundButtonFace(color, SIZE).svg + moved(SIZE * 0.18, SIZE * 0.16, what.svg));
const sign = (name: string) => icon(`game-icons:${name}`, SIZE * 0.64, '#ffffff');

/** "skill1" to "skill8" for the skills, "jn1" to "jn4" for their types. */
export const skillPictures: Readonly<Record<string, Art>> = {
  skill1: onRound('#d9a02b', sign('falling-star')),
  skill2: onRound('#c9762b', sign('meteor-impact')),
  skill3: onRound('#7a6ad8', sign('lightning-trio')),
  skill4: onRound('#5546b8', sign('lightning-storm')),
  skill5: onRound('#3f8fc4', sign('sword-in-stone')),
  skill6: onRound('#2c66a8', sign('sword-array')),
  skill7: onRound('#2f9f8f', sign('shark-jaws')),
  skill8: onRound('#1f7a5c', sign('sea-dragon')),
  jn1: onRound('#d9a02b', sign('falling-star')),
  jn2: onRound('#7a6ad8', sign('lightning-trio')),
  jn3: onRound('#3f8fc4', sign('sword-array')),
  jn4: onRound('#2f9f8f', sign('shark-jaws')),
};
