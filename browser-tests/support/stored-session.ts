import type { Account } from '../../back-office/accounts.ts';
import { settingsOf } from '../../back-office/drh/companies.ts';
import { hrManagers } from '../../back-office/drh/sample-people.ts';
import { sampleAccounts } from '../../back-office/samples.ts';
import { encryptText } from '../../src/app/core/storage/openssl-cipher.ts';

// What a build knows; the tests' ones run on the first port.
Object.assign(globalThis, { BRAND: 'nelvora', LOCAL_PORT: 4200 });
const { domainCode } = await import('../../src/app/records/company/drh-hierarchy.ts');
const { settings } = await import('../../src/environments/settings.ts');

export type AccountType = 'employee' | 'drh' | 'membership';

/** What sign-in at an HR manager's first company leaves. */
function hrRecords({ login, loginN9 }: Account) {
  const manager = hrManagers.find(({ account }) => account.loginN9 === loginN9);
  if (!manager) throw new Error(`${login} is no HR manager`);
  const [company] = manager.companies;
  const { idSweb: value, nomSweb: name, type } = company;
  const { isFm, isPrev, dispenseActive, ...answer } = settingsOf(company);
  const tree = [{ name, value, dispense: dispenseActive === 'O', type }];
  const may = (domain: 'Frais de santé' | 'Prévoyance') =>
    manager.domains?.includes(domain) ?? true;
  return {
    DrhUser: { ...manager.profile, loginN9, dnewLogin: login, oldLogin: login },
    DrhUserPermissions: {
      success: true,
      data: domainCode(may('Frais de santé'), may('Prévoyance')),
    },
    DrhCurrentHierarchy: {
      ...company,
      isBenefits: company.motcleHierarchie === 'WEB-VIP',
      isSurvalidation: answer['top-survalid'] !== 'N',
    },
    hierarchyId: Number(company.id),
    DrhHierarchyTree: tree,
    DrhInitialHierarchyTree: tree,
    DrhHierarchyPermissions: domainCode(isFm, isPrev),
  };
}

/** What sign-in to an enrolment leaves; the area itself loads the enrolment. */
const enrolmentRecords = {
  welcomeMessage: '<p>Bienvenue</p>',
  monthlyDebitInfos: { show: false, title: '', message: '' },
};

/** What the browser keeps of somebody who is signed in, as the application writes it. */
export function storedSession(accountType: AccountType, login: string, tokens: object) {
  const account = sampleAccounts.find((candidate) => candidate.login === login);
  if (!account) throw new Error(`There is no sample account ${login}`);
  const { password, loginN9, benefits } = account;
  const isHr = accountType === 'drh';
  const records = {
    accountType,
    // They have seen the notice that comes with a browser's first visit.
    showPopupMfaSms: true,
    login: {
      id: login,
      ...tokens,
      expiration_date: Date.now() + 3_600_000,
      login,
      password,
      ...(benefits && { isBenefitsUser: true }),
      ...(isHr && { loginN9, idUweb: loginN9 }),
    },
    ...(isHr && hrRecords(account)),
    ...(accountType === 'membership' && enrolmentRecords),
  };
  return Object.entries(records).map(([key, value]) => {
    const text = typeof value === 'object' ? JSON.stringify(value) : String(value);
    return [key, encryptText(text, settings.storagePassphrase)] as const;
  });
}
