import { isRecord, parseRecord } from '../records.ts';

const TEXT_FIELDS = [
  'appId',
  /** Until this date no insistent ads. */
  'showTime',
  /** Until this date no buttons to more games. */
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
  /** The app packages whose ad-type codes are asked for, and the channel of each. */
  'packages',
  'channels',
  /** Places where the insistent ads are shut off. */
  'regions',
] as const;

/** What one place to run has in the ad configuration: ids, dates and texts. Anything may be missing. */
export type AdSection = { [Key in (typeof TEXT_FIELDS)[number]]?: string } & {
  [Key in (typeof LIST_FIELDS)[number]]?: readonly string[];
} & {
  /** Seconds. */
  bannerLoopTime?: number;
};

/** The configuration file: kept from casual eyes, no secret. */
export function writeAdSections(sections: Readonly<Record<string, AdSection>>): Uint8Array {
  return new TextEncoder().encode(encodeURIComponent(JSON.stringify(sections))).reverse();
}

/**
 * One section of the configuration file, whose bytes are the encoded JSON text in reverse. A file or a section
 * that is broken or missing counts as empty.
 */
export function readAdSection(file: Uint8Array, key: string): AdSection {
  const storedSection = parseRecord(decode(file))[key];
  const section: AdSection = {};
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

function decode(file: Uint8Array): string {
  try {
    return decodeURIComponent(new TextDecoder().decode(file.slice().reverse()));
  } catch {
    return '';
  }
}
