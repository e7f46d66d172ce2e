/*
 * Shows staff a form that sets which users a feature flag applies to, and saves it through
 * FeatureFlagApi. FormPage loads the record by id and its read function turns it into form values;
 * on sending, save turns the entered values back into the changes for the update. Record and form
 * differ in one place: the record keeps for_country, with null for no country, while the form
 * keeps country, with ALL in place of that null. The read and save functions convert between the
 * two and have to change together.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { Country } from '@app/core/model/country';
import { ControlRadioCardComponent } from '@app/ui/forms/choices/control-radio-card.component';
import { ControlRadioCardDescriptionDirective, ControlRadioCardTitleDirective } from '@app/ui/forms/choices/control-radio-card-slots';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { TagInputEmailModule } from '@app/ui/forms/tags/tag-input-email.component';
import { FormPage } from '@app/ui/patterns/form/form-page';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { type FeatureFlag, FeatureFlagGroupType, featureFlagGroupTypeI18n, featureFlagTypeI18n } from '../api/feature-flag';
import { FeatureFlagApi } from '../api/feature-flag.api';
import { FeatureFlagRoute } from '../api/system-route';

/**
 * Form value of the choice for all countries. It takes the place of a null for_country so that the
 * radio box has a real key to be selected by, and save turns it back into null.
 */
const ALL = 'all';

/** Chooses for whom a feature is. */
@Component({
  selector: 'feature-flag-edit',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ControlRadioCardComponent,
    ControlRadioCardDescriptionDirective,
    ControlRadioCardTitleDirective,
    FormPageModule,
    TagInputEmailModule,
  ],
  template: `
    <form formPage [formGroup]="form" [page]="page" [send]="save">
      <form-section heading="Group type" i18n-heading>
        <control-radio-group formControlName="group_type" name="group_type" [attr.aria-label]="groupLabel">
          @for (group of groups; track group.key) {
            <control-radio-card [attr.data-test]="group.key" [key]="group.key">
              <control-radio-card-title>{{ group.title }}</control-radio-card-title>
              <control-radio-card-description>{{ group.description }}</control-radio-card-description>
            </control-radio-card>
          }
        </control-radio-group>
      </form-section>
      @if (form.controls.group_type.value === Group.Custom) {
        <form-section data-test="custom-group-block" heading="Country of users" i18n-heading>
          <control-radio-group formControlName="country" name="for_country" [attr.aria-label]="countryLabel">
            <control-radio-box i18n [key]="all">All countries</control-radio-box>
            <control-radio-box i18n [key]="usa">United States</control-radio-box>
          </control-radio-group>
        </form-section>
        <form-section heading="Select special users (optional)" i18n-heading>
          <p>
            <pickline-switch data-test="employees" formControlName="for_employees" i18n>Employee accounts</pickline-switch>
          </p>
          <p>
            <pickline-switch data-test="user-emails" formControlName="for_linked_users" i18n>User emails</pickline-switch>
          </p>
          @if (form.controls.for_linked_users.value) {
            <tag-input-email
              data-test="emails-field"
              formControlName="user_emails"
              i18n-label
              label="Emails"
              name="user_emails"
              validationField
            />
          }
        </form-section>
      }
    </form>
  `,
})
export class FeatureFlagEditComponent {
  private readonly featureFlagApi = inject(FeatureFlagApi);

  protected readonly Group = FeatureFlagGroupType;
  protected readonly all = ALL;
  protected readonly usa = Country.USA;
  protected readonly groupLabel = $localize`Group type`;
  protected readonly countryLabel = $localize`Country of users`;
  protected readonly groups = [
    {
      key: FeatureFlagGroupType.Default,
      title: featureFlagGroupTypeI18n[FeatureFlagGroupType.Default],
      description: $localize`Everybody has it.`,
    },
    {
      key: FeatureFlagGroupType.Custom,
      title: featureFlagGroupTypeI18n[FeatureFlagGroupType.Custom],
      description: $localize`Users of a country, or those whom you name.`,
    },
  ];
  /**
   * Apart from country, the control names equal the fields of the record, which lets save pass
   * them on with a spread; renaming one changes what is sent. With nonNullable, a reset returns a
   * control to the default given here instead of null.
   */
  protected readonly form = new FormGroup({
    group_type: new FormControl(FeatureFlagGroupType.Default, { nonNullable: true }),
    country: new FormControl<string>(ALL, { nonNullable: true }),
    for_employees: new FormControl(false, { nonNullable: true }),
    for_linked_users: new FormControl(false, { nonNullable: true }),
    user_emails: new FormControl<readonly string[]>([], { nonNullable: true }),
  });
  protected readonly page = new FormPage<FeatureFlag>({
    load: (id) => this.featureFlagApi.getItem(id),
    list: { name: $localize`Feature flags`, link: FeatureFlagRoute.List },
    link: ({ id }) => FeatureFlagRoute.View(id),
    name: ({ type }) => featureFlagTypeI18n[type],
    edit: { heading: $localize`Edit feature flag` },
    // A for_country of null or undefined becomes ALL, which selects the box for all countries;
    // another value goes into the control as it is.
    read: ({ for_country, for_employees, for_linked_users, group_type, user_emails }) => ({
      for_employees,
      for_linked_users,
      group_type,
      user_emails,
      country: for_country ?? ALL,
    }),
  });

  /**
   * Needs a loaded record, since the id comes from page.record(). The country is taken out of the
   * entered values because it goes out under the name for_country: 'all' gives { for_country: null
   * }, and the key of the United States gives { for_country: Country.USA }. When country is
   * missing or empty the spread adds nothing, so for_country is left out of the request instead of
   * being sent as null.
   */
  protected readonly save = ({ country, ...entered }: Entered<typeof this.form>) =>
    this.featureFlagApi.update(this.page.record()!.id, {
      ...entered,
      ...(country && { for_country: country === ALL ? null : Country.USA }),
    });
}
