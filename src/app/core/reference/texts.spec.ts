import {
  capitalizeFirstLetter,
  getExtensionFromFilename,
  removeAccents,
  removeHtml,
  replaceUrlByRoute,
  serializeObj,
  toPlainLetters,
} from './texts';

it('keeps the text of a fragment and runs nothing of it', async () => {
  const run = vi.fn();
  vi.stubGlobal('run', run);
  const html = '<p>Prévoyance &amp; santé<img src="missing.png" onerror="run()"></p> <b>2024</b>';
  expect(removeHtml(html)).toBe('Prévoyance & santé 2024');
  expect(removeHtml(undefined)).toBe('');
  await new Promise((resolve) => setTimeout(resolve));
  expect(run).not.toHaveBeenCalled();
  vi.unstubAllGlobals();
});

it('writes a form-encoded body', () => {
  expect(serializeObj({ username: 'a/b é', password: "p&=+'(1)" })).toBe(
    "username=a%2Fb%20%C3%A9&password=p%26%3D%2B'(1)",
  );
});

it('turns links to a path into route references', () => {
  const state = 'help';
  const rewrite = (html: string) =>
    replaceUrlByRoute(html, '/aide', state, 'https://espace.example');
  expect(rewrite('<a href="https://espace.example/#/aide#carte-1">x</a>')).toBe(
    '<a ui-sref="help">x</a>',
  );
  expect(rewrite('<a href="/#/aide">x</a>')).toBe('<a ui-sref="help">x</a>');
  expect(rewrite('<a href="/#/aide-plus">x</a>')).toBe('<a href="/#/aide-plus">x</a>');
});

it('changes letters', () => {
  expect(capitalizeFirstLetter('AFRIQUE DU SUD')).toBe('Afrique du sud');
  expect(removeAccents('Saint-Étienne')).toBe('SAINT-ETIENNE');
});

it.each([
  ['12, rue de l’Église', "12 rue de l'Eglise"],
  ['Barclays – 5\u00a0The North Colonnade', 'Barclays - 5 The North Colonnade'],
  ['Müller‑Weiß', 'Muller-Weiss'],
])('writes %s in plain letters', (typed, plain) => {
  expect(toPlainLetters(typed)).toBe(plain);
});

it.each([
  ['rib.2024.PDF', 'PDF'],
  ['rib', undefined],
  ['rib.', undefined],
])('the extension of %s', (name, extension) => {
  expect(getExtensionFromFilename(name)).toBe(extension);
});
