/*
 * Runs the form for a stop of work against fixed services and checks what it refuses and what it
 * hands over. The open function builds the component, picks a product and returns helpers that act
 * as a user would: fill in a field, press a button, send. Values land in handedOver through the
 * onSubmit input, and send returns the latest. The helpers that act wait for the view to settle,
 * so they must be awaited in order.
 */
import { TestBed } from '@angular/core/testing';
import { By } from '@angular/platform-browser';
import { HierarchySelect } from '@app/drh/hierarchy/hierarchy-select';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { serviceProviders } from '../../../../../testing/service-providers';
import type { ArretTravailValues, CollaborateurValues } from '../declaration-sinistre';
import { DeclarationSinistreService } from '../declaration-sinistre-service';
import { ExistingClaim } from '../existing-claim';
import { ArretTravailForm } from './arret-travail-form';

const employee = { matricule: '1840', dateEntreeEntreprise: '2019-09-02' } as CollaborateurValues;

async function open(franchise: string) {
  // Succeeds with null data whatever it is asked, so the outcome rests on the form.
  const verifierExistenceSinistre = async () => ({ success: true, data: null });
  TestBed.configureTestingModule({
    providers: [
      serviceProviders,
      ExistingClaim,
      { provide: DeclarationSinistreService, useValue: { verifierExistenceSinistre } },
      {
        provide: DrhHierarchyService,
        useValue: {
          getCurrentHierarchy: () => undefined,
          getRootHierarchy: async () => ({ success: true, data: [] }),
        },
      },
    ],
  });
  const fixture = TestBed.createComponent(ArretTravailForm);
  const handedOver: ArretTravailValues[] = [];
  fixture.componentRef.setInput('collaborateur', employee);
  fixture.componentRef.setInput('onSubmit', async (values: ArretTravailValues) =>
    handedOver.push(values),
  );
  await fixture.whenStable();
  const page: HTMLElement = fixture.nativeElement;

  const chooseProduct = async (product: string) => {
    const level = { idStructure: '9', libelleStructure: '', type: '88', franchise: product };
    const select = fixture.debugElement.query(By.directive(HierarchySelect));
    // Emits straight from the child, since the empty root hierarchy leaves nothing to pick.
    (select.componentInstance as HierarchySelect).selectionHierarchy.emit([level]);
    await fixture.whenStable();
  };
  /** By the end of their labels, which are translation keys. */
  const fields = () =>
    [...page.querySelectorAll('quorvane-field')].map((field) => ({
      label: /\w+(?=[\s*]*$)/.exec(field.querySelector('label')!.textContent)![0],
      control: field.querySelector<HTMLInputElement>('input, select')!,
    }));
  /** Into the last field of that name. */
  const fill = async (name: string, text: string) => {
    // A second period repeats the labels of the first, so the last match is the one just added.
    const { control } = fields().findLast(({ label }) => label === name)!;
    control.value = text;
    // Angular listens to input on text fields and to change on selects; firing both serves either.
    ['input', 'change'].forEach((event) => control.dispatchEvent(new Event(event)));
    await fixture.whenStable();
  };
  const press = async (name: string) => {
    const buttons = [...page.querySelectorAll('button')];
    buttons.find(({ textContent }) => textContent.includes(name))!.click();
    await fixture.whenStable();
  };
  const send = async () => {
    page.querySelector('form')!.dispatchEvent(new Event('submit'));
    await fixture.whenStable();
    // Lets promises still pending from the submit finish before the result is read.
    await new Promise((done) => setTimeout(done));
    // Undefined as long as nothing was handed over.
    return handedOver.at(-1);
  };
  const refused = () =>
    fields()
      .filter(({ control }) => control.matches('.ng-invalid'))
      .map(({ label }) => label);
  await chooseProduct(franchise);
  return { chooseProduct, fill, press, send, refused };
}

// Bounds are tried from both sides: a stop on 02/09/2019, the day of joining, passes and the day
// before is refused; a return on 31/12/2099 passes and 01/01/2100 is refused. A return before the
// stop marks both dates, one on the same day is fine.
it.each([
  ['02/09/2019', 'NON_REPRIS', '', []],
  ['01/09/2019', 'NON_REPRIS', '', ['date']],
  ['01/01/2099', 'NON_REPRIS', '', ['date']],
  ['10/03/2020', 'COMPLET', '', ['repriseDate']],
  ['10/03/2020', 'COMPLET', '10/03/2020', []],
  ['10/03/2020', 'COMPLET', '31/12/2099', []],
  ['10/03/2020', 'PARTIEL', '01/01/2100', ['repriseDate']],
  ['10/03/2020', 'PARTIEL', '09/03/2020', ['date', 'repriseDate']],
])('of a stop on %s, %s %s refuses %o', async (stop, type, back, refused) => {
  const form = await open('F');
  await form.fill('date', stop);
  await form.fill('origin', 'MAL');
  await form.fill('repriseType', type);
  if (back) await form.fill('repriseDate', back);
  expect(form.refused()).toEqual(refused);
  // 10/03/2020 becomes 2020-03-10, and an empty return becomes null.
  const dateReprise = back.split('/').reverse().join('-') || null;
  const sent = refused.length ? undefined : expect.objectContaining({ dateReprise });
  expect(await form.send()).toEqual(sent);
});

it('hands over what is on the screen alone', async () => {
  const form = await open('R');
  await form.fill('date', '10/03/2020');
  await form.fill('origin', 'MAL');
  await form.fill('repriseType', 'PARTIEL');
  // Earlier than the stop, so it would be refused if still asked; the next choice takes the
  // question away.
  await form.fill('repriseDate', '01/03/2020');
  await form.fill('repriseType', 'NON_REPRIS');
  await form.press('addPeriod');
  await form.fill('from', '10/03/2020');
  await form.fill('of', '09/03/2020');
  await form.fill('partialMaintien', '1000');
  // The end is a day before the start, and 1000 is above the maximum of 999.
  expect(form.refused()).toEqual(['of', 'partialMaintien']);

  await form.fill('of', '10/03/2020');
  // A comma serves as decimal sign; the number is handed over as 42.745, not rounded.
  await form.fill('partialMaintien', '42,745');
  const empty = {
    dateDebutPaiementTauxPartiel: null,
    dateFinPaiementTauxPartiel: null,
    dateDebutPaiementTauxPlein: null,
    dateFinPaiementTauxPlein: null,
    tauxPaiementPartiel: null,
  };
  const [start, end] = ['2020-03-10', '2020-03-10'];
  const paid = { dateDebutPaiementTauxPartiel: start, dateFinPaiementTauxPartiel: end };
  // The first period was left empty and still goes out, with nulls.
  const periods = [empty, { ...empty, ...paid, tauxPaiementPartiel: 42.745 }];
  expect(await form.send()).toMatchObject({
    dateArretTravail: '2020-03-10',
    dateReprise: null,
    renseignementsMaintienSalaire: periods,
  });

  await form.chooseProduct('F');
  expect((await form.send())?.renseignementsMaintienSalaire).toEqual([]);
  await form.chooseProduct('R');
  // Product F left the periods out without erasing them: they come back unchanged.
  expect((await form.send())?.renseignementsMaintienSalaire).toEqual(periods);
});
