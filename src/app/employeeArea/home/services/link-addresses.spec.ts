/*
 * Checks that addresses in running text become links without the punctuation after them, while one
 * without a scheme, one inside a link and one in an attribute stay as they are.
 */
import { linkAddresses } from './link-addresses';

/**
 * The results are compared as strings, so the attributes stand in the order in which `linkText`
 * sets them.
 */
const link = (address: string) =>
  `<a href="${address}" target="_blank" class="url-link">${address}</a>`;
const address = 'https://www.reseau.example/a-b?c=d';

it.each([
  [`<p>On ${address}, or (${address}).</p>`, `<p>On ${link(address)}, or (${link(address)}).</p>`],
  ['<p>www.reseau.example, 1 &lt; 2</p>', '<p>www.reseau.example, 1 &lt; 2</p>'],
  [`<a href="${address}"><b>${address}</b></a>`, `<a href="${address}"><b>${address}</b></a>`],
  [`<img src="${address}">`, `<img src="${address}">`],
])('links the addresses of %s', (html, expected) => {
  expect(linkAddresses(html)).toBe(expected);
});
