/** What the host says of a kind of report. */
export interface ReportInfo {
  /** Of the article on the help site. */
  faq_id: number;
  /** With owners. */
  can_be_shared: boolean;
}
