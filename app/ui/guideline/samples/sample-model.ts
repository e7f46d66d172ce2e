/*
 * Gives samples their shared tools: taking over values, turning into plain data and drawing random
 * fields. The drawing itself is left to SampleRandom; the methods here mostly fix its arguments,
 * so that subclasses can call them in field initialisers. On the way out, getJsonApiSerialized
 * takes the plain copy from getRawObject and hands it to serializeDocument.
 */
import { type JsonApiRelations, serializeDocument } from '@app/core/http/json-api-document';
import type { UserRole } from '@app/core/user/user-role';
import type { Country } from '@app/core/model/country';
import { NamedFormats } from '../../services/dates/date-formats.options';
import { type Members, SampleRandom } from './sample-random';

/**
 * A believable record for the demonstration pages. Its constructor draws each field and then takes over what it is given; setters bring
 * it into a state that has a name.
 */
export abstract class SampleModel {
  static getJsonApiSerialized(sample: SampleModel, type: string, relations?: JsonApiRelations) {
    return serializeDocument(type, sample.getRawObject(), relations);
  }

  /**
   * Subclasses call this in their own constructors, after super(), because their field
   * initialisers run only then and would overwrite anything set earlier. Null or undefined changes
   * nothing, but a key that is present with the value undefined does overwrite its field.
   */
  updateSelf(values?: object | null): void {
    Object.assign(this, values);
  }

  /** Samples within it become plain records too, unless told otherwise. */
  getRawObject(isDeep = true): object {
    // The spread takes the fields and leaves out the methods of the class. structuredClone then
    // copies nested samples as plain objects; it throws on functions, so no field may hold one.
    // The shallow form still shares nested objects with the sample.
    return isDeep ? structuredClone({ ...this }) : { ...this };
  }

  getName(firstName: string, lastName: string): string {
    return `${firstName} ${lastName}`;
  }

  /**
   * The argument is worked out before the choice is made, so it must be harmless to draw and throw
   * away.
   */
  randomNull<Value>(value: Value): Value | null {
    return SampleRandom.boolean() ? value : null;
  }

  randomEnum<Enum extends Members>(members: Enum): Enum[keyof Enum] {
    return SampleRandom.element(SampleRandom.members(members));
  }

  /**
   * Gives different members, and fewer than count if the enum has fewer.
   */
  randomEnumElements<Enum extends Members>(members: Enum, count: number): Enum[keyof Enum][] {
    return SampleRandom.elements(SampleRandom.members(members), count);
  }

  randomArrayElement<Item>(list: readonly Item[]): Item {
    return SampleRandom.element(list);
  }

  randomArrayOf<Item>(make: () => Item, { number }: { number: number }): Item[] {
    // Array.from passes make an undefined value and the index, so wrap a function that has
    // optional parameters.
    return Array.from({ length: number }, make);
  }

  /**
   * Each item is a new instance, but all get the same given arguments, so an object among them is
   * shared. Pass undefined as count to keep the random 1 to 5.
   */
  randomArrayClasses<Item, Arguments extends unknown[]>(
    Sample: new (...given: Arguments) => Item,
    count = SampleRandom.number(1, SampleRandom.defaultNumberOfElements),
    ...given: Arguments
  ): Item[] {
    return this.randomArrayOf(() => new Sample(...given), { number: count });
  }

  /**
   * Takes the key of a format, not the pattern itself; the pattern is looked up in NamedFormats.
   */
  randomDate(format: keyof typeof NamedFormats = 'DateString'): string {
    return SampleRandom.date(NamedFormats[format]);
  }

  randomDatetimeZone(): string {
    return this.randomDate('DatetimeZoneString');
  }

  randomDBDate(): string {
    return this.randomDate('DBDateString');
  }

  randomDBDatetime(): string {
    return this.randomDate('DBDatetimeString');
  }

  randomBoolean(): boolean {
    return SampleRandom.boolean();
  }

  randomBooleanNumber(): 0 | 1 {
    return SampleRandom.boolean() ? 1 : 0;
  }

  /**
   * Any whole number from 0 to the largest safe integer. Nothing checks for repeats; they are
   * merely very unlikely.
   */
  randomID(): number {
    return SampleRandom.number();
  }

  randomIp(): string {
    return SampleRandom.ip();
  }

  randomSSN(): string {
    return SampleRandom.ssn();
  }

  randomEIN(): string {
    return SampleRandom.ein();
  }

  randomPhone(country?: Country): string {
    return SampleRandom.phone(country);
  }

  randomHTMLString(): string {
    return SampleRandom.html();
  }

  randomOsFamily(): string {
    return SampleRandom.element(['Android', 'iOS', 'Linux', 'macOS', 'Windows']);
  }

  randomUaFamily(): string {
    return SampleRandom.element(['Chrome', 'Edge', 'Firefox', 'Safari']);
  }

  randomSimpleUserRole(): UserRole {
    return SampleRandom.role(false);
  }

  randomAdminUserRole(): UserRole {
    return SampleRandom.role(true);
  }
}
