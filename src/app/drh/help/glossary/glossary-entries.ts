/*
 * Turns a reader and a text lookup into the glossary's entries, as plain data without any markup.
 * Each entry has a title, a body of parts and sometimes a short form; a part is a paragraph, a
 * picture, a list or a link. The reader's brand and edition decide which entries and links are
 * included, while the words come from `text`. No state is kept between calls, so the list must be
 * built again when the reader or the language behind `text` changes.
 */
import type { HrHelp } from '@app/core/configuration/settings';

/** A paragraph, in which a line may end early, or what stands between paragraphs. */
export type GlossaryPart =
  | string
  | { picture: 1 | 2 | 3 }
  | { list: string[] }
  | { text?: string; link: string; label: string; isNewTab?: boolean };

/**
 * One term with its explanation. The body may be empty, as in the entry titled by `amc.def`, so
 * whatever shows it can't count on a first part.
 */
export interface GlossaryEntry {
  /** What people write in its place. */
  short?: string;
  title: string;
  body: GlossaryPart[];
}

/**
 * What the choice of entries depends on. The two flags are independent of each other:
 * `BeneficiariesFranceContract`, for example, needs the main brand without the benefits edition.
 */
export interface GlossaryReader {
  /** The name of the brand that runs. */
  brand: string;
  isMainBrand: boolean;
  isBenefits: boolean;
  /** The member space of the benefits edition. */
  benefitsUrl: string;
  /**
   * Must be an object on each brand: `help.exemptionPaper` and its like are read as arguments
   * before `onMainBrand` decides whether to use them.
   */
  help: HrHelp;
}

/**
 * Serves as both target and label of its link, so the address shown is the one that opens.
 */
const insuranceSite = 'https://www.ameli.fr';

/** `text` gives the text for a key below `drh.glossary`. */
export function glossaryEntries(
  { brand, isMainBrand, isBenefits, benefitsUrl, help }: GlossaryReader,
  text: (key: string) => string,
): GlossaryEntry[] {
  // Takes the texts from one key pattern: `entry('insured')` reads `insured.title` and, as no body
  // is passed, `insured.content` for its single paragraph. Passing `undefined` keeps that default
  // where only `short` is wanted, as for `actualCosts` with 'FR'; an empty array would give an
  // empty body instead.
  const entry = (
    name: string,
    body: GlossaryPart[] = [text(`${name}.content`)],
    short?: string,
  ): GlossaryEntry => ({ title: text(`${name}.title`), body, short });
  // Joins several texts into one paragraph, where separate parts of the body would become separate
  // paragraphs. `map` also hands the index and the array to `text`, so that function must ignore
  // further arguments.
  const lines = (...keys: string[]) => keys.map(text).join('\n');
  // Gives an array of one part or none, to be spread into a body: on another brand nothing is left
  // behind, where `undefined` would remain as an element.
  const onMainBrand = (link: string, key: string): GlossaryPart[] =>
    isMainBrand ? [{ link, label: text(key) }] : [];

  // Nothing sorts the result, so an entry's place here is its place in the list. Conditional
  // entries are spread from an array, which keeps their position: with `isBenefits`,
  // `requestPriorAuthorization` comes between `flatRateContribution` and `chargeExceed`. Where
  // `brand` is joined to a text, the translation must be worded so that the name fits at that
  // point.
  return [
    { short: text('amc.label'), title: text('amc.def'), body: [] },
    {
      title: 'Ameli',
      body: [
        text('ameli.content1'),
        text('ameli.content2'),
        {
          text: text('ameli.content3'),
          link: insuranceSite,
          label: insuranceSite,
          isNewTab: true,
        },
      ],
    },
    entry('insured'),
    entry('basisReimbursement', [text('basisReimbursement.content'), { picture: 1 }], 'BR'),
    entry(
      'healthcareAccess',
      [lines('healthcareAccess.content1', 'healthcareAccess.content2')],
      'CAS',
    ),
    entry('responsibleContract', [
      text('responsibleContract.content1'),
      { picture: 2 },
      ...onMainBrand(help.responsibleContractVideo, 'responsibleContract.content2'),
    ]),
    entry('flatRateContribution'),
    ...(isBenefits
      ? [
          entry('requestPriorAuthorization', [
            lines(
              'requestPriorAuthorization.content1',
              'requestPriorAuthorization.content2',
              'requestPriorAuthorization.content3',
            ),
          ]),
        ]
      : []),
    entry('chargeExceed'),
    entry('exemption', [
      lines('exemption.content1', 'exemption.content2'),
      { list: [text('exemption.type1.content'), text('exemption.type2.content')] },
      ...onMainBrand(help.exemptionPaper, 'exemption.video.content'),
    ]),
    entry(
      'DPTM',
      [
        text('DPTM.content1'),
        lines('DPTM.content2', 'DPTM.content3'),
        text('DPTM.content4'),
        text('DPTM.content5'),
        ...onMainBrand(help.controlledFeesVideo, 'DPTM.video'),
      ],
      'DPTM',
    ),
    entry('paidInvoice'),
    entry('deductible'),
    entry('hospitalFee'),
    entry('actualCosts', undefined, 'FR'),
    entry('consultingPhysician'),
    entry('nonContractedDoctor'),
    entry('sector1Doctor'),
    entry('sector2Doctor'),
    entry('attendingPhysician'),
    entry('genericMedicine'),
    entry(
      'amountReimbursed',
      [text('amountReimbursed.content'), { picture: 3 }],
      text('MR-or-RSS'),
    ),
    { title: 'Noémie', body: [`${text('Noemie')} ${brand}.`] },
    entry('OPTAM', undefined, 'OPTAM'),
    entry('coordinatedCarePathway', [
      text('coordinatedCarePathway.content1'),
      text('coordinatedCarePathway.content2'),
    ]),
    entry('portability'),
    ...(isMainBrand && !isBenefits
      ? [
          entry('BeneficiariesFranceContract', [
            [
              text('BeneficiariesFranceContract.content1'),
              brand,
              text('BeneficiariesFranceContract.content2'),
            ].join(' '),
            [
              text('BeneficiariesFranceContract.content3'),
              brand,
              text('BeneficiariesFranceContract.content4'),
              brand + text('BeneficiariesFranceContract.content5'),
            ].join(' '),
          ]),
        ]
      : []),
    ...(isBenefits
      ? [
          entry('forExpatriates', [
            {
              text: text('forExpatriates.content1'),
              link: benefitsUrl,
              label: benefitsUrl,
              isNewTab: true,
            },
            `${text('forExpatriates.content2')} ${brand} ${text('forExpatriates.content3')}`,
          ]),
        ]
      : []),
    entry('PMSS', undefined, 'PMSS'),
    ...(isBenefits
      ? []
      : [
          entry('healthcareReform', [
            text('healthcareReform.content'),
            ...(isMainBrand
              ? [
                  {
                    text: text('healthcareReform.video'),
                    link: help.healthReformVideo,
                    label: help.healthReformVideo,
                    isNewTab: true,
                  },
                ]
              : []),
          ]),
        ]),
    entry('conventionalSector', undefined, 'SC'),
    entry('nonConventionalSector', undefined, 'SNC'),
    ...(isBenefits
      ? []
      : [entry('remoteDataTransmission', [`${text('remoteDataTransmission.content')} ${brand}.`])]),
    entry('coPayment', [lines('coPayment.content1', 'coPayment.content2'), { picture: 1 }], 'TM'),
    entry('thirdPartyPayment', [lines('thirdPartyPayment.content1', 'thirdPartyPayment.content2')]),
  ];
}
