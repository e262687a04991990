/*
 * Checks that ExistingClaim announces a claim and links to it, and that a late answer to an older
 * question is ignored. The lookup is a stub whose promises stay open until the test settles them,
 * which lets it choose the order of the answers. Popups and errors both land in one list, so an
 * empty list proves that neither appeared.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService } from '@ngx-translate/core';
import { ErrorService } from '@app/core/popup/error-service';
import { UIService } from '@app/core/popup/ui-service';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { DrhSinisterService } from '../drh-sinister-service';
import type { CollaborateurValues } from './declaration-sinistre';
import { DeclarationSinistreService } from './declaration-sinistre-service';
import { ExistingClaim } from './existing-claim';

const none = { success: true, data: null };
/**
 * Text with leading zeros, whereas the list below holds the number 700: they match only after
 * parseInt.
 */
const claim = { success: true, data: { numeroSinistre: '0000700' } };

/** Asks about an employee and a day, written as "1840 2026-03-02". */
function start() {
  const answers = new Map<string, (answer: object) => void>();
  const told: string[] = [];
  TestBed.configureTestingModule({
    providers: [
      provideTranslateService(),
      ExistingClaim,
      {
        provide: DeclarationSinistreService,
        useValue: {
          verifierExistenceSinistre: (...pair: string[]) =>
            new Promise((resolve) => answers.set(pair.join(' '), resolve)),
        },
      },
      {
        provide: DrhSinisterService,
        useValue: {
          // The "+" and "/" in the hash show that the link escapes it.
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
    return existing.lookUp({ employee: { matricule } as CollaborateurValues, day });
  };
  // Ask first: lookUp calls the stub before its first await, so the resolver exists once ask has
  // returned. Without it this call throws.
  const answer = (pair: string, result: object) => answers.get(pair)!(result);
  return { existing, ask, answer, told };
}

it('leads to the claim that is there', async () => {
  const { existing, ask, answer, told } = start();
  const asked = ask('1840 2026-03-02');
  answer('1840 2026-03-02', claim);
  await asked;
  expect(existing.found()?.dateArretTravail).toBe('02/03/2026');
  // lookUp does not wait for the popup, which needs the list first, so awaiting it is not enough.
  await vi.waitFor(() => expect(told).toHaveLength(1));
  expect(told[0]).toContain('href="#/mon-espace-drh/prevoyance/fiche-sinistre/a%2Bb%2F"');
});

// The first case changes only the day, the second only the employee.
it.each(['1840 2026-03-03', '2900 2026-03-02'])(
  'shows no earlier answer once the question is "%s"',
  async (newest) => {
    const { existing, ask, answer, told } = start();
    const asked = [ask('1840 2026-03-02'), ask(newest)];
    // The newer question is answered first, so the claim arrives for a stoppage that is no longer
    // the newest.
    answer(newest, none);
    answer('1840 2026-03-02', claim);
    await Promise.all(asked);
    expect([existing.found(), told]).toEqual([undefined, []]);
  },
);
