/*
 * Opens the signing page of a lease as a tenant would see it, works through the wizard with clicks
 * and typing, and checks what was posted and where the tenant ended up. `rules` builds an
 * agreement and `open` shows the page with it, with requests answered by method and path. An
 * answer may be a function, so a test can change what the landlord has sent between two reads. The
 * last two tests cover leases that never reach the wizard's signature: one that is gone and one
 * with nothing pending.
 */
import { TestBed } from '@angular/core/testing';
import { localHost } from '@app/core/testing/local-host';
import { refusal } from '@app/core/testing/played-host';
import { ESignatureActionService } from '@app/features/documents/signature/api/e-signature-action.service';
import { DocumentElementKey, DocumentElementType } from '@app/features/documents/template/api/document-element';
import { DocumentSourceType } from '@app/features/documents/template/api/document-template';
import { MovingOfferService } from '@app/features/moving/api/moving-offer.service';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { SignatureStatus } from '../api/lease-agreement';
import { feature } from '../leases.lazy-states';

// Vitest hoists this call above the imports, so whatever imports the drawing pad gets this class,
// whose methods do nothing.
vi.mock('signature_pad', () => ({
  default: class {
    addEventListener(): void {}
    clear(): void {}
    off(): void {}
  },
}));

const features = ['agreements', 'accounting', 'contacts', 'documents', 'equipment', 'files', 'inspections', 'leases', 'properties'];
/** Of Ethan and Naomi Brooks. */
const LEASE = '/rentals/10101/agreement';
const RENTAL = '/tenant/rentals/10101';
/**
 * These are the ids that fields are assigned to. The page compares them with the tenant's `id`
 * within the lease, not with the `tenant_id` of the account.
 */
const [ETHAN, NAOMI] = [211, 212];

const field = (token: string, field_key: DocumentElementKey, assignee_id: number) => ({
  token,
  type: DocumentElementType.Custom,
  field_key,
  assignee_id,
});
const place = (token: string) => `<span class="custom-card" data-token="${token}"></span>`;

/**
 * The content has four places, but a place becomes a field only through an element with the same
 * token. `pets` is Ethan's and `car` Naomi's in each agreement, while `garage` and `his` wait for
 * a test to add them through `more`.
 */
const rules = (more: object[] = []) => ({
  id: 1,
  name: 'House rules',
  status: SignatureStatus.Pending,
  source_type: DocumentSourceType.TextEditor,
  content: `<p>Pets: ${place('pets')}</p><p>Car: ${place('car')}</p><p>${place('garage')} I want the garage.</p><p>${place('his')}</p>`,
  elements: [field('pets', DocumentElementKey.TextBox, ETHAN), field('car', DocumentElementKey.TextBox, NAOMI), ...more],
  updated_at: 'first',
  files: [] as object[],
});

/**
 * The entries of `answers` are spread last, so a test that passes the same `GET` key replaces the
 * single agreement given as the first argument.
 */
async function open(agreement: object, answers = {}) {
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue({ scale: () => undefined } as never);
  const host = await localHost(features, 'tenant');
  const providers = [{ provide: MovingOfferService, useValue: { isOffered: () => true } }];
  const screen = await openScreen(LEASE, {
    feature,
    host,
    providers,
    answers: { [`GET ${RENTAL}/agreements`]: () => [agreement], ...answers },
  });
  return {
    screen,
    // Setting `value` from code fires no event, so leaving the box is played by hand. It takes the
    // first textarea in the page, which with two agreements on show is that of the first.
    fill: (text: string) => {
      const box = document.querySelector<HTMLTextAreaElement>('agreement-template textarea')!;
      box.value = text;
      box.dispatchEvent(new Event('focusout', { bubbles: true }));
    },
    signed: () => screen.sent(`POST ${RENTAL}/sign`),
  };
}

it('asks for the tenant’s own fields and signature, and reads again what the landlord has sent anew', async () => {
  // The same object is answered at every read, so the new `updated_at` that the refusal writes
  // into it is what the page finds when it reloads.
  const agreement = rules([field('garage', DocumentElementKey.Checkbox, ETHAN)]);
  const { screen, fill, signed } = await open(agreement, {
    [`POST ${RENTAL}/sign`]: () => {
      agreement.updated_at = 'second';
      return refusal(409, { message: 'Please read them again.' });
    },
  });
  await screen.click('Next');
  // One and not two: the empty `pets` counts, the unticked `garage` doesn't, and `car` is for
  // Naomi to fill in, so it isn't offered as a textarea either.
  expect(await screen.texts('agreement-template explanation-message')).toEqual(['One of your fields is still empty.']);
  expect(document.querySelectorAll('agreement-template textarea')).toHaveLength(1);

  fill('Two cats');
  const garage = () => document.querySelector<HTMLElement>('agreement-template [role=checkbox]')!;
  // An odd number of clicks leaves the box ticked, which the posted value below relies on. Each
  // state is awaited before the next click.
  for (const ticked of ['true', 'false', 'true']) {
    garage().click();
    await expect.poll(() => garage().ariaChecked).toBe(ticked);
  }
  await screen.click('Next');
  await screen.click('Type signature');
  await (await screen.get(InputHarness.with({ label: 'Initials' }))).setValue('EB');
  await (await screen.get(InputHarness.with({ label: 'Full name' }))).setValue('Ethan Brooks');
  await screen.click('Sign');
  // The terms are not accepted yet.
  expect(signed()).toEqual([]);
  document.querySelector<HTMLInputElement>('control-checkbox input')!.click();
  await screen.click('Sign');
  const signature = { initials: 'EB', is_draw: false, confirm_name: 'Ethan Brooks' };
  const elements = [
    { token: 'pets', prefilled_value: 'Two cats' },
    { token: 'garage', prefilled_value: 'x' },
  ];
  // Only Ethan's values go out, with the ticked box as `x`, and `updated_at` tells which version
  // he has read.
  expect(signed()).toEqual([{ agreements: [{ id: 1, updated_at: 'first', elements }], signature }]);

  // Back at the documents, with what was typed.
  expect(await screen.texts('agreement-wizard-signature')).toEqual([]);
  // The refusal with 409 sends the wizard back to its first step and reloads the agreement, yet
  // the typed text outlives both.
  expect(document.querySelector<HTMLTextAreaElement>('agreement-template textarea')!.value).toBe('Two cats');
  await screen.click('Next');
  await screen.click('Sign');
  // Neither the signature nor the consent is given again before this second attempt: a reload
  // leaves the signature form as it was.
  expect(signed()[1]).toMatchObject({ agreements: [{ updated_at: 'second' }] });
});

