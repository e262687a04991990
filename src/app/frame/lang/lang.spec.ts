import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import { PlatformService } from '@app/core/platform/platform-service';
import { ErrorService } from '@app/core/popup/error-service';
import { LoaderService } from '@app/core/popup/loader-service';
import { AuthentificationService } from '@app/core/session/authentification-service';
import { LocalStorageService } from '@app/core/storage/local-storage-service';
import { serviceProviders } from '../../../testing/service-providers';
import { Lang } from './lang';

const saveLang = vi.fn();
const httpError = vi.fn();

async function open(login: string) {
  TestBed.configureTestingModule({
    providers: [
      ...serviceProviders,
      {
        provide: PlatformService,
        useValue: { isAppMobile: () => false, isDrhPlatform: () => false },
      },
      { provide: AuthentificationService, useValue: { saveLang } },
      { provide: ErrorService, useValue: { httpError } },
      { provide: LoaderService, useValue: { withLoader: (work: () => unknown) => work() } },
    ],
  });
  const storage = TestBed.inject(LocalStorageService);
  storage.saveData('login', { access_token: login });
  const fixture = TestBed.createComponent(Lang);
  fixture.componentRef.setInput('selectList', true);
  await fixture.whenStable();
  const list: HTMLSelectElement = fixture.nativeElement.querySelector('select');
  const shown = async () => {
    await fixture.whenStable();
    return [list.value, TestBed.inject(TranslateService).getCurrentLang(), storage.getData('lang')];
  };
  const choose = (lang: string) => {
    list.value = lang;
    list.dispatchEvent(new Event('change'));
    return shown();
  };
  return { choose, shown };
}

beforeEach(() => {
  vi.clearAllMocks();
  localStorage.clear();
  document.body.replaceChildren();
});

it("applies a visitor's choice at once, in the captcha too", async () => {
  const captcha = Object.assign(document.createElement('iframe'), { title: 'reCAPTCHA' });
  captcha.src = 'https://captcha.example/frame?hl=fr&k=1';
  document.body.append(captcha);
  const { choose } = await open('');
  expect(await choose('en')).toEqual(['en', 'en', 'en']);
  expect(captcha.src).toContain('hl=en-GB&');
  expect(await choose('fr')).toEqual(['fr', 'fr', 'fr']);
  expect(captcha.src).toContain('hl=fr&');
  expect(saveLang).not.toHaveBeenCalled();
});

it.each([
  [true, ['en', 'en', 'en']],
  [false, ['fr', 'fr', '']],
])("follows the back office on a member's choice: kept %s", async (success, expected) => {
  const data = { status: 500 };
  saveLang.mockResolvedValue({ success, data });
  const { choose } = await open('claire@exemple.fr');
  expect(await choose('en')).toEqual(expected);
  expect(httpError.mock.calls).toEqual(success ? [] : [[data]]);
});

it('stays with the last choice, whichever answer comes last', async () => {
  let answerLate!: (result: { success: boolean }) => void;
  saveLang.mockReturnValueOnce(new Promise((resolve) => (answerLate = resolve)));
  saveLang.mockResolvedValue({ success: true });
  const { choose, shown } = await open('claire@exemple.fr');
  await choose('en');
  await choose('fr');
  answerLate({ success: true });
  expect(await shown()).toEqual(['fr', 'fr', 'fr']);
});
