import { TestBed } from '@angular/core/testing';
import type { StoredFile } from '@app/core/model/stored-file';
import { refusal } from '@app/core/testing/played-host';
import { UserLandlordMode } from '@app/core/user/user-role';
import { ESignatureActionService } from '@app/features/documents/signature/api/e-signature-action.service';
import { DocumentElementKey, DocumentElementType } from '@app/features/documents/template/api/document-element';
import { DocumentSourceType } from '@app/features/documents/template/api/document-template';
import { MessengerRoute } from '@app/features/messenger/api/messenger-route';
import { FileDownloadService } from '@app/ui/files/file-download.service';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { SignatureStatus } from '../../api/lease-agreement';
import type { TenantNotice } from '../../api/notice';
import { feature } from '../../leases.lazy-states';

vi.mock('signature_pad', () => ({
  default: class {
    addEventListener(): void {}
    clear(): void {}
    off(): void {}
  },
}));

const field = (token: string, field_key: DocumentElementKey) => ({ token, type: DocumentElementType.Custom, field_key, assignee_id: 101 });
const place = (token: string) => `<span class="custom-card" data-token="${token}"></span>`;
const signature = { initials: 'EB', is_draw: false, confirm_name: 'Ethan Brooks' };

const file = { file_url: 'http://api.test/1', base_name: 'EB' } as StoredFile;

const entry: TenantNotice = {
  id: 3,
  name: 'Notice of entry',
  status: SignatureStatus.Pending,
  tenant_id: 101,
  source_type: DocumentSourceType.TextEditor,
  document_id: null,
  is_default_signature_enabled: false,
  content: `<p>Call me: ${place('phone')}</p><p>${place('his')}</p>`,
  elements: [field('phone', DocumentElementKey.TextBox), field('his', DocumentElementKey.Signature)],
  created_at: '2026-12-01 12:00:00',
  updated_at: 'first',
  uploaded_file: null,
  file: null,
  lease: { id: 101, name: '1101' },
  user: { id: 1, name: 'Olivia Bennett', mode: UserLandlordMode.Landlord },
  tenant: { id: 101, name: 'Ethan Brooks' },
  landlordSignature: null,
  message: { files: [] },
};

const messenger = [
  { name: 'messenger', parent: 'app.root', url: '/messages', abstract: true },
  { name: 'messenger.main', url: '?clientId&channel' },
];

async function open(notice: TenantNotice, answers = {}) {
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue({ scale: () => undefined } as never);
  const states = { tenant: [...feature.states!.tenant!, ...messenger] };
  return openScreen('/notice/3/sign', {
    feature: { states },
    user: 'tenant',
    answers: { 'GET /tenant/notices/3': () => notice, ...answers },
  });
}

it.each([
  ['one that waits for a signature', {}, '/notice/3/sign'],
  ['a signed one', { status: SignatureStatus.Signed }, MessengerRoute.TenantChannel(1)],
  ['one without a lease', { lease: null }, '/'],
  ['a signed one without a lease', { lease: null, status: SignatureStatus.Signed }, '/'],
])('opens what can be signed: %s', async (_which, more, url) => {
  const screen = await open({ ...entry, ...more });
  await vi.waitFor(() => expect(screen.url).toBe(url));
});

it('leads home whoever has the address of somebody else’s', async () => {
  const screen = await open(entry, { 'GET /tenant/notices/3': refusal(404, { message: 'This record does not exist.' }) });
  await vi.waitFor(() => expect(screen.url).toBe('/'));
});

it('asks for the tenant’s own fields, and reads again what has changed', async () => {
  let version = 'first';
  const screen = await open(entry, {
    'GET /tenant/notices/3': () => ({ ...entry, updated_at: version }),
    'POST /tenant/settings/signature': { signature: file, initials: file },
    'POST /tenant/notices/3/sign': () => {
      version = 'second';
      return refusal(409, { message: 'Please read it again.' });
    },
  });
  await screen.click('Sign the notice');
  expect(await screen.texts('[data-test=required-fields]')).toEqual(['Please fill all the required fields in this document.']);
  const box = document.querySelector<HTMLTextAreaElement>('sent-document textarea')!;
  box.value = '212 555 0100';
  box.dispatchEvent(new Event('focusout', { bubbles: true }));
  vi.spyOn(TestBed.inject(ESignatureActionService), 'openESignatureModal').mockImplementation(async (_drawing, _text, save) => {
    await save!(signature);
    return signature;
  });
  document.querySelector<HTMLElement>('sent-document [data-token=his]')!.click();
  await expect.poll(() => screen.texts('[data-test=required-fields]')).toEqual(['All of your fields are filled in.']);
  await screen.click('Sign the notice');
  await screen.click('Sign the notice');
  const elements = [{ token: 'phone', prefilled_value: '212 555 0100' }, expect.objectContaining({ token: 'his' })];
  expect(screen.sent('POST /tenant/notices/3/sign')).toMatchObject([
    { updated_at: 'first', elements, signature: { initials: 'EB' } },
    { updated_at: 'second', elements },
  ]);
});

it('leads to the conversation whoever has signed in another window', async () => {
  const notice = {
    ...entry,
    is_default_signature_enabled: true,
    elements: [],
    tenant: { ...entry.tenant, signature: file, initials: file },
  };
  const screen = await open(notice, {
    'POST /tenant/notices/3/sign': () => {
      notice.status = SignatureStatus.Signed;
      return refusal(422, { message: 'You have signed this notice already.', errors: {} });
    },
  });
  document.querySelector<HTMLInputElement>('control-checkbox input')!.click();
  await screen.click('Sign the notice');
  await vi.waitFor(() => expect(screen.url).toBe(MessengerRoute.TenantChannel(1)));
});

it('takes a signature below a text without fields once its terms are accepted, and hands out the PDF', async () => {
  const notice = { ...entry, is_default_signature_enabled: true, content: '<p>Read this.</p>', elements: [] };
  const screen = await open(notice, { 'POST /tenant/notices/3/sign': { ...notice, file: { name: 'Notice of entry.pdf' } } });
  const download = vi.spyOn(TestBed.inject(FileDownloadService), 'download').mockResolvedValue();
  expect(await screen.texts('notice-signature li')).toEqual(['LandlordOlivia BennettNot signed']);
  await screen.click('Type signature');
  await (await screen.get(InputHarness.with({ label: 'Initials' }))).setValue('EB');
  await (await screen.get(InputHarness.with({ label: 'Full name' }))).setValue('Ethan Brooks');
  await screen.click('Sign the notice');
  expect(screen.sent('POST /tenant/notices/3/sign')).toEqual([]);
  document.querySelector<HTMLInputElement>('control-checkbox input')!.click();
  await screen.click('Sign the notice');
  expect(screen.sent('POST /tenant/notices/3/sign')).toEqual([{ updated_at: 'first', elements: [], signature }]);
  expect(download).toHaveBeenCalledWith({ name: 'Notice of entry.pdf' });
});
