/** What was typed without the blanks, no-break ones included, that masks put between groups. */
export function stripSpaces(text: string | null | undefined): string {
  return (text ?? '').replace(/\s/g, '');
}
