/** The most that a property or a unit may have of each. */
export class PropertyFormLimits {
  static readonly units = 50;
  static readonly keys = 5;
  static readonly paints = 15;
  static readonly doors = 15;
  static readonly floors = 15;
  static readonly providers = 15;
  static readonly owners = 5;
  static readonly insurances = 10;
  static readonly loans = 3;
  static readonly purchase = 1;
  static readonly customAmenities = 25;
  static readonly customFeatures = 25;
}
