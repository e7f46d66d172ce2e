/*
 * Draws a lead's phone number in one of four ways, by screen size and by whether there is a
 * number: the formatted number or a placeholder on wide screens, a call link or a disabled button
 * on phones.
 */
import { ChangeDetectionStrategy, Component, inject, input } from '@angular/core';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { PhoneComponent } from '@app/ui/forms/phone/phone.component';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import { MediaService } from '@app/ui/services/viewport/media.service';

/** On phones, a call is one tap away. */
@Component({
  selector: 'lead-phone',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, PhoneComponent, ViewholderPipe],
  template: `
    @if (!isMobile()) {
      @if (value(); as phone) {
        <phone [value]="phone" />
      } @else {
        {{ null | viewholder }}
      }
    } @else if (value()) {
      <a btn-icon color="primary" data-test="call" icon="ri-phone-line" i18n-title title="Call" [href]="'tel:+' + value()"></a>
    } @else {
      <button btn-icon color="neutral" disabled i18n-title icon="ri-phone-line" title="No phone number" type="button"></button>
    }
  `,
  styles: `
    [btn-icon] {
      border-radius: 50%;
      background: var(--wash);
      color: var(--word);
    }
  `,
})
export class LeadPhoneComponent {
  /**
   * Null must be passed explicitly, and an empty string is treated the same way. The link puts the
   * plus in front itself, so 15550100 becomes tel:+15550100.
   */
  readonly value = input.required<string | null>();

  protected readonly isMobile = inject(MediaService).isMobile;
}
