const facture = 'employeeArea.message.sendproof.facture';

/** Documents to send, by the kind of care; OPTIQUE asks for one more choice first. */
const documents: Record<string, string> = {
  DENTAIRE: `${facture}.soin`,
  HOSPITALISATION: `${facture}.amc`,
  PHARMACIE: `${facture}.depassement`,
  MEDECINE_DOUCE: facture,
  APPAREILLAGE: `${facture}.depassement`,
  LUNETTES: `${facture}.prescription`,
  LENTILLES: `${facture}.prescription`,
  KERATOTOMIE: facture,
};

/**
 * What the form asks beyond the kind of document. Invoices and statements have to say what care they
 * are about; optical care, which kind. `toSend` is the text that tells which documents are needed.
 */
export function proofLevels(proofType: string, proofTypeN2: string, proofTypeN3: string) {
  const isStatement = proofType === 'DECOMPTE_SECURITE_SOCIALE';
  const hasN2 = isStatement || proofType === 'FACTURE';
  const hasN3 = hasN2 && proofTypeN2 === 'OPTIQUE';
  const needed = hasN2 ? documents[hasN3 ? proofTypeN3 : proofTypeN2] : undefined;
  return { hasN2, hasN3, toSend: needed && isStatement ? `${facture}.decompte` : needed };
}
