/*
 * Checks the display texts and the timeline that employeeDetails adds to a record.
 */
import { employeeDetails } from './employee-details';

/**
 * Keeps the last part of a key, so "drh.employeeSheet.historic.date" is expected as "date".
 */
const label = (key: string) => key.split('.').at(-1)!;

it('writes numbers and days as the sheet shows them', () => {
  const details = employeeDetails(
    { numSS: '289025935011242', birthDate: '1989-02-11T00:00:00', societyEntryDate: '2020/01/02' },
    label,
  );
  // A day written with slashes gives an empty text, while a missing day, tested next, gives no
  // property at all.
  expect(details).toMatchObject({
    numSSFormatted: '2 89 02 59 350 112 42 ',
    birthDateFormatted: '11/02/1989',
    societyEntryDateFormatted: '',
    timeline: {},
  });
  expect(details).not.toHaveProperty('endingWarrantyDateFormatted');
  const { numSSFormatted } = employeeDetails({ numSS: 289025935011242 }, label);
  expect(numSSFormatted).toBe(details.numSSFormatted);
});

it('lists only what the history holds', () => {
  const mouvements = { '2024-03-05': ['Adhésion', 'Changement'], '2023-01-01': ['Entrée'] };
  const historic = { date: '2024-02-01', nbRelances: 0, preAdhType: 'Web', mouvements };
  // A count of 0 is dropped like a missing field, and two movements on one day become two entries.
  expect(employeeDetails({ historic }, label).timeline).toEqual({
    globalInfosList: [
      { label: 'date', value: '01/02/2024' },
      { label: 'preAdhType', value: 'Web' },
    ],
    mouvementList: [
      { label: 'Adhésion', value: '05/03/2024' },
      { label: 'Changement', value: '05/03/2024' },
      { label: 'Entrée', value: '01/01/2023' },
    ],
  });
});
