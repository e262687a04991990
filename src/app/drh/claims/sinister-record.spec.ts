/*
 * Checks how a claim record becomes a list row, and how the record and the back office's answer
 * together become the details of its sheet. The cases start from one shared record and override
 * just the fields they are about. One case goes on to the body sent with attachments, where a
 * missing date must differ from what the screen shows.
 */
import { fromBase64Json } from '@app/core/reference/base64-json';
import { attachmentBody } from './sheet/attachment-body';
import { type SinisterDetailRecord, sinisterDetails } from './sinister-details';
import { type SinisterRecord, sinisterRow } from './sinister-record';

/**
 * It has no etat, topPiece or clastArgt, so cases that leave these alone meet the fallbacks. The
 * typographic ’ lies outside Latin-1, which plain btoa refuses, so the hash is tested with it too.
 */
const record: SinisterRecord = {
  numSinistre: '0041201',
  dateSinistre: '05/03/2024',
  nomAssure: 'N’DIAYE',
  prenomAssure: 'AÏCHA',
  inseeAssure: '2860299134052',
  idFirme: '41200',
  nomFirme: 'ATELIER DU NORD',
};

describe('a claim in the list', () => {
  // A topPiece of "O" no longer counts once etat is CLOS or SSUITE. AUTRE has no label, so the
  // code itself comes back.
  it.each([
    [{ etat: 'OUVERT', topPiece: 'O' }, 'Ouvert', true],
    [{ etat: 'OUVERT', topPiece: 'N' }, 'Ouvert', false],
    [{ etat: 'CLOS', topPiece: 'O' }, 'Clos', false],
    [{ etat: 'SSUITE', topPiece: 'O' }, 'Sans suite', false],
    [{ etat: 'AUTRE' }, 'AUTRE', false],
  ])('with %o is "%s" and waits for documents: %s', (fields, statut, justificatifEnAttente) => {
    expect(sinisterRow({ ...record, ...fields })).toMatchObject({ statut, justificatifEnAttente });
  });

  it('shows its number without zeros, and travels as it came', () => {
    const row = sinisterRow(record);
    expect(row).toMatchObject({ numeroSinistre: 41201, matricule: '-' });
    // The hash encodes the record and not the row, so "0041201" keeps its zeros here although the
    // row shows 41201.
    expect(fromBase64Json(row.hash)).toEqual(record);
  });
});

describe('the details of a claim', () => {
  // The brackets mark in an expected text which parts went through translation.
  const translate = (key: string) => `<${key}>`;
  const read = (answer: Partial<SinisterDetailRecord>) =>
    sinisterDetails(record, { pieces: [], EltsFinIJ: [], ...answer }, translate);

  it.each([
    ['2024-03-05', '05/03/2024'],
    [undefined, '-'],
  ])('tell the day %s as %s', (datePriseEnCharge, shown) => {
    const { generaleInformation } = read({ datePriseEnCharge });
    expect(generaleInformation.sinisterSupportedDate).toBe(shown);
  });

  // The salary may come as a number or as text, and "0" counts as no salary.
  it.each([
    [2500, '2500 €'],
    ['0', '-'],
    [undefined, '-'],
  ])('tell the salary %s as %s', (salaireBrut, shown) => {
    expect(read({ salaireBrut }).additionnalInformation.treatmentRef).toBe(shown);
  });

  it('leave no gap where an old claim has no date and no number', () => {
    const old = { ...record, numSinistre: '', dateSinistre: undefined };
    const details = sinisterDetails(old, { pieces: [], EltsFinIJ: [] }, translate);
    expect(details).toMatchObject({ id: '-', sinisterDate: '-' });
    const sent = attachmentBody(old, details, { email: '', message: '' }, []);
    // The dash is for the screen; the field that is sent stays empty.
    expect(sent.get('dateSinistre')).toBe('');
  });

  it('name the awaited documents in one line, and know the confidential one', () => {
    const piece = (nomPiece: string) => ({ dateDemande: '', nomPiece });
    expect(read({})).toMatchObject({ missingAttachmentListString: '-', amcMissing: false });
    expect(read({ pieces: [piece('Avis'), piece('A m c')] })).toMatchObject({
      missingAttachmentListString: '<Avis>, <A m c>.',
      amcMissing: true,
    });
  });

  it.each([
    ['01/01/2026 - 31/01/2026', '<word.perdiod.from> 01/01/2026 <word.perdiod.of> 31/01/2026'],
    ['Janvier 2026', 'Janvier 2026'],
  ])('tell the paid period "%s"', (periode, shown) => {
    const payment = { periode, prestation: 1, dateRGLT: '', typeRGLT: '' };
    expect(read({ EltsFinIJ: [payment] }).paymentList[0].period).toBe(shown);
  });
});
