import { type ReportOptions, ReportGroupByType, type ReportValues } from '../api/report-filters';
import { ReportType } from '../api/report-type';

export interface ReportSelect {
  name: keyof ReportValues & `${string}_id`;
  label: string;
  /** While nothing is chosen. */
  all: string;
  options: keyof ReportOptions;
  test: string;
  /** Property managers alone have owners. */
  isForPM?: boolean;
  /** Is there once another one is chosen. */
  isFurther?: boolean;
}

export interface ReportSelects {
  title: string;
  description: string;
  selects: readonly ReportSelect[];
}

/** A page from top to bottom: each section is a numbered line. */
export interface ReportPage {
  sections: readonly (ReportSelects | 'accounting' | 'columns' | 'date' | 'grouping' | 'lease')[];
  groups?: readonly ReportGroupByType[];
  /** A preview is of one of them. */
  previews?: ReportSelect['name'];
  /** What the dialog asks about the files. */
  question?: string;
}

const properties: ReportSelects = {
  title: $localize`Data`,
  description: $localize`Filter which properties to include.`,
  selects: [
    { name: 'property_id', label: $localize`Property`, all: $localize`All properties`, options: 'properties', test: 'property' },
    { name: 'unit_id', label: $localize`Unit`, all: $localize`All units`, options: 'units', test: 'unit', isFurther: true },
    { name: 'owner_id', label: $localize`Owner`, all: $localize`All owners`, options: 'owners', test: 'owner', isForPM: true },
  ],
};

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

const { Category, PayerPayee, Property, SubCategory, Unit } = ReportGroupByType;

const zipped = $localize`Generate one zip file for all property reports?`;

export const reportPages: Partial<Record<ReportType, ReportPage>> = {
  [ReportType.DepositDetails]: {
    sections: [
      {
        title: $localize`Data`,
        description: $localize`Filter which tenants to include.`,
        selects: [{ name: 'tenant_id', label: $localize`Tenant`, all: $localize`All tenants`, options: 'tenants', test: 'tenant' }],
      },
      categories($localize`Categories`),
      'columns',
    ],
  },
  [ReportType.LeaseStatement]: { sections: ['lease', { ...properties, selects: properties.selects.slice(0, 2) }, 'columns'] },
  [ReportType.Maintenance]: { sections: ['date', properties, 'columns'], previews: 'property_id', question: zipped },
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
    previews: 'property_id',
    question: zipped,
  },
  [ReportType.ProviderStatement]: {
    sections: [
      'date',
      {
        title: $localize`Data`,
        description: $localize`Filter which Service Pros to include.`,
        selects: [
          {
            name: 'provider_id',
            label: $localize`Service Pro`,
            all: $localize`All Service Pros`,
            options: 'providers',
            test: 'provider',
          },
        ],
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
