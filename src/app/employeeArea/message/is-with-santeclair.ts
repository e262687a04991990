import type { MemberUser } from '@app/records/member/member-user';

/** This partner network answers its members' quotes itself. */
export const isWithSanteclair = ({ partnerId }: MemberUser): boolean => Number(partnerId) === 1;
