import { countries } from '@app/core/address/countries-slice';
import {
  libellesDispense,
  livret,
  openEnrolment,
  rechercheNiPdHwe,
  reimbursementThirdParty,
  reimbursements,
  services,
  sinistres,
  userRight,
} from './slices';
import { userReducer } from './user-slice';

/** The whole state: what several screens share, each slice filled by the service that fetched it. */
export const reducers = {
  user: userReducer,
  openEnrolment: openEnrolment.reducer,
  userRight: userRight.reducer,
  reimbursementThirdParty: reimbursementThirdParty.reducer,
  reimbursements: reimbursements.reducer,
  services: services.reducer,
  countries: countries.reducer,
  livret: livret.reducer,
  rechercheNiPdHwe: rechercheNiPdHwe.reducer,
  libellesDispense: libellesDispense.reducer,
  sinistres: sinistres.reducer,
};
