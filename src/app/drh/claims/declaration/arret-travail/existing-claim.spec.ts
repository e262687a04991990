/*
 * Checks how ExistingClaim deals with repeated, overtaken and failed questions about an employee's
 * stoppage. The service is replaced by promises which each test settles by hand through answer, so
 * answers can arrive in an order of its choosing. The calls made and the messages shown are
 * gathered in lists that the tests compare.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { ErrorService } from '@app/core/popup/error-service';
import { UIService } from '@app/core/popup/ui-service';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { DrhSinisterService } from '../../drh-sinister-service';
import type { CollaborateurValues } from '../declaration-sinistre';
import { DeclarationSinistreService } from '../declaration-sinistre-service';
import { ExistingClaim } from './existing-claim';

const none = { success: true, data: null };
/**
 * The number has leading zeros here, while the list of claims below holds 700 as a number.
 */
const claim = { success: true, data: { numeroSinistre: '0000700' } };
const failure = { success: false, data: null };

/** Asks about an employee and a day, written as "1840 2026-03-02". */
function start() {
  // One resolver is kept for each pair, so a pair must have been asked about before answer is
  // called with it.
  const answers = new Map<string, (answer: object) => void>();
  const calls: string[] = [];
  const told: string[] = [];
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      ExistingClaim,
      {
        provide: DeclarationSinistreService,
        useValue: {
          verifierExistenceSinistre: (...pair: string[]) =>
            new Promise((resolve) => {
              calls.push(pair.join(' '));
              answers.set(pair.join(' '), resolve);
            }),
        },
      },
      {
        provide: DrhSinisterService,
        useValue: {
          // The hash holds "+" and "/", which have to be escaped within a link.
          getList: async () => ({ success: true, data: [{ numeroSinistre: 700, hash: 'a+b/' }] }),
        },
      },
      { provide: DrhHierarchyService, useValue: { getCurrentHierarchy: () => undefined } },
      {
        provide: UIService,
        useValue: { showAlert: (_: string, message: string) => told.push(message) },
      },
      { provide: ErrorService, useValue: { showError: () => told.push('error') } },
    ],
  });
  const existing = TestBed.inject(ExistingClaim);
  const ask = (pair: string) => {
    const [matricule, day] = pair.split(' ');
    return existing.exists({ employee: { matricule } as CollaborateurValues, day });
  };
  const answer = (pair: string, result: object) => answers.get(pair)!(result);
  return { existing, ask, answer, calls, told };
}

it('asks once about an employee and a day, and leads to the claim that is there', async () => {
  const { existing, ask, answer, calls, told } = start();
  // The second question comes while the first is still open. Both get the one answer, and the
  // service is called once.
  const [first, second] = [ask('1840 2026-03-02'), ask('1840 2026-03-02')];
  answer('1840 2026-03-02', claim);
  expect([await first, await second, calls.length]).toEqual([true, true, 1]);
  expect(existing.found()?.['dateArretTravail']).toBe('02/03/2026');
  // The message may come after exists has answered, so it is waited for.
  await vi.waitFor(() => expect(told).toHaveLength(1));
  // "a+b/" from the list has become "a%2Bb%2F".
  expect(told[0]).toContain('href="#/mon-espace-drh/prevoyance/fiche-sinistre/a%2Bb%2F"');
});

it.each(['1840 2026-03-03', '2900 2026-03-02'])(
  'lets no earlier answer count once the question is "%s"',
  async (newest) => {
    const { existing, ask, answer, told } = start();
    const earlier = ask('1840 2026-03-02');
    const later = ask(newest);
    // The newest question is answered first and the overtaken one last, with a claim. That late
    // claim must neither be found nor told, and its own caller gets false too.
    answer(newest, none);
    answer('1840 2026-03-02', claim);
    expect([await earlier, await later]).toEqual([false, false]);
    expect([existing.found(), told]).toEqual([undefined, []]);
  },
);

it('stands in nobody’s way after a failure, and asks again', async () => {
  const { ask, answer, calls } = start();
  const first = ask('1840 2026-03-02');
  answer('1840 2026-03-02', failure);
  expect(await first).toBe(false);
  // Not awaited, as nobody answers it: the second call must be made at once. An answer kept from
  // the failure would leave the count at 1.
  void ask('1840 2026-03-02');
  expect(calls).toHaveLength(2);
});
