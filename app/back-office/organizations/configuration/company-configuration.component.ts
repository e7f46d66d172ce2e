/*
 * Shows the configuration page of one organization, with the organization and the open tab both
 * read from the route. RecordPage loads the organization and its configuration together, and the
 * template takes both from page.record(). The open tab decides which blocks and lists are drawn,
 * with a component of its own for media. Each of these children saves by itself and emits saved,
 * upon which the page reloads and hands the new configuration to all of them. Keys that have no
 * place in a tab are gathered into one more block, whose tab is listed just while there are such
 * keys.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import type { Model } from '@app/core/http/api-record';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import { BreadcrumbService } from '@app/core/router/breadcrumb.service';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { routeParamSignal } from '@app/ui/forms/model/route-param-signal';
import { HeaderPageComponent, HeaderPageLeftDirective, HeaderPageTitleComponent } from '@app/ui/lists/header/header-page';
import { BackBtnComponent } from '@app/ui/page-view/back-btn.component';
import { RecordFailureComponent } from '@app/ui/patterns/record/record-failure.component';
import { RecordPage } from '@app/ui/patterns/record/record-page';
import { TabLinkDirective } from '@app/ui/tabs/tab-actions';
import { TabsComponent } from '@app/ui/tabs/tabs.component';
import { filter, forkJoin, map, take } from 'rxjs';
import {
  CompanyConfigurationRoute,
  CompanyConfigurationTab,
  type CompanyRecord,
  type ConfigurationMap,
} from '../api/company-configuration';
import { type CompanyBlock, type CompanyField, companyBlocks, companyElements, companyFields } from '../api/company-fields';
import { CompanyApi } from '../api/company.api';
import { CompanyConfigurationBlockComponent } from './company-configuration-block.component';
import { CompanyElementsComponent } from './company-elements.component';
import { CompanyMediaComponent } from './company-media.component';

const { Auth, General, Listings, Media, Mobile, Other, Partners, PushNotification, Stripe } = CompanyConfigurationTab;

/**
 * Typed by the tab, so a tab that is added without a name here doesn't compile.
 */
const names: Record<CompanyConfigurationTab, string> = {
  [General]: $localize`General`,
  [Auth]: $localize`Auth`,
  [Mobile]: $localize`Mobile`,
  [Partners]: $localize`Partners`,
  [Stripe]: $localize`Stripe`,
  [Media]: $localize`Media`,
  [Listings]: $localize`Listings`,
  [PushNotification]: $localize`Push notifications`,
  [Other]: $localize`Other`,
};

/**
 * Both halves of one load, kept in one record so that the template can't meet an organization
 * without its configuration.
 */
interface Configured {
  organization: Model<CompanyRecord>;
  config: ConfigurationMap;
}

/** All that staff set for one organization, tab by tab. */
@Component({
  selector: 'company-configuration',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BackBtnComponent,
    BadgeComponent,
    CompanyConfigurationBlockComponent,
    CompanyElementsComponent,
    CompanyMediaComponent,
    HeaderPageComponent,
    HeaderPageLeftDirective,
    HeaderPageTitleComponent,
    RecordFailureComponent,
    RouterLinkDirective,
    TabLinkDirective,
    TabsComponent,
  ],
  template: `
    <header-page>
      <header-page-left>
        <a pageViewBackBtn data-test="back-btn" [routerLink]="listLink"></a>
        <header-page-title>{{ page.record()?.organization?.name }}</header-page-title>
        @if (page.record(); as record) {
          <badge [color]="record.organization.is_enabled ? 'primary' : 'default'">{{
            record.organization.is_enabled ? active : notActive
          }}</badge>
        }
      </header-page-left>
    </header-page>
    <tabs>
      @for (each of tabs(); track each.key) {
        <a [attr.data-test]="each.key" [tabLink]="each.link">{{ each.name }}</a>
      }
    </tabs>
    @if (page.record(); as record) {
      @for (block of blocks(); track block.title) {
        <company-configuration-block [block]="block" [company]="company()!" [config]="record.config" (saved)="page.reload()" />
      }
      @for (list of elements(); track list.key) {
        <company-elements [company]="company()!" [config]="record.config" [elements]="list" (saved)="page.reload()" />
      }
      @if (tab() === Tab.Media) {
        <company-configuration-media [company]="company()!" [config]="record.config" (saved)="page.reload()" />
      }
    } @else if (page.hasFailed()) {
      <record-failure [page]="page" />
    } @else {
      <div aria-busy="true" class="skeleton-animation"></div>
    }
  `,
  styles: `
    tabs {
      display: block;
      margin-bottom: var(--space-4);
    }

    company-configuration-block,
    company-elements {
      display: block;

      + company-configuration-block,
      + company-elements {
        margin-top: var(--space-5);
        padding-top: var(--space-5);
        border-top: 1px solid var(--line);
      }
    }

    .skeleton-animation {
      height: 320px;
    }
  `,
})
export class CompanyConfigurationComponent {
  private readonly companyApi = inject(CompanyApi);

