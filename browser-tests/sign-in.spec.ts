/*
 * Walks through the doors of the member and HR spaces: passwords, codes, mailed links,
 * invitations, captchas, lost sessions and a failing back office. The `login` fixture takes the
 * steps on the login page, `lastMail` reads what was "sent", and `control` orders answers that the
 * next matching request receives. Most checks end in `expectArea`, which waits for the login page
 * to go before it looks at the address. Tests with several tabs rely on these sharing one browser
 * context, and so one stored session.
 */
import type { Locator, Page } from '@playwright/test';
import { samplePassword } from '../back-office/accounts.ts';
import { FakePhone } from './fake-phone.ts';
import { LoginSteps } from './support/login-steps.ts';
import { openSignedIn } from './support/sign-in.ts';
import { test as base, employeeSpace, expect, hrSpace } from './support/test.ts';

const claire = 'claire.martin@exemple.fr';
/**
 * The slash after `mon-espace` keeps the member's home apart from the HR one, `mon-espace-drh`.
 * Both end in `$` and so allow nothing after the page; the enrolment pattern has no `$`, since the
 * name of a step follows.
 */
const memberHome = /#\/mon-espace\/tableau-de-bord$/;
const hrHome = /#\/mon-espace-drh\/tableau-de-bord$/;
const enrolment = /#\/espace-adhesion\/etape\//;

interface Mail {
  link: string;
  code: string;
}

/**
 * Both fixtures are made anew for each test that asks for them. `login` is tied to the test's own
 * `page`, so a second tab has to be driven by other means.
 */
const test = base.extend<{
  login: LoginSteps;
  /** The last message "sent" to an address or number. */
  lastMail: (to: string) => Promise<Mail>;
}>({
  login: ({ page }, use) => use(new LoginSteps(page)),
  lastMail: ({ control }, use) =>
    use(async (to) => {
      // The "+" of a phone number would be read as a blank in a query: `+33612345678` has to
      // travel as `%2B33612345678`.
      const mails = (await control(`mails?to=${encodeURIComponent(to)}`)) as Mail[];
      // Newest last, read once without waiting. When nothing was sent this is undefined despite
      // the declared type, so a caller either knows that the message has gone or polls.
      return mails[mails.length - 1];
    }),
});

/**
 * Works for popups with a single button, as a click on several matches fails. Waiting until the
 * popup is gone matters: while it closes, it could still catch the next click meant for the page.
 * A popup with another text makes the test time out here.
 */
async function closePopup(page: Page, text: string): Promise<void> {
  const popup = page.locator('ion-alert').filter({ hasText: text });
  await popup.getByRole('button').click();
  await expect(popup).toBeHidden();
}

/**
 * Sends a paste event with its own data, so the real clipboard and its permission are not needed.
 * Such an event inserts nothing by itself: the field changes only if the page handles it. The text
 * is passed as an argument because the function runs in the browser and cannot see variables of
 * the test.
 */
async function paste(field: Locator, text: string): Promise<void> {
  await field.evaluate((input, pasted) => {
    const clipboardData = new DataTransfer();
    clipboardData.setData('text', pasted);
    input.dispatchEvent(new ClipboardEvent('paste', { clipboardData }));
  }, text);
}

/** The address changes first; the login page leaves once the area is there. */
async function expectArea(page: Page, address: RegExp): Promise<void> {
  await expect(page.locator('quorvane-login')).toBeHidden();
  await expect(page).toHaveURL(address);
}

test(
  'a member signs in by e-mail',
  { tag: ['@brands', '@phone'] },
  async ({ page, login, brand }) => {
    await login.open();
    // Capitals on purpose: the account is written in small letters elsewhere, and the login must
    // be recognised all the same.
    await login.username('Claire.Martin@exemple.fr');
    await login.password();
    await expectArea(page, memberHome);
    const name = { nelvora: 'Quorvane', sandrel: 'Sandrel' }[brand];
    await expect(page).toHaveTitle(`Mon Espace Santé ${name}`);

    // Back leaves the site, and signs nobody out.
    await page.goBack();
    await page.goForward();
    // The address is right as soon as the browser goes forward; the banner shows that the member's
    // pages are really there again.
    await expect(page.getByRole('banner')).toBeVisible();
    await expectArea(page, memberHome);
  },
);

