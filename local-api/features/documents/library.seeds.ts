/*
 * Fills the library with groups and with templates of leases, notices and one owner agreement.
 * Groups get their ids from their position in the list, and variants name their group by that
 * position, so the order of both lists matters. A variant gives its scope and a function for its
 * text; the last step gives it an id and a time and calls that function with the id. Together they
 * cover drafts, scopes of different closeness and a list longer than a page.
 */
import { AutofillElement as Fill } from '@app/features/documents/template/api/autofill-element';
import { DocumentAssigneeType as By, DocumentElementKey as Key } from '@app/features/documents/template/api/document-element';
import { type CountyScope, DocumentSettingsType, type StateScope } from '@app/features/documents/template/api/document-scope';
import { DocumentGroupKind, DocumentSourceType, DocumentStatus, GroupType } from '@app/features/documents/template/api/document-template';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { elementsOf, field, fill, ownerAgreement } from './documents.seeds';
import { type SystemTemplateRow, documentGroups, systemTemplates } from './library';
import { countyPlace, states } from './library-places';
import { instantOf } from '../../core/time';

const { AgreementOwner, AgreementTenant, NoticeTenant } = GroupType;

/**
 * Add new groups at the end: the position is used in the ids, in `variants` and in the spec. The
 * last group, 14, has no template here, and the spec counts on that.
 */
const groups: readonly (readonly [name: string, type: GroupType])[] = [
  ['Residential lease agreement', AgreementTenant],
  ['Property management agreement', AgreementOwner],
  ['Month-to-month rental agreement', AgreementTenant],
  ['Room rental agreement', AgreementTenant],
  ['Pet addendum', AgreementTenant],
  ['Parking space agreement', AgreementTenant],
  ['Notice of late rent', NoticeTenant],
  ['Notice to enter the home', NoticeTenant],
  ['Notice of a rent increase', NoticeTenant],
  ['Notice to repair or leave', NoticeTenant],
  ['Notice that the lease ends', NoticeTenant],
  ['Notice about the security deposit', NoticeTenant],
  ['Notice of pest control', NoticeTenant],
  ['Sublease agreement', AgreementTenant],
  ['Lead paint disclosure', AgreementTenant],
];

/**
 * The spec repeats this number, so both have to change together. Groups run from here, templates
 * from 100 above it.
 */
const FIRST = 5001;

const stampOf = (seeded: SeededRows, days: number): string => instantOf(seeded.time(days));

/**
 * The section follows from the type, so the two always go together. The times are nine steps
 * apart, from -200 for the first group to -74 for the fifteenth.
 */
export const documentGroupSeeds = seeds(documentGroups, (seeded) =>
  groups.map(([name, type], index) => ({
    id: FIRST + index,
    name,
    type,
    section: type === NoticeTenant ? DocumentGroupKind.Notice : DocumentGroupKind.Agreement,
    updated_at: stampOf(seeded, -200 + index * 9),
  })),
);

/** All of the state, or some of its counties. */
function scopeOf(code: string, ...counties: readonly string[]): StateScope {
  // "NC" alone gives the whole state. "NC" with "Wake County" gives a custom scope with that
  // county and all its cities. The code has to be a key of `states`, since a miss isn't caught
  // here.
  return {
    state: states.find(({ key }) => key === code)!,
    type_state: counties.length ? DocumentSettingsType.Custom : DocumentSettingsType.AllCounties,
    counties: counties.map((name): CountyScope => ({
      county: countyPlace(code, name),
      type_county: DocumentSettingsType.AllCities,
      cities: [],
    })),
  };
}

/**
 * The two belong together: the text contains the fields of these very elements.
 */
type Written = Pick<SystemTemplateRow, 'content' | 'elements'>;

/**
 * The law is a paragraph of its own between the keys and the initials; the rest of the lease is
 * the same for its variants.
 */
function lease(id: number, law: string): Written {
  const elements = elementsOf(
    id,
    [Key.Initials, By.Receiver],
    [Key.Signature, By.Sender],
    [Key.Signature, By.Receiver],
    [Key.DateSigned, By.Receiver],
  );
  // Taken apart by position, in the order of the list above: initials of the receiver, signature
  // of the sender, signature of the receiver, date. A new element in the middle would shift them.
  const [initials, landlord, tenant, day] = elements.map(field);
  const parties = `${fill(Fill.LandlordFullName, 'Landlord full name/company name')} and ${fill(Fill.TenantFullName, 'Tenant full name')}`;
  const paragraphs = [
    `Between ${parties}, for ${fill(Fill.PropertyAddress, 'Property address')}.`,
    `The rent of ${fill(Fill.RentAmount, 'Rent amount')} is due on ${fill(Fill.RentDueDate, 'Rent due date')}, and the deposit of ${fill(Fill.SecurityDeposit, 'Security deposit')} before moving in.`,
    `Keys that were handed over: ${fill(Fill.BlankElementMedium, 'Blank element medium')}`,
    law,
    `Read: ${initials}`,
    `Landlord: ${landlord}`,
    `Tenant: ${tenant} ${day}`,
  ];
  return { content: `<h2>Lease agreement</h2>${paragraphs.map((text) => `<p>${text}</p>`).join('')}`, elements };
}

