/** Milliseconds between two lines where a line can't be written over, as in the records of a server. */
const PAUSE = 5000;

/** Shows how far the making of content has come. */
export function progress(total: number): (done: number) => void {
  let next = Date.now() + PAUSE;
  return (done) => {
    const line = `${done} of ${total} packages, figures and sounds are ready`;
    if (process.stdout.isTTY) process.stdout.write(`\r${line}${done === total ? '\n' : ''}`);
    else if (done === total || Date.now() > next) {
      next = Date.now() + PAUSE;
      console.log(line);
    }
  };
}
