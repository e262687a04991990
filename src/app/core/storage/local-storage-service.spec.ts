import { TestBed } from '@angular/core/testing';
import { LocalStorageService } from './local-storage-service';

describe('LocalStorageService', () => {
  let storage: LocalStorageService;

  beforeEach(() => {
    localStorage.clear();
    storage = TestBed.inject(LocalStorageService);
  });

  it.each([
    ['showPopupMfaSms', true, 'true'],
    ['hierarchyId', 42, '42'],
    ['lang', undefined, ''],
    ['civility', { firstname: 'Zoé' }, '{"firstname":"Zoé"}'],
    ['login', { login: 'zoe' }, { login: 'zoe' }],
  ])('gives %s back as text, the session record as a record', (key, value, expected) => {
    storage.saveData(key, value);
    expect(storage.getData(key)).toEqual(expected);
  });

  it('reads absent, damaged and foreign values as the empty text', () => {
    localStorage.setItem('login', 'U2FsdGVkX19kYW1hZ2Vk');
    storage.saveData('lang', 'fr');
    expect(localStorage.getItem('lang')).not.toBe('fr');
    expect([storage.getData('login'), storage.getData('accountType')]).toEqual(['', '']);
  });

  it('reads anew what another tab has written since', () => {
    storage.saveData('lang', 'fr');
    expect(storage.getData('lang')).toBe('fr');
    localStorage.setItem('lang', storage.encrypt('en'));
    expect(storage.getData('lang')).toBe('en');
  });

  it('clears everything but the remembered login', () => {
    storage.saveData('rememberMe.emailAddress', 'zoe@exemple.fr');
    storage.saveData('accountType', 'employee');
    storage.clearData();
    expect(localStorage.length).toBe(1);
    expect(storage.getData('rememberMe.emailAddress')).toBe('zoe@exemple.fr');

    storage.saveData('rememberMe.emailAddress', '');
    storage.clearData();
    expect(localStorage.length).toBe(0);
  });
});
