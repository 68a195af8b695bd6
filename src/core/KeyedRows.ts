type Key = string | number;

/** Rows with a lookup by key. Several key columns make one key: columns with 3 and 2 are found by (3, 2) and by "3_2". */
export class KeyedRows<Row extends object> {
  private readonly _hash = new Map<string, Row>();

  constructor(
    private readonly _arr: Row[],
    private readonly _keyName: string | readonly string[],
  ) {
    for (const row of _arr) this._hash.set(this.getRowKey(row), row);
  }

  /** The rows in the order of their file. */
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

  /** Of rows with the same key, the last one. */
  getData(key: Key, ...more: Key[]): Row | undefined {
    return this._hash.get(this.buildKey(key, ...more));
  }

  /** A row that is replaced stays in the list; only the lookup forgets it. */
  addOrReplace(key: Key, row: Row, ...more: Key[]): void {
    const text = this.buildKey(key, ...more);
    if (!this._hash.has(text)) this._arr.push(row);
    this._hash.set(text, row);
  }

  remove(key: Key, ...more: Key[]): void {
    const text = this.buildKey(key, ...more);
    const row = this._hash.get(text);
    const at = row ? this._arr.indexOf(row) : -1;
    if (at >= 0) this._arr.splice(at, 1);
    this._hash.delete(text);
  }
}
