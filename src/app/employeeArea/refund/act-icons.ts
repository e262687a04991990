/**
 * Outlines on a grid of 24, without a colour of their own: the badge around an icon gives it one.
 * Several labels share an icon; the gateway sends them in French or in English.
 */
const ACT_ICONS: { name: string; labels: string[]; shapes: string }[] = [
  {
    name: 'acte-non-rembourse',
    labels: ['Acte non remboursé', 'Procedure not reimbursed'],
    shapes:
      '<circle cx="12" cy="12" r="9"/><path d="m5.6 5.6 12.8 12.8M15.4 8.6a4.6 4.6 0 0 0-4.2-1M8 10.6a4.6 4.6 0 0 0 6.3 5.7"/>',
  },
  {
    name: 'analyse-medicale',
    labels: ['Analyse médicale', 'Medical assessment'],
    shapes:
      '<path d="M9 3h6M10 3v6.5l-5.2 9A1.7 1.7 0 0 0 6.3 21h11.4a1.7 1.7 0 0 0 1.5-2.5L14 9.5V3M7.4 14.5h9.2"/>',
  },
  {
    name: 'anesthesie',
    labels: ['Anesthesie', 'Anaesthesia'],
    shapes:
      '<path d="m17.5 2.5 4 4M19.5 4.5 17 7M13.5 4.5l6 6M15 6l-9.5 9.5v3h3L18 9M5.5 18.5l-3 3M9.5 11.5l2 2M12.3 8.7l2 2"/>',
  },
  {
    name: 'appareillage-prothese',
    labels: ['Appareillage Prothèse', 'Prosthetic equipment'],
    shapes:
      '<path d="M7.5 3h7l-1 7h-5zM9.5 10v7.5M12.5 10v7.5M8.5 17.5h5.3l3.9 1.6a1.2 1.2 0 0 1-.5 2.4H8.5z"/>',
  },
  {
    name: 'audio',
    labels: ['Audio'],
    shapes:
      '<path d="M6.5 9.5a5.7 5.7 0 0 1 11.4 0c0 4.3-4.2 4.7-4.2 8.3a3.2 3.2 0 0 1-6.1 1.4M9.6 10a2.6 2.6 0 0 1 5.2 0c0 2.3-2.9 2.2-2.9 4.7"/>',
  },
  {
    name: 'autre-type-acte',
    labels: ["Autre type d'acte", 'Obsèques', 'Other type of procedure', 'Funeral'],
    shapes:
      '<path d="M9 4.5H6.5A1.5 1.5 0 0 0 5 6v13.5a1.5 1.5 0 0 0 1.5 1.5h11a1.5 1.5 0 0 0 1.5-1.5V6a1.5 1.5 0 0 0-1.5-1.5H15M9 3h6v3.5H9zM12 10.5v6M9 13.5h6"/>',
  },
  {
    name: 'auxiliaire-medical',
    labels: ['Auxiliaire médical', 'Paramedic'],
    shapes:
      '<circle cx="12" cy="7" r="4"/><path d="M4 21v-1a6 6 0 0 1 6-6h4a6 6 0 0 1 6 6v1M12 16.5v4M10 18.5h4"/>',
  },
  {
    name: 'chirurgie',
    labels: ['Chirurgie', 'Surgery'],
    shapes:
      '<path d="m13.5 9.5 5.7-5.7a1.8 1.8 0 0 1 2.5 2.5L12.5 15.5M13.5 9.5 11 12l3.5 1.5M11 12l-8 9c4.5 0 8-1.7 9.5-5.5"/>',
  },
  {
    name: 'consultation',
    labels: ['Consultation'],
    shapes:
      '<path d="M6 3H4v5.5a4 4 0 0 0 8 0V3h-2M8 12.5V15a5 5 0 0 0 10 0v-2.5"/><circle cx="18" cy="10.5" r="2"/>',
  },
  {
    name: 'consultation-specialiste',
    labels: ['Consultation spécialiste', 'Specialist consultation'],
    shapes:
      '<circle cx="10.5" cy="10.5" r="7"/><path d="m15.6 15.6 5.4 5.4M10.5 7.5v6M7.5 10.5h6"/>',
  },
  {
    name: 'dentaire',
    labels: ['Dentaire', 'Dental'],
    shapes:
      '<path d="M12 5.5C10.6 4.6 9.2 4 7.6 4 5 4 3.5 6 3.5 8.5c0 3 1.4 4.3 1.9 6.7.4 2 .6 5.3 2.3 5.3 2 0 1.5-5.5 4.3-5.5s2.3 5.5 4.3 5.5c1.7 0 1.9-3.3 2.3-5.3.5-2.4 1.9-3.7 1.9-6.7C20.5 6 19 4 16.4 4c-1.6 0-3 .6-4.4 1.5z"/>',
  },
  {
    name: 'hospitalisation',
    labels: ['Hospitalisation', 'Hospitalization'],
    shapes:
      '<path d="M3 5.5v14M3 16.5h18M21 19.5V14a4 4 0 0 0-4-4h-6v6.5"/><circle cx="7" cy="12.5" r="1.8"/>',
  },
  {
    name: 'imagerie-medicale',
    labels: ['Imagerie médicale', 'Medical imaging'],
    shapes:
      '<rect x="4" y="3" width="16" height="18" rx="2"/><path d="M12 6.5v11M8.5 9.5c1-1.3 6-1.3 7 0M7.5 13c1.3-1.3 7.7-1.3 9 0M8.5 16.5c1-1.3 6-1.3 7 0"/>',
  },
  {
    name: 'obstetrique-maternite',
    labels: ['Obstétrique Maternité', 'Maternity obstetrics'],
    shapes:
      '<path d="M10.5 5.5V4a1.5 1.5 0 0 1 3 0v1.5M8 5.5h8v3H8zM8.5 8.5C7.5 9.5 7 10.5 7 12v7.5A1.5 1.5 0 0 0 8.5 21h7a1.5 1.5 0 0 0 1.5-1.5V12c0-1.5-.5-2.5-1.5-3.5M13.5 13H17M13.5 16.5H17"/>',
  },
  {
    name: 'optique',
    labels: ['Optique', 'Optical'],
    shapes:
      '<circle cx="6.5" cy="15" r="3.5"/><circle cx="17.5" cy="15" r="3.5"/><path d="M10 15c.8-1.2 3.2-1.2 4 0M3 15V9.5A3.5 3.5 0 0 1 6.5 6M21 15V9.5A3.5 3.5 0 0 0 17.5 6"/>',
  },
  {
    name: 'ostheo',
    labels: ['Ostéopathie', 'Osteopathy'],
    shapes:
      '<path d="M8 3.5h7M6.5 7.5h8.5M6 11.5h8.5M6.5 15.5h9M8.5 19.5h8.5"/><path d="M11.5 3.5c-1 4-1.5 8-.5 11.5.4 1.7 1 3.2 1.5 4.5"/>',
  },
  {
    name: 'pharmacie',
    labels: ['Pharmacie', 'Pharmacy'],
    shapes:
      '<path d="m10.2 20.2 10-10a4.5 4.5 0 0 0-6.4-6.4l-10 10a4.5 4.5 0 0 0 6.4 6.4zM8.8 8.8l6.4 6.4"/>',
  },
  {
    name: 'prevention-medecine-douce',
    labels: ['Prévention et médecines douces', 'Prevention and naturopathy'],
    shapes:
      '<path d="M6.5 17.5C3 10.5 8.5 3.5 20.5 3.5c0 12-6.5 17.5-14 14zM3.5 21c2-4.5 5.5-8.5 10.5-11"/>',
  },
  {
    name: 'soins-etranger',
    labels: ["Soins à l'étranger", 'Treatment abroad'],
    shapes:
      '<circle cx="12" cy="12" r="9"/><path d="M3 12h18M12 3c5 5.5 5 12.5 0 18M12 3c-5 5.5-5 12.5 0 18"/>',
  },
  {
    name: 'transport-medicalise',
    labels: ['Transport médicalisé', 'Medical transportation'],
    shapes:
      '<path d="M5 17.5H2.5V6h11v11.5H9M13.5 10H18l3.5 3.5v4H19M15 17.5h-1.5M8 8.5v5M5.5 11h5"/><circle cx="7" cy="18" r="2"/><circle cx="17" cy="18" r="2"/>',
  },
];

