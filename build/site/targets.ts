import type { ContentFormat } from '../content/ContentFormat.ts';
import { highQualityFormat, lowQualityFormat, miniGameFormat } from '../content/ContentFormat.ts';
import type { FontFile } from './font.ts';

/** A platform, or a group of platforms, that packages are built for. */
export interface Target {
  /** Whether a web page runs the first script, or the platform itself. */
  readonly startedBy: readonly ('page' | 'runtime')[];
  /** Platforms for which the first script loads adapters. They connect the engine to the runtime. */
  readonly adapterNames: readonly string[];
  /** Whether the engine's own script contains this connection, for runtimes without adapters. */
  readonly isConnectedInEngine?: boolean;
  readonly contentFormat: ContentFormat;
  readonly fonts: readonly FontFile[];
  /** Includes the gallery, which is for developers: no button leads to it. */
  readonly hasGallery: boolean;
  /** If there are limits, each game gets a subpackage of its own. */
  readonly limits?: PackageLimits;
  /** The name of the list of subpackages in `game.json`. Default: `subpackages`. */
  readonly subpackageListName?: string;
  /** Whether this is a quick game, which has its settings in `manifest.json`. */
  readonly isQuickGame?: boolean;
}

export interface PackageLimits {
  /** Extensions of the files that the platform accepts. */
  readonly fileTypes: readonly string[];
  /** Maximum size outside subpackages. */
  readonly maxMainPackageMb: number;
  /** Maximum size including subpackages. */
  readonly maxTotalMb: number;
}

function miniGameTarget(...adapterNames: string[]): Target {
  return {
    startedBy: ['runtime'],
    adapterNames,
    isConnectedInEngine: adapterNames.length === 0,
    contentFormat: miniGameFormat,
    fonts: ['font.ttf'],
    hasGallery: false,
    limits: {
      fileTypes: ['png', 'jpg', 'json', 'js', 'mp3', 'ogg', 'ttf', 'bin', 'zip'],
      maxMainPackageMb: 4,
      maxTotalMb: 20,
    },
  };
}

/** For web pages and for other platforms without limits. */
export const defaultTarget: Target = {
  startedBy: ['page', 'runtime'],
  adapterNames: ['wechat', 'baidu'],
  contentFormat: highQualityFormat,
  fonts: ['font.woff2', 'font.ttf'],
  hasGallery: true,
};

/** The default package with smaller content, because tests use small pages. */
export const testTarget: Target = { ...defaultTarget, contentFormat: lowQualityFormat };

export const targets = {
  wechat: miniGameTarget('wechat'),
  baidu: miniGameTarget('baidu'),
  douyin: { ...miniGameTarget(), subpackageListName: 'subPackages' },
  // OPPO, vivo, Huawei, Xiaomi and Honor
  quickgame: { ...miniGameTarget(), isQuickGame: true },
  // The app shells on Android and HarmonyOS open the web page.
  shell: {
    startedBy: ['page'],
    adapterNames: [],
    contentFormat: { ...highQualityFormat, soundFormats: ['ogg'] },
    fonts: ['font.woff2'],
    hasGallery: false,
  },
} satisfies Readonly<Record<string, Target>>;
