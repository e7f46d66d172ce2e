/*
 * Makes the random values that samples are built from, out of short word lists, number ranges and
 * enums. Nearly everything rests on number, which element uses to pick from a list and digits to
 * build strings. The functions refer to the class by name and not by this, so they can be handed
 * over as bare callbacks. Nothing is seeded, so each run gives other values and tests can rely
 * only on ranges and shapes.
 */
import { UserRole, UserRoleHelper } from '@app/core/user/user-role';
import { Country } from '@app/core/model/country';
import { NamedFormats } from '../../services/dates/date-formats.options';
import { DateTime } from '../../services/dates/date-time';

const WORDS =
  'amber bright cedar corner daily garden harbor kitchen lantern maple morning north open paper quiet river silver window'.split(' ');
const NOUNS = 'balcony boiler bridge door fence garage hallway house key ladder lamp porch roof stairs street table wall yard'.split(' ');
const FIRST_NAMES = ['Ann', 'Ben', 'Carla', 'David', 'Emma', 'Femi', 'Grace', 'Hugo', 'Iris', 'Jonas', 'Kim', 'Lena'];
const LAST_NAMES = ['Adams', 'Brooks', 'Chen', 'Diaz', 'Evans', 'Fischer', 'Green', 'Hall', 'Ito', 'Kowalski', 'Lee', 'Novak'];
const STREETS = ['Cedar Avenue', 'Harbor Road', 'King Street', 'Maple Lane', 'Orchard Drive', 'Station Road'];
const CITIES = ['Austin', 'Boston', 'Chicago', 'Denver', 'Portland', 'Seattle'];

/** An enum. */
export type Members = Record<string, unknown>;

/** What samples are made of. */
export class SampleRandom {
  static readonly defaultNumberOfElements = 5;

  /**
   * Both ends can come up: the + 1 makes room for max, as number(1, 3) with a draw of 0.99 gives 1
   * + floor(2.97) = 3.
   */
  static number(min = 0, max = Number.MAX_SAFE_INTEGER): number {
    return min + Math.floor(Math.random() * (max - min + 1));
  }

  static boolean(): boolean {
    return Math.random() < 0.5;
  }

  static element<Item>(list: readonly Item[]): Item {
    // An empty list gives undefined in spite of the type: number(0, -1) is 0, and there is nothing
    // at that place.
    return list[SampleRandom.number(0, list.length - 1)]!;
  }

  /** Each of them once. */
  static elements<Item>(list: readonly Item[], count: number): Item[] {
    // Shuffles by giving each item a random place and sorting by it. The sort works on the mapped
    // copy, so the caller's list keeps its order. A count above the length gives the whole list.
    const mixed = list.map((item) => ({ item, place: Math.random() })).sort((one, other) => one.place - other.place);
    return mixed.slice(0, count).map(({ item }) => item);
  }

  /** Numeric enums hold their names too. */
  static members<Enum extends Members>(members: Enum): Enum[keyof Enum][] {
    // A numeric enum { A = 0 } is { 0: 'A', A: 0 } at run time. Dropping the keys made of digits
    // leaves A, so that each member is counted once and by its value.
    const names = Object.keys(members).filter((key) => !/^\d+$/.test(key));
    return names.map((name) => members[name] as Enum[keyof Enum]);
  }

  /**
   * Joined as text and not added up as a number, so zeros at the front are kept.
   */
  static digits(count: number): string {
    return Array.from({ length: count }, () => SampleRandom.number(0, 9)).join('');
  }

