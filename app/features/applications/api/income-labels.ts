/*
 * Gives each income type its localized label; as a record over the whole enum, it stops compiling
 * when a type is added without one.
 */
import { IncomeType } from './renter-profile';

export const incomeTypeI18n: Record<IncomeType, string> = {
  [IncomeType.FullTime]: $localize`Full-time job`,
  [IncomeType.PartTime]: $localize`Part-time job`,
  [IncomeType.Temporary]: $localize`Temporary job`,
  [IncomeType.SelfEmployed]: $localize`Self-employed`,
  [IncomeType.Retirement]: $localize`Retirement`,
  [IncomeType.Benefits]: $localize`Benefits`,
  [IncomeType.StudentAid]: $localize`Student aid`,
  [IncomeType.Other]: $localize`Other income`,
};
