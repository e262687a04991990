import type { Environment } from '@app/core/configuration/environment';
import type { LoginSpace, SpaceType } from '@app/records/login/login-space';
import { decodeCredentials } from './autologin';
import { chooseSpace, otherPlatform } from './choose-space';
import { plainLogin, typeOfLogin } from './login-type';
import { birthDatePassword } from './membership-sign-in';
import { isOlderVersion } from './phone-start';
import { readResetLink } from './reset-link';

const space = (type: SpaceType): LoginSpace => ({
  type,
  redirectUrl: '',
  version: 2,
  topActiv: 'O',
});
const [hr, enrolment, employee] = (
  ['espaceDrh', 'espacePreAdhesion', 'espaceSalarie'] as const
).map(space);

it.each([
  [[employee], true, employee],
  [[hr, employee], false, employee],
  [[hr, employee], true, hr],
  [[hr, enrolment, employee], false, enrolment],
  [[enrolment, employee], true, employee],
])('of several spaces opens the one for the platform', (spaces, isDrhPlatform, chosen) => {
  expect(chooseSpace(spaces, isDrhPlatform)).toBe(chosen);
});

it.each([
  ['espaceDrh', true, false, null],
  ['espaceSalarie', false, true, null],
  ['espaceDrh', false, false, 'hr'],
  ['espaceDrh', false, true, 'benefits hr'],
  ['espaceSalarie', true, false, 'employee'],
  ['espacePreAdhesion', true, true, 'benefits employee'],
] as const)('finds the address that serves %s', (type, isDrh, isBenefits, address) => {
  const addresses = {
    drhWebAppUrl: 'hr',
    drhWebAppUrlQB: 'benefits hr',
    webAppUrl: 'employee',
    webAppUrlQB: 'benefits employee',
  } as Environment;
  expect(otherPlatform(type, isDrh, isBenefits, addresses)).toBe(address);
});

it.each([
  ['claire@exemple.fr', 'emailAddress'],
  [' claire@exemple.fr ', 'emailAddress'],
  ['2840575112034', 'socialSecurityNumber'],
  ['2 84 05 75 112 034', 'socialSecurityNumber'],
  ['284057511203449', 'socialSecurityNumber'],
  ['2841375112034', 'idQuorvane'],
  ['12345', 'idQuorvane'],
  ['claire@exemple', 'idQuorvane'],
])('takes the login "%s" for %s', (login, type) => expect(typeOfLogin(login)).toBe(type));

it.each([
  ['000 012 345', '000012345'],
  [' 12345\u00a0', '12345'],
  ['2 84 05 75 112 034 49', '2840575112034'],
  ['2 84 05 2a 112 034', '284052A112034'],
  ['1 23 B 456', '1 23 B 456'],
  ['claire@exemple.fr ', 'claire@exemple.fr'],
])('asks about the login "%s" as "%s"', (typed, login) => expect(plainLogin(typed)).toBe(login));

it.each([
  ['#/login/reset-password/aWQ%3D/to-ken/U', { id: 'aWQ%3D', token: 'to-ken', userType: 'U' }],
  ['#/login/reset-password/id/token/A?from=mail', { id: 'id', token: 'token', userType: 'A' }],
  ['#/login/reset-password/id', null],
  ['#/login', null],
])('reads the reset link %s', (address, link) => expect(readResetLink(address)).toEqual(link));

it.each([
  [btoa('123,1997-08-15'), { login: '123', password: '1997-08-15' }],
  [btoa('123,pass,more'), { login: '123', password: 'pass' }],
  // "+" has become a blank on its way through the address.
  [btoa('a>>,b').replace('+', ' '), { login: 'a>>', password: 'b' }],
  [btoa('no comma'), null],
  [btoa(',password'), null],
  ['%%%', null],
])('decodes the credentials %s', (encoded, credentials) =>
  expect(decodeCredentials(encoded)).toEqual(credentials),
);

it.each([
  ['36.11.01', '36.11.02', true],
  ['36.11.01', '36.11.01', false],
  ['36.11.01', '36.9.12', false],
  ['36.11.01', '37.0.0', true],
  ['36.11.01', '37', false],
  ['36.11.01', '361102', true],
])('%s is older than %s: %s', (version, minimum, isOlder) =>
  expect(isOlderVersion(version, minimum)).toBe(isOlder),
);

it.each(['15081997', '15/08/1997', ' 15/8/1997 ', '15.08.1997', '1997-08-15'])(
  'writes the birth date %s as the gateway takes it',
  (typed) => expect(birthDatePassword(typed)).toBe('1997-08-15'),
);