test('an expatriate member reads the texts of that edition at once', async ({ page, login }) => {
  await login.open();
  await login.username('emma.wilson@exemple.com');
  await login.password();
  await expectArea(page, memberHome);
  // No reload lies between the login page and this text, so the edition has to change within the
  // running page.
  await expect(page.locator('quorvane-my-reimbursements')).toContainText('CFE');
});

test('a refused login or password leaves the way to another try', async ({ page, login }) => {
  await login.open();
  // Pressed with an empty field: it gets the focus and carries the complaint as its description.
  await login.press('Suivant');
  await expect(page.locator('#username')).toBeFocused();
  await expect(page.locator('#username')).toHaveAccessibleDescription(/Champ obligatoire/);
  await login.username('claire.martin@exemple');
  await expect(page.getByText("L'identifiant saisi n'a pas été reconnu")).toBeVisible();
  // A login that was not recognised stays in the field, to be corrected instead of typed again.
  await expect(page.locator('#username')).toHaveValue('claire.martin@exemple');
  await login.username(claire);
  await login.password('Soleil-27');
  await expect(page.getByText('Désolé, ce mot de passe est erroné.')).toBeVisible();
  await expect(page.getByRole('button', { name: "J'ai oublié mon mot de passe" })).toBeVisible();
  // The login step is not repeated: after a wrong password, the next try starts from the password.
  await login.password();
  await expectArea(page, memberHome);
});

test('a code by SMS, a wrong one, a new one by e-mail', async ({
  page,
  login,
  lastMail,
  consoleWatch,
}) => {
  consoleWatch.expect(/status of 401/);
  await login.open();
  await login.username('nadia.benali@exemple.fr');
  await login.password();
  await closePopup(page, 'par SMS');
  const { code } = await lastMail('+33612345678');
  // Certain to be wrong: 123456 is typed unless that happens to be the real code, in which case
  // 654321 is.
  await page.locator('#passwordMFA').fill(code === '123456' ? '654321' : '123456');
  await login.press('Je me connecte');
  await expect(page.getByText("ce code n'est plus valide")).toBeVisible();
  await expect(page.locator('#passwordMFA')).toBeFocused();
  // Typed at the keyboard without choosing a field, so the keys go wherever the focus is. A value
  // of exactly `111` shows that the refused code does not remain in front of the new digits.
  await page.keyboard.type('111');
  await expect(page.locator('#passwordMFA')).toHaveValue('111');

  await login.press('Renvoyer le nouveau code par email');
  await expect(page.locator('#passwordMFA')).toHaveValue('');
  await login.captcha();
  await login.press('Renvoyer le code');
  await closePopup(page, 'par e-mail');
  // Read only after the popup has announced the e-mail, since `lastMail` does not wait.
  const { code: newCode } = await lastMail('nadia.benali@exemple.fr');
  // Pasted as people copy it from a message: a code 123456 arrives as `123 456` with a line break
  // behind it. The sign-in succeeds only if the page drops both.
  await paste(page.locator('#passwordMFA'), `${newCode.slice(0, 3)} ${newCode.slice(3)}\n`);
  await login.press('Je me connecte');
  await expectArea(page, memberHome);
});

