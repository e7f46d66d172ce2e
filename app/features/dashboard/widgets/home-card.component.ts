import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { HomeWidgetModule } from '@app/ui/display/home-widget/home-widget.module';
import { InfoIconDirective } from '@app/ui/display/status/info-icon.directive';
import { TooltipDirective } from '@app/ui/display/tooltip/tooltip.directive';
import { LoadingSkeletonComponent } from '@app/ui/forms/controls/loading-skeleton.component';
import type { CardData } from './card-data';

export type EmptyCard = readonly [title: string, text: string, action?: readonly [label: string, link: string]];

/** The frame of a card: its title, the way to all of it, and what stands there while nothing else does. */
@Component({
  selector: 'home-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    HomeWidgetModule,
    InfoIconDirective,
    LinkDirective,
    LoadingSkeletonComponent,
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
            <a i18n link size="sm" [routerLink]="link">View all</a>
          }
          @if (info()) {
            <info-icon homeWidgetHeaderIcon [tooltip]="info()" />
          }
        </home-widget-header-right>
      </home-widget-header>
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
        <home-placeholder>
          <home-placeholder-title>{{ empty()[0] }}</home-placeholder-title>
          <home-placeholder-description>{{ empty()[1] }}</home-placeholder-description>
          @if (empty()[2]; as action) {
            <home-placeholder-actions>
              <a btn-default data-test="create" size="sm" [routerLink]="action[1]">{{ action[0] }}</a>
            </home-placeholder-actions>
          }
        </home-placeholder>
      } @else {
        <ng-content />
      }
    </home-widget>
  `,
  styles: `
    :host,
    home-widget {
      display: flex;
      flex-direction: column;
      min-width: 0;
      height: 100%;
    }

    home-widget {
      min-height: 330px;
    }

    .rows {
      display: grid;
      gap: var(--space-4);
      padding: var(--space-4);
    }
  `,
})
export class HomeCardComponent {
  readonly heading = input.required<string>();
  readonly data = input.required<CardData<unknown>>();
  readonly link = input<string>();
  readonly info = input<string>();
  /** What it says without any rows. */
  readonly empty = input.required<EmptyCard>();
  readonly isEmpty = input(false);
}
