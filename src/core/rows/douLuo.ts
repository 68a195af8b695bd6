import type { Row } from './Row.ts';

export interface DLhun extends Row {
  readonly Icon: string;
}

export interface DLguai extends Row {
  readonly MapId: number;
}
