/*
 * Translated names for the enums of property terms, looked up by value. Each record spans its
 * whole enum, so a new member does not compile until it has a label. The texts are made once, when
 * the module is loaded; translations that are loaded at run time must be in place before that.
 */
import { CommunityAmenity, OccupancyStatus, PropertyBalance, PropertyManagementStatus, PropertyType } from './property-terms';

export const PropertyTypeLabels: Record<PropertyType, string> = {
  [PropertyType.Single]: $localize`Single-unit`,
  [PropertyType.Multi]: $localize`Multi-unit`,
};

/**
 * The same enum in other words: `Single` reads "Single-unit" above and "Single family" here, so a
 * change of wording may concern both.
 */
export const PropertyFamilyLabels: Record<PropertyType, string> = {
  [PropertyType.Single]: $localize`Single family`,
  [PropertyType.Multi]: $localize`Multi family`,
};

export const PropertyManagementStatusLabels: Record<PropertyManagementStatus, string> = {
  [PropertyManagementStatus.Active]: $localize`Active`,
  [PropertyManagementStatus.OwnerManaged]: $localize`Owner managed`,
  [PropertyManagementStatus.NotActive]: $localize`Not active`,
};

/**
 * `OccupancyStatusOptions` takes the text of its badges from here, so new wording shows there too.
 */
export const OccupancyStatusLabels: Record<OccupancyStatus, string> = {
  [OccupancyStatus.Occupied]: $localize`Occupied`,
  [OccupancyStatus.Vacant]: $localize`Vacant`,
};

export const PropertyBalanceLabels: Record<PropertyBalance, string> = {
  [PropertyBalance.WithBalance]: $localize`With balance`,
  [PropertyBalance.WithoutBalance]: $localize`Without balance`,
};

/**
 * Written in the alphabetical order of the English labels. Code that walks the entries gets this
 * order only if the enum values are not integers, since integer keys are enumerated in ascending
 * order.
 */
export const CommunityAmenityLabels: Record<CommunityAmenity, string> = {
  [CommunityAmenity.BasketballCourt]: $localize`Basketball court`,
  [CommunityAmenity.Bbq]: $localize`BBQ`,
  [CommunityAmenity.BusinessCenter]: $localize`Business center`,
  [CommunityAmenity.ClubHouse]: $localize`Clubhouse`,
  [CommunityAmenity.DogPark]: $localize`Dog park`,
  [CommunityAmenity.Elevator]: $localize`Elevator`,
  [CommunityAmenity.FirePits]: $localize`Fire pits`,
  [CommunityAmenity.FitnessCenter]: $localize`Fitness center`,
  [CommunityAmenity.GameRoom]: $localize`Game room`,
  [CommunityAmenity.HotTub]: $localize`Hot tub`,
  [CommunityAmenity.NearPark]: $localize`Near park`,
  [CommunityAmenity.OnSiteLaundry]: $localize`On-site laundry`,
  [CommunityAmenity.PetWashingStation]: $localize`Pet washing station`,
  [CommunityAmenity.Playground]: $localize`Playground`,
  [CommunityAmenity.Pool]: $localize`Pool`,
  [CommunityAmenity.TennisCourt]: $localize`Tennis court`,
  [CommunityAmenity.TheaterRoom]: $localize`Theater room`,
  [CommunityAmenity.VolleyballCourt]: $localize`Volleyball court`,
};
