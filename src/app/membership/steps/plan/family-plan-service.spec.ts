/*
 * Checks which calls the service makes to the back office, in what order, and when it does without
 * one. Each test gets a new service, which has told nothing yet. `verify` fails on a request left
 * open, so a call too many is caught even where no line expects it.
 */
import { HttpTestingController } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Store } from '@ngrx/store';
import type { MembershipUser } from '@app/records/enrolment/membership-user';
import { openEnrolment } from '@app/records/store/slices';
import { answer } from '../../../../testing/answer';
import { serviceProviders } from '../../../../testing/service-providers';
import { FamilyPlanService } from './family-plan-service';
import type { PricedFamily } from './plan-fields';

describe('the offers to a family', () => {
  const user = { employeeId: '1', civility: { birthdate: false } } as unknown as MembershipUser;
  // An empty list still means that the composition is accepted. Partner with children has no list
  // at all, which the last test relies on.
  const reasons = { ALONE: [], WITH_PARTNER: [], WITH_CHILDREN: [] };
  const update = '/backoffice/api/membership/1/familyComposition/';
  const prices = '/backoffice/api/membership/1/products/prices';
  // The second product has no `idProduit`, so it is filtered out of the offers.
  const produits = [{ idProduit: '310' }, { libelle: 'nameless' }];
  const ask = (composition: PricedFamily['composition'], partner = '') =>
    service.getOffers(user, { composition, partner, children: [] }, reasons);
  let service: FamilyPlanService;

  beforeEach(() => {
    TestBed.configureTestingModule({ providers: [...serviceProviders, FamilyPlanService] });
    const record = { beneficiaires: [] };
    TestBed.inject(Store).dispatch(
      openEnrolment.set({ record, employeeId: '1', isBenefits: false }),
    );
    service = TestBed.inject(FamilyPlanService);
  });

  afterEach(() => TestBed.inject(HttpTestingController).verify());

  it('are asked once the back office knows whom they are for', async () => {
    const opening = ask('partner', '1984-05-17');
    await answer(`${update}WITH_PARTNER`, {});
    await answer(prices, { produits });
    expect(await opening).toMatchObject({ data: { products: [{ idProduit: '310' }] } });

    const later = ask('nobody');
    await answer(`${update}ALONE`, {}, 400);
    expect(await later).toMatchObject({ success: false });
    // The refused update was not remembered as told, so the same choice sends it again.
    const again = ask('nobody');
    await answer(`${update}ALONE`, {});
    await answer(prices, { produits: [] });
    expect(await again).toMatchObject({
      data: { family: { composition: 'nobody' }, products: [] },
    });
  });

  it('stay the same after the first choice, which adds no birth date yet', async () => {
    // Nothing is chosen, so no update goes out: the prices are the first call.
    const opening = ask('');
    await answer(prices, { produits });
    await opening;
    // No partner's birth date and no children, as on opening: the products are reused for the new
    // family and no prices are answered here.
    const first = ask('partner');
    await answer(`${update}WITH_PARTNER`, {});
    expect(await first).toMatchObject({ data: { family: { composition: 'partner' } } });
    // The people are still the same, but an update has been accepted by now, so the prices are
    // asked again.
    const second = ask('children');
    await answer(`${update}WITH_CHILDREN`, {});
    await answer(prices, { produits });
    await second;
  });

  it('are not asked for a composition that the company does not accept', async () => {
    // Refused before any request is made.
    expect(await ask('partnerAndChildren')).toEqual({
      success: false,
      message: 'Erreur lors de la modification des personnes à inscrire',
    });
  });
});
