/*
 * Turns an organization's id into a logo and a title, both looked up in the configuration on
 * window.company. The lookups are computed from the input, so a new id updates them.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';

/** Logo and name of an organization. One without a logo has the first letter of its name. */
@Component({
  selector: 'company-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @if (logo(); as logo) {
      <img alt="" data-test="company-logo-icon" height="20" width="20" [src]="logo" />
    } @else {
      <span aria-hidden="true" class="letter">{{ title()[0] }}</span>
    }
    <span class="title" data-test="logo-text">{{ title() }}</span>
  `,
  styles: `
    :host {
      display: inline-flex;
      align-items: center;
      gap: 14px;
    }

    .letter {
      width: 20px;
      border-radius: 5px;
      background: var(--line);
      color: var(--text);
      font-size: 13px;
      font-weight: 680;
      line-height: 20px;
      text-align: center;
    }
  `,
})
export class CompanyItemComponent {
  readonly company = input.required<string>();

  private readonly config = window.company.config;
  /**
   * An id without a title is shown as it is, which also gives the letter something to start from.
   */
  protected readonly title = computed(() => this.config.titles[this.company()] ?? this.company());
  /**
   * A missing media entry or a missing logo_icon ends as undefined, and the template then shows
   * the letter: "D" for "Dormly".
   */
  protected readonly logo = computed(() => this.config.media[this.company()]?.['logo_icon']?.file_url);
}
