import { Injectable } from '@angular/core';

/** Fields of the enrolment forms with their names in the enrolment record of the back office. */
@Injectable({ providedIn: 'root' })
export class MappingFieldService {
  membershipMappingFieldUserCivility() {
    return {
      type: 'civilite',
      firstname: 'prenom',
      lastname: 'nom',
      maindenname: 'nomMarital',
      birthdate: 'dateNaissance',
    };
  }

  membershipMappingFieldUserContact() {
    return {
      email: 'email',
      mobile: 'telephonePortable',
      phone: 'telephone',
      alertSms: 'notificationEnvoiSMS',
    };
  }

  membershipMappingFieldUserAddress() {
    return {
      street: 'voie',
      street2: 'mentionSupplementaire',
      label: 'complementId',
      city: 'bureauDistributeur',
      zipcode: 'codePostale',
      country: 'pays',
    };
  }
}
