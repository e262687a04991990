import { createSelector } from '@ngrx/store';
import type { ServiceResult } from '@app/core/http/service-result';
import { createSliceParts } from '@app/core/store/create-slice-parts';
import type { OpenEnrolment } from '../enrolment/open-enrolment';
import type { UserRightsResponse } from '../member/user-rights';
import type { ReimbursementList } from './reimbursement-list';
import type { ServiceCategoryList } from './service-category';

/** The enrolment that is open. Screens read it through `selectEnrolment`. */
export const openEnrolment = createSliceParts<OpenEnrolment, 'openEnrolment'>(
  'openEnrolment',
  'Enrolment',
);

export const userRight = createSliceParts<ServiceResult<UserRightsResponse>, 'userRight'>(
  'userRight',
  'UserRight',
  'UserRights',
);
export const reimbursementThirdParty = createSliceParts<
  ReimbursementList,
  'reimbursementThirdParty'
>('reimbursementThirdParty', 'ReimbursementThirdParty');
export const reimbursements = createSliceParts<ReimbursementList, 'reimbursements'>(
  'reimbursements',
  'Reimbursements',
);
export const livret = createSliceParts<boolean, 'livret'>('livret', 'Livret');
export const services = createSliceParts<ServiceCategoryList, 'services'>('services', 'Services');

// Their types belong to the areas that fill them, which core does not know.
export const rechercheNiPdHwe = createSliceParts<unknown, 'rechercheNiPdHwe'>(
  'rechercheNiPdHwe',
  'RechercheNiPdHwe',
  'RechercheNiPdHwe',
  'Services',
);
export const libellesDispense = createSliceParts<unknown, 'libellesDispense'>(
  'libellesDispense',
  'LibellesDispense',
);
export const sinistres = createSliceParts<unknown[], 'sinistres'>('sinistres', 'Sinistres');

export const selectUserRight = userRight.select;
export const selectIsPortability = createSelector(
  selectUserRight,
  ({ userRight: rights }) => !!rights?.success && rights.data.isPortability,
);
/** Whether the member belongs to the expatriates' social-security fund. */
export const selectIsCfe = createSelector(
  selectUserRight,
  ({ userRight: rights }) => !!rights?.success && rights.data.isCfe === 'O',
);
export const selectReimbursementThirdParty = reimbursementThirdParty.select;
export const selectReimbursements = reimbursements.select;
export const selectServices = services.select;
export const selectLivret = livret.select;
export const selectRechercheNiPdHwe = rechercheNiPdHwe.select;
export const selectLibellesDispense = libellesDispense.select;
export const selectSinistres = sinistres.select;
