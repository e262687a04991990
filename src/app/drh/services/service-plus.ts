/** A picture that the back office stores, by its number. */
export interface ImageReference {
  id: number | string;
}

interface Attachment<Image> {
  cheminImage: Image;
  titre: string;
  texte: string;
}

interface Link<Image> {
  cheminImage: Image;
  titre: string;
  url: string;
}

/** An article for HR managers; `Image` is what stands for a picture. */
interface Article<Image> {
  id: number;
  titre: string;
  /** This and the next one are HTML. */
  accroche: string;
  texte: string;
  categorie: string;
  categorieType: 'Offre' | 'Juridique' | 'Actualité';
  cheminImagePortrait: Image;
  cheminImagePaysage: Image;
  servicePlusAttachments?: Attachment<Image>[] | null;
  servicePlusLinks?: Link<Image>[] | null;
  /** Leaflets, each with its address at once. */
  pieceJointes?: { cheminImage: string }[] | null;
  interlocutor?: Partial<
    Record<'titre' | 'nom' | 'prenom' | 'telephone' | 'mail' | 'adresse', string>
  > | null;
}

export type ServicePlusRecord = Article<ImageReference | null>;

/** With the addresses of its pictures, each empty until it is known. */
export type ServicePlus = Article<string>;

export interface ServicePlusPage<Entry = ServicePlus> {
  content: Entry[];
  /** There is no further page. */
  last: boolean;
}

/** Addresses of pictures by their numbers. */
export type ImageAddresses = ReadonlyMap<string, string>;

/** Every picture of an article. */
export function imagesOf(article: ServicePlusRecord): ImageReference[] {
  const { servicePlusAttachments, servicePlusLinks } = article;
  const others = [...(servicePlusAttachments ?? []), ...(servicePlusLinks ?? [])];
  return [
    article.cheminImagePortrait,
    article.cheminImagePaysage,
    ...others.map(({ cheminImage }) => cheminImage),
  ].filter((reference) => !!reference);
}

export function withImages(article: ServicePlusRecord, addresses: ImageAddresses): ServicePlus {
  const address = (reference: ImageReference | null) =>
    (reference && addresses.get(String(reference.id))) ?? '';
  const withImage = <Entry extends { cheminImage: ImageReference | null }>(entry: Entry) => ({
    ...entry,
    cheminImage: address(entry.cheminImage),
  });
  return {
    ...article,
    cheminImagePortrait: address(article.cheminImagePortrait),
    cheminImagePaysage: address(article.cheminImagePaysage),
    servicePlusAttachments: article.servicePlusAttachments?.map(withImage),
    servicePlusLinks: article.servicePlusLinks?.map(withImage),
  };
}