test('an identifier becomes an e-mail login that nobody else has', async ({
  page,
  login,
  consoleWatch,
}) => {
  consoleWatch.expect(/status of 409/);
  await login.open();
  await login.username('000 012 345');
  // The identifier is typed in groups and the password with a blank at its end; both must be
  // accepted.
  await login.password(`${samplePassword} `);
  await page.locator('[name=emailAddress]').fill(claire);
  // Refused by its letters, the "â" being the only difference from the password that follows. That
  // one passes, and the answer is then about the address, which belongs to another member.
  await login.newPassword('Orâge-2027');
  await expect(page.getByText('caractère(s) non autorisé(s)')).toBeVisible();
  await login.newPassword('Orage-2027');
  await closePopup(page, "L'adresse e-mail saisie est déjà utilisée");

  await page.locator('[name=emailAddress]').fill('jean.petit@exemple.fr');
  // An expired captcha counts as none at all: the popup is the same as for a captcha that was not
  // ticked.
  await login.captcha('expired');
  await login.press('Valider');
  await closePopup(page, 'Veuillez cocher le captcha');
  await login.newPassword('Orage-2027');
  await closePopup(page, 'Veuillez vous reconnecter');
  // The change does not sign anyone in; the new address and password are used from the beginning.
  await login.username('jean.petit@exemple.fr');
  await login.password('Orage-2027');
  await expectArea(page, memberHome);
});

test('the phone app remembers the e-mail address that an identifier becomes', async ({
  page,
  login,
}) => {
  await FakePhone.install(page);
  await page.setViewportSize({ width: 390, height: 844 });
  await login.open();
  await login.username('000 012 345');
  await login.password();
  await page.locator('[name=emailAddress]').fill('jean.petit@exemple.fr');
  // Has to be set before `newPassword`, which sends the form.
  await page.getByRole('switch', { name: 'Se souvenir de mon e-mail' }).check();
  await login.newPassword('Orage-2027');
  // Still empty right after the change: the remembered address is filled in when the page starts,
  // as the reload shows.
  await expect(page.locator('#username')).toHaveValue('');
  await page.reload();
  await expect(page.locator('#username')).toHaveValue('jean.petit@exemple.fr');
});

// An empty list and null must read the same to the manager. Put into the title they give `()` and
// `(null)`, so the two tests have different names.
for (const hierarchies of [[], null]) {
  test(`an HR manager without any company (${hierarchies}) reads so`, async ({
    page,
    login,
    control,
  }) => {
    const path = '/backoffice/api/drh/hierarchies';
    // Ordered before signing in, because the companies are asked for on the way in.
    await control('answers', { path, status: 200, body: { idUweb: '1', hierarchies } });
    await login.open(hrSpace);
    await login.username('marc.fontaine@exemple.fr');
    await login.password();
    await expect(page.getByText('Aucune entité.')).toBeVisible();
  });
}

test('an HR identifier becomes an e-mail login that nobody else has', async ({
  page,
  login,
  consoleWatch,
}) => {
  consoleWatch.expect(/status of 409/);
  await login.open(hrSpace);
  await login.username('54321');
  await login.password();
  // One attempt from start to end. The HR form wants the address twice; here both are equal, so
  // the only thing that differs between the two calls is whether the address is free.
  const chooseLogin = async (email: string) => {
    await page.locator('[name=emailAddress]').fill(email);
    await page.locator('[name=confirmEmailAddress]').fill(email);
    await login.newPassword('Orage-2027');
  };
  // The login of another HR manager, who signs in with it in later tests, so it is refused as
  // taken.
  await chooseLogin('sophie.leroy@exemple.fr');
  await closePopup(page, 'est déjà utilisée');
  await chooseLogin('julie.blanc@exemple.fr');
  await closePopup(page, 'vous pouvez vous connecter');
  await login.username('julie.blanc@exemple.fr');
  await login.password('Orage-2027');
  await expectArea(page, hrHome);
});