/**
 * Built once, when the module loads, with one entry for each label, so a lookup does not search
 * the table. Labels of one icon share the same text: "Obsèques" and "Funeral" both lead to the
 * class `ico-autre-type-acte`. A `Map` keeps the last pair for a repeated key, so a label listed
 * under two icons would get the later one.
 */
const markupByLabel = new Map(
  ACT_ICONS.flatMap(({ name, labels, shapes }) => {
    // The drawing style stands here once, since the shapes bring none. `fill="none"` keeps closed
    // shapes as outlines; without it SVG would fill them in black. `currentColor` takes the text
    // colour of the surrounding element when the SVG stands inline in the page. There is no width
    // or height, so the size has to come from styles. Name and shapes go in unescaped and must be
    // valid markup; the label is not part of the text.
    const markup =
      `<svg class="ico-${name}" xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" ` +
      'fill="none" stroke="currentColor" stroke-width="1.6" stroke-linecap="round" ' +
      `stroke-linejoin="round">${shapes}</svg>`;
    // `flatMap` removes one level of nesting, so the pairs of all icons form one list while each
    // pair stays whole: an icon with four labels adds four pairs. `as const` types each pair as a
    // tuple, which the `Map` constructor needs; a plain array of strings would not compile.
    return labels.map((label) => [label, markup] as const);
  }),
);

/** SVG text for an act category, whose label is compared as the gateway writes it. */
export function actIcon(label: string): string {
  // The match is exact, so "audio" in lower case, a stray space or an empty label gets the general
  // icon. The `!` holds only while the table lists "Autre type d'acte" with the same spelling and
  // apostrophe; if that label changed in one place alone, unknown labels would return undefined
  // despite the declared type.
  return markupByLabel.get(label) ?? markupByLabel.get("Autre type d'acte")!;
}
