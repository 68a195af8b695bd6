const loggedMessages = new Set<string>();

/** Logs an error, but only the first time. Games can cause the same error in every step. */
export function logErrorOnce(message: string): void {
  if (loggedMessages.has(message)) return;
  loggedMessages.add(message);
  console.error(message);
}
