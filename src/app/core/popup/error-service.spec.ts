import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { TranslateService, provideTranslateService } from '@ngx-translate/core';
import { markExplained, markOutlived } from '../http/was-explained';
import { AuthentificationService } from '../session/authentification-service';
import { ErrorService } from './error-service';
import { UIService } from './ui-service';

describe('ErrorService', () => {
  const clearSession = vi.fn();
  const showAlert = vi.fn();
  let errors: ErrorService;
  let translate: TranslateService;

  beforeEach(() => {
    vi.clearAllMocks();
    TestBed.configureTestingModule({
      providers: [
        provideTranslateService({ lang: 'en' }),
        { provide: AuthentificationService, useValue: { clearSession } },
        { provide: UIService, useValue: { showAlert } },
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
    expect(clearSession).toHaveBeenCalledExactlyOnceWith(true);
    expect(showAlert).not.toHaveBeenCalled();
  });

  it('leaves a session alone that another one’s late answer says nothing about', () => {
    const failure = new HttpErrorResponse({ status: 401 });
    markOutlived(failure);
    errors.httpError(failure);
    expect(clearSession).not.toHaveBeenCalled();
    expect(showAlert).not.toHaveBeenCalled();
  });

  it('leaves alone what the person knows already', () => {
    const failure = new HttpErrorResponse({ status: 500 });
    markExplained(failure);
    errors.httpError(failure);
    expect(showAlert).not.toHaveBeenCalled();
  });

  it.each([[new HttpErrorResponse({ status: 500 })], [undefined], ['a text']])(
    'tells of %s in a popup',
    (failure) => {
      translate.use('fr');
      errors.httpError(failure);
      expect(clearSession).not.toHaveBeenCalled();
      expect(showAlert).toHaveBeenCalledExactlyOnceWith(
        'Une erreur est survenue.',
        'Veuillez réessayer.',
      );
    },
  );

  it('speaks the default language when the current one has no texts', () => {
    errors.showError('', '');
    expect(showAlert).toHaveBeenCalledExactlyOnceWith('Erreur', 'Veuillez réessayer.');
  });
});
