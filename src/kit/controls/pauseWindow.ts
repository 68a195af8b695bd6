import type { Art } from '../art/Art.ts';
import type { Palette } from '../art/Palette.ts';
import { uiIcon } from '../art/widgets/uiIcon.ts';
import type { ComponentSource } from '../describe.ts';
import { component, picture, place, text } from '../describe.ts';
import { primaryButton, subtleButton } from './buttons.ts';
import { darkText } from './textStyles.ts';
import { RIBBON_OVERHANG_PX, windowBackground } from './windowFrame.ts';

interface PauseWindowOptions {
  readonly id?: string;
  /** Names of the two buttons, as the game's code expects them. */
  readonly homeButtonName: string;
  readonly resumeButtonName: string;
  /** Positions of the two buttons in the list of children. */
  readonly homeButtonIndex?: number;
  readonly resumeButtonIndex?: number;
  /** A picture for the pause of this game, and a `note` about what happens to the game in the meantime. */
  readonly illustration?: { readonly scene: Art | ComponentSource; readonly note: string };
}

const NOTE_HEIGHT_PX = 60;
/** Space between the note and the buttons. */
const NOTE_MARGIN_PX = 10;
/** Distance from the upper edge of the buttons to the lower end of the window. */
const BUTTON_AREA_HEIGHT_PX = 120;

const scenePart = (scene: Art | ComponentSource, position: { readonly x: number; readonly y: number }) =>
  'svg' in scene ? picture(scene, position) : place(scene, position);

/** The pause menu of a game, with buttons to go home and to resume. Its window class is `PauseWindow`. */
export function pauseWindow(name: string, palette: Palette, options: PauseWindowOptions): ComponentSource {
  const {
    id,
    homeButtonName,
    resumeButtonName,
    homeButtonIndex = 3,
    resumeButtonIndex = 4,
    illustration,
  } = options;
  const width = 560;
  const buttonWidth = 210;
  const buttonHeight = 76;
  const buttonGap = 40;
  const panelY = RIBBON_OVERHANG_PX;
  const sceneY = 116;
  const noteY = sceneY + (illustration?.scene.height ?? 0);
  const buttonY = illustration ? noteY + NOTE_HEIGHT_PX + NOTE_MARGIN_PX : 150;
  const height = buttonY + BUTTON_AREA_HEIGHT_PX;
  const home = place(subtleButton(`${name}Home`, palette, buttonWidth, buttonHeight, uiIcon('home', 40)), {
    name: homeButtonName,
    index: homeButtonIndex,
    x: (width - buttonGap) / 2 - buttonWidth,
    y: buttonY,
    title: '回家',
  });
  const resume = place(primaryButton(`${name}GoOn`, palette, buttonWidth, buttonHeight, uiIcon('play', 40)), {
    name: resumeButtonName,
    index: resumeButtonIndex,
    x: (width + buttonGap) / 2,
    y: buttonY,
    title: '继续',
  });
  const frame = { title: '休息一下', x: 0, y: panelY, width, height: height - panelY };
  return component(name, width, height, {
    id,
    parts: [
      windowBackground(`${name}Ground`, palette, frame),
      ...(homeButtonIndex < resumeButtonIndex ? [home, resume] : [resume, home]),
      ...(illustration
        ? [
            scenePart(illustration.scene, { x: (width - illustration.scene.width) / 2, y: sceneY }),
            text(illustration.note, {
              name: 'note',
              x: 30,
              y: noteY,
              width: width - 60,
              height: NOTE_HEIGHT_PX,
              ...darkText(palette, 26),
            }),
          ]
        : []),
    ],
  });
}
