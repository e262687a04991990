import {
  createAction,
  createFeatureSelector,
  createReducer,
  createSelector,
  on,
  props,
} from '@ngrx/store';
import type { MemberBankRefund, UserStoreEntry } from '../member/member-user';

/**
 * The outline that the records of all areas share. The member area holds a `UserStoreEntry`, the
 * enrolment a record of its own; the updates below reach their groups by name.
 */
export interface SignedInPerson {
  success: true;
  user: object;
  beneficiaryList?: object[];
}

/** Screens read the person through `selectMember`, enrolment screens through `selectEnrolment`. */
export interface UserState {
  user: SignedInPerson | null;
}

type Group = Record<string, unknown>;
interface Entry extends SignedInPerson {
  user: Group;
  beneficiaryList: object[];
}

export const setUser = createAction('[User] Set User', props<{ user: SignedInPerson }>());
export const clearUser = createAction('[User] Clear User', props<{ user: null }>());
export const updateUser = createAction('[User] Update User', props<{ data: object }>());
export const updateUserCivility = createAction(
  '[User] Update updateUserCivility',
  props<{ data: object }>(),
);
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
  const entry = state.user as Entry | null;
  return entry ? { user: { ...entry, ...next(entry) } } : state;
}

const merge =
  (...path: string[]) =>
  (state: UserState, { data }: { data: object }) =>
    change(state, (entry) => ({ user: mergeAt(entry.user, path, data) }));

export const userReducer = createReducer<UserState>(
  { user: null },
  on(setUser, clearUser, (_state, { user }): UserState => ({ user })),
  on(updateUser, merge()),
  on(updateUserCivility, merge('civility')),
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

const isMember = (person: SignedInPerson | null): person is UserStoreEntry =>
  !!person && 'loginN9' in person.user;

/** The member whose area is open, or nothing. */
export const selectMember = createSelector(selectUser, ({ user }) =>
  isMember(user) ? user : null,
);
