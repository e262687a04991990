/*
 * Follows members to the services of their health network, checking which address or document
 * opens for whom. The choice of a speciality opens a new tab, so the tests start waiting for that
 * tab before they choose, then read what it shows. What a member sees depends on the account given
 * to `openSignedIn`: different networks, a contract that has not begun, a life abroad. Failures
 * are ordered through `control` before the page that meets them is opened, and documents are
 * collected by `openedDocuments` from the whole browser context.
 */
import { checkAccessibility } from './support/accessibility.ts';
import { openedDocuments } from './support/opened-documents.ts';
import { openSignedIn } from './support/sign-in.ts';
import { employeeSpace, expect, test } from './support/test.ts';

/**
 * The label of the speciality list, used as the default by `choose` below; on the home page some
 * members' lists bear another label, which is then passed in.
 */
const finder = 'Trouvez un professionnel de santé près de chez vous !';
const home = '/mon-espace/tableau-de-bord';

test(
  'a member finds an optician of the network, and has a quote checked',
  { tag: ['@brands', '@phone'] },
  async ({ page, context }) => {
    await openSignedIn(page, 'claire.martin@exemple.fr', '/mon-espace/mes-services');
    await expect(page.getByRole('link', { name: 'ses questions et réponses' })).toBeVisible();
    await checkAccessibility(page);
    await page.getByRole('main').getByRole('link', { name: 'Optique' }).click();
    await expect(page.getByRole('heading', { name: 'Jusqu’à 40 % d’économies' })).toBeVisible();
    await checkAccessibility(page);

    // Not awaited here: it is the choice on the next line that opens the tab, so awaiting now
    // would block until the timeout.
    const search = context.waitForEvent('page');
    await page.getByLabel(finder).selectOption('Opticien');
    // The network knows its own token only as it wrote it.
    await expect((await search).getByText('idJeton=Zx7%2BqP%26w4%3D')).toContainText(
      '&options=optique-resultat',
    );

    // The search tab has come to the front; the member goes on in the first one.
    await page.bringToFront();
    await page.getByRole('button', { name: 'Envoyer un devis' }).click();
    await expect(page).toHaveURL(/mes-demandes;slug=envoyer-un-devis$/);
    await page.goBack();
    await expect(page.getByRole('heading', { name: 'Optique', exact: true })).toBeVisible();
  },
);

test('the second network opens its map, the third one near the member', async ({
  page,
  context,
}) => {
  // Picks a speciality and hands back the paragraphs of the tab that opens. Each call leaves one
  // more tab in front, so it begins by bringing the member's page forward again. The wait is set
  // up before the choice, or a fast tab would be missed.
  const choose = async (speciality: string, list = finder) => {
    await page.bringToFront();
    const opened = context.waitForEvent('page');
    await page.getByLabel(list).selectOption(speciality);
    return (await opened).getByRole('paragraph');
  };
  // Compared as an array, these must be all the paragraphs of the tab, in this order; a fourth one
  // would fail the test.
  const map = [
    'POST /kalivia/commons/cartographie/secured_kalixia',
    'API_KEY = example-map-key',
    'NUM_OMC = 000000',
  ];
  await openSignedIn(page, 'sonia.fabre@exemple.fr', '/mon-espace/mes-services/dentaire');
  await expect(await choose('Dentiste')).toHaveText(map);
  await page.goto(`${employeeSpace}/#${home}`);
  // The list on the home page has another label but must lead to the very same map request.
  await expect(await choose('Dentiste', 'Kalivia')).toHaveText(map);

  // Another member takes over in the same page, so what follows concerns the third network.
  await openSignedIn(page, 'malik.diallo@exemple.fr', home);
  // The network wants to know the member before the first search.
  await expect(await choose('AUDIO', 'Itelis')).toContainText('/itelis/partners?access_token=');
  // The same choice as just before, with another outcome: the first went to `/itelis/partners`,
  // this one goes to the search itself. Swapping the two expectations would fail.
  await expect(await choose('AUDIO', 'Itelis')).toContainText('reseau=AUDIO');
  // The network's operator has the card.
  await expect(page.getByRole('button', { name: /Afficher ma carte/ })).toHaveCount(0);

  // Permission and position belong to the context, so they also hold for tabs opened later. They
  // are set only now, after the searches without a position; from here on 45.76 and 4.83 must turn
  // up as `lat` and `lon` in the address.
  await context.grantPermissions(['geolocation']);
  await context.setGeolocation({ latitude: 45.76, longitude: 4.83 });
  await page.goto(`${employeeSpace}/#/mon-espace/mes-services/dentaire`);
  await expect(await choose('AUDIO')).toContainText('reseau=AUDIO&lat=45.76&lon=4.83');
  await expect(await choose('OPTIQUE')).toContainText('reseau=OPTIQUE&lat=45.76&lon=4.83');
});

