/** A question that the help site answers, by its group. */
export interface HelpCategory {
  id: number;
  name: string;
  /** Nothing for a main category. */
  parent_category_id: number | null;
}

export interface HelpArticle {
  id: number;
  title: string;
  /** Markup. */
  body: string;
}
