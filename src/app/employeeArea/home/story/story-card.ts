/** An article or an offer in a list. */
export interface StoryCard {
  id: number | string;
  /** Where it leads. */
  route: unknown[];
  picture: string;
  pictureName: string;
  /** This and the next are HTML. */
  title: string;
  teaser: string;
}
