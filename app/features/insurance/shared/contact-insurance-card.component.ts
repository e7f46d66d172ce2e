/*
 * Shows a noted policy with its facts and files and, where it may be edited, a menu. What is shown
 * is computed from the `insurance` input. The actions of the menu go to the action service, and
 * `changed` is emitted when one was carried out. The card doesn't alter its input, so new data has
 * to come from the parent.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { safeAddress } from '@app/core/http/safe-address';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { FilesComponent } from '@app/ui/files/list/files.component';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { Currency } from '@app/ui/services/currency/currency.options';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import type { ContactInsurance } from '../api/contact-insurance';
import { ContactInsuranceActionService } from './contact-insurance-action.service';

/** One policy of a tenant, as the landlord sees it. */
@Component({
  selector: 'contact-insurance-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, FactsComponent, FilesComponent, MenuBtnIconDirective],
  template: `
    <header>
      <h3>{{ title() }}</h3>
      @if (insurance().meta.can_edit) {
        <action-menu [actions]="actions()"><button menuBtnIcon size="sm" type="button"></button></action-menu>
      }
    </header>
    <facts [facts]="facts()" />
    @if (insurance().files.length) {
      <files [files]="insurance().files" />
    }
  `,
  styles: `
    :host {
      display: block;
      padding: var(--space-4);
      border: 1px solid var(--line);
      border-radius: var(--radius);
    }

    :host:not(:first-of-type) {
      margin-top: var(--space-3);
    }

    header {
      display: flex;
      gap: var(--space-3);
      align-items: center;
      justify-content: space-between;
      margin-bottom: var(--space-3);
    }

    h3 {
      font-size: var(--text-md);
    }
  `,
})
export class ContactInsuranceCardComponent {
  readonly insurance = input.required<ContactInsurance>();
  /**
   * Carries no value: a listener learns that something happened, but not whether the policy was
   * updated or deleted.
   */
  readonly changed = output();

  private readonly actionService = inject(ContactInsuranceActionService);
  private readonly currencyService = inject(CurrencyService);
  private readonly dateFormatService = inject(DateFormatService);

  /**
   * The general title is for a name that is null or undefined; an empty string would be kept.
   */
  protected readonly title = computed(() => this.insurance().company_name ?? $localize`Renters insurance`);
  /**
   * Two conditions apply. `meta.can_edit` decides in the template whether there is a menu at all,
   * while `right` names the permission that goes with each action.
   */
  protected readonly actions = computed((): Action[] => {
    const right = { section: PermissionSection.Leases, action: PermissionAction.Edit };
    // Waits for the outcome and emits only if it is truthy. An update that gives undefined or a
    // deletion that gives false stays silent, and so does a promise that is rejected.
    const tell = async (happened: Promise<unknown>) => {
      if (await happened) this.changed.emit();
    };
    // The policy is read when an action runs, so the dialog gets the one that is current then.
    return [
      editAction({ run: () => tell(this.actionService.update(this.insurance())), right }),
      deleteAction({ run: () => tell(this.actionService.delete(this.insurance().id)), right }),
    ];
  });
  /**
   * Lists the facts in the order in which they are shown. Entries are built even when their value
   * is missing, and `isShown` then hides them, so the values have to cope with missing data.
   */
  protected readonly facts = computed((): Fact[] => {
    const { policy_number, effective_date, expiration_date, company_website, details, meta } = this.insurance();
    // A null date is passed through and not formatted.
    const day = (date: string | null) => date && this.dateFormatService.format(date, 'date');
    // The insurer works in the USA alone.
    const money = (amount?: number) => (amount === undefined ? null : this.currencyService.getAmount(amount, Currency.USA));
    // Its amounts may be missing. `money` then gives null, so that undefined is never formatted as
    // an amount.
    const { assurant } = meta;
    // The number and the dates have no `isShown`, as they don't depend on what else is known. The
    // website is shown as it was entered, while its link is what `safeAddress` makes of it. The
    // three amounts depend on `assurant` as a whole, not on each amount.
    return [
      { label: $localize`Policy number`, value: policy_number },
      { label: $localize`Effective date`, value: day(effective_date) },
      { label: $localize`Expiration date`, value: day(expiration_date) },
      { label: $localize`Website`, value: company_website, href: safeAddress(company_website), isShown: !!company_website },
      { label: $localize`Details`, value: details, isShown: !!details },
      { label: $localize`Personal property`, value: money(assurant?.coverage_personal_property), isShown: !!assurant, isStrong: true },
      { label: $localize`Liability`, value: money(assurant?.coverage_liability), isShown: !!assurant, isStrong: true },
      { label: $localize`Deductible`, value: money(assurant?.deductible), isShown: !!assurant, isStrong: true },
    ];
  });
}
