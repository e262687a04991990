/*
 * Checks `assistantOptions` as a pure function: each test hands it a situation and compares the
 * fields that matter, leaving the others out of the comparison. The tables cover the audience
 * flags, the later tests the language and the way of display.
 */
import { assistantOptions } from './assistant-options';

const projects = { fr: 'project-fr', en: 'project-en' };

// The login address outweighs the booklet: the first row has one, yet neither Livret nor LivretKO
// appears in its flags.
it.each([
  ['/#/login/session-expire', true, false, 'x_Connect;Quorvane;', 'Connect;Sandrel;'],
  [
    '/#/mon-espace',
    true,
    false,
    'Connect;Salarie;Livret;Quorvane;',
    'x_Connect;Adhesion;LivretKO;Sandrel;',
  ],
  [
    '/#/mon-espace',
    false,
    true,
    'Connect;Salarie;LivretKO;Sandrel;',
    'x_Connect;Adhesion;Livret;Quorvane;',
  ],
])('%s, booklet %s, second brand %s: %s', (address, livret, isSandrel, flag, xflag) => {
  expect(assistantOptions({ lang: 'fr', address, livret, isSandrel, projects })).toMatchObject({
    flag,
    xflag,
  });
});

it.each([
  [false, 'Connect;Quorvane;DRH', 'x_Connect;Sandrel;x_DRH'],
  [true, 'Connect;Sandrel;DRH', 'x_Connect;Quorvane;x_DRH'],
])('HR managers, second brand %s: %s', (isSandrel, flag, xflag) => {
  // For HR managers the flags are settled before address and booklet are read, so `livret: true`
  // leaves no trace in the result.
  const situation = { lang: 'fr', address: '', livret: true, isDrh: true, projects };
  expect(assistantOptions({ ...situation, isSandrel })).toMatchObject({ flag, xflag });
});

it('answers inside the page where an element is named', () => {
  const situation = { address: '', livret: false, isSandrel: false, projects, divID: '#answers' };
  // The same `divID` both selects the Embedded configuration and is handed on in the options.
  const embedded = (config: string) => ({ config, divID: '#answers' });
  expect(assistantOptions({ ...situation, lang: 'fr' })).toMatchObject(
    embedded('itf_Embedded_v2.xml'),
  );
  expect(assistantOptions({ ...situation, lang: 'en' })).toMatchObject(
    embedded('itf_Embedded_EN.xml'),
  );
});

it('speaks English to everybody who does not read French', () => {
  const situation = { address: '', livret: false, isSandrel: false, projects };
  expect(assistantOptions({ ...situation, lang: 'fr' })).toMatchObject({
    ref: 'project-fr',
    config: 'itf_Responsive_v2.xml',
  });
  expect(assistantOptions({ ...situation, lang: 'en' })).toMatchObject({
    ref: 'project-en',
    config: 'itf_Responsive_EN.xml',
  });
});
