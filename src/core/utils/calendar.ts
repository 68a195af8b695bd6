import { DateUtil } from '../DateUtil.ts';

const now = () => new Date(DateUtil.getCrtTime());

const isNationalHoliday = (date: Date) => date.getMonth() === 9 && date.getDate() <= 7;

/** Other days off besides weekends and the national holiday. */
const DAYS_OFF = [
  '2025-1-1',
  '2025-1-28',
  '2025-1-29',
  '2025-1-30',
  '2025-1-31',
  '2025-2-1',
  '2025-2-2',
  '2025-2-3',
];

/** Other holidays on which minors may play, besides the national holiday. */
const EXTRA_PLAY_DAYS = [1, 24, 25, 26, 27, 28, 29, 30].map((day) => `2022-1-${day}`);

const dateKey = (date: Date) => `${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()}`;

/** Whether today is neither a weekend nor a holiday. */
export function isWorkDay(): boolean {
  const today = now();
  const isWeekend = [0, 6].includes(today.getDay());
  return !isNationalHoliday(today) && !isWeekend && !DAYS_OFF.includes(dateKey(today));
}

/** Whether it is between 8:00 and 19:00. */
export function isDayHours(): boolean {
  const today = now();
  console.log('time of day', today.getHours(), today.getMinutes());
  return today.getHours() > 7 && today.getHours() < 19;
}

/** Whether minors may play now: from 20:00 to 21:00 on Fridays, weekends and holidays. */
export function canPlay(): boolean {
  const today = now();
  logDate(today);
  const isPlayHour = today.getHours() === 20;
  const isFridayOrWeekend = [5, 6, 0].includes(today.getDay());
  const isHoliday = isNationalHoliday(today) || EXTRA_PLAY_DAYS.includes(dateKey(today));
  return isPlayHour && (isFridayOrWeekend || isHoliday);
}

/** If a player wonders why they can't play, the console shows the date of the device. */
function logDate(date: Date): void {
  console.log('y', date.getFullYear());
  console.log('h', date.getHours());
  console.log('m', date.getMonth());
  console.log('d', date.getDate());
  console.log('wd', date.getDay());
}

/** Whether two times are on the same day. Without `reference`, compares with today. */
export function isSameDate(time: number, reference = 0): boolean {
  return DateUtil.isSameDay(time, reference || DateUtil.getCrtTime());
}
