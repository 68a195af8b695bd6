/** The pages of a row in both shops. */
export enum ShopState {
  Locked = 0,
  ForSale = 1,
  Owned = 2,
}
