/*
 * Holds the translated labels of the fields that can be filled in automatically, and picks the set
 * that suits a template. An owner agreement gets a set of its own, whatever the user's mode; any
 * other type, or none, gets the general fields together with those for a landlord or a property
 * manager. The labels are evaluated once, when the module loads, so translations supplied at run
 * time must be loaded before it. Authors see the fields in the order of the entries, so a new one
 * belongs where it should appear, not simply at the end.
 */
import { UserLandlordMode } from '@app/core/user/user-role';
import { AutofillElement } from './autofill-element';
import { GroupType } from './document-template';

/** Fields with their labels, in the order in which authors see them. */
export type AutofillFields = Readonly<Partial<Record<AutofillElement, string>>>;

/** Of the lease, the home and its tenants. */
const general = {
  [AutofillElement.DailyRentLateFee]: $localize`Daily rent late fee`,
  [AutofillElement.DailyRentLateFeeMaximumBalance]: $localize`Daily rent late fee maximum monthly balance`,
  [AutofillElement.DepositAmount]: $localize`Deposit amount`,
  [AutofillElement.ElectricityProvider]: $localize`Electricity provider`,
  [AutofillElement.GasProvider]: $localize`Gas provider`,
  [AutofillElement.GracePeriodNumberOfDays]: $localize`Grace period number of days`,
  [AutofillElement.HoldingDeposit]: $localize`Holding deposit`,
  [AutofillElement.InternetProvider]: $localize`Internet provider`,
  [AutofillElement.MoveInInspectionDate]: $localize`Move-in inspection date`,
  [AutofillElement.MoveOutInspectionDate]: $localize`Move-out inspection date`,
  [AutofillElement.LeaseEndDate]: $localize`Lease end date`,
  [AutofillElement.LeaseFixedAmountOfLatefee]: $localize`Fixed amount of late fee`,
  [AutofillElement.LeaseNumber]: $localize`Lease number`,
  [AutofillElement.LeasePercentageOfLatefeeCharge]: $localize`Percentage of late fee charge`,
  [AutofillElement.LeaseStartDate]: $localize`Lease start date`,
  [AutofillElement.LeaseType]: $localize`Lease type`,
  [AutofillElement.ListOfEquipment]: $localize`List of equipment`,
  [AutofillElement.NextRentPublishDate]: $localize`Next rent publish date`,
  [AutofillElement.OneTimeLateFee]: $localize`One time rent late fee`,
  [AutofillElement.OutstandingBalance]: $localize`Outstanding balance`,
  [AutofillElement.OutstandingRent]: $localize`Outstanding rent`,
  [AutofillElement.PetDeposit]: $localize`Pet deposit`,
  [AutofillElement.PetFee]: $localize`Pet fee`,
  [AutofillElement.PetRent]: $localize`Pet rent`,
  [AutofillElement.PropertyAddress]: $localize`Property address`,
  [AutofillElement.PropertyCounty]: $localize`Property county`,
  [AutofillElement.PropertyName]: $localize`Property name`,
  [AutofillElement.PropertyState]: $localize`Property state`,
  [AutofillElement.ProratedRent]: $localize`Prorated rent`,
  [AutofillElement.RentAmount]: $localize`Rent amount`,
  [AutofillElement.RentDueDate]: $localize`Rent due date`,
  [AutofillElement.RentFrequency]: $localize`Rent frequency`,
  [AutofillElement.SecurityDeposit]: $localize`Security deposit`,
  [AutofillElement.TenantDependants]: $localize`Tenant dependants`,
  [AutofillElement.TenantEmail]: $localize`Tenant email`,
  [AutofillElement.TenantEmergencyContactEmail]: $localize`Emergency contact email`,
  [AutofillElement.TenantEmergencyContactName]: $localize`Emergency contact name`,
  [AutofillElement.TenantEmergencyContactPhone]: $localize`Emergency contact phone`,
  [AutofillElement.TenantForwardingAddress]: $localize`Tenant forwarding address`,
  [AutofillElement.TenantFullName]: $localize`Tenant full name`,
  [AutofillElement.TenantPhone]: $localize`Tenant phone`,
  [AutofillElement.TenantsUtilities]: $localize`Tenant utilities`,
  [AutofillElement.TodayDate]: $localize`Today's date`,
  [AutofillElement.UnitBaths]: $localize`Number of baths`,
  [AutofillElement.UnitBeds]: $localize`Number of beds`,
  [AutofillElement.UnitBedsAndBaths]: $localize`Number of beds/baths`,
  [AutofillElement.UnitNumber]: $localize`Unit number`,
  [AutofillElement.UnitParkingType]: $localize`Parking space`,
  [AutofillElement.UnitType]: $localize`Unit type`,
  [AutofillElement.VehicleLicensePlate]: $localize`Vehicle license plate`,
  [AutofillElement.VehicleMake]: $localize`Vehicle make`,
  [AutofillElement.VehicleModel]: $localize`Vehicle model`,
  [AutofillElement.VehicleYear]: $localize`Vehicle year`,
} satisfies AutofillFields;

