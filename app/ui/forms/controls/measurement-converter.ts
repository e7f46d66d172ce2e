/** Areas are stored in square metres and shown in the unit of the account. */
export class MeasurementConverter {
  static readonly SQUARE_METERS_PER_SQUARE_FOOT = 0.0929034116133;

  static metersToFeet(value: number | null | undefined, unit?: string): number | null {
    if (!value) {
      return value === 0 ? 0 : null;
    }
    return unit === 'meter' ? value : Math.round(value / this.SQUARE_METERS_PER_SQUARE_FOOT);
  }

  static feetToMeters(value: number | null | undefined, unit?: string): number | null {
    if (!value) {
      return value === 0 ? 0 : null;
    }
    return unit === 'feet' ? Math.round(value * this.SQUARE_METERS_PER_SQUARE_FOOT * 100) / 100 : value;
  }
}
