import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { LinkDirective } from '../../buttons/link.directive';
import { ExternalHrefDirective } from '../../display/external-link/external-href.directive';
import { ViewholderPipe } from '../../services/text/viewholder.pipe';

export interface Fact {
  label: string;
  value: string | number | null | undefined;
  /** Off: it makes no sense for this record. */
  isShown?: boolean;
  /** Where the value leads: "mailto:", "tel:", or a site, before which the user is warned. */
  href?: string | null;
  /** Where it leads inside the application. */
  link?: string | null;
  /** Amounts. */
  isStrong?: boolean;
  /** Has a row to itself. */
  isWide?: boolean;
  /** For tests. */
  test?: string;
}

/** What is known of a record, in columns that line up: `<facts [facts]="facts()" />`. */
@Component({
  selector: 'facts',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ExternalHrefDirective, LinkDirective, RouterLinkDirective, ViewholderPipe],
  template: `
    <dl>
      @for (fact of shown(); track fact.label) {
        <div [class.is-long]="isLong(fact)" [class.is-wide]="fact.isWide">
          <dt>{{ fact.label }}</dt>
          <dd [attr.data-test]="fact.test" [class.is-strong]="fact.isStrong">
            @if (fact.value && fact.href?.startsWith('http')) {
              <a link-contact [externalHref]="fact.href">{{ fact.value }}</a>
            } @else if (fact.value && fact.href) {
              <a link-contact rel="noopener" target="_blank" [href]="fact.href">{{ fact.value }}</a>
            } @else if (fact.value && fact.link) {
              <a link [routerLink]="fact.link">{{ fact.value }}</a>
            } @else {
              {{ fact.value | viewholder }}
            }
          </dd>
        </div>
      }
    </dl>
  `,
  styles: `
    :host {
      display: block;
    }

    dl {
      display: grid;
      grid-template-columns: var(--fact-columns, repeat(auto-fill, minmax(150px, 1fr)));
      gap: var(--space-4);
      margin: 0;
    }

    .is-long {
      grid-column: var(--long-fact, auto);
    }

    .is-wide {
      grid-column: 1 / -1;
    }

    dt {
      color: var(--muted);
      font-size: var(--text-sm);
      font-weight: 400;
    }

    dd {
      margin: 2px 0 0;
      color: var(--ink);
      overflow-wrap: anywhere;
    }

    .is-strong {
      font-weight: 600;
    }

    @media (max-width: 767.98px) {
      dl {
        grid-template-columns: var(--fact-columns, 1fr 1fr);
      }

      .is-long {
        grid-column: 1 / -1;
      }
    }
  `,
})
export class FactsComponent {
  readonly facts = input.required<readonly Fact[]>();

  /** Half a phone holds no long address. */
  protected readonly isLong = ({ value }: Fact): boolean => /\S{20}/.test(String(value ?? ''));
  protected readonly shown = computed(() => this.facts().filter(({ isShown = true }) => isShown));
}