  static word = (): string => SampleRandom.element(WORDS);
  /**
   * Words may repeat here, since each one is a separate draw.
   */
  static words = (count = SampleRandom.defaultNumberOfElements): string => Array.from({ length: count }, SampleRandom.word).join(' ');
  /** For names that must differ. */
  static differentWords = (count: number): string[] => SampleRandom.elements(WORDS, count);
  static noun = (): string => SampleRandom.element(NOUNS);
  /**
   * Browsers offer randomUUID only in a secure context, which means HTTPS or localhost.
   */
  static uuid = (): string => crypto.randomUUID();
  /**
   * The domain is reserved for examples, so the address belongs to nobody's site. The emails below
   * use it too.
   */
  static url = (): string => `https://example.com/${SampleRandom.word()}/${SampleRandom.noun()}`;
  static firstName = (): string => SampleRandom.element(FIRST_NAMES);
  static lastName = (): string => SampleRandom.element(LAST_NAMES);
  static email = (): string => `${SampleRandom.firstName()}.${SampleRandom.lastName()}@example.com`.toLowerCase();
  static street = (): string => `${SampleRandom.number(1, 400)} ${SampleRandom.element(STREETS)}`;
  static city = (): string => SampleRandom.element(CITIES);
  static zip = (): string => SampleRandom.digits(5);
  static maskedNumber = (): string => `****${SampleRandom.digits(4)}`;
  /**
   * Parts run from 1 to 254, which leaves out 0 and 255.
   */
  static ip = (): string => Array.from({ length: 4 }, () => SampleRandom.number(1, 254)).join('.');
  static ssn = (): string => `${SampleRandom.digits(3)}-${SampleRandom.digits(2)}-${SampleRandom.digits(4)}`;
  static ein = (): string => `${SampleRandom.digits(2)}-${SampleRandom.digits(7)}`;
  static html = (): string => `<p>${SampleRandom.words()} <b>${SampleRandom.word()}</b></p>`;

  /** Of those that nobody has. */
  static phone(country = Country.USA): string {
    // Every country but the United Kingdom gets the American form. Its range starts at 100 so that
    // the ending has three digits; the British ending may begin with zeros and is therefore drawn
    // by digits.
    return country === Country.UnitedKingdom ? `+442079460${SampleRandom.digits(3)}` : `+12125550${SampleRandom.number(100, 199)}`;
  }

  /** Within the last year. */
  static date(format: string = NamedFormats.DateString): string {
    // Goes back from now by up to 365 days in milliseconds, so the moment is never in the future.
    // Formatting in UTC keeps the day independent of the machine's time zone.
    return DateTime.from(new Date(Date.now() - SampleRandom.number(0, 365 * 86_400_000))).formatInTimeZone('utc', format);
  }

  static role(isAdministration: boolean): UserRole {
    // The strict comparison lets one filter serve both groups: true keeps the administrators,
    // false the others.
    return SampleRandom.element(Object.values(UserRole).filter((role) => UserRoleHelper.isAdminRole(role) === isAdministration));
  }

  /** A drawing of a house, so that samples need neither files nor a line. */
  static imageUrl(width = 1200, height = 900): string {
    // One hue colours the whole scene in different shades, so each drawing matches itself and yet
    // differs from the next.
    const hue = SampleRandom.number(0, 359);
    // The left edge of the wall. The rest follows from it: at 300 the wall runs to 620, the roof
    // from 260 to 660, and the sun stands at 900, on the other side.
    const house = SampleRandom.number(250, 650);
    // The scene is always laid out on 1200 by 900. width and height set only the outer size, and
    // slice crops what does not fit instead of distorting it.
    const drawing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 1200 900" width="${width}" height="${height}" preserveAspectRatio="xMidYMid slice">
<path fill="hsl(${hue} 45% 88%)" d="M0 0h1200v900H0z"/><circle cx="${1200 - house}" cy="190" r="70" fill="#fff" opacity=".8"/>
<path fill="hsl(${hue} 28% 72%)" d="M0 640q300-160 600-30t600-40v330H0z"/><path fill="hsl(${hue} 30% 42%)" d="m${house - 40} 440 200-150 200 150z"/>
<path fill="#fff" d="M${house} 440h320v250H${house}z"/><path fill="hsl(${hue} 35% 30%)" d="M${house + 125} 540h70v150h-70zM${house + 40} 490h50v50h-50zM${house + 230} 490h50v50h-50z"/>
<path fill="hsl(${hue} 25% 60%)" d="M0 690h1200v210H0z"/></svg>`;
    // Encoding is needed because the drawing contains # and %, which have a meaning of their own
    // in an address; a bare # would cut it off.
    return `data:image/svg+xml,${encodeURIComponent(drawing)}`;
  }
}