test('an account never activated gets a link to its first password', async ({
  page,
  login,
  lastMail,
}) => {
  // There, the popup's button lies over one of the page.
  await page.setViewportSize({ width: 390, height: 844 });
  await login.open();
  await login.username('lea.moreau@exemple.fr');
  // An impatient double press: the second click must set off nothing further. Afterwards no popup
  // is open and the login is still in its field.
  await page.getByRole('button', { name: 'Recevoir le lien' }).dblclick();
  // Nothing on the page announces the message, so it is asked for until it exists; before that,
  // `lastMail` gives undefined.
  await expect.poll(() => lastMail('lea.moreau@exemple.fr')).toBeTruthy();
  await expect(page.locator('ion-alert')).toHaveCount(0);
  await expect(page.locator('#username')).toHaveValue('lea.moreau@exemple.fr');
});

test('a forgotten password: the mailed link serves once, for a day', async ({
  page,
  login,
  lastMail,
  control,
  consoleWatch,
}) => {
  consoleWatch.expect(/status of 401/);
  // Asks for a link and returns it, after making sure that a double press sends one message only.
  // The count is compared with the one taken before, since the test asks twice: with one message
  // already there, the second round must end at two.
  const askForLink = async () => {
    await login.open();
    await login.username(claire);
    const mails = async () => ((await control(`mails?to=${claire}`)) as Mail[]).length;
    const before = await mails();
    await page.getByRole('button', { name: "J'ai oublié mon mot de passe" }).dblclick();
    await closePopup(page, 'Un e-mail vous a été envoyé');
    // Counted after the popup, which tells that the message has gone; earlier, the number might
    // still be the old one.
    expect(await mails()).toBe(before + 1);
    return (await lastMail(claire)).link;
  };
  const link = await askForLink();
  await page.goto(link);
  // Unused, it would let the next person at this browser in.
  await expect(page).toHaveURL(/#\/login$/);
  await login.newPassword('Orage-2027');
  // Kept as a locator and left open on purpose: its button is pressed only after someone else has
  // signed in.
  const popup = page.locator('ion-alert').filter({ hasText: 'modifié avec succès' });
  await expect(popup).toBeVisible();
  // Nobody expects this "OK" to sign out whoever has gone on in another tab.
  const otherTab = await page.context().newPage();
  // Tabs of one context share their storage, so this session is the one that a careless sign-out
  // in the first tab would end.
  await openSignedIn(otherTab, 'emma.wilson@exemple.com', '/mon-espace/mon-identite');
  await popup.getByRole('button').click();
  await expect(page.locator('#username')).toBeVisible();
  // Without the reload, the tab could go on showing a name from memory although its session was
  // gone.
  await otherTab.reload();
  await expect(otherTab.getByRole('banner')).toContainText('Emma WILSON');
  await otherTab.close();
  await login.username(claire);
  await login.password('Orage-2027');
  await expectArea(page, memberHome);

  // The used link still opens the form; the refusal comes when a new password is sent.
  await page.goto(link);
  await login.newPassword('Orage-2028');
  await closePopup(page, 'déjà été utilisé');

  const lateLink = await askForLink();
  // Makes existing links too old, so it has to come after the link was asked for.
  await control('expire-links', {});
  await page.goto(lateLink);
  await login.captcha();
  // Unlike the used link, an expired one is refused right after the captcha, before any password
  // is typed, and the form then has no button for sending it.
  await closePopup(page, 'Ce lien a expiré');
  await expect(page.getByRole('button', { name: 'Valider' })).toBeHidden();
  await login.press('Retour');
  await expect(page.locator('#username')).toBeFocused();
});

test('a forgotten identifier comes by e-mail, or by post', async ({
  page,
  login,
  consoleWatch,
}) => {
  // Covers three statuses, 400, 404 and 409, with one pattern.
  consoleWatch.expect(/status of 40[049]/);
  await login.open();
  await page.getByRole('link', { name: "J'ai oublié mon identifiant" }).click();
  // Fills only the fields it is given, in the order written, and sends the form. Whatever is not
  // named keeps its value, on which the last call depends.
  const ask = async (fields: Record<string, string>) => {
    for (const [name, value] of Object.entries(fields)) {
      await page.locator(`[name=${name}]`).fill(value);
    }
    await login.press('Envoyer');
  };
  await ask({ email: 'claire' });
  // The e-mail is no address, but the name is missing too, and that is where the focus goes.
  await expect(page.locator('[name=name]')).toBeFocused();
  const number = '2 84 05 75 112 034';
  // Everything fits but the first name, which is enough for a refusal.
  await ask({ name: 'Martin', firstname: 'Clara', socialSecurityNumber: number, email: claire });
  await expect(page.getByText("n'ont pas permis de vous identifier")).toBeVisible();
  await login.press('Retour');
  await expect(page.locator('[name=name]')).toHaveValue('Martin');
  // Only the first name is put right. The other values must have survived the refusal and the way
  // back, or this would be refused again.
  await ask({ firstname: 'Claire' });
  await expect(page.getByText('ont été envoyés à l')).toBeVisible();
});

// `as const` keeps each pair as a text and a number; without it, both would be typed as either of
// the two.
for (const [manager, companies] of [
  ['sophie.leroy@exemple.fr', 1],
  ['marc.fontaine@exemple.fr', 3],
] as const) {
  test(`an HR manager with ${companies} of the companies`, async ({ page, login }) => {
    await login.open(hrSpace);
    await login.username(manager);
    await login.password();
    // With one company there is nothing to choose and the home page follows at once; with three,
    // the list comes in between and has to be answered.
    if (companies > 1) {
      await expect(page.locator('quorvane-hierarchy-form').getByRole('listitem')).toHaveCount(
        companies,
      );
      await login.press("L'Horizon & Fils");
    }
    await expectArea(page, hrHome);
  });
}

test('an HR manager gets in while the profile cannot be had', async ({
  page,
  login,
  control,
  consoleWatch,
}) => {
  consoleWatch.expect(/status of 502/);
  await control('answers', { path: '/zeph/drh-restitution-profil', status: 502 });
  await login.open(hrSpace);
  await login.username('sophie.leroy@exemple.fr');
  await login.password();
  // The missing profile is told in a popup but does not stop the sign-in: the home page is reached
  // without a second try.
  await closePopup(page, 'Une erreur est survenue.');
  await expectArea(page, hrHome);
});

test('logins typed at the wrong door are shown the right one', async ({ page, login }) => {
  await login.open();
  await login.username('sophie.leroy@exemple.fr');
  // Given as text, the whole address has to agree, including the login carried over in `id`. The
  // next step already takes place on the HR site, where a member's login leads back in the same
  // way.
  await expect(page).toHaveURL(`${hrSpace}/#/login?id=sophie.leroy@exemple.fr`);
  await login.username(claire);
  await expect(page).toHaveURL(`${employeeSpace}/#/login?id=${claire}`);
});

test('an invited employee signs in by number and birth date', async ({ page, login }) => {
  await login.open();
  await login.press("J'adhère en ligne");
  await expect(page.getByLabel('Identifiant d’adhésion')).toBeVisible();
  await login.username('2970835238047');
  // One day off: the date is typed day first, 16081997 against 15081997. The second try needs only
  // the date, as the number is kept.
  await login.password('16081997');
  await expect(page.getByText("La date de naissance n'est pas correcte")).toBeVisible();
  await login.password('15081997');
  await expectArea(page, enrolment);
});

test('an invitation opens the enrolment of its person, in any tab that shows the login page', async ({
  page,
  login,
  lastMail,
  consoleWatch,
}) => {
  consoleWatch.expect(/status of 400/);
  // The login page is already open when the link arrives, so the invitation has to work there too.
  await login.open();
  const { link } = await lastMail('ines.caron@exemple.fr');
  await page.goto(link);
  // Three tries, three states of the captcha: untouched asks for it, refused rejects the sign-in,
  // and solved, further down, lets the person in.
  await login.press('Suivant');
  await closePopup(page, 'Veuillez cocher le captcha');
  await login.captcha('refused');
  await login.press('Suivant');
  await closePopup(page, 'Connexion refusée');

  // The credentials are a number and a date, year first, joined by a comma and encoded as Base64.
  // They stand after the `#`, so going there from the same page changes the address without
  // loading it anew.
  const expatriate = `${employeeSpace}/#/login?encoded_credentials=${btoa('2860475112209,1986-04-11')}`;
  await page.goto(expatriate);
  // Whoever comes next to this browser finds no credentials in it.
  await expect(page).toHaveURL(/#\/login$/);
  await login.captcha();
  await login.press('Suivant');
  await expectArea(page, enrolment);
  await expect(page).toHaveTitle('EXPALIA');

  // No captcha is solved and no button pressed in this tab, yet the same link leads it into the
  // enrolment.
  const secondTab = await page.context().newPage();
  await secondTab.goto(expatriate);
  await expectArea(secondTab, enrolment);
  // The first tab is loaded again to show that the second one did not end its enrolment.
  await page.reload();
  await expect(page.getByRole('main')).toBeVisible();
  await expectArea(page, enrolment);
});

test('an invitation cut short is refused in words', async ({ page, login }) => {
  // The texts come after the page that has something to say.
  await page.route('**/i18n/**', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 1000));
    await route.continue();
  });
  // `%%%` is neither valid percent-encoding nor Base64, so reading the credentials fails instead
  // of giving wrong ones.
  await login.open(employeeSpace, '/login?encoded_credentials=%%%');
  await closePopup(page, 'Connexion refusée');
  await expect(page.locator('#username')).toBeVisible();
});

