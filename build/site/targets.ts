import type { ContentFormat } from '../content/ContentFormat.ts';
import { fullFormat, miniGameFormat, smallFormat } from '../content/ContentFormat.ts';
import type { FontFile } from './font.ts';

/** A place that packages are built for: what it takes and reads. */
export interface Target {
  /** Who runs the first script: a page, or the runtime itself. */
  readonly startedBy: readonly ('page' | 'runtime')[];
  /** The runtimes that need adapters. */
  readonly adapters: readonly string[];
  readonly content: ContentFormat;
  readonly fonts: readonly FontFile[];
  /** Whether browsers come for the page again and again, and keep its files meanwhile. */
  readonly isCachedByBrowsers?: boolean;
  /** With the things to try out that no button leads to. */
  readonly hasGallery: boolean;
  /** Where there are any, each game gets a subpackage of its own. */
  readonly limits?: Limits;
}

export interface Limits {
  /** Endings of the files that get into the package. */
  readonly fileTypes: readonly string[];
  /** Megabytes outside subpackages. */
  readonly mainPackageMb: number;
  /** Megabytes in all. */
  readonly totalMb: number;
}

function miniGame(...adapters: string[]): Target {
  return {
    startedBy: ['runtime'],
    adapters,
    content: miniGameFormat,
    fonts: ['font.ttf'],
    hasGallery: false,
    limits: {
      fileTypes: ['png', 'jpg', 'json', 'js', 'mp3', 'ogg', 'ttf', 'bin', 'zip'],
      mainPackageMb: 4,
      totalMb: 20,
    },
  };
}

/** For a page, and for whatever else sets no limits. */
export const defaultTarget: Target = {
  startedBy: ['page', 'runtime'],
  adapters: ['wechat', 'baidu'],
  content: fullFormat,
  fonts: ['font.woff2', 'font.ttf'],
  isCachedByBrowsers: true,
  hasGallery: true,
};

/** The same package, as small as the pages that tests look at. */
export const testTarget: Target = { ...defaultTarget, content: smallFormat };

export const targets = {
  wechat: miniGame('wechat'),
  baidu: miniGame('baidu'),
  douyin: miniGame(),
  // OPPO, vivo, Huawei, Xiaomi and Honor
  quickgame: miniGame(),
  // The app shells on Android and HarmonyOS open the page.
  shell: {
    startedBy: ['page'],
    adapters: [],
    content: { ...fullFormat, sounds: ['ogg'] },
    fonts: ['font.woff2'],
    hasGallery: false,
  },
} satisfies Readonly<Record<string, Target>>;
