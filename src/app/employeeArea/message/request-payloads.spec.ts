/*
 * Checks, part by part, what goes into the bodies built by the payload functions. The fixtures at
 * the top are combined into form values, a table pairs the body made from them with the parts
 * expected, and `partsOf` turns the FormData back into readable lines. The order of the parts
 * counts in the comparison. The certificate is a plain object and not form data, so it has a test
 * of its own.
 */
import type { RequestPerson } from './request-parts';
import * as payloads from './request-payloads';

const person = (firstname: string, type: string, rest: Partial<RequestPerson>): RequestPerson => ({
  civility: { firstname, lastname: 'MARTIN', birthdate: false, birthdateFormatted: '' },
  type,
  ...rest,
});
/**
 * Shares the number 284 with `hugo`, so `userId` cannot tell the two apart; the first name and
 * `quality` show which of them a payload took.
 */
const member = person('CLAIRE', 'M', { inseeNumber: '284' });
const hugo = person('HUGO', 'E', { inseeNumber: '284', isIsante: true });
/**
 * Has no `inseeNumber`: the value is undefined, yet the part must still go out, as `userId=`.
 */
const unknown = person('ADAM', 'E', {});

/**
 * Made without a type, so `partsOf` lists them by name and does not take them for JSON.
 */
const files = ['1a.pdf', '2b.jpg'].map((name) => new File([name], name));
/**
 * No files by default; a row that checks them puts `files` after the spread, which replaces the
 * empty list.
 */
const about = { beneficiary: hugo, description: 'Voici', files: [] };
const proof = { ...about, proofType: 'FACTURE', proofTypeN2: '', proofTypeN3: '' };
const change = { ...about, type: 'AJOUT_ENFANT', object: 'Naissance' };
/**
 * `es91` is in lower case and has to come out as `ES91`.
 */
const bank = {
  country: 'E',
  institution: 'Banco',
  bankNumber: 'es91',
  bic: 'BICX',
  currency: 'EUR',
};
/**
 * Month and day have one digit and must be padded: day 3 of month 5 is expected as `03/05/2024`.
 */
const stay = {
  beneficiary: hugo,
  startAt: { year: 2024, month: 5, day: 3 },
  numberEntrance: '',
  hospitalNumber: '750000184',
  type: 'CHIRURGIE',
};
/**
 * The empty `reason` is expected as null in the record, while the description, which has text,
 * stays as it is.
 */
const claim = {
  ...about,
  reason: '',
  refundType: 'deed.medecin',
  careDeliveryCountryCode: 'F',
  currency: 'EUR',
  amount: 12.5,
};
const termination = {
  contractType: 'HEALTHCARE_CONTRACT',
  motif: 'ANNUAL',
  cancelDate: { year: 2025, month: 12, day: 31 },
  description: '',
};

const hugoParts = ['prenom=HUGO', 'nom=MARTIN', 'quality=E', 'userId=284'];
const stayParts = [
  'type=HOSPITALIERE',
  'numeroEntree=',
  'dateEntree=03/05/2024',
  'etablissementHospitalier=750000184',
  'typeHospitalisation=CHIRURGIE',
];

/** The browser's stand-in has no `text()`. */
const textOf = (blob: Blob) =>
  new Promise((resolve) => {
    // The read ends in an event and not in a returned value, so `onload` is set before it starts
    // and settles the promise.
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result);
    reader.readAsText(blob);
  });

/** The parts in their order: texts and JSON as they are, files by name. */
async function partsOf(body: FormData): Promise<string[]> {
  const parts = [...body].map(async ([name, value]) => {
    if (typeof value === 'string') return `${name}=${value}`;
    // Records and files both come out of the form data as file objects; their type tells them
    // apart.
    return value.type === 'application/json'
      ? `${name}=${await textOf(value)}`
      : `${name}: ${value.name}`;
  });
  // Keeps the order of the parts, whichever read ends first.
  return Promise.all(parts);
}

