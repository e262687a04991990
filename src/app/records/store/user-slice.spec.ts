import type { UserStoreEntry } from '../member/member-user';
import {
  clearUser,
  setUser,
  updateBankRefund,
  updateBeneficiaryUser,
  updateContact,
  updateUser,
  userReducer,
} from './user-slice';

const entry = {
  success: true,
  user: {
    login: 'claire',
    contact: { email: 'old', alertSms: true },
    bank: { levy: { bankNumber: 'levy' }, refund: { bankNumber: 'old', bic: 'BIC' } },
  },
  beneficiaryList: [{ type: 'C' }, { type: 'E' }],
} as unknown as UserStoreEntry;

describe('the user slice', () => {
  const loaded = userReducer(undefined, setUser({ user: entry }));

  it.each([
    [updateUser({ data: { login: 'new' } }), { user: { ...entry.user, login: 'new' } }],
    [
      updateContact({ data: { email: 'new' } }),
      { user: { ...entry.user, contact: { email: 'new', alertSms: true } } },
    ],
    [
      updateBankRefund({ data: { bankNumber: 'new' } }),
      {
        user: {
          ...entry.user,
          bank: { ...entry.user.bank, refund: { bankNumber: 'new', bic: 'BIC' } },
        },
      },
    ],
    [
      updateBeneficiaryUser({ data: { type: 'X' }, index: 1 }),
      { beneficiaryList: [{ type: 'C' }, { type: 'X' }] },
    ],
  ])('$type changes its own part only', (action, change) => {
    expect(userReducer(loaded, action)).toEqual({ user: { ...entry, ...change } });
  });

  it('stays empty when an update arrives after sign-out', () => {
    const empty = userReducer(loaded, clearUser({ user: null }));
    expect(userReducer(empty, updateUser({ data: { login: 'late' } }))).toEqual({ user: null });
  });
});
