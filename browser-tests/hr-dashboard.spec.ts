/*
 * Checks the HR home: its figures, attention points, blocks and menu for managers with different
 * rights and companies, and the ways from it to lists, exports and other spaces. The expected
 * numbers of employees are counted from the back-office data, so they follow that data. Where
 * timing or failure matters, a test first calls control to delay or replace an answer, and only
 * then causes the request. The tests of what each kind of manager sees are built from a table, one
 * per row.
 */
import { companies } from '../back-office/drh/companies.ts';
import { type Situation, employeesOf } from '../back-office/drh/employees.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { watchLayoutShifts } from './support/layout-shifts.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

/**
 * Takes an index into companies, not an id, and counts the employees in any of the given
 * situations. An employee has one situation, so naming three, as for the insured people below,
 * counts nobody twice; naming none gives 0.
 */
const count = (company: number, ...situations: Situation[]) =>
  employeesOf(companies[company].id).filter(({ situation }) => situations.includes(situation))
    .length;
const underWay = (company: number) => count(company, 'underWay');
const home = '/mon-espace-drh/tableau-de-bord';

test(
  'an HR manager changes the company, and meets that company alone',
  { tag: ['@brands'] },
  async ({ page, context, control }) => {
    await openSignedIn(page, 'marc.fontaine@exemple.fr', home);
    const waiting = page.getByRole('link', { name: 'Adhésion(s) en cours' });
    // The leading space keeps the figure from matching the tail of a longer one: 4 is not found in
    // 14.
    await expect(waiting).toContainText(` ${underWay(0)}`);
    await expect(page.getByText('Suivi campagne')).toBeVisible();
    await checkAccessibility(page);
    await page.getByRole('link', { name: 'Dispense en cours' }).click();
    await expect(page.locator('quorvane-tabs [aria-current]')).toHaveText('Dispenses');
    await expect(page.getByLabel('Statut').first()).toHaveValue('Dispense en cours');
    await page.goBack();
    await expect(waiting).toContainText(` ${underWay(0)}`);

    // The former company's figures may come after the change.
    await control('answers', { path: '/backoffice/api/dashboard-rh/counters', delay: 1500 });
    await page.getByRole('button', { name: "Changer d'entreprise" }).click();
    await page.getByRole('button', { name: "L'Horizon & Fils" }).click();
    await expect(waiting).toContainText(` ${underWay(1)}`);
    await expect(page.getByText('Suivi campagne')).toBeHidden();
    const chooser = page.getByRole('button', { name: "Changer d'entreprise" });
    await expect(chooser).toHaveText(/L'Horizon/);

    // Pages of one context share cookies and local storage. The company chosen next in the first
    // tab must still not change this one, which is looked at again at the end.
    const otherTab = await context.newPage();
    await otherTab.goto(page.url());
    const header = otherTab.getByRole('banner');
    const companyOfOther = header.getByRole('button', { name: "L'Horizon" });
    await expect(companyOfOther).toBeVisible();
    await page.getByRole('link', { name: 'Liens utiles' }).last().click();
    // The dialog would close with the page before.
    await expect(page.getByRole('heading', { name: 'Liens utiles', level: 1 })).toBeVisible();
    await chooser.click();
    await page.getByRole('button', { name: 'Alizés Conseil' }).click();
    await expect(page).toHaveURL(/tableau-de-bord$/);
    await expect(waiting).toContainText(` ${underWay(2)}`);
    await expect(page.getByRole('link', { name: /sinistre/ })).toHaveCount(0);
    await expect(companyOfOther).toBeVisible();
  },
);

test('the HR home shows no figure before it is known, and each under its name', async ({
  page,
  control,
  consoleWatch,
}) => {
  // The browser logs the 500 forced below, so that message is announced before anything loads.
  consoleWatch.expect(/status of 500/);
  const body = { quorvane: 300, securiteSociale: 200, resteACharge: 100 };
  // These amounts come back below as 300 €, 200 € and 100 €, the only figures here that are not
  // counted from employees.
  await control('answers', { path: '/backoffice/api/statistiques-drh', status: 200, body });
  const path = '/backoffice/api/dashboard-rh/counters/attention';
  // Fails once: the first reading leaves the figure out, and the retry gets a real answer.
  await control('answers', { path, status: 500, times: 1 });
  await openSignedIn(page, 'sophie.leroy@exemple.fr', home);
  await page.getByRole('button', { name: 'OK' }).click();
  const figure = page.getByRole('link', { name: 'Adhésion(s) en cours' }).locator('strong');
  await expect(figure).toBeHidden();
  await page.getByRole('button', { name: 'Réessayer' }).click();
  await expect(figure).toBeVisible();
  await expect(figure).toHaveText(String(underWay(0)));
  // Each value must open its list item, so 5 does not pass for 15. Given an array, toContainText
  // looks for the items in this order but lets others stand between them.
  const figures = [
    [count(0, 'notStarted'), 'Adhésions non démarrées'],
    [underWay(0), 'Adhésions en cours'],
    [count(0, 'refused'), 'Signatures refusées'],
    [count(0, 'finalized'), 'Adhésions finalisées'],
    [count(0, 'baseContract'), 'Bascules obligatoires'],
    [count(0, 'toValidate'), 'Adhésions à valider'],
    [count(0, 'covered', 'finalized', 'baseContract'), 'Personnes assurées'],
    [count(0, 'portability'), 'Ex-collaborateurs en portabilité'],
    [count(0, 'exempted'), 'Collaborateurs dispensés'],
    ['300 €', 'Quorvane'],
    ['200 €', 'Sécurité sociale'],
    ['100 €', 'Reste à charge'],
  ].map(([value, name]) => new RegExp(`^\\s*${value}\\s*${name}`));
  await expect(page.getByRole('main').getByRole('listitem')).toContainText(figures);
});

const health = ['Adhésion(s) en cours', 'Dispense en cours'];
const claims = 'Prévoyance / Justificatifs manquants';
// A row without a company stays with the one that the sign-in opens. Two rows share a login and
// differ by the company chosen afterwards.
for (const { who, login, company, menu, points, blocks } of [
  {
    who: 'both domains',
    login: 'sophie.leroy@exemple.fr',
    menu: ['Contrat', 'Salariés', 'Services +'],
    points: [...health, claims],
    blocks: ['Suivi campagne', 'État de présence', 'Efficience'],
  },
  {
    who: 'health costs alone',
    login: 'jeanne.morel@exemple.fr',
    menu: ['Contrat', 'Salariés', 'Services +'],
    points: health,
    blocks: ['Suivi campagne', 'État de présence', 'Efficience'],
  },
  {
    who: 'disability and death alone',
    login: 'henri.coste@exemple.fr',
    menu: ['Documents', 'Prévoyance', 'Services +'],
    points: [claims],
    blocks: [],
  },
  {
    who: 'a company whose campaign is closed',
    login: 'marc.fontaine@exemple.fr',
    company: "L'Horizon & Fils",
    menu: ['Contrat', 'Salariés', 'Services +'],
    points: [...health, claims],
    blocks: ['État de présence', 'Efficience'],
  },
  {
    who: 'a company of the benefits edition',
    login: 'marc.fontaine@exemple.fr',
    company: 'Alizés Conseil',
    menu: ['Contrat', 'Salariés', 'Services +'],
    points: health,
    blocks: ['Suivi campagne', 'État de présence', 'Découvrir nos offres'],
  },
]) {
  test(`the HR home for ${who}`, async ({ page }) => {
    await openSignedIn(page, login, home);
    if (company) {
      await page.getByRole('button', { name: "Changer d'entreprise" }).click();
      await page.getByRole('button', { name: company, exact: true }).click();
    }
    const main = page.getByRole('main');
    await expect(main.locator('quorvane-point-interest a')).toContainText(points);
    const titles = main.getByRole('heading', { level: 2 });
    // With an array, toContainText would accept further headings, so they are counted too: one for
    // the attention points plus one for each block, which leaves a single heading for the manager
    // without blocks.
    await expect(titles).toContainText([/Points? d’attention/, ...blocks]);
    await expect(titles).toHaveCount(blocks.length + 1);
    // toHaveText with an array wants the whole list in order and nothing more, so the filter first
    // drops header links that start with other words.
    const entries = page.locator('header nav [role=list] > * > a');
    await expect(
      entries.filter({ hasText: /^\s*(Contrat|Documents|Salariés|Prévoyance|Services)/ }),
    ).toHaveText(menu);
  });
}

test(
  'the HR home does not jump, with a campaign or without',
  { tag: '@phone' },
  async ({ page, control }) => {
    // Set up before the sign-in, so that shifts during the first display are seen too.
    const shifted = await watchLayoutShifts(page);
    const settings = '/backoffice/api/hierarchy/zeph-id';
    for (const hasCampaign of [true, false]) {
      const body = { id: '412', affichageGraphCampagneAdhesion: hasCampaign, prevoyance: {} };
      // The settings are held 1500 ms and the counters 700 ms. If both are asked for together, the
      // page learns whether it has a campaign some 800 ms after its figures, and the rest must not
      // jump then.
      await control('answers', { path: settings, delay: 1500, status: 200, body });
      await control('answers', {
        path: '/backoffice/api/dashboard-rh/counters',
        delay: 700,
        times: 3,
      });
      await openSignedIn(page, 'sophie.leroy@exemple.fr', home);
      await expect(page.getByText('Personnes assurées')).toBeVisible();
      await expect(page.getByText('Suivi campagne')).toBeVisible({ visible: hasCampaign });
      expect(await shifted()).toBeLessThan(0.05);
    }
  },
);

test('what opens beside the HR home ends neither it nor the member space', async ({
  page,
  context,
}) => {
  const login = 'anne.roussel@exemple.fr';
  // Both pages share one browser session. The member space is opened first and then left alone, to
  // see at the end that it still stands where it was.
  const memberPage = await context.newPage();
  await openSignedIn(memberPage, login, '/mon-espace/edit-identite');
  await openSignedIn(page, login, home);
  for (const [name, heading] of [
    ['Espace salarié', 'espace Santé'],
    ['Adhésion frais de santé', 'salarié'],
  ]) {
    // Set up in each pass before its click, so it catches the tab of that pass and not the former
    // one.
    const opened = context.waitForEvent('page');
    await page.getByRole('link', { name }).click();
    await expect((await opened).getByRole('heading', { level: 1 })).toContainText(heading);
  }
  await expect(page).toHaveURL(/tableau-de-bord$/);
  await expect(memberPage).toHaveURL(/edit-identite$/);
});

test('an HR manager of health costs hears that claims are for others', async ({ page }) => {
  await openSignedIn(page, 'jeanne.morel@exemple.fr', home);
  await page.getByRole('link', { name: 'Liste des sinistres prévoyance' }).click();
  await expect(page.getByText('Vous ne faites pas partie du domaine Prévoyance.')).toBeVisible();
  await expect(page).toHaveURL(/tableau-de-bord$/);
});

test('an HR manager exports who is covered', async ({ page, control }) => {
  await openSignedIn(page, 'sophie.leroy@exemple.fr', home);
  await page.getByRole('button', { name: 'Export - planification' }).click();
  await page.getByLabel('Libellé de votre demande').fill('Décembre');
  // Not every sign-in ends with the profile, which has the address.
  await page.evaluate(() => localStorage.removeItem('DrhUser'));
  // This first request is answered at once with a file, named after the typed label, a space and
  // .xls.
  const download = page.waitForEvent('download');
  const asked = page.waitForRequest(/ktb/);
  await page.getByRole('button', { name: 'Envoyer' }).click();
  expect((await asked).postDataJSON()).toMatchObject({ mail: 'sophie.leroy@exemple.fr' });
  expect((await download).suggestedFilename()).toBe('Décembre .xls');

  await page.getByRole('button', { name: 'Export - planification' }).click();
  await page.getByLabel('Libellé de votre demande').fill('Chaque mois');
  await page.getByLabel('en différé').check();
  await page.getByLabel('Périodicité').selectOption('Mensuelle');
  // Anything but a plain yes refuses it.
  await control('answers', { path: '/backoffice/api/ktb', status: 200 });
  await page.getByRole('button', { name: 'Envoyer' }).click();
  const alert = page.getByRole('alertdialog');
  await expect(alert).toContainText('Une erreur est survenue');
  await alert.getByRole('button', { name: 'OK' }).press('Enter');
  // Set up after the refused request, so it catches the second one. Nothing is filled in between,
  // so the body shows that the refusal kept what was typed.
  const sent = page.waitForRequest(/ktb/);
  await page.getByRole('button', { name: 'Envoyer' }).click();
  // Compared in full, unlike the first request: a field too many fails as well. The false is text,
  // not a boolean.
  expect((await sent).postDataJSON()).toEqual({
    idHwe: companies[0].id,
    idFirme: companies[0].idSweb,
    noeudId: companies[0].nom,
    mail: 'sophie.leroy@exemple.fr',
    libelle: 'Chaque mois',
    oneShot: 'false',
    periodicity: 'Mensuelle',
    datePresence: '',
  });
  await expect(page.getByText('Votre demande a bien été prise en compte.')).toBeVisible();
});
