import type { Art, Color, FigureBody, FigureSource } from '#kit';
import {
  art,
  beast,
  box,
  dragon,
  figureArt,
  figures,
  frog,
  lighter,
  outlined,
  oval,
  person,
  scaledAt,
  visibleBoundsOf,
} from '#kit';

interface BossSource {
  /** Names of the figure and the portrait, as in the table of bosses. */
  readonly figure: string;
  readonly icon: string;
  /** Background colour of the portrait. */
  readonly background: Color;
  readonly scaleInRaid: number;
  readonly scaleInPicture: number;
  readonly createFigure: (path: string, scale: number) => FigureSource;
  readonly createPicture: () => Art;
  readonly createHeadPicture: () => Art;
}

/** Describes a boss. `move` is the animation that it uses for walking. */
function boss<Look>(
  names: readonly [figure: string, icon: string],
  body: FigureBody<Look>,
  look: Look,
  move: string,
  [scaleInRaid, scaleInPicture]: readonly [inRaid: number, inPicture: number],
  background: Color,
): BossSource {
  return {
    figure: names[0],
    icon: names[1],
    background,
    scaleInRaid,
    scaleInPicture,
    createFigure: (path, scale) =>
      figures({ path, body, skins: { boss: look }, actions: { yidong: move }, scale }),
    createPicture: () => figureArt(body, look, { move, moment: 0.1 }),
    createHeadPicture: () => headOf(body, look),
  };
}

/** Draws only what belongs to the same bone as the face. For a frog, that is its whole trunk. */
function headOf<Look>(body: FigureBody<Look>, look: Look): Art {
  const headBone = body.slots.find(({ name }) => name === 'face')?.bone;
  const otherSlots = body.slots.filter(({ bone }) => bone !== headBone);
  return figureArt(body, look, { hiddenSlots: otherSlots.map(({ name }) => name) });
}

/** Small animals are enlarged a lot, so their lines are made thinner to match the other figures. */
function withThinnerLines<Look>(body: FigureBody<Look>, lineScale: number): FigureBody<Look> {
  const thin = (svg: string) =>
    svg.replace(/stroke-width="([\d.]+)"/g, (_all, width) => `stroke-width="${Number(width) * lineScale}"`);
  const draw = (look: Look) =>
    Object.fromEntries(Object.entries(body.draw(look)).map(([name, svg]) => [name, svg && thin(svg)]));
  return { ...body, draw };
}

const bosses: readonly BossSource[] = [
  boss(['boss12', 'guanqia2'], dragon(), { color: '#ff6a3c' }, 'walk', [1.3, 0.66], '#ffb46a'),
  boss(
    ['boss9', 'guanqia4'],
    person({ build: 'tall', carries: 'blade' }),
    {
      head: 'robot',
      clothes: 'armour',
      coatColor: '#7fd4f2',
      back: 'cape',
      backItemColor: '#3f86d8',
      held: 'greatsword',
      heldItemColor: '#a9ecff',
    },
    'walk',
    [1.6, 0.76],
    '#9fd8f2',
  ),
  boss(
    ['boss8', 'guanqia5'],
    withThinnerLines(frog(), 0.65),
    { color: '#58b368', angry: true },
    'jump',
    [2.4, 1.5],
    '#a9c8dc',
  ),
  boss(
    ['boss3', 'guanqia7'],
    beast('bear'),
    { color: '#e6f4fd', angry: true },
    'walk',
    [1.8, 0.9],
    '#8fb8e0',
  ),
  boss(['boss1', 'guanqia8'], beast('dog'), { color: '#b5652f', angry: true }, 'run', [2.4, 1.08], '#f2a08a'),
  boss(
    ['boss4', 'guanqia10'],
    beast('wolf'),
    { color: '#8fa0b0', angry: true },
    'walk',
    [2.1, 0.98],
    '#b9bfd0',
  ),
];

export const bossFigures = bosses.map(({ figure, scaleInRaid, createFigure }) =>
  createFigure(`Dav/${figure}`, scaleInRaid),
);

export const BOSS_PICTURE_SIZE = { width: 210, height: 170 } as const;

/** The picture of a boss in lists and after a raid. */
function portrait({ createPicture, scaleInPicture, background }: BossSource): Art {
  const { width, height } = BOSS_PICTURE_SIZE;
  return art(
    width,
    height,
    box(3, 3, width - 6, height - 6, 14, background, outlined) +
      oval(width / 2, height - 22, 78, 14, lighter(background, 0.4)) +
      scaledAt(width / 2, height - 24, scaleInPicture, createPicture().svg),
  );
}

export const BOSS_HEAD_SIZE = { width: 72, height: 44 } as const;

/** The head of a boss without a background, for buttons that are too small for the whole picture. */
function headPicture({ createHeadPicture }: BossSource): Art {
  const { svg } = createHeadPicture();
  const head = visibleBoundsOf(svg);
  const { width, height } = BOSS_HEAD_SIZE;
  const scale = Math.min(width / head.width, height / head.height);
  const left = width / 2 - (head.x + head.width / 2) * scale;
  const top = height / 2 - (head.y + head.height / 2) * scale;
  return art(width, height, scaledAt(left, top, scale, svg));
}

/** Each boss has a whole picture, such as "guanqia2", and a picture of its head, "guanqia2_head". */
export const bossPictures: Readonly<Record<string, Art>> = Object.fromEntries(
  bosses.flatMap((source) => [
    [source.icon, portrait(source)],
    [`${source.icon}_head`, headPicture(source)],
  ]),
);
