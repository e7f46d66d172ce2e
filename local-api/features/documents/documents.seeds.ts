/*
 * Makes the templates and template files that the local API starts with. A written template is
 * HTML in which spans stand for values and fields; a field's span and its element share a token,
 * so both come from one list of elements. An uploaded template leaves its content empty and places
 * its elements by page and position on a PDF. One table of PDF templates feeds both the template
 * rows and their file rows. Photos go to stored templates that allow files, so the templates have
 * to be seeded first.
 */
import { AutofillElement as Fill } from '@app/features/documents/template/api/autofill-element';
import {
  DocumentAssigneeType as By,
  type DocumentElement,
  DocumentElementKey as Key,
  DocumentElementType,
} from '@app/features/documents/template/api/document-element';
import { DocumentSourceType, GroupType } from '@app/features/documents/template/api/document-template';
import { fieldSizes, positionOf } from '@app/features/documents/template/api/field-position';
import { FileOther } from '@app/ui/services/media/file-other';
import { seeds } from '../../core/feature';
import { drawnContent } from '../files/drawn-pictures';
import { placeOf } from '../files/row-files';
import { files } from '../files/stored-files';
import { type TemplateRow, templates } from './documents';
import { instantOf } from '../../core/time';

/**
 * The label goes into the HTML unescaped, so it has to be valid markup already.
 */
export const fill = (key: Fill, label: string) => `<span class="h-card" key="${key}">${label}</span>`;
export const field = ({ token, field_key, type }: DocumentElement) =>
  `<span class="custom-card" data-token="${token}" data-name="${field_key}" data-type="${type}"></span>`;

/** With tokens of its own, as the editor gives them. */
export function elementsOf(id: number, ...kinds: readonly (readonly [Key, By, Partial<DocumentElement>?])[]): DocumentElement[] {
  // Tokens count from 1 within a template: t101-1, t101-2 and so on for id 101. Values in more
  // come last and override the defaults.
  return kinds.map(([field_key, assignee_type, more], index) => ({
    token: `t${id}-${index + 1}`,
    type: DocumentElementType.Custom,
    field_key,
    assignee_type,
    is_locked: false,
    ...more,
  }));
}

/**
 * In an agreement these follow the premises, so Rent becomes § 2 and Moving out § 8.
 */
const clauses = [
  ['Rent', `The rent of ${fill(Fill.RentAmount, 'Rent amount')} is due on ${fill(Fill.RentDueDate, 'Rent due date')}.`],
  ['Deposit', `The tenant pays a deposit of ${fill(Fill.SecurityDeposit, 'Security deposit')} before moving in.`],
  ['Utilities', 'Water and heating are part of the rent. The tenant has contracts of their own for everything else.'],
  ['Repairs', 'The tenant reports damage without delay, and the landlord has it mended within a reasonable time.'],
  ['Quiet hours', 'Between 10 p.m. and 7 a.m. nobody plays music that can be heard in another home.'],
  ['Pets', 'Small animals that live in a cage or a tank are welcome. All others need the written consent of the landlord.'],
  ['Moving out', 'The home is given back clean, with all keys. The deposit follows within 30 days.'],
] as const;

/**
 * The unit is either empty or ends in "at ", since nothing is put between it and the address.
 */
const premises = (unit: string) =>
  [
    'Premises',
    `The landlord rents ${unit}${fill(Fill.PropertyAddress, 'Property address')} to ${fill(Fill.TenantFullName, 'Tenant full name')}.`,
  ] as const;

const paragraph = ([title, text]: readonly [string, string], number: number) => `<h3>§ ${number + 1} ${title}</h3><p>${text}</p>`;

/**
 * The home is the whole name of the template: "Lease: Room" matches the pattern and names a unit,
 * "Lease: Garage" gives the address alone. Content and elements are returned together, as they fit
 * each other only by their tokens.
 */
function agreement(id: number, home: string): Pick<TemplateRow, 'content' | 'elements'> {
  const elements = elementsOf(
    id,
    [Key.TextBox, By.Receiver, { placeholder: 'Make and color of your car', limit: 100 }],
    [Key.Checkbox, By.Sender],
    [Key.Initials, By.Receiver],
    [Key.Signature, By.Sender],
    [Key.Signature, By.Receiver],
    [Key.UserName, By.Receiver, { group_number: 2 }],
    [Key.DateSigned, By.Receiver],
  );
  // Taken apart by position, so these names have to keep the order of the list above.
  const [car, furnished, initials, landlord, tenant, name, day] = elements.map(field);
  // A house has no unit that could be named.
  const unit = /apartment|room/i.test(home) ? `unit ${fill(Fill.UnitNumber, 'Unit number')} at ` : '';
  const text = [premises(unit), ...clauses].map(paragraph).join('');
  // The name has group_number 2, which filled documents read as the second of the people. The
  // sender is the first, so this row names the tenant.
  const table = `<table><tbody><tr><th><p>Signed by</p></th><th><p>Signature</p></th></tr><tr><td><p>Landlord</p></td><td><p>${landlord}</p></td></tr><tr><td><p>${name}</p></td><td><p>${tenant} ${day}</p></td></tr></tbody></table>`;
  const content = `<h2>Lease agreement</h2><p>${furnished} The home is furnished.</p>${text}<p>Car of the tenant: ${car}</p><p>Read: ${initials}</p>${table}`;
  return { content, elements };
}

