/*
 * Shows time zone, currency or country, and formats as one line of settings, and opens a dialog to
 * change them. The user signal feeds `values`, and `summary` joins the same texts, so the closed
 * line and the opened list can't disagree. Nothing is edited here: `change` hands over to the
 * dialog, and the line follows the user signal afterwards.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { AccountSettingsLineComponent } from '@app/features/settings/shared/account-settings-line.component';
import { CountryOptions } from '@app/ui/forms/address/country.options';
import { timeZoneOptions } from '@app/ui/forms/autocomplete/time-zone.options';
import { ModalService } from '@app/ui/modal/modal.service';
import { CurrencyOptions } from '@app/ui/services/currency/currency.options';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { measurementI18n } from './additional-labels';
import { profileSectionsOf } from './profile-sections';

/** How times, amounts and sizes are written. */
@Component({
  selector: 'account-settings-additional',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountSettingsLineComponent],
  template: `
    <account-settings-line
      i18n-label
      icon="ri-equalizer-line"
      label="Additional settings"
      test="edit-additional"
      [description]="summary()"
      (openSettingsClick)="change()"
    >
      <dl>
        @for (value of values(); track value.label) {
          <dt>{{ value.label }}</dt>
          <dd>{{ value.text }}</dd>
        }
      </dl>
    </account-settings-line>
  `,
  styles: `
    dl {
      display: grid;
      grid-template-columns: auto 1fr;
      gap: 2px var(--space-4);
      margin: 0;
    }

    dt {
      color: var(--muted);
    }

    dd {
      margin: 0;
      color: var(--ink);
      font-weight: 560;
    }
  `,
})
export class AccountSettingsAdditionalComponent {
  private readonly dateFormat = inject(DateFormatService);
  private readonly modalService = inject(ModalService);
  private readonly user = inject(UserService).user;
  private readonly zones = timeZoneOptions();

  /**
   * The role picks the middle row: a landlord gets currency, a tenant gets country, and a role
   * without `additional` gets neither. The labels also serve as the `track` key in the template,
   * so two rows must not share one.
   */
  protected readonly values = computed(() => {
    // An absent measurement counts as feet, which is labelled Imperial.
    const { time_zone, currency, country, measurement = 'feet' } = this.user();
    const { additional } = profileSectionsOf(this.user());
    const now = this.dateFormat.today();
    // Formats are shown by example, with today's date written out, rather than by the name of the
    // format.
    const formats = [this.dateFormat.format(now, 'datetime:slash'), measurementI18n[measurement]].join(', ');
    // A zone named "(UTC-05:00) Eastern - New York, Detroit" comes out as "Eastern - New York":
    // the first word goes because " - " follows later, then the text is cut at the first comma.
    // Without that " - " the first word stays.
    return [
      { label: $localize`Time zone`, text: shortName(nameOf(this.zones, time_zone)) },
      ...(additional === 'currency' ? [{ label: $localize`Currency`, text: nameOf(CurrencyOptions, currency) }] : []),
      ...(additional === 'country' ? [{ label: $localize`Country`, text: nameOf(CountryOptions, country) }] : []),
      { label: $localize`Formats`, text: formats },
    ];
  });
  protected readonly summary = computed(() =>
    this.values()
      .map(({ text }) => text)
      .join(', '),
  );

  /**
   * The dialog is imported on click, which keeps its code out of the page's first load. Its answer
   * is dropped, since the rows are computed from the user.
   */
  protected change(): void {
    const modal = import('../dialogs/account-additional-settings-modal.component').then(
      (file) => file.AccountAdditionalSettingsModalComponent,
    );
    void this.modalService.ask(modal, undefined);
  }
}

/** Without the offset, and with its first city alone. */
const shortName = (zone: string): string => zone.replace(/^\S+ (?=.* - )/, '').split(',')[0]!;

/**
 * Falls back in two steps: a key that no option has is shown as it is, and a missing key gives an
 * empty text. The comparison is strict, so a key of another type than the option's doesn't match.
 */
const nameOf = (options: readonly { key: unknown; value: string }[], key: string | null | undefined): string =>
  options.find((option) => option.key === key)?.value ?? key ?? '';
