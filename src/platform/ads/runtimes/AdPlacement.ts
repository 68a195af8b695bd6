/** A place on the screen for one ad at a time. */
export class AdPlacement<Ad extends { destroy(): void }> {
  private ad: Ad | undefined;
  private owner: object | undefined;

  /** The owner can take this ad away, but none that comes after it. */
  put(ad: Ad | undefined, owner?: object): void {
    this.clear();
    this.ad = ad;
    this.owner = owner;
  }

  holds(ad: Ad | undefined): boolean {
    return ad !== undefined && ad === this.ad;
  }

  clear(): void {
    const { ad } = this;
    this.ad = undefined;
    this.owner = undefined;
    ad?.destroy();
  }

  clearOf(owner: object): void {
    if (owner === this.owner) this.clear();
  }
}
