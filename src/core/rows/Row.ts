/** The column that most tables have. A few tables use a level as their key instead. */
export interface Row {
  readonly ID: number;
}

/** An id and a count: "1001&2" means two pieces of item 1001. */
export type IdAndCount = string;
