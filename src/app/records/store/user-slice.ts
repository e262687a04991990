import {
  createAction,
  createFeatureSelector,
  createReducer,
  createSelector,
  on,
  props,
} from '@ngrx/store';
import type { MemberBankRefund, UserStoreEntry } from '../member/member-user';

/** The member whose area is open. Screens read it through `selectMember`. */
export interface UserState {
  user: UserStoreEntry | null;
}

type Group = Record<string, unknown>;
/** The updates below reach the groups of the record by name. */
interface Entry {
  user: Group;
  beneficiaryList: object[];
}

export const setUser = createAction('[User] Set User', props<{ user: UserStoreEntry }>());
export const clearUser = createAction('[User] Clear User', props<{ user: null }>());
export const updateUser = createAction('[User] Update User', props<{ data: object }>());
export const updateCam = createAction('[User] Update updateCam', props<{ data: object }>());
export const updateContact = createAction('[User] Update updateContact', props<{ data: object }>());
export const updateBank = createAction('[User] Update updateBank', props<{ data: object }>());
export const updateBankRefund = createAction(
  '[User] Update updateBankRefund',
  props<{ data: Partial<MemberBankRefund> }>(),
);
export const updateBeneficiaryUser = createAction(
  '[User] Update updateBeneficiaryUser',
  props<{ data: object; index: number }>(),
);

/** Lays `data` over the record found under `path`, with new records along the way. */
function mergeAt(record: Group, path: string[], data: object): Group {
  const [key, ...rest] = path;
  if (key === undefined) return { ...record, ...data };
  return { ...record, [key]: mergeAt((record[key] ?? {}) as Group, rest, data) };
}

/** An answer that arrives after sign-out finds the slice empty, and leaves it so. */
function change(state: UserState, next: (entry: Entry) => object): UserState {
  const { user } = state;
  return user ? { user: { ...user, ...next(user as object as Entry) } } : state;
}

const merge =
  (...path: string[]) =>
  (state: UserState, { data }: { data: object }) =>
    change(state, (entry) => ({ user: mergeAt(entry.user, path, data) }));

export const userReducer = createReducer<UserState>(
  { user: null },
  on(setUser, clearUser, (_state, { user }): UserState => ({ user })),
  on(updateUser, merge()),
  on(updateCam, merge('cam')),
  on(updateContact, merge('contact')),
  on(updateBank, merge('bank')),
  on(updateBankRefund, merge('bank', 'refund')),
  on(updateBeneficiaryUser, (state, { data, index }) =>
    change(state, (entry) => ({
      beneficiaryList: entry.beneficiaryList.map((beneficiary, place) =>
        place === index ? data : beneficiary,
      ),
    })),
  ),
);

export const selectUser = createFeatureSelector<UserState>('user');

/** The member whose area is open, or nothing. */
export const selectMember = createSelector(selectUser, ({ user }) => user);
