/**
 * Describes the help center's records and builds the addresses of its screens. Sections have the
 * ids 1 to 4, which key both the titles and the icons, and a category stands in a section or below
 * another category. The route builders call one another, so a change to an inner one moves the
 * addresses built on it.
 */
export interface HelpItemCategory {
  id: number;
  name: string;
  /** Its section. */
  parent_id: number;
  parent_category_id: number | null;
  items_count: number;
  subcategories_count: number;
}

export interface HelpItem {
  id: number;
  title: string;
  /** Markup. */
  text: string;
  category_id: number | null;
  /** Other items that stand below its text. */
  articles: number[];
  updated_at: string | null;
}

/** By their ids: for whom the help is. */
export const faqParentCategoryI18n: Readonly<Record<number, string>> = {
  1: $localize`Landlords`,
  2: $localize`Service Pros`,
  3: $localize`Tenants`,
  4: $localize`Owners`,
};

export const categoryIcons: Readonly<Record<number, string>> = {
  1: 'ri-building-line',
  2: 'ri-tools-line',
  3: 'ri-home-heart-line',
  4: 'ri-hand-coin-line',
};

export class HelpCenterRoute {
  static readonly Sections = '/help_center';
  static readonly Categories = (section: number | string) => `${HelpCenterRoute.Sections}/${section}`;
  static readonly SubCategories = (section: number | string, id: number) => `${HelpCenterRoute.Categories(section)}/${id}`;
  static readonly Items = (section: number | string, id: number) => `${HelpCenterRoute.SubCategories(section, id)}/items`;
  static readonly AddItem = (section: number | string, id: number) => `${HelpCenterRoute.Items(section, id)}/add`;
  /**
   * Section, category, then item: EditItem(1, 2, 193) gives /help_center/1/2/items/193.
   */
  static readonly EditItem = (section: number | string, id: number, item: number) => `${HelpCenterRoute.Items(section, id)}/${item}`;
}
