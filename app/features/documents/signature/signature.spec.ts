/*
 * Tests how a signature is judged, sent, entered and saved. The first tests call the validator and
 * the signature service directly, while the later ones render a screen through `openScreen`, some
 * with answers of the host set for the test. Drawing runs against a mocked `signature_pad` and
 * stubbed canvas and image methods, which `drawNothing` puts in place before a screen opens. The
 * page tests read the bound `FormControl`, because its value and dirty flag are what a surrounding
 * form would see.
 */
import { ChangeDetectionStrategy, Component, Injector, input } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { ApiService } from '@app/core/http/api.service';
import { refusal } from '@app/core/testing/played-host';
import { SetAuthData } from '@app/core/user/user.state';
import { LeaseActionService } from '@app/features/leases/api/lease-action.service';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { Store } from '@ngxs/store';
import { of } from 'rxjs';
import type { SignatureValue } from '../template/api/signature';
import {
  AgreementApiConfig,
  AgreementSignatureService,
  TenantAgreementApiConfig,
  provideAgreementSignature,
} from './api/agreement-signature.service';
import { ESignatureActionService } from './api/e-signature-action.service';
import { SignatureSettingsApiConfig } from './api/signature-settings.api';
import { ESignatureMainComponent } from './shared/e-signature-main.component';
import { ESignatureTermsComponent } from './shared/e-signature-terms.component';
import { signatureValidator } from './shared/signature.validator';

/**
 * Differs from `DRAWN` so that a test can tell a picture exported from the canvas from one left at
 * its stored address.
 */
const STORED = 'http://api.test/files/1';
const DRAWN = 'data:image/png;base64,AAAA';

it.each<[string, Partial<SignatureValue> | null, boolean]>([
  ['nothing', null, false],
  ['a typed name', { initials: 'AL', confirm_name: 'Ann Lee' }, true],
  ['a drawing', { initials: 'AL', dataUrl: DRAWN }, true],
  ['initials alone', { initials: 'AL', confirm_name: '', dataUrl: null }, false],
  ['no initials', { initials: '', confirm_name: 'Ann Lee' }, false],
  ['too long initials', { initials: 'ALEE', confirm_name: 'Ann Lee' }, false],
])('takes %s for a signature: %o → %s', (_what, value, isValid) => {
  // A validator answers null for a valid control, so the comparison turns its result into the
  // boolean of the table: "AL" with a name gives true, "ALEE" with the same name gives false.
  expect(signatureValidator(new FormControl(value as SignatureValue)) === null).toBe(isValid);
});

it('stores signatures where each area says', async () => {
  class OwnerConfig extends AgreementApiConfig {
    readonly SIGNATURE = '/owner/signature';
  }
  const post = vi.fn(() => of({}));
  const parent = Injector.create({ providers: [{ provide: ApiService, useValue: { post } }] });
  // Each area has its own child injector, and so its own config and service, but both find
  // `ApiService` in the parent. One `post` mock therefore records the calls of both.
  const areas = [TenantAgreementApiConfig, OwnerConfig].map((config) =>
    Injector.create({ parent, providers: provideAgreementSignature(config) }),
  );
  const body = { initials: 'AL', is_draw: false, confirm_name: 'Ann Lee' };
  // Signed one after the other, since the expectation below compares the calls in order.
  for (const area of areas) await area.get(AgreementSignatureService).sign(body);
  expect(post.mock.calls).toEqual([
    ['/tenant/settings/signature', body],
    ['/owner/signature', body],
  ]);
});

@Component({
  selector: 'signing-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ESignatureMainComponent, ReactiveFormsModule],
  template: '<e-signature-main [formControl]="signature()" />',
})
class SigningPageComponent {
  /**
   * An input, so that a test can pass in its own control and keep a reference to it.
   */
  readonly signature = input(new FormControl<SignatureValue | null>(null));
}

/**
 * Vitest moves `vi.mock` above the imports, where an ordinary constant would not be initialised
 * yet. `vi.hoisted` makes the class available that early.
 */
const pad = vi.hoisted(
  () =>
    class {
      addEventListener(): void {}
      clear(): void {}
      off(): void {}
    },
);
vi.mock('signature_pad', () => ({ default: pad }));

/** The test's browser has no canvas, and loads no pictures. */
function drawNothing(load: () => Promise<void> = async () => undefined): void {
  // Holds just these two methods; any other call on the context would throw.
  const canvas = { scale: () => undefined, drawImage: () => undefined };
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(canvas as never);
  // Whatever is on the canvas, its export is `DRAWN`, which is the value the tests look for.
  vi.spyOn(HTMLCanvasElement.prototype, 'toDataURL').mockReturnValue(DRAWN);
  // Assigned, not spied on, so restoring mocks does not undo it. It stays until the next call of
  // `drawNothing`.
  HTMLImageElement.prototype.decode = load;
}

