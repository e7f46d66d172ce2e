/*
 * Draws one report as a card that opens the report's page, with a star to mark it as a favourite.
 * The card keeps no state of its own: a click on the star only emits `toggled`, and the star
 * changes once the parent passes in an updated `report`. Best sellers show a pin and a badge and
 * have no star to click.
 */
import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnIconDirective } from '@app/ui/buttons/btn-icon.directive';
import { BadgeComponent } from '@app/ui/display/status/badge.component';
import { type ReportItem, reportFunctionalityTypeI18n } from '../api/report-item';
import { reportPage } from '../api/report-route';
import { favouriteIcon } from './report-icons';

/**
 * The link's `::after` is stretched over the host, which is why the host is positioned. The button
 * needs its own position and `z-index` to lie above that layer; without them a click on the star
 * would open the report instead.
 */
@Component({
  selector: 'report-list-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BadgeComponent, BtnIconDirective, RouterLinkDirective],
  template: `
    @let item = report();
    @let favourite = favouriteIcon(item);
    @if (item.is_best_seller) {
      <i aria-hidden="true" class="ri-pushpin-line" data-test="best-seller-icon"></i>
    } @else {
      <button
        btn-icon
        transparent
        color="neutral"
        data-test="favourite-button"
        size="sm"
        type="button"
        [class.is-favourite]="item.is_active"
        [icon]="favourite.icon"
        [title]="favourite.title"
        (click)="toggled.emit()"
      ></button>
    }
    <div>
      <a data-test="report-name" [routerLink]="link()">{{ item.name }}</a>
      @if (item.is_best_seller) {
        <badge color="warning" i18n icon="ri-fire-fill">Special offer</badge>
      }
      <span data-test="report-type">{{ typeName() }}</span>
    </div>
  `,
  styles: `
    :host {
      position: relative;
      display: grid;
      grid-template-columns: 36px minmax(0, 1fr);
      gap: var(--space-2);
      align-items: center;
      padding: var(--space-3);
    }

    :host:hover {
      background: var(--surface-hover);
    }

    :host > i {
      justify-self: center;
      font-size: var(--text-md);
    }

    badge {
      margin-left: var(--space-2);
    }

    button {
      position: relative;
      z-index: 1;
    }

    button.is-favourite.is-favourite {
      color: var(--warning);
    }

    a {
      color: var(--ink);
      font-weight: 600;
      text-decoration: none;

      /* All of the card opens it. */
      &::after {
        position: absolute;
        inset: 0;
        content: '';
      }
    }

    span {
      display: block;
      color: var(--muted);
      font-size: var(--text-sm);
    }
  `,
  host: { class: 'm-panel-main-shadow', '[attr.data-test]': 'report().name' },
})
export class ReportListCardComponent {
  /**
   * Required, because the link, the type name and the host's `data-test` are all read from it.
   */
  readonly report = input.required<ReportItem>();
  /**
   * Carries no value: the parent knows from its own loop which report was meant.
   */
  readonly toggled = output();

  /**
   * A template reaches only members of its class, so the imported function is put on it.
   */
  protected readonly favouriteIcon = favouriteIcon;
  /**
   * Follows `report`, so a card that is given another item leads to that item's page.
   */
  protected readonly link = computed(() => reportPage(this.report().key));
  protected readonly typeName = computed(() => reportFunctionalityTypeI18n[this.report().type]);
}
