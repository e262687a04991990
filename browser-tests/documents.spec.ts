/*
 * Opens the documents of members in a browser and in the phone app, and checks which tiles are
 * shown, what arrives and under which name it is kept. openedDocuments collects the content, while
 * the names come from download events or from the state of the fake phone. These collectors are
 * set up before the sign-in, so that nothing opened later escapes them.
 */
import { FakePhone } from './fake-phone.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { openedDocuments } from './support/opened-documents.ts';
import { setPdfViewer } from './support/pdf-viewer.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

const address = '/mon-espace/mes-documents';

test(
  'a member opens the card, the booklet and a provident document',
  { tag: ['@brands', '@phone'] },
  async ({ page, context }) => {
    const documents = await openedDocuments(context);
    // As on Android phones: each is saved under its name, and leaves no tab.
    await setPdfViewer(page, false);
    const saved: string[] = [];
    page.on('download', (file) => saved.push(file.suggestedFilename()));
    await openSignedIn(page, 'claire.martin@exemple.fr', address);
    // Each pair is the name of a tile and a piece of text that its document must contain.
    for (const [tile, title] of [
      ['Carte de tiers-payant', 'Carte de tiers payant'],
      ['Livret de garanties', 'Livret de garanties'],
      ['Notice assureur', 'Document N'],
    ]) {
      await page.getByRole('button', { name: tile }).click();
      // Waiting for each document before the next click keeps the saved names in the order that is
      // compared below.
      await expect.poll(() => documents.at(-1)).toContain(title);
    }
    await page.getByRole('button', { name: 'Prévoyance' }).click();
    await checkAccessibility(page);
    await page.getByRole('button', { name: 'Attestation médicale' }).click();
    await expect.poll(() => documents.at(-1)).toContain('Attestation m');
    // The slowest comes when the others have long been there.
    await expect(page.getByRole('button', { name: 'Déclaration décès' })).toBeVisible();
    // Three from the loop and the medical certificate make four.
    expect(documents.filter((text) => text.startsWith('%PDF'))).toHaveLength(4);
    // The booklet is saved under another name than that of its tile.
    await expect
      .poll(() => saved)
      .toEqual([
        'Carte de tiers-payant.pdf',
        "Livret d'accueil.pdf",
        'Notice assureur.pdf',
        'Attestation médicale.pdf',
      ]);
    expect(context.pages()).toEqual([page]);
  },
);

test('members see the documents that they have', async ({ page, context, consoleWatch }) => {
  const documents = await openedDocuments(context);
  const tiles = page.getByRole('main').getByRole('listitem').locator('quorvane-document-tile');
  await setPdfViewer(page, false);

  await openSignedIn(page, 'helene.faure@exemple.fr', address);
  // An array checks the count too: this member has one tile and no other.
  await expect(tiles).toHaveText(['Notice assureur']);

  await openSignedIn(page, 'emma.wilson@exemple.com', address);
  await expect(tiles).toHaveCount(12);
  // Listening starts before the click, or a quick download could be missed.
  const saved = page.waitForEvent('download');
  await page.getByRole('button', { name: "Carte d'assistance" }).click();
  await expect.poll(() => documents.join()).toContain('Document U');
  expect((await saved).suggestedFilename()).toBe("Carte d'assistance.pdf");

  await page.bringToFront();
  // One guide exists in French alone.
  consoleWatch.expect(/status of 404 .*topDoc\/G/);
  await page.getByLabel('Langue').selectOption('en');
  await expect(tiles.first()).toHaveText('Prior agreement FR EN SP');
});

test('in the phone app documents become files of the phone', async ({ page }) => {
  const phone = await FakePhone.install(page);
  await openSignedIn(page, 'karim.haddad@exemple.fr', address);
  const open = (name: string) => page.getByRole('button', { name }).click();
  // The state is read anew at each call, so a poll can see files that arrive later.
  const opened = async () => (await phone.state()).opened;

  await open('Carte de tiers-payant');
  // The card and the booklet have file names of their own; the two documents opened after them
  // keep the name of their tile.
  await expect.poll(opened).toEqual(['carte_tiers_payant.pdf']);
  await open('Livret de garanties');
  await expect.poll(opened).toContain('livret.pdf');
  await open('Notice assureur');
  await expect.poll(opened).toContain('Notice assureur.pdf');
  await open('Prévoyance');
  await open('Guide prévoyance');
  await expect.poll(opened).toContain('Guide prévoyance.pdf');
});
