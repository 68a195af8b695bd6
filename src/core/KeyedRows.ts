type Key = string | number;

/**
 * Finds the rows of a table by their key. A key can consist of several columns: a row with 3 and 2 in its key columns
 * is found with `getData(3, 2)` or `getData('3_2')`.
 */
export class KeyedRows<Row extends object> {
  private readonly _hash = new Map<string, Row>();

  constructor(
    private readonly _arr: Row[],
    private readonly _keyName: string | readonly string[],
  ) {
    for (const row of _arr) this._hash.set(this.getRowKey(row), row);
  }

  /** All rows in the order of the table file. */
  get rows(): readonly Row[] {
    return this._arr;
  }

  get hash(): ReadonlyMap<string, Row> {
    return this._hash;
  }

  get length(): number {
    return this._arr.length;
  }

  getRowKey(row: Row): string {
    const columns = typeof this._keyName === 'string' ? [this._keyName] : this._keyName;
    return columns.map((column) => String(Reflect.get(row, column))).join('_');
  }

  buildKey(key: Key, ...more: Key[]): string {
    return [key, ...more].join('_');
  }

  /** Returns the last row with this key. */
  getData(key: Key, ...more: Key[]): Row | undefined {
    return this._hash.get(this.buildKey(key, ...more));
  }

  /**
   * Adds a row, or replaces the one with the same key. A replaced row stays in `rows`, but is no longer found by key.
   */
  addOrReplace(key: Key, row: Row, ...more: Key[]): void {
    const fullKey = this.buildKey(key, ...more);
    if (!this._hash.has(fullKey)) this._arr.push(row);
    this._hash.set(fullKey, row);
  }

  /** Removes the row with this key. */
  remove(key: Key, ...more: Key[]): void {
    const fullKey = this.buildKey(key, ...more);
    const row = this._hash.get(fullKey);
    const index = row ? this._arr.indexOf(row) : -1;
    if (index >= 0) this._arr.splice(index, 1);
    this._hash.delete(fullKey);
  }
}
