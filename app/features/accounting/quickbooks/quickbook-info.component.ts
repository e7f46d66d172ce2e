/*
 * Lists what is known of the connected company and offers to deactivate the connection. The rows
 * are computed from the quickbook input and can't be edited here; their hints send the user to
 * QuickBooks Online instead. Deactivating goes through the action service, which asks first, and
 * success is only reported through an output: the input stays as it was until the parent passes a
 * new state.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { Country } from '@app/core/model/country';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { SupportSiteUrlDirective } from '@app/ui/display/external-link/support-site-url.directive';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { InfoIconDirective } from '@app/ui/display/status/info-icon.directive';
import { MarkDirective } from '@app/ui/display/status/mark.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { type Action, ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import { ViewholderPipe } from '@app/ui/services/text/viewholder.pipe';
import { AccountingSettingsFaqUrlConfig } from '../settings/api/accounting-settings-faq-url-config';
import type { QuickbookConnection } from './api/quickbook';
import { quickbookClassI18n, quickbookLocationI18n } from './api/quickbook-labels';
import { QuickbookActionService, quickbookRight } from './quickbook-action.service';

/**
 * Translated once, when the module loads, and shared by the rows that show a switch.
 */
const [on, off] = [$localize`On`, $localize`Off`];

/** The company that is connected, with what is set there and matters here. */
@Component({
  selector: 'quickbook-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    InfoIconDirective,
    LinkDirective,
    MarkDirective,
    MenuBtnIconDirective,
    SettingsModule,
    SupportSiteUrlDirective,
    TooltipDirective,
    ViewholderPipe,
  ],
  templateUrl: './quickbook-info.component.html',
  styleUrl: './quickbook-info.component.css',
})
export class QuickbookInfoComponent {
  readonly quickbook = input.required<QuickbookConnection>();
  readonly hasSyncProblem = input(false);
  readonly deactivated = output();

  private readonly quickbookActionService = inject(QuickbookActionService);

  protected readonly company = window.company.title;
  protected readonly faq = AccountingSettingsFaqUrlConfig.QUICKBOOKS;
  /**
   * The menu is a plain array and not computed, as nothing in it depends on the input.
   */
  protected readonly actions: Action[] = [
    {
      label: $localize`Deactivate`,
      icon: 'ri-shut-down-line',
      type: 'deactivate',
      isDanger: true,
      right: quickbookRight,
      // The arrow function keeps `this`, which the method needs to reach the service and the
      // output.
      run: () => this.deactivate(),
    },
  ];

  /**
   * Computed anew with each quickbook value. The rows keep their number and order; a company
   * without a name or an email gives a row with an empty value, not a shorter list.
   */
  protected readonly rows = computed(() => {
    const { company, categories } = this.quickbook();
    const { assign_class, location_label, track_classes, track_locations } = categories;
    // The label chosen for locations is used for companies in the USA only. With tracking on and
    // the label `store`, a company there reads "Store" and one elsewhere reads "On". With tracking
    // off, both read "Off", whatever the label.
    const isInUSA = company.Country === Country.USA;
    const there = $localize`You can change this in QuickBooks Online.`;
    // Class and location treat a missing detail differently. Tracked classes without an
    // assign_class read "Off", since there is no kind to name, while tracked locations without a
    // label still read "On". AllowedDeposit drives two fields of its row: when false, the value is
    // "Off" and a note says what to do about it.
    return [
      {
        key: 'direction',
        label: $localize`Direction`,
        value: $localize`To QuickBooks Online`,
        hint: $localize`What you change there doesn't come back.`,
      },
      { key: 'name', label: $localize`Company`, value: company.CompanyName },
      { key: 'email', label: $localize`Email`, value: company.Email?.Address },
      {
        key: 'currency',
        label: $localize`Home currency`,
        value: company.Currency,
        note: $localize`Invoices in other currencies are left out.`,
      },
      {
        key: 'automatic-update',
        label: $localize`Automatic update`,
        value: company.AllowedDeposit ? on : off,
        hint: there,
        note: company.AllowedDeposit ? null : $localize`Your company takes no deposits. Allow them in QuickBooks Online to synchronize.`,
      },
      {
        key: 'class',
        label: $localize`Assigned class`,
        value: track_classes && assign_class ? quickbookClassI18n[assign_class] : off,
        hint: there,
      },
      {
        key: 'location',
        label: $localize`Location`,
        value: !track_locations ? off : isInUSA && location_label ? quickbookLocationI18n[location_label] : on,
        hint: there,
      },
    ];
  });

  private async deactivate(): Promise<void> {
    // The event goes out only after a true result. If the service answers false, the parent hears
    // nothing and the company stays on screen.
    if (await this.quickbookActionService.deactivate()) this.deactivated.emit();
  }
}
