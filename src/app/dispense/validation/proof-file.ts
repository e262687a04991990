import { refusalOf } from '@app/ui/file-input/refusal-of';

/** Under which the documents keep the proof of an exemption. */
export const proofCategory = 'DISP';

const pdf = /\.pdf$/i;

/** Translation key of why a file is not taken; empty for one that is. */
export function proofRefusal(file: File): string {
  return pdf.test(file.name)
    ? refusalOf(file, pdf)
    : 'dispense.stepValidation.attachment.extension.errorMessage';
}

/** The name says what the file is for, and no other file has it: "dispense-avis1766448000000.pdf". */
export function proofName(name: string, now = Date.now()): string {
  const extension = name.slice(name.lastIndexOf('.'));
  return `dispense-${name.replace(extension, () => now + extension)}`;
}
