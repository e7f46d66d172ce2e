/*
 * Shows a phone number and an email address in one line that wraps when space is short. Each part
 * appears if its value is set, and the separator needs both, so a single value stands without a
 * line beside it.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { EmailComponent } from '../../forms/choices/email.component';
import { PhoneComponent } from '../../forms/phone/phone.component';

/** How to reach somebody. */
@Component({
  selector: 'e-contact-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EmailComponent, PhoneComponent],
  host: { class: 'e-contact-info' },
  template: `
    @if (phone(); as phone) {
      <phone data-test="user-phone" link-contact [value]="phone" />
    }
    @if (phone() && email()) {
      <span class="separator"></span>
    }
    @if (email(); as email) {
      <email data-test="user-email" link-contact [value]="email" />
    }
  `,
  styles: `
    :host {
      display: inline-flex;
      flex-wrap: wrap;
      gap: 2px var(--space-2);
      align-items: center;
    }

    .separator {
      height: 1em;
      border-left: 1px solid var(--line-strong);
    }
  `,
})
export class EContactInfoComponent {
  /**
   * Null, undefined and an empty text all count as absent, because the template tests for a truthy
   * value.
   */
  readonly email = input<string | null>();
  readonly phone = input<string | null>();
}
