/**
 * Holds the care specialities that a member can search for and picks the list by partner network,
 * with names reduced to one language. The appointment entries are shared: network 1 adds them as
 * they are, network 2 adds copies with another category, and any other network gets them alone.
 */
type Texts = Record<string, string>;

/**
 * position orders entries within a category, so the same number may return in another one.
 */
const speciality = (
  category: string,
  slug: string,
  position: number,
  names: Texts,
  popular = false,
) => ({ category, slug, position, names, popular });

/**
 * Network 2 files its copies by the popular flag: 'sage-femme' goes to 'popularSpelciality',
 * 'infirmier' to 'otherSpeciality'. The entries here stay unchanged.
 */
const appointments = [
  speciality('DOCTOLIB', 'infirmier', 2, { fr: 'Infirmier', en: 'Nurse' }),
  speciality('DOCTOLIB', 'sage-femme', 1, { fr: 'Sage-femme', en: 'Midwife' }, true),
  speciality('DOCTOLIB', 'podologue', 3, { fr: 'Podologue', en: 'Podiatrist' }),
  speciality('DOCTOLIB', 'psychologue', 4, { fr: 'Psychologue', en: 'Psychologist' }, true),
];

/** What members can look for, by their partner network; the last list is for those without one. */
const specialities = {
  1: [
    speciality('DOMAINE_OPTIQUE', 'optique', 1, { fr: 'Opticien', en: 'Optician' }),
    speciality('DOMAINE_OPTIQUE', 'chirurgie_refractive', 2, {
      fr: 'Chirurgie réfractive',
      en: 'Refractive surgery',
    }),
    speciality('DOMAINE_DENTAIRE', 'implantologie', 2, {
      fr: 'Implantologue',
      en: 'Implantologist',
    }),
    speciality('DOMAINE_DENTAIRE', 'dentaire', 1, { fr: 'Chirurgien-dentiste', en: 'Dentist' }),
    speciality('DOMAINE_AUDITION', 'audio', 1, {
      fr: 'Audioprothésiste',
      en: 'Hearing specialist',
    }),
    speciality('DOMAINE_GENERALISTE', 'generaliste', 1, {
      fr: 'Médecin généraliste',
      en: 'General practitioner',
    }),
    speciality('DOMAINE_MEDECINE_DOUCE', 'osteo_chiro', 1, {
      fr: 'Ostéopathe ou chiropracteur',
      en: 'Osteopath or chiropractor',
    }),
    ...appointments,
  ],
  2: [
    speciality('networdSpelciality', 'optique', 1, { fr: 'Opticien', en: 'Optician' }),
    speciality('networdSpelciality', 'dentaire', 2, { fr: 'Dentiste', en: 'Dentist' }),
    speciality('networdSpelciality', 'audio', 3, {
      fr: 'Audioprothésiste',
      en: 'Hearing specialist',
    }),
    ...appointments.map((entry) => ({
      ...entry,
      category: entry.popular ? 'popularSpelciality' : 'otherSpeciality',
    })),
  ],
};

export function specialitiesOf(partnerNetwork: string, lang: string) {
  // The cast just satisfies the type checker: object keys are strings at run time, so "1" finds
  // the list under 1. "3" finds none and falls back to the appointments.
  const list = specialities[partnerNetwork as unknown as 1 | 2] ?? appointments;
  // Replaces the table of names by a single name; a language without a translation gets the French
  // one.
  return list.map(({ names, ...record }) => ({ ...record, name: names[lang] ?? names['fr'] }));
}
