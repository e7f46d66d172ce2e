import { ChangeDetectionStrategy, Component } from '@angular/core';
import { professionalAccountProfileProviders } from '../api/business-profile.service';
import { BusinessProfileAddressComponent } from './business-profile-address.component';
import { BusinessProfileContactInformationComponent } from './business-profile-contact-information.component';
import { BusinessProfileCoverPhotoComponent } from './business-profile-cover-photo.component';
import { BusinessProfileLayoutComponent } from './business-profile-layout.component';
import { BusinessProfileServicesComponent } from './business-profile-services.component';

/** What customers learn about a service pro. */
@Component({
  selector: 'business-profile',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BusinessProfileAddressComponent,
    BusinessProfileContactInformationComponent,
    BusinessProfileCoverPhotoComponent,
    BusinessProfileLayoutComponent,
    BusinessProfileServicesComponent,
  ],
  providers: professionalAccountProfileProviders,
  template: `
    <business-profile-layout i18n-name name="Business profile" [hasSwitchLink]="true">
      <ng-template let-profile>
        <business-profile-contact-information [profile]="profile" />
        <business-profile-address [profile]="profile" />
        <business-profile-services [profile]="profile" />
        <business-profile-cover-photo [profile]="profile" />
      </ng-template>
    </business-profile-layout>
  `,
})
export class BusinessProfileComponent {}
