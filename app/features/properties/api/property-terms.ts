/**
 * Names the values by which properties are described and filtered. Type and management status are
 * numbers from 1 up, the others are non-empty strings, so no member is falsy and none is lost
 * where empty filters are dropped.
 */
export enum PropertyType {
  Single = 1,
  Multi = 2,
}

export enum PropertyManagementStatus {
  Active = 1,
  OwnerManaged = 2,
  NotActive = 3,
}

export enum OccupancyStatus {
  Occupied = 'occupied',
  Vacant = 'vacant',
}

/** Whether somebody owes something there. */
export enum PropertyBalance {
  WithBalance = 'with_balance',
  WithoutBalance = 'without_balance',
}

/**
 * The values are the keys by which `PropertyHelper.getAmenities` finds labels; free text goes to
 * `custom_amenities` instead.
 */
export enum CommunityAmenity {
  BasketballCourt = 'basketball_court',
  Bbq = 'bbq',
  BusinessCenter = 'business_center',
  ClubHouse = 'club_house',
  DogPark = 'dog_park',
  Elevator = 'elevator',
  FirePits = 'fire_pits',
  FitnessCenter = 'fitness_center',
  GameRoom = 'game_room',
  HotTub = 'hot_tub',
  NearPark = 'near_park',
  OnSiteLaundry = 'on_site_laundry',
  PetWashingStation = 'pet_washing_station',
  Playground = 'playground',
  Pool = 'pool',
  TennisCourt = 'tennis_court',
  TheaterRoom = 'theater_room',
  VolleyballCourt = 'volleyball_court',
}
