/*
 * Runs `MovementActions` against replaced services and checks which popup opens, with which key,
 * and what `run` returns. No translations are loaded, so `instant` hands back the key itself and
 * the expectations compare keys instead of texts. Every test goes through the public `run`, so the
 * question, the request and the reading of the answer are covered together.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { Router } from '@angular/router';
import { provideTranslateService } from '@ngx-translate/core';
import { SessionOver } from '@app/core/http/session-over';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { UIService } from '@app/core/popup/ui-service';
import { DrhHierarchyService } from '@app/records/company/drh-hierarchy-service';
import { DrhFraisService } from '../lists/drh-frais-service';
import { MovementActions } from './movement-actions';

/**
 * The markup in the family name is there on purpose: it shows whether names are escaped before
 * they reach a popup.
 */
const person = {
  civility: 'Mme',
  prenom: 'Inès',
  nomFamille: '<b>DA COSTA</b>',
  numSS: '2890259350112',
  idDemandeWeb: '77',
};
/**
 * A failed answer as the service gives it; `error` is the body, a bare string or an object
 * depending on the request.
 */
const refused = (status: number, error: unknown) => ({
  success: false,
  data: new HttpErrorResponse({ status, error }),
});

describe('what HR managers do about an employee', () => {
  const ui = { ask: vi.fn(), showAlert: vi.fn() };
  const errors = { showError: vi.fn(), httpError: vi.fn() };
  const service = {
    surValidation: vi.fn(),
    remindMembershipRequest: vi.fn(),
    cancelMembershipRequest: vi.fn(),
  };
  const navigate = vi.fn();
  let actions: MovementActions;

  beforeEach(() => {
    vi.resetAllMocks();
    // Comes after the reset, which would wipe it. Without it `ask` gives undefined, and `run`
    // would stop at `notAsked` before any request.
    ui.ask.mockResolvedValue(true);
    // The loader is replaced by one that just runs the work. `getCurrentHierarchy` gives nothing,
    // so the company's id is undefined here.
    TestBed.configureTestingModule({
      providers: [
        provideTranslateService(),
        { provide: DrhFraisService, useValue: service },
        { provide: DrhHierarchyService, useValue: { getCurrentHierarchy: () => undefined } },
        { provide: ErrorService, useValue: errors },
        { provide: LoaderService, useValue: { withLoader: (work: () => unknown) => work() } },
        { provide: Router, useValue: { navigate } },
        { provide: UIService, useValue: ui },
      ],
    });
    actions = TestBed.inject(MovementActions);
  });

  // The code decides, not the HTTP result: a successful answer with `DEJA_INVALIDE` or without a
  // body still ends in `showError`. Status 0 means that no answer came, and an object as body is
  // no known code, so both end in `internalServerError`.
  it.each([
    ['validate', { success: true, data: { body: 'SUCCESS' } }, 'showAlert', 'valider.success'],
    [
      'validate',
      { success: true, data: { body: 'DEJA_INVALIDE' } },
      'showError',
      'valider.dejaInvalide',
    ],
    ['validate', { success: true, data: {} }, 'showError', 'valider.unknownError'],
    ['invalidate', refused(409, 'DEJA_SURVALIDE'), 'showError', 'invalider.dejaSurvalide'],
    ['invalidate', refused(0, null), 'showError', 'invalider.internalServerError'],
    [
      'invalidate',
      refused(500, { typeErreur: 'TECHNIQUE' }),
      'showError',
      'invalider.internalServerError',
    ],
  ] as const)('after %s, %j: %s %s', async (action, answer, popup, message) => {
    service.surValidation.mockResolvedValue(answer);
    const outcome = popup === 'showAlert' ? 'done' : 'refused';
    expect(await actions.run(action, person)).toBe(outcome);
    expect(service.surValidation).toHaveBeenCalledExactlyOnceWith('77', action === 'validate');
    const shown = popup === 'showAlert' ? ui.showAlert : errors.showError;
    expect(shown).toHaveBeenCalledExactlyOnceWith(
      expect.any(String),
      `survalidation.result.popup.${message}`,
    );
  });

  // Unlike decisions, these use `showAlert` for refusals too. Only a known `result` in the body
  // lengthens the key; a null body leaves plain `error`.
  it.each([
    ['remind', { success: true }, 'success'],
    ['remind', refused(409, { result: 'RELANCE_EXISTANTE_EN_COURS' }), 'error.existing.reminder'],
    ['remind', refused(503, null), 'error'],
    ['cancel', { success: true }, 'success'],
    ['cancel', refused(409, null), 'error'],
  ] as const)('after %s, %j: %s', async (action, answer, message) => {
    service[`${action}MembershipRequest`].mockResolvedValue(answer);
    expect(await actions.run(action, person)).toBe(answer.success ? 'done' : 'refused');
    const key = `${action}.membership.request.${message}`;
    expect(ui.showAlert).toHaveBeenCalledExactlyOnceWith(expect.any(String), key);
  });

  // Both forms of an ended session go to `httpError` alone, so no second popup says that the
  // decision failed.
  it.each([
    ['refused', refused(401, null)],
    ['over', { success: false, data: new SessionOver() }],
  ])('leaves a session that is %s to the login page', async (_, answer) => {
    service.surValidation.mockResolvedValue(answer);
    await actions.run('validate', person);
    expect(errors.httpError).toHaveBeenCalledOnce();
    expect(errors.showError).not.toHaveBeenCalled();
  });

  it('names the person, whatever the name holds, and does nothing without a yes', async () => {
    ui.ask.mockResolvedValue(false);
    expect(await actions.run('validate', person)).toBe('notAsked');
    // The second argument of `ask` is the HTML of the question.
    expect(ui.ask.mock.calls[0][1]).toContain(
      'Mme &lt;b&gt;DA COSTA&lt;/b&gt; Inès (2890259350112)',
    );
    expect(service.surValidation).not.toHaveBeenCalled();
  });

  it.each([
    ['modify', 'modification'],
    ['terminate', 'radiation'],
  ] as const)('to %s, hands the employee over to the page of the request', async (action, page) => {
    await actions.run(action, person);
    // The number is a string in `person`, so it stands in quotes in the JSON; a number would give
    // another hash.
    const hash = btoa('{"socialSecurityNumber":"2890259350112"}');
    expect(navigate).toHaveBeenCalledWith(['/mon-espace-drh/frais', page, hash]);
  });
});
