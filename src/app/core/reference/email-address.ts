const atom = String.raw`[^\s<>()[\]\\.,;:@"]+`;
const localPart = String.raw`${atom}(\.${atom})*|"[^@\n]+"`;
const domain = String.raw`\[\d{1,3}(\.\d{1,3}){3}\]|([a-z\d-]+\.)+[a-z]{2,}`;
const pattern = new RegExp(`^(${localPart})@(${domain})$`, 'i');

/** The one rule for e-mail addresses, of every form and every service. */
export function isValidEmailAddress(text: string | null | undefined): boolean {
  return pattern.test(text ?? '');
}