it('needs no step for a signature that is given in the document', async () => {
  const stored = { signature: { file_url: 'http://api.test/1' }, initials: { file_url: 'http://api.test/2', base_name: 'EB' } };
  // With a signature field of his own in the document, the wizard drops its second step, so Sign
  // already follows the first.
  const { screen, fill, signed } = await open(rules([field('his', DocumentElementKey.Signature, ETHAN)]), {
    'POST /tenant/settings/signature': stored,
    [`POST ${RENTAL}/sign`]: { id: 10_101, name: '1101', property: { name: 'Oak House' } },
  });
  // Stands in for the dialog. It has to call `save` itself, since that is what stores the
  // signature and puts it into the document.
  vi.spyOn(TestBed.inject(ESignatureActionService), 'openESignatureModal').mockImplementation(async (_drawing, _text, save) => {
    const signature = { initials: 'EB', is_draw: false, confirm_name: 'Ethan Brooks' };
    await save!(signature);
    return signature;
  });
  fill('Two cats');
  document.querySelector<HTMLElement>('agreement-template [data-token=his]')!.click();
  await screen.click('Sign');
  // The typed signature was stored first, and what is posted is the stored picture: `is_draw` is
  // true and `dataUrl` is the `file_url` from the answer above.
  expect(signed()).toMatchObject([{ signature: { initials: 'EB', is_draw: true, dataUrl: 'http://api.test/1' } }]);
  expect([screen.url, (await screen.texts('agreement-well-done-modal'))[0]]).toEqual(['/', expect.stringContaining('#1101 at Oak House')]);
  await screen.click('Get a free quote');
  expect(screen.url).toBe('/rentals/10101/paid_service');
});

it('is signed once each agreement was looked at, and its attachments are read', async () => {
  const files = [{ id: 7, name: 'Plan.pdf', file_url: 'http://api.test/files/7' }];
  // Without fields nothing can be missing, so only looking at each agreement and confirming the
  // attachments can hold the wizard back.
  const [first, second] = [1, 2].map((id) => ({ ...rules(), id, content: '<p>Read me.</p>', elements: [] }));
  const agreements = [first, { ...second, files, can_review_files: true }];
  const { screen } = await open(rules(), { [`GET ${RENTAL}/agreements`]: agreements });
  const shown = () => document.querySelector('agreement-template [data-test=shown]')!.getAttribute('data-po');
  // The first Next opens the second agreement, because it wasn't looked at yet. The second Next
  // stays there for the unconfirmed attachments, and the third goes on to the signature.
  await screen.click('Next');
  expect(shown()).toBe('template-1');
  await screen.click('Next');
  expect(await screen.texts('agreement-wizard-signature')).toEqual([]);
  document.querySelector<HTMLInputElement>('agreement-template control-checkbox input')!.click();
  await screen.click('Next');
  expect(await screen.texts('agreement-wizard-signature')).toHaveLength(1);
});

it('keeps what is typed in one of two agreements that were made of the same template', async () => {
  // Both copies share their tokens, so a value kept by token alone would turn up in the second one
  // as well.
  const agreements = [1, 2].map((id) => ({ ...rules(), id }));
  const { screen, fill } = await open(rules(), { [`GET ${RENTAL}/agreements`]: agreements });
  fill('Two cats');
  await screen.click('Next');
  expect(document.querySelector<HTMLTextAreaElement>('[data-po=template-1] textarea')!.value).toBe('');
  expect(await screen.texts('agreement-template explanation-message')).toContain('One of your fields is still empty.');
});

it('says that there is nothing at the link to a lease that was deleted', async () => {
  const path = '/rentals/987654/agreement';
  const screen = await openScreen(path, { feature, host: await localHost(features, 'tenant') });
  expect([screen.url, await screen.texts('placeholder-title')]).toEqual([path, ['There is nothing at this address']]);
});

it('leads whoever has nothing to sign to what was signed, and says so', async () => {
  // A signed agreement is no longer pending, so loading finds nothing to sign and leads away
  // before the wizard gets a record.
  const { screen } = await open({ ...rules(), status: SignatureStatus.Signed });
  await vi.waitFor(() => expect(decodeURIComponent(screen.url)).toBe('/rentals/10101/view'));
  await expect.poll(() => screen.notices()).toContainEqual(expect.stringContaining('There is nothing to sign for this lease.'));
});
