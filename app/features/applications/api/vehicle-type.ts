export enum VehicleType {
  Automobile = 1,
  Motorcycle = 2,
  Moped = 3,
  Truck = 4,
  Van = 5,
  Boat = 6,
  Motorhome = 7,
  Other = 8,
}
