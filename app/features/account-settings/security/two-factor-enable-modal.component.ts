/*
 * Takes the user through enabling two-step authentication. On creation it requests a key and draws
 * it as a QR code, then it sends the entered code for checking, and at last it keeps the backup
 * codes file and marks the user as enabled in the store. The signals `key`, `hasFailed` and `file`
 * hold how far this has come. `showCodes` relies on a successful answer from `verify`, since it
 * patches the user without asking the server again.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PatchUser } from '@app/core/user/user.state';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { PlaceholderComponent } from '@app/ui/display/placeholders/placeholder.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { Store } from '@ngxs/store';
import { type BackupCodes, TwoFactorApi, type TwoFactorKey } from '../api/two-factor.api';
import { UnlinkingNoteComponent } from '../shared/unlinking-note.component';
import { TwoFactorBackupCodesComponent } from './two-factor-backup-codes.component';

/** The key goes to the phone, its first code comes back, and the codes for whoever loses the phone follow. */
@Component({
  selector: 'two-factor-enable-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    FailurePlaceholderComponent,
    ModalModule,
    PicklineFormsModule,
    PlaceholderComponent,
    TwoFactorBackupCodesComponent,
    UnlinkingNoteComponent,
  ],
  templateUrl: './two-factor-enable-modal.component.html',
  styles: `
    ol {
      display: grid;
      gap: var(--space-4);
      margin: 0;
      padding-left: var(--space-5);
    }

    img {
      display: block;
      width: 200px;
      height: 200px;
      margin: var(--space-3) auto;
      image-rendering: pixelated;
    }

    pickline-input {
      margin-top: var(--space-3);
    }

    code {
      display: block;
      color: var(--ink);
      font-size: var(--text-base);
      letter-spacing: 0.05em;
      overflow-wrap: anywhere;
    }
  `,
})
export class TwoFactorEnableModalComponent extends ModalBase<undefined> {
  private readonly api = inject(TwoFactorApi);
  private readonly store = inject(Store);

  protected readonly form = new FormGroup({ code: new FormControl('', Validators.required) });
  protected readonly key = signal<(TwoFactorKey & { picture: string; groups: string }) | undefined>(undefined);
  protected readonly hasFailed = signal(false);
  protected readonly file = signal<BackupCodes['backup_codes_file'] | undefined>(undefined);

  constructor() {
    super();
    // The promise can be dropped because `load` catches its own failures and turns them into
    // `hasFailed`.
    void this.load();
  }

  protected async load(): Promise<void> {
    // Clears an earlier failure, so that `load` can be run again.
    this.hasFailed.set(false);
    try {
      // The request and the import of the library run side by side. If either fails, `key` isn't
      // set and the failure is shown.
      const [key, { default: qrcode }] = await Promise.all([this.api.enable(), import('qrcode-generator')]);
      // Type 0 lets the library pick the smallest size that holds the data, and `M` is the error
      // correction level. Data has to be added before `make`, and `make` has to run before the
      // picture is drawn.
      const code = qrcode(0, 'M');
      code.addData(key.otpauth_url);
      code.make();
      // Groups the secret by fours for typing it in: `ABCDEFGHIJ` becomes `ABCD EFGH IJ`. The
      // lookahead wants another character after the group, so `ABCDEFGH` becomes `ABCD EFGH` with
      // no space at the end.
      this.key.set({ ...key, picture: code.createDataURL(4, 8), groups: key.secret.replace(/.{4}(?=.)/g, '$& ') });
    } catch {
      this.hasFailed.set(true);
    }
  }

  /**
   * An arrow function, so it keeps `this` when it is handed on as a value.
   */
  protected readonly verify = (entered: object): Promise<BackupCodes> => this.api.verify(entered);

  protected showCodes({ backup_codes_file }: BackupCodes): void {
    this.file.set(backup_codes_file);
    // `TwoFactorActionService.enableModal` reads this flag after the modal has closed; without the
    // patch it would report that nothing was enabled.
    this.store.dispatch(new PatchUser({ two_factor: { google2fa_enabled: true } }));
  }
}
