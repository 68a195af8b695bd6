/** Pages of a row in the shops of both games. */
export enum ShopState {
  Locked = 0,
  ForSale = 1,
  Owned = 2,
}
