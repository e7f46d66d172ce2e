import { ApplicationAttachmentType } from '@app/features/applications/api/application-attachment';
import { type ApplicationCustomization, isSectionShown } from '@app/features/applications/api/customization';
import { type ProfileSection, sectionKeys } from '@app/features/applications/api/record-section';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import { printMarkup } from '../../core/pdf';
import type { Row } from '../../core/store';
import { contentOf } from '../files/drawn-pictures';
import { tellPdf } from '../files/pdf-files';
import { fullAddress, properties } from '../properties/properties';
import { type ApplicationRow, applicationFiles, applications } from './applications';
import { type ProfileRow, petFiles, profileOf, recordSections } from './profiles';

/** In pixels. */
const PHOTO = 120;

const headings: Readonly<Record<ProfileSection, string>> = {
  pets: 'Pets',
  vehicles: 'Vehicles',
  residences: 'Residential history',
  incomes: 'Income history',
  emergency_contacts: 'Emergency contacts',
  references: 'References',
};

/** What can't be read from its name. */
const labels: Readonly<Record<string, string>> = {
  month_payment: 'Monthly payment',
  license: 'License',
  license_state: 'Registered in',
  years: 'Years known',
  no_manager_explain: 'Own home',
  income: 'Monthly income',
};
const hidden = ['id', 'profile_id', 'is_current', 'no_manager'];

const labelOf = (key: string): string => labels[key] ?? (key.charAt(0).toUpperCase() + key.slice(1)).replaceAll('_', ' ');

const textOf = (value: unknown): string => {
  const text =
    typeof value === 'object' && value ? ((value as { formatted_address?: string }).formatted_address ?? '') : String(value ?? '');
  return text.replaceAll('_', ' ');
};

const facts = (values: Readonly<Record<string, unknown>>): string => {
  const lines = Object.entries(values)
    .filter(([key, value]) => !hidden.includes(key) && textOf(value))
    .map(([key, value]) => `<strong>${escapeHtml(labelOf(key))}:</strong> ${escapeHtml(textOf(value)).replaceAll('\n', '<br>')}`);
  return `<p>${lines.join('<br>') || 'Nothing was told.'}</p>`;
};

export const nameIn = ({ name }: Pick<ProfileRow, 'name'>): string =>
  (name.is_company && name.company) || [name.first, name.middle, name.last].filter(Boolean).join(' ');

function recordsIn(call: Call, { customization }: ApplicationRow, profile: ProfileRow): { markup: string; pets: Row[] } {
  const pets: Row[] = [];
  const markup = recordSections
    .filter(({ section }) => isSectionShown(customization as ApplicationCustomization, sectionKeys[section].template))
    .map(({ section, resource }) => {
      const records = call.store.by(resource, 'profile_id', profile.id);
      if (section === 'pets') pets.push(...records);
      const listed = records.map(
        (record) => `${section === 'pets' ? `<img src="pet ${record.id}" width="${PHOTO}">` : ''}${facts({ ...record })}`,
      );
      return `<h2>${headings[section]}</h2>${listed.join('') || '<p>None.</p>'}`;
    });
  return { markup: markup.join(''), pets };
}

/** All that its landlord may read: pictures of pets as they are, other files by name. */
export async function printApplication(call: Call) {
  void call.query['file_url'];
  const application = call.row(applications);
  const profile = profileOf(application, call);
  const { markup, pets } = recordsIn(call, application, profile);
  const pictures = new Map<string, Buffer>();
  for (const { id } of pets) {
    const [photo] = petFiles.find(call, id, 'avatar');
    const content = photo && (await contentOf(call, photo));
    if (content) pictures.set(`pet ${id}`, content);
  }
  const home = call.store.find(properties, application.property_id);
  const names = Object.values(ApplicationAttachmentType).flatMap((type) =>
    applicationFiles.find(call, application.id, type).map(({ name }) => name),
  );
  const answers = application.answers.map(
    ({ questionText, is_yes, explain }) =>
      `<p><strong>${escapeHtml(questionText.question)}</strong><br>${is_yes === null ? '–' : is_yes ? 'Yes' : 'No'}${explain ? `. ${escapeHtml(explain)}` : ''}</p>`,
  );
  const { birthday, email, phone, about } = profile;
  const title = `Application No.${application.id}: ${nameIn(profile)}`;
  const content = await printMarkup(
    `<h1>${escapeHtml(title)}</h1>
    ${facts({ home: home && fullAddress(home), submitted: application.submitted_at?.slice(0, 10), preferred_move_in_date: application.preferred_move_in_date })}
    <h2>Applicant</h2>${facts({ birthday, email, phone, about })}${markup}
    ${answers.length ? `<h2>Questions</h2>${answers.join('')}` : ''}
    <h2>Attachments</h2><p>${names.map(escapeHtml).join('<br>') || 'None.'}</p>`,
    pictures,
  );
  return { file_url: tellPdf(call, title, content) };
}
