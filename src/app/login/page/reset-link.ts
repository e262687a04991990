/** The values that a password-reset link carries, exactly as they stand in the address. */
export interface ResetLink {
  id: string;
  token: string;
  userType: string;
}

export function readResetLink(address: string): ResetLink | null {
  const [, path] = address.split('reset-password/');
  const [id, token, userType = 'A'] = (path ?? '').split(/[?#]/)[0].split('/');
  return id && token ? { id, token, userType } : null;
}
