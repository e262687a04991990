/*
 * Checks how `readRequirement` counts repeated codes, finds the age and flags a child who is too
 * old.
 */
import { readRequirement } from './supporting-documents';

// The last age wins, and 18 stands in when there is none.
it.each([
  [['CS', 'AMLF', 'CS', '21'], ['2 CS', '1 AMLF'], '21', false],
  [['AMD', 25, 28], [], 28, true],
  [['NEW'], ['1 '], 18, false],
  [[], [], 18, false],
])('reads %j', (answer, documents, ageMaxLegal, errorAgeMaxLegal) => {
  const requirement = readRequirement(answer, { CS: 'CS', AMLF: 'AMLF', AMD: 'AMD' });
  expect(requirement).toMatchObject({ ageMaxLegal, errorAgeMaxLegal });
  expect(requirement.documentList.map(({ count, name }) => `${count} ${name}`)).toEqual(documents);
});
