/** A mistake in a content description: its location and what is wrong. */
export class ContentError extends Error {
  override name = 'ContentError';

  constructor(
    readonly location: readonly string[],
    readonly problem: string,
  ) {
    super(`${location.join(' / ')}: ${problem}`);
  }
}

/** Returns a message that lists the available names. */
export function unknownName(problem: string, name: string, known: Iterable<string>): string {
  const names = [...known];
  return `there is no ${problem} "${name}"; there ${names.length ? `is ${names.join(', ')}` : 'is none'}`;
}
