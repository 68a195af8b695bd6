/** Interval between two lines if the output can't overwrite a line, as in the logs of a server. */
const LOG_INTERVAL_MS = 5000;

/** Returns a function that prints how many products are ready. */
export function progressLogger(total: number): (done: number) => void {
  let nextLogTime = Date.now() + LOG_INTERVAL_MS;
  return (done) => {
    const line = `${done} of ${total} packages, figures and sounds are ready`;
    const isFinished = done === total;
    if (process.stdout.isTTY) {
      const lineEnd = isFinished ? '\n' : '';
      process.stdout.write(`\r${line}${lineEnd}`);
    } else if (isFinished || Date.now() > nextLogTime) {
      nextLogTime = Date.now() + LOG_INTERVAL_MS;
      console.log(line);
    }
  };
}
