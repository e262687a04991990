const largestSize = 10 * 1024 * 1024;

/** Translation key of what is wrong with a file, if anything is. */
export function refusalOf({ name, size }: Pick<File, 'name' | 'size'>): string {
  if (!/\.pdf$/i.test(name)) return 'dispense.stepValidation.attachment.extension.errorMessage';
  return size > largestSize ? 'membership.stepValidation.attachment.size.errorMessage' : '';
}

/** The name says what the file is for, and no other file has it: "dispense-avis1766448000000.pdf". */
export function proofName(name: string, now = Date.now()): string {
  const extension = name.slice(name.lastIndexOf('.'));
  return `dispense-${name.replace(extension, () => now + extension)}`;
}
