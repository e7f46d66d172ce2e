/*
 * Shows a user's social links as a form with one text field per network, followed by anchors for
 * the networks that have a link. One key list, taken from socialNetworks, drives the controls,
 * both template loops and the stored values, so they stay in step. The links input reaches the
 * settings form through stored, and save sends the form's values with the user id to the stats
 * API. The anchors read the input and not the form, so unsaved typing does not change them.
 */
import { ChangeDetectionStrategy, Component, computed, effect, inject, input, untracked } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { ExternalHrefDirective } from '@app/ui/display/external-link/external-href.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { type SocialLinks, socialNetworks } from '../api/user-stats';
import { UserStatsApi } from '../api/user-stats.api';

/**
 * Object.keys is typed as string[], so the cast brings back the network names that index the form,
 * the links and the labels.
 */
const keys = Object.keys(socialNetworks) as (keyof typeof socialNetworks)[];

/** Where else a landlord is found. */
@Component({
  selector: 'user-social',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExternalHrefDirective, SettingsModule, PicklineFormsModule, SettingsFormComponent],
  template: `
    <form settingsForm data-test="social-media" [formGroup]="form" [send]="save" [stored]="stored()">
      <settings-fieldset-title i18n>Social links</settings-fieldset-title>
      <settings-fieldset-description i18n>Where else this landlord is found.</settings-fieldset-description>
      <div class="grid-form">
        @for (key of keys; track key) {
          <pickline-input class="g-col-md-12" validationField [attr.data-test]="key" [formControlName]="key" [label]="networks[key]" />
        }
      </div>
      <p>
        @for (key of keys; track key) {
          @if (links()[key]; as link) {
            <a link-contact [externalHref]="link">{{ networks[key] }}</a>
            &ngsp;
          }
        }
      </p>
    </form>
  `,
  styles: `
    :host {
      display: block;
      grid-column: 1 / -1;
      container-type: inline-size;
    }

    form {
      padding: var(--space-4);
      border-radius: var(--radius-lg);
      background: var(--surface);
      box-shadow: var(--shadow-1);
    }

    @container (max-width: 660px) {
      form {
        grid-template-columns: minmax(0, 1fr);
      }
    }

    @media (max-width: 767.98px) {
      form {
        padding-block: var(--space-5) 0;
        border-radius: 0;
        box-shadow: none;
      }
    }

    p {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-1) var(--space-4);
      margin: 0;
    }
  `,
})
export class UserSocialComponent {
  readonly links = input.required<SocialLinks>();
  readonly userId = input.required<number>();
  /** Whoever may not change them sees them all the same. */
  readonly isFixed = input(false);

  private readonly statsApi = inject(UserStatsApi);
  protected readonly keys = keys;
  protected readonly networks = socialNetworks;
  /**
   * Every control starts as an empty string. With nonNullable a reset goes back to that string
   * instead of null, which keeps the values plain strings.
   */
  protected readonly form = new FormGroup(
    Object.fromEntries(keys.map((key) => [key, new FormControl('', { nonNullable: true })])) as Record<
      keyof SocialLinks,
      FormControl<string>
    >,
  );
  /**
   * A network without a link becomes an empty string, so there is an entry for every control and
   * none of them is null.
   */
  protected readonly stored = computed(() => Object.fromEntries(keys.map((key) => [key, this.links()[key] ?? ''])));
  /**
   * Being an arrow property, it keeps its this when the template hands it over as [send].
   * getRawValue also includes disabled controls, which form.value would leave out.
   */
  protected readonly save = () => this.statsApi.editSocial(this.userId(), this.form.getRawValue());

  constructor() {
    // Only isFixed is tracked. Disabling or enabling notifies the form's listeners, and any signal
    // read there would become a dependency of this effect without untracked.
    effect(() => {
      const isFixed = this.isFixed();
      untracked(() => (isFixed ? this.form.disable() : this.form.enable()));
    });
  }
}
