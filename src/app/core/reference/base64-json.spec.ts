/*
 * Checks that characters beyond one byte, emoji included, survive the round trip, and that plain
 * ASCII gives ordinary Base64.
 */
import { fromBase64Json, toBase64Json } from './base64-json';

it('gives every name back, and writes plain records as others do', () => {
  const record = { nomUtilisateur: 'Œuvrard Łukasz 🙂', prenomUtilisateur: 'Zoé' };
  expect(fromBase64Json(toBase64Json(record))).toEqual(record);
  expect(toBase64Json({ socialSecurityNumber: '1' })).toBe(
    'eyJzb2NpYWxTZWN1cml0eU51bWJlciI6IjEifQ==',
  );
});
