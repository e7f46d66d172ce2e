/*
 * Picks one of two wizards by asking canRequestProgramme about the current user.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { canRequestProgramme } from '../api/can-open-verification';
import { ProvettaVerificationWizardComponent } from '../provetta/wizard/provetta-verification-wizard.component';
import { VerificationWizardComponent } from './verification-wizard.component';

/** The wizard for this user. What changes about them meanwhile leaves it as it is. */
@Component({
  selector: 'verification-page',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ProvettaVerificationWizardComponent, VerificationWizardComponent],
  template: `
    @if (isWithProgramme) {
      <provetta-verification-wizard />
    } @else {
      <verification-wizard />
    }
  `,
})
export class VerificationPageComponent {
  /**
   * A plain value and not a computed one: the user is read once, at construction. Were it to
   * follow the signal, a change could destroy the wizard in use, with what was entered.
   */
  protected readonly isWithProgramme = canRequestProgramme(inject(UserService).user());
}
