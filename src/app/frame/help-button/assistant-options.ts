interface Situation {
  lang: string;
  /** The page's whole address, route included. */
  address: string;
  /** The member has a welcome booklet. */
  livret: boolean;
  isDrh?: boolean;
  isSandrel: boolean;
  projects: { fr: string; en: string };
  /** Selector of the element that shows the answers; without one the assistant has its own window. */
  divID?: string;
}

/** Whom the virtual assistant talks to; `xflag` shuts out the answers for everybody else. */
function audience({ address, livret, isDrh, isSandrel }: Situation) {
  const [own, other] = isSandrel ? ['Sandrel;', 'Quorvane;'] : ['Quorvane;', 'Sandrel;'];
  if (isDrh) return { flag: `Connect;${own}DRH`, xflag: `x_Connect;${other}x_DRH` };
  const [flag, xflag] = address.includes('login')
    ? ['x_Connect;', 'Connect;']
    : livret
      ? ['Connect;Salarie;Livret;', 'x_Connect;Adhesion;LivretKO;']
      : ['Connect;Salarie;LivretKO;', 'x_Connect;Adhesion;Livret;'];
  return { flag: flag + own, xflag: xflag + other };
}

export function assistantOptions(situation: Situation) {
  const { lang, projects, divID } = situation;
  return {
    ref: lang === 'fr' ? projects.fr : projects.en,
    config: `itf_${divID ? 'Embedded' : 'Responsive'}_${lang === 'fr' ? 'v2' : 'EN'}.xml`,
    ...(divID && { divID }),
    autoLaunch: false,
    ...audience(situation),
  };
}

export type AssistantOptions = ReturnType<typeof assistantOptions>;
