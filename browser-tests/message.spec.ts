import type { Page } from '@playwright/test';
import type { SentPart } from '../back-office/tools/multipart.ts';
import { checkAccessibility } from './support/accessibility.ts';
import { openSignedIn } from './support/sign-in.ts';
import { expect, test } from './support/test.ts';

interface RequestCase {
  kind: string;
  /** Who asks; Claire when nobody is named. */
  login?: string;
  /** Behind `mes-demandes/`. */
  address: string;
  /** Fills the form and sends it. */
  fill: (page: Page) => Promise<void>;
  path: string;
  /** Texts as they were typed, JSON as a record, files by name without the time in front. */
  arrived: [part: string, value: unknown][];
}

const invoice = { name: 'facture.pdf', mimeType: 'application/pdf', buffer: Buffer.alloc(2000) };
const photo = { name: 'photo été.jpg', mimeType: 'image/jpeg', buffer: Buffer.alloc(8_000_000, 7) };
const letter = { name: 'lettre.png', mimeType: 'image/png', buffer: Buffer.alloc(3000) };
const tooLarge = { name: 'radio.png', mimeType: 'image/png', buffer: Buffer.alloc(11_000_000) };

const send = (page: Page) => page.getByRole('button', { name: 'Envoyer' }).click();
/** Resolves once all are in the list, refused ones included. */
async function attach(page: Page, ...files: (typeof invoice)[]): Promise<void> {
  await page.locator('input[type=file]').setInputFiles(files);
  const read = page.locator(
    '.filepond--item:is([data-filepond-item-state$=idle], [data-filepond-item-state$=invalid])',
  );
  await expect(read).toHaveCount(files.length);
}

const hugo: [string, string][] = [
  ['prenom', 'HUGO'],
  ['nom', 'MARTIN'],
  ['quality', 'E'],
  ['userId', '2840575112034'],
];

/** Each kind of request: what somebody types and attaches, and what arrived, part by part. */
const requests: RequestCase[] = [
  {
    kind: 'a question',
    address: 'poser-une-question/DEVIS',
    fill: async (page) => {
      await page.getByLabel('Objet de la question').fill('Mon devis « optique »');
      await page.getByLabel('Personne concernée').selectOption('HUGO MARTIN');
      await page.getByLabel('Votre message').fill('Où en est-il ?\nMerci.');
      await attach(page, photo, tooLarge, invoice, letter);
      await expect(page.getByText('Fichier trop lourd', { exact: true })).toBeVisible();
      await send(page);
    },
    path: 'poserQuestion',
    arrived: [
      ...hugo,
      ['objet', 'Mon devis « optique »'],
      ['description', 'Où en est-il ?\r\nMerci.'],
      ['type', 'DEVIS'],
      ['files[0]', 'photo été.jpg, 8000000'],
      ['files[1]', 'facture.pdf, 2000'],
      ['files[2]', 'lettre.png, 3000'],
    ],
  },
];

const readPart = ({ part, text, json, file }: SentPart) => [
  part,
  file ? `${file.name.replace(/^\d{13}/, '')}, ${file.size}` : (text ?? json),
];

for (const { kind, login, address, fill, path, arrived } of requests) {
  test(`${kind} arrives as it was typed`, async ({ page, control }) => {
    await openSignedIn(
      page,
      login ?? 'claire.martin@exemple.fr',
      `/mon-espace/mes-demandes/${address}`,
    );
    await page.locator('quorvane-request-frame').waitFor();
    await checkAccessibility(page);
    await fill(page);
    await expect(page.locator('quorvane-success')).toBeFocused();
    const received = (await control('requests')) as { path: string; parts: SentPart[] }[];
    expect(received.map((request) => request.path)).toEqual([path]);
    expect(received[0].parts.map(readPart)).toEqual(arrived);
  });
}
