import type { FigureBody, MarkupBySlot, Rig } from './FigureBody.ts';
import type { Move } from './Move.ts';

/** A file of animated figures. The builder calls the functions in it to draw the pictures. */
export interface FigureSource {
  readonly content: 'figures';
  /** Path in `subpack2/sk/`, without a file extension. */
  readonly path: string;
  readonly scale: number;
  readonly rig: Rig;
  readonly actions: readonly (readonly [name: string, move: Move])[];
  readonly skins: readonly (readonly [name: string, parts: () => MarkupBySlot])[];
  readonly extraPictures: readonly (readonly [name: string, slot: string, parts: () => MarkupBySlot])[];
}

export interface FigureOptions<Look> {
  readonly path: string;
  readonly body: FigureBody<Look>;
  readonly skins: Readonly<Record<string, Look>>;
  /** The moves to include, in this order. To rename moves, pass an object: `{ attack1: 'blade' }`. Default: all. */
  readonly actions?: readonly string[] | Readonly<Record<string, string | Move>>;
  /** Extra pictures that games can put into a slot, each drawn from a look: `{ held: { axe: { held: 'axe' } } }`. */
  readonly extraPictures?: Readonly<Record<string, Readonly<Record<string, Look>>>>;
  readonly scale?: number;
}

/**
 * Describes a file of animated figures:
 *
 *     export default figures({
 *       path: 'guards/1',
 *       body: person({ carries: 'blade' }),
 *       skins: { recruit: { coatColor: '#4c8f5a', held: 'sword' }, captain: { hat: 'helmet', held: 'sword' } },
 *       actions: ['stand', 'walk', 'blade', 'hit', 'die'],
 *     });
 */
export function figures<Look>(options: FigureOptions<Look>): FigureSource {
  const { path, body, skins, scale = 1 } = options;
  return {
    content: 'figures',
    path,
    scale,
    rig: body,
    actions: actionsOf(options),
    skins: Object.entries(skins).map(([name, look]) => [name, () => body.draw(look)]),
    extraPictures: extraPicturesOf(options),
  };
}

/** Returns the name and the move of each action. */
function actionsOf<Look>({ path, body, actions }: FigureOptions<Look>): FigureSource['actions'] {
  if (!actions) return Object.entries(body.moves);
  // A list such as ['walk', 'run'].
  if (Array.isArray(actions)) return actions.map((name) => [name, moveOf(body, name, path)]);
  // An object such as { attack1: 'blade' }. Its values can also be new moves.
  return Object.entries(actions).map(([name, move]) => {
    const isMoveName = typeof move === 'string';
    return [name, isMoveName ? moveOf(body, move, path) : move];
  });
}

function moveOf({ moves }: Rig, name: string, path: string): Move {
  const move = moves[name];
  if (!move) throw new Error(`${path}: the body has no "${name}"; it has ${Object.keys(moves).join(', ')}`);
  return move;
}

/** Returns the name, the slot and the markup of each extra picture. */
function extraPicturesOf<Look>({
  body,
  extraPictures = {},
}: FigureOptions<Look>): FigureSource['extraPictures'] {
  return Object.entries(extraPictures).flatMap(([slot, looks]) =>
    Object.entries(looks).map(([name, look]) => [name, slot, () => body.draw(look)] as const),
  );
}
