/** Holds one ad at a time. A new ad replaces the old one. */
export class AdPlacement<Ad extends { destroy(): void }> {
  private ad: Ad | undefined;
  private owner: object | undefined;

  /** If there is an owner, `clearIfOwnedBy` removes this ad, but not a newer one. */
  replaceWith(ad: Ad, owner?: object): void {
    this.clear();
    this.ad = ad;
    this.owner = owner;
  }

  holds(ad: Ad): boolean {
    return ad === this.ad;
  }

  /** Removes this ad, unless a newer one has already replaced it. */
  remove(ad: Ad): void {
    if (this.holds(ad)) this.clear();
  }

  clear(): void {
    const { ad } = this;
    this.ad = undefined;
    this.owner = undefined;
    ad?.destroy();
  }

  clearIfOwnedBy(owner: object): void {
    if (owner === this.owner) this.clear();
  }
}
