/*
 * Finds out what an application still lacks and returns it as a flat map from the path of a field
 * to a message, empty if nothing is missing. The profile, the record sections, the files and the
 * answers are checked in turn, and all write into the same map. Which fields, sections and
 * attachments count is read from the customization that the application itself carries.
 */
import { ApplicationAnswerHelper } from '@app/features/applications/api/application-answer.helper';
import {
  type ApplicationCustomization,
  type CustomizedSection,
  type RuledRecord,
  isSectionShown,
  minimumOf,
  requiredFields,
} from '@app/features/applications/api/customization';
import { sectionKeys } from '@app/features/applications/api/record-section';
import type { Call } from '../../core/call';
import { type ApplicationRow, applicationFiles } from './applications';
import { avatarOf, petFiles, profileOf, recordSections } from './profiles';

export const REQUIRED = 'Required field';

const atLeast = (count: number): string => `Must be at least ${count} ${count === 1 ? 'item' : 'items'}.`;

/**
 * Both 0 and false are answers. Only null, undefined, an empty string and an empty list count as
 * missing.
 */
const isEmpty = (value: unknown): boolean => value == null || value === '' || (Array.isArray(value) && !value.length);

/** "name.first" lies one level below. */
const at = (record: object, path: string): unknown => path.split('.').reduce<unknown>((value, key) => (value as never)?.[key], record);

/** The fields that the landlord asks for and this record lacks. */
export const lackingIn = (customization: ApplicationCustomization, section: CustomizedSection, record: object): string[] =>
  requiredFields(customization, section, record as RuledRecord).filter((field) => isEmpty(at(record, field)));

/** What an application lacks, by the landlord's own demands, under the names of its fields: "profile.incomes.0.start_date". */
export function missingIn(application: ApplicationRow, call: Call): Record<string, string> {
  const customization = application.customization as ApplicationCustomization;
  const profile = profileOf(application, call);
  const errors: Record<string, string> = {};
  const demand = (place: string, section: CustomizedSection, record: object) => {
    for (const field of lackingIn(customization, section, record)) errors[`${place}${field}`] = REQUIRED;
  };

  // The avatar is a file and not part of the row, so it is put in for the check. The move-in date
  // belongs to the application: true keeps it from being reported under the profile, and the next
  // lines check it under its own name.
  demand('profile.', 'general', { ...profile, avatar: avatarOf(profile, call), preferred_move_in_date: true });
  const isDayRequired = requiredFields(customization, 'general').includes('preferred_move_in_date');
  if (isDayRequired && !application.preferred_move_in_date) errors['preferred_move_in_date'] = REQUIRED;

  for (const { section, resource } of recordSections) {
    const key = sectionKeys[section].errors;
    if (!isSectionShown(customization, section)) continue;
    const records = call.store.by(resource, 'profile_id', profile.id);
    const least = minimumOf(customization, section);
    // With a minimum of 2 and one income, profile.incomes gets "Must be at least 2 items.", and
    // the one record is still checked field by field below.
    if (records.length < least) errors[`profile.${key}`] = atLeast(least);
    records.forEach((record, index) => {
      // A pet's picture is kept as a file too, and would seem to be missing without this.
      const whole = section === 'pets' ? { ...record, avatar: petFiles.one('avatar').made(record, call) } : record;
      demand(`profile.${key}.${index}.`, section, whole);
    });
  }

  const files = (name: string) => applicationFiles.find(call, application.id, name);
  for (const name of requiredFields(customization, 'attachments')) if (!files(name).length) errors[name] = REQUIRED;
  // Each blank document wants a filled one: 3 blank and 2 filled ones ask for at least 3 items,
  // and without blank ones nothing is asked.
  const blank = files('blank_documents').length;
  if (files('filled_documents').length < blank) errors['filled_documents'] = atLeast(blank);

  application.answers.forEach((answer, index) => {
    // Only null is unanswered, as false means no. An answer gets one error at most: the
    // explanation is looked at once the tick raises none.
    if (ApplicationAnswerHelper.isShowYesNo(answer) && answer.is_yes === null) errors[`answers.${index}.is_yes`] = REQUIRED;
    else if (ApplicationAnswerHelper.isShowExplain(answer) && !answer.explain?.trim()) errors[`answers.${index}.explain`] = REQUIRED;
  });
  return errors;
}
