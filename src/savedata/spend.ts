/** Takes an amount out of a purse when there is enough, and tells whether it did. */
export function spend<Name extends string>(purse: Record<Name, number>, name: Name, amount: number): boolean {
  if (amount > purse[name]) return false;
  purse[name] -= amount;
  return true;
}
