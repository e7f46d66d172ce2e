/** A line of the tax form for rental income. */
export interface ScheduleECategory {
  name: string;
  /** By the names of the system's categories, those of their sub-categories. */
  categories: Record<string, string[]>;
}
