import { ChangeDetectionStrategy, Component, Injector, input } from '@angular/core';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { ApiService } from '@app/core/http/api.service';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { of } from 'rxjs';
import type { SignatureValue } from '../template/api/signature';
import {
  AgreementApiConfig,
  AgreementSignatureService,
  TenantAgreementApiConfig,
  provideAgreementSignature,
} from './api/agreement-signature.service';
import { ESignatureMainComponent } from './shared/e-signature-main.component';
import { signatureValidator } from './shared/signature.validator';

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
  expect(signatureValidator(new FormControl(value as SignatureValue)) === null).toBe(isValid);
});

it('stores signatures where each area says', async () => {
  class OwnerConfig extends AgreementApiConfig {
    readonly SIGNATURE = '/owner/signature';
  }
  const post = vi.fn(() => of({}));
  const parent = Injector.create({ providers: [{ provide: ApiService, useValue: { post } }] });
  const areas = [TenantAgreementApiConfig, OwnerConfig].map((config) =>
    Injector.create({ parent, providers: provideAgreementSignature(config) }),
  );
  const body = { initials: 'AL', is_draw: false, confirm_name: 'Ann Lee' };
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
  readonly signature = input(new FormControl<SignatureValue | null>(null));
}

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
function openPage(stored: SignatureValue | null = null, load: () => Promise<void> = async () => undefined) {
  const canvas = { scale: () => undefined, drawImage: () => undefined };
  vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(canvas as never);
  vi.spyOn(HTMLCanvasElement.prototype, 'toDataURL').mockReturnValue(DRAWN);
  HTMLImageElement.prototype.decode = load;
  const signature = new FormControl(stored);
  return openScreen(SigningPageComponent, {
    inputs: { signature },
  }).then((screen) => ({ screen, signature }));
}

it('reports the name only while one types, and keeps it for the way back', async () => {
  const { screen, signature } = await openPage();
  await (await screen.get(InputHarness.with({ label: 'Initials' }))).setValue('AL');
  await (await screen.get(InputHarness.with({ label: 'Full name' }))).setValue('Ann Lee');
  const typed = { initials: 'AL', is_draw: false, confirm_name: 'Ann Lee' };
  expect(signature.value).toEqual(typed);
  await screen.click('Draw signature');
  expect(signature.value).toEqual({ initials: 'AL', is_draw: true, dataUrl: null });
  await screen.click('Type signature');
  expect(signature.value).toEqual(typed);
});

it.each([
  ['takes over the picture of a stored signature', async () => undefined, DRAWN],
  ['keeps a stored signature whose picture can not be loaded', () => Promise.reject(new Error('refused')), STORED],
])('%s, and nobody has changed anything', async (_what, load, dataUrl) => {
  const { screen, signature } = await openPage({ initials: 'AL', is_draw: true, dataUrl: STORED }, load);
  await vi.waitFor(() => expect(signature.value).toEqual({ initials: 'AL', is_draw: true, dataUrl }));
  expect(signature.dirty).toBe(false);
  await screen.click('Clear');
  expect([signature.value?.dataUrl, signature.dirty]).toEqual([null, true]);
  expect(document.querySelector('.pad.has-error')).not.toBeNull();
});
