/*
 * Shows a recipient with what is still missing for a form, and lets the user complete them or
 * leave them out. The card changes nothing itself: it emits `toggled` or the edited recipient, and
 * the parent passes both on to its form, from where the new inputs come back. Being left out goes
 * before missing data, as somebody without a form needs no number.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { type TaxFormRecipient, hasTaxAddress, hasTaxNumber } from '../api/tax-form';
import { taxIdentityTypeI18n } from '../api/tax-form-labels';
import { TaxFormActionService } from '../tax-form-action.service';
import { TaxFormPersonComponent } from './tax-form-person.component';

/** Whom the tax office has to find: what is missing for that is said here. */
@Component({
  selector: 'tax-form-recipient-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, LinkDirective, TaxFormPersonComponent],
  template: `
    <tax-form-person [item]="recipient()">
      @if (isLeftOut()) {
        <span about data-test="left-out" i18n>Gets no form</span>
      } @else if (missing()) {
        <span about class="missing" data-test="missing"><ng-container i18n>Missing</ng-container>: {{ missing() }}</span>
      }
      <button data-test="leave-out" link size="sm" type="button" [attr.aria-label]="toggleLabel()" (click)="toggled.emit()">
        @if (isLeftOut()) {
          <ng-container i18n>Include</ng-container>
        } @else {
          <ng-container i18n>Leave out</ng-container>
        }
      </button>
      <button
        btn-icon
        color="neutral"
        data-test="edit"
        i18n-title
        icon="ri-edit-line"
        title="Edit"
        transparent
        type="button"
        [aria-label]="editLabel()"
        [disabled]="isLeftOut()"
        (click)="edit()"
      ></button>
    </tax-form-person>
  `,
  styles: `
    span {
      color: var(--muted);
      font-size: var(--text-sm);
    }

    .missing {
      color: var(--danger);
    }
  `,
})
export class TaxFormRecipientCardComponent {
  readonly recipient = input.required<TaxFormRecipient>();
  /**
   * Also disables the edit button, so a recipient has to be included again before they can be
   * completed.
   */
  readonly isLeftOut = input(false);
  readonly recipientChange = output<TaxFormRecipient>();
  readonly toggled = output();

  private readonly taxFormActionService = inject(TaxFormActionService);
  /**
   * Without number and address this gives "SSN/EIN, Address", with just the address lacking
   * "Address". Each check yields `false` when all is there, and `filter` drops that. With nothing
   * missing the text is empty, which the template takes as a no.
   */
  protected readonly missing = computed(() => {
    const recipient = this.recipient();
    const numbers = Object.values(taxIdentityTypeI18n).join('/');
    return [!hasTaxNumber(recipient) && numbers, !hasTaxAddress(recipient) && $localize`Address`].filter(Boolean).join(', ');
  });
  /**
   * The visible text of the button is the same on all cards, so the label says whom it concerns.
   * It has to turn along with that text.
   */
  protected readonly toggleLabel = computed(() => {
    const { name } = this.recipient();
    return this.isLeftOut() ? $localize`Include ${name}:name:` : $localize`Leave out ${name}:name:`;
  });

  protected readonly editLabel = computed(() => $localize`Edit ${this.recipient().name}:name:`);

  protected async edit(): Promise<void> {
    const changed = await this.taxFormActionService.openRecipientEdit(this.recipient());
    // Without a result from the modal nothing is emitted, and the recipient stays as they were.
    if (changed) this.recipientChange.emit(changed);
  }
}
