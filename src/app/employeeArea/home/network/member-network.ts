import type { MemberUser } from '@app/records/member/member-user';

const names: Record<string, string> = { 1: 'Santéclair', 2: 'Kalivia', 3: 'Itelis' };

/** The partner health network's name; empty for a member without one. */
export function networkName(partnerId: string | undefined): string {
  return names[partnerId ?? ''] ?? '';
}

/** Whether the network serves the member already; the services of those without one never wait. */
export function hasStarted(
  { partnerId, dateDebutContrat }: Pick<MemberUser, 'partnerId' | 'dateDebutContrat'>,
  today: Date,
): boolean {
  return !partnerId || !dateDebutContrat || today >= dateDebutContrat;
}
