/*
 * Shows one feature flag with switches that save at once, and a summary of who gets the feature.
 * ViewPage loads the record, and the computed signals derive the switches and the facts from it.
 * Each switch carries a save function that updates the flag through FeatureFlagApi and then
 * reloads the page, so what is shown afterwards comes from the loaded record and not from the
 * switch. Where isLocked is true, the switches are locked and the edit action is hidden.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { PanelPieceDirective } from '@app/ui/panels/panel-pieces';
import { PicklineSwitchComponent } from '@app/ui/forms/controls/pickline-switch.component';
import { SaveAtOnceDirective } from '@app/ui/forms/controls/save-at-once.directive';
import { type Fact, FactsComponent } from '@app/ui/patterns/view/facts.component';
import { ViewPage } from '@app/ui/patterns/view/view-page';
import { ViewPageModule } from '@app/ui/patterns/view/view-page.module';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import {
  type FeatureFlag,
  FeatureFlagGroupType,
  featureFlagGroupTypeI18n,
  featureFlagPlatforms,
  featureFlagTypeI18n,
  isMobileFeature,
  isUnusedFeature,
} from '../api/feature-flag';
import { FeatureFlagApi } from '../api/feature-flag.api';
import { FeatureFlagRoute } from '../api/system-route';

/**
 * Has to hold a name for each entry of featureFlagPlatforms, because the switches look their
 * labels up here by platform.
 */
const platformNames = { ios: $localize`iOS`, android: $localize`Android` };

/** Switches a feature at once for all whom it is meant for. */
@Component({
  selector: 'feature-flag-view',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DateFormatPipe, FactsComponent, PanelPieceDirective, PicklineSwitchComponent, SaveAtOnceDirective, ViewPageModule],
  template: `
    <view-page>
      <ng-template let-flag [viewSide]="page">
        <div class="view-summary">
          <header>
            <h1 data-test="flag-name">{{ names[flag.type] }}</h1>
          </header>
          <panel-main-list>
            <panel-main-item
              ><ng-container i18n>Date added</ng-container>
              <panel-main-item-text>{{ flag.created_at | dateFormat: 'datetime' }}</panel-main-item-text></panel-main-item
            >
            @if (flag.activated_at) {
              <panel-main-item
                ><ng-container i18n>Date activated</ng-container>
                <panel-main-item-text>{{ flag.activated_at | dateFormat: 'datetime' }}</panel-main-item-text></panel-main-item
              >
            }
          </panel-main-list>
        </div>
      </ng-template>
      <ng-template i18n-tab tab="Settings" tabKey="settings">
        <div class="view-sections">
          <view-section heading="Status" i18n-heading icon="ri-toggle-line">
            @if (isUnused()) {
              <p data-test="unused" i18n>Nothing here depends on it</p>
            }
            @for (choice of switches(); track choice.key) {
              <p>
                <pickline-switch [attr.data-test]="choice.key" [isLocked]="isLocked" [isOn]="choice.isOn" [saveAtOnce]="choice.save">{{
                  choice.label
                }}</pickline-switch>
              </p>
            }
          </view-section>
          <view-section heading="Who has it" i18n-heading icon="ri-group-line">
            <facts [facts]="target()" />
          </view-section>
        </div>
      </ng-template>
    </view-page>
  `,
})
export class FeatureFlagViewComponent {
  private readonly featureFlagApi = inject(FeatureFlagApi);

  protected readonly names = featureFlagTypeI18n;
  /** What is changed here reaches everybody. */
  protected readonly isLocked = !window.company.isKS;
  protected readonly page = new ViewPage<FeatureFlag>({
    load: (id) => this.featureFlagApi.getItem(id),
    kind: $localize`Feature flag`,
    list: { name: $localize`Feature flags`, link: FeatureFlagRoute.List },
    name: ({ type }) => featureFlagTypeI18n[type],
    actions: ({ id }) => [
      { label: $localize`Edit`, icon: 'ri-pencil-line', type: 'edit', link: FeatureFlagRoute.Edit(id), isShown: !this.isLocked },
    ],
  });

  /**
   * A computed signal runs only when it is read. This one and the two below assert that the record
   * is there, so they may be read only after the page has loaded one.
   */
  protected readonly isUnused = computed(() => isUnusedFeature(this.page.record()!.type));
  /**
   * A mobile feature gets one switch per platform, backed by for_platforms; another feature gets a
   * single switch, backed by is_active. The key serves both as the track key of the loop in the
   * template and as the data-test mark, so it has to be unique within the list.
   */
  protected readonly switches = computed(() => {
    const { for_platforms, id, is_active, type } = this.page.record()!;
    // The reload waits for the update to succeed. If the update fails, the returned promise
    // rejects and the reload is skipped.
    const save = (changes: Partial<FeatureFlag>) => this.featureFlagApi.update(id, changes).then(() => this.page.reload());
    if (!isMobileFeature(type)) {
      return [{ key: 'is-active', label: $localize`Active`, isOn: is_active, save: (isOn: boolean) => save({ is_active: isOn }) }];
    }
    return featureFlagPlatforms.map((platform) => ({
      key: platform,
      label: platformNames[platform],
      isOn: for_platforms.includes(platform),
      // The list of platforms is sent as a whole, so it is rebuilt from featureFlagPlatforms: the
      // switched platform follows isOn and the others keep their state. With for_platforms
      // ['ios'], switching android on sends both, while switching ios off sends an empty list.
      // Filtering the full list also keeps a fixed order and rules out duplicates.
      save: (isOn: boolean) =>
        save({ for_platforms: featureFlagPlatforms.filter((each) => (each === platform ? isOn : for_platforms.includes(each))) }),
    }));
  });

  protected readonly target = computed((): Fact[] => {
    const { for_country, for_employees, for_linked_users, group_type, user_emails } = this.page.record()!;
    const isCustom = group_type === FeatureFlagGroupType.Custom;
    // Labels of the special groups that are switched on, employees first; with both off the list
    // is empty and its fact below is hidden.
    const special = [...(for_employees ? [$localize`Employee accounts`] : []), ...(for_linked_users ? [$localize`User emails`] : [])];
    // The last three facts are shown only for a custom group, even if the record still holds
    // values for them. The emails also need for_linked_users, so addresses kept from earlier do
    // not appear while that choice is off.
    return [
      { label: $localize`Group type`, value: featureFlagGroupTypeI18n[group_type], test: 'group-type' },
      {
        label: $localize`Country of users`,
        value: for_country ? $localize`United States` : $localize`All countries`,
        isShown: isCustom,
      },
      { label: $localize`Special users`, value: special.join(', '), isShown: isCustom && special.length > 0 },
      { label: $localize`Emails`, value: user_emails.join(', '), isWide: true, isShown: isCustom && for_linked_users },
    ];
  });
}
