/*
 * Draws a bar with the wizard's category title, a way back and a cross. It keeps no state: the
 * template reads the wizard's signals and acts on the wizard directly. The back button is there
 * only while `previous()` gives a step, so the first step has none. The cross follows `exitLink`
 * and also sets `isClosed`, which `Wizard.leave` and `WizardStatusService.takeClosed` read and set
 * back to false.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { BtnIconDirective } from '../buttons/btn-icon.directive';
import { MobileHeaderComponent } from '../display/page-pieces/mobile-header.component';
import type { Wizard } from './wizard';

@Component({
  selector: 'ks-wizard-mobile-header',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, MobileHeaderComponent, RouterLinkDirective],
  template: `
    <mobile-header>
      @if (wizard().previous()) {
        <button
          slot="left"
          type="button"
          btn-icon
          transparent
          color="neutral"
          data-test="back-btn-wizard"
          icon="ri-arrow-left-line"
          i18n-title
          title="Back"
          (click)="wizard().back()"
        ></button>
      }
      <ng-container slot="center">{{ wizard().category().title }}</ng-container>
      <a
        slot="right"
        btn-icon
        transparent
        color="neutral"
        data-test="close-wizard"
        icon="ri-close-line"
        i18n-title
        title="Close"
        isBack
        [routerLink]="exitLink()"
        (click)="wizard().isClosed = true"
      ></a>
    </mobile-header>
  `,
})
export class WizardMobileHeaderComponent {
  readonly wizard = input.required<Wizard>();
  readonly exitLink = input.required<string>();
}
