/**
 * Reads the records of an answer, for a list. One that cannot be read is left out, so that the others
 * show; when none can, the list could not be had. `read` answers with nothing for what does not belong
 * into the list.
 */
export function readRecords<Received, Item>(
  records: readonly Received[],
  read: (record: Received, index: number) => Item | undefined,
): Item[] {
  const failures: unknown[] = [];
  const items = records.flatMap((record, index) => {
    try {
      const item = read(record, index);
      return item === undefined ? [] : [item];
    } catch (failure) {
      failures.push(failure);
      return [];
    }
  });
  if (failures.length && failures.length === records.length) throw failures[0];
  return items;
}

/** The records of an answer that are there at all, for lists that are shown as they come. */
export function withoutGaps<Received>(records: readonly (Received | null)[] | null): Received[] {
  return readRecords(records ?? [], (record) => record ?? undefined);
}
