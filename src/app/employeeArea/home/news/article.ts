/** A short text about health or about the member's contract, in the back office's words. */
export interface Article {
  id: number;
  name: string;
  /** Address of its picture. */
  urlImage: string;
  /** This and the next two are HTML. */
  titre: string;
  accroche: string;
  texte: string;
  /** "fr" or "en" */
  langueId: string;
  /** The same article in the other language, if there is one. */
  otherLangueId?: number | string;
  articleType: ArticleType;
  /** Ground of its slide. */
  color?: string;
}

export type ArticleType = 'ActuSante' | 'InfoQuorvane';

/** What a slide shows: an article, or the invitation to the teleconsultation, which has no page. */
export type SlideArticle = Pick<Article, 'titre' | 'accroche' | 'urlImage'> &
  Partial<Article> & { removeSubtitle?: boolean; buttonText?: string };
