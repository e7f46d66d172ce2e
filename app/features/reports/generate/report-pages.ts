/*
 * Describes as plain data what the page of each report type asks for. `reportPages` maps a type to
 * its sections in order, and to the ways of grouping, the preview and the question that go with
 * it. Sections that several reports share are built once above the map and reused, so a change to
 * one of them reaches each page that names it.
 */
import { type ReportChoice, type ReportOptions, ReportGroupByType, type ReportValues } from '../api/report-filters';
import { ReportType } from '../api/report-type';

export interface ReportSelect {
  /**
   * The name of the value that the select fills. The pattern admits ids such as `unit_id` and
   * keeps fields like `date` out at compile time; choices that are not ids come in through
   * `ReportChoice`.
   */
  name: (keyof ReportValues & `${string}_id`) | ReportChoice;
  label: string;
  /** While nothing is chosen. */
  all: string;
  /**
   * Which list of the host's options to show. It is given separately because it can't be derived
   * from `name`: `category_id` reads `categories`, and `status` reads `statuses`.
   */
  options: keyof ReportOptions;
  test: string;
  /** Property managers alone have owners. */
  isForPM?: boolean;
  /** Is there once another one is chosen. */
  isFurther?: boolean;
}

/**
 * A section made of selects under a common title, as opposed to the sections that are named by a
 * plain string.
 */
export interface ReportSelects {
  title: string;
  description: string;
  selects: readonly ReportSelect[];
}

/** A page from top to bottom: each section is a numbered line. */
export interface ReportPage {
  /**
   * The strings carry no settings of their own here. Where `grouping` is among them, the page also
   * needs either `groups` or `groupedBy`, which say what can be grouped.
   */
  sections: readonly (ReportSelects | 'accounting' | 'columns' | 'date' | 'grouping' | 'hidden' | 'lease' | 'schedule')[];
  /**
   * The ways to group that the user can pick from. The pages below set either this or `groupedBy`,
   * not both.
   */
  groups?: readonly ReportGroupByType[];
  /** Where there is only one way. `key` says when there is nothing to group. */
  groupedBy?: { text: string; key?: ReportGroupByType };
  /** A preview is of one of them. */
  previews?: ReportSelect['name'];
  /** What the dialog asks about the files. */
  question?: string;
}

/**
 * Property, unit and owner, in the order in which they are shown. `homes` below relies on that
 * order.
 */
const properties: ReportSelects = {
  title: $localize`Data`,
  description: $localize`Filter which properties to include.`,
  selects: [
    { name: 'property_id', label: $localize`Property`, all: $localize`All properties`, options: 'properties', test: 'property' },
    { name: 'unit_id', label: $localize`Unit`, all: $localize`All units`, options: 'units', test: 'unit', isFurther: true },
    { name: 'owner_id', label: $localize`Owner`, all: $localize`All owners`, options: 'owners', test: 'owner', isForPM: true },
  ],
};

/**
 * Property and unit without the owner, under the same title and description. They are taken by
 * position, so a select inserted before the owner in `properties` would change what this holds.
 */
const homes: ReportSelects = { ...properties, selects: properties.selects.slice(0, 2) };

/**
 * A function because the title differs: `Expense categories` for expenses, `Income categories` for
 * income, plain `Categories` elsewhere. The sub-category counts as further, since it means
 * something only within a chosen category.
 */
const categories = (title: string): ReportSelects => ({
  title,
  description: $localize`Select a specific category or all of them.`,
  selects: [
    { name: 'category_id', label: $localize`Category`, all: $localize`All categories`, options: 'categories', test: 'expense-category' },
    {
      name: 'sub_category_id',
      label: $localize`Sub-category`,
      all: $localize`All subcategories`,
      options: 'sub_categories',
      test: 'expense-sub-category',
      isFurther: true,
    },
  ],
});

/**
 * Shorthand for a select without flags. Where one is needed, the result is spread and the flag
 * added, as the tenant statement does for `lease_id` with `isFurther`.
 */
const select = (name: ReportSelect['name'], label: string, all: string, options: ReportSelect['options'], test: string): ReportSelect => ({
  name,
  label,
  all,
  options,
  test,
});

/**
 * Shared by the deposit, maintenance and tenant pages. Only the tenant statement puts a lease
 * select beside it.
 */
const tenant = select('tenant_id', $localize`Tenant`, $localize`All tenants`, 'tenants', 'tenant');

const { Category, PayerPayee, PaymentMethod, Property, SubCategory, Unit } = ReportGroupByType;

/**
 * Stands apart from `ofProperty` because online payments and the rent roll ask this question too,
 * but name nothing to preview.
 */
const zipped = $localize`Generate one zip file for all property reports?`;

/** Each of them is about the money of a property. */
const ofProperty = { previews: 'property_id', question: zipped } as const;

/**
 * The map is partial, so looking up a type may give undefined and has to be handled. `ofProperty`
 * is spread last and would override a `previews` or `question` written before it. A `groupedBy`
 * without `key`, as for contacts, has no type whose absence could say that there is nothing to
 * group. Maintenance offers a category but no sub-category, so it builds that select itself
 * instead of calling `categories`.
 */
