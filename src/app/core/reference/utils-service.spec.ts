import { TestBed } from '@angular/core/testing';
import { TranslateService, provideTranslateService } from '@ngx-translate/core';
import { UtilsService } from './utils-service';

describe('UtilsService', () => {
  function setUp() {
    TestBed.configureTestingModule({ providers: [provideTranslateService({ lang: 'fr' })] });
    const translate = TestBed.inject(TranslateService);
    translate.setTranslation('fr', {
      'membership.civility.female': 'Madame',
      'membership.attachement.certificatscolarite': '{{nbStudyCertificates}} certificat(s)',
      'word.january': 'Janvier',
      'word.december': 'Décembre',
    });
    translate.setTranslation('en', { 'membership.civility.female': 'Mrs' });
    return { translate, utils: TestBed.inject(UtilsService) };
  }

  it('translates its lists at the moment of the call', () => {
    const { translate, utils } = setUp();
    expect(utils.getCivilityList()[0]).toEqual({ code: 'MME', name: 'Madame' });
    translate.use('en');
    expect(utils.getCivilityList()[0]).toEqual({ code: 'MME', name: 'Mrs' });
  });

  it('keeps the order of the lists', () => {
    const { utils } = setUp();
    expect(Object.keys(utils.getSituationList()).join('')).toBe('TPCMD');
    expect(Object.keys(utils.getSituationWithConjointList()).join('')).toBe('MPC');
    expect(utils.getCivilityChildrenList().map(({ code }) => code)).toEqual(['M', 'MME']);
    expect(utils.getNumberInLetterList()[9]).toEqual({
      value: 10,
      childrenIdx: 'E10',
      label: 'numberLetter.tenth',
      subtag: 'numberLetter.subtag.fourth',
    });
  });

  it('asks some hierarchies for the proof of an exemption', () => {
    const { utils } = setUp();
    expect(utils.getAttachmentList(2, 'H20388').JADH).toMatch(/hasDispense$/);
    expect(utils.getAttachmentList(2, 'H1')).toMatchObject({
      CS: '2 certificat(s)',
      JADH: 'membership.attachement.attestation',
    });
  });

  it('names months', () => {
    const { utils } = setUp();
    expect([utils.getStringMonth(1), utils.getStringMonth('12')]).toEqual(['Janvier', 'Décembre']);
    expect(utils.getMonthName(0)).toBe('Janvier');
    expect(utils.getStringMonth(13)).toBeUndefined();
  });
});
