/*
 * Puts a page of the first steps into one of three views. A failure comes before loading, so a
 * page with both shows the failure and can ask for a retry. Loading shows a placeholder without
 * the header, and the last view has background, header and content. A page can bring its own
 * background, which takes the place of the usual one.
 */
import { ChangeDetectionStrategy, Component, Directive, ViewEncapsulation, booleanAttribute, inject, input, output } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { FailurePlaceholderComponent } from '@app/ui/display/placeholders/failure-placeholder.component';
import { PlaceholderNoSearchLayoutComponent } from '@app/ui/display/placeholders/placeholder-no-search-layout.component';
import { type OnBoardingBackground, OnBoardingBackgroundComponent } from './on-boarding-background.component';
import { OnBoardingHeaderComponent } from './on-boarding-header.component';

/** The main button of a page. On phones it stays at the lower edge. */
@Directive({ selector: 'on-boarding-floating-actions, [onBoardingFloatingActions]', host: { class: 'on-boarding-floating-actions' } })
export class OnBoardingFloatingActionsDirective {}

/** The frame of every page of the first steps. */
@Component({
  selector: 'on-boarding-layout',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  imports: [FailurePlaceholderComponent, OnBoardingBackgroundComponent, OnBoardingHeaderComponent, PlaceholderNoSearchLayoutComponent],
  template: `
    @if (hasFailed()) {
      <on-boarding-header [canChangeRole]="canChangeRole()" />
      <main tabindex="-1">
        <failure-placeholder (retry)="retry.emit()" />
      </main>
    } @else if (isLoading()) {
      <placeholder-no-search-layout class="no-height" [columns]="1" [isLoading]="true" />
    } @else {
      <ng-content select="on-boarding-background-custom, [onBoardingBackgroundCustom]">
        <on-boarding-background [option]="backgroundType()" />
      </ng-content>
      <on-boarding-header [canChangeRole]="canChangeRole()" />
      <main tabindex="-1"><ng-content /></main>
    }
  `,
  styleUrl: './on-boarding-layout.component.css',
  host: { class: 'on-boarding-layout' },
})
export class OnBoardingLayoutComponent {
  /**
   * Hides the content but doesn't hold it back: the parent creates what it projects either way, so
   * it has to reckon with data that isn't there yet.
   */
  readonly isLoading = input(false, { transform: booleanAttribute });
  /**
   * Needs a real boolean, as it has no transform like isLoading.
   */
  readonly hasFailed = input(false);
  readonly retry = output();
  readonly canChangeRole = input(inject(UserService).isLandlord());
  /**
   * Has no effect where a page brings its own background.
   */
  readonly backgroundType = input<OnBoardingBackground>('full');
}
