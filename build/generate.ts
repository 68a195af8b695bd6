/*
 * Runs writeClasses; a failure prints its message and sets exit code 1.
 */
import writeClasses from './content/writeClasses.ts';

await writeClasses().catch(({ message }: Error) => {
  console.error(message);
  process.exitCode = 1;
});
