/** Something that happens once. Who asks before it is told when it does, who asks later at once. */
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
