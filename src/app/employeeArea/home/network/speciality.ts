/** One speciality as the back office sends it. */
export interface SpecialityRecord {
  /** What it is found with: a domain of the first network, or a group of the others. */
  category: string;
  name: string;
  /** Search key. */
  slug: string;
  position: number;
  popular: boolean;
}

/** One entry of a finder's list. */
export interface Speciality {
  /** Label of its group. */
  category: string;
  name: string;
  slug: string;
  url: string;
  position?: number;
  /** Opened in place of `url` the first time. */
  firstUrl?: string;
}

export interface SpecialityLists {
  /** Absent without a partner network. */
  specialityList?: Speciality[];
  /** For appointments with any doctor. */
  doctolibList: Speciality[];
  /** The network's own entry address, where it has one. */
  geolocAppMobileUrl?: string;
}

export interface SpecialityGroup {
  category: string;
  options: Speciality[];
}

/** Groups and their entries stand in the order in which they occur. */
export function groupByCategory(list: readonly Speciality[]): SpecialityGroup[] {
  const categories = [...new Set(list.map(({ category }) => category))];
  return categories.map((category) => ({
    category,
    options: list.filter((speciality) => speciality.category === category),
  }));
}

/** The same, each group by position. */
export function groupSpecialities(list: readonly Speciality[]): SpecialityGroup[] {
  const groups = groupByCategory(list);
  groups.forEach(({ options }) =>
    options.sort((one, other) => (one.position ?? 0) - (other.position ?? 0)),
  );
  return groups;
}
