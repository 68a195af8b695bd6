import type { Art } from '../art/Art.ts';
import type { Palette } from '../art/Palette.ts';
import { sign } from '../art/widgets/signs.ts';
import type { ComponentSource } from '../describe.ts';
import { component, picture, place, text } from '../describe.ts';
import { loudButton, quietButton } from './buttons.ts';
import { inked } from './letters.ts';
import { RIBBON_ABOVE, windowGround } from './windowFrame.ts';

interface PauseSource {
  readonly id?: string;
  /** What the game's code calls the two buttons. */
  readonly home: string;
  readonly goOn: string;
  /** Their places among the children. */
  readonly homeIndex?: number;
  readonly goOnIndex?: number;
  /** What a pause looks like in this game, and what becomes of the game meanwhile: the text `note`. */
  readonly shows?: { readonly scene: Art | ComponentSource; readonly note: string };
}

const NOTE_HEIGHT = 56;

const sceneAt = (scene: Art | ComponentSource, at: { readonly x: number; readonly y: number }) =>
  'svg' in scene ? picture(scene, at) : place(scene, at);

/** A game's pause: go home, or go on. `PauseWindow` is its code. */
export function pauseWindow(name: string, palette: Palette, source: PauseSource): ComponentSource {
  const { id, home, goOn, homeIndex = 3, goOnIndex = 4, shows } = source;
  const width = 560;
  const [buttonWidth, buttonHeight, gap] = [210, 76, 40];
  const top = RIBBON_ABOVE;
  const sceneY = 116;
  const y = shows ? sceneY + shows.scene.height + NOTE_HEIGHT : 136;
  const height = y + 134;
  const buttons = [
    place(quietButton(`${name}Home`, palette, buttonWidth, buttonHeight, sign('home', 40)), {
      name: home,
      index: homeIndex,
      x: (width - gap) / 2 - buttonWidth,
      y,
      title: '回家',
    }),
    place(loudButton(`${name}GoOn`, palette, buttonWidth, buttonHeight, sign('play', 40)), {
      name: goOn,
      index: goOnIndex,
      x: (width + gap) / 2,
      y,
      title: '继续',
    }),
  ];
  const frame = { title: '休息一下', x: 0, y: top, width, height: height - top };
  return component(name, width, height, {
    id,
    parts: [
      windowGround(`${name}Ground`, palette, frame),
      ...(homeIndex < goOnIndex ? buttons : buttons.reverse()),
      ...(shows
        ? [
            sceneAt(shows.scene, { x: (width - shows.scene.width) / 2, y: sceneY }),
            text(shows.note, {
              name: 'note',
              x: 30,
              y: y - NOTE_HEIGHT,
              width: width - 60,
              height: NOTE_HEIGHT,
              ...inked(palette, 26),
            }),
          ]
        : []),
    ],
  });
}
