import { TestBed } from '@angular/core/testing';
import { TranslateService, provideTranslateService } from '@ngx-translate/core';
import { ErrorsMessages, type FailureMessage, changeMessageType } from './errors-messages';

it.each<[FailureMessage, string]>([
  [{ required: true }, 'required'],
  [{ validator: { value: 'ibanValidator' } }, 'ibanValidator'],
  [{ minlength: {}, validator: { value: 'emailValidator' } }, 'emailValidator'],
  [{ required: true, ngbDate: {}, maxDate: true }, 'required'],
  [{ ngbDate: {}, required: true }, ''],
  ['minDateDay', 'minDateDay'],
  [{}, ''],
  [null, ''],
])('reduces %o to "%s"', (message, expected) => {
  expect(changeMessageType(message)).toBe(expected);
});

it('shows one translated line and follows its input and the language', async () => {
  TestBed.configureTestingModule({ providers: [provideTranslateService({ lang: 'fr' })] });
  const translate = TestBed.inject(TranslateService);
  translate.setTranslation('fr', { 'form.error.required': 'Champ obligatoire' });
  translate.setTranslation('en', { 'form.error.required': 'Field required' });
  const fixture = TestBed.createComponent(ErrorsMessages);
  const shownFor = async (message: FailureMessage) => {
    fixture.componentRef.setInput('message', message);
    await fixture.whenStable();
    return fixture.nativeElement.textContent.trim();
  };
  expect(await shownFor({ required: true })).toBe('Champ obligatoire');
  translate.use('en');
  expect(await shownFor('autocomplete-required')).toBe('Field required');
  expect(await shownFor('unheardOf')).toBe('');
});
