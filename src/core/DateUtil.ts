import { wallClock } from '#engine';

export class DateUtil {
  /** Whether two times are on the same day in the device's time zone. */
  static isSameDay(time: number, other: number): boolean {
    return new Date(time).toDateString() === new Date(other).toDateString();
  }

  /** Returns the current time in milliseconds since 1970. */
  static getCrtTime(): number {
    return wallClock.now();
  }

  /** Returns "05:09" for 309 seconds. Hours are added if there are any, or if the mode is "h:m:s". */
  static formatSeconds(seconds: number, mode: 'auto' | 'h:m:s' = 'auto'): string {
    const hours = Math.floor(seconds / 3600);
    const parts = [Math.floor(seconds / 60) % 60, seconds % 60];
    if (hours !== 0 || mode === 'h:m:s') parts.unshift(hours);
    return parts.map((part) => DateUtil.padZero(part)).join(':');
  }

  /** Returns "05" for 5. */
  static padZero(value: number, width = 2): string {
    return String(value).padStart(width, '0');
  }
}
