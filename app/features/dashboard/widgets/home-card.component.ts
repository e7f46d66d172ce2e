/*
 * Frames a dashboard card and chooses what fills it from the state of its `CardData`. The checks
 * run in order: failure, no value yet, empty, and then the parent's own content. Tools and notice
 * are projected outside that choice, so they stand there in each of the four states. The retry
 * button calls `reload` on the same `CardData`, whose signals then move the card on. The parent's
 * content is created even while it isn't shown, so its bindings must cope with a missing value.
 */
import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { HomeWidgetModule } from '@app/ui/display/home-widget/home-widget.module';
import { InfoIconDirective } from '@app/ui/display/status/info-icon.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { LoadingSkeletonComponent } from '@app/ui/forms/controls/loading-skeleton.component';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import type { RawParams } from '@uirouter/core';
import { CardActionComponent } from './card-action.component';
import type { CardData } from './card-data';

/**
 * Both layouts of the empty state draw title, text and action from one template; `icon` merely
 * switches to the larger one with a picture above.
 */
export interface EmptyCard {
  title: string;
  text: string;
  /**
   * Goes through `card-action`, so it follows the same rules for link, button and rights as an
   * action in a row. Without it the remark is text only.
   */
  action?: Action;
  /** Of an invitation, which fills the card: an icon. */
  icon?: string;
}

/** The frame of a card: its title, the way to all of it, and what stands there while nothing else does. */
@Component({
  selector: 'home-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    CardActionComponent,
    HomeWidgetModule,
    InfoIconDirective,
    LinkDirective,
    LoadingSkeletonComponent,
    NgTemplateOutlet,
    RouterLinkDirective,
    TooltipDirective,
  ],
  template: `
    <home-widget>
      <home-widget-header>
        <home-widget-title>{{ heading() }}</home-widget-title>
        <home-widget-header-right>
          <ng-content select="[cardTool]" />
          @if (link(); as link) {
            <a i18n link size="sm" [queryParams]="linkParams()" [routerLink]="link"
              >View all<span class="visually-hidden"> {{ heading() }}</span></a
            >
          }
          @if (info()) {
            <info-icon homeWidgetHeaderIcon [tooltip]="info()" />
          }
        </home-widget-header-right>
      </home-widget-header>
      <ng-content select="[cardNotice]" />
      @if (data().hasFailed()) {
        <home-placeholder role="alert">
          <home-placeholder-title i18n>This could not be loaded</home-placeholder-title>
          <home-placeholder-actions>
            <button btn-default i18n size="sm" type="button" (click)="data().reload()">Try again</button>
          </home-placeholder-actions>
        </home-placeholder>
      } @else if (data().value() === undefined) {
        <div aria-busy="true" class="rows">
          @for (row of [1, 2, 3, 4, 5]; track row) {
            <loading-skeleton height="24px" />
          }
        </div>
      } @else if (isEmpty()) {
        @if (empty().icon; as icon) {
          <home-placeholder-promo>
            <i aria-hidden="true" homePlaceholderImage [class]="icon"></i>
            <ng-container [ngTemplateOutlet]="remark" />
          </home-placeholder-promo>
        } @else {
          <home-placeholder><ng-container [ngTemplateOutlet]="remark" /></home-placeholder>
        }
      } @else {
        <ng-content />
      }
    </home-widget>
    <ng-template #remark>
      <home-placeholder-title>{{ empty().title }}</home-placeholder-title>
      <home-placeholder-description>{{ empty().text }}</home-placeholder-description>
      @if (empty().action; as action) {
        <home-placeholder-actions><card-action [action]="action" /></home-placeholder-actions>
      }
    </ng-template>
  `,
  styles: `
    :host,
    home-widget {
      display: flex;
      flex-direction: column;
      min-width: 0;
      height: 100%;
    }

    :host {
      container-type: inline-size;
    }

    home-widget {
      min-height: 330px;
    }

    [homePlaceholderImage] {
      color: var(--warning);
      font-size: 48px;
    }

    .rows {
      display: grid;
      gap: var(--space-4);
      padding: var(--space-4);
    }
  `,
})
export class HomeCardComponent {
  /**
   * Repeated out of sight in the "View all" link, so that screen readers can tell the links of
   * several cards apart.
   */
  readonly heading = input.required<string>();
  /**
   * The skeleton depends on `value` being `undefined`, not on `isLoading`: a card that has once
   * had an answer keeps its content while it asks again. A failed request hides that content
   * although the value is still held. `null` or an empty array counts as an answer.
   */
  readonly data = input.required<CardData<unknown>>();
  /** To all of it. */
  readonly link = input<string>();
  /**
   * Has an effect only together with `link`.
   */
  readonly linkParams = input<RawParams>();
  /**
   * An empty string hides the icon just as `undefined` does.
   */
  readonly info = input<string>();
  /** What it says without any rows. */
  readonly empty = input.required<EmptyCard>();
  /**
   * The parent decides, since the value's type is unknown here. It is looked at only after failure
   * and loading are ruled out, so a parent may pass `true` while there is no answer yet and no
   * empty text flashes up.
   */
  readonly isEmpty = input(false);
}
