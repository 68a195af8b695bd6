/** Something that happens once. Callbacks run when it happens, or immediately if it already has. */
export class Milestone {
  private callbacks: (() => void)[] | null = [];

  whenReached(run: () => void): void {
    if (this.callbacks) this.callbacks.push(run);
    else run();
  }

  reach(): void {
    const callbacks = this.callbacks ?? [];
    this.callbacks = null;
    for (const run of callbacks) run();
  }
}
