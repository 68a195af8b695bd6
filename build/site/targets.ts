import type { ContentFormat } from '../content/ContentFormat.ts';
import { highQualityFormat, lowQualityFormat, miniGameFormat } from '../content/ContentFormat.ts';
import type { FontFile } from './font.ts';

/** A platform, or a group of platforms, that packages are built for. */
export interface Target {
  /** Whether a web page runs the first script, or the platform itself. */
  readonly startedBy: readonly ('page' | 'runtime')[];
  /** Platforms that need an adapter script. */
  readonly adapters: readonly string[];
  readonly content: ContentFormat;
  readonly fonts: readonly FontFile[];
  /** Whether browsers may keep files of an earlier version in their cache. */
  readonly isCachedByBrowsers?: boolean;
  /** Includes the gallery, which is for developers: no button leads to it. */
  readonly hasGallery: boolean;
  /** If there are limits, each game gets a subpackage of its own. */
  readonly limits?: Limits;
}

export interface Limits {
  /** Extensions of the files that the platform accepts. */
  readonly fileTypes: readonly string[];
  /** Maximum size outside subpackages. */
  readonly mainPackageMb: number;
  /** Maximum size including subpackages. */
  readonly totalMb: number;
}

function miniGameTarget(...adapters: string[]): Target {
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

/** For web pages and for other platforms without limits. */
export const defaultTarget: Target = {
  startedBy: ['page', 'runtime'],
  adapters: ['wechat', 'baidu'],
  content: highQualityFormat,
  fonts: ['font.woff2', 'font.ttf'],
  isCachedByBrowsers: true,
  hasGallery: true,
};

/** The default package with smaller content, because tests use small pages. */
export const testTarget: Target = { ...defaultTarget, content: lowQualityFormat };

export const targets = {
  wechat: miniGameTarget('wechat'),
  baidu: miniGameTarget('baidu'),
  douyin: miniGameTarget(),
  // OPPO, vivo, Huawei, Xiaomi and Honor
  quickgame: miniGameTarget(),
  // The app shells on Android and HarmonyOS open the web page.
  shell: {
    startedBy: ['page'],
    adapters: [],
    content: { ...highQualityFormat, sounds: ['ogg'] },
    fonts: ['font.woff2'],
    hasGallery: false,
  },
} satisfies Readonly<Record<string, Target>>;