/**
 * These five keys come back in `propertyManagerFields` with other words. `autofillFieldsOf`
 * spreads one of the two sets, never both, so a key added only here would be absent for property
 * managers. The compiler does not notice that: `satisfies AutofillFields` rejects unknown keys and
 * values that are not strings, but the type is partial and allows gaps. In return, the constant
 * keeps its exact keys, so reading `LandlordEmail` from it gives a string and not a possible
 * undefined.
 */
export const landlordFields = {
  [AutofillElement.LandlordAddress]: $localize`Landlord address`,
  [AutofillElement.LandlordEmail]: $localize`Landlord email`,
  [AutofillElement.LandlordFullName]: $localize`Landlord full name/company name`,
  [AutofillElement.LandlordPhoneNumber]: $localize`Landlord phone number`,
  [AutofillElement.LandlordsUtilities]: $localize`Landlord utilities`,
} satisfies AutofillFields;

/** The same fields in the words of property managers, and those of the owners for whom they work. */
export const propertyManagerFields = {
  [AutofillElement.LandlordAddress]: $localize`Property manager address`,
  [AutofillElement.LandlordEmail]: $localize`Property manager email`,
  [AutofillElement.LandlordFullName]: $localize`Property manager/company name`,
  [AutofillElement.LandlordPhoneNumber]: $localize`Property manager phone number`,
  [AutofillElement.LandlordsUtilities]: $localize`Property manager utilities`,
  [AutofillElement.OwnerEmail]: $localize`Owner email`,
  [AutofillElement.OwnerFullName]: $localize`Owner full name/company name`,
  [AutofillElement.OwnerPhone]: $localize`Owner phone`,
} satisfies AutofillFields;

/**
 * Used alone, never merged with `general`. That is why the property fields and today's date are
 * listed again, and why a changed label has to be changed in both places. Dates and the number
 * have keys of their own: `StartDate` here, `LeaseStartDate` there. The property manager, too,
 * stands under `Pm` keys and not under the `Landlord` keys that `propertyManagerFields` relabels,
 * so a field for the manager's email is `PmEmail` in an owner agreement and `LandlordEmail` in a
 * tenant agreement.
 */
const ownerAgreementFields = {
  [AutofillElement.AgreementNumber]: $localize`Agreement number`,
  [AutofillElement.DateCreated]: $localize`Date created`,
  [AutofillElement.EndDate]: $localize`End date`,
  [AutofillElement.OwnerAddress]: $localize`Owner address`,
  [AutofillElement.OwnerEmail]: $localize`Owner email`,
  [AutofillElement.OwnerEmergencyContactEmail]: $localize`Emergency contact email`,
  [AutofillElement.OwnerEmergencyContactName]: $localize`Emergency contact name`,
  [AutofillElement.OwnerEmergencyContactPhone]: $localize`Emergency contact phone`,
  [AutofillElement.OwnerFullName]: $localize`Owner full name/company name`,
  [AutofillElement.OwnerPhone]: $localize`Owner phone`,
  [AutofillElement.PmAddress]: $localize`Property manager address`,
  [AutofillElement.PmEmail]: $localize`Property manager email`,
  [AutofillElement.PmFullName]: $localize`Property manager/company full name`,
  [AutofillElement.PmPhoneNumber]: $localize`Property manager phone number`,
  [AutofillElement.PropertyAddress]: $localize`Property address`,
  [AutofillElement.PropertyCounty]: $localize`Property county`,
  [AutofillElement.PropertyName]: $localize`Property name`,
  [AutofillElement.PropertyState]: $localize`Property state`,
  [AutofillElement.StartDate]: $localize`Start date`,
  [AutofillElement.TerminationFees]: $localize`Termination fees`,
  [AutofillElement.TodayDate]: $localize`Today's date`,
} satisfies AutofillFields;

/** Lines to write on, which staff put into the texts of the library. On a PDF there are lines already. */
export const blankFields: AutofillFields = {
  [AutofillElement.BlankElementLong]: $localize`Blank element long`,
  [AutofillElement.BlankElementMedium]: $localize`Blank element medium`,
  [AutofillElement.BlankElementShort]: $localize`Blank element short`,
};

/**
 * Only the mode `PM` selects the property manager's words; null, undefined and every other mode
 * fall back to the landlord's. The general fields come first and the five or eight of the party
 * follow. No key occurs in both parts, so the spread overwrites nothing; a key added to both would
 * keep its early place but take the later label. For `LandlordEmail` the result is "Property
 * manager email" with `PM` and "Landlord email" otherwise. `blankFields` is not included, and each
 * call returns a new object.
 */
export const autofillFieldsOf = (mode: UserLandlordMode | null | undefined): AutofillFields => ({
  ...general,
  ...(mode === UserLandlordMode.PM ? propertyManagerFields : landlordFields),
});

/** What a template of this type can be filled with. */
export const autofillFieldsFor = (type: GroupType | undefined, mode: UserLandlordMode | null | undefined): AutofillFields =>
  type === GroupType.AgreementOwner ? ownerAgreementFields : autofillFieldsOf(mode);
