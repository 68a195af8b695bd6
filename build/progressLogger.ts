/** Milliseconds between two lines where a line can't be written over, as in the records of a server. */
const LOG_INTERVAL_MS = 5000;

/** Shows how far the making of content has come. */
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
