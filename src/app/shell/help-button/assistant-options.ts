interface Situation {
  lang: string;
  /** The page's whole address, route included. */
  address: string;
  /** The member has a welcome booklet. */
  livret: boolean;
  isSandrel: boolean;
  projects: { fr: string; en: string };
}

/** Whom the virtual assistant talks to; `xflag` shuts out the answers for everybody else. */
export function assistantOptions({ lang, address, livret, isSandrel, projects }: Situation) {
  const [own, other] = isSandrel ? ['Sandrel;', 'Quorvane;'] : ['Quorvane;', 'Sandrel;'];
  const [flag, xflag] = address.includes('login')
    ? ['x_Connect;', 'Connect;']
    : livret
      ? ['Connect;Salarie;Livret;', 'x_Connect;Adhesion;LivretKO;']
      : ['Connect;Salarie;LivretKO;', 'x_Connect;Adhesion;Livret;'];
  return {
    ref: lang === 'fr' ? projects.fr : projects.en,
    config: lang === 'fr' ? 'itf_Responsive_v2.xml' : 'itf_Responsive_EN.xml',
    autoLaunch: false,
    flag: flag + own,
    xflag: xflag + other,
  };
}

export type AssistantOptions = ReturnType<typeof assistantOptions>;
