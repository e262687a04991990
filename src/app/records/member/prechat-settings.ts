import type { MemberSession } from './member-session';

const detail = (label: string, transcriptField: string, value?: string) => ({
  label,
  value,
  transcriptFields: [transcriptField],
  displayToAgent: true,
});

const contactField = (fieldName: string, label: string, doFind = false) => ({
  doCreate: false,
  doFind,
  fieldName,
  isExactMatch: true,
  label,
});

/** Tells the live chat who is asking: the signed-in member, or a visitor who will say so. */
export function prechatSettings(record: MemberSession) {
  const hasKey = record.cleReconciliationUtilisateur !== undefined;
  return {
    prepopulatedPrechatFields: {
      FirstName: record.civility?.firstname,
      LastName: record.civility?.lastname,
    },
    extraPrechatFormDetails: [
      detail('Prénom', 'VisitorFirstName__c'),
      detail('Nom', 'VisitorName__c'),
      detail('Email', 'VisitorEmail__c', record.login ?? ''),
      detail('SSN', 'VisitorSocialSecurityNumber__c', record.inseeNumber ?? ''),
      detail('Id', 'VisitorExternalId__c', record.cleReconciliationUtilisateur ?? ''),
    ],
    extraPrechatInfo: [
      {
        entityName: 'Contact',
        entityFieldMaps: [
          contactField('LastName', 'Nom', !hasKey),
          contactField('FirstName', 'Prénom', !hasKey),
          contactField('Email', 'Email'),
          contactField('SocialSecurityNumber__c', 'SSN'),
          // Once it is known, the key alone finds the member's contact.
          contactField('ExternalId__c', 'Id', hasKey),
        ],
      },
    ],
  };
}
