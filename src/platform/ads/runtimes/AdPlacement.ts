/** Holds one ad at a time. A new ad replaces the old one. */
export class AdPlacement<Ad extends { destroy(): void }> {
  private currentAd: Ad | undefined;
  private currentOwner: object | undefined;

  /** If there is an owner, `removeIfOwnedBy` removes this ad, but not a newer one. */
  replaceWith(ad: Ad, owner?: object): void {
    this.removeCurrentAd();
    this.currentAd = ad;
    this.currentOwner = owner;
  }

  isCurrentAd(ad: Ad): boolean {
    return ad === this.currentAd;
  }

  /** Removes this ad, unless a newer one has already replaced it. */
  removeIfCurrent(ad: Ad): void {
    if (this.isCurrentAd(ad)) this.removeCurrentAd();
  }

  removeCurrentAd(): void {
    const { currentAd } = this;
    this.currentAd = undefined;
    this.currentOwner = undefined;
    currentAd?.destroy();
  }

  /** Returns whether the ad belonged to this owner. */
  removeIfOwnedBy(owner: object): boolean {
    const isOwner = owner === this.currentOwner;
    if (isOwner) this.removeCurrentAd();
    return isOwner;
  }
}