/**
 * Has values to fill in but no fields, so it needs no id for tokens.
 */
const notice = (reason: string): Pick<TemplateRow, 'content' | 'elements'> => ({
  content: `<p>${fill(Fill.TodayDate, "Today's date")}</p><p>Dear ${fill(Fill.TenantFullName, 'Tenant full name')},</p><p>${reason}</p><p>Kind regards<br>${fill(Fill.LandlordFullName, 'Landlord full name/company name')}</p>`,
  elements: [],
});

export const ownerAgreement = (id: number): Pick<TemplateRow, 'content' | 'elements'> => {
  const elements = elementsOf(id, [Key.Signature, By.Sender], [Key.Signature, By.Receiver]);
  const parts = `${fill(Fill.OwnerFullName, 'Owner full name/company name')} and ${fill(Fill.PmFullName, 'Property manager/company full name')}`;
  return {
    content: `<h2>Property management agreement</h2><p>Between ${parts}, for ${fill(Fill.PropertyAddress, 'Property address')}.</p><p>${elements.map(field).join(' ')}</p>`,
    elements,
  };
};

/**
 * Picked by the index of the row modulo 7. Account 2 has a notice at each third index, which gives
 * 1, 4, 0, 3, 6, 2, 5 and then 1, 4, 0: all seven titles before one comes again.
 */
const notices = [
  ['Late rent', 'Your rent has not arrived yet. Please pay within five days.'],
  ['Visit of the home', 'We would like to look at the heating next week, and will call you to agree on a day.'],
  ['Water is turned off', 'On Tuesday there will be no water from 9 a.m. to noon.'],
  ['End of the lease', 'Your lease ends soon. Please let us know whether you would like to stay.'],
  ['New rent', 'From the next lease year on, the rent will change. You find the new amount below.'],
  ['Smoke detectors', 'The yearly test of the smoke detectors takes place this month.'],
  ['House rules', 'Please keep the stairway free: it is the way out in a fire.'],
] as const;

/** Where a field stands: its page, and its left and upper edge in points. */
type Place = readonly [page: number, left: number, top: number, more?: Partial<DocumentElement>];

/** Fields on the pages of a PDF, in the sizes that they get there. */
function placed(id: number, fields: readonly (readonly [Key | Fill, By | undefined, ...Place])[]): DocumentElement[] {
  // Without an assignee, an element is an autofill value and has no assignee_type. Its size is
  // that of its kind, or 110 by 22 where fieldSizes has no entry.
  return fields.map(([field_key, assignee_type, page_number, left, top, more], index) => ({
    token: `t${id}-${index + 1}`,
    type: assignee_type ? DocumentElementType.Custom : DocumentElementType.Autofill,
    field_key,
    ...(assignee_type && { assignee_type }),
    is_locked: false,
    page_number,
    ...positionOf({ left, top, ...(fieldSizes[field_key as Key] ?? { width: 110, height: 22 }) }),
    ...more,
  }));
}

/**
 * The positions belong to lease.pdf. Both templates with that file get the same fields under
 * tokens of their own, such as t131-1 and t11-1.
 */
const leaseFields = (id: number): DocumentElement[] =>
  placed(id, [
    [Fill.PropertyAddress, undefined, 1, 95, 132],
    [Key.Checkbox, By.Sender, 1, 126, 184, { prefilled_value: 'x' }],
    [Key.Checkbox, By.Sender, 1, 191, 184],
    [Key.TextBox, By.Receiver, 2, 164, 216, { placeholder: 'How many', limit: 20 }],
    [Key.Initials, By.Receiver, 2, 478, 720],
    [Key.Signature, By.Sender, 3, 54, 128],
    [Key.DateSigned, By.Sender, 3, 311, 147],
    [Key.Signature, By.Receiver, 3, 54, 197],
    [Key.DateSigned, By.Receiver, 3, 311, 216],
    [Key.UserName, By.Receiver, 3, 54, 272, { group_number: 2 }],
    [Key.UserEmail, By.Receiver, 3, 311, 272, { group_number: 2 }],
  ]);

/**
 * These ids have to stay clear of the written templates, which take 1 to 10 and 101 to 130. The
 * file is dropped from the template row and becomes the content of the stored file.
 */
