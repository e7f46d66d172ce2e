/*
 * Shows the colour tokens in titled groups, each as a swatch above its CSS expression. The
 * template builds both from the same token name, so a swatch and its text can't disagree.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';

@Component({
  selector: 'guideline-colors',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: `
    @for (group of groups; track group.title) {
      <section>
        <h2>{{ group.title }}</h2>
        <div class="examples">
          @for (token of group.tokens; track token) {
            <div>
              <i [style.background]="'var(--' + token + ')'"></i>
              <code>{{ 'var(--' + token + ')' }}</code>
            </div>
          }
        </div>
      </section>
    }
  `,
  styles: `
    i {
      width: 100%;
      height: 44px;
      border-radius: var(--radius);
      box-shadow: inset 0 0 0 1px rgb(16 42 67 / 0.08);
    }
  `,
})
export default class ColorsGuideline {
  protected readonly groups = [
    { title: 'Brand', tokens: ['brand', 'brand-active', 'brand-word', 'brand-ink', 'brand-tint'] },
    { title: 'Texts and lines', tokens: ['ink', 'text', 'muted', 'faint', 'line', 'line-strong'] },
    { title: 'Surfaces', tokens: ['page', 'surface', 'surface-hover', 'night'] },
    ...['Danger', 'Warning', 'Info', 'Master'].map((title) => {
      // The four titles share one pattern: 'Danger' gives the tokens danger, danger-ink and
      // danger-tint. A colour without these three variables belongs in a group written out by
      // hand.
      const name = title.toLowerCase();
      return { title, tokens: [name, `${name}-ink`, `${name}-tint`] };
    }),
  ];
}
