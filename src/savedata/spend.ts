/** Subtracts an amount, if there is enough. Returns whether there was. */
export function spend<Name extends string>(purse: Record<Name, number>, name: Name, amount: number): boolean {
  if (amount > purse[name]) return false;
  purse[name] -= amount;
  return true;
}
