/** A mistake in a description, told to its author: where it stands and what is wrong. */
export class ContentError extends Error {
  override name = 'ContentError';

  constructor(
    readonly where: readonly string[],
    readonly what: string,
  ) {
    super(`${where.join(' / ')}: ${what}`);
  }
}

/** Ends with the names that would have been right. */
export function unknown(what: string, name: string, known: Iterable<string>): string {
  const names = [...known];
  return `there is no ${what} "${name}"; there ${names.length ? `is ${names.join(', ')}` : 'is none'}`;
}
