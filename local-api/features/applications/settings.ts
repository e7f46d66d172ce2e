import type { ApplicationAnswer } from '@app/features/applications/api/application';
import type { ApplicationQuestionRecord } from '@app/features/applications/api/application-question';
import type { ApplicationSettingsRecord } from '@app/features/applications/api/application-settings';
import type { ApplicationCustomization } from '@app/features/applications/api/customization';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { type RowOf, resource } from '../../core/feature';
import type { Row } from '../../core/store';
import type { Work } from '../../core/work';
import { rowFiles } from '../files/row-files';

/** What a landlord asks of applicants. Who has never said so has no row. */
export interface ApplicationSettingsRow extends RowOf<ApplicationSettingsRecord> {
  accountId: number;
}

export interface ApplicationQuestionRow extends RowOf<ApplicationQuestionRecord> {
  accountId: number;
  position: number;
  question: string;
  created_at: string;
  updated_at: string;
}

/** The documents that every applicant gets to fill out. */
export const settingsFiles = rowFiles('application_user_setting');

const isOwn = ({ accountId }: Row & { accountId: number }, { me }: Call): boolean => accountId === me.accountId;

export const applicationSettings = resource<ApplicationSettingsRow, ApplicationSettingsRecord>({
  type: 'application_user_setting',
  section: 'applications_settings',
  visible: isOwn,
  relations: { application_files: settingsFiles.many('application_files') },
});

export const applicationQuestions = resource<ApplicationQuestionRow, ApplicationQuestionRecord>({
  type: 'application_screening_question',
  section: 'applications_settings',
  visible: isOwn,
  hidden: { position: true, question: true, created_at: true, updated_at: true },
  relations: {
    application_screening_question_text: {
      of: 'application_screening_question_text',
      made: ({ id, question, created_at, updated_at }) => ({ id, question, created_at, updated_at }),
    },
  },
});

const fields = (...required: string[]) => Object.fromEntries(required.map((field) => [field, { required: true }]));

export const defaultCustomization: ApplicationCustomization = {
  general: { fields: fields('date_of_birth', 'email', 'phone', 'preferred_move_in_date') },
  applicants: { shown: true, fields: fields('first_name', 'last_name', 'relationship') },
  pets: { shown: true, fields: fields('type', 'name') },
  vehicles: { shown: true, fields: fields('type', 'make', 'model') },
  residences: { shown: true, minimum_records: 1, fields: fields('address', 'move_in_out_dates') },
  incomes: { shown: true, minimum_records: 1, fields: fields('income', 'name', 'start_end_dates') },
  emergency_contacts: { shown: true, minimum_records: 1, fields: fields('name', 'phone') },
  references: { shown: false, minimum_records: 0, fields: fields('name', 'phone') },
  attachments: { fields: {} },
};

type Settings = Omit<ApplicationSettingsRow, 'id' | 'accountId'>;

export const usualSettings: Settings = {
  customizations: defaultCustomization,
  fee_enabled: false,
  fee_amount: null,
  agreement_enabled: false,
  agreement: null,
  signature_required: false,
  updated_at: null,
};

export const settingsOf = ({ store }: Pick<Work, 'store'>, accountId: number): Settings =>
  store.by(applicationSettings, 'accountId', accountId)[0] ?? usualSettings;

export const questionsOf = ({ store }: Pick<Work, 'store'>, accountId: number): ApplicationQuestionRow[] =>
  [...store.by(applicationQuestions, 'accountId', accountId)].sort((one, other) => one.position - other.position);

export const unanswered = ({
  id,
  question,
  is_tick_required,
  is_answer_required_after_yes,
  is_answer_required_after_no,
}: ApplicationQuestionRow): Frozen<ApplicationAnswer> => ({
  id,
  questionText: { question },
  is_tick_required,
  is_answer_required_after_yes,
  is_answer_required_after_no,
  is_yes: null,
  explain: null,
});

/** An application keeps what was asked when it began. */
export function askedBy(work: Pick<Work, 'store'>, accountId: number) {
  const { customizations, agreement_enabled, agreement, fee_enabled, fee_amount, signature_required } = settingsOf(work, accountId);
  const answers = questionsOf(work, accountId)
    .filter(({ is_show }) => is_show)
    .map(unanswered);
  const own = agreement_enabled ? { agreement, signature_required } : { agreement: null, signature_required: false };
  return { customization: customizations, answers, fee_amount: fee_enabled ? fee_amount : null, ...own };
}
