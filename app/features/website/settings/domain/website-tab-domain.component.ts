/*
 * Puts the switch for the site and its address settings into the shared settings frame, as the tab
 * named domain.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { WebsiteSettingsLayoutComponent } from '../website-settings-layout.component';
import { WebsiteActivationComponent } from './website-activation.component';
import { WebsiteDomainComponent } from './website-domain.component';

/**
 * The layout needs an ng-template as its content and renders it with the site as the implicit
 * value, which let-website picks up for both sections.
 */
@Component({
  selector: 'website-tab-domain',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [WebsiteActivationComponent, WebsiteDomainComponent, WebsiteSettingsLayoutComponent],
  template: `
    <website-settings-layout tab="domain">
      <ng-template let-website>
        <website-activation [settings]="website" />
        <website-domain [settings]="website" />
      </ng-template>
    </website-settings-layout>
  `,
  styles: `
    website-activation {
      display: block;
      margin-bottom: var(--space-4);
    }
  `,
})
export class WebsiteTabDomainComponent {}
