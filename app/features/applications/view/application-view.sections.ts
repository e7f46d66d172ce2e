import type { Application } from '../api/application';
import { ApplicationStatusHelper } from '../api/application-status';
import { applicationFields, canBeHidden, isSectionShown } from '../api/customization';
import type { ApplicationSectionType } from '../api/information-request';
import { type RecordSection, recordsOf, sectionKeys } from '../api/record-section';

type Read = Pick<
  Application,
  | 'answers'
  | 'blank_documents'
  | 'customization'
  | 'filled_documents'
  | 'information_request'
  | 'landlord_id'
  | 'status'
  | 'submitted_at'
  | 'user_id'
>;

/** What the landlord asks about a section, if anything. */
export const askedIn = ({ information_request }: Pick<Application, 'information_request'>, section: string): string | undefined =>
  information_request?.sections.find(({ type }) => type === (section as ApplicationSectionType))?.details;

/** What the page of an application shows: also what the landlord’s template hides, once it was asked for or holds something. */
export class ApplicationViewSections {
  static getRecords(application: Application): RecordSection[] {
    const { customization } = application;
    return (Object.keys(sectionKeys) as RecordSection[]).filter(
      (section) => isSectionShown(customization, sectionKeys[section].template) || !!recordsOf(application, section).length,
    );
  }

  static hasDocuments({ blank_documents, filled_documents }: Read, isLandlord: boolean): boolean {
    return !!filled_documents.length || (!isLandlord && !!blank_documents.length);
  }

  static hasTerms({ landlord_id, status, submitted_at, user_id }: Read, isLandlord: boolean): boolean {
    if (ApplicationStatusHelper.isDraft(status)) return false;
    return !isLandlord || (!!submitted_at && !!user_id && user_id !== landlord_id);
  }

  /** The landlord's template hides all that could be hidden, and nothing else was asked for. */
  static isEmptyForm({ answers, blank_documents, customization }: Read): boolean {
    const sections = (Object.keys(applicationFields) as (keyof typeof applicationFields)[]).filter(canBeHidden);
    return !answers.length && !blank_documents.length && sections.every((section) => !isSectionShown(customization, section));
  }
}
