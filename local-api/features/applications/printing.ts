/*
 * Prints an application as a PDF and answers with what tellPdf returns for it. One string of HTML
 * is put together from the profile, the other occupants, the records, the answers and the files,
 * and goes to printMarkup along with a map of pictures. Text and pictures meet by name only:
 * recordsOf writes an image source such as "pet 7", and picturesOf files the content under the
 * same key. Sections that are empty are either left out or say so in a sentence.
 */
import { applicationAttachmentsI18n } from '@app/features/applications/api/application-labels';
import { type ApplicationCustomization, type CustomizedSection, isSectionShown } from '@app/features/applications/api/customization';
import { emptySection } from '@app/features/applications/api/empty-sections';
import { applicationSectionI18n } from '@app/features/applications/api/information-request-labels';
import { attachmentTypes } from '@app/features/applications/api/information-request';
import { type ProfileSection, profileSections } from '@app/features/applications/api/record-section';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import type { Call } from '../../core/call';
import { printMarkup } from '../../core/pdf';
import { dayOf } from '../../core/time';
import { contentOf } from '../files/drawn-pictures';
import { tellPdf } from '../files/pdf-files';
import { fullAddress, properties, units } from '../properties/properties';
import { othersOf } from './applicants';
import { type ApplicationRow, applicationFiles, applications } from './applications';
import { day, facts, money, printedRecords } from './printed-sections';
import { type EmergencyContactRow, type ProfileRow, petFiles, profileOf, recordSections, recordsIn } from './profiles';

/** In pixels. */
const PHOTO = 120;

/**
 * A company goes by its name only if it has one. Otherwise the parts that exist are joined: Ann,
 * no middle name and Lee give "Ann Lee" with a single space.
 */
const nameIn = ({ name }: Pick<ProfileRow, 'name'>): string =>
  (name.is_company && name.company) || [name.first, name.middle, name.last].filter(Boolean).join(' ');

/**
 * Only an empty content brings the sentence in its place. What facts returns is never empty, as it
 * has a sentence of its own.
 */
const section = (heading: string, content: string, empty = 'None.'): string => `<h2>${heading}</h2>${content || `<p>${empty}</p>`}`;
const names = (files: readonly { readonly name: string }[]): string => files.map(({ name }) => escapeHtml(name)).join('<br>');

const isAsked = ({ customization }: ApplicationRow, asked: CustomizedSection) =>
  isSectionShown(customization as ApplicationCustomization, asked);

/**
 * For these two sections the renter's explanation lies in the profile, not in a record.
 */
const explained = { incomes: 'employments_explain', residences: 'residences_explain' } as const;

function recordsOf(call: Call, application: ApplicationRow, profile: ProfileRow, currency: string): string {
  const printed = (type: ProfileSection): string => {
    const { resource } = recordSections.find((each) => each.section === type)!;
    const records = call.store.by(resource, 'profile_id', profile.id).map((record) => {
      // This source is a key into the map from picturesOf, which builds the same string. Whoever
      // changes one has to change the other, or the picture isn't found.
      const photo = type === 'pets' ? `<img src="pet ${record.id}" width="${PHOTO}">` : '';
      // With markup, and without what could do harm on paper.
      const details = type === 'emergency_contacts' ? ((record as unknown as EmergencyContactRow).details ?? '') : '';
      // The details come after the facts and not through them, since facts would escape their
      // markup.
      return photo + facts(printedRecords[type](record, currency)) + details;
    });
    const explanation = type === 'incomes' || type === 'residences' ? profile[explained[type]] : null;
    // An explanation counts as content: without any income but with an explanation, the section
    // prints that instead of the sentence for an empty one.
    const told = records.join('') + (explanation ? `<p>${escapeHtml(explanation)}</p>` : '');
    return section(applicationSectionI18n[type], told, emptySection(type, application.told_nothing ?? []));
  };
  // A section that was asked for is printed even when empty, and one that wasn't is printed if it
  // has records all the same. Nothing the renter has told there is dropped silently.
  const isShown = (type: ProfileSection) => isAsked(application, type) || !!recordsIn(application, type, call).length;
  return profileSections.filter(isShown).map(printed).join('');
}

