/** Ends the command with a message instead of a stack trace. */
export function exitWithError(message: string): never {
  console.error(message);
  process.exit(1);
}
