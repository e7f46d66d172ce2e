/*
 * Shows one recipient with a switch for sharing a copy, and an icon whose tooltip says how the
 * copy travels. Icon and tooltip follow from the same computed connection state, and the switch
 * writes to a control that the host passes in. A missing email address doesn't block the switch
 * here; the tooltip just tells that one is needed.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { FormControl } from '@angular/forms';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ImageUrlPipe } from '@app/ui/services/media/image-url.pipe';
import type { TaxFormRecipient } from '../api/tax-form';

/** Whether somebody gets a copy, and on which way. */
@Component({
  selector: 'tax-form-wizard-email-share',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ImageUrlPipe, PicklineFormsModule, TooltipDirective],
  template: `
    <img
      alt="Status"
      height="24"
      i18n-alt
      tabindex="0"
      width="24"
      [src]="'shared/icons/icon-connections/icon-connections-' + (isConnected() ? 'connected' : 'pending') + '.svg' | imageUrl"
      [tooltip]="way()"
    />
    <span data-test="recipient-full-name">{{ item().name }}</span>
    <pickline-switch data-test="share" i18n [formControl]="control()"
      >Share<span class="visually-hidden"> {{ item().name }}</span></pickline-switch
    >
  `,
  styles: `
    :host {
      display: flex;
      gap: var(--space-3);
      align-items: center;
    }

    pickline-switch {
      display: flex;
      margin: 0;
    }

    [data-test='recipient-full-name'] {
      flex: 1;
      min-width: 0;
      color: var(--ink);
      font-weight: 620;
      overflow-wrap: anywhere;
    }
  `,
})
export class TaxFormWizardEmailShareComponent {
  readonly item = input.required<TaxFormRecipient>();
  readonly control = input.required<FormControl<boolean>>();

  /**
   * A status other than Accepted, or none, shows the pending icon.
   */
  protected readonly isConnected = computed(() => this.item().status === ContactStatus.Accepted);
  /**
   * The connection is asked first, so a connected recipient gets the text about Messenger even
   * without an email address.
   */
  protected readonly way = computed(() => {
    if (this.isConnected())
      return $localize`You are connected. Recipient will receive email with digital copy of 1099 as well as it will be copied to Messenger.`;
    // An empty address is treated like a missing one.
    return this.item().email
      ? $localize`Recipient will receive email with digital copy of 1099.`
      : $localize`Email address is required to send digital copy of 1099.`;
  });
}
