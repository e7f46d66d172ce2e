/*
 * Edits one state of the scope: which state, and whether all its counties count or just the listed
 * ones. For a custom choice it shows a list of county rows, and an effect has the state's counties
 * fetched. Those counties serve twice, as options in the rows and as the upper limit for their
 * number. The rows learn from here which counties are taken, just as this form learns from its
 * parent which states are.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, input, untracked } from '@angular/core';
import { DocumentSettingsType } from '@app/features/documents/template/api/document-scope';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { FormPageModule } from '@app/ui/patterns/form/form-page.module';
import { DocumentSettingsCountyFormComponent } from './document-settings-county-form.component';
import type { StateForm } from './document-settings.form';
import { documentSettingsTypeI18n } from './document-settings-labels';
import { DocumentSettingsState } from './document-settings.state';
import { remainingPlaces } from './remaining-places';

/** One state: all its counties, or some of them. */
@Component({
  selector: 'document-settings-state-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DocumentSettingsCountyFormComponent, FormPageModule],
  template: `
    <div class="grid-form">
      <pickline-select
        class="g-col-md-12"
        i18n-label
        label="State"
        validationField
        [formControl]="parentFormGroup().controls.state"
        [name]="'settings.' + stateIndex() + '.state'"
        [options]="stateOptions()"
      />
      <pickline-select
        class="g-col-md-12"
        i18n-label
        label="Counties"
        [filter]="false"
        [formControl]="parentFormGroup().controls.type_state"
        [name]="'settings.' + stateIndex() + '.type_state'"
        [options]="typeOptions"
      />
    </div>
    @if (value().type_state === custom) {
      <form-list addText="Add county" i18n-addText i18n-name name="County" test="county" [most]="mostCounties()">
        <ng-template let-county let-index="index" [formListItem]="parentFormGroup().controls.counties">
          <document-settings-county-form
            [countyIndex]="index"
            [parentFormGroup]="county"
            [selectedCounties]="selectedCounties()"
            [stateIndex]="stateIndex()"
            [stateKey]="value().state"
          />
        </ng-template>
      </form-list>
    }
  `,
  styles: `
    form-list {
      margin-top: var(--space-4);
      padding: var(--space-4);
      border-radius: var(--radius);
      background: var(--surface-hover);
    }
  `,
})
export class DocumentSettingsStateFormComponent {
  readonly parentFormGroup = input.required<StateForm>();
  /**
   * Part of the field names, as in "settings.0.type_state", and handed on to the county rows,
   * which build their longer paths on it.
   */
  readonly stateIndex = input.required<number>();
  /**
   * Includes the state of this very row, and null for rows still without one.
   */
  readonly selectedStates = input.required<readonly (string | null)[]>();

  private readonly settingsState = inject(DocumentSettingsState);

  protected readonly custom = DocumentSettingsType.Custom;
  /**
   * Leaves out AllStates and AllCities, which belong to the levels above and below.
   */
  protected readonly typeOptions = [DocumentSettingsType.Custom, DocumentSettingsType.AllCounties].map((key) => ({
    key,
    value: documentSettingsTypeI18n[key],
  }));
  /**
   * A signal of the row's whole value, nested counties included, on which the computed values and
   * the effect below rest.
   */
  protected readonly value = controlValueSignal(() => this.parentFormGroup());
  /**
   * With Texas here and North Carolina in another row, the latter is no longer offered, but Texas
   * stays because the row's own state is passed along.
   */
  protected readonly stateOptions = computed(() => remainingPlaces(this.settingsState.states(), this.selectedStates(), this.value().state));
  /**
   * Gathered here because a county row sees just its own form. Each row gets the full list and
   * sets its own choice apart itself.
   */
  protected readonly selectedCounties = computed(() => this.value().counties.map(({ county }) => county));
  /** Until a state is chosen, and its counties are known, there are no further ones. */
  protected readonly mostCounties = computed(() => this.settingsState.counties()[this.value().state ?? '']?.length ?? 0);

  constructor() {
    // After a failure, the next choice asks again.
    effect(() => {
      // Both fields matter, since either can be chosen first: the request waits until there is a
      // state and its counties are to be picked. As the entire value is read, a change in a county
      // row runs the effect too.
      const { state, type_state } = this.value();
      // Runs untracked, so that signals read within getCounties do not become triggers of this
      // effect. A failure is swallowed here and leaves the county options without entries and the
      // limit at 0.
      if (state && type_state === this.custom) untracked(() => void this.settingsState.getCounties(state).catch(() => undefined));
    });
  }
}
