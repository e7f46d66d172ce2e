export interface ProfessionalDashboardStats {
  /** What clients owe. */
  outstanding: number;
  currency: string;
  /** Those of today. */
  reminders: number;
  /** Jobs in the area that are open. */
  requests: number;
  /** Of the reviews that everybody can read. */
  average_reviews_rate: number | null;
}