export const reportPages: Partial<Record<ReportType, ReportPage>> = {
  [ReportType.DepositDetails]: {
    sections: [
      {
        title: $localize`Data`,
        description: $localize`Filter which tenants to include.`,
        selects: [tenant],
      },
      categories($localize`Categories`),
      'columns',
      'grouping',
    ],
    groupedBy: { text: $localize`Combine by account`, key: SubCategory },
  },
  [ReportType.LeaseStatement]: {
    sections: ['lease', homes, 'columns', 'grouping'],
    groupedBy: { text: $localize`Combine by property`, key: Property },
  },
  [ReportType.Maintenance]: {
    sections: [
      'date',
      properties,
      {
        title: $localize`People`,
        description: $localize`Filter who does the work, and for whom it is.`,
        selects: [select('professional_id', $localize`Service Pro`, $localize`All Service Pros`, 'professionals', 'professional'), tenant],
      },
      {
        title: $localize`Requests`,
        description: $localize`Filter which requests to include.`,
        selects: [
          select('status', $localize`Status`, $localize`All statuses`, 'statuses', 'status'),
          select('priority', $localize`Priority`, $localize`All priorities`, 'priorities', 'priority'),
          select('category_id', $localize`Category`, $localize`All categories`, 'categories', 'category'),
        ],
      },
      'columns',
    ],
    ...ofProperty,
  },
  [ReportType.MonthlyProperty]: {
    sections: ['date', 'lease', properties, 'columns', 'grouping'],
    groupedBy: { text: $localize`Combine by unit`, key: Unit },
    ...ofProperty,
  },
  [ReportType.PropertyOwnerStatement]: { sections: ['date', 'lease', properties, 'columns'], ...ofProperty },
  [ReportType.OperatingStatement]: { sections: ['date', 'lease', properties, 'columns', 'accounting'], ...ofProperty },
  [ReportType.TaxPreparer]: { sections: ['date', properties, 'hidden', 'accounting', 'schedule'], ...ofProperty },
  [ReportType.ProfitLossStatement]: {
    sections: ['date', categories($localize`Categories`), 'accounting', 'columns', 'grouping'],
    groups: [PayerPayee, Category],
  },
  [ReportType.TenantStatement]: {
    sections: [
      'date',
      'lease',
      {
        title: $localize`Data`,
        description: $localize`Filter which tenants to include.`,
        selects: [
          ...homes.selects,
          tenant,
          { ...select('lease_id', $localize`Lease`, $localize`All leases`, 'leases', 'lease'), isFurther: true },
        ],
      },
      'columns',
      'grouping',
    ],
    groupedBy: { text: $localize`Combine by lease` },
    previews: 'tenant_id',
    question: $localize`Generate one report for all tenants?`,
  },
  [ReportType.OnlinePayments]: {
    sections: ['date', homes, categories($localize`Categories`), 'columns', 'grouping'],
    groups: [PayerPayee, Category, Property, PaymentMethod],
    question: zipped,
  },
  [ReportType.Contacts]: {
    sections: [
      {
        title: $localize`Data`,
        description: $localize`Filter which contacts to include.`,
        selects: [select('role', $localize`Role`, $localize`All roles`, 'roles', 'role')],
      },
      'lease',
      'columns',
      'grouping',
    ],
    groupedBy: { text: $localize`Combine by property` },
  },
  [ReportType.Screening]: {
    sections: [
      'date',
      {
        title: $localize`Data`,
        description: $localize`Filter which screenings to include.`,
        selects: [
          select('listing_id', $localize`Listing`, $localize`All listings`, 'listings', 'listing'),
          select('status', $localize`Status`, $localize`All statuses`, 'statuses', 'status'),
        ],
      },
      'columns',
    ],
  },
  [ReportType.RentRoll]: { sections: [properties, 'columns'], question: zipped },
  [ReportType.GeneralExpense]: {
    sections: ['date', categories($localize`Expense categories`), 'accounting', 'columns', 'grouping'],
    groups: [PayerPayee, Category, SubCategory],
  },
  [ReportType.GeneralIncome]: {
    sections: ['date', categories($localize`Income categories`), 'accounting', 'columns', 'grouping'],
    groups: [PayerPayee, SubCategory],
  },
  [ReportType.PropertyExpense]: {
    sections: ['date', properties, categories($localize`Expense categories`), 'accounting', 'columns', 'grouping'],
    groups: [PayerPayee, Category, Unit],
    ...ofProperty,
  },
  [ReportType.ProviderStatement]: {
    sections: [
      'date',
      {
        title: $localize`Data`,
        description: $localize`Filter which Service Pros to include.`,
        selects: [select('provider_id', $localize`Service Pro`, $localize`All Service Pros`, 'providers', 'provider')],
      },
      categories($localize`Expense categories`),
      'columns',
      'grouping',
    ],
    groups: [Property, Category],
    previews: 'provider_id',
    question: $localize`Generate one report for all Service Pros?`,
  },
};
