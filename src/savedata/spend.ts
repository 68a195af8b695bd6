/** Subtracts an amount, if there is enough. Returns whether there was. */
export function spend<Name extends string>(
  balances: Record<Name, number>,
  currency: Name,
  amount: number,
): boolean {
  if (amount > balances[currency]) return false;
  balances[currency] -= amount;
  return true;
}
