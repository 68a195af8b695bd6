import { KeyedRows } from './KeyedRows.ts';

/** A data table. All callers share its rows, so don't change them. */
export class Table<Row extends object> {
  private readonly _hashList: KeyedRows<Row>;

  constructor(rows: Row[], keyName: string | readonly string[] = 'ID') {
    this._hashList = new KeyedRows(rows, keyName);
  }

  getData(key: string | number, ...more: (string | number)[]): Row | undefined {
    return this._hashList.getData(key, ...more);
  }

  /** Returns all rows in the order of the table file. */
  getArr(): readonly Row[] {
    return this._hashList.rows;
  }

  getHash(): ReadonlyMap<string, Row> {
    return this._hashList.hash;
  }

  get length(): number {
    return this._hashList.length;
  }
}
