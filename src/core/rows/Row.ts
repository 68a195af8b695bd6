/** What every row has but those of the few tables that are keyed by a level. */
export interface Row {
  readonly ID: number;
}

/** An id and a count, "1001&2". */
export type IdAndCount = string;