/**
 * Nobody signs a notice, so it has blanks to fill but no elements, and needs no id.
 */
const notice = (about: string): Written => ({
  content: `<p>${fill(Fill.TodayDate, "Today's date")}</p><p>Dear ${fill(Fill.TenantFullName, 'Tenant full name')},</p><p>${about}</p><p>${fill(Fill.LandlordFullName, 'Landlord full name/company name')}</p>`,
  elements: [],
});

/**
 * In the order of the notice groups: the first belongs to group 6, the last to group 12.
 */
const reasons = [
  'Your rent has not arrived. Please pay it, or leave the home, within the time that the law of your state gives.',
  'We will enter your home on the day below, after the notice that the law asks for.',
  'Your rent will change from the date below on.',
  'Something in your home is not as the lease asks. Please put it right within the time below.',
  'Your lease ends on the date below and will not be renewed.',
  'This is how your security deposit was used, and what you get back.',
  'A company will treat the building against pests on the day below.',
];

/** Texas is where most homes of a landlord are. */
const lateRentStates = states.filter(({ key }, index) => key === 'TX' || index < 22);

interface Variant {
  /**
   * Position in `groups`, not an id: 6 becomes 5007.
   */
  readonly group: number;
  /** None: all states. */
  readonly settings?: readonly StateScope[];
  /**
   * Left out, the template is published.
   */
  readonly isDraft?: boolean;
  /**
   * Called with the id of the finished row, because the elements of a lease are made for that id.
   */
  readonly written: (id: number) => Written;
  readonly disclaimer?: string;
}

/**
 * The position gives the id, so new variants belong at the end. The first three are the same form
 * for all states, for North Carolina and for Wake County: 5101, 5102 and 5103. The spec expects a
 * home in Raleigh to get the last of them.
 */
const variants: readonly Variant[] = [
  { group: 0, written: (id) => lease(id, 'The law of the state in which the home lies applies.') },
  {
    group: 0,
    settings: [scopeOf('NC')],
    written: (id) => lease(id, 'The deposit is kept in a trust account, as Chapter 42 of the North Carolina General Statutes asks.'),
    disclaimer: 'In North Carolina a deposit is at most two months of rent.',
  },
  {
    group: 0,
    settings: [scopeOf('NC', 'Wake County')],
    written: (id) => lease(id, 'The home is registered with Wake County, whose rules for rented homes apply too.'),
  },
  { group: 0, settings: [scopeOf('TX')], isDraft: true, written: (id) => lease(id, 'Chapter 92 of the Texas Property Code applies.') },
  { group: 1, written: (id) => ownerAgreement(id) },
  ...[2, 3, 4, 5].map((group): Variant => ({ group, written: (id) => lease(id, 'All other rules of the lease stay as they are.') })),
  ...reasons.map((about, index): Variant => ({ group: 6 + index, written: () => notice(about) })),
  // More than one page of them.
  ...lateRentStates.map(({ key, value }): Variant => ({
    group: 6,
    settings: [scopeOf(key)],
    // The name of the state is added to the text, so that these otherwise equal notices can be
    // told apart.
    written: () => notice(`${reasons[0]} ${value}`),
  })),
  { group: 13, isDraft: true, written: (id) => lease(id, 'The main lease applies to the subtenant too.') },
];

/**
 * A variant without settings is for all states; the type of the scope is derived from that and
 * can't disagree with the list.
 */
export const systemTemplateSeeds = seeds(systemTemplates, (seeded) =>
  variants.map(({ group, settings, isDraft, written, disclaimer = null }, index): SystemTemplateRow => {
    const id = FIRST + 100 + index;
    // One step apart, so later variants are newer: the first is at -180. Created and updated are
    // the same time.
    const time = stampOf(seeded, -180 + index);
    return {
      id,
      groupId: FIRST + group,
      editor_id: 7,
      source_type: DocumentSourceType.TextEditor,
      status: isDraft ? DocumentStatus.Drafted : DocumentStatus.Published,
      settings_type: settings ? DocumentSettingsType.Custom : DocumentSettingsType.AllStates,
      settings: settings ?? [],
      can_review_files: false,
      include_initials: group === 0,
      disclaimer,
      created_at: time,
      updated_at: time,
      ...written(id),
    };
  }),
);
