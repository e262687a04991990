import type { Page } from '@playwright/test';
import { samplePassword } from '../../back-office/accounts.ts';
import { employeeSpace, expect } from './test.ts';

/** People press that long, in milliseconds: what moves away meanwhile is missed. */
const delay = 60;

type CaptchaAnswer = 'solved' | 'refused' | 'expired';

/** What people do at the steps of the login page, in French. */
export class LoginSteps {
  constructor(private readonly page: Page) {}

  /** Opens the login page without its slides, which only take time. */
  async open(space = employeeSpace, address = '/login'): Promise<void> {
    await this.page.emulateMedia({ reducedMotion: 'reduce' });
    await this.page.goto(`${space}/#${address}`);
  }

  async captcha(answer: CaptchaAnswer = 'solved'): Promise<void> {
    const widget = 'iframe[title="reCAPTCHA"]';
    // A popup that closes gives the focus back, and may move the page under the press.
    await expect(this.page.locator('ion-alert')).toHaveCount(0);
    // Its form may still be moving into view, which nobody notices inside the frame: the press would miss it.
    await this.page.locator(widget).hover();
    const frame = this.page.frameLocator(widget);
    const box = frame.getByRole('checkbox');
    if (answer !== 'solved') await frame.locator(`#${answer}`).click({ delay });
    else if (!(await box.isChecked())) await box.click({ delay });
    // The page hears of it a moment later, on a busy machine after the next press.
    await expect(this.page.locator(`${widget}:not([data-answer])`)).toHaveCount(0);
  }

  async username(login: string, captcha: CaptchaAnswer = 'solved'): Promise<void> {
    // While one step gives way to another, both are there.
    await expect(this.page.locator('#username')).toHaveCount(1);
    await this.page.locator('#username').fill(login);
    // The second brand is built without captcha.
    if (await this.page.locator('quorvane-captcha').count()) await this.captcha(captcha);
    await this.press('Suivant');
  }

  async password(password = samplePassword): Promise<void> {
    await this.page.locator('#password').fill(password);
    await this.press('Je me connecte');
  }

  async newPassword(password: string): Promise<void> {
    // The step before may still be on its way out, with a password of its own.
    await this.page.locator('#password[autocomplete=new-password]').fill(password);
    await this.page.locator('#passwordConfirm').fill(password);
    await this.captcha();
    await this.press('Valider');
  }

  async press(button: string): Promise<void> {
    await this.page.getByRole('button', { name: button, exact: true }).click({ delay });
  }
}
