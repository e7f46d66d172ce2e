import { FileOther } from '@app/ui/services/media/file-other';
import { seeds } from '../../core/feature';
import { placeOf } from '../files/row-files';
import { files } from '../files/stored-files';
import { applicationQuestions, applicationSettings, defaultCustomization, usualSettings } from './settings';

const OLIVIA = 1;

const agreement = `<p>With this application I confirm that</p>
<ul><li><p>everything I have written is true and complete,</p></li><li><p>you may ask my employer and my former landlords about me,</p></li><li><p>I will tell you if anything changes before I move in.</p></li></ul>`;

export const applicationSettingsSeeds = seeds(applicationSettings, [1, 9], (seeded) => [
  {
    ...usualSettings,
    id: 1,
    accountId: OLIVIA,
    customizations: {
      ...defaultCustomization,
      pets: { ...defaultCustomization.pets, shown: false },
      incomes: { ...defaultCustomization.incomes, minimum_records: 2 },
      attachments: { fields: { photo_id_copies: { required: true }, pay_stubs: { required: true } } },
    },
    fee_enabled: true,
    fee_amount: 35,
    agreement_enabled: true,
    agreement,
    signature_required: true,
    updated_at: seeded.time(-30),
  },
]);

const questions: readonly [question: string, after: '' | 'yes' | 'no' | 'both' | 'text', isShown?: false][] = [
  ['Have you ever been evicted?', 'yes'],
  ['Do you smoke?', ''],
  ['Why are you moving?', 'text'],
  ['Can you pay the deposit before you move in?', 'no'],
  ['Do you play an instrument at home?', 'both', false],
];

export const applicationQuestionSeeds = seeds(applicationQuestions, [1, 99], (seeded) =>
  questions.map(([question, after, is_show = true], index) => ({
    id: index + 1,
    accountId: OLIVIA,
    position: index,
    question,
    is_show,
    is_tick_required: after !== 'text',
    is_answer_required_after_yes: after === 'yes' || after === 'both',
    is_answer_required_after_no: after === 'no' || after === 'both',
    created_at: seeded.time(-60),
    updated_at: seeded.time(-60),
  })),
);

/** For everybody who applies to Olivia. */
export const blankDocumentSeeds = seeds(files, [95_100, 95_109], (seeded) =>
  ['House rules', 'Pet agreement'].map((name, position) => ({
    id: 95_100 + position,
    token: `blank-document-${position}`,
    accountId: OLIVIA,
    type: FileOther.ApplicationFile,
    position,
    name: `${name}.pdf`,
    ext: 'pdf',
    media: 'application/pdf',
    size: 42_000,
    created_at: seeded.time(-30),
    content: 'notice.pdf',
    owner: { type: applicationSettings.type, id: 1 },
    place: placeOf(applicationSettings.type, 1, 'application_files'),
  })),
);
