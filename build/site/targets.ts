import type { ContentForm } from '../content/ContentForm.ts';
import { fullForm, lightForm, smallForm } from '../content/ContentForm.ts';
import type { FontFile } from './font.ts';

/** A place that packages are built for: what it takes and reads. */
export interface Target {
  /** Who runs the first script: a page, or the runtime itself. */
  readonly starts: readonly ('page' | 'runtime')[];
  /** The runtimes that need adapters. */
  readonly adapters: readonly string[];
  readonly content: ContentForm;
  readonly fonts: readonly FontFile[];
  /** Whether browsers come for the page again and again, and keep its files meanwhile. */
  readonly isVisited?: boolean;
  /** With the things to try out that no button leads to. */
  readonly gallery: boolean;
  /** Where there are any, each game gets a subpackage of its own. */
  readonly limits?: Limits;
}

export interface Limits {
  /** Endings of the files that get into the package. */
  readonly types: readonly string[];
  /** Megabytes outside subpackages. */
  readonly first: number;
  /** Megabytes in all. */
  readonly whole: number;
}

function miniGame(...adapters: string[]): Target {
  return {
    starts: ['runtime'],
    adapters,
    content: lightForm,
    fonts: ['font.ttf'],
    gallery: false,
    limits: {
      types: ['png', 'jpg', 'json', 'js', 'mp3', 'ogg', 'ttf', 'bin', 'zip'],
      first: 4,
      whole: 20,
    },
  };
}

/** For a page, and for whatever else sets no limits. */
export const everywhere: Target = {
  starts: ['page', 'runtime'],
  adapters: ['wechat', 'baidu'],
  content: fullForm,
  fonts: ['font.woff2', 'font.ttf'],
  isVisited: true,
  gallery: true,
};

/** The same package, as small as the pages that tests look at. */
export const forTests: Target = { ...everywhere, content: smallForm };

export const targets = {
  wechat: miniGame('wechat'),
  baidu: miniGame('baidu'),
  douyin: miniGame(),
  // OPPO, vivo, Huawei, Xiaomi and Honor
  quickgame: miniGame(),
  // The app shells on Android and HarmonyOS open the page.
  shell: {
    starts: ['page'],
    adapters: [],
    content: { ...fullForm, sounds: ['ogg'] },
    fonts: ['font.woff2'],
    gallery: false,
  },
} satisfies Readonly<Record<string, Target>>;
