/** In French and English; as long as they begin alike, shortened ones count too. */
const monthNames = [
  ['janvier', 'january'],
  ['fevrier', 'february'],
  ['mars', 'march'],
  ['avril', 'april'],
  ['mai', 'may'],
  ['juin', 'june'],
  ['juillet', 'july'],
  ['aout', 'august'],
  ['septembre', 'september'],
  ['octobre', 'october'],
  ['novembre', 'november'],
  ['decembre', 'december'],
];
const withName = /^(?:\d\d?[ /.-])?([a-z]{3,})\.?(?:[ /.-]?((?:20)?\d\d))?$/;
const monthBeforeYear = /^(?:\d\d?[/.-]){1,2}20\d\d$|^(?:\d\d?[/.-]){2}\d\d$/;
const yearBeforeMonth = /^(20\d\d)[/-]?(\d\d)(?:[/-]?\d\d)?$/;

interface MonthLabel {
  /** Counted from 0. */
  month: number;
  year?: number;
}

/** The month that "Mars 2026", "févr.-26", "03.2026", "31/03/2026", "2026-03-31" or "202603" names. */
export function readMonthLabel(text: string): MonthLabel | undefined {
  // Splits accents off and drops them, so "Févr." is compared as "fevr.".
  const label = text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();
  let [, month, year] = withName.exec(label) ?? [];
  let index = monthNames.findIndex((names) =>
    names.some((name) => month && name.startsWith(month)),
  );
  // The last two pieces count: "31/03/2026" gives "03" and "2026", and the day falls away.
  if (monthBeforeYear.test(label)) [month, year] = label.split(/[/.-]/).slice(-2);
  else if (yearBeforeMonth.test(label)) [, year, month] = yearBeforeMonth.exec(label)!;
  // No name matched, so the month is read as a number: "03" gives 2. "13" gives 12, and a word
  // gives NaN; neither is in the table, so the result is undefined.
  if (index < 0) index = Number(month) - 1;
  if (!monthNames[index]) return undefined;
  // "26" and "2026" both become 2026.
  return { month: index, ...(year && { year: 2000 + (Number(year) % 100) }) };
}
