import { isRecord, parseJsonObject } from '../records.ts';

const TEXT_FIELDS = [
  'appId',
  /** No intrusive ads before this date. */
  'showTime',
  /** No buttons to more games before this date. */
  'showMore',
  'splash',
  'video',
  'mediaId',
  'cdn',
  'author',
  'authorId',
  'age',
  'company',
] as const;

const LIST_FIELDS = [
  'banner',
  'nativeOther',
  'nativePause',
  'nativeResult',
  'insert',
  /** The app packages whose ad-type codes are requested, and the channel of each. */
  'packages',
  'channels',
  /** Names of provinces and cities where intrusive ads are blocked. */
  'regions',
] as const;

/** The ad configuration of one platform: ids, dates and texts. All fields are optional. */
export type AdConfigSection = { [Key in (typeof TEXT_FIELDS)[number]]?: string } & {
  [Key in (typeof LIST_FIELDS)[number]]?: readonly string[];
} & {
  /** In seconds. */
  bannerLoopTime?: number;
};

/** Encodes the configuration file. This only hides it from casual readers; it is not encrypted. */
export function encodeAdConfigFile(sections: Readonly<Record<string, AdConfigSection>>): Uint8Array {
  return new TextEncoder().encode(encodeURIComponent(JSON.stringify(sections))).reverse();
}

/**
 * Reads one section of the configuration file, without fields of a wrong type. Returns an empty section if the file or
 * the section is damaged or missing.
 */
export function readAdConfigSection(file: Uint8Array, key: string): AdConfigSection {
  const storedSection = parseJsonObject(decodeConfigFile(file))[key];
  const section: AdConfigSection = {};
  if (!isRecord(storedSection)) return section;
  for (const name of TEXT_FIELDS) {
    const value = storedSection[name];
    if (typeof value === 'string') section[name] = value;
  }
  for (const name of LIST_FIELDS) {
    const value = storedSection[name];
    if (Array.isArray(value)) section[name] = value.map(String);
  }
  if (typeof storedSection.bannerLoopTime === 'number') section.bannerLoopTime = storedSection.bannerLoopTime;
  return section;
}

/** Decodes URI-encoded text whose bytes are in reverse order. Returns an empty string if the file is damaged. */
function decodeConfigFile(file: Uint8Array): string {
  try {
    return decodeURIComponent(new TextDecoder().decode(file.slice().reverse()));
  } catch {
    return '';
  }
}
