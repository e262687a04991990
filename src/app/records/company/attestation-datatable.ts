export interface AttestationCell {
  /** The same in all cells of a row. */
  rowId: number | string;
  value: string;
  rowSpan: number;
}

/** The first cell of a row is the reason. */
export interface AttestationDatatable {
  headers: { value: string }[];
  rows: AttestationCell[][];
}