function occupantsIn(call: Call, application: ApplicationRow): string {
  const others = othersOf(application, call).map((other) => {
    const { birthday, email, phone, ...profile } = profileOf(other, call);
    return facts([
      ['Name', nameIn(profile)],
      ['Relationship', other.relation],
      ['Date of birth', day(birthday)],
      ['Email', email],
      ['Phone', phone],
    ]);
  });
  // The same rule as for records, but under two names: the customization calls this section
  // applicants, while its label and its empty sentence go by additional_occupants.
  const isShown = isAsked(application, 'applicants') || !!others.length;
  const empty = emptySection('additional_occupants', application.told_nothing ?? []);
  return isShown ? section(applicationSectionI18n.additional_occupants, others.join(''), empty) : '';
}

const answersIn = ({ answers }: ApplicationRow): string =>
  answers
    .map(({ explain, is_tick_required, is_yes, questionText }) => {
      // Where no tick is required this is false and falls out below. A yes explained with "Two
      // cats" reads "Yes. Two cats", and a tick not given yet shows as a dash, so that it isn't
      // taken for a no.
      const short = is_tick_required && (is_yes === null ? '–' : is_yes ? 'Yes' : 'No');
      const said = [short, explain && escapeHtml(explain)].filter(Boolean).join('. ');
      return `<p><strong>${escapeHtml(questionText.question)}</strong><br>${said}</p>`;
    })
    .join('');

async function picturesOf(call: Call, { id }: ProfileRow): Promise<Map<string, Buffer>> {
  const pictures = new Map<string, Buffer>();
  for (const pet of call.store.by(recordSections.find((each) => each.section === 'pets')!.resource, 'profile_id', id)) {
    const [photo] = petFiles.find(call, pet.id, 'avatar');
    // A pet without a photo, or a photo without content, gets no entry in the map.
    const content = photo && (await contentOf(call, photo));
    if (content) pictures.set(`pet ${pet.id}`, content);
  }
  return pictures;
}

/** All that its landlord may read: pictures of pets as they are, other files by name. */
export async function printApplication(call: Call) {
  void call.query['file_url'];
  const application = call.row(applications);
  const { id, agreement, preferred_move_in_date, property_id, submitted_at, unit_id } = application;
  const profile = profileOf(application, call);
  const { about, birthday, driver_license_number, email, phone, ssn } = profile;
  const home = call.store.find(properties, property_id);
  // Amounts are in the currency of the property. The caller's own one serves only if the property
  // isn't found or has none.
  const currency = home?.currency ?? call.me.currency;
  const filesIn = (place: string) => applicationFiles.find(call, id, place);
  // A type without files has an empty string here, by which the attachments below leave it out
  // together with its label.
  const attachments = attachmentTypes.map((type): [string, string] => [applicationAttachmentsI18n[type], names(filesIn(type))]);
  const documents = filesIn('filled_documents');
  // The title stays plain, because it is used twice: escaped for the heading, and as it is for
  // tellPdf.
  const title = `Application No.${id}: ${nameIn(profile)}`;
  // The filter removes parts that came out as 0, null or an empty string. Without it, an
  // application with no questions would print a bare 0, the length of its answers. The time of
  // submission becomes a day in the call's zone before it is formatted, so a late evening there
  // isn't printed as the next day. Of the driver's license only the last four characters appear:
  // D1234567 ends in 4567 behind the dots.
  const content = await printMarkup(
    [
      `<h1>${escapeHtml(title)}</h1>`,
      facts([
        ['Home', home && PropertyHelper.getName(home, call.store.find(units, unit_id)?.name)],
        ['Address', home && fullAddress(home)],
        ['Submitted', day(submitted_at && dayOf(call.zone, submitted_at))],
      ]),
      section(
        'Applicant',
        facts([
          ['Date of birth', day(birthday)],
          ['Email', email],
          ['Phone', phone],
          ['SSN', ssn && `•••-••-${ssn}`],
          ['Driver’s license', driver_license_number && `•••• ${driver_license_number.slice(-4)}`],
          ['Preferred move-in date', day(preferred_move_in_date)],
          ['About', about],
        ]),
      ),
      occupantsIn(call, application),
      recordsOf(call, application, profile, currency),
      application.answers.length && section('Additional questions', answersIn(application)),
      section(
        'Attachments',
        attachments.flatMap(([label, files]) => (files ? `<p><strong>${label}</strong><br>${files}</p>` : [])).join(''),
        'No attachments added',
      ),
      documents.length && section('Filled out documents', `<p>${names(documents)}</p>`),
      application.fee_amount && section('Application fee', `<p>${money(application.fee_amount, currency)}</p>`),
      agreement && section('Terms & Conditions', agreement),
    ]
      .filter(Boolean)
      .join(''),
    await picturesOf(call, profile),
  );
  return { file_url: tellPdf(call, title, content) };
}
