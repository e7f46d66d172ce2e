/** What can be found. Equally good matches stand in this order. */
export enum GlobalSearchType {
  Contacts = 'contacts',
  Properties = 'properties',
  Transactions = 'transactions',
  Reports = 'reports',
  Maintenance = 'maintenance',
  Applications = 'applications',
  Listings = 'listings',
  Leads = 'leads',
}

export enum GlobalSearchRole {
  Landlord = 'landlord',
}

export enum GlobalSearchKey {
  Title = 'title',
  Description = 'description',
}

export interface GlobalSearchItem extends Record<GlobalSearchKey, string> {
  type: `${GlobalSearchType}`;
  relation_id: number;
  /** The record's main text, such as the name of a contact. */
  main_search: string;
  /** Tells records of one type apart where they have different pages. */
  system_type: string;
  /** Markup: what matches is bold. */
  highlight?: Partial<Record<GlobalSearchKey, string[]>>;
  relation_item?: { id?: number; avatar?: object | null } | null;
  iconSize?: number;
}

export interface GlobalSearchAnswer {
  list: GlobalSearchItem[];
  pagination: { current_page: number; last_page: number; total: number };
}

/** Which match was chosen. */
export interface GlobalSearchStatistic {
  type: string;
  /** Its place among those of its type, from 0. */
  index: number;
  q: string;
  relation_id: number;
  items_count: number;
}

/** How matches of some types look, and where they lead. Each feature has its own beside its addresses. */
export type GlobalSearchTypeConfig = Partial<Record<GlobalSearchType, { icon: string; url: (item: GlobalSearchItem) => string }>>;
