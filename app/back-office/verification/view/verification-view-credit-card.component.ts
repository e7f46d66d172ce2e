/*
 * Shows the holder, number and address of a card, and below them the results of the bank's checks.
 * Both parts are computed from the one card input, and both leave out what belongs to the address
 * when none was given. The results are turned into icons by a shared table of options.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';
import { EStatusComponent } from '@app/ui/display/status/e-status.component';
import { FactsComponent } from '@app/ui/patterns/view/facts.component';
import type { CardCheck, VerificationCard } from '../api/staff-verification';
import { VerificationRowComponent } from './verification-row.component';

/**
 * Declared as const, which keeps the colour and icon names as literal types instead of plain
 * strings.
 */
const passed = { text: $localize`Passed`, color: 'primary', icon: 'ri-check-line' } as const;
const failed = { text: $localize`Failed`, color: 'danger', icon: 'ri-close-line' } as const;

/** What the bank says of a card, and of the address that was given with it. */
@Component({
  selector: 'verification-view-credit-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [EStatusComponent, FactsComponent, VerificationRowComponent],
  template: `
    <verification-row data-test="credit-card-section" heading="Credit card" i18n-heading icon="ri-bank-card-line">
      <facts [facts]="facts()" />
      @if (checks().length) {
        <ul>
          @for (check of checks(); track check.label) {
            <li>
              <span>{{ check.label }}</span>
              <e-status isIcon size="sm" [attr.data-test]="check.test" [options]="options" [status]="check.result" />
            </li>
          }
        </ul>
      }
    </verification-row>
  `,
  styles: `
    ul {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-2) var(--space-5);
      margin: 0;
      padding: 0;
      list-style: none;
    }

    li {
      display: flex;
      gap: var(--space-2);
      align-items: center;
    }
  `,
})
export class VerificationViewCreditCardComponent {
  readonly creditCard = input.required<VerificationCard>();

  /**
   * A check that was unavailable looks the same as one that failed.
   */
  protected readonly options: EStatusOptions<CardCheck> = { pass: passed, fail: failed, unavailable: failed };
  /**
   * An empty name counts as not provided, just like null. Empty parts of the address are dropped
   * before joining, so Austin with no street or state but the country US reads "Austin, US",
   * without stray commas.
   */
  protected readonly facts = computed(() => {
    const { address, card_brand, card_number, name } = this.creditCard();
    // Raises the first letter only: visa becomes Visa. An empty brand stays empty, as the pattern
    // finds nothing to replace.
    const brand = card_brand.replace(/^./, (letter) => letter.toUpperCase());
    // The empty object keeps this from throwing when the address is null; all five are then
    // undefined.
    const { city, country, state, street_address, zip } = address ?? {};
    return [
      { label: $localize`Cardholder`, value: name || $localize`Not provided`, test: 'card-holder' },
      { label: $localize`Credit card`, value: `${brand} ${card_number}`, test: 'card-number' },
      {
        label: $localize`Address`,
        value: [street_address, city, state, country].filter(Boolean).join(', '),
        isShown: !!address,
        test: 'credit-card-address',
      },
      { label: $localize`Zip code`, value: zip, isShown: !!address, test: 'zip' },
    ];
  });
  /** Those that were run. */
  protected readonly checks = computed(() => {
    // Without an address both of its checks become null and are filtered out, even if the bank
    // gave results. With an address, a street that passed, a zip of null and a CVC that failed,
    // two rows remain: address and CVC. An unavailable result is a text too, so it stays.
    const { address, checks } = this.creditCard();
    return [
      { label: $localize`Address check`, result: address && checks.street, test: 'address-check' },
      { label: $localize`Zip code check`, result: address && checks.zip, test: 'zip-check' },
      { label: $localize`CVC check`, result: checks.cvc, test: 'cvc-check' },
    ].filter(({ result }) => result);
  });
}
