/** One category of the services that members are offered, as the menus and tiles show it. */
export interface ServiceCategory {
  id: string;
  name: string;
  /** Last segment of the category's address. */
  slug: string;
  /** Address of its pictogram. */
  svg: string;
}

export interface ServiceCategoryList {
  success: true;
  data: ServiceCategory[];
}