  /**
   * A template reaches members of its class but not imports, hence this field for the comparison
   * with Tab.Media.
   */
  protected readonly Tab = CompanyConfigurationTab;
  protected readonly listLink = CompanyConfigurationRoute.List;
  protected readonly active = $localize`Active`;
  protected readonly notActive = $localize`Not active`;
  protected readonly company = routeParamSignal<string>('company');
  protected readonly tab = routeParamSignal<CompanyConfigurationTab>('tab');
  /**
   * Saves in the children end in page.reload(), so this load runs again after each of them as well
   * as for the first view.
   */
  protected readonly page = new RecordPage<Configured>({
    param: 'company',
    // forkJoin answers when both requests are done and fails as soon as one of them does. A
    // configuration that can't be read therefore shows the failure in place of the whole page, not
    // a page with empty fields.
    load: (slug) =>
      forkJoin([this.companyApi.getItem(slug, { include: ['rules'] }), this.companyApi.getConfig(slug)]).pipe(
        map(([organization, config]) => ({ organization, config })),
      ),
  });

  /** What has come without a place here: never lost, and never hidden. */
  private readonly others = computed((): CompanyBlock | undefined => {
    // Three sources make up the known keys: those of single fields, those of whole lists, and
    // "media", which has its own component and appears in neither of the others. A key that gets a
    // new component must be added here, or it would show up among the others as well.
    const known = [...Object.keys(companyFields), ...companyElements.map(({ key }) => key), 'media'];
    // Before the record has come there is nothing to sort, so no key counts as left over.
    const left = Object.entries(this.page.record()?.config ?? {}).filter(([key]) => !known.includes(key));
    // The answer is undefined and not a block without fields, because both blocks and tabs test it
    // for being there.
    if (!left.length) return undefined;
    // Each leftover key serves as its own label, and its validations choose the control. A key
    // "shop.limit" with the rule "integer" becomes a number field labelled "shop.limit".
    return {
      tab: Other,
      title: $localize`Other keys`,
      description: $localize`The following keys weren't placed in the appropriate tab. Please, contact the PM department to move keys to the specific tab.`,
      explanation: $localize`This dynamic tab appears only in case when keys weren't placed in the specific tab.`,
      fields: Object.fromEntries(left.map(([key, { validations }]) => [key, { label: key, kind: kindOf(validations) }])),
    };
  });
  /**
   * The block of leftover keys passes through the same filter as the fixed ones, so it is drawn on
   * its own tab and on no other.
   */
  protected readonly blocks = computed(() => {
    const others = this.others();
    return [...companyBlocks, ...(others ? [others] : [])].filter(({ tab }) => tab === this.tab());
  });
  protected readonly elements = computed(() => companyElements.filter(({ tab }) => tab === this.tab()));
  /**
   * Keeps the order in which CompanyConfigurationTab lists its values. The tab for leftover keys
   * drops out when there are none, and can come or go with a reload.
   */
  protected readonly tabs = computed(() =>
    Object.values(CompanyConfigurationTab)
      .filter((key) => key !== Other || this.others())
      .map((key) => ({ key, name: names[key], link: CompanyConfigurationRoute.Form(this.company() ?? '', key) })),
  );

  /**
   * toObservable and takeUntilDestroyed need an injection context, which the constructor gives
   * them.
   */
  constructor() {
    const breadcrumbs = inject(BreadcrumbService);
    // Added at once, ahead of the name, so that the list comes first in the trail even though the
    // name must wait for the load.
    breadcrumbs.addLinkCrumb($localize`Organizations`, CompanyConfigurationRoute.List);
    // The name is undefined until the record is there, and the filter below holds that back.
    // Taking one name is enough: without that limit, a name that changed in a later reload would
    // add a second crumb.
    const name = computed(() => this.page.record()?.organization.name);
    toObservable(name)
      .pipe(filter(Boolean), take(1), takeUntilDestroyed())
      .subscribe((known) => breadcrumbs.addCrumb(known));
  }
}

/**
 * Chooses a control by the validation rules, with boolean looked for first. ["required",
 * "integer"] gives "number", while ["string"] gives undefined, which company-field draws as a
 * plain text input. Rules are compared whole, so "integer" has to be an item of the list by
 * itself.
 */
function kindOf(rules: readonly string[]): CompanyField['kind'] {
  if (rules.includes('boolean')) return 'switch';
  return rules.includes('integer') || rules.includes('numeric') ? 'number' : undefined;
}
