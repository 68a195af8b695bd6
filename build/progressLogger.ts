/** Interval between two lines if the output can't overwrite a line, as in the logs of a server. */
const LOG_INTERVAL_MS = 5000;

/** Returns a function that prints how many products are ready. */
export function progressLogger(total: number): (done: number) => void {
  let nextLogTime = Date.now() + LOG_INTERVAL_MS;
  return (done) => {
    const line = `${done} of ${total} packages, figures and sounds are ready`;
    if (process.stdout.isTTY) process.stdout.write(`\r${line}${done === total ? '\n' : ''}`);
    else if (done === total || Date.now() > nextLogTime) {
      nextLogTime = Date.now() + LOG_INTERVAL_MS;
      console.log(line);
    }
  };
}