test('what the network says of itself can be asked for again', async ({
  page,
  control,
  consoleWatch,
}) => {
  consoleWatch.expect(/status of 500 .*description/);
  // Has to precede the sign-in, which opens the page that asks for this description. The retry
  // further down succeeds with no reset, as the failure is spent.
  await control('answers', { path: '/backoffice/api/description/reseau', status: 500 });
  await openSignedIn(page, 'claire.martin@exemple.fr', '/mon-espace/mes-services');
  await page.getByRole('button', { name: /^ok$/i }).click();
  await page.getByRole('button', { name: 'Réessayer' }).click();
  await expect(page.getByRole('link', { name: 'ses questions et réponses' })).toBeVisible();
});

test('services wait for the contract, the booklet does not', async ({ page, context }) => {
  // Listening starts before anything is opened. The list grows as documents arrive, which is why
  // `at(-1)` is read anew at each poll.
  const documents = await openedDocuments(context);
  const notice = page.getByText('Tous les services Santéclair seront disponibles');
  await openSignedIn(page, 'chloe.brun@exemple.fr', '/mon-espace/mes-services/optique');
  await expect(notice).toBeVisible();
  await page.goto(`${employeeSpace}/#${home}`);
  await expect(page.getByRole('img', { name: 'Santéclair' })).toBeVisible();
  await expect(page.getByLabel('DOCTOLIB')).toBeVisible();
  // The network's picture is shown, yet no control bears its name: there is nothing to choose from
  // before the contract starts. The picture is awaited first, so the zero is not counted on an
  // empty page.
  await expect(page.getByLabel('Santéclair')).toHaveCount(0);

  await page.goto(`${employeeSpace}/#/mon-espace/mes-services`);
  await expect(notice).toBeVisible();
  await expect(page.getByRole('main').getByRole('link', { name: 'Optique' })).toHaveCount(0);
  await page.getByRole('button', { name: 'Consulter mon livret de garanties' }).click();
  await expect.poll(() => documents.at(-1)).toContain('Livret de garanties');

  await page.bringToFront();
  // The address is that of the document itself, and signing in there is enough to open it.
  await openSignedIn(page, 'claire.martin@exemple.fr', '/mon-espace/pdf/medelune_tarif');
  await expect.poll(() => documents.at(-1)).toContain('medelune_tarif');
});

test('people abroad find their assistance, their services and who ends their contract', async ({
  page,
}) => {
  await openSignedIn(page, 'emma.wilson@exemple.com', home);
  // Searches are kept to the main region, because a locator that matches the same link in a menu
  // too would make the click fail.
  const main = page.getByRole('main');
  await expect(main.getByRole('link', { name: '01 40 00 00 00' })).toBeVisible();
  await main.getByRole('link', { name: 'En savoir plus sur mes services' }).click();
  await main.getByRole('link', { name: 'Mon assisteur' }).click();
  await expect(main.getByRole('heading', { name: 'Avant le départ' })).toBeVisible();
  await page.goto(`${employeeSpace}/#/mon-espace/mes-demandes`);
  await main.getByText('Résilier mon contrat').click();
  await expect(page.getByText('auprès de votre service du personnel')).toBeVisible();
});

test('a document that cannot be had is told once', async ({ page, consoleWatch }) => {
  consoleWatch.expect(/status of 404/);
  await openSignedIn(page, 'claire.martin@exemple.fr', '/mon-espace/pdf/inconnu');
  await page.getByRole('button', { name: 'OK' }).click();
  await expect(page.getByText('pas pu être ouvert')).toBeVisible();
  // Checked last, once the lasting message is on the page: by then a second popup for the same
  // failure would have had its chance to show.
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
});