async function openPage(stored: SignatureValue | null = null, load?: () => Promise<void>) {
  drawNothing(load);
  const signature = new FormControl(stored);
  return { screen: await openScreen(SigningPageComponent, { inputs: { signature } }), signature };
}

it('reports the name only while one types, and keeps it for the way back', async () => {
  const { screen, signature } = await openPage();
  await (await screen.get(InputHarness.with({ label: 'Initials' }))).setValue('AL');
  await (await screen.get(InputHarness.with({ label: 'Full name' }))).setValue('Ann Lee');
  const typed = { initials: 'AL', is_draw: false, confirm_name: 'Ann Lee' };
  expect(signature.value).toEqual(typed);
  await screen.click('Draw signature');
  // The typed name leaves the value as soon as drawing is chosen, and `dataUrl` is null until
  // something is drawn. Switching back has to restore "Ann Lee" without typing it again.
  expect(signature.value).toEqual({ initials: 'AL', is_draw: true, dataUrl: null });
  await screen.click('Type signature');
  expect(signature.value).toEqual(typed);
});

it.each([
  ['takes over the picture of a stored signature', async () => undefined, DRAWN],
  ['keeps a stored signature whose picture can not be loaded', () => Promise.reject(new Error('refused')), STORED],
])('%s, and nobody has changed anything', async (_what, load, dataUrl) => {
  const { screen, signature } = await openPage({ initials: 'AL', is_draw: true, dataUrl: STORED }, load);
  // The picture is decoded asynchronously, so the value is polled. A resolved load ends with
  // `DRAWN`, a rejected one with `STORED`.
  await vi.waitFor(() => expect(signature.value).toEqual({ initials: 'AL', is_draw: true, dataUrl }));
  // Swapping the stored address for the exported picture is the component's doing and must not
  // count as an edit. Clearing, below, is the user's and does.
  expect(signature.dirty).toBe(false);
  await screen.click('Clear');
  expect([signature.value?.dataUrl, signature.dirty]).toEqual([null, true]);
  expect(document.querySelector('.pad.has-error')).not.toBeNull();
});

it('keeps the dialog open, with what was signed, until the host has accepted it', async () => {
  drawNothing();
  // Each POST takes the next answer off this list: the first save is refused with 422, the second
  // accepted.
  const answers = [refusal(422, { errors: { confirm_name: ['Use your legal name.'] } }), { signature: { id: 1 }, initials: { id: 2 } }];
  const POST = `POST ${SignatureSettingsApiConfig.SIGNATURE}` as const;
  const screen = await openScreen(ESignatureTermsComponent, { answers: { [POST]: () => answers.shift() } });
  // Not awaited yet: the promise settles only after the second save, so waiting here would block
  // the test.
  const added = TestBed.inject(LeaseActionService).addESignature();
  await vi.waitFor(async () => expect(await screen.all(InputHarness)).toHaveLength(2));
  await (await screen.get(InputHarness.with({ label: 'Initials' }))).setValue('AL');
  const name = await screen.get(InputHarness.with({ label: 'Full name' }));
  await name.setValue('Annie');
  await screen.click('Save');
  // The refusal names `confirm_name`, so its message has to appear at that input, with the typed
  // text still in it.
  expect([await name.value(), await name.errorText()]).toEqual(['Annie', 'Use your legal name.']);
  await name.setValue('Ann Lee');
  await screen.click('Save');
  expect(await added).toEqual({ signature: { id: 1 }, initials: { id: 2 } });
});

it('asks staff who are signed in as somebody for no signature', async () => {
  const screen = await openScreen(ESignatureTermsComponent, {});
  TestBed.inject(Store).dispatch(new SetAuthData({ is_admin_session: true }));
  expect(await TestBed.inject(ESignatureActionService).openESignatureModal(undefined, '')).toBeUndefined();
  expect(await screen.all(InputHarness)).toEqual([]);
});

it('knows of a signature whose dialog was closed before the host had answered', async () => {
  const stored = { signature: { id: 1 }, initials: { id: 2 } };
  await openScreen(ESignatureTermsComponent, { answers: { [`POST ${SignatureSettingsApiConfig.SIGNATURE}`]: stored } });
  // Plays a dialog that starts the save and closes with no result while the request is still
  // running. `addESignature` can then get the stored answer only from the save itself, not from
  // what the dialog returns.
  vi.spyOn(TestBed.inject(ESignatureActionService), 'openESignatureModal').mockImplementation(async (_drawing, _text, save) => {
    void save!({ initials: 'AL', is_draw: false, confirm_name: 'Ann Lee' });
    return undefined;
  });
  expect(await TestBed.inject(LeaseActionService).addESignature()).toEqual(stored);
});
