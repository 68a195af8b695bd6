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
export function unknownNameMessage(kind: string, name: string, available: Iterable<string>): string {
  return `unknown ${kind} "${name}"; available: ${[...available].join(', ') || 'none'}`;
}
