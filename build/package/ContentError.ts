/** A mistake in a description, told to its author: where it stands and what is wrong. */
export class ContentError extends Error {
  override name = 'ContentError';

  constructor(
    readonly location: readonly string[],
    readonly problem: string,
  ) {
    super(`${location.join(' / ')}: ${problem}`);
  }
}

/** Ends with the names that would have been right. */
export function unknownName(problem: string, name: string, known: Iterable<string>): string {
  const names = [...known];
  return `there is no ${problem} "${name}"; there ${names.length ? `is ${names.join(', ')}` : 'is none'}`;
}
