import type { ApplicationAnswer } from '@app/features/applications/api/application';
import type { ApplicationCustomization } from '@app/features/applications/api/customization';
import type { Frozen } from '../../core/declaration';
import { table } from '../../core/feature';
import type { Row } from '../../core/store';
import type { Work } from '../../core/work';
import { rowFiles } from '../files/row-files';

/** What a landlord asks of applicants. Who has never said so has no row. */
export interface ApplicationSettingsRow extends Row {
  accountId: number;
  customizations: Frozen<ApplicationCustomization>;
  fee_enabled: boolean;
  fee_amount: number | null;
  agreement_enabled: boolean;
  agreement: string | null;
  signature_required: boolean;
}

export interface ApplicationQuestionRow extends Row {
  accountId: number;
  position: number;
  question: string;
  is_show: boolean;
  is_tick_required: boolean;
  is_answer_required_after_yes: boolean;
  is_answer_required_after_no: boolean;
  created_at: string;
  updated_at: string;
}

export const applicationSettings = table<ApplicationSettingsRow>('application_user_setting');
export const applicationQuestions = table<ApplicationQuestionRow>('application_screening_question');

/** The documents that every applicant gets to fill out. */
export const settingsFiles = rowFiles('application_user_setting');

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

const nothing: Omit<ApplicationSettingsRow, 'id' | 'accountId'> = {
  customizations: defaultCustomization,
  fee_enabled: false,
  fee_amount: null,
  agreement_enabled: false,
  agreement: null,
  signature_required: false,
};

export const settingsOf = ({ store }: Pick<Work, 'store'>, accountId: number): Omit<ApplicationSettingsRow, 'id' | 'accountId'> =>
  store.by(applicationSettings, 'accountId', accountId)[0] ?? nothing;

export const questionsOf = ({ store }: Pick<Work, 'store'>, accountId: number): ApplicationQuestionRow[] =>
  [...store.by(applicationQuestions, 'accountId', accountId)].sort((one, other) => one.position - other.position);

/** An application keeps what was asked when it began. */
export function askedBy(work: Pick<Work, 'store'>, accountId: number) {
  const { customizations, agreement_enabled, agreement, fee_enabled, fee_amount, signature_required } = settingsOf(work, accountId);
  const answers: Frozen<ApplicationAnswer>[] = questionsOf(work, accountId)
    .filter(({ is_show }) => is_show)
    .map(({ id, question, is_tick_required, is_answer_required_after_yes, is_answer_required_after_no }) => ({
      id,
      questionText: { question },
      is_tick_required,
      is_answer_required_after_yes,
      is_answer_required_after_no,
      is_yes: null,
      explain: null,
    }));
  const own = agreement_enabled ? { agreement, signature_required } : { agreement: null, signature_required: false };
  return { customization: customizations, answers, fee_amount: fee_enabled ? fee_amount : null, ...own };
}