// The bodies are built while the table itself is evaluated, before its tests run, so a builder
// that throws stops the whole table and not one row.
it.each([
  [
    'a proof',
    payloads.proofRequest({ ...proof, files }, member),
    [
      'type=FACTURE',
      'categoryA=FACTURE',
      'description=Voici',
      'categoryB=',
      'categoryC=',
      ...hugoParts,
      'files[0]: 1a.pdf',
      'files[1]: 2b.jpg',
    ],
  ],
  [
    'a proof of job-centre benefits',
    payloads.proofRequest({ ...proof, proofType: 'INDEMNISATION_POLE_EMPLOI' }, member),
    ['type=ATTESTATION_MENSUELLE_POLE_EMPLOI', 'categoryA=PORTABILITE'],
  ],
  [
    'a proof of registration at the job centre',
    payloads.proofRequest({ ...proof, proofType: 'ATTESTATION_INSCRIPTION_POLE_EMPLOI' }, member),
    ['type=ATTESTATION_INSCRIPTION_POLE_EMPLOI', 'categoryA=PORTABILITE'],
  ],
  [
    'a quote',
    payloads.quoteRequest({ ...about, quoteType: 'OPTIQUE' }, member),
    ['type=OPTIQUE', 'description=Voici', ...hugoParts],
  ],
  [
    'a question about somebody whose number is not known',
    payloads.questionRequest(
      { ...about, beneficiary: unknown, object: 'Carte', questionType: 'CTP' },
      member,
    ),
    [
      'prenom=ADAM',
      'nom=MARTIN',
      'quality=E',
      'userId=',
      'objet=Carte',
      'description=Voici',
      'type=CTP',
    ],
  ],
  [
    'a change that names nobody',
    payloads.changeRequest({ ...change, beneficiary: null, bank }, member),
    [
      'prenom=CLAIRE',
      'nom=MARTIN',
      'quality=',
      'userId=284',
      'typeDemande=AJOUT_ENFANT',
      'objet=Naissance',
      'description=Voici',
    ],
  ],
  [
    'a change of account',
    payloads.changeRequest({ ...change, type: 'MODIFICATION_IBAN', bank }, member),
    [
      ...hugoParts,
      'typeDemande=MODIFICATION_IBAN',
      'objet=Naissance',
      'description=Voici',
      'bankCountry=E',
      'institution=Banco',
      'bankNumber=ES91',
      'bic=BICX',
      'bankCurrency=EUR',
    ],
  ],
  [
    'teletransmission, switched on for the member',
    payloads.teletransmissionRequest(
      { ...change, beneficiary: null, type: 'TELETRANSMISSION_ACTIVER', files },
      member,
    ),
    [
      'activerTeletransmission={"data":{"prenom":"CLAIRE","nom":"MARTIN","userId":"284","quality":"",' +
        '"description":"Voici","object":"Naissance"},"activerTeletransmission":true}',
      'files: 1a.pdf',
      'files: 2b.jpg',
    ],
  ],
  [
    'the first stage of a hospital cover',
    payloads.chargeRequest(stay, [], member),
    [...hugoParts, ...stayParts],
  ],
  [
    'its second stage, for the same child',
    payloads.chargeDetailsRequest(stay, { fax: '01 40 00 00 00', files }, member),
    [
      ...hugoParts,
      'isIsante=O',
      ...stayParts,
      'numeroFax=01 40 00 00 00',
      'files[0]: 1a.pdf',
      'files[1]: 2b.jpg',
    ],
  ],
  [
    'a refund claim',
    payloads.refundRequest({ ...claim, files }),
    [
      'demande={"beneficiarySocialSecurityNumber":"284","beneficiaryLastName":"MARTIN",' +
        '"beneficiaryFirstName":"HUGO","reason":null,"deed":"deed.medecin","careDeliveryCountryCode":"F",' +
        '"currency":"EUR","invoiceAmount":12.5,"commentary":"Voici"}',
      'files: 1a.pdf',
      'files: 2b.jpg',
    ],
  ],
  [
    'a termination',
    payloads.terminationRequest({ ...termination, files: [] }),
    [
      'terminationForm={"contractType":"HEALTHCARE_CONTRACT","terminationMotif":"ANNUAL",' +
        '"terminationWishedDate":"2025-12-31","comment":null}',
    ],
  ],
])('%s goes out part by part', async (_case, body, expected) => {
  const parts = await partsOf(body);
  // Compares as many leading parts as the row lists: the job-centre rows name two, and the first
  // row covers the parts that follow.
  expect(parts.slice(0, expected.length)).toEqual(expected);
});

it('asks for a certificate for whom and what is ticked', () => {
  const request = payloads.certificateRequest({
    activeBeneficiary: { HUGO: true, CLAIRE: false, JEANNE: true },
    typeList: {},
    language: 'Français',
    location: 'Madrid',
    companyName: 'Alizés',
    startAt: { year: 2024, month: 5, day: 3 },
    endAt: { year: 2024, month: 6, day: 10 },
  });
  // CLAIRE is in the record but not ticked, so she is left out; an empty `typeList` gives an empty
  // list and not a missing property.
  expect(request).toEqual({
    prenoms: ['HUGO', 'JEANNE'],
    type: [],
    langueAttestation: 'Français',
    lieuMission: 'Madrid',
    dateDepart: '2024/05/03',
    dateRetour: '2024/06/10',
    nomSociete: 'Alizés',
  });
});
