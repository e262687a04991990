/** What names the screen in an address: no parameters, no query, no fragment. */
export function pathOf(address: string): string {
  return address.replace(/[;?#].*$/, '');
}
