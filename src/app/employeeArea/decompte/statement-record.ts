/** One monthly statement, as the back office lists it. */
export interface StatementRecord {
  /** "YYYY-MM-DD" */
  dateDecompte: string;
  /** Name of the PDF file at the back office, the only key to it. */
  nomPDF: string;
}

/** A statement with its date as the page shows it, "DD/MM/YYYY". */
export interface DatedStatement extends StatementRecord {
  dateString: string;
}
