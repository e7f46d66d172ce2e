import '@fontsource/caveat';
import { ChangeDetectionStrategy, Component, computed, inject, input, signal } from '@angular/core';
import type { StoredFile } from '@app/core/model/stored-file';
import { KitControlBase, provideControl } from '@app/ui/forms/controls/kit-control-base';
import type { SignatureValue } from '../../template/api/signature';
import { ESignatureActionService } from '../api/e-signature-action.service';
import { ESignatureConsentText } from '../api/e-signature-consent-text';

/** The place for a signature in a form: a press opens the dialog in which one signs. */
@Component({
  selector: 'e-signature-button',
  changeDetection: ChangeDetectionStrategy.OnPush,
  templateUrl: './e-signature-button.component.html',
  styleUrl: './e-signature-button.component.css',
  providers: provideControl(() => ESignatureButtonComponent),
})
export class ESignatureButtonComponent extends KitControlBase<SignatureValue> {
  /** The stored signature, shown until there is a new one. */
  readonly file = input<Pick<StoredFile, 'file_url'> | null>();
  /** Stores a new one at once. The dialog stays open until that has worked. */
  readonly save = input<(signature: SignatureValue) => Promise<unknown>>();

  private readonly eSignatureActionService = inject(ESignatureActionService);
  private readonly given = signal<SignatureValue | null>(null);
  protected readonly value = computed<SignatureValue | null>(() => {
    const file = this.file();
    return this.given() ?? (file ? { initials: '', is_draw: true, dataUrl: file.file_url } : null);
  });

  override writeValue(value: SignatureValue | null): void {
    this.given.set(value);
  }

  protected async sign(): Promise<void> {
    const signature = await this.eSignatureActionService.openESignatureModal(this.value() ?? undefined, ESignatureConsentText, this.save());
    this.onTouched();
    if (!signature) return;
    this.given.set(signature);
    this.onChange(signature);
  }
}
