/*
 * Gives the words to show for each way of assigning a class and each name for a location. The
 * Record types make the compiler demand a label for each member added to the enums.
 */
import { QuickbookClass, QuickbookLocation } from './quickbook';

export const quickbookClassI18n: Record<QuickbookClass, string> = {
  [QuickbookClass.Transaction]: $localize`One to the entire transaction`,
  [QuickbookClass.Row]: $localize`One to each row in the transaction`,
};

export const quickbookLocationI18n: Record<QuickbookLocation, string> = {
  [QuickbookLocation.Business]: $localize`Business`,
  [QuickbookLocation.Department]: $localize`Department`,
  [QuickbookLocation.Division]: $localize`Division`,
  [QuickbookLocation.Location]: $localize`Location`,
  [QuickbookLocation.Property]: $localize`Property`,
  [QuickbookLocation.Store]: $localize`Store`,
  [QuickbookLocation.Territory]: $localize`Territory`,
};
