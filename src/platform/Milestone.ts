/** Something that happens once. Who asks before it is told when it does, who asks later at once. */
export class Milestone {
  private waiting: (() => void)[] | null = [];

  after(run: () => void): void {
    if (this.waiting) this.waiting.push(run);
    else run();
  }

  reach(): void {
    const waiting = this.waiting ?? [];
    this.waiting = null;
    for (const run of waiting) run();
  }
}