const pdfTemplates = [
  { id: 131, accountId: 2, name: 'Lease of our lawyer', type: GroupType.AgreementTenant, file: 'lease.pdf', elements: leaseFields(131) },
  {
    id: 132,
    accountId: 2,
    name: 'House rules, scanned',
    type: GroupType.AgreementTenant,
    file: 'scan.pdf',
    elements: placed(132, [[Key.Signature, By.Receiver, 1, 60, 480]]),
  },
  {
    id: 133,
    accountId: 2,
    name: 'Notice of entry',
    type: GroupType.NoticeTenant,
    file: 'notice.pdf',
    elements: placed(133, [
      [Fill.PropertyAddress, undefined, 1, 140, 83],
      [Key.Signature, By.Sender, 1, 54, 165],
      [Key.DateSigned, By.Sender, 1, 311, 184],
    ]),
  },
  { id: 11, accountId: 1, name: 'Lease of our lawyer', type: GroupType.AgreementTenant, file: 'lease.pdf', elements: leaseFields(11) },
];

/**
 * One for each round of three rows. Account 2 has ten rounds, so the last two start over as
 * "Lease: House 2" and "Lease: Apartment 2".
 */
const homes = ['House', 'Apartment', 'Furnished apartment', 'Room', 'Garage', 'Short stay', 'Student home', 'Pets welcome'];

/**
 * The time offsets are -2, -6, -10 and so on for uploaded templates and -1, -5, -9 for written
 * ones, so no two within an account are the same.
 */
export const documentSeeds = seeds(templates, (seeded) => [
  ...pdfTemplates.map(({ file: _, ...template }, index): TemplateRow => ({
    ...template,
    editor_id: template.accountId,
    source_type: DocumentSourceType.UploadedFile,
    content: '',
    can_review_files: false,
    is_default_signature_enabled: false,
    updated_at: instantOf(seeded.time(-index * 4 - 2)),
  })),
  ...[
    { accountId: 1, first: 1, count: 10 },
    { accountId: 2, first: 101, count: 30 },
  ].flatMap(({ accountId, first, count }) =>
    Array.from({ length: count }, (_, index): TemplateRow => {
      const id = first + index;
      // Account 1 gets leases and notices only: owner agreements are refused to accounts that are
      // not in PM mode.
      const kind = accountId === 2 ? index % 3 : index % 2;
      const [title, reason] = notices[index % notices.length]!;
      // In account 2, rows 3, 4 and 5 make up round 1: the lease of an apartment, a notice and
      // management agreement 2.
      const round = Math.floor(index / 3);
      // In the order of kind, which the three bodies below have to share.
      const made = [
        { type: GroupType.AgreementTenant, name: `Lease: ${homes[round % homes.length]}${round < homes.length ? '' : ' 2'}` },
        { type: GroupType.NoticeTenant, name: title },
        { type: GroupType.AgreementOwner, name: `Management agreement ${round + 1}` },
      ][kind]!;
      // All three bodies are built for each row and kind picks one. Files are allowed for leases
      // at each sixth index, which gives ids 1 and 7, and 101, 107, 113, 119 and 125; these seven
      // get a photo.
      return {
        id,
        accountId,
        editor_id: accountId,
        ...made,
        source_type: DocumentSourceType.TextEditor,
        ...[agreement(id, made.name), notice(reason), ownerAgreement(id)][kind]!,
        can_review_files: kind === 0 && index % 6 === 0,
        is_default_signature_enabled: kind === 1,
        updated_at: instantOf(seeded.time(-index * 4 - 1)),
      };
    }),
  ),
]);

/** The pages of uploaded templates. */
export const uploadedFileSeeds = seeds(files, [8750, 8799], (seeded) =>
  pdfTemplates.map(({ id, accountId, name, file }, index) => ({
    id: 8750 + index,
    token: `document-pdf-${id}`,
    accountId,
    type: FileOther.DocumentUploadedPdf,
    position: 0,
    name: `${name}.pdf`,
    ext: 'pdf',
    media: 'application/pdf',
    size: 42_000,
    created_at: seeded.time(-40),
    owner: { type: templates.type, id },
    place: placeOf(templates.type, id, 'uploaded_file'),
    content: file,
  })),
);

/** Some have a house plan. */
export const documentFileSeeds = seeds(files, [8600, 8699], (seeded) =>
  seeded
    .all(templates)
    .filter(({ can_review_files }) => can_review_files)
    .map(({ id, accountId }, index) => ({
      id: 8600 + index,
      token: `document-${id}`,
      accountId,
      type: FileOther.DocumentFile,
      position: 0,
      name: 'Photo of the house.jpg',
      ext: 'jpg',
      media: 'image/jpeg',
      size: 88_000,
      created_at: seeded.time(-40),
      owner: { type: templates.type, id },
      place: placeOf(templates.type, id, 'files'),
      ...drawnContent('house', [id, 2, 0], FileOther.DocumentFile),
    })),
);
