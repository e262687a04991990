/*
 * Reads in the browser which glyph each class draws, and whether the icon font loads.
 */
import { employeeSpace, expect, test } from './support/test.ts';

test('a class shows the pictogram that it names, with or without others before it', async ({
  page,
}) => {
  await page.goto(`${employeeSpace}/#/login`);
  const pictograms = await page.evaluate(async () => {
    const classes = [
      'im-cacher',
      'eye im-voir',
      'im-hospitalisation',
      'im-Hospitalisation-',
      'slim-voir',
    ];
    const elements = classes.map((className) => {
      const element = document.body.appendChild(document.createElement('span'));
      element.className = className;
      return element;
    });
    const shown = elements.map((element) => {
      // The content comes with its quotes, so position 0 is a quote and position 1 the glyph, as
      // in 'e96e'. Without the icon font, content itself is returned: 'none' for slim-voir, which
      // merely contains im-voir.
      const { content, fontFamily } = getComputedStyle(element, '::before');
      return fontFamily === 'Quorvane-fonticon' ? content.codePointAt(1)?.toString(16) : content;
    });
    const [font] = await document.fonts.load('16px Quorvane-fonticon', '\ue900');
    return { shown, font: font?.status };
  });
  expect(pictograms).toEqual({ shown: ['e96e', 'e923', 'e936', 'e952', 'none'], font: 'loaded' });
});
