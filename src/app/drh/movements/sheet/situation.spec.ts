/*
 * Checks the sheet's rows through a helper that turns them into an object from label to joined
 * text, so that a case can look at one row alone. Translation hands back the key, so the expected
 * texts are keys.
 */
import type { EmployeeDetails } from '@app/drh/dashboard/export/employee-details';
import { situationRows } from './situation';

/**
 * The empty timeline comes first, so a case can replace it.
 */
const rows = (employee: Partial<EmployeeDetails>, isBenefits = false) =>
  Object.fromEntries(
    situationRows({ timeline: {}, ...employee }, { isBenefits, translate: (key) => key }).map(
      ({ label, lines }) => [label, lines.join(', ')],
    ),
  );

// Numbers and strings must read alike, and the status counts only with its final full stop.
it.each([
  [1, 'Adhésion en cours.', 'drh.frais.employee.sheet'],
  ['1', 'Adhésion en cours', 'active'],
  [0, 'Affilié', 'inactive'],
  ['0', undefined, 'inactive'],
  [null, 'Affilié', '-'],
])('says of teletransmission %j, status %j: %s', (teletransmission, actualStatus, text) => {
  const label = 'Télétransmission pour le salarié';
  expect(rows({ teletransmission, actualStatus })[label]).toBe(text);
  // The array makes the label one key instead of a path to be split.
  expect(rows({ teletransmission, actualStatus }, true)).not.toHaveProperty([label]);
});

it('leaves out what an employee does not have', () => {
  const localAddress = { voie: '8 RUE HAUTE', codePostale: '59000', bureauDistributeur: 'LILLE' };
  const plain = rows({ localAddress });
  expect(plain).toMatchObject({ Adresse: '8 RUE HAUTE, 59000 LILLE', 'Statut actuel': '-' });
  expect(plain).not.toHaveProperty(['Date de fin de dispense']);
  const historic = { dispAdhCouvPeriod: '2027-01-31' };
  expect(rows({ historic })).toMatchObject({ 'Date de fin de dispense': '31/01/2027' });
});
