import type { Palette } from '../art/Palette.ts';
import { sign } from '../art/widgets/signs.ts';
import type { ComponentSource } from '../describe.ts';
import { component, place } from '../describe.ts';
import { loudButton, quietButton } from './buttons.ts';
import { RIBBON_ABOVE, windowGround } from './windowFrame.ts';

interface PauseSource {
  readonly id?: string;
  /** What the game's code calls the two buttons. */
  readonly home: string;
  readonly goOn: string;
  /** Their places among the children. */
  readonly homeIndex?: number;
  readonly goOnIndex?: number;
}

/** A game's pause: go home, or go on. `PauseWindow` is its code. */
export function pauseWindow(name: string, palette: Palette, source: PauseSource): ComponentSource {
  const { id, home, goOn, homeIndex = 3, goOnIndex = 4 } = source;
  const [width, height] = [560, 270];
  const [buttonWidth, buttonHeight, gap] = [210, 76, 40];
  const top = RIBBON_ABOVE;
  const y = 136;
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
    ],
  });
}
