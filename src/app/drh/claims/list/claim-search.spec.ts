/*
 * Checks which claims a term and a period leave, and which ones a choice of nature and status
 * leaves. Raw records go through sinisterRow first, so that the search meets the same kind of rows
 * as in the list. The cases compare the claims' numbers alone, in the order of the input.
 */
import { type SinisterRecord, sinisterRow } from '../sinister-record';
import { claimsOfKind, everyKind, searchClaims } from './claim-search';

const claim = (numSinistre: string, nomAssure: string, dateSinistre: string, more = {}) =>
  sinisterRow({
    numSinistre,
    nomAssure,
    dateSinistre,
    prenomAssure: 'INES',
    inseeAssure: '2890259350112',
    typeSinistre: 'INCA',
    etat: 'OUVERT',
    idFirme: '1',
    nomFirme: 'L’Atelier',
    ...more,
  } as SinisterRecord);

/**
 * Claims 413 and 414 both have a social-security number that begins with 17, yet the term 17 must
 * find 413 alone, as such numbers match whole. The date "inconnue" gives an empty day, which would
 * compare as earlier than any last day, so 414 must be missing under either bound.
 */
const rows = [
  claim('0000412', 'DA COSTA', '05/03/2024', { clastArgt: 'B29001' }),
  claim('413', 'GUÉRIN', '31/12/2023', { typeSinistre: 'INVAL', etat: 'CLOS', inseeAssure: '17' }),
  claim('414', 'MERCIER', 'inconnue', { etat: 'CLOS', inseeAssure: 176095900049802 }),
];
const numbers = (found: typeof rows) => found.map(({ numeroSinistre }) => numeroSinistre);

// All three claims have the first name INES, which is why that term alone has to find none of
// them.
it.each([
  ['nothing', {}, [412, 413, 414]],
  ['a part of a name, in any case', { term: 'guér' }, [413]],
  ['a name without its accent', { term: 'GUERIN' }, [413]],
  ['a whole name, as the list shows it', { term: 'DA COSTA INES' }, [412]],
  ['a whole name, as the claim’s sheet shows it', { term: 'inès da cos' }, [412]],
  ['a first name', { term: 'INES' }, []],
  ['a claim’s number', { term: '412' }, [412]],
  ['a claim’s number with its zeros', { term: '0000412' }, []],
  ['a social-security number', { term: '17' }, [413]],
  ['a social-security number that the list has with its key', { term: '1760959000498' }, [414]],
  ['a part of a social-security number', { term: '289025935' }, []],
  ['the number that the employer gave', { term: 'b29001' }, [412]],
  ['the first day', { startAt: '2024-03-05' }, [412]],
  ['the last day', { endAt: '2023-12-31' }, [413]],
  ['a name outside the period', { term: 'guérin', startAt: '2024-01-01' }, []],
])('finds by %s', (_, search, found) => {
  // A case names only what it asks for; the first one shows that these defaults leave every claim.
  const asked = { term: '', startAt: '', endAt: '', ...search };
  expect(numbers(searchClaims(rows, asked))).toEqual(found);
});

// Both choices have to hold: two claims are "Clos", and of these only 413 is also "Invalidité".
it.each([
  [{}, [412, 413, 414]],
  [{ statut: 'Clos' }, [413, 414]],
  [{ statut: 'Clos', nature: 'Invalidité' }, [413]],
])('leaves the claims of %o', (kind, left) => {
  expect(numbers(claimsOfKind(rows, { ...everyKind, ...kind }))).toEqual(left);
});
