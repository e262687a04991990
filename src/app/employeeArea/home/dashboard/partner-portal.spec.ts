/*
 * Checks the link built from insurer code and brand flag, and that other codes yield no portal at
 * all.
 */
import { partnerPortal } from './partner-portal';

// Codes are matched by case: 'AXA' has an entry, 'axa' has none.
it.each([
  ['AXA', false, 'https://portal.example/mapso/Quorvane4'],
  ['AXA', true, 'https://portal.example/mapso/Sandrel1'],
  ['UNIP', false, 'https://portal.example/mapso/Quorvane3'],
  ['UNIP', true, 'https://portal.example/mapso/Sandrel2'],
  ['axa', false, undefined],
  ['HARMONIE', false, undefined],
  [undefined, false, undefined],
])('insurer %j, second brand %s: %j', (compagnie, isSandrel, link) => {
  const portal = partnerPortal(compagnie, { site: 'https://portal.example', isSandrel });
  expect(portal?.link).toBe(link);
});