/** Keeps the answers of a call back until people have done something else, however long that takes. */
async function holdAnswers(page: Page, path: string) {
  // A promise runs its function at once, so `letGo` is set before `release` can be called; the `!`
  // tells the compiler so.
  let letGo!: () => void;
  const held = new Promise<void>((resolve) => (letGo = resolve));
  // Compares the whole path and ignores the query: `/zeph/adherent` does not catch a longer path.
  // The same function is handed to `unroute` later, which finds the route by it.
  const isIt = (url: URL) => url.pathname === path;
  await page.route(isIt, async (route) => {
    await held;
    await route.continue();
  });
  // Listening begins here, before the caller sets off the request.
  const asked = page.waitForRequest((request) => isIt(new URL(request.url())));
  const release = async () => {
    // The listener comes before the release, so that the answer cannot slip past. The route is
    // removed last, after the held request has gone through it.
    const answer = page.waitForResponse((response) => isIt(new URL(response.url())));
    letGo();
    await answer;
    await page.unroute(isIt);
  };
  // `asked` is wrapped in an object for a reason: an async function that returned the bare promise
  // would wait for the request, which the caller can only cause afterwards.
  return { asked, release };
}

test('a late answer changes nothing once its step was left', async ({ page, login }) => {
  await login.open();
  // Signing in makes both calls, and the member may leave during either. Holding back one at a
  // time covers a late answer at each stage.
  for (const path of ['/zeph/token-recaptcha', '/zeph/adherent']) {
    await login.username(claire);
    const answers = await holdAnswers(page, path);
    await login.password();
    // Goes on only once the request is under way; leaving earlier would test nothing late.
    await answers.asked;
    // People press it before the spinner comes; a busy machine may be later than that.
    await page.getByRole('button', { name: 'Retour' }).dispatchEvent('click');
    await expect(page.locator('#username')).toBeFocused();
    await answers.release();
    // Nothing marks the absence of an effect, so the late answer simply gets half a second to do
    // harm. After it, the page must still be the login page, with no `login` stored.
    await page.waitForTimeout(500);
    await expect(page).toHaveURL(/#\/login$/);
    await expect(page.locator('#username')).toBeVisible();
    expect(await page.evaluate(() => localStorage.getItem('login'))).toBeNull();
  }

  await login.username(claire);
  const answers = await holdAnswers(page, '/zeph/token-recaptcha');
  await login.password();
  await answers.asked;
  // Changes only the part after the `#`, so the page's scripts live on and the held answer still
  // reaches them. A full load would have dropped it.
  await page.evaluate(() => location.assign('#/contact-offline'));
  await expect(page.locator('quorvane-login')).toBeHidden();
  await answers.release();
  await page.waitForTimeout(500);
  expect(await page.evaluate(() => localStorage.getItem('login'))).toBeNull();
});

test('an HR manager whose code cannot be fetched may try again', async ({
  page,
  login,
  consoleWatch,
}) => {
  consoleWatch.expect(/Failed to load resource/);
  await login.open(hrSpace);
  await login.username('sophie.leroy@exemple.fr');
  // The password step has to be there before scripts are blocked, or the login page itself might
  // fail.
  await expect(page.locator('#password')).toBeVisible();
  // Every script requested from now on fails, so the code that the HR pages still need cannot
  // arrive.
  await page.route(/\.js$/, (route) => route.abort());
  await login.password();
  await expect(page.getByText('Une erreur est survenue.')).toBeVisible();
  await page.unroute(/\.js$/);
  // The second try must fetch the code again within the same page: there is no reload in between.
  await login.password();
  await expectArea(page, hrHome);
});

test('an expired session says so, and the next one opens where the link led', async ({
  page,
  login,
  control,
  consoleWatch,
}) => {
  consoleWatch.expect(/status of 401|Erreur/);
  await openSignedIn(page, claire, '/mon-espace/mes-decomptes');
  await expect(page.getByRole('banner')).toBeVisible();
  // Ordered after the page has loaded well, so that it is the reload that meets the ended session.
  await control('answers', {
    path: '/zeph/adherent',
    status: 401,
    body: { message: 'Votre session est expirée' },
  });
  await page.reload();
  await expect(page.getByText('Votre session a expiré.')).toBeVisible();
  await login.username(claire);
  await login.password();
  // The page from before the session ended, not the home page.
  await expectArea(page, /#\/mon-espace\/mes-decomptes$/);
});

test('a server error is told, and the typed login stays', async ({
  page,
  login,
  control,
  consoleWatch,
}) => {
  consoleWatch.expect(/status of 500 .*zeph\/redirect/);
  await control('answers', { path: '/zeph/redirect', status: 500 });
  await login.open();
  await login.username(claire);
  await expect(page.getByText('Une erreur est survenue.')).toBeVisible();
  await expect(page.locator('#username')).toHaveValue(claire);
  await expect(page.getByRole('button', { name: 'Suivant' })).toBeEnabled();

  const body = { typeErreur: 'RESSOURCE_EXTERNE' };
  // The same status as before, but the body now names the kind of error, and the message changes
  // from "Une erreur est survenue." to "Service indisponible". It has to be ordered anew, since
  // the first one is spent.
  await control('answers', { path: '/zeph/redirect', status: 500, body });
  // Pressed without typing, which works only because the login stayed in the field.
  await page.getByRole('button', { name: 'Suivant' }).click();
  await expect(page.getByText('Service indisponible')).toBeVisible();
});

test('a member who comes back is still signed in', async ({ page }) => {
  await openSignedIn(page, claire, '/mon-espace/mes-remboursements');
  await expect(page.getByRole('main')).toBeVisible();
  await expectArea(page, /#\/mon-espace\/mes-remboursements$/);
});

test('whoever signs out in the middle of a form is asked first', async ({ page, consoleWatch }) => {
  // The page may still be asking for something.
  consoleWatch.expect(/status of 401/);
  await openSignedIn(page, claire, '/mon-espace/edit-identite');
  const street = page.getByLabel('Nom de la voie');
  await street.fill('Rue des Lilas');
  const signOut = page.getByRole('banner').getByRole('button', { name: 'Déconnexion' });
  // The refusal comes first, because accepting ends the session. The check at the top of the
  // second round shows that "dismiss" kept both the page and the typed street.
  for (const answer of ['dismiss', 'accept'] as const) {
    await expect(street).toHaveValue('Rue des Lilas');
    // Set before the click, as an open question blocks the page until it is answered. `once` keeps
    // the first round's answer from being given again in the second.
    page.once('dialog', (question) => question[answer]());
    await signOut.click();
  }
  await expect(page).toHaveURL(/#\/login$/);
});

test('a page leaves when its session ends in another tab, and ends another one by a sign-in alone', async ({
  page,
  login,
}) => {
  await openSignedIn(page, claire, '/mon-espace/mes-remboursements');
  await expect(page.getByRole('banner')).toContainText('Claire MARTIN');
  const secondTab = await page.context().newPage();
  // Opening the login page is enough to end the shared session, and the first tab must notice it
  // without being touched.
  await secondTab.goto(`${employeeSpace}/#/login`);
  await expect(page.getByText('Votre session a expiré')).toBeVisible();
  await openSignedIn(secondTab, 'emma.wilson@exemple.com', '/mon-espace/mon-identite');
  await expect(secondTab.getByRole('banner')).toContainText('Emma WILSON');

  await login.username(claire);
  await login.password();
  // The first tab returns to the page it was on.
  await expectArea(page, /#\/mon-espace\/mes-remboursements$/);
  // The expatriate's sign-in in the other tab must not leave the title of that edition here.
  await expect(page).toHaveTitle('Mon Espace Santé Quorvane');
  // The other way round: a new sign-in ends the other person's session in the second tab.
  await expect(secondTab.getByText('Votre session a expiré')).toBeVisible();
});

test('a stranger is sent to the login page, then on to where the link led', async ({
  page,
  login,
}) => {
  // Opened at an address behind the sign-in, which must be remembered through both steps.
  await login.open(employeeSpace, '/mon-espace/mes-remboursements');
  // Phone keyboards leave a blank behind.
  await login.username(`${claire} `);
  await login.password();
  await expectArea(page, /#\/mon-espace\/mes-remboursements$/);
});

test('a refused captcha is asked for again', async ({ page, login, consoleWatch }) => {
  consoleWatch.expect(/status of 400/);
  await login.open();
  await login.username(claire, 'refused');
  await closePopup(page, 'Veuillez re-valider le captcha');
  // The login is given again together with a good captcha; a refused one leaves the member at the
  // first step.
  await login.username(claire);
  await login.password();
  await expectArea(page, memberHome);
});

test('the back office is down, then slow, then closed', async ({
  page,
  login,
  control,
  consoleWatch,
}) => {
  consoleWatch.expect(/Failed to load resource/);
  await login.open();
  // Cut off in the browser, so the back office is not reached at all. With `times: 1` the route
  // serves one request and the next goes through.
  await page.route(/zeph\/redirect/, (route) => route.abort(), { times: 1 });
  await login.username(claire);
  await expect(page.getByText('Une erreur est survenue.')).toBeVisible();

  await control('answers', { path: '/zeph/redirect', delay: 1500 });
  await login.press('Suivant');
  // While the slow answer is awaited the button is gone, so the login cannot be sent twice.
  await expect(page.getByRole('button', { name: 'Suivant' })).toBeHidden();
  await control('answers', { path: '/zeph/token-recaptcha', status: 503 });
  await login.password();
  await expect(page.getByText('Une erreur est survenue.')).toBeVisible();

  // The failure now comes one call later than the 503 above. That one left the member at the
  // password; after this one the login is typed again from the start.
  await control('answers', { path: '/zeph/adherent', status: 400 });
  await login.password();
  await closePopup(page, 'Une erreur est survenue. Veuillez réessayer.');
  await login.username(claire);
  await login.password();
  await expectArea(page, memberHome);

  // Stays last, as nothing in the test lifts the maintenance again. Opening the login page must
  // then lead to the notice instead.
  await control('maintenance', { isMaintenance: true });
  await login.open();
  await expect(page).toHaveURL(/#\/maintenance$/);
});
