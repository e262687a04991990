/*
 * Checks that `sanitiseSvg` returns a plain drawing unchanged, strips what acts or points
 * elsewhere, and gives null for text without an SVG.
 */
import { sanitiseSvg } from './sanitise-svg';

it('keeps the drawing', () => {
  const markup =
    '<svg viewBox="0 0 8 8"><defs><linearGradient id="a"><stop offset="1" stop-color="red"></stop>' +
    '</linearGradient></defs><g class="brand" fill="url(#a)"><path d="M0 0h8"></path></g></svg>';
  // The XML prolog and the comment stand outside the `svg` element, so neither may appear in the
  // result.
  expect(sanitiseSvg(`<?xml version="1.0"?><!-- drawn by hand -->${markup}`)?.outerHTML).toBe(
    markup,
  );
});

it.each([
  '<svg onload="steal()"><path onclick="steal()"/></svg>',
  '<svg><script>steal()</script><path/></svg>',
  '<svg><foreignObject><img src="x" onerror="steal()"></foreignObject><path/></svg>',
  '<svg><a href="javascript:steal()"><path/></a><path/></svg>',
  '<svg><use href="https://elsewhere.example/steal.svg#a"/><path fill="url(\'//steal.example\')"/></svg>',
  '<svg><style>@import "//steal.example";</style><path style="background:url(//steal.example)"/></svg>',
  '<svg><path/><set attributeName="href" to="javascript:steal()"/></svg>',
])('drops what acts or leads out of %s', (markup) => {
  const svg = sanitiseSvg(markup);
  // A path must survive in each sample, so an emptied `svg` does not pass.
  expect(svg?.querySelector('path')).not.toBeNull();
  // Every sample has `steal` in the part that must go.
  expect(svg?.outerHTML).not.toMatch(/steal|script|foreign/i);
});

it('draws nothing for what is no drawing', () => {
  expect(sanitiseSvg('404 not found')).toBeNull();
});
