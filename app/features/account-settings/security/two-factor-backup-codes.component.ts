/*
 * Tells the user to keep the backup codes and links to the file that holds them, in a new tab. It
 * only draws what the input gives; getting the file is the parent's work.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';

/** The codes are never shown, only given as a file. */
@Component({
  selector: 'two-factor-backup-codes',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective],
  template: `
    <p i18n>
      Save these emergency back-up codes and store them somewhere safe. You can use these code to bypass two-step authentication and sign
      in.
    </p>
    <a btn-default data-test="download-link" i18n icon="ri-download-2-line" rel="noopener" target="_blank" [href]="file().file_url">
      Download backup codes
    </a>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class TwoFactorBackupCodesComponent {
  /**
   * The link reads `file_url` at the first render, so a parent needs the file before it shows this
   * component.
   */
  readonly file = input.required<{ file_url: string }>();
}
