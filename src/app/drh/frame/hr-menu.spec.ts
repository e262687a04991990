/*
 * Checks which screens the main and help menus offer for different rights. Each case changes a few
 * rights of a common starting point, and the menus are compared as short strings of routes.
 */
import type { MenuEntry } from '@app/frame/menu';
import { type HrRights, helpMenu, mainMenu } from './hr-menu';

/**
 * An ordinary company whose manager may see both domains; each case overrides only what it names.
 */
const everything: HrRights = {
  health: true,
  disability: true,
  disabilityOnly: false,
  isBenefits: false,
  isBenefitsAddress: false,
};
/**
 * Writes an entry as its own route followed by those of its links, without the common prefix.
 */
const screens = (entries: MenuEntry[]) =>
  entries.map(({ route, links }) =>
    [route, ...(links ?? []).map((link) => link.route)]
      .map((path) => path.replace('/mon-espace-drh/', ''))
      .join(' '),
  );
/**
 * 'presentation' comes twice because the entry itself leads to the same screen as its first link.
 */
const contract = 'presentation presentation documents resiliation';

describe('the HR menus', () => {
  it.each<[string, Partial<HrRights>, string[]]>([
    ['both domains', {}, [contract, 'frais frais prevoyance', 'services']],
    ['health costs alone', { disability: false }, [contract, 'frais frais', 'services']],
    ['disability alone', { health: false }, [contract, 'prevoyance prevoyance', 'services']],
    ['neither', { health: false, disability: false }, [contract, 'services']],
    [
      'a company without health costs',
      { disabilityOnly: true },
      ['documents', 'prevoyance', 'services'],
    ],
  ])('offer %s', (_, rights, expected) => {
    expect(screens(mainMenu({ ...everything, ...rights }))).toEqual(expected);
  });

  // The two rights act separately: isBenefits removes faq/salarie, and isBenefitsAddress removes
  // faq/rh.
  it.each<[string, Partial<HrRights>, string]>([
    ['everybody', {}, 'contact contact faq/rh faq/salarie lexique liens'],
    ['a benefits company', { isBenefits: true }, 'contact contact faq/rh lexique liens'],
    [
      'the benefits edition’s own address',
      { isBenefits: true, isBenefitsAddress: true },
      'contact contact lexique liens',
    ],
  ])('help %s', (_, rights, expected) => {
    // helpMenu returns a single entry, so it is wrapped in a list for screens.
    expect(screens([helpMenu({ ...everything, ...rights })])).toEqual([expected]);
  });
});
