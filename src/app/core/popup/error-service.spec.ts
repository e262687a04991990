/*
 * Checks which way a failure takes through `ErrorService`: the session ends, a modal explains the
 * kind of failure, an alert tells of it in plain words, or nothing is said. The services behind
 * these outcomes are mocks, so a test hands in a failure and looks at which mock was called.
 * Translation is real, with texts for French alone while English is current.
 */
import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { TranslateService, provideTranslateService } from '@ngx-translate/core';
import { SessionOver } from '../http/session-over';
import { ModalService } from '../modal/modal-service';
import { AuthentificationService } from '../session/authentification-service';
import { ErrorService } from './error-service';
import { UIService } from './ui-service';

describe('ErrorService', () => {
  const expireSession = vi.fn();
  const showAlert = vi.fn();
  const showModal = vi.fn();
  let errors: ErrorService;
  let translate: TranslateService;

  beforeEach(() => {
    // The mocks are made once for the whole suite, so calls from one test would otherwise count in
    // the next.
    vi.clearAllMocks();
    TestBed.configureTestingModule({
      providers: [
        provideTranslateService({ lang: 'en' }),
        { provide: AuthentificationService, useValue: { expireSession } },
        { provide: UIService, useValue: { showAlert } },
        { provide: ModalService, useValue: { showModal } },
      ],
    });
    errors = TestBed.inject(ErrorService);
    translate = TestBed.inject(TranslateService);
    translate.setTranslation('fr', {
      'generic.errorTitle': 'Erreur',
      'generic.errorMessage': 'Veuillez réessayer.',
      'error.content': 'Une erreur est survenue.',
    });
  });

  it('ends the session on a 401, without a popup', () => {
    errors.httpError(new HttpErrorResponse({ status: 401 }));
    expect(expireSession).toHaveBeenCalledOnce();
    expect(showAlert).not.toHaveBeenCalled();
  });

  // `SessionOver` carries 401 as well, so `httpError` has to test for it before the status, or the
  // session would be expired a second time.
  it('says nothing about a session that is over', () => {
    errors.httpError(new SessionOver({ status: 401 }), 'The list could not be had.');
    expect(expireSession).not.toHaveBeenCalled();
    expect(showAlert).not.toHaveBeenCalled();
  });

  it.each([
    [500, { typeErreur: 'PARAMETRAGE_INCORRECT' }, 'errorType.PARAMETRAGE'],
    [500, null, 'errorType.ELSE'],
    [400, { typeErreur: 'BAD_FORMAT' }, 'TypeErreurClient.BAD_FORMAT'],
  ])('explains %i with %o in the words for its kind', (status, error, kind) => {
    errors.httpError(new HttpErrorResponse({ status, error }));
    // Comparing the whole list of titles also proves that just one modal was opened.
    expect(showModal.mock.calls.map(([{ modalTitle }]) => modalTitle)).toEqual([
      `responseInterceptor.${kind}.title`,
    ]);
    expect(showAlert).not.toHaveBeenCalled();
  });

  // A 500 without a kind would open the `errorType.ELSE` modal through `httpError`; `isExplained`
  // returns false instead and leaves the telling to its caller.
  it('explains apart what the back office has named, and nothing else', () => {
    const failure = (typeErreur?: string) =>
      new HttpErrorResponse({ status: 500, error: { typeErreur } });
    expect(errors.isExplained(failure())).toBe(false);
    expect(showModal).not.toHaveBeenCalled();
    expect(errors.isExplained(failure('RESSOURCE_EXTERNE'))).toBe(true);
    expect(showModal).toHaveBeenCalledOnce();
  });

  // Without a message, this bare 500 would end in the `errorType.ELSE` modal.
  it('lets the caller’s own words, or the service’s, go before', () => {
    const data = new HttpErrorResponse({ status: 500 });
    expect(errors.isDone({ success: false, data, message: 'The number is wrong.' })).toBe(false);
    expect(showAlert).toHaveBeenCalledExactlyOnceWith(expect.any(String), 'The number is wrong.');
    expect(showModal).not.toHaveBeenCalled();
  });

  it.each([
    [new HttpErrorResponse({ status: 404 })],
    [new HttpErrorResponse({ status: 500, error: 'of a file that was asked for' })],
    [undefined],
    ['a text'],
  ])('tells of %s in a popup', (failure) => {
    // The title is looked up before `showError` can fall back to the default language, so French
    // has to be current already.
    translate.use('fr');
    errors.httpError(failure);
    expect(expireSession).not.toHaveBeenCalled();
    expect(showAlert).toHaveBeenCalledExactlyOnceWith(
      'Une erreur est survenue.',
      'Veuillez réessayer.',
    );
  });

  // English returns the key itself, which makes `genericText` switch to the default language and
  // look again.
  it('speaks the default language when the current one has no texts', () => {
    errors.showError('', '');
    expect(showAlert).toHaveBeenCalledExactlyOnceWith('Erreur', 'Veuillez réessayer.');
  });
});
